#include "ui/services/ExitMessage.h"

#include "core/AppHooks.h"
#include "core/PlayerState.h"
#include "data/settings/TextData_Define.h"
#include "net/NetworkMain.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "world/auto/AutoPlay.h"

void PCQuitManager::ForceQuit() { app::ForceQuit(); }

SceneObject& ExitMessage::build(SceneObject& layer) {
  SceneObject& object = SceneObject::create("ExitMessage", &layer);
  object.hide();
  object.stretch();
  object.add<ExitMessage>();
  return object;
}

void ExitMessage::SetOfflineObj() {
  _Btn_OfflineMode.shown(TextDataHolder::GetTextData_Define().has("OFFLINE_MODE"));
  usable(_Btn_OfflineMode, AutoPlay::autoPlaytoggle && GameMain::uint23_OfflinemodeRemainSec != 0);
}
void ExitMessage::ClickOfflineMode() { UIManager::Confirm_Offline(OfflineMove_ConfirmRecive); }
void ExitMessage::OfflineMove_ConfirmRecive(bool confirm) {
  if (confirm) NetworkMain::AutoClient(0);
}
