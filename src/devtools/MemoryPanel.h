#pragma once
#include "engine/ui/View.h"

// How many other players' characters stay animated, and how many may.
class MemoryPanel : public View {
 public:
  WIDGETS(PcCnt_Text)
  CLICKS(PlusPC, MinusPC)
  void PlusPC();
  void MinusPC();
  void onFrame() override;
};

namespace UIManager {
extern State<bool> bMemoryActive;
void MemoryUIActive();  // shows it, or hides it again
void MemoryUIUpdate();
void PlusPC();
void MinusPC();
}  // namespace UIManager
