#pragma once
#include "data/TableRow.h"

// A timed effect on a character.
struct _TextData_BuffInfo {
  static constexpr float S_F_Tick = 1000;  // iBuff_Time counts milliseconds

  int iBuff_Index = 0, iBuff_RealIndex = 0, iBuff_Group = 0, iBuff_Level = 0;
  int iBuff_From = 0;  // 0: a skill
  int iBuff_Type = 0;
  int iBuff_Buff = 0;  // 0 does good, anything else harm
  std::string strBuff_Explanation, strBuff_Name, strBuff_Datainfo, strBuff_Icon;
  std::vector<int> iBuffAbility;                 // five effects, 0 for an unused one,
  std::vector<std::string> iBuffAbilityFormula;  // and how much each gives
  float iBuff_Time = 0;
  int CleansLv = 0;  // a cleanse of this level or above removes it

  const std::string& GetName() const { return strBuff_Name; }
  const std::string& GetExplanation() const { return strBuff_Explanation; }
  std::string Get_BuffEffect() const;  // a line for each effect
  // Numbers, operators and brackets between "|": 2|+|3|*|4 is 14. What is no number counts as 1.
  static float GetFormula(std::string_view expression);
};

struct TextData_BuffInfo {
  OrderedMap<int, _TextData_BuffInfo> m_dicTextData_BuffInfo;
  bool ReadTextData(const Asset& asset);
  // One row serves every level of a buff.
  bool GetTextData_BuffIndex_BaseLevel(const _TextData_BuffInfo*& TData_BuffData, int i32BuffIndex,
                                       int i32Level) const {
    return (TData_BuffData = m_dicTextData_BuffInfo.find(i32BuffIndex)) != nullptr;
  }
};

namespace TextDataHolder {
TextData_BuffInfo& GetTextData_BuffInfo();
}
