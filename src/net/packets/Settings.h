#pragma once
// Settings, tutorial, reviews, and what developers use.
#include "net/packets/Shared.h"

struct _tileInfo {
  int32_t x = 0;
  int32_t y = 0;
  int32_t tileType = 0;
  int32_t unittype = 0;
  CharId dwCharUnique;
  Line16<21> name;
};

struct CP_Debuging : Packet<PROTOCOL::CM_DEBUGING> {
  int32_t iType = 0;
  int32_t X = 0;
  int32_t Y = 0;
};

struct SP_Debuging : Packet<PROTOCOL::SM_DEBUGING> {
  int32_t iType = 0;
  uint32_t RUnique = 0;
  int32_t iMsgLength = 0;
  Str8<4096> strMsg;
};

struct SP_DebugMapInfo : Packet<PROTOCOL::SM_DEBUGMAPINFO> {
  int32_t iCnt = 0;
  Array<_tileInfo, 100> tileInfo;
};

struct CP_Admin : Packet<PROTOCOL::CM_ADMIN> {
  int32_t type = 0;
  int32_t param1 = 0;
  int32_t padding = 0;
  uint64_t u64ItemUnique = 0;
};

struct SP_Admin : Packet<PROTOCOL::SM_ADMIN> {
  int32_t result = 0;
  int32_t type = 0;
  ItemInfo_New item;
};

struct CP_Setting : Packet<PROTOCOL::CM_SETTING> {
  Array<uint32_t, 8> dwSettings;
};

struct SP_Setting : Packet<PROTOCOL::SM_SETTING> {
  Array<uint32_t, 8> dwSettings;
};

struct CP_TutorialProgress : Packet<PROTOCOL::CM_TUTORIAL_PROGRESS> {
  uint32_t uProgress = 0;
};

// A failure of the client, for the operator.
struct CP_ErrorLog : Packet<PROTOCOL::CM_ERRORLOG> {
  int32_t osType = 0;
  Str16<100> strCondition;
  Str16<500> strStackTrace;
  Str16<50> strType;
};

struct SP_TILE_APPEAR : Packet<PROTOCOL::SM_TILE_APPEAR> {
  int32_t iX = 0;
  int32_t iY = 0;
  int32_t iTileType = 0;
};

struct CP_TEST : Packet<PROTOCOL::CM_TEST> {
  int32_t iGrade = 0;
  int32_t iJob = 0;
  int32_t iGender = 0;
  int32_t iGroupJob = 0;
};

struct SP_TEST : Packet<PROTOCOL::SM_TEST> {
  FieldId dwFieldunique;
  int32_t iGrade = 0;
  int32_t iJob = 0;
  int32_t iGender = 0;
  int32_t iGroupJob = 0;
  int32_t iPCIndex = 0;
};

struct SP_HiddenSetting : Packet<PROTOCOL::SM_HIDDENSETTING> {
  uint32_t _ui32Settings = 0;
};

struct CP_TUTORIAL_SKIP : Packet<PROTOCOL::CM_TUTORIAL_SKIP> {};

struct SP_TUTORIAL_SKIP : Packet<PROTOCOL::SM_TUTORIAL_SKIP> {
  int32_t _i32Result = 0;
  int32_t _iQuestIndex = 0;
};

struct SP_CHECK_REVIEW_REWARD : Packet<PROTOCOL::SM_CHECK_REVIEW_REWARD> {
  int32_t _i32RewardResult = 0;
};

struct CP_REVIEW_REWARD : Packet<PROTOCOL::CM_REVIEW_REWARD> {};

struct SP_REVIEW_REWARD : Packet<PROTOCOL::SM_REVIEW_REWARD> {
  int32_t _i32Result = 0;
};
