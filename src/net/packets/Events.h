/*
 * Fixed-shape records, and the packets that carry them, for timed events, their rewards, restored
 * items and the season pass. CP_ types bind a CM_ id and hold a request; SP_ types bind an SM_ id
 * and hold an answer or a notice. SP_EventList is the big snapshot: it sets EventInfo_1 headers
 * beside lists of EventInfo_2 or EventInfo_3 rows, and CP_Event, SP_Event and SP_Event_Process
 * then name one event by uEUnique. Members lie in memory in declaration order, so moving or
 * resizing one shifts whatever follows it.
 */
#pragma once
// Events, attendance, quizzes, coupons and the season pass.
#include "net/packets/Shared.h"

struct EventInfo_1 {
  uint32_t uEUnique = 0;
  uint32_t uStartTime = 0;
  uint32_t uEndTime = 0;
  // A single byte before a four-byte field: with natural alignment three unused bytes follow, so
  // this sits at offset 12 and dwProgressInfo at 16.
  uint8_t m_byType = 0;
  uint32_t dwProgressInfo = 0;
  uint32_t dwRewardInfo = 0;
  int32_t iVar1 = 0;
  int32_t iVar2 = 0;
};

struct EventInfo_2 {
  uint32_t uEUnique = 0;
  // Four bytes wide here, while the field of the same name in EventInfo_1 is one byte. Copying it
  // there keeps only the low eight bits, so 256 would become 0.
  int32_t m_byType = 0;
  int32_t iVar1 = 0;
  int32_t iVar2 = 0;
  int32_t iVar3 = 0;
  // Has no initialiser here, so its starting value is whatever Bool32 gives itself, unlike the
  // zeroes written out above.
  Bool32 bReward;
};

struct EventInfo_3 {
  uint32_t uEUnique = 0;
  uint32_t uStartTime = 0;
  uint32_t uEndTime = 0;
  uint8_t m_byEventType = 0;
  int32_t iVar1 = 0;
  int32_t iVar2 = 0;
  int32_t iVar3 = 0;
  int32_t iVar4 = 0;
  // Alignment adds three bytes after this one too: it lies at offset 32 and iRewardVar1 at 36.
  uint8_t m_byRewardType = 0;
  int32_t iRewardVar1 = 0;
  int32_t iRewardVar2 = 0;
  Bool32 bReward;
};

struct stPlayYutEventInfo {
  // Signed, whereas uEUnique elsewhere is unsigned. An id above 2147483647 would turn negative
  // here, so cast before comparing the two.
  int32_t _i32Eventunique = 0;
  uint32_t _ui32StartTime = 0;
  uint32_t _ui32EndTime = 0;
  int32_t _i32CompletedCount = 0;
  int32_t _i32Progress = 0;
  int32_t _i32SelectReward = 0;
  int32_t _i32BasicChallenge = 0;
  int32_t _i32AddChallenge = 0;
};

struct stSeasonPassQuestSendInfo {
  int32_t _i32QuestIndex = 0;
  int32_t _i32Value = 0;
  Bool32 _bClear;
};

struct stSeasonPassSendInfo {
  // A Bool32 in spite of its prefix; the level is kept apart in _i32Level.
  Bool32 _i32SeasonPassActive;
  int32_t _i32Level = 0;
  int32_t _i32Exp = 0;
  Array<Bool32, 3> _bGradeActive;
  // Whole 32-bit numbers, not flags: turning a slot into a bool would keep only whether it is
  // zero.
  Array<uint32_t, 3> _bReward;
};

struct CP_EventList : Packet<PROTOCOL::CM_EVENT_LIST> {};

