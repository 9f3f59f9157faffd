#include "data/skills/TextData_SkillproficiencyInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SkillproficiencyInfo", TextData_SkillproficiencyInfo, GetTextData_SkillProficiencyInfo)

bool TextData_SkillproficiencyInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SkillproficiencyInfo x;
    r >> x.iIndex >> x.strSkillName;
    for (size_t step = 0; step < x.iEachSkill_NeedExp.size(); ++step)
      r >> x.iEachSkill_NeedExp[step] >> x.iEachSkill_Damage[step] >> x.iEachSkill_ResetReward[step];
    if (!m_dicTextData_SkillProficiencyInfo.add(x.iIndex, x)) Log::log("스킬 키 겹침 :{}", x.iIndex);
  });
}
