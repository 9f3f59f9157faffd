#include "features/mainscreen/older/Gates.h"

#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"

bool older::ServerControl_Under_Maintenance(ServerControl control) {
  using enum ServerControl;
  const bool everywhere = control < CashShop || control == SinSuQuick || control == NotUse_30 || control == NotUse_31;
  return !everywhere && GameMain::WorldFuncNotAllowed(false);
}
bool older::TutorialQuestCheck() {
  if (GameMain::mainQuest.iQuestIndex >= firstVillage) return true;
  toast("땅끝마을부터 이용 가능합니다.");
  return false;
}
bool older::LevelLimitUICheck(int level) {
  if (player::level() >= level) return true;
  toast(fmt::format("{}레벨부터 이용 가능합니다.", level));
  return false;
}
bool older::mainQuestReached(int quest, const char* refusal) {
  const QuestData_Main& now = GameMain::mainQuest;
  if (now.iQuestIndex > quest || (now.iQuestIndex == quest && now.bProgress)) return true;
  toast(refusal);
  return false;
}
bool older::worksOnThisMap() {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const enum_MapType here = map ? map->MapType : enum_MapType::Normal;
  if (here == enum_MapType::QuizMap) return toast("퀴즈맵에서는 사용할 수 없는 기능입니다."), false;
  if (here == enum_MapType::TrainingCave) return toast("수련동굴에서는 사용할 수 없는 기능입니다."), false;
  return true;
}
bool older::exiled() {
  constexpr int placeOfExile = 103;
  return GameMain::MyMapIndex == placeOfExile;
}

void older::refuse(const std::string& text, const char* answered) {
  olderDialog<ConfirmManager>().SetConfirm(
      0, text, [answered](bool yes) { Log::log("{} : {}", answered, yes ? "True" : "False"); });
}
