#include "features/quests/messages/Trips.h"

#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "features/tutorial/Tutorials.h"
#include "net/Handler.h"
#include "net/packets/Field.h"
#include "startup/definitions/MapManage.h"
#include "ui/framework/Gates.h"
#include "ui/hud/Toggles.h"
#include "world/map/MyPlace.h"

State<bool> QuestTapCon::bMapLoadWait = fresh;

namespace {
State<bool> willTalk = fresh;  // he is brought to somebody: there the hunt ends

bool isNear(const std::vector<int>& place) {
  constexpr int near = 10;
  const Cell me = GameMain::myTile();
  return place.size() >= 2 && std::abs(place[0] - me.x) <= near && std::abs(place[1] - me.y) <= near;
}

bool mayHuntHere() {
  constexpr int withoutHunt = 102;
  const _TextData_QuestInfo_New* quest = quests::row(GameMain::mainQuest.iQuestIndex);
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  return quest && quest->iQuest_Tutorial != 1 && GameMain::MyMapIndex != withoutHunt && !(part && part->bVillage) &&
         !player::rides() && !UIManager::bTutorialAutoCheck;
}
const net::After onArrival(+[](const SP_MyAppear&) {
  QuestTapCon::CheckSpecialQuest();  // his level decides, and he came after his quests
  UIManager::TutorialStart();
  const bool hunts = std::exchange(QuestTapCon::bMapLoadWait, false) && mayHuntHere();
  if (std::exchange(willTalk, false))
    BaseScreenUI::ClickAuto(false);
  else if (hunts)
    BaseScreenUI::ClickAuto(true);
});
}  // namespace

void quests::setOff(const _TextData_QuestInfo_New& quest) {
  constexpr int firstMap = 1;
  const int start = quest.iQuest_Link_StartIndex;
  if (start != -1 && quest.iQuest_Index != start) return;  // in the middle of a relay
  if (quest.iQuest_Tutorial == 1 || GameMain::MyMapIndex == firstMap) return;
  if (quest.iQuest_Index < TextDataHolder::GetTextData_QuestInfo().iTutorialClear) return;
  if (quest.iQuest_GoalLocationMapIDX == GameMain::MyMapIndex &&
      (isNear(quest.iQuest_GoalLocation1) || isNear(quest.iQuest_GoalLocation2) || isNear(quest.iQuest_GoalLocation3)))
    return;
  for (const GoalType type : {GoalType::Move, GoalType::Kill, GoalType::Get, GoalType::Talk})
    if (quest.HasType(int(type), false)) return QuestTapCon::ClickMainQuest(false);
}

bool quests::onTheWay(int index) {
  const _TextData_QuestInfo_New& its = *row(index);
  const QuestData_Main* quest = running(index);
  if (!quest && its.iQuest_Type == int(QuestType_New::Region)) return false;
  willTalk = its.HasType(int(GoalType::Talk), true);
  QuestTapCon::bMapLoadWait = quest && quest->bProgress && its.IsNeedActivityAutoFight();
  return true;
}
