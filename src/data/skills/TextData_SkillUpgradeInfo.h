#pragma once
#include "data/TableRow.h"
#include "data/skills/TextData_SKillInfo.h"

// The chances and the price of raising a skill of this grade from this level. Tics are ten-thousandths.
struct _TextData_SkillUpgradeInfo {
  int iSkill_Rank = 0, _i32TargetSkillTypeBit = 0, iSkill_Level = 0;
  int iSuccessTic = 0, iKeepTic = 0, iFaildTic = 0;
  float fSuccessPer = 0, fKeepPer = 0, fFaildPer = 0;
  int iPrice = 0;

  static float GetPerFromTic(int Tic) { return float(Tic) / 10000; }
  bool Check_TypeBit(SkillType_New eSkillType) const { return int(eSkillType) > 0; }
};

struct TextData_SkillUpgradeInfo {
  OrderedMap<int, OrderedMap<int, std::vector<_TextData_SkillUpgradeInfo>>>
      m_dicTextData_SKillInfo_New;  // grade, level
  bool ReadTextData(const Asset& asset);
  const _TextData_SkillUpgradeInfo* GetPerposeSkillUpgradeData(int i32skill_Index, int i32SkillLevel) const;
};

namespace TextDataHolder {
TextData_SkillUpgradeInfo& GetTextData_SkillUpgradeInfo();
}
