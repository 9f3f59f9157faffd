#pragma once
#include "core/Hook.h"
#include "engine/ui/View.h"

// Developers change how many other players' characters stay animated, and see how many there are.
class MemoryPanel : public View {
 public:
  WIDGETS(PcCnt_Text)
  CLICKS(PlusPC, MinusPC)
  void PlusPC();
  void MinusPC();
  Vec2 ownSize() const override { return {420, 200}; }
};

namespace UIManager {
extern State<bool> bMemoryActive;
void MemoryUIActive();  // shows it, or hides it again
void MemoryUIUpdate();
void PlusPC();
void MinusPC();
}  // namespace UIManager

namespace devtools {
inline Hook<void(bool shown)> memoryPanelShown{"UIManager_Debuing"};  // its button and the fog follow
}
