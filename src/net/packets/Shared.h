#pragma once
// Records that messages of several topics carry.
#include "net/Packet.h"

struct BalanceInfo {
  Array<int64_t, 2> _i64PartsArray;
  Array<int32_t, 66> _i32PartsArray;
  Array<int16_t, 6> _i16PartsArray;
};

struct Character_Info {
  int32_t currentHP = 0;
  int32_t currentMP = 0;
};

struct ItemInfo {
  int32_t index = 0;
  int32_t qtx = 0;
  int32_t durability = 0;
  int32_t reinforcement = 0;
  uint32_t delTimeStemp = 0;
  int32_t itemLock = 0;
  uint64_t u64ItemUnique = 0;
};

// An owned item as it travels.
struct ItemInfo_New {
  int32_t iIndex = 0;          // row of the item table
  uint32_t _ui32Identity = 0;  // from bit 0: three option ids of 8 bits, socket (2), quality (3)
  int32_t _ui32Count = 0;
  int32_t _i32BoundType = 0;      // 1 when bound to the character
  uint32_t dwDetail = 0;          // from bit 0: count (16), hit rate
  uint32_t dwDetailTwo = 0;       // from bit 0: lock (1), durability (12), reinforcement (4), forge (4)
  uint32_t _ui32DetailThree = 0;  // gems only, from bit 0: first element (8), rank of its force
  uint32_t endTimeStamp = 0;      // when the item expires
  uint64_t i64unique = 0;

  // An item that nobody owns yet, such as a reward.
  static ItemInfo_New bare(int ItemIndex, int UporCount) {
    return {.iIndex = ItemIndex, ._ui32Count = UporCount, .dwDetail = uint32_t(UporCount)};
  }
};

// A guild's emblem.
struct stMunpaSymbolInfo {
  Str16<21> _wMunpaCustum;  // mark of their own making
  int16_t _sPadding = 0;
  int32_t _i32Padding = 0;
  int32_t _i32SymbolIndex = 0;
  int32_t _i32borderIndex = 0;
  int32_t _i32Color = 0;
  int32_t _i32borderColor = 0;
};

struct Munpa_Info {
  uint32_t munpaUnique = 0;
  Line16<21> munpaName;
  int16_t padding = 0;
  int32_t iclass = 0;
  stMunpaSymbolInfo _stMunpaSYMBOLInfo;
};

struct NpcShopInfo_Limit {
  int32_t NSIDX = 0;
  int32_t iBuyCount = 0;
};

// How a player's character looks to others.
struct PC_Info_New {
  Line16<21> name;
  Bool32 _bVillain;
  uint32_t _uCastleWarpDelayTime = 0;
  uint32_t _dwPadding2 = 0;
  uint32_t dwDetail = 0;
  uint32_t dwDetail2 = 0;
  uint32_t dwDetail3 = 0;
  Character_Info _Character_Info;
  Munpa_Info _Munpa_Info;
  uint32_t dwDetail4 = 0;  // awakening transformation: see Bit_Value
  int32_t _iDetail5 = 0;
  uint32_t _iDetail6 = 0;

  enum Bit_Value {
    PCSex,
    PCIndex,
    TransformIndex,
    NoShowTransform,
    NoShowPet,
    AwakeTransIndex,
    HideAwakeTrans,
    AwakeTransAble_NodeOpen,
    AwakeTransPageAll_Open
  };
  uint32_t GetValue_Bit(Bit_Value bit_Value) const;
  int GetOriginPCIndex() const { return dwDetail2 & 0xFFFF; }
};

struct QuickSlotServerInfo {
  uint64_t u64ItemUnique = 0;
  int32_t iAutoUse = 0;
  int32_t iSkill_Index = 0;
  int32_t iType = 0;
  int32_t ipadding = 0;
};
