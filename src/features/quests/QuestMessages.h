#pragma once
#include "core/Quests.h"
#include "net/Unique.h"

enum class QuestType_New : int;
struct _TextData_QuestInfo_New;

// What a quest message is about. The client asks for the quest of its index; the server answers, and tells by itself.
enum QUEST_MSG_TYPE : int {
  QUEST_MSG_MAIN_ACCEPT = 1,
  QUEST_MSG_MAIN_COMPLETE = 2,  // of any kind
  QUEST_MSG_MAIN_REWARD = 3,
  QUEST_MSG_MAIN_MOVE = 4,
  QUEST_MSG_SPECIAL_START = 5,
  QUEST_MSG_AREA_ACCEPT = 10,  // a sub quest
  QUEST_MSG_AREA_DECLINE = 11,
  QUEST_MSG_AREA_WARP = 12,
  QUEST_MSG_AREA_WARP_Complete = 13,
  QUEST_MSG_ELSE_REWARD = 20,
  QUEST_MSG_ALL_REWARD = 21,
  QUEST_MSG_MUNPA_ACCEPT = 30,
  QUEST_MSG_SPECIAL_QUEST_ACCEPT = 40,
  QUEST_MSG_SPECIAL_QUEST_WARP = 41,
  QUEST_MSG_SPECIAL_QUEST_REWARD = 42,
  QUEST_MSG_SPECIAL_QUEST_CANCLE = 43,
  QUEST_MSG_SPECIAL_QUEST_COMP = 44,
  QUEST_MSG_KILLTIMEATTACK = 61,
  QUEST_MSG_GOAL = 100,
  Mission_Start = 101,
  Mission_ValueChange = 102,
  Miision_Clear = 103,
  Mission_Reward = 104,
  QUEST_MSG_NPCTALK_ON_QUEST = 110,
  QUEST_MSG_TALK_ORDER = 111,
  QUEST_MSG_QuestActionOn = 112,
  QUEST_MSG_RELAY_SETTING = 113,
  QUEST_MSG_ESCAPE = 114,
  QUEST_MSG_ERROR = 999
};

namespace NetworkMain {
// Checks whether it can be asked for now, and says why not. `unique`: the person it happens with. `NeedLock`: the
// player waits for the answer.
void QuestProcess(int type, int quest, FieldId unique, int selection, bool NeedLock);
void SendTutorialSKip();
void ReceiveAllMissionReward(int type);  // asks for the rewards of all quests of this kind
}  // namespace NetworkMain

namespace NetworkProcess {
// As the server tells it; a relay accepts its next quest so without a message.
void QuestProcess_New(int result, int type, int quest, int goal, int value);
}  // namespace NetworkProcess

namespace quests {
const _TextData_QuestInfo_New* row(int quest);
QuestData_Main* running(int quest);  // the player's own: the main, the special or a sub quest; none: null

struct Requests {
  int accept, move, reward;
};
Requests requestsFor(QuestType_New type);
}  // namespace quests
