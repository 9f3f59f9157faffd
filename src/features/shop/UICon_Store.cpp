#include "features/shop/UICon_Store.h"

#include "core/Capacity.h"
#include "core/Castles.h"
#include "core/DEFINE.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "engine/scene/Follow.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "features/shop/ShopMessages.h"
#include "ui/Helpers.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Markers.h"
#include "ui/hud/Currencies.h"
#include "ui/items/Load.h"
#include "ui/items/UICon_Confirm_TradeList.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

SCREEN(UICon_Store, UICon_Store, Full, UIMiddle, 0)

namespace {
using counter::needsSlot, counter::pilesUp;
using GameMain::Owned;
using Product = _TextData_NPCShopInfo_New;
using Item = _TextData_ItemInfo_New;

const Product* productOf(int index) {
  return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(index);
}
const Item* itemOf(const Product& product) {
  return TextDataHolder::GetTextData_ItemInfo().find(product.iNPCShop_ItemIndex);
}
int paidInItem(const Product* product) {
  return product && product->iNPCShop_PriceType == int(enum_CoinType::Item) ? product->iNPCShop_PriceIndex : 0;
}
std::string lacking(const Product& product) {
  if (paidInItem(&product)) return tr("SYSTEM.ERROR.ITEM_COST");
  if (product.iNPCShop_PriceType == int(enum_CoinType::Coin)) return tr("SYSTEM.ERROR.Coin.Use.1");
  if (TextData_NPCShopInfo::GetCostType(product.iNPCShop_PriceType) == enum_CostType::Gold)
    return tr("SYSTEM.ERROR.RUBY_COST");
  return tr("SYSTEM.ERROR.NOTENOUGHT", {{"<COST>", shop::priceName(product)}});
}
}  // namespace

// --- what an item's detail asks

bool shop::takes(int item) {
  const auto* store = shown<UICon_Store>();
  return store && store->takes(item);
}
void shop::sell(uint64_t unique) {
  if (auto* store = shown<UICon_Store>()) store->sell(unique);
}
void shop::sell(uint64_t unique, int count) {
  if (auto* store = shown<UICon_Store>()) store->setToSell(unique, count);
}
void shop::listToBuy(int product, int count) {
  if (auto* store = shown<UICon_Store>()) store->listToBuy(product, count);
}
int shop::chosenProduct() {
  const auto* store = shown<UICon_Store>();
  return store ? store->chosenProduct() : 0;
}
shop::Listed shop::listedWith(int product) {
  const auto* store = shown<UICon_Store>();
  return store ? store->listedWith(product) : Listed{};
}

// --- the screen

void UICon_Store::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { showDeal(); });
  _InvenScroll->fSpacing = 10;
  _InvenScroll->fPadTop = _InvenScroll->fPadBot = 6;
  _infinitScroll_Shop.fill([this](ListItem_Store& row, int place) {
    row.DataKey = Lst_ShopIndex[size_t(place)];
    row.SetListItem_Shop(*productOf(int(row.DataKey)), _Dic_AutoShopIndex.get(int(row.DataKey)) > 0);
    row.boughtAtOnce = [](ListItem_Store& tapped) {
      if (shop::buy(int(tapped.DataKey))) UIManager::UIClose(enum_UICon::UICon_Item_Detail);
    };
  });
  _infinitScroll_AutoShop.fill([this](ListItem_AutoShop& row, int place) {
    const int product = _Dic_ReadyChangeAutoShopIndex.keys().at(size_t(place));
    row.SetListItem(*productOf(product), _Dic_ReadyChangeAutoShopIndex.at(product));
  });
  _InvenScroll.fill([this](ListItem_Item_S& cell, int place) { draw(cell, place); });
  _InvenScroll.count(size_t(GameMain::inventoryCnt));  // the cells come with the window
  for (size_t i = 0; i < NpcShopDealListItem.size(); ++i) {
    NpcShopDealListItem[i].ListArrNum = int(i);
    NpcShopDealListItem[i].tapped = [this](int number) { ClickDealItem(number); };
  }
}

