#include "data/skills/TextData_SkillUpgradeInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SkillUpgradeInfo", TextData_SkillUpgradeInfo, GetTextData_SkillUpgradeInfo)

bool TextData_SkillUpgradeInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_SkillUpgradeInfo x;
    r.skip() >> x.iSkill_Rank >> x._i32TargetSkillTypeBit >> x.iSkill_Level >> x.iSuccessTic >> x.iKeepTic >>
        x.iFaildTic >> x.iPrice;
    x.fSuccessPer = x.GetPerFromTic(x.iSuccessTic);
    x.fKeepPer = x.GetPerFromTic(x.iKeepTic);
    x.fFaildPer = x.GetPerFromTic(x.iFaildTic);
    m_dicTextData_SKillInfo_New[x.iSkill_Rank][x.iSkill_Level].push_back(x);
  });
}

const _TextData_SkillUpgradeInfo* TextData_SkillUpgradeInfo::GetPerposeSkillUpgradeData(int i32skill_Index,
                                                                                        int i32SkillLevel) const {
  const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(i32skill_Index, i32SkillLevel);
  const auto* levels = skill ? m_dicTextData_SKillInfo_New.find(skill->iSkill_Grade) : nullptr;
  const auto* rows = levels ? levels->find(skill->iSkill_Level) : nullptr;
  return rows && int(skill->_SkillDetailType) > 0 ? &rows->front() : nullptr;
}
