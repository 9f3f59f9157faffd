/*
 * Loads what each enhancement level adds, by group and level, and answers lookups on it. Loading
 * also records each group's lowest level, which GetBaseTextData falls back on.
 */
#include "data/items/TextData_EnchantAddInfo.h"

#include "data/DamagedIndex.h"
#include "data/LevelRange.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_EnchantAddInfo", TextData_EnchantAddInfo, Get_TextData_EnchantAddInfo)

bool TextData_EnchantAddInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_EnchantAddInfo x;
    x._i32Index = indexOrZero(r);
    r >> x._i32EnchantValue;
    for (int pair = 0; pair < 8; ++pair) {
      int stat, value;
      r >> stat >> value;
      // Pairs with a zero stat or amount are unused columns; a stat repeated within the row is
      // logged.
      if (stat != 0 && value != 0 && !x.Dic_Enchant_Effect.add(stat, value))
        Log::log("_TextData_EnchantAddInfo ReadTextdataError SameEffect_Index  / Index : {} / {} / {}", x._i32Index,
                 x._i32EnchantValue, stat);
    }
    // Done for each row, so a group in the main map also has a first level; the at() in
    // GetBaseTextData relies on that.
    keepLowest(m_dic_TextData_EnchantAddInfo_FirstLevel, x._i32Index, x._i32EnchantValue);
    if (!m_dicTextData_EnchantAddInfo[x._i32Index].add(x._i32EnchantValue, x))
      Log::log("_TextData_EnchantAddInfo ReadTextdataError SameIndex, SameReinforement / Index : {} / {}", x._i32Index,
               x._i32EnchantValue);
  });
}

const _TextData_EnchantAddInfo* TextData_EnchantAddInfo::GetBaseTextData(bool& bHasReinforecement, int i32Index,
                                                                         int i32Reinforement) const {
  // Cleared first, so an unknown group also reports false.
  bHasReinforecement = false;
  const auto* levels = m_dicTextData_EnchantAddInfo.find(i32Index);
  if (!levels) return nullptr;
  const auto* row = levels->find(i32Reinforement);
  bHasReinforecement = row != nullptr;
  return row ? row : levels->find(m_dic_TextData_EnchantAddInfo_FirstLevel.at(i32Index));
}

std::optional<TextData_EnchantAddInfo::EachLevel> TextData_EnchantAddInfo::GetDic_EachReinforce_Effect(
    int i32Index, bool bContain_nesting) const {
  const auto* levels = m_dicTextData_EnchantAddInfo.find(i32Index);
  if (!levels) return {};
  EachLevel each;
  std::set<int> seen;
  // The insert stands before the || so that it runs in either mode. If levels 3 and 6 both carry a
  // stat, without nesting only the level visited first lists it.
  for (const auto& [level, row] : *levels)
    for (const auto& [stat, value] : row.Dic_Enchant_Effect)
      if (seen.insert(stat).second || bContain_nesting) each[level].emplace_back(stat, value, 0);
  return each;
}
