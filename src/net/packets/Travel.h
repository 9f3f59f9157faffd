#pragma once
// Warps.
#include "net/packets/Shared.h"

struct struct_PersonalWarpInfo {
  int32_t _i32MapIndex = 0;
  uint32_t _ui32Position = 0;  // x in the high 16 bits, y in the low
  Line16<13> m_wszName;        // the player's label
};

struct CP_Warp : Packet<PROTOCOL::CM_WARP> {
  int32_t iWarpIndex = 0;
};

struct SP_Warp : Packet<PROTOCOL::SM_WARP> {
  int32_t iResult = 0;
};

struct CP_CASH_ITEM_WARP : Packet<PROTOCOL::CM_CASH_ITEM_WARP> {
  int32_t _i32Type = 0;
  int32_t _i32Index = 0;
  Line16<13> m_wszName;
  int16_t padding = 0;

  enum enum_Type { Warp = 1, Regist_CurPos, Delete, NameChange };
};

struct SP_CASH_ITEM_WARP : Packet<PROTOCOL::SM_CASH_ITEM_WARP> {
  int32_t _i32Type = 0;
  int32_t _i32Result = 0;

  enum enum_Result {
    SUCCESS,
    QUELLIX_ERROR,
    MAP_INDEX_ERROR,
    MAP_INDEX_NONT_FIELDM,
    MAP_POS_ERROR,
    COUNT_ERROR,
    TRANING_CENTER_POS,
    INDEX_ERROR_DELETE,
    WARP_ALEADY,
    WARP_INDEX_ERROR,
    ITEM_NULL,
    PKCool,
    IN_PARTY_DUNGEON,
    ERROR_REGIST_ON_BOSSAREA_STARTPOIN = 37
  };
};

struct SP_CASH_ITEM_WARP_LIST : Packet<PROTOCOL::SM_CASH_ITEM_WARP_LIST> {
  int32_t _i32Type = 0;
  Array<struct_PersonalWarpInfo, 10> _st_WarpList;

  enum enum_CASH_ITEM_WARP_LIST_TYPE { NomarField = 0, BossArea = 1, WorldBangPa = 2, None = 10 };
};
