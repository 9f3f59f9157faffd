#pragma once
#include "ui/items/ItemIcon_New.h"

struct SkillData;

// How much of his practice experience does the player put into a skill, and how far does that lead?
class SkillGrowUpCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_SkillName, Text_SkillGrade, Text_CurrentLevel, Text_CurrentExp, Text_ExpectLevel, Text_ExpectExp,
          CurrentExp, ExpectExp, Text_HoldExp, Text_CurValue, _slider_Animation_GrowExp, Button_GrowUp)
  Child<ItemIcon_New> SkillIcon{this, "SkillIcon"};
  CLICKS(ClickPlus, ClickPlusLevel, ClickMax, ClickGrowUp, Close)

  void SetInfo(int skill);
  void update();  // his experience has changed
  void ClickPlus(int value) { choose(int64_t(useExp) + value); }
  void ClickPlusLevel(int value);  // as far as so many more steps
  void ClickMax() { choose(most_); }
  void ClickGrowUp();
  void Close() { object().hide(); }
  void onBuilt() override;

 private:
  const SkillData& held() const;
  int64_t neededFor(int step) const;  // from where the skill is
  void choose(int64_t amount);
  int currentIdx = 0, useExp = 0, most_ = 0;
};
