#pragma once
#include "engine/ui/View.h"

// What the client holds: memory, other players' characters that stay animated, effects. Developers change the limits.
class MemoryPanel : public View {
 public:
  WIDGETS(PcCnt_Text, MemoryText, EffectMaxCountText)
  CLICKS(PlusPC, MinusPC, LeftButtonClick, RightButtonClick, ClickEff1, ClickEff2, ClickEff3)
  void PlusPC();
  void MinusPC();
  void LeftButtonClick();   // fewer effects may show
  void RightButtonClick();  // more
  void ClickEff1();         // a hundred at the player's feet
  void ClickEff2();         // one
  void ClickEff3();         // a large one
  void onEnabled() override;
};

namespace UIManager {
extern State<bool> bMemoryActive;
void MemoryUIActive();  // shows it, or hides it again
void MemoryUIUpdate();
void PlusPC();
void MinusPC();
}  // namespace UIManager