// No list in this packet has a count beside it, so a reader must tell used slots from spare ones
// by their contents and never run past the declared length.
struct SP_EventList : Packet<PROTOCOL::SM_EVENT_LIST> {
  EventInfo_1 m_NewUser7;
  Array<EventInfo_2, 14> m_NewUser7_Reward;
  EventInfo_1 m_AccessSum;
  Array<EventInfo_2, 12> m_AccessSumRewardItemList;
  Array<EventInfo_1, 10> m_TodaysBuffList;
  EventInfo_1 m_AttendInfo;
  Array<EventInfo_2, 33> m_AttendRewardInfo;
  EventInfo_1 m_SevenDayMissionInfo;
  Array<EventInfo_3, 35> m_SevenDayMission_Reward;
  Array<EventInfo_2, 7> m_SevenDayMission_AchieveReward;
  EventInfo_3 m_NewYearBingoInfo;
  Array<EventInfo_2, 12> m_NewYearBingoCumuInfo;
  // 25 cells fit a card of five by five, and the 12 line entries below agree with it: 5 rows, 5
  // columns and 2 diagonals.
  Array<EventInfo_2, 25> m_NewYearBingoCellInfo;
  Array<EventInfo_2, 12> m_NewYearBingoLineInfo;
  EventInfo_1 m_ExchangeEvent;
  Array<EventInfo_3, 15> m_ExchangeProductList;
  EventInfo_1 m_DrawEvent;
  Array<int32_t, 36> m_DrawEventList;
  EventInfo_1 m_AccumulatePaymentEvent;
  Array<EventInfo_2, 10> m_AccumulatePayment_RewardList;
  EventInfo_1 m_AttendanceEvent;
  Array<EventInfo_2, 14> m_AttendanceEvent_Reward;
  EventInfo_1 m_LevelUpEventData;
  Array<EventInfo_2, 16> m_LevelUpEventData_Reward;
  stPlayYutEventInfo stPlayYutEvent;
  EventInfo_1 _SpecialAtt7DaysUserInfo;
  Array<EventInfo_2, 14> _SpecialAtt7DaysUserRewardItemList;
};

struct CP_Event : Packet<PROTOCOL::CM_EVENT> {
  int32_t iEventType = 0;
  int32_t iRewardOrder = 0;
  uint32_t uEUnique = 0;
};

struct SP_Event : Packet<PROTOCOL::SM_EVENT> {
  int32_t iResult = 0;
  int32_t iType = 0;
  int32_t iValue = 0;
  uint32_t uEUnique = 0;
};

struct CP_Attend : Packet<PROTOCOL::CM_ATTEND> {};

struct SP_Attend : Packet<PROTOCOL::SM_ATTEND> {
  int32_t m_iResult = 0;
  int32_t m_iAttend = 0;
  int32_t m_iAttend_Continuous = 0;
  int32_t m_iAttend_Continuous_Reward = 0;
};

struct SP_Event_Process : Packet<PROTOCOL::SM_EVENT_PROCESS> {
  int32_t iType = 0;
  int32_t iVar = 0;
  uint32_t uEUnique = 0;
};

struct CP_Coupon : Packet<PROTOCOL::CM_COUPON> {
  Str16<17> strCoupon;
  // With two-byte units the 17 of strCoupon take 34 bytes; this brings them to 36, a multiple of
  // four, so iType follows without a hidden gap.
  int16_t padding = 0;
  int32_t iType = 0;
};

struct SP_Coupon : Packet<PROTOCOL::SM_COUPON> {
  int32_t iResult = 0;
};

struct SP_Schedule : Packet<PROTOCOL::SM_SCHEDULE> {
  int32_t npcID = 0;
  uint32_t dwScheduleTS = 0;
};

// One request has room both for a page of a category and for a single item, so m_iType has to be
// set along with the fields that go with it.
struct CP_RestoreEvent_Process : Packet<PROTOCOL::CM_RESTORE_EVENT_PROCESS> {
  int32_t m_iType = 0;
  uint16_t m_wCategorie_1 = 0;
  uint16_t m_wCategorie_2 = 0;
  int32_t m_iRequestPageNum = 0;
  uint64_t u64ItemUnique = 0;
};

struct SP_RestoreEvent_Process : Packet<PROTOCOL::SM_RESTORE_EVENT_PROCESS> {
  int32_t m_iType = 0;
  int32_t m_iResult = 0;
};

struct SP_RestoreEvent_List : Packet<PROTOCOL::SM_RESTORE_EVENT_LIST> {
  int32_t m_iCurPage = 0;
  int32_t m_iLastPage = 0;
  // At most 20 items travel at once, which is why the page numbers come along: 45 items need three
  // packets, of 20, 20 and 5.
  Array<ItemInfo, 20> ItemLiveData;
};

struct SP_Quiz_State : Packet<PROTOCOL::SM_QUIZ_STATE> {
  int32_t m_iState = 0;
  uint32_t m_iTime = 0;
};

struct CP_Quiz_Move : Packet<PROTOCOL::CM_QUIZ_MOVE> {
  int32_t m_iType = 0;
};

struct SP_Quiz_Move : Packet<PROTOCOL::SM_QUIZ_MOVE> {
  int32_t m_iResult = 0;
  int32_t m_iQuizCount = 0;
};

struct SP_Quiz : Packet<PROTOCOL::SM_QUIZ> {
  int32_t m_iCurrentQuiz = 0;
  int32_t m_iQuizCount = 0;
  uint32_t m_iTime = 0;
  Str16<100> m_strQuizContents;
};

