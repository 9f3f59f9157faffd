#pragma once
#include "core/Hook.h"
#include "engine/ui/View.h"
#include "ui/dialogs/UICon_ConfirmWin_Type1.h"

// The one way in which the program ends.
namespace PCQuitManager {
void ForceQuit();
}
using PCQuitConfirm = UICon_ConfirmWin_Type1;  // for a desktop that asks before its window closes

// What the back key shows when there is nothing left to close.
class ExitMessage : public View {
 public:
  WIDGETS(_Btn_OfflineMode)
  CLICKS(OkButton, CancelButton, ClickOfflineMode)
  static SceneObject& build(SceneObject& layer);  // hidden

  void OkButton() { PCQuitManager::ForceQuit(); }
  void CancelButton() { hide(); }
  void ClickOfflineMode();
  static void OfflineMove_ConfirmRecive(bool confirm);
  void SetOfflineObj();
  void onEnabled() override { SetOfflineObj(); }
  void onDisabled() override { hide(); }  // also with everything else, at a sign-out
};
