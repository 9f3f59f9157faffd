#include "data/companions/TextData_EightStoneInfo.h"

#include "core/Growth.h"
#include "data/NumberPairs.h"
#include "data/TableRegistry.h"
#include "data/items/TextData_SetItemInfo_New.h"

TABLE("Vovadu_EightStoneInfo", TextData_EightStoneInfo, GetTextData_EightStoneInfo)

namespace {
constexpr int noStone = -10, slotsOfAPage = 8;
}

bool TextData_EightStoneInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_EightStoneInfo x;
    r >> x.iES_Index >> translated(x.strES_Name) >> x.strES_Icon >> x.iES_Type >> x.iES_EquipLoc >> x.iES_Grade >>
        x.iES_SetNum;
    x.dicES_Stats = readPairs(r, 8, "stat");
    r >> x.iES_Broadcast;
    r.add(m_dicTextData_EightStoneInfo, x.iES_Index, std::move(x));
  });
}

int TextData_EightStoneInfo::EquipDir(int iIndex) const {
  const auto* stone = m_dicTextData_EightStoneInfo.find(iIndex);
  return stone ? stone->iES_EquipLoc % slotsOfAPage : noStone;
}

int TextData_EightStoneInfo::FindType(int iIndex) const {
  const auto* stone = m_dicTextData_EightStoneInfo.find(iIndex);
  return stone ? stone->iES_Type : noStone;
}

std::vector<int> TextData_EightStoneInfo::Get_CurUsed_EightStorn_Index() const {
  std::vector<int> stones;
  const auto& slots = GameMain::listEightStone_RegistData;
  const size_t first = TempType == 0 ? 0 : slotsOfAPage;
  for (size_t slot = first; slot < std::min(first + slotsOfAPage, slots.size()); ++slot)
    if (m_dicTextData_EightStoneInfo.contains(slots[slot])) stones.push_back(slots[slot]);
  return stones;
}

OrderedMap<int, int> TextData_EightStoneInfo::GetEightStoneSetCount(
    const std::vector<int>& List_EightStorn_Index) const {
  OrderedMap<int, int> sets;
  for (int index : List_EightStorn_Index)
    if (const auto* stone = m_dicTextData_EightStoneInfo.find(index); stone && stone->iES_SetNum != 0)
      ++sets[stone->iES_SetNum];
  return sets;
}

OrderedMap<int, StatFuntion::Item_GetStr_Diff> TextData_EightStoneInfo::GetStatInfo(int index) const {
  OrderedMap<int, StatFuntion::Item_GetStr_Diff> stats;
  if (const auto* stone = m_dicTextData_EightStoneInfo.find(index))
    for (const auto& [stat, value] : stone->dicES_Stats) stats.add(stat, {stat, value, 0});
  return stats;
}

OrderedMap<int, int> TextData_EightStoneInfo::GetStat(const std::vector<int>& List_Index, bool IncludeSetEffect) const {
  OrderedMap<int, int> stats;
  for (int index : List_Index)
    if (const auto* stone = m_dicTextData_EightStoneInfo.find(index))
      for (const auto& [stat, value] : stone->dicES_Stats) stats[stat] += value;
  if (IncludeSetEffect)
    for (const auto& [stat, value] :
         TextDataHolder::GetTextData_SetItemInfo_New().GetSetStat_OnlyStat(GetEightStoneSetCount(List_Index)))
      stats[stat] += value;
  return stats;
}
