// What the client asks for a quest.
#include "core/Capacity.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/QuestMessages.h"
#include "features/warps/Warps.h"
#include "net/packets/Quests.h"
#include "net/packets/Settings.h"
#include "net/session/MapLoad.h"
#include "ui/Helpers.h"
#include "world/control/PlayerControl.h"

const _TextData_QuestInfo_New* quests::row(int quest) {
  return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(quest);
}
QuestData_Main* quests::running(int quest) {
  if (quest == 0) return nullptr;
  if (quest == GameMain::mainQuest.iQuestIndex) return &GameMain::mainQuest;
  if (quest == GameMain::specialQuest.iQuestIndex) return &GameMain::specialQuest;
  return GameMain::dic_RegistSubQuestData.find(quest);
}
quests::Requests quests::requestsFor(QuestType_New type) {
  switch (type) {
    case QuestType_New::Main: return {QUEST_MSG_MAIN_ACCEPT, QUEST_MSG_MAIN_MOVE, QUEST_MSG_MAIN_REWARD};
    case QuestType_New::Sub: return {QUEST_MSG_AREA_ACCEPT, QUEST_MSG_AREA_WARP, QUEST_MSG_ELSE_REWARD};
    case QuestType_New::Special:
      return {QUEST_MSG_SPECIAL_QUEST_ACCEPT, QUEST_MSG_SPECIAL_QUEST_WARP, QUEST_MSG_SPECIAL_QUEST_REWARD};
    default: return {QUEST_MSG_ERROR, QUEST_MSG_ERROR, QUEST_MSG_ERROR};
  }
}

void NetworkMain::QuestProcess(int type, int quest, FieldId unique, int selection, bool NeedLock) {
  const bool onFoot =
      type == QUEST_MSG_MAIN_MOVE || type == QUEST_MSG_AREA_WARP || type == QUEST_MSG_AREA_WARP_Complete;
  const bool warps = type == QUEST_MSG_MAIN_MOVE || type == QUEST_MSG_AREA_WARP || type == QUEST_MSG_SPECIAL_QUEST_WARP;
  if (onFoot && PlayerControl::IsMoveStun()) return toast(tr("SYSTEM.PLAYER.CANT.MOVE"));
  if (const int refusal = warps ? GameMain::TryWarp(-1, {enum_TryWarpBit::OnTutorial}) : 0)
    return GameMain::TryWarpErrorMsg(refusal);
  if ((type == QUEST_MSG_MAIN_REWARD || type == QUEST_MSG_ELSE_REWARD) && !GameMain::InvenWeightCheck())
    return toast(tr("UI.ALARM.ERROR.INVENWEIGHT_OVER"));
  Log::log("CM_QUEST_PROCESS : {} / {} / {} / {}", type, quest, unique, selection);
  if (type == QUEST_MSG_MAIN_MOVE) _dic_TempValue_Save[NetworkMain_Temp_Value::Warp_FadeType] = 1;
  const CP_Quest_Process asked{.iType = type, .iQIDX = quest, .uUnique = unique, .iSelectNum = selection};
  NeedLock ? request(UILock::QuestProcess, asked) : SendPacket(asked);
}

void NetworkMain::SendTutorialSKip() {
  Log::log("CP_TUTORIAL_SKIP");
  request(UILock::None, CP_TUTORIAL_SKIP{});
}
void NetworkMain::ReceiveAllMissionReward(int type) {
  Log::log("CM_ALL_PROCESS_REWARD : {}", type);
  request(UILock::QuestProcess, CP_ALL_PROCESS_REWARD{._i32RewardProcessType = type});
}
