#pragma once
#include "data/quests/TextData_QuestInfo.h"
#include "engine/Precompiled.h"

// Quests, missions and requests share one button of the main screen: it is marked while any of them waits.
namespace BadgeManager_New {
using QuestsByTab = OrderedMap<QuestType_New, std::vector<int>>;
extern State<QuestsByTab> Dic_QuestTap_QuestIndex;            // their goal is reached
extern State<QuestsByTab> Dic_QuestTap_QuestIndex_NeedCheck;  // special quests that can be accepted
bool waits(QuestType_New type);                               // something behind that tab of the quest book

void CheckQuest(QuestType_New questType_New, bool IsCheckType);  // `IsCheckType`: those that can be accepted
void CheckQuest(QuestType_New type);                             // both
void Update_Remove_Quest(int index);
void Update_Remove_Quest(const std::vector<int>& List_index);
void Update_Remove_Quest_NeedCheck(const std::vector<int>& List_index);  // the player has looked at them

// A mission has moved on, or its reward was taken; checked a second after the last call.
void On_Mission_Value_Change();
template <class... Missions>
void On_Mission_Reward(const Missions&...) {  // one or many: all are checked anew
  On_Mission_Value_Change();
}
void Update_RequestBadge();  // a request has changed

// For developers: marks this mission.
extern State<int> i32MissionTest;
extern State<OrderedMap<int, bool>> Dic_MissionList;
void MissionTest();
}  // namespace BadgeManager_New
