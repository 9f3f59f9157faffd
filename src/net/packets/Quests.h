/*
 * Defines the quest lists sent as a whole and the packets that advance, reset or reward single
 * entries. SP_MyQuestInfo gives the full state, and later packets refer back to a quest by its
 * iQIDX value instead of a list position. Process requests and their answers share the quest id
 * and type but order them differently.
 */
#pragma once
// Quests, errands and what people on the map ask for.
#include "net/packets/Shared.h"

struct QuestInfo {
  int32_t iQIDX = 0;
  Bool32 bReward;
  int32_t iCur = 0;
};

// Five separate counters instead of the single iCur of QuestInfo. The main, special and three sub
// quests use this form.
struct QuestInfo_Main {
  int32_t iQIDX = 0;
  Bool32 bProgress;
  int32_t iCur1 = 0;
  int32_t iCur2 = 0;
  int32_t iCur3 = 0;
  int32_t iCur4 = 0;
  int32_t iCur5 = 0;
};

struct QuestInfo_Reqeust {
  int32_t iQIDX = 0;
  int32_t iCur = 0;
};

struct SP_MyQuestInfo : Packet<PROTOCOL::SM_MYQUEST_INFO> {
  QuestInfo_Main quest_Main;
  Array<QuestInfo, 10> quest_Mission_Day;
  Array<QuestInfo, 10> quest_Mission_Week;
  Array<QuestInfo, 10> quest_Mission_Monthly;
  Array<QuestInfo, 80> quest_Achieve;
  Array<uint32_t, 5> iMunpaQidx;
  Array<QuestInfo, 3> quest_ProgressMunpa;
  QuestInfo_Main special_Quest;
  Array<QuestInfo_Main, 3> quest_Sub;
  Array<uint32_t, 4> _ui32CompleteSpecialQuest;
  Array<uint32_t, 8> CompleteSubQuest;
};

struct CP_Quest_Process : Packet<PROTOCOL::CM_QUEST_PROCESS> {
  int32_t iType = 0;
  int32_t iQIDX = 0;
  FieldId uUnique;
  int32_t iSelectNum = 0;
};

// After the result comes the quest id and then the type, the reverse of the request;
// SP_Request_Process does the same. Fill these by name, as all are int32_t.
struct SP_Quest_Process : Packet<PROTOCOL::SM_QUEST_PROCESS> {
  int32_t iResult = 0;
  int32_t iQIDX = 0;
  int32_t iType = 0;
  int32_t iGoalNum = 0;
  int32_t iVar = 0;
  Bool32 bAnswer;
};

struct SP_Quest_Init : Packet<PROTOCOL::SM_QUEST_INIT> {
  // A single byte, so it holds 0 to 255 and a stored 256 would wrap to 0.
  uint8_t m_byInterval = 0;
  Array<uint32_t, 5> iMunpaQidx;
};

struct CP_ClickNPC : Packet<PROTOCOL::CM_CLICKNPC> {
  FieldId dwFieldUnique;
};

// The three arrays of 10 run in parallel, one position for each index, its result and its next
// index.
struct SP_ACHIEVE_REWARD : Packet<PROTOCOL::SM_ACHIEVE_REWARD> {
  int32_t iType = 0;
  Array<int32_t, 10> iIdx;
  Array<int32_t, 10> iResult;
  Array<int32_t, 10> iNextIdx;
  Bool32 bNext;
};

struct CP_Request_Process : Packet<PROTOCOL::CM_REQUEST> {
  int32_t _i32Type = 0;
  int32_t _i32QIDX = 0;
};

struct SP_Request_Process : Packet<PROTOCOL::SM_REQUEST> {
  int32_t _i32Result = 0;
  int32_t _i32QIDX = 0;
  int32_t _i32Type = 0;
  int32_t _i32Var = 0;
  Bool32 _bAnswer;
};

struct SP_Request_List : Packet<PROTOCOL::SM_REQUEST_LIST> {
  int32_t _i32Local = 0;
  Array<QuestInfo_Reqeust, 7> _i32Arr_RequestIndex;
  int32_t _i32RefleshCount = 0;
  Bool32 _bReflesh;
  int32_t _i32ClearCount = 0;
  Array<int32_t, 6> _iClearIndex;
};

struct CP_ALL_PROCESS_REWARD : Packet<PROTOCOL::CM_ALL_PROCESS_REWARD> {
  int32_t _i32RewardProcessType = 0;
};

struct SP_ALL_PROCESS_REWARD : Packet<PROTOCOL::SM_ALL_PROCESS_REWARD> {
  int32_t _i32Result = 0;
  Array<uint32_t, 300> _stRewardItemInfo;
  int32_t _i32RewardProcessType = 0;
  int32_t _i32Padding = 0;
  Array<int64_t, 5> _i64RewardValue;
};
