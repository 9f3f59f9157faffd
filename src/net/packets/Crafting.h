/*
 * Carries requests to make or transmute items and their outcomes; inputs go in fixed slots, six
 * for making and five for alchemy.
 */
#pragma once
// Making things, and alchemy.
#include "net/packets/Shared.h"

struct CP_Make_Item : Packet<PROTOCOL::CM_MAKE_ITEM> {
  int32_t iIndex = 0;
  int32_t iCount = 0;
  Array<int32_t, 6> _i32MaterialIndex;
};

struct SP_Make_Item : Packet<PROTOCOL::SM_MAKE_ITEM> {
  int32_t iResult = 0;
  int32_t iIndex = 0;
  int32_t _i32SuccessCount = 0;
  int32_t _i32FailCount = 0;
  int32_t _i32PerpectCount = 0;
};

struct CP_ALCHEMY_ITEM : Packet<PROTOCOL::CM_ALCHEMY_ITEM> {
  int32_t i32RequestType = 0;
  uint64_t i64UseItemUnique = 0;
  // Unsigned 64-bit keys despite the prefix, one for each of five slots. They name particular
  // items, whereas i32ItemList in the list reply holds 32-bit numbers.
  Array<uint64_t, 5> i64ItemUnique;
};

struct SP_ALCHEMY_ITEM : Packet<PROTOCOL::SM_ALCHEMY_ITEM> {
  int32_t i32Result = 0;
  int32_t i32ItemIndex = 0;
  int32_t i32ResultIndex = 0;
};

struct SP_ALCHEMY_ITEM_LIST : Packet<PROTOCOL::SM_ALCHEMY_ITEM_LIST> {
  int32_t i32RequestType = 0;
  int32_t i32Result = 0;
  Array<int32_t, 5> i32ItemList;
  Array<ItemInfo_New, 5> MatterItemList;
};
