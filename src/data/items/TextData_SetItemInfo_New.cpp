#include "data/items/TextData_SetItemInfo_New.h"

#include "core/Items.h"
#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo.h"

TABLE("Vovadu_SetItemInfo", TextData_SetItemInfo_New, GetTextData_SetItemInfo_New)
EMPTY_TABLE(TextData_SetItemInfo, GetTextData_SetItemInfo)

bool TextData_SetItemInfo_New::ReadTextData_New(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SetItemInfo_New_New x;
    r >> x.iSetItem_Index >> x.strSetItem_Name >> x.strSetItem_Type >> x.List_SetItem;
    std::erase(x.List_SetItem, 0);
    for (int slot = 0; slot < 10; ++slot) {
      StatSet stat;
      r >> stat.Key >> stat.Value;
      if (stat.Key != 0) x.dicSetItem_Stats.add(slot, stat);
    }
    r.add(m_dicTextData_SetItemInfo_New_New, x.iSetItem_Index, std::move(x));
  });
}

OrderedMap<int, TextData_SetItemInfo_New::Stats> TextData_SetItemInfo_New::GetSetStat(
    const OrderedMap<int, int>& Dic_SetItem) const {
  OrderedMap<int, Stats> sets;
  for (const auto& [index, worn] : Dic_SetItem) {
    const auto* set = m_dicTextData_SetItemInfo_New_New.find(index);
    if (!set) continue;
    Stats& stats = sets[index];
    for (const auto& [slot, stat] : set->dicSetItem_Stats)
      if (slot < worn) stats[stat.Key] += stat.Value;
  }
  return sets;
}

TextData_SetItemInfo_New::Stats TextData_SetItemInfo_New::GetSetStat_OnlyStat(
    const OrderedMap<int, int>& Dic_SetItem) const {
  Stats all;
  for (const auto& [set, stats] : GetSetStat(Dic_SetItem))
    for (const auto& [stat, amount] : stats) all[stat] += amount;
  return all;
}

OrderedMap<int, int> TextData_SetItemInfo_New::GetCurEquipItemSetNum() const {
  OrderedMap<int, int> worn;
  const EquipedItems* equipped = GameMain::equipedSet_New.find(GameMain::applyingItemSet);
  if (!equipped) return worn;
  for (const auto& [unique, position] : *equipped) {
    const ItemLiveData_New* owned = GameMain::inventoryItems_New.find(unique);
    const auto* item = owned ? TextDataHolder::GetTextData_ItemInfo().find(owned->index) : nullptr;
    if (!item || item->iItem_SetInfoID == 0) continue;
    if (m_dicTextData_SetItemInfo_New_New.contains(item->iItem_SetInfoID))
      ++worn[item->iItem_SetInfoID];
    else
      Log::log("아이템 인포에는 세트아이디가 있는데 문서에는 없는 인덱스 ...  ItemInfoData.iItem_SetInfoID : {}",
               item->iItem_SetInfoID);
  }
  return worn;
}
