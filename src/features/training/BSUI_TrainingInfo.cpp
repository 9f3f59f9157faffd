#include "features/training/BSUI_TrainingInfo.h"

#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "engine/scene/Follow.h"
#include "features/training/Training.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

HUD_PANEL(BSUI_TrainingInfo, "bSUI_TrainingInfo", 77)

void BSUI_TrainingInfo::onBuilt() {
  followAlways(*this, training::timeChanged, [this] { MapCheck(); });
  MapCheck();
}

void BSUI_TrainingInfo::OnWorldEntered() {  // a lost line may have ended it
  if (GameMain::trainingMapIndex != 0) training::askTime(GameMain::trainingMapIndex);
}
void BSUI_TrainingInfo::MapCheck() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const uint32_t end = GameMain::uTrainingEndTimeStamp;
  const bool trains = map && end > GameMain::GetTImestampNowRealTime();
  const bool shows = trains && map->MapType == enum_MapType::Normal;
  stopCountdown(Text_Time);
  TrainingCon.shown(shows);
  if (trains) Log::log("BSUI_TrainingInfo MapTypeCheck {} {}", shows, nameOf(map->MapType));
  if (!shows) return;
  // The server ends the training by itself.
  countdown(
      Text_Time, end, [this] { TrainingCon.hide(); },
      [](uint32_t left) { return UIManager::GetTimeStr_Remain(left, false); });
}
void BSUI_TrainingInfo::ClickTimeTrainingOut() {
  ask(*this, tr("UI.TRAINING.ENTER.MSG5"),
      [] { NetworkMain::Training(TrainingAct::Leave, GameMain::trainingMapIndex); });
}