void UICon_Store::OpenBy(uint64_t unique, int npc, bool) {
  if (!TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.contains(npc)) return;
  OpenNpcIndex = npc;
  OpenNpcFieldUnique = FieldId(uint32_t(unique));
  Open();
}
void UICon_Store::fill() {
  Lst_ShopIndex.clear();
  for (const auto& [index, product] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
    if (!product.isSoldBy(OpenNpcIndex)) continue;
    if (itemOf(product))
      Lst_ShopIndex.push_back(index);
    else
      Log::error("SetListItem_Shop Error - 아이템 정보에 없는 아이템인덱스 : NPCShop의 인덱스 : {} _ 아이템 인덱스 {}",
                 index, product.iNPCShop_ItemIndex);
  }
  const Product* first = Lst_ShopIndex.empty() ? nullptr : productOf(Lst_ShopIndex[0]);
  _iShopType = first ? first->iNPCShop_Type : 0;
  _iShopIndex = 0;
  BaseScreenUI::SetShowCoin(first ? TextData_NPCShopInfo::GetCostType(first->iNPCShop_PriceType) : enum_CostType::Coin,
                            enum_CostType::Gold);
  _infinitScroll_Shop.choose({});
  _infinitScroll_Shop.count(Lst_ShopIndex.size());

  counter::welcome(OpenNpcIndex, PortraitCon);
  Tabs(Text_InvenTab, Image_InvenTab).pick(bagTab_ = 0);
  ClickAllSellMode(false);  // draws it all
  _InvenScroll->ResetLine();
  askForTargets();
  NetworkMain::Tax();
}
void UICon_Store::Close() {
  if (!activeSelf()) return UICon::Close();
  for (auto window : {enum_UICon::UICon_Confirm_ItemQtx, enum_UICon::UICon_Confirm_TradeList})
    if (UIManager::CheckUIActive(window)) UIManager::UIClose(window);
  BadgeManager_New::SetSuJibRegisterable_Item();
  BadgeManager_New::SetDogamRegisterable_Item();
  deal_.clear();
  counter::sayGoodbye(OpenNpcIndex);
  UICon::Close();
}

void UICon_Store::OnTaxChanged() {
  _Text_Tax = fmt::format("{} : {}%", tr("SYSTEM.BASIC.LOCALTAX"), int(GameMain::iTax_NpcShop));
  refresh();
}
void UICon_Store::OnItemsChanged() {
  // What has left or can't be sold now is off the list, and so is what is more than there is.
  std::erase_if(deal_, [this](DealItem& one) {
    if (one.unique && !canSell(one.unique)) return true;
    const int most =
        one.unique ? GameMain::inventoryItems_New.at(one.unique).qtx : GameMain::GetMaxNum_BaseOnLimit(one.product);
    return (one.count = std::min(one.count, most)) < 1;
  });
  refresh();
}

void UICon_Store::ClickInvenMainTab(int tab) {
  if (!Tabs(Text_InvenTab, Image_InvenTab).pick(tab + 1)) return;
  bagTab_ = tab + 1;
  refresh();
  _InvenScroll->ResetLine();
}
void UICon_Store::ClickSlotAdd() { counter::askForSlots(SlotsOf::Inventory); }

void UICon_Store::refresh() {
  for (int index : Lst_ShopIndex)  // the player sees how many he has of what some products cost
    if (const int item = paidInItem(productOf(index))) {
      BaseScreenUI::SetSpecialCoin(item);
      break;
    }
  carried_ = counter::onTab(GameMain::inventoryItems_New, bagTab_);
  _infinitScroll_Shop.refresh();
  _InvenScroll.keep(std::max(carried_.size(), size_t(GameMain::inventoryCnt)));
  _Text_InvenCnt = fmt::format("{} / {}", GameMain::inventoryItems_New.size(), int(GameMain::inventoryCnt));
  showLoad(_Text_InvenWeight, _Image_InvenWeight, GameMain::GetInvenWeight());
  showDeal();
}

void UICon_Store::draw(ListItem_Item_S& cell, int place) {
  const uint64_t unique = size_t(place) < carried_.size() ? carried_[size_t(place)] : 0;
  const ItemLiveData_New* held = GameMain::inventoryItems_New.find(unique);
  const DealItem* deal = held ? listed(unique, 0) : nullptr;
  cell.Image_Selected.shown(held && unique == selected_);
  cell.Image_Check.shown(whole_ && deal);
  cell.On_Off_BlurObj(false);
  if (!held) return cell.SetItem(nullptr);
  ItemLiveData_New left = *held;
  if (deal && !whole_) left.qtx -= deal->count;
  cell.SetItem(&left);
  const bool forSale = held->itemLock == ItemLock::UnLock && takes(held->index) &&
                       items().IsCanSellItem(held->index, held->boundType);  // what he wears he can take off
  cell.On_Off_BlurObj(left.qtx < 1 || !forSale || (whole_ && !ItemLiveData_New::CheckCanSellAll(held)));
}

