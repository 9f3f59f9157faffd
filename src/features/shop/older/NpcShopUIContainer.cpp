#include "features/shop/older/NpcShopUIContainer.h"

#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Shops.h"
#include "core/Wallet.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "engine/scene/Follow.h"
#include "features/castle/older/OlderCastles.h"
#include "features/inventory/Counter.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Currencies.h"
#include "ui/lists/Bring.h"
#include "ui/services/SimpleNamingCon.h"
#include "world/sound/SoundService.h"

using Selected = NpcShopUIContainer::NpcShopSelectedType;

namespace {
constexpr int firstSale = 1007, firstPurchase = 1008;  // main quests
constexpr int soldFirst = 70026, boughtFirst = 20001;  // an item, a product

const auto& products() { return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New; }

// What a trader calls his pages: all that he sells, what he is known for, and the rest.
struct Trade {
  std::array<int, NpcShopUIContainer::tabs> names;
  bool (*knownFor)(const _TextData_ItemInfo_New& item);
};
template <ItemDetailType first, ItemDetailType last>
bool isOne(const _TextData_ItemInfo_New& item) {
  return item.iItem_DetailType >= int(first) && item.iItem_DetailType <= int(last);
}
bool equips(const _TextData_ItemInfo_New& item) { return item.iItem_EquipType == int(enum_Item_EquipType::Equip); }
const Trade& tradeOf(const _TextData_NPCInfo_New& trader) {
  using enum ItemDetailType;
  static constexpr auto potions = isOne<HEALTHPOTION, STATGAINER>, books = isOne<Skill_Book, Skill_Book>,
                        jewels = isOne<NECKLACE, RING>, charms = isOne<Teleport_Charm, TransForm_Charm>;
  static constexpr Trade trades[] = {{{1, 2, 3}, potions},  {{4, 5, 6}, equips},    {{1, 2, 6}, potions},
                                     {{7, 8, 9}, books},    {{10, 11, 12}, jewels}, {{13, 14, 3}, equips},
                                     {{15, 14, 3}, equips}, {{13, 9, 3}, charms}};
  const int trade = trader.iNPC_Function;
  return trades[trade > 0 && trade < int(std::size(trades)) ? trade : 0];
}

bool isOnQuest(int quest) { return GameMain::mainQuest.bProgress && GameMain::mainQuest.iQuestIndex == quest; }

// All castles take their part, but for the one that all servers fight for.
int castleTaxes() {
  int percent = 0;
  for (const auto& [index, castle] : GameMain::dic_Castle) {
    const auto* const row = TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.find(index);
    if (row && row->iCastle_Type != int(enum_CastleType::WorldCastle)) percent += castle.iTaxRate;
  }
  return percent;
}
}  // namespace

void NpcShopUIContainer::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { SetCoin(); });
  const auto fill = [this](NpcShopListItem& row, int place) {
    const Product& product = *products_[size_t(place)];
    row.SetShopListItem(product, unitPrice(product));
    SetLimit(product, row);
  };
  ScrollRect_Shop_List.fill(fill);
  ScrollRect_Shop_Inven.fill(fill);
  for (InfinitScroll* grid : {&*ScrollRect, &*ScrollRect_Shop_Inven}) older::spaceCells(*grid);
  ScrollRect.fill([this](InvenListItem& cell, int place) { draw(cell, place); });
  for (size_t i = 0; i < NpcShopDealListItem.size(); ++i) {
    NpcShopDealListItem[i].ListArrNum = int(i);
    NpcShopDealListItem[i].tapped = [this](int number) { ClickDealItem(number); };
  }
}

// --- opening and closing

void NpcShopUIContainer::Open(int npcIndex, FieldId npcFUnique) {
  if (!TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.contains(npcIndex)) return;
  OpenNpcIndex = npcIndex;
  OpenNpcFieldUnique = npcFUnique;
  Open();
  counter::welcome(OpenNpcIndex, PortraitCon);
  if (Text_TaxRate.shown())  // it may have changed since his last visit
    castle::onceAnswered([] {
      if (auto* const store = older::shown<NpcShopUIContainer>()) store->CastleInfoResult();
    });
}
void NpcShopUIContainer::CastleInfoResult() {
  learnTaxes();
  refresh();
}
const _TextData_NPCInfo_New* NpcShopUIContainer::trader() const {
  return TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(OpenNpcIndex);
}
void NpcShopUIContainer::fill() {
  if (!trader()) return;
  Text_Title = trader()->strNPC_Role;
  nameTabs();
  learnTaxes();
  if (isOnQuest(firstPurchase)) bShopListInven = false;
  SetShopList(0);
  ChangeShopState(true, false);
  ClickInvenTab(All);
  BaseScreenUI::SetShowCoin(enum_CostType::Coin, enum_CostType::Gold);
  guide();
}
void NpcShopUIContainer::Close() {
  if (activeSelf()) GameMain::StropVoice();
  InnerDetailUIContainer->Close();
  UICon::Close();
}
void NpcShopUIContainer::NpcShopReset() { ChangeShopState(bBuy, false); }

