#include "core/Capacity.h"

#include "core/DEFINE.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Toasts.h"

namespace {
const _TextData_ItemInfo_New* rowOf(int index) { return TextDataHolder::GetTextData_ItemInfo().find(index); }

// Items that pile up.
enum BaseType { Consumable = 3, Other = 4 };
}  // namespace

void GameMain::SetInventoryLimitWeight() {
  constexpr int eachSlot = 200;
  const int64_t limit = int64_t(PlayData::_Stat.IncreaseWeight) + eachSlot * int64_t(inventoryCnt);
  inventoryLimitWeight = int(std::clamp<int64_t>(limit, 0, std::numeric_limits<int>::max()));
}

int GameMain::GetInvenTotalWeight() {
  int64_t weight = 0;
  for (const auto& [unique, item] : inventoryItems_New)
    if (const auto* row = rowOf(item.index))
      weight += row->iItem_OverlapMaxCnt > 1 ? int64_t(row->iItem_Weight) * item.qtx : row->iItem_Weight;
  return int(std::clamp<int64_t>(weight, 0, std::numeric_limits<int>::max()));
}
float GameMain::GetInvenWeight(int AdjustWeight) {
  return float(std::max<int64_t>(int64_t{GetInvenTotalWeight()} + AdjustWeight, 0)) / float(inventoryLimitWeight);
}

bool GameMain::CheckInvenWeight(int addWeight) {
  const int64_t weight = GetInvenTotalWeight();
  if (addWeight != 0 ? inventoryLimitWeight >= addWeight + weight
                     : float(weight) < DEFINE::WeightLimit * float(inventoryLimitWeight) / 100)
    return true;
  toast(tr("UI.INVENTORY.ERROR.MSG.2"));
  return false;
}
bool GameMain::CheckInvenCnt() {
  if (int(inventoryItems_New.size()) < inventoryCnt) return true;
  toast(tr("UI.INVENTORY.ERROR.MSG.1"));
  NetworkMain::WeightCheck_Loop();
  return false;
}

bool GameMain::CheckItemUseInventoryCnt_New(int id, int _Count) {
  const auto* row = rowOf(id);
  if (!row) return false;
  const bool pilesUp = row->iItem_BaseType == Consumable || row->iItem_BaseType == Other;
  const int needed = pilesUp ? !CheckInvenItem(id) : _Count;
  return inventoryCnt >= int(inventoryItems_New.size()) + needed;
}

int GameMain::GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer) {
  constexpr int unlimited = 200'000'000;
  if (itemWeight == 0) return unlimited;
  const double limit = ConsiderMaxWeightPer ? std::trunc(DEFINE::WeightLimit / 100.0 * inventoryLimitWeight)
                                            : double(inventoryLimitWeight);
  const double fits = (limit - extraWeight - GetInvenTotalWeight()) / itemWeight;
  return fits > double(std::numeric_limits<int>::max()) ? unlimited : int(std::max(fits, 0.0));
}

bool GameMain::InvenWeightCheck() {
  constexpr float limits[] = {DEFINE::WeightLimit, 70, 75, 80, 85};
  const uint32_t choice = Setting::WeightLimit;
  return GetInvenWeight() * 100 <= limits[choice < std::size(limits) ? choice : 0];
}
bool GameMain::ItemFirst_GetCheck() { return Setting::AutoBattleGet_ItemPriority; }
bool GameMain::ItemGetRankCheck(int rank, int baseType) {
  if (baseType < 0 || baseType >= Consumable) return true;
  const int least = int(Setting::AutoBattleGet_EquipItem_GradeLimit);  // 3: none
  return least == 0 || (least < 3 && rank > least);
}
bool GameMain::ItemConsum_GetCheck(const _TextData_ItemInfo_New& info) {
  const ItemDetailType type{info.iItem_DetailType};
  if (info.iItem_BaseType != Consumable) return true;
  const bool potion = type == ItemDetailType::HEALTHPOTION || type == ItemDetailType::MANAPOTION;
  return potion ? Setting::GetPotions : Setting::GetOtherConsumables;
}
bool GameMain::isMissingInBook(int item) {
  const bool* const registered = TextDataHolder::GetTextData_ItemDogam().dic_AttainItemDogam.find(item);
  return Setting::AutoBattleGet_DogamItem && registered && !*registered && !CheckInvenItem(item);
}
bool GameMain::ItemETC_GetCheck(const _TextData_ItemInfo_New& info) {
  using enum ItemDetailType;
  const ItemDetailType type{info.iItem_DetailType};
  if (info.iItem_BaseType != Other) return true;
  if (type >= EnchantStorn_Whepone && type <= EnchantStorn_Ring) return Setting::GetUpgradeMaterials;
  return type == Product_Item || type == Material_Item ? Setting::GetMaterials : Setting::GetOthers;
}
