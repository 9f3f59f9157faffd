#pragma once
#include "engine/ui/View.h"

// What do effects cost? As many as one likes come at the player's feet, and the memory that the client takes stands
// beside them.
class MemoryTest : public View {
 public:
  WIDGETS(MemoryText, Text_Memory, EffectMaxCountText, Text_Eff1_Cnt, Text_Eff2_Cnt, Text_Eff3_Cnt)
  CLICKS(LeftButtonClick, RightButtonClick, ClickEff1, ClickEff2, ClickEff3)
  void LeftButtonClick();   // fewer effects may show
  void RightButtonClick();  // more
  void ClickEff1();         // a hundred and one of them
  void ClickEff2();         // one that lasts
  void ClickEff3();         // a large one
  void onEnabled() override;
  void onFrame() override;

 private:
  int eff1Cnt = 0, eff2Cnt = 0, eff3Cnt = 0;  // that have shown
};
