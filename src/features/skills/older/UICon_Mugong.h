#pragma once
#include "features/skills/SkillMessages.h"
#include "features/skills/UICon_Skill.h"

// Which sets of places serve, and a stone for the picked skill, which raises it when points don't any more.
class MugongSets : public View {
 public:
  Widgets Text_PreSetTab{this, "Text_PreSetTab", skills::sets},
      Text_PassiveSkillBonus{this, "Text_PassiveSkillBonus", skills::sets};
  WIDGETS(Text_UpgradeButton, Button_Upgrade)
  CLICKS_EACH(skills::sets, ClickPreSetTab, Click_PassiveSkillBonus)
  CLICKS(Click_Upgrade)

  void onBuilt() override;
  void draw(int skill);  // 0: none
  void ClickPreSetTab(int set);
  void Click_PassiveSkillBonus(int set);
  void Click_Upgrade();
  Vec2 ownSize() const override { return {680, 240}; }

 private:
  int skill_ = 0;
};

// The older screen of skills: training stands with the attacks, and who is practised glows.
class UICon_Mugong : public UICon_Skill {
 public:
  static constexpr bool coversAll = true;
  Child<MugongSets> Sets{this, "MugongSets"};

  void onBuilt() override;
  void onFrame() override;
  void choose(int skill) override;
  void ClickPresetListItem(int place) override;  // with no skill picked: whatever is there goes
  std::string layoutName() const override { return "UICon_Skill"; }

 private:
  SkillType_New kindOf(const _TextData_SKillInfo_New& skill) const override;
};