// The first tap shows a product or an item, the second one does what the detail's button does: it lists it.
void UICon_Store::ClickListItem(SceneObject& row) {
  if (shown<UICon_Confirm_TradeList>()) return;
  if (const auto product = row.get<ListItem_Store>()) return tapProduct(*product);
  if (const auto cell = row.get<ListItem_Item_S>()) tapItem(cell->UlDataKey);
}
void UICon_Store::tapProduct(ListItem_Store& tapped) {
  using enum enum_UICon_Item_DetailOpenType;
  const int product = int(tapped.DataKey);
  const Product& row = *productOf(product);
  if (std::exchange(_iShopIndex, product) == product && UICon_Item_Detail::shows(0, Shop_Shop))
    return UICon_Item_Detail::press(enum_DetailButton::Buy_From_Shop);
  selected_ = 0;
  UIManager::UIOpen_DetailItem(row.iNPCShop_ItemIndex, row.bNPCShop_ItemBoundType, 0, Shop_Shop);
  UIManager::Select_ListItem(&tapped.object());  // until the detail closes: his next tap may buy another one
  refresh();
}
void UICon_Store::tapItem(uint64_t unique) {
  using enum enum_UICon_Item_DetailOpenType;
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item) return;
  if (whole_) {
    if (!canSell(unique) || !ItemLiveData_New::CheckCanSellAll(item)) return toast(tr("UI.SHOP.ERROR.MSG.6"));
    if (!std::erase_if(deal_, [=](const DealItem& one) { return one.unique == unique; }))
      deal_.push_back({.unique = unique, .count = item->qtx});
    return refresh();
  }
  selected_ = unique;
  if (UICon_Item_Detail::shows(unique, Shop_Inventory)) {
    if (canSell(unique)) UICon_Item_Detail::press(enum_DetailButton::Sell);
    return;
  }
  _infinitScroll_Shop.choose({});
  UIManager::UIOpen_DetailItem(*item, Shop_Inventory);
  refresh();
}

// --- the list

bool UICon_Store::takes(int item) const {
  return TextDataHolder::GetTextData_ItemInfo().SellTypeCheck(item, 0, _iShopType);
}
bool UICon_Store::canSell(uint64_t unique) const {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  return item && ItemLiveData_New::CheckCanSell(item) && takes(item->index);
}
UICon_Store::DealItem* UICon_Store::listed(uint64_t unique, int product) {
  const auto found = std::find_if(deal_.begin(), deal_.end(),
                                  [=](const DealItem& one) { return one.unique == unique && one.product == product; });
  return found == deal_.end() ? nullptr : &*found;
}
const Item* UICon_Store::kindOf(const DealItem& one) const {
  return one.unique ? GameMain::owned(one.unique).row : itemOf(*productOf(one.product));
}
shop::Listed UICon_Store::total() const {
  shop::Listed sum;
  for (const DealItem& one : deal_) {
    const Item* item = kindOf(one);
    if (!item) continue;
    sum.price += (one.unique ? item->iItem_SellingPrice : shop::unitPrice(*productOf(one.product))) * one.count;
    sum.weight += counter::weight(*item, one.count);
  }
  return sum;
}
bool UICon_Store::paidAlike(int product) const {
  const Product *row = productOf(product), *first = deal_.empty() ? row : productOf(deal_[0].product);
  return row && first && row->iNPCShop_PriceType == first->iNPCShop_PriceType &&
         row->iNPCShop_PriceIndex == first->iNPCShop_PriceIndex;
}
shop::Listed UICon_Store::listedWith(int product) const {
  return bBuy && paidAlike(product) ? total() : shop::Listed{};
}

void UICon_Store::emptyBasket() {
  if (!deal_.empty()) toast(bBuy ? "사려고 담은 것은 비웠습니다." : "팔려고 담은 것은 비웠습니다.");
  deal_.clear();
}
void UICon_Store::ChangeShopState(bool buys) {
  if (whole_) ClickAllSellMode(false);
  if (bBuy != buys) emptyBasket();
  bBuy = buys;
}

