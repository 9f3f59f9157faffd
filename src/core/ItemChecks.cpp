#include "core/ItemChecks.h"

#include "core/Jobs.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemReforge.h"
#include "data/shop/TextData_CashShop.h"
#include "engine/base/Clock.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "ui/framework/UIManager.h"

State<OrderedMap<int, double>> GameMain::ItemTypeCoolTimeDic = fresh, GameMain::SingleItemTypeCoolTimeDic = fresh;

namespace {
using Item = const ItemLiveData_New*;
using Row = _TextData_ItemInfo_New;
constexpr int equipment = int(enum_Item_EquipType::Equip);

const Row* rowOf(Item item) { return item ? items().find(item->index) : nullptr; }
bool isCash(const Row& row) { return row.iItem_ItemRank == int(enum_ItemRank_Vovadu::Cash); }

// What has to hold, one after another. The first that doesn't says so, where it has a text.
struct Condition {
  bool (*holds)(Item item);
  const char* refusal = nullptr;
};
bool allHold(Item item, bool tell, std::initializer_list<Condition> conditions) {
  for (const Condition& condition : conditions) {
    if (condition.holds(item)) continue;
    if (tell && condition.refusal) toast(tr(condition.refusal));
    return false;
  }
  return true;
}

bool held(Item item) { return item && GameMain::inventoryItems_New.contains(item->unique); }
bool unlocked(Item item) { return GameMain::inventoryItems_New.at(item->unique).itemLock == ItemLock::UnLock; }
bool notWorn(Item item) { return !GameMain::IsEquiped(item->unique, true); }
bool known(Item item) { return rowOf(item); }

constexpr const char *noItem = "UI.PC.ERROR.MSG.1", *noUpgrade = "UI.PC.ERROR.MSG.3",
                     *lockedForGems = "UI.PC.ERROR.MSG.6", *noGems = "UI.PC.ERROR.MSG.7", *locked = "UI.PC.ERROR.MSG.8",
                     *worn = "UI.PC.ERROR.MSG.9", *noDelete = "UI.PC.ERROR.MSG.10", *noScrap = "UI.PC.ERROR.MSG.11",
                     *noRing = "UI.PC.ERROR.MSG.12";

bool canLeave(Item item) { return allHold(item, false, {{held}, {unlocked}, {notWorn}, {known}}); }
}  // namespace

bool ItemLiveData_New::CheckCanSell(Item item) {
  return canLeave(item) && items().IsCanSellItem(item->index, item->boundType);
}
bool ItemLiveData_New::CheckCanSellAll(Item item) {
  using enum enum_ItemRank_Vovadu;
  const Row* row = rowOf(item);
  return row && !isCash(*row) && row->iItem_ItemRank != int(Rare) && row->iItem_ItemRank != int(Hero) &&
         CheckCanSell(item);
}
bool ItemLiveData_New::CheckCanStorage(Item item) {
  return item && notWorn(item) && item->itemLock == ::ItemLock::UnLock &&
         items().IsCanStorageItem(item->index, item->boundType);
}
bool ItemLiveData_New::CheckCanTrade(Item item) {
  return canLeave(item) && items().IsCanTradeItem(item->index, item->boundType);
}
bool ItemLiveData_New::CheckCanWorldTrade(Item item) {
  return canLeave(item) && items().IsCanWorldTradeItem(item->index, item->boundType);
}

bool ItemLiveData_New::CheckCanUpgrade(Item item, bool UseMsg) {
  constexpr int highest = 9;
  return allHold(item, UseMsg,
                 {{held, noItem},
                  {unlocked, locked},
                  {known, noItem},
                  {[](Item item) { return rowOf(item)->iItem_SafeUpgrade >= 0; }, noUpgrade},
                  {[](Item item) { return rowOf(item)->CheckUseAddInfo(true) || item->reinforcement <= highest; }}});
}
bool ItemLiveData_New::CheckCanElementUpgrade(Item item, bool UseMsg) {
  return allHold(item, UseMsg,
                 {{held, noItem}, {unlocked, lockedForGems}, {known, noItem}, {[](Item) { return false; }, noGems}});
}
bool ItemLiveData_New::CheckCanItemForge(Item item) {
  const Row* row = rowOf(item);
  const TextData_ItemReforge& forge = TextDataHolder::GetTextData_ItemReforge();
  return row && forge.ItemTypeCheck(row->iItem_DetailType) && forge.ItemIndexCheck(item->index) &&
         forge.ItemMaxForgeCheck(*item) && forge.ItemCurForgeCheck(*item);
}
bool ItemLiveData_New::CheckCanOptionTradeDetailType(int detailType) {
  using enum ItemDetailType;
  const ItemDetailType type{detailType};
  return type == StatChange || (type >= CAP && type <= MISFORTUNE_GUARD && type != GLOVES && type != TOSHI);
}
bool ItemLiveData_New::CheckCanOptionTrade(Item item, bool UseMsg) {
  return allHold(item, UseMsg, {{held, noItem}, {unlocked, lockedForGems}, {known, noItem}});
}

