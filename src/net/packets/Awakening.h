#pragma once
// Meridians, awakening and tablets.
#include "net/packets/Shared.h"

struct AwakeningData {
  uint64_t _ui64BegyengIndex = 0;
  int32_t _i32Group = 0;
  int32_t i32Padding = 0;

  static bool IsOpen(int value) { return value != 0; }
  static int GetBegyengStateValue(bool open) { return open ? 1 : 0; }
};

struct MapaeInfo {
  int32_t _i32Index = 0;
  int32_t _i32Count = 0;
  int32_t _i32Level = 0;
  Bool32 _bDecompositionLock;
  int32_t _i32BonusPercent = 0;
  Array<int32_t, 6> _i32option;
  Array<int32_t, 6> _i32optionValue;
};

struct CP_GYEONGMAEK_LIST : Packet<PROTOCOL::CM_GYEONGMAEK_LIST> {};

struct SP_GYEONGMAEK_LIST : Packet<PROTOCOL::SM_GYEONGMAEK_LIST> {
  Array<uint32_t, 21> _i32GyeongMaekList;
};

struct CP_GYEONGMAEK : Packet<PROTOCOL::CM_GYEONGMAEK> {
  int32_t _i32Type = 0;
  int32_t _i32Group = 0;
  int32_t _i32SubGroup = 0;
};

struct SP_GYEONGMAEK : Packet<PROTOCOL::SM_GYEONGMAEK> {
  int32_t _i32Type = 0;
  int32_t _i32Result = 0;
  int32_t _i32OpenCount = 0;
};

struct CP_TryAwake : Packet<PROTOCOL::CM_TRY_AWAKE> {
  int32_t _i32TryPage = 0;
  int32_t _i32SelectedItemIndex = 0;
};

struct SP_TryAwake : Packet<PROTOCOL::SM_TRY_AWAKE> {
  int32_t _i32Result = 0;
  int32_t _i32Awakening_NodeIndex = 0;
};

struct CP_AllAwakeningData : Packet<PROTOCOL::CM_AllAWAKENINGDATA> {};

struct SP_AllAwakeningData : Packet<PROTOCOL::SM_AllAWAKENINGDATA> {
  int32_t _i32padding = 0;
  Array<AwakeningData, 100> _awakeningDatas;
};

struct CP_Awake_Trans : Packet<PROTOCOL::CM_AWAKE_TRANS> {
  int32_t _i32Job = 0;
};

struct SP_Awake_Trans : Packet<PROTOCOL::SM_AWAKE_TRANS> {
  int32_t _i32Result = 0;
  int32_t _i32type = 0;
  int32_t _i32Awake = 0;
  uint32_t _RemainTime = 0;
  uint32_t _i32Origin_Total_UseableTime = 0;
};

struct SP_AwakeTimeUpdate : Packet<PROTOCOL::SM_AWAKETIMEUPDATE> {
  int32_t _i32Job = 0;
  uint32_t _i32RemainTime = 0;
  uint32_t _i32Origin_Total_UseableTime = 0;
};

struct SP_AWAKE_APPEAR : Packet<PROTOCOL::SM_AWAKE_APPEAR> {
  FieldId _dwOwnerFieldunique;
  uint32_t _dwDetail1 = 0;
  uint32_t _dwDetail2 = 0;
  uint32_t _dwDetail3 = 0;
  uint32_t _dwDetail4 = 0;
};

struct CP_MAPAE : Packet<PROTOCOL::CM_MAPAE> {
  int32_t i32RequestType = 0;
  int32_t i32MapaeIndex = 0;
  int32_t i32MapaeSlotIndex = 0;
};

struct SP_MAPAE : Packet<PROTOCOL::SM_MAPAE> {
  int32_t i32Result = 0;
  int32_t i32RequestType = 0;
  int32_t i32MapaeIndex = 0;
  int32_t i32MapaeSlotIndex = 0;
  int32_t i32DecompositionCount = 0;
  Bool32 bLock;
};

struct CP_MAPAE_UPGRADE : Packet<PROTOCOL::CM_MAPAE_UPGRADE> {
  int32_t i32RequestType = 0;
  int32_t i32MapaeIndex = 0;
  int32_t i32StationIndex = 0;
};

struct SP_MAPAE_UPGRADE : Packet<PROTOCOL::SM_MAPAE_UPGRADE> {
  int32_t i32Result = 0;
  int32_t i32MapaeIndex = 0;
  int32_t i32RequestType = 0;
  MapaeInfo NewMapae;
};

struct CP_MAPAE_AUTO : Packet<PROTOCOL::CM_MAPAE_AUTO> {
  Array<int32_t, 50> i32MapaeDecompositionIndex;
  int32_t i32ScrapCount = 0;
};

struct SP_MAPAE_AUTO : Packet<PROTOCOL::SM_MAPAE_AUTO> {
  int32_t i32Result = 0;
  int32_t i32PieceCount = 0;
  Array<int32_t, 50> i32MapaeDecompositionIndex;
  Array<int32_t, 50> i32MapaeDecompositionCount;
  int32_t i32ScrapCount = 0;
};

struct SP_MAPAE_GET : Packet<PROTOCOL::SM_MAPAE_GET> {
  int32_t _i32MapaeDataIndex = 0;
  int32_t _i32MapaeCount = 0;
  int32_t _i32MapaeLevel = 0;
  int32_t _i32MapaeCollectionCount = 0;
};

struct SP_MAPAE_LIST : Packet<PROTOCOL::SM_MAPAE_LIST> {
  Array<MapaeInfo, 70> _mapaeInven;
  Array<int32_t, 8> _equipSlot;
  int32_t _i32SkinMapaeIndex = 0;
};

struct SP_MAPAE_PIECE : Packet<PROTOCOL::SM_MAPAE_PIECE> {
  int32_t _i32MapaePiece = 0;
};

struct SP_MAPAE_COLLECTION : Packet<PROTOCOL::SM_MAPAE_COLLECTION> {
  Array<int32_t, 60> _i32CollectionIndex;
  Array<int32_t, 60> _i32CollectionCount;
};

struct CP_MAPAE_EVOLUTION : Packet<PROTOCOL::CM_MAPAE_EVOLUTION> {
  int32_t _i32MainMapeIndex = 0;
  Array<int32_t, 4> _i32MaterialIndex;
  int32_t _i32StationIndex = 0;
};

struct SP_MAPAE_EVOLUTION : Packet<PROTOCOL::SM_MAPAE_EVOLUTION> {
  int32_t _i32Result = 0;
  Bool32 _bEvlolution;
  int32_t _i32NewMapaeIndex = 0;
  Array<MapaeInfo, 6> _stMapaeinfo;
};
