#pragma once
#include "features/skills/SkillMessages.h"
#include "features/skills/UICon_Skill.h"

// The older screen of skills. Training stands with the attacks, the sets of places are switched here, and a stone
// raises a skill when points don't any more.
class UICon_Mugong : public UICon_Skill {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Text_UpgradeButton, Image_UpgradeButton)
  CLICKS(Click_Upgrade)
  CLICKS_EACH(skills::sets, ClickPreSetTab, Click_PassiveSkillBonus)

  void choose(int skill) override;
  void ClickPresetListItem(int place) override;  // with no skill picked: whatever is there goes
  void ClickPreSetTab(int set);
  void Click_PassiveSkillBonus(int set);
  void Click_Upgrade();

 private:
  SkillType_New kindOf(const _TextData_SKillInfo_New& skill) const override;
};
