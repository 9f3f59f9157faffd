#pragma once
#include "core/Hook.h"
#include "engine/ui/View.h"

namespace ui {
inline Hook<bool()> autoPlaying{"BaseScreenUI.AutoToggle"};
}

// The one way in which the program ends.
namespace PCQuitManager {
void ForceQuit();
}

// What the back key shows when there is nothing left to close.
class ExitMessage : public View {
 public:
  WIDGETS(_Btn_OfflineMode)
  CLICKS(OkButton, CancelButton, ClickOfflineMode)
  static SceneObject& build(SceneObject& layer);  // hidden

  void OkButton() { PCQuitManager::ForceQuit(); }
  void CancelButton() { hide(); }
  void ClickOfflineMode();
  void SetOfflineObj();
  void onEnabled() override { SetOfflineObj(); }
};
