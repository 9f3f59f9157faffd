// The rules of each of an item's buttons.
#include "core/Items.h"
#include "core/Skills.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemReforge.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/hunting/AutoManager.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/UICon_Storage.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/HowMany.h"

namespace {
using Panel = ItemDetailCon_Base;
using Info = Panel::enum_InfoConType;
using Kind = enum_DetailButton;

bool equips(const Panel& panel) { return panel.row().iItem_EquipType == int(enum_Item_EquipType::Equip); }
bool uses(const Panel& panel) { return panel.row().iItem_EquipType == int(enum_Item_EquipType::Consumable); }
template <int... Types>
bool isOf(const Panel& panel) {
  return ((panel.row().iItem_DetailType == Types) || ...);
}
bool always(const Panel&) { return true; }
bool can(const Panel&, bool) { return true; }
bool held(const Panel& panel) { return panel.held(); }
bool alchemyShows() { return UIManager::CheckUIActive(enum_UICon::UICon_Alchemy); }
template <enum_UICon screen>
void goTo(Panel&) {
  UIManager::UIOpen(screen);
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}

bool canUse(const Panel& panel) {
  return held(panel) && !alchemyShows() && !isOf<int(ItemDetailType::Special_Charm)>(panel) &&
         (equips(panel) || uses(panel));
}
bool canUseNow(const Panel& panel, bool) { return canUse(panel); }
std::string useLabel(const Panel& panel) {
  if (!equips(panel)) return "UI.INVEN.ItemUse";
  return GameMain::IsEquiped(panel.unique(), false) ? "UI.INVEN.ItemUnequip" : "UI.INVEN.ItemEquip";
}
void use(Panel& panel) { GameMain::EquipAndUse(panel.unique()); }

// What is worn where it would go.
const ItemLiveData_New* rival(const Panel& panel) {
  if (!equips(panel)) return nullptr;
  const GameMain::Owned worn = GameMain::owned(GameMain::CheckEquipItem(ItemEquipPos_New(panel.row().iItem_EquipLoc)));
  return worn && worn.item->unique != panel.unique() ? worn.item : nullptr;
}

// The other ways to better an item: each has a material of its own, and a tab in the upgrade screen.
template <UIManager::UpgradeTab tab>
void upgradeOn(Panel& panel) {
  UIManager::upgradeOn(tab, panel.unique());
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
bool isReforgeStone(const Panel& panel) { return isOf<int(ItemDetailType::ReforgeStone)>(panel); }
bool reforges(const Panel& panel) {
  const TextData_ItemReforge& forge = TextDataHolder::GetTextData_ItemReforge();
  return isReforgeStone(panel) ||
         (forge.ItemTypeCheck(panel.row().iItem_DetailType) && forge.ItemIndexCheck(panel.row().iItem_Index));
}
bool canReforge(const Panel& panel, bool) {
  return held(panel) && (isReforgeStone(panel) || ItemLiveData_New::CheckCanItemForge(panel.held()));
}
bool isElementStone(const Panel& panel) { return isOf<int(ItemDetailType::FiveGem)>(panel); }
bool isRingStone(const Panel& panel) { return isOf<int(ItemDetailType::EnchantStorn_Ring)>(panel); }
bool changesStats(const Panel& panel) {
  return held(panel) && ItemLiveData_New::CheckCanOptionTradeDetailType(panel.row().iItem_DetailType);
}

// A skill book shows what it teaches.
bool teaches(const Panel& panel) { return isOf<int(ItemDetailType::Skill_Book)>(panel); }
bool skillIsKnown(const Panel& panel, bool) {
  const int skill = panel.row().iSpecialIndex;
  const SkillData* held = GameMain::holdSkill.find(skill);
  return teaches(panel) &&
         TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, held ? held->iSkillLevel : -1);
}

bool isListed(const Panel& panel) {  // in the exchange: there the button keeps its place
  using enum enum_UICon_Item_DetailOpenType;
  return panel.openedBy() == Exchange_Sale || panel.openedBy() == Exchange_Index || panel.openedBy() == Exchange_MySale;
}

bool isMaterial(const Panel& panel) { return isOf<45, 48, 49, 50, 72, 118>(panel); }
bool canEnchant(const Panel& panel, bool tell) {
  const ItemLiveData_New* item = panel.held();
  constexpr int transcends = 10;
  if (!item || alchemyShows()) return false;
  if (isMaterial(panel) || (item->reinforcement >= transcends && item->itemLock == ItemLock::UnLock)) return true;
  return equips(panel) && ItemLiveData_New::CheckCanUpgrade(item, tell);
}
void enchant(Panel& panel) {
  if (panel.held()->itemLock == ItemLock::Lock) return toast(tr("UI.PC.ERROR.MSG.8"));
  UIManager::UIOpen_Upgrade(panel.unique());
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}

// --- what destroys it: how many, then a question that shows the item, then the request

struct Farewell {
  const char *howMany, *text, *title, *yes;
  void (*send)(uint64_t unique, int count);
};
// As many go as he is shown: a hunt that goes on behind the question may bring more of them.
void askFarewell(const Farewell& how, uint64_t unique, int count) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item) return;
  count = std::min(count, item->qtx);
  UIManager::Confirm_Win_ItemCheck(Asker(*UIManager::instance).hears([=](bool yes) {
    if (yes && GameMain::inventoryItems_New.contains(unique)) how.send(unique, count);
  }),
                                   *item, count, tr(how.text), tr(how.title), tr("UI.UICon.Item.Detail.Cancel"),
                                   tr(how.yes));
}
void farewell(const Panel& panel, const Farewell& how) {
  const GameMain::Owned item = GameMain::owned(panel.unique());
  if (!item) return;
  if (item.row->iItem_OverlapMaxCnt < 2 || item.item->qtx < 2) return askFarewell(how, panel.unique(), item.item->qtx);
  askHowMany(*UIManager::instance, *item.item, {.title = tr(how.howMany), .start = item.item->qtx},
             HowMany::ofBag(panel.unique(), [=, unique = panel.unique()](int count) {
               if (count > 0) askFarewell(how, unique, count);
             }));
}