bool UICon_Store::hasSlotFor(const Item& item) const {
  const auto taken =
      std::count_if(deal_.begin(), deal_.end(), [&](const DealItem& one) { return needsSlot(*kindOf(one)); });
  return !needsSlot(item) || int(GameMain::inventoryItems_New.size()) + int(taken) < GameMain::inventoryCnt;
}

// The first step of a purchase: a product is tapped, or its button.
bool shop::buy(int product) {
  const Product* row = productOf(product);
  if (!row) return false;
  const Item* item = itemOf(*row);
  if (!item) {
    Log::error("아이템 인포에 없는 아이템 인덱스를 가르키는 npcshop 인덱스 : {} / {}", product,
               row->iNPCShop_ItemIndex);
    return false;
  }
  const Listed others = listedWith(product);
  const int allowed = GameMain::GetMaxNum_BaseOnLimit(product);
  const auto refuse = [](const char* text) { return toast(tr(text)), false; };
  if (allowed < 1) return refuse("UI.SHOP.ERROR.MSG.4");
  if (GameMain::GetMaxNum_BaseOnMoney(product, others.price) < 1) return refuse("SYSTEM.ERROR.NeedMoney");
  if (GameMain::GetMaxNum_BaseOnWeight(float(item->iItem_Weight), others.weight, true) < 1)
    return refuse("SYSTEM.ERROR.Heavy");

  if (!pilesUp(*item) || allowed == 1)
    listToBuy(product, 1);
  else
    UIManager::ConfirmWin_Calculator(
        Asker(*UIManager::instance).hears([](int count, int index, uint64_t) { listToBuy(index, count); }), product, 0,
        mostToBuy(product, others, true));
  return true;
}

void UICon_Store::listToBuy(int product, int count) {
  const Product* row = productOf(product);
  const Item* item = row ? itemOf(*row) : nullptr;
  if (!item) return;
  ChangeShopState(true);
  if (!paidAlike(product)) {
    deal_.clear();
    toast("다른 재화로 사는 물건이라 먼저 담은 것은 비웠습니다.");
  }

  int already = 0;
  for (const DealItem& one : deal_)
    if (one.product == product) already += one.count;
  const int allowed = GameMain::GetMaxNum_BaseOnLimit(product) - already;
  DealItem* entry = pilesUp(*item) ? listed(0, product) : nullptr;
  const char* refusal = nullptr;
  if (allowed < 1)
    refusal = "UI.SHOP.ERROR.MSG.4";
  else if (GameMain::GetInvenWeight(addedWeight()) * 100 > DEFINE::WeightLimit)
    refusal = "SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED";
  else if (!entry && deal_.size() >= NpcShopDealListItem.size())
    refusal = "SYSTEM.ERROR.CANT_REGISTER";
  else if (!entry && !hasSlotFor(*item))
    refusal = "SYSTEM.INVENTORY.ERROR.MSG.1";
  if (refusal) toast(tr(refusal));

  count = std::min({count, pilesUp(*item) ? allowed : 1,
                    GameMain::GetMaxNum_BaseOnWeight(float(item->iItem_Weight), addedWeight(), true)});
  if (refusal || count < 1) return refresh();
  if (!entry) entry = &deal_.emplace_back(DealItem{.product = product});
  entry->count += count;
  refresh();
  scrollTo(*entry);
}

void UICon_Store::sell(uint64_t unique) {
  if (!canSell(unique)) return;
  const int held = GameMain::inventoryItems_New.at(unique).qtx;
  if (held < 2) return listToSell(unique, 1);
  UIManager::ConfirmWin_Calculator(
      Asker(*this).hears([this](int count, int, uint64_t unique) { listToSell(unique, count); }), 0, unique, held);
}
void UICon_Store::listToSell(uint64_t unique, int count) {
  if (!canSell(unique)) return;
  ChangeShopState(false);
  DealItem* entry = listed(unique, 0);
  if (!entry && deal_.size() >= NpcShopDealListItem.size()) return refresh();
  if (count < 1) return toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
  if (!entry) entry = &deal_.emplace_back(DealItem{.unique = unique});
  const int held = GameMain::inventoryItems_New.at(unique).qtx;
  entry->count += std::min(count, held - entry->count);
  refresh();
  scrollTo(*entry);
}
void UICon_Store::setToSell(uint64_t unique, int count) {
  std::erase_if(deal_, [unique](const DealItem& one) { return one.unique == unique; });
  count > 0 ? listToSell(unique, count) : refresh();
}

