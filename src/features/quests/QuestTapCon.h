#pragma once
#include "core/Quests.h"

enum class QuestType_New : int;

// The main screen's list of what the player is doing, and what happens when he taps one of its rows. Each quest is
// named by its index and looked up again whenever something goes on.
namespace QuestTapCon {
// --- going on with a quest (flow/): it is offered, led to, or its reward is asked for. `bNpcClick`: it was picked in
// the talk with a person.
void ClickQuest(int quest, bool bNpcClick);  // of any kind
void ClickMainQuest(bool bNpcClick);
void ClickSubQuest(int quest, bool bNpcClick);
void ClickSpecialQuest(int quest, bool bNpcClick);
void ClickRequest(int request, bool bNpcClick);  // of the request board
bool CheckQuestWarp(int quest);                  // may he be brought to its goal? Says why not
QuestType_New FindRegistQuestType(int quest);    // as which the player has it; Null: he hasn't
QuestType_New FindQuestType(int quest);          // the same, or what the table says

// --- it is done
void QuestComplete(int quest);  // the reward talk, then the reward
void MainQuestComplete();
void MainQuestCompleteNextAct();
void MainQuestReward(int result, int next);
void QuestReward(int result, int quest, int next);
void SpecialQuestReward(int result, int next);

// --- it begins by itself
void MainQuestAutoStart();
void SpecialQuestAutoStart();
void CheckSpecialQuest();  // the next one is open to him
int FindNextSpecialQuest(bool CheckZero);

extern State<bool> bMapLoadWait;  // the map that he is brought to is one to hunt on

// --- the panel (tracker/), where there is a main screen
void Update_QuestCon();
void QuestResetEffect(int quest, bool IsLocal);  // `IsLocal`: a request of the board
void QuestProgressEffect(int quest, bool IsLocal);
void InstanceProgressEffect();                                         // of the dungeon that he is in
void Click_QuestPartyCon(int tab, bool bUserClick, bool bOn_IfIsOff);  // 0 quests, 1 parties, 2 who is near
void ClickMunpaQuestList(int mission);                                 // its reward
}  // namespace QuestTapCon

namespace GameMain {
// What was fought for lies on the ground for a moment before the quest is complete. The player may be faster.
void DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
}  // namespace GameMain
