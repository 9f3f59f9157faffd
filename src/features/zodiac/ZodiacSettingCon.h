#pragma once
#include "features/zodiac/ZodiacStoneIcon.h"

// What a stone gives, beside the one that is set for its sign. Its button sets it, or takes it out.
class ZodiacSettingCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<ZodiacStoneIcon> _PrevIcon{this, "_PrevIcon"}, _ChangeIcon{this, "_ChangeIcon"};
  WIDGETS(_ArrowCon, _DecoCon, ChangeCon, Img_Button, Text_BtnText, Text_CurrentStoneName, Text_CurrentStoneStat,
          Text_ChangeStoneName, Text_ChangeStoneStat)
  CLICKS(ClickSet)
  void SetStat(int stone);
  void ClickSet();
  void onBuilt() override;

 private:
  int stone_ = 0;
};