void UICon_Store::ClickDealItem(int number) {
  if (size_t(number) < deal_.size()) deal_.erase(deal_.begin() + number);
  refresh();
}
void UICon_Store::DealContainerInit() {
  deal_.clear();
  refresh();
  readFromTop(ScrollRect_Deal);
}
void UICon_Store::scrollTo(const DealItem& one) {
  counter::showPlace(ScrollRect_Deal, NpcShopDealListItem[0].object(), size_t(&one - deal_.data()));
}

void UICon_Store::showDeal() {
  const Product* paid = nullptr;  // what is sold brings coins
  if (bBuy && !Lst_ShopIndex.empty()) paid = productOf(deal_.empty() ? Lst_ShopIndex[0] : deal_[0].product);
  const std::string title = tr(bBuy ? "UI.STORE.Buy" : "UI.STORE.Sell");
  Text_DealTitle = title;
  Text_DealConfirm = title;
  _Image_Coin.sprite((paid ? shop::priceSprite(*paid) : UIManager::GetSprite_Goods(enum_CostType::Coin)).name);
  const int64_t price = total().price;
  showPrice(Text_Coin, price, paid ? shop::held(*paid) : price);
  showLoad(Text_Weight, Weight_Fill, GameMain::GetInvenWeight(addedWeight()));
  usable(_Btn_Reset, !deal_.empty());
  for (Widget* button : {&Button_Deal, &_Button_AllSellBuy})
    button->dimmed(deal_.empty());  // a tap says what is missing

  for (size_t i = 0; i < NpcShopDealListItem.size(); ++i) {
    auto& place = NpcShopDealListItem[i];
    const DealItem one = i < deal_.size() && !whole_ ? deal_[i] : DealItem{};
    const Item* item = one.count ? kindOf(one) : nullptr;  // none: it has just left
    const Product* product = productOf(one.product);
    if (product)
      place.ItemIcon->SetItemIcon(product->iNPCShop_ItemIndex, product->bNPCShop_ItemBoundType, 0);
    else
      place.ItemIcon->SetItemIcon(GameMain::inventoryItems_New.find(one.unique));
    place.ItemIcon->Text_Up = "";
    place.Text_Cnt = item && pilesUp(*item) ? std::to_string(one.count) : "";
  }
}

void UICon_Store::ClickAllSellMode(bool on) {
  if (on) emptyBasket();
  whole_ = on;
  bBuy = false;
  selected_ = 0;
  _Button_AllSellBundle.shown(!on);
  for (Widget* part : {&_Button_AllSellBuy, &_Button_AllSellCancel, &_Image_AllSellLock}) part->shown(on);
  if (UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  DealContainerInit();
}

// --- the deal

void UICon_Store::BuyOrSell() {
  if (deal_.empty()) return toast(tr(bBuy ? "UI.NPCSHOP.MESSAGE.REGISTER_BUY" : "UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
  if (bBuy) {
    const Product& first = *productOf(deal_[0].product);
    if (shop::held(first) < total().price) return toast(lacking(first));
  }
  ask(*this, tr(bBuy ? "UI.NPCSHOP.CONFIRM.BUY" : "UI.NPCSHOP.CONFIRM.SELL"), [this] { send(); });
}
void UICon_Store::send() {
  if (bBuy) {
    std::vector<ItemShopBuy> products;
    for (const DealItem& one : deal_) products.push_back({one.product, one.count});
    return NetworkMain::NpcShopBuy_New(OpenNpcIndex, OpenNpcFieldUnique, products);
  }
  std::vector<ItemShopSell> items;
  for (const DealItem& one : deal_)
    if (const ItemLiveData_New* item = GameMain::inventoryItems_New.find(one.unique))
      items.push_back({item->index, std::min(one.count, item->qtx), one.unique});
  NetworkMain::NpcShopSell_New(OpenNpcIndex, items);
}
void UICon_Store::ClickBuy(int product, int count) {
  NetworkMain::NpcShopBuy_New(OpenNpcIndex, OpenNpcFieldUnique, ItemShopBuy{product, count});
}
