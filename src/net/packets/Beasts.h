#pragma once
// Guardian beasts.
#include "net/packets/Shared.h"

struct SinsuInfo {
  int32_t iIndex = 0;
  int32_t iCount = 0;
  Array<int32_t, 4> iSinsungStat;
  Array<int32_t, 4> iSinsungVar;
  int32_t iItemIndex = 0;
};

struct TransEngraveInfo {
  int16_t iIndex = 0;
  int16_t _i32EngraveIndex = 0;
};

struct TransInfo {
  int32_t iIndex = 0;
  int32_t iCount = 0;
  Array<int32_t, 4> iSinsungStat;
  Array<int32_t, 4> iSinsungVar;
  int32_t iSinsungItemIndex = 0;
};

struct CP_SinSu_Combine : Packet<PROTOCOL::CM_SINSU_COMBINE> {
  Array<int32_t, 40> SinSu_Index;
  int32_t iType = 0;
};

struct SP_SinSu_Combine : Packet<PROTOCOL::SM_SINSU_COMBINE> {
  int32_t iResult = 0;
  Array<int32_t, 10> iResultSinSu;
  int32_t iType = 0;
};

struct SP_SinSu_Appear : Packet<PROTOCOL::SM_SINSU_APPEAR> {
  FieldId dwOwnerFieldunique;
  int32_t iSinSuID = 0;
  int32_t iType = 0;
  int32_t i32AvatarSkinIndex = 0;
};

struct CP_SinSung_Buyeo : Packet<PROTOCOL::CM_SINSUNG_BUYEO> {
  int32_t iType = 0;
  int32_t iLockBit = 0;
  int32_t iSinsuIndex = 0;
  uint64_t u64ItemUnique = 0;
};

struct SP_SinSung_Buyeo : Packet<PROTOCOL::SM_SINSUNG_BUYEO> {
  int32_t iResult = 0;
  int32_t iSinsuIndex = 0;
  Array<uint32_t, 4> dwSinsungInfo;
  uint64_t u64ItemUnique = 0;
  int32_t iType = 0;
  int32_t iItemIndex = 0;
};

struct CP_Apply_SinSung_Buyeo : Packet<PROTOCOL::CM_APPLY_SINSUNG_BUYEO> {
  int32_t iConfirm = 0;
  int32_t iType = 0;
};

struct SP_Apply_SinSung_Buyeo : Packet<PROTOCOL::SM_APPLY_SINSUNG_BUYEO> {
  int32_t iResult = 0;
  int32_t iConfirm = 0;
  int32_t iSinsuIndex = 0;
  Array<uint32_t, 4> dwSinsungInfo;
  int32_t iType = 0;
};

struct SP_SinSu_Collect : Packet<PROTOCOL::SM_SINSU_COLLECT> {
  int32_t iSinsuCollectIndex = 0;
  int32_t iType = 0;
};

struct SP_SinSu : Packet<PROTOCOL::SM_SINSU> {
  int32_t iSinsuIndex = 0;
  int32_t iCount = 0;
  int32_t iBroadCast = 0;
  int32_t iType = 0;
};

struct CP_SinSu_QuickSlot : Packet<PROTOCOL::CM_SINSU_QUICKSLOT> {
  int32_t iType = 0;
  int32_t iSlotIndex = 0;
  int32_t iSinsuIndex = 0;
};

struct SP_SinSu_QuickSlot : Packet<PROTOCOL::SM_SINSU_QUICKSLOT> {
  int32_t iResult = 0;
  Array<int32_t, 9> iQuickSinsuList;
  int32_t iSelectSinSuID = 0;
};

struct CP_SinSu_Summon : Packet<PROTOCOL::CM_SINSU_SUMMON> {
  int32_t iType = 0;
  int32_t iSinsuIndex = 0;
};

struct SP_SinSu_Summon : Packet<PROTOCOL::SM_SINSU_SUMMON> {
  int32_t iResult = 0;
  int32_t iType = 0;
  int32_t iSelectSinSuID = 0;
};

struct SP_SinSu_List : Packet<PROTOCOL::SM_SINSU_LIST> {
  Array<SinsuInfo, 85> stSinsuList;
  Array<TransInfo, 85> stTransformList;
  Array<TransEngraveInfo, 85> stTransformEngraveList;
  int32_t i32SinsuSkinIndex = 0;
  int32_t i32AvatarSKinIndex = 0;
};

struct SP_SinSu_DisAppear : Packet<PROTOCOL::SM_SINSU_DISAPPEAR> {
  FieldId dwOwnerFieldunique;
  int32_t iType = 0;
  int32_t iOriginPcindex = 0;
};

struct CP_SINSUSELECT : Packet<PROTOCOL::CM_SINSUSELECT> {
  int32_t i32Type = 0;
  int32_t i32SinsuIndex = 0;
};

struct SP_SINSUSELECT : Packet<PROTOCOL::SM_SINSUSELECT> {
  int32_t _i32Result = 0;
  int32_t _i32UseSinsuId = 0;
};

struct CP_SINSUSCRAP : Packet<PROTOCOL::CM_SINSUSCRAP> {
  Array<int32_t, 50> _i32ArrSinsu_Id;
  Array<int32_t, 50> _i32ArrSinsu_Count;
};

struct SP_SINSUSCRAP : Packet<PROTOCOL::SM_SINSUSCRAP> {
  int32_t _i32Result = 0;
  Array<int32_t, 5> _i32Arr_ItemIndex;
  Array<int32_t, 5> _i32Arr_ItemCount;
  int32_t _i32RewardPetExp = 0;
};

struct CP_SINSULIST : Packet<PROTOCOL::CM_SINSULIST> {};

struct SP_SINSULIST : Packet<PROTOCOL::SM_SINSULIST> {
  Array<SinsuInfo, 85> _ArrSinsuId;
};

struct SP_SinSu_Appear_New : Packet<PROTOCOL::SM_SINSU_APPEAR_NEW> {
  FieldId dwOwnerFieldunique;
  int32_t iRealIndex = 0;
  int32_t iSkinIndex = 0;
};

struct SP_UI_TIME_SETTING : Packet<PROTOCOL::SM_UI_TIME_SETTING> {
  int32_t _i32Type = 0;
  int32_t _i32Index = 0;
  int32_t _i32Value = 0;
  uint32_t _dwTime = 0;
};
