#pragma once
#include "engine/ui/View.h"

// Developers change how many other players' characters stay animated, and see how many there are.
class MemoryPanel : public View {
 public:
  WIDGETS(PcCnt_Text)
  CLICKS(PlusPC, MinusPC)
  void PlusPC();
  void MinusPC();
  Vec2 ownSize() const override { return {680, 156}; }
};

namespace UIManager {
extern State<bool> bMemoryActive;
void MemoryUIActive();  // shows it, or hides it again
void MemoryUIUpdate();
void PlusPC();
void MinusPC();
}  // namespace UIManager
