/*
 * Defines the request and answer bodies for enchanting, combining, rerolling stats, reforging and
 * upgrading items. A request names the items involved by 64-bit unique, and the answer returns a
 * result code, in several cases followed by the saved item or the uniques it concerns. Item
 * uniques are signed in some packets and unsigned in others; both are 64 bits wide, so converting
 * between them keeps the bits, but comparing mixed types needs care.
 */
#pragma once
// Enchanting, elements, rings, options and reforging.
#include "net/packets/Shared.h"

struct CP_ItemEnchant : Packet<PROTOCOL::CM_ITEMENCHAN> {
  int32_t bProtected = 0;
  uint64_t u64ItemUnique_Target = 0;
  uint64_t u64ItemUnique_Material = 0;
};

struct SP_ItemEnchant : Packet<PROTOCOL::SM_ITEMENCHANT> {
  int32_t iResult = 0;
  int32_t iDetail = 0;
};

struct SP_ItemEnchant_Succes : Packet<PROTOCOL::SM_ITEMENCHANT_SUCCESS> {
  Line16<21> name;
  int32_t iItemIndex = 0;
  int32_t iEnchant = 0;
};

// Up to 18 targets share a single material unique. There is no count field, unlike
// CP_ITEM_CHECK_PROTECTED, which sends one beside its 18 uniques.
struct CP_ITEMMULTIENCHANT : Packet<PROTOCOL::CM_ITEMMULTIENCHAN> {
  Bool32 bProtected;
  Array<uint64_t, 18> u64ItemUniques;
  uint64_t u64ItemUnique_Material = 0;
};

// The three arrays run in parallel: entry 4 of iResults and of iDetails belongs to entry 4 of
// u64ItemUniques. iResult stands apart as a single code for the whole packet.
struct SP_ITEMMULTIENCHANT : Packet<PROTOCOL::SM_ITEMMULTIENCHAN> {
  int32_t iResult = 0;
  Array<uint64_t, 18> u64ItemUniques;
  Array<int32_t, 18> iResults;
  Array<int32_t, 18> iDetails;
};

// The material unique comes before the equipment unique here. CP_ELEMENT_ENCHANT and
// CP_RING_ENCHANT put the equipment first, and since both fields are int64_t, a swap goes
// unnoticed by the compiler.
struct CP_FIVE_ELEMENT_ENCHANT : Packet<PROTOCOL::CM_FIVE_ELEMENT_ENCHANT> {
  int32_t _i32TargetPlace = 0;
  int64_t _i64Materialunique = 0;
  int64_t _i64Equipunique = 0;
};

struct SP_FIVE_ELEMENT_ENCHANT : Packet<PROTOCOL::SM_FIVE_ELEMENT_ENCHANT> {
  int32_t _i32Result = 0;
  ItemInfo_New _stSaveInfo;
};

struct CP_ELEMENT_ENCHANT : Packet<PROTOCOL::CM_ELEMENT_ENCHANT> {
  int32_t iPadding = 0;
  int64_t i64EquipmentUnique = 0;
  int64_t i64ConsumptionUnique = 0;
};

struct SP_ELEMENT_ENCHANT : Packet<PROTOCOL::SM_ELEMENT_ENCHANT> {
  int32_t _i32Result = 0;
  ItemInfo_New _stSaveInfo;
};

struct CP_RING_ENCHANT : Packet<PROTOCOL::CM_RING_ENCHANT> {
  int32_t iPadding = 0;
  int64_t i64EquipmentUnique = 0;
  int64_t i64ConsumptionUnique = 0;
};

struct SP_RING_ENCHANT : Packet<PROTOCOL::SM_RING_ENCHANT> {
  int32_t _i32Result = 0;
  ItemInfo_New _stSaveInfo;
};

struct CP_FIVE_ELEMENTAL_COMBINE : Packet<PROTOCOL::CM_FIVE_ELEMENTAL_COMBINE> {
  int32_t iPadding = 0;
  Array<int64_t, 5> _i64Materialunique;
  // Stands between the two arrays, 5 uniques of 8 bytes and 5 counts of 4 bytes, so it has to stay
  // there for the counts to keep their offset.
  int32_t iPadding2 = 0;
  Array<int32_t, 5> _i32MaterialCount;
};

// Up to 100 results, with the item index and the unique held in separate arrays that share a
// position.
struct SP_FIVE_ELEMENTAL_COMBINE : Packet<PROTOCOL::SM_FIVE_ELEMENTAL_COMBINE> {
  int32_t _i32Result = 0;
  Array<int32_t, 100> _i32ResultIndex;
  Array<int64_t, 100> _i64ResultUnique;
};

struct CP_StatChange_Init : Packet<PROTOCOL::CM_STATCHANGE_INIT> {};

struct CP_StatChange_Result : Packet<PROTOCOL::CM_STATCHANGE_RESULT> {
  int32_t i32_Type = 0;
  // Both uniques are 64 bits wide despite the ui32 prefix. Copying one into a 32-bit variable
  // drops the upper half: 4294967297 would become 1.
  uint64_t ui32_ItemUnique = 0;
  uint64_t ui32_MaterialUnique = 0;
  Array<int32_t, 2> i32LockArray;
};

struct SP_StatChange_Result : Packet<PROTOCOL::SM_STATCHANGE_RESULT> {
  int32_t i32_Result = 0;
  uint64_t ui32_ItemUnique = 0;
  uint64_t ui32_MaterialUnique = 0;
  Array<uint32_t, 10> iStatIndex;
};

// Names the item but not the material, although the answer below has a field for both.
struct CP_StatChange_Choice : Packet<PROTOCOL::CM_STATCHANGE_CHOICE> {
  int32_t iType = 0;
  uint64_t ui32_ItemUnique = 0;
};

struct SP_StatChange_Choice : Packet<PROTOCOL::SM_STATCHANGE_CHOICE> {
  int32_t i32_Result = 0;
  uint64_t ui32_ItemUnique = 0;
  uint64_t ui32_MaterialUnique = 0;
};

struct CP_ITEM_REFORGE : Packet<PROTOCOL::CM_ITEM_REFORGE> {
  int32_t iPadding = 0;
  int64_t i64EquipmentUnique = 0;
  int64_t i64ConsumptionUnique = 0;
};

struct SP_ITEM_REFORGE : Packet<PROTOCOL::SM_ITEM_REFORGE> {
  int32_t i32Result = 0;
  int32_t i32Detail = 0;
};

struct CP_ITEM_CHECK_PROTECTED : Packet<PROTOCOL::CM_ITEM_CHECK_PROTECTED> {
  int32_t i32ItemCount = 0;
  Array<uint64_t, 18> u64ItemUniques;
};

struct SP_ITEM_CHECK_PROTECTED : Packet<PROTOCOL::SM_ITEM_CHECK_PROTECTED> {
  int32_t i32Result = 0;
};

struct CP_UPGRADE_ITEM : Packet<PROTOCOL::CM_UPGRADE_ITEM> {
  int32_t _i32SuccessIndex = 0;
  int64_t _i64MainItemUnique = 0;
  Array<int64_t, 2> _i64SubItemUnique;
};

// Repeats the main and two sub uniques from the request and adds the unique of the resulting item.
struct SP_UPGRADE_ITEM : Packet<PROTOCOL::SM_UPGRADE_ITEM> {
  int32_t _i32Result = 0;
  int64_t _i64MainItemUnique = 0;
  Array<int64_t, 2> _i64SubItemUnique;
  int64_t _i64ResultItemUnique = 0;
};
