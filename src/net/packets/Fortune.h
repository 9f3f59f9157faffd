/*
 * Records and packets for three ways of strengthening a character. Fortune data is a tree of
 * pages, tabs and steps with three option slots each; CP_FORTUNE addresses a step, CP_FORTUNE_LOCK
 * a single option, and SP_FORTUNE sends the whole tree back. Stone packets that change the worn
 * set return a complete BalanceInfo. Soul fire has a full list, a short count update, and requests
 * whose answers repeat the numbers sent.
 */
#pragma once
// The eight stones, soul fire and fortune cards.
#include "net/packets/Shared.h"

struct stFortuneStep {
  Bool32 _bIsActive;
  // Flags in spite of the prefix. The five arrays of a step run in parallel: slot 1 of each
  // describes the same option, so move or clear them together.
  Array<Bool32, 3> _i32OptionLock;
  Array<int32_t, 3> _i32DataIndex;
  Array<int32_t, 3> _i32OptionIndex;
  Array<int32_t, 3> _i32OptionValue;
  Array<int32_t, 3> _i32TypeIndex;
};

struct stFortuneTab {
  Array<stFortuneStep, 4> stStep;
};

struct stFortunePage {
  Bool32 _bIsActive;
  Bool32 _bLock;
  Array<stFortuneTab, 2> stTab;
};

struct SP_EightStone : Packet<PROTOCOL::SM_EIGHTSTONE> {
  int32_t id = 0;
  int32_t cnt = 0;
};

struct CP_EightStone_Combine : Packet<PROTOCOL::CM_EIGHTSTONE_COMBINE> {
  Array<int32_t, 40> EightStone_Info;
};

struct SP_EightStone_Combine : Packet<PROTOCOL::SM_EIGHTSTONE_COMBINE> {
  int32_t iResult = 0;
  Array<int32_t, 10> iResultStone;
};

struct CP_EightStone_Regist : Packet<PROTOCOL::CM_EIGHTSTONE_REGIST> {
  int32_t type = 0;
  Array<int32_t, 16> id;
};

struct SP_EightStone_Regist : Packet<PROTOCOL::SM_EIGHTSTONE_REGIST> {
  int32_t result = 0;
  BalanceInfo balanceInfo_New;
};

struct CP_EightStone_Set : Packet<PROTOCOL::CM_EIGHTSTONE_SET> {
  int32_t iEightStoneSet = 0;
};

// Has no result field, so the answer shows itself in the set number and the balance that come
// back.
struct SP_EightStone_Set : Packet<PROTOCOL::SM_EIGHTSTONE_SET> {
  int32_t iEightStoneSet = 0;
  BalanceInfo m_Balance;
};

struct SP_SOULFIRE_INFO : Packet<PROTOCOL::SM_SOULFIRE_INFO> {
  Array<int32_t, 10> _i32SoulFireList;
  int32_t _i32SoulFireCount = 0;
};

// Refreshes the count alone; the list from SP_SOULFIRE_INFO has to be kept.
struct SP_SOULFIRE_COUNT : Packet<PROTOCOL::SM_SOULFIRE_COUNT> {
  int32_t _i32SoulFireCount = 0;
};

struct CP_SOULFIRE_ENFORCE : Packet<PROTOCOL::CM_SOULFIRE_ENFORCE> {
  int32_t _i32SoulFireNumber = 0;
  int32_t _i32EnforceNumber = 0;
};

struct SP_SOULFIRE_ENFORCE : Packet<PROTOCOL::SM_SOULFIRE_ENFORCE> {
  int32_t _i32Result = 0;
  int32_t _i32SoulFireNumber = 0;
  int32_t _i32EnforceNumber = 0;
};

struct CP_SOULFIRE_ONOFF : Packet<PROTOCOL::CM_SOULFIRE_ONOFF> {
  int32_t _i32Type = 0;
};

struct SP_SOULFIRE_ONOFF : Packet<PROTOCOL::SM_SOULFIRE_ONOFF> {
  int32_t _i32Result = 0;
  int32_t _i32Type = 0;
};

struct CP_FORTUNE : Packet<PROTOCOL::CM_FORTUNE> {
  int32_t i32RequestType = 0;
  int32_t i32PageIndex = 0;
  int32_t i32TabIndex = 0;
  int32_t i32StepIndex = 0;
  // Makes five four-byte fields before the 64-bit item id, as CP_BANGPA_BUFF_BID has three: an odd
  // number both times. Dropping it changes where the id lies.
  int32_t i32Padding = 0;
  int64_t i64UseItemUnique = 0;
};

struct SP_FORTUNE : Packet<PROTOCOL::SM_FORTUNE> {
  int32_t i32Result = 0;
  int32_t i32RequestType = 0;
  // Three pages of two tabs of four steps make 24 steps, or 72 option slots, in every answer.
  // Check indices against these lengths before using them.
  Array<stFortunePage, 3> stFortuneList;
  Array<int32_t, 2> i32fortureActive;
};

struct CP_FORTUNE_LOCK : Packet<PROTOCOL::CM_FORTUNE_LOCK> {
  int32_t i32PageIndex = 0;
  int32_t i32TabIndex = 0;
  int32_t i32StepIndex = 0;
  int32_t i32OptionIndex = 0;
};

// Says which option was touched but not whether it is now locked; that must come from the request
// or the stored step.
struct SP_FORTUNE_LOCK : Packet<PROTOCOL::SM_FORTUNE_LOCK> {
  int32_t i32Result = 0;
  int32_t i32PageIndex = 0;
  int32_t i32TabIndex = 0;
  int32_t i32StepIndex = 0;
  int32_t i32OptionIndex = 0;
};

struct CP_SOULFIRE_DETAIL_ONOFF : Packet<PROTOCOL::CM_SOULFIRE_DETAIL_ONOFF> {
  int32_t _bSoulFireDetailOnOff = 0;
};

struct SP_SOULFIRE_DETAIL_ONOFF : Packet<PROTOCOL::SM_SOULFIRE_DETAIL_ONOFF> {
  int32_t _i32Result = 0;
  int32_t _bSoulFireDetailOnOff = 0;
};

struct CP_FORTUNE_PRESET_INFO : Packet<PROTOCOL::CM_FORTUNE_PRESET_INFO> {};

struct SP_FORTUNE_PRESET_INFO : Packet<PROTOCOL::SM_FORTUNE_PRESET_INFO> {
  Array<int32_t, 6> _i32FortunePreset;
};

struct CP_FORTUNE_PRESET : Packet<PROTOCOL::CM_FORTUNE_PRESET> {
  Array<int32_t, 6> _i32FortunePreset;
};

struct SP_FORTUNE_PRESET : Packet<PROTOCOL::SM_FORTUNE_PRESET> {
  int32_t _i32Result = 0;
  Array<int32_t, 6> _i32FortunePreset;
};
