#pragma once
#include "data/TableRow.h"

// The twenty steps of practice in a skill.
struct _TextData_SkillproficiencyInfo {
  int iIndex = 0;  // the skill
  std::string strSkillName;
  std::array<int, 20> iEachSkill_NeedExp{};
  std::array<int, 20> iEachSkill_Damage{};  // in tenths
  std::array<int, 20> iEachSkill_ResetReward{};
};

struct TextData_SkillproficiencyInfo {
  OrderedMap<int, _TextData_SkillproficiencyInfo> m_dicTextData_SkillProficiencyInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_SkillproficiencyInfo& GetTextData_SkillProficiencyInfo();
}