bool canDelete(const Panel& panel, bool tell) {
  if (!items().IsCanDeleteItem(panel.row().iItem_Index)) {
    if (tell) toast(tr("UI.UICon.Item.Detail.Delete.Impossible"));
    return false;
  }
  return ItemLiveData_New::CheckCanDelete(panel.held(), tell);
}
void throwAway(Panel& panel) {
  farewell(panel, {"UI.UICon.Item.Detail.Delete", "UI.UICon.Item.Detail.Delete.Message",
                   "UI.UICon.Item.Detail.Delete.Item", "UI.UICon.Item.Detail.Delete", &NetworkProcess::SendItemDelete});
}
void scrap(Panel& panel) {
  farewell(panel,
           {"UI.UICon.Item.Detail.Scrap", "UI.UICon.Item.Detail.Decompose.Message",
            "UI.UICon.Item.Detail.Decompose.Item", "UI.UICon.Item.Detail.Decompose", [](uint64_t unique, int count) {
              const NetworkProcess::ItemLeft item{unique, count};
              NetworkProcess::SendItemScrapBundle({&item, 1});
            }});
}

// --- what moves it to another place

void move(const Panel& panel, StorageMove way) {
  const uint64_t unique = panel.unique();
  auto* storage = shown<UICon_Storage>();
  if (storage) storage->list(unique, way);
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
bool isStack(const Panel& panel) { return panel.itemIcon->LiveData && panel.itemIcon->LiveData->qtx > 1; }
template <StorageMove way>
void moveSome(Panel& panel) {  // at once, past the list
  constexpr bool in = way == StorageMove::In;
  const uint64_t unique = panel.unique();
  const auto chosen = [unique](int count) {
    if (auto* storage = shown<UICon_Storage>()) storage->Storage_Single(unique, count, way);
  };
  const ItemLiveData_New& item = *panel.itemIcon->LiveData;
  HowMany what = in ? HowMany::ofBag(unique, chosen) : HowMany::ofStorage(unique, chosen);
  what.wise = {};  // all of it is all, however heavy
  askHowMany(*UIManager::instance, item,
             {.title = tr(in ? "UI.UICon.Item.Detail.Storage" : "UI.UICon.Item.Detail.Withdraw"),
              .least = 0,
              .start = item.qtx},
             std::move(what));
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
void sellSome(Panel& panel) {
  const ItemLiveData_New& item = *panel.itemIcon->LiveData;
  HowMany what = HowMany::ofBag(item.unique, [unique = item.unique](int count) { shop::sell(unique, count); });
  what.price = [each = int64_t(panel.row().iItem_SellingPrice)](int count) { return each * count; };
  askHowMany(*UIManager::instance, item, {.title = tr("UI.UICon.Item.Detail.Sell"), .least = 0, .start = item.qtx},
             std::move(what));
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
void sell(Panel& panel) {
  shop::sell(panel.unique());
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
void buy(Panel& panel) {
  if (shop::buy(shop::chosenProduct())) panel.Close();
}

#define LABEL(key) [](const Panel&) { return std::string(key); }
}  // namespace

const DetailButton* detailButton(Kind kind) {
  static const OrderedMap<Kind, DetailButton> all = [] {
    OrderedMap<Kind, DetailButton> map;
    constexpr auto AtHome = DetailButton::AtHome;
    map.add(Kind::Equip, {useLabel, canUse, canUseNow, use});
    map.add(Kind::Use, {useLabel, canUse, canUseNow, use});
    map.add(Kind::ItemInfo, {LABEL("UI.UICon.Item.Detail.Information"), always, can,
                             [](Panel& panel) { panel.OpenInfo(Info::ItemInfo); }});
    map.add(Kind::SetOption, {LABEL("UI.UICon.Item.Detail.Set.Options"),
                              [](const Panel& panel) { return equips(panel) && panel.row().iItem_SetInfoID != 0; }, can,
                              [](Panel& panel) { panel.OpenInfo(Info::SetInfo); }});
    map.add(Kind::RegistPotion, {LABEL("UI.UICon.Item.Detail.Regist"),
                                 [](const Panel& panel) { return held(panel) && panel.row().CheckCanPotionRegist(); },
                                 can, [](Panel& panel) { NetworkMain::MainPotionRegist(panel.row().iItem_Index); }});
    map.add(
        Kind::Compare,
        {LABEL("UI.UICon.Item.Detail.Comparison"), [](const Panel& panel) { return isListed(panel) || rival(panel); },
         [](const Panel& panel, bool) { return rival(panel) != nullptr; },
         [](Panel& panel) {
           above<UICon_Item_Detail>(panel).DetailOpen_Secondn(*rival(panel), enum_UICon_Item_DetailOpenType::Compare);
         }});
    map.add(Kind::DetailButton_Enchant,
            {LABEL("UI.UICon.Item.Detail.Enhance"),
             [](const Panel& panel) {
               return held(panel) && (isMaterial(panel) || items().IsCanUpgradeItem(panel.row().iItem_Index));
             },
             canEnchant, enchant, AtHome});
    map.add(Kind::DetailButton_ScrapingItem, {LABEL("UI.UICon.Item.Detail.Decompose"), held,
                                              [](const Panel& panel, bool tell) {
                                                return !alchemyShows() &&
                                                       ItemLiveData_New::CheckCanScrap(panel.held(), tell);
                                              },
                                              scrap, AtHome});
    map.add(Kind::DetailButton_DeleteItem,
            {[](const Panel& panel) {
               return std::string(equips(panel) ? "UI.UICon.Item.Detail.Delete.Equip" : "UI.UICon.Item.Detail.Delete");
             },
             [](const Panel& panel) { return held(panel) && !alchemyShows(); }, canDelete, throwAway, AtHome});
    map.add(Kind::DetailButton_EquipSujib,
            {LABEL("UI.UICon.Item.Detail.Collect.Equip"), equips,
             [](const Panel& panel, bool) {
               const ItemLiveData_New* item = panel.held();
               return item && item->itemLock == ItemLock::UnLock && panel.row().iItem_ItemRank > 0 && !item->boundType;
             },
             [](Panel& panel) { UIManager::ConfirmWin_CollectionList(*panel.held()); }, AtHome});
    map.add(Kind::DetailButton_Make, {LABEL("UI.MAIN.ICON.MAKE"), always, can,
                                      [](Panel& panel) {
                                        UIManager::showRecipeOf(panel.row().iItem_Index);
                                        panel.Close();
                                      },
                                      AtHome});
    map.add(Kind::DetailButton_DogamCollection,
            {LABEL("UI.UICon.Item.Detail.Collect"), always, can, goTo<enum_UICon::UICon_Book_NPC>, AtHome});
    map.add(Kind::DetailButton_SoulFire,
            {LABEL("UI.SoulFire.Tilte"), always, can, goTo<enum_UICon::UICon_SoulFire>, AtHome});
    map.add(Kind::DetailButton_Relic, {LABEL("UI.Relics.Title"), always, can, goTo<enum_UICon::UICon_Relics>, AtHome});
    map.add(Kind::DetailButton_Exchange, {LABEL("UI.UICon.Item.Detail.Exchange"), always,
                                          [](const Panel& panel, bool) {
                                            return equips(panel) &&
                                                   (panel.row().iItem_DealType & uint32_t(DealBit::Trade)) != 0;
                                          },
                                          [](Panel& panel) {
                                            if (UIManager::CheckUIActive(enum_UICon::UICon_New_ItemBook))
                                              UIManager::PreviousUI = enum_UICon::UICon_New_ItemBook;
                                            UIManager::searchInExchange(panel.row().iItem_Index);
                                            panel.Close();
                                          }});
    map.add(Kind::Sell,
            {LABEL("UI.UICon.Item.Detail.Sell"), held,
             [](const Panel& panel, bool) { return ItemLiveData_New::CheckCanSell(panel.held()); }, sell, AtHome});
    map.add(Kind::ChangeNum_ForSell,
            {LABEL("UI.UICon.Item.Detail.Piece"), isStack,
             [](const Panel& panel, bool) { return ItemLiveData_New::CheckCanSell(panel.held()); }, sellSome, AtHome});
    map.add(Kind::DetailButton_ItemReforge, {LABEL("UI.UICon.Item.Detail.Reforge"), reforges, canReforge,
                                             upgradeOn<UIManager::UpgradeTab::Reforge>, AtHome});
    map.add(Kind::DetailButton_Element_Enchant,
            {LABEL("UI.UICon.Item.Detail.Enhance.Element"),
             [](const Panel& panel) { return held(panel) && (equips(panel) || isElementStone(panel)); },
             [](const Panel& panel, bool tell) {
               return isElementStone(panel) || ItemLiveData_New::CheckCanElementUpgrade(panel.held(), tell);
             },
             upgradeOn<UIManager::UpgradeTab::First>});
    map.add(Kind::DetailButton_Ring_Enchant,
            {LABEL("UI.UICon.Item.Detail.Enhance.Ring"),
             [](const Panel& panel) {
               return held(panel) && (isRingStone(panel) || isOf<int(ItemDetailType::TOSHI)>(panel));
             },
             [](const Panel& panel, bool tell) {
               return isRingStone(panel) || ItemLiveData_New::CheckCanRingEnchant(panel.held(), tell);
             },
             upgradeOn<UIManager::UpgradeTab::Ring_Enchant>});
    map.add(Kind::DetailButton_StatChange,
            {LABEL("UI.UICon.Item.Detail.Enhance.Option"), changesStats,
             [](const Panel& panel, bool tell) { return ItemLiveData_New::CheckCanOptionTrade(panel.held(), tell); },
             upgradeOn<UIManager::UpgradeTab::StatChange>});
    map.add(Kind::SkillPreview,
            {[](const Panel&) { return std::string("스킬 효과"); }, teaches, skillIsKnown, [](Panel&) {}});
    map.add(Kind::Show_MarketPrice,
            {[](const Panel& panel) {
               return std::string(panel._ExchangeInfoCon.shown() ? "UI.UICon.Item.Detail.Price"
                                                                 : "UI.UICon.Item.Detail.Information");
             },
             always, can,
             [](Panel& panel) {
               panel.OpenInfo(panel._ExchangeInfoCon.shown() ? Info::ItemInfo : Info::ExchangeInfo);
               panel.UpdateItem();
             }});
    map.add(Kind::Buy_MarketItem, {LABEL("UI.UICon.Item.Detail.Buy"),
                                   [](const Panel& panel) {
                                     const auto listing = exchange::listingOf(panel);
                                     return listing && listing->state == 0;
                                   },
                                   can, [](Panel& panel) { exchange::buy(panel); }});
    map.add(Kind::TakeBackMarketItem, {LABEL("UI.UICon.Item.Detail.Withdraw"), always, can, [](Panel& panel) {
                                         if (const auto listing = exchange::listingOf(panel))
                                           exchange::takeBack(listing->product);
                                       }});
    map.add(Kind::Buy_From_Shop, {LABEL("UI.UICon.Item.Detail.Buy"), always, can, buy});
    map.add(Kind::Storage_From_Inven,
            {LABEL("UI.UICon.Item.Detail.Storage"), held, can, [](Panel& panel) { move(panel, StorageMove::In); }});
    map.add(Kind::Storage_From_Warehouse,
            {LABEL("UI.UICon.Item.Detail.Take.out"),
             [](const Panel& panel) { return GameMain::warehouseItems_New.contains(panel.unique()); }, can,
             [](Panel& panel) { move(panel, StorageMove::Out); }});
    map.add(Kind::Storage_Control_Num_From_Inven,
            {LABEL("UI.UICon.Item.Detail.Piece"), isStack,
             [](const Panel& panel, bool) { return ItemLiveData_New::CheckCanStorage(panel.held()); },
             moveSome<StorageMove::In>});
    map.add(Kind::Storage_Control_Num_From_Warehouse,
            {LABEL("UI.UICon.Item.Detail.Piece"), isStack, can, moveSome<StorageMove::Out>});
    return map;
  }();
  return all.find(kind);
}
