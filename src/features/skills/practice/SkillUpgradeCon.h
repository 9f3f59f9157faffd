#pragma once
#include "features/skills/practice/SkillGrowUpCon.h"

// The steps of practice in one skill, with what each gives.
class SkillUpgradeCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_SkillGrowUp, Steps, Text_SkillGradeEffScroll, Text_SkillGradeEffValueScroll,
          Text_SkillGradeEffValuePerScroll, _RectEffectLine, Btn_SkillReset, Img_SkillLearnButton)
  Child<SkillGrowUpCon> Confirm_growUp{this, "Confirm_growUp"};
  CLICKS(ClickUpgrade, ClickReset)

  void SkilInfoSet(int index);  // what was chosen to grow another skill is forgotten
  void update();
  void shineOnStep();  // he has just reached it
  void onBuilt() override;
  void ClickUpgrade();
  void ClickReset();

 private:
  void showStep();
  float lineHeight() const;
  int currentIdx = 0;
};