struct SP_Quiz_Result : Packet<PROTOCOL::SM_QUIZ_RESULT> {
  int32_t m_iResult = 0;
  uint32_t m_iTime = 0;
};

struct SP_AUCTION_STATE : Packet<PROTOCOL::SM_AUCTION_STATE> {
  int32_t iState = 0;
};

struct CP_AUCTION : Packet<PROTOCOL::CM_AUCTION> {
  int32_t iAuctionIndex = 0;
};

struct SP_AUCTION : Packet<PROTOCOL::SM_AUCTION> {
  int32_t iResult = 0;
};

struct CP_DAILY_NPC_CLICK : Packet<PROTOCOL::CM_DAILY_NPC_CLICK> {
  int32_t i32fieldunique = 0;
};

struct SP_DAILY_NPC_CLICK : Packet<PROTOCOL::SM_DAILY_NPC_CLICK> {
  int32_t i32Result = 0;
};

struct CP_USE_CS_COUPON : Packet<PROTOCOL::CM_USE_CS_COUPON> {
  int32_t _i32Type = 0;
};

struct SP_USE_CS_COUPON : Packet<PROTOCOL::SM_USE_CS_COUPON> {
  int32_t _i32Result = 0;
  int32_t _i32Type = 0;
};

struct CP_CONTROL_CS_COUPON_PAGE : Packet<PROTOCOL::CM_CONTROL_CS_COUPON_PAGE> {
  int32_t _i32Page = 0;
  int32_t _i32DType = 0;
};

// Names neither the page nor the _i32DType of the request, so code that needs them must remember
// what it asked for.
struct SP_CONTROL_CS_COUPON_PAGE : Packet<PROTOCOL::SM_CONTROL_CS_COUPON_PAGE> {
  int32_t _i32Result = 0;
  Array<ItemInfo_New, 50> _List_CSItem;
};

struct CP_RESTORE_CS_ITEM : Packet<PROTOCOL::CM_RESTORE_CS_ITEM> {
  int32_t _i32Type = 0;
  uint64_t _ui64Unique = 0;
};

struct SP_RESTORE_CS_ITEM : Packet<PROTOCOL::SM_RESTORE_CS_ITEM> {
  int32_t _i32Result = 0;
};

struct CP_SEASONPASS_INFO : Packet<PROTOCOL::CM_SEASONPASS_INFO> {
  int32_t i32SeasonPassIndex = 0;
};

// The pass index of the request does not come back, neither here nor inside _passInfo; the caller
// has to keep it.
struct SP_SEASONPASS_INFO : Packet<PROTOCOL::SM_SEASONPASS_INFO> {
  int32_t _i32Result = 0;
  stSeasonPassSendInfo _passInfo;
};

struct CP_SEASONPASS_REWARD : Packet<PROTOCOL::CM_SEASONPASS_REWARD> {
  int32_t _i32SeasonPassIndex = 0;
  int32_t _i32Grade = 0;
  int32_t _i32Level = 0;
};

// Repeats index, grade and level after the result, so the reward can be marked without remembering
// the request.
struct SP_SEASONPASS_REWARD : Packet<PROTOCOL::SM_SEASONPASS_REWARD> {
  int32_t _i32Result = 0;
  int32_t _i32SeasonPassIndex = 0;
  int32_t _i32Grade = 0;
  int32_t _i32Level = 0;
};

struct CP_SEASONPASS_QUEST_INFO : Packet<PROTOCOL::CM_SEASONPASS_QUEST_INFO> {
  int32_t _i32SeasonPassIndex = 0;
};

struct SP_SEASONPASS_QUEST_INFO : Packet<PROTOCOL::SM_SEASONPASS_QUEST_INFO> {
  int32_t _i32Result = 0;
  Array<stSeasonPassQuestSendInfo, 25> _questInfo;
};

struct SP_SEASONPASS_NOTICE : Packet<PROTOCOL::SM_SEASONPASS_NOTICE> {
  int32_t _i32SeasonPassIndex = 0;
};

struct CP_SEASONPASS_ALL_REWARD : Packet<PROTOCOL::CM_SEASONPASS_ALL_REWARD> {
  int32_t _i32SeasonPassIndex = 0;
};

struct SP_SEASONPASS_ALL_REWARD : Packet<PROTOCOL::SM_SEASONPASS_ALL_REWARD> {
  int32_t _i32Result = 0;
  int32_t _i32SeasonPassIndex = 0;
  // Same type and length as _bReward in stSeasonPassSendInfo, so the stored slots can be replaced
  // one for one.
  Array<uint32_t, 3> _bReward;
};