bool ItemLiveData_New::CheckCanDelete(Item item, bool UseMsg) {
  return allHold(item, UseMsg,
                 {{held, noItem},
                  {unlocked, locked},
                  {notWorn, worn},
                  {known, noItem},
                  {[](Item item) { return items().IsCanDeleteItem(item->index); }, noDelete}});
}
bool ItemLiveData_New::CheckCanScrap(Item item, bool UseMsg) {
  const auto mayBeScrapped = [](Item item) {
    constexpr int skillBook = int(ItemDetailType::Skill_Book), scrappedToo = 117;
    const Row* row = rowOf(item);
    if (!row) return false;
    if (row->iItem_EquipType == equipment || row->iItem_DetailType == scrappedToo) return !isCash(*row);
    return row->iItem_DetailType == skillBook;
  };
  return allHold(item, UseMsg, {{held, noItem}, {unlocked, locked}, {notWorn, worn}, {mayBeScrapped, noScrap}});
}
bool ItemLiveData_New::CheckCanRingEnchant(Item item, bool UseMsg) {
  const auto isRing = [](Item item) { return rowOf(item)->iItem_DetailType == int(ItemDetailType::TOSHI); };
  return allHold(item, UseMsg, {{held, noItem}, {known, noItem}, {unlocked, locked}, {isRing, noRing}});
}

GameMain::CoolDown GameMain::coolDownOf(int idx) {
  const Row* row = items().find(idx);
  if (!row) return {};
  const auto left = [](double end) { return float(std::max(end - Clock::gameTime(), 0.0)); };
  return {row->iItem_ReuseTime ? left(SingleItemTypeCoolTimeDic.get(idx)) : 0,
          row->iItem_ShareReuseTime ? left(ItemTypeCoolTimeDic.get(row->iItem_ShareReuseTime)) : 0};
}
bool GameMain::ItemCoolCheck(int idx) {
  const CoolDown left = coolDownOf(idx);
  return left.own <= 0 && left.share <= 0;
}
void GameMain::ItemCoolRegist(int idx) {
  const Row* row = items().find(idx);
  if (!row) return;
  const double end = Clock::gameTime() + row->iItem_ReuseTime / 1000.0;
  if (row->iItem_ShareReuseTime != 0)
    ItemTypeCoolTimeDic.set(row->iItem_ShareReuseTime, end);
  else
    SingleItemTypeCoolTimeDic.set(idx, end);
}

bool GameMain::canBeUsedNow(const Row& item) {
  if (item.iItem_UseLimitLevel != 0 && player::isHere() && player::level() < item.iItem_UseLimitLevel) return false;
  using enum ItemDetailType;
  switch (ItemDetailType(item.iItem_DetailType)) {
    case HEALTHPOTION:
    case MANAPOTION: return items().IsCanCastlePotion(item.iItem_Index);
    case STATGAINER: return items().IsCanCastleBuffItem(item.iItem_Index);
    default: return true;
  }
}

bool GameMain::ItemAutoUse_VillageCheck(int idx) {
  const Row* row = items().find(idx);
  if (!row) return true;
  using enum ItemDetailType;
  switch (ItemDetailType(row->iItem_DetailType)) {
    case STATGAINER:
      if (!items().IsCanCastleBuffItem(idx)) return false;
      [[fallthrough]];
    case Food:
    case Food_Make:
    case STATGAINER_Make:
    case TransForm_Charm:
    case Sinsu_Charm: {
      const MapInfo* map = mapManage.GetMapInfo(MyMapIndex);
      const InnerMapInfo* here = map ? map->innerMap(MyMapNum) : nullptr;
      return !here || !here->bVillage || bVillageBuff;
    }
    default: return true;
  }
}

namespace {
bool reached(const Row* row, int level, const char* forConsumables) {
  if (!row) return false;
  if (level <= 0 || player::level() >= level) return true;
  const char* text = row->iItem_EquipType == equipment                              ? "UI.ITEM.LEVEL.ERROR.MSG.1"
                     : row->iItem_EquipType == int(enum_Item_EquipType::Consumable) ? forConsumables
                                                                                    : nullptr;
  if (text) toast(tr(text, {{"<LEVEL>", std::to_string(level)}}));
  return false;
}
}  // namespace

bool GameMain::CheckItemUseLevel(int id) {
  const Row* row = items().find(id);
  return reached(row, row ? row->iItem_UseLimitLevel : 0, "UI.ITEM.LEVEL.ERROR.MSG.3");
}
bool GameMain::CheckItemRegistLevel(int id) {
  const Row* row = items().find(id);
  return reached(row, row ? row->iItem_RegistLimitLevel : 0, "UI.ITEM.LEVEL.ERROR.MSG.2");
}
bool GameMain::CheckItemJob_New(int id) {
  const Row* row = items().find(id);
  if (!row || CheckJobBit_New(row->iItem_Job)) return row;
  toast(tr("UI.ITEM.JOB.ERROR.MSG1"));
  return false;
}

void GameMain::OpenCashShopFromContents(int cashID) {
  UIManager::UIOpen(enum_UICon::UICon_CashShop, [cashID](enum_UICon) {  // its request forgets earlier wishes
    bOpenCashShopFromContents = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.contains(cashID);
    iItemIndexOpenCashShopFromContents = bOpenCashShopFromContents ? cashID : 0;
  });
}