void NpcShopUIContainer::nameTabs() {
  const auto& names = tradeOf(*trader()).names;
  for (size_t i = 0; i < tabs; ++i) Text_Tab[i] = tr(fmt::format("UI.NPCSHOP_TAB_TYPE_{}", names[i]));
}
bool NpcShopUIContainer::takesCoins() const {  // others take marks, and buy nothing
  return std::any_of(products().begin(), products().end(), [this](const auto& one) {
    return one.second.isSoldBy(OpenNpcIndex) && one.second.iNPCShop_PriceType == int(enum_CoinType::Coin);
  });
}
void NpcShopUIContainer::learnTaxes() {
  const bool taxed = PlayUIManager::bCastleSystemOpen() && takesCoins();
  TaxRate = taxed ? castleTaxes() : 0;
  Text_TaxRate.shown(taxed);
  Text_TaxRate = fmt::format("{} {}%", tr("SYSTEM.BASIC.LOCALTAX"), TaxRate);
}
// The story leads a newcomer to his first sale and his first purchase.
void NpcShopUIContainer::guide() {
  auto& guide = older::window<TutorialUIContainer>();
  for (const uint64_t unique : carried_)
    if (isOnQuest(firstSale) && GameMain::inventoryItems_New.at(unique).index == soldFirst)
      return guide.TutorialProcess(enum_TutorialProcess::ItemSell1,
                                   older::rowTarget(bring(ScrollRect, carried_, unique), &InvenListItem::KeyUnique));
  for (const Product* const product : products_)
    if (isOnQuest(firstPurchase) && product->iNPCShop_Index == boughtFirst)
      return guide.TutorialProcess(
          enum_TutorialProcess::ItemBuy1,
          older::rowTarget(bring(ScrollRect_Shop_List, products_, product), &ListItem::DataKey));
}

// It buys in blue and sells in red.
void NpcShopUIContainer::ChangeShopState(bool buys, bool bEff) {
  if (bEff) older::flash(Image_AlphaEff);
  bBuy = buys;
  untick();
  DealContainerInit();
  MainContainer.color(bBuy ? Color{0.392f, 0.796f, 1, 1} : Color{0.772f, 0.38f, 0.3f, 1});
  Text_BuyOrSell = tr(bBuy ? "UI.STORE.Buy" : "UI.STORE.Sell");
  Button_Type1_Buy.shown(bBuy);
  Button_Type1_Sell.shown(!bBuy);
  Button_AutoBuy.dimmed(!bBuy);
  for (Widget& arrow : Image_Arrow) arrow.sprite(bBuy ? "glyph.next" : "glyph.back");
}

// --- what he sells

