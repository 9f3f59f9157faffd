#pragma once
#include "features/skills/practice/SkillGrowUpCon.h"

// The steps of practice in one skill, with what each gives.
class SkillUpgradeCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_SkillGrowUp, Steps, Text_SkillGradeEffScroll, Text_SkillGradeEffValueScroll,
          Text_SkillGradeEffValuePerScroll, Btn_SkillReset, Img_SkillLearnButton)
  Child<SkillGrowUpCon> Confirm_growUp{this, "Confirm_growUp"};
  CLICKS(ClickUpgrade, ClickReset)

  void SkilInfoSet(int index);  // what was chosen to grow another skill is forgotten
  void update();
  void ClickUpgrade();
  void ClickReset();

 private:
  int currentIdx = 0;
};