void NpcShopUIContainer::SetShopList(int tab) {
  CurShopTab = tab;
  if (!trader() || !Tabs(Text_Tab, Image_Tab).pick(tab)) return;
  InnerDetailUIContainer->Close();
  Text_Mode = tr(bShopListInven ? "UI.NPCSHOP.CHANGE_INVEN_MODE" : "UI.NPCSHOP.CHANGE_LIST_MODE");
  ScrollRect_Shop_List->setActive(!bShopListInven);
  ScrollRect_Shop_Inven->setActive(bShopListInven);
  const auto onTab = [tab, &trade = tradeOf(*trader())](const Product& product) {
    constexpr int all = 0, knownFor = 1;
    const auto* const item = TextDataHolder::GetTextData_ItemInfo().find(product.iNPCShop_ItemIndex);
    return tab == all || (item && trade.knownFor(*item)) == (tab == knownFor);
  };
  products_.clear();
  for (const auto& [index, product] : products())
    if (product.isSoldBy(OpenNpcIndex) && onTab(product)) products_.push_back(&product);
  Obj_NoneList.shown(products_.empty());
  ScrollRect_Shop_List.count(bShopListInven ? 0 : products_.size());
  ScrollRect_Shop_Inven.count(bShopListInven ? products_.size() : 0);
  select(Selected::None);
}
void NpcShopUIContainer::ClickShopMode() {
  bShopListInven = !bShopListInven;
  SetShopList(CurShopTab);
}
void NpcShopUIContainer::ClickShopItem(int product, const NpcShopListItem& row) {
  const Product* const its = products().find(product);
  if (!its || !TextDataHolder::GetTextData_ItemInfo().find(its->iNPCShop_ItemIndex)) return;
  if (SimpleNamingCon* const tags = SimpleNamingCon::get(); tags && bShopListInven)
    tags->ClickItemIcon(row.ItemIcon->itemInfo, row.ItemIcon->boundType, row.ItemIcon->object());
  if (bBuy && isSelected(Selected::Shop, 0, product)) return DeadItemAdd(1, product, 0);
  if (!bBuy) ChangeShopState(true, true);
  select(Selected::Shop, 0, product);
}
void NpcShopUIContainer::AutoBuy() { notice(tr("SYSTEM.ERROR.Ready")); }

// --- the bag

void NpcShopUIContainer::ClickInvenTab(InvenListType tab) {
  Tabs(Text_InvenTab, Image_InvenTab).pick(InvenType = tab);
  untick();
  select(Selected::None);
  ScrollRect->ResetLine();
}
void NpcShopUIContainer::refresh() {
  carried_ = older::onTab(GameMain::inventoryItems_New, InvenType);
  ScrollRect.keep(std::max(carried_.size(), size_t(GameMain::inventoryCnt)));
  AllLimitCheck();
  SetDealList();
  SetCoin();
}
void NpcShopUIContainer::draw(InvenListItem& cell, int place) {
  const uint64_t unique = older::at(carried_, place);
  const ItemLiveData_New* const item = GameMain::inventoryItems_New.find(unique);
  cell.SetListItem(item, InvenListItem::NpcShop, bBundleDeleteState);
  cell.Image_Check.shown(ticked_.contains(unique));
  cell.Image_Selected.shown(item && isSelected(Selected::Inven, unique, 0));
  const int entry = item ? listed(unique, 0) : -1;
  if (entry >= 0 && DealItemList[size_t(entry)].Cnt >= item->qtx) cell.Image_InActive.show();  // all of it is listed
}
void NpcShopUIContainer::ClickListItem(SceneObject& object) {
  const InvenListItem& cell = *object.get<InvenListItem>();
  const uint64_t unique = cell.KeyUnique;
  const GameMain::Owned its = GameMain::owned(unique);
  if (!its) return;
  const int level = its.row->iItem_EquipType == int(enum_Item_EquipType::Equip) ? its.item->reinforcement : 0;
  if (SimpleNamingCon* const tags = SimpleNamingCon::get())  // how many there are stands on the cell
    tags->ClickItemIcon(its.row, its.item->boundType, cell.ItemIcon->object(), level);
  if (bBuy) {
    if (!takesCoins()) return;
    ChangeShopState(false, true);
  } else if (bBundleDeleteState) {
    return tick(unique);
  } else if (isSelected(Selected::Inven, unique, 0)) {
    return DeadItemAdd(1, 0, unique);
  }
  select(Selected::Inven, unique);
}

// --- what is chosen

bool NpcShopUIContainer::isSelected(Selected type, uint64_t unique, int index) const {
  return SelectedType == type && Selected_Unique == unique && Selected_Index == index;
}
void NpcShopUIContainer::select(Selected type, uint64_t unique, int index) {
  SelectedType = type;
  Selected_Unique = unique;
  Selected_Index = index;
  for (Widget* more : {&Button_Type1_DealAdd_1, &Button_Type1_DealAdd_Max}) more->dimmed(type == Selected::None);
  const std::optional<int64_t> product = type == Selected::Shop ? std::optional<int64_t>(index) : std::nullopt;
  ScrollRect_Shop_List.choose(product);
  ScrollRect_Shop_Inven.choose(product);
  Image_ItemSelected.shown(type == Selected::Deal);
  if (type == Selected::Deal) {
    Image_ItemSelected.object().setParent(&NpcShopDealListItem[size_t(index)].object(), false);
    Image_ItemSelected.object().stretch();
  }
  refresh();
}
