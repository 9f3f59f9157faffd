/*
 * Defines the message bodies for moving, wearing, using, locking, deleting and scrapping items,
 * plus quick slots and presets. Types prefixed CP_ carry CM_ ids and types prefixed SP_ carry SM_
 * ids; many form a request and answer pair, and the result code sits on the SP_ side. There is no
 * logic here: the data is the layout, so declaration order, field widths and array lengths must
 * stay in step with whatever is at the other end. Lists have a fixed length whatever number of
 * entries is in use.
 */
#pragma once
// Bag, storage, equipment, quick slots and presets.
#include "net/packets/Shared.h"

// One default-constructed slot is all zeros. The two 4-byte fields come first, so the 8-byte
// unique falls at offset 8 without a gap and a slot takes 16 bytes; 300 of them come to 4800.
struct ItemStorageSlot {
  int32_t iItemIndex = 0;
  int32_t iItemCnt = 0;
  uint64_t u64ItemUnique = 0;
};

#pragma pack(push, 4)
// The 4-byte packing applies to this struct alone and is popped right after it, so the packet
// types below keep the default. Packing acts where a type is defined: the nested types keep their
// own inner layout, but their placement in here is capped at 4-byte alignment.
struct PC_Info {
  Line16<21> name;
  int32_t sex = 0;
  int32_t job = 0;
  Array<ItemInfo, 8> ItemLiveData;
  Array<uint8_t, 8> MoveType;  // always zero
  Character_Info _Character_Info;
  Munpa_Info _Munpa_Info;
};
#pragma pack(pop)

struct CP_Equip : Packet<PROTOCOL::CM_EQUIP> {
  int32_t iIndex = 0;
  uint64_t u64ItemUnique = 0;
};

// Identifies the wearer by field id and the item by index, without an item unique. SP_myEquip is
// the form that carries the unique and the balance.
struct SP_Equip : Packet<PROTOCOL::SM_EQUIP> {
  FieldId dwFieldUnique;
  int32_t iIndex = 0;
};

struct CP_Dequip : Packet<PROTOCOL::CM_DEQUIP> {
  int32_t iIndex = 0;
  uint64_t u64ItemUnique = 0;
};

struct SP_Dequip : Packet<PROTOCOL::SM_DEQUIP> {
  FieldId dwFieldUnique;
  int32_t iIndex = 0;
};

struct CP_QuickSlot : Packet<PROTOCOL::CM_QUICKSLOT> {
  int32_t type = 0;
  int32_t Index = 0;
  int32_t SlotNum = 0;
  uint64_t u64ItemUnique = 0;

  // Values count up from 0 in declaration order, so Delete is 0, DeleteItem_All is 3 and
  // Delete_PassiveSkill is 6. Add new entries at the end, since one put in the middle renumbers
  // those after it. The enum is unscoped and converts to the int32_t type field without a cast.
  enum Type {
    Delete,
    RegistItem,
    Regist_ActiveSkill,
    DeleteItem_All,
    Regist_PassiveSkill,
    Delete_ActiveSkill,
    Delete_PassiveSkill
  };
};

// Repeats the four request fields in the same order behind the result code.
struct SP_QuickSlot : Packet<PROTOCOL::SM_QUICKSLOT> {
  int32_t iResult = 0;
  int32_t type = 0;
  int32_t Index = 0;
  int32_t SlotNum = 0;
  uint64_t u64ItemUnique = 0;
};

struct SP_myEquip : Packet<PROTOCOL::SM_MYEQUIP> {
  int32_t iEquipPos = 0;
  BalanceInfo balanceInfo;
  uint64_t u64ItemUnique = 0;
  // The result code comes last here, while SP_Equip_Set and SP_QuickSlot put it first.
  int32_t i32Result = 0;
};

struct SP_myDequip : Packet<PROTOCOL::SM_MYDEQUIP> {
  // Only 16 bits wide, unlike the 32-bit padding fields in the other packets. Widening it to match
  // them can move the fields that follow.
  int16_t padding = 0;
  BalanceInfo balanceInfo;
  uint64_t u64ItemUnique = 0;
};

struct CP_Equip_Set : Packet<PROTOCOL::CM_EQUIP_SET> {
  int32_t iSetNum = 0;
};

struct SP_Equip_Set : Packet<PROTOCOL::SM_EQUIP_SET> {
  int32_t iResult = 0;
  int32_t iSetNum = 0;
  int32_t Padding = 0;
  BalanceInfo balanceInfo;
};

struct CP_Item_Sort : Packet<PROTOCOL::CM_ITEM_SORT> {};

struct SP_Item_Sort : Packet<PROTOCOL::SM_ITEM_SORT> {
  int32_t iResult = 0;
  // Has 300 entries, the same length as the bag list in SP_Item_Inven; the storage counterpart,
  // SP_Storage_Sort, has 100. Change such lengths together.
  Array<uint64_t, 300> u64ItemUnique;
};

struct CP_Item_Del : Packet<PROTOCOL::CM_ITEM_DEL> {
  int32_t iType = 0;
  int32_t iItemIndex = 0;
  // The padding fields are ordinary members that take up space and start at zero, so removing one
  // changes the layout.
  int32_t padding = 0;
  uint64_t u64ItemUnique = 0;
  int32_t i32Item_Count = 0;
  int32_t paddingToo = 0;
};

struct SP_Item_Del : Packet<PROTOCOL::SM_ITEM_DEL> {
  int32_t iResult = 0;
  int32_t iType = 0;
  int32_t iItemIndex = 0;
  uint64_t u64ItemUnique = 0;
  int32_t i32Count = 0;
};

struct CP_Item_Lock : Packet<PROTOCOL::CM_ITEM_LOCK> {
  int32_t notdata = 0;
  uint64_t u64ItemUnique = 0;
};

struct SP_Item_Lock : Packet<PROTOCOL::SM_ITEM_LOCK> {
  int32_t iResult = 0;
  uint64_t u64ItemUnique = 0;
};

struct SP_Item : Packet<PROTOCOL::SM_ITEM> {
  int32_t iType = 0;
  ItemInfo_New item;
};

struct SP_AllEquip : Packet<PROTOCOL::SM_ALL_EQUIP> {
  PC_Info _PcInfo;
  FieldId uFieldUnique;
};

struct CP_ItemUse : Packet<PROTOCOL::CM_ITEM_USE> {
  int32_t ItemIndex = 0;
  uint64_t u64ItemUnique = 0;
  int32_t ItemCount = 0;
  int32_t padding = 0;
};

struct SP_ItemUse : Packet<PROTOCOL::SM_ITEM_USE> {
  int32_t iResult = 0;
  uint32_t uBuffEndTimeStamp = 0;
  ItemInfo_New itemInfo;
};

struct SP_ItemUse_Appear : Packet<PROTOCOL::SM_ITEM_USE_APPEAR> {
  FieldId uFieldUnique;
  int32_t iItemID = 0;
};

// There is no entry count, so a reader has to tell used slots from unused ones by their contents.
struct CP_STORAGE_TRADE_MANY : Packet<PROTOCOL::CM_STORAGE_TRADE_MANY> {
  int32_t iType = 0;
  Array<ItemStorageSlot, 300> itemStorageSlot;
};

// The type comes before the result here and in SP_Storage_Trade, the reverse of SP_QuickSlot_Auto
// and SP_Increace_Inventory. Both are int32_t, so swapping them by position compiles without
// complaint.
struct SP_STORAGE_TRADE_MANY : Packet<PROTOCOL::SM_STORAGE_TRADE_MANY> {
  int32_t iType = 0;
  int32_t iResult = 0;
  Array<ItemInfo_New, 300> stStorageInfo;
};

struct CP_Storage_Sort : Packet<PROTOCOL::CM_STORAGE_SORT> {};

struct SP_Storage_Sort : Packet<PROTOCOL::SM_STORAGE_SORT> {
  int32_t iResult = 0;
  Array<uint64_t, 100> u64ItemUnique;
};

struct CP_QuickSlot_Auto : Packet<PROTOCOL::CM_QUICKSLOT_AUTO> {
  int32_t iType = 0;
  int32_t iQuickSlotIndex = 0;
};

struct SP_QuickSlot_Auto : Packet<PROTOCOL::SM_QUICKSLOT_AUTO> {
  int32_t iResult = 0;
  int32_t iType = 0;
  int32_t iQuickSlotIndex = 0;

  // The values are explicit because they are not consecutive: an entry added after All_AutoOff
  // without a value would become 101.
  enum SP_QuickSlot_Auto_Type { AutoOff = 0, Auto = 1, All_AutoOff = 100 };
};

struct SP_Item_Inven : Packet<PROTOCOL::SM_ITEM_INVEN> {
  int32_t notdata = 0;
  Array<ItemInfo_New, 300> ItemLiveData;
};

struct CP_Increace_Inventory : Packet<PROTOCOL::CM_INCREACEINVEN> {
  int32_t iType = 0;
  int32_t iCount = 0;
};

struct SP_Increace_Inventory : Packet<PROTOCOL::SM_INCREACEINVEN> {
  int32_t iResult = 0;
  int32_t iType = 0;
  int32_t iInvenCnt = 0;
};

struct CP_BujeogAuto : Packet<PROTOCOL::CM_BUJEOG_AUTO> {
  int32_t iOnOff = 0;
};

struct SP_BujeogAuto : Packet<PROTOCOL::SM_BUJEOG_AUTO> {
  int32_t iOnOff = 0;
};

struct CP_Item_Del_Bundle : Packet<PROTOCOL::CM_ITEM_DEL_BUNDLE> {
  struct ItemDel {
    uint64_t ui64DelUnique = 0;
    int32_t i32DelCount = 0;
    // Fills the entry to 16 bytes, a multiple of the 8-byte alignment its uint64_t usually asks
    // for.
    int32_t padding = 0;
  };
  int32_t iType = 0;
  Array<ItemDel, 300> itemDel;
};

struct CP_Posion_Regist : Packet<PROTOCOL::CM_POTION_REGIST> {
  int32_t iItemIndex = 0;
};

struct SP_Posion_Regist : Packet<PROTOCOL::SM_POTION_REGIST> {
  int32_t iResult = 0;
  Array<int32_t, 2> iPosionQuick;
};

// The member has the same name as its type. The leading :: makes the lookup start at global scope,
// so the name does not change meaning inside the struct; keep it.
struct CP_Storage_Trade : Packet<PROTOCOL::CM_STORAGE_TRADE> {
  int32_t iType = 0;
  ::ItemStorageSlot ItemStorageSlot;
};

struct SP_Storage_Trade : Packet<PROTOCOL::SM_STORAGE_TRADE> {
  int32_t iType = 0;
  int32_t iResult = 0;
  // Inside this struct the name ItemInfo now means this member and hides the type ItemInfo.
  ItemInfo_New ItemInfo;
};

struct CP_Item_Scrap_Bundle : Packet<PROTOCOL::CM_ITEM_DECOMP> {
  int32_t Padding = 0;
  // Uniques and counts are two parallel arrays of 300, so the same index must be filled in both.
  Array<uint64_t, 300> u64ItemUnique;
  Array<int32_t, 300> i32ItemCount;
};

struct SP_Item_Scrap_Bundle : Packet<PROTOCOL::SM_ITEM_DECOMP> {
  int32_t iResult = 0;
  int32_t iSkillBookExp = 0;
  Array<int32_t, 10> ScrapResult_ItemID;
  Array<int32_t, 10> ScrapResult_ItemCount;
  Array<uint64_t, 300> u64_Removed_Unique;
};

struct CP_SelectItemBoxUse : Packet<PROTOCOL::CM_SELECTITEMBOXUSE> {
  int32_t _i32ItemCount = 0;
  int32_t _i32SelectItemIndex = 0;
  int32_t padding = 0;
  uint64_t _ui64ItemUnique = 0;
};

struct SP_SelectItemBoxUse : Packet<PROTOCOL::SM_SELECTITEMBOXUSE> {
  int32_t iResult = 0;
  int32_t _i32ItemCount = 0;
  int32_t _i32SelectItemIndex = 0;
  int32_t _i32BoundType = 0;
};

struct CP_USER_PRESET : Packet<PROTOCOL::CM_USER_PRESET> {
  int32_t i32PresetNumber = 0;
};

// The quick slot, zodiac stone and bonus fields have the same types and lengths as those in
// SP_MyCharacterInfo_New, so a change to one set has to be made in the other.
struct SP_USER_PRESET : Packet<PROTOCOL::SM_USER_PRESET> {
  int32_t padding = 0;
  Array<QuickSlotServerInfo, 50> myQuickSlot;
  Array<int32_t, 12> EquipZodiacStone;
  int32_t BonusZodiacStone = 0;
  int32_t i32PresetNumber = 0;
};

struct CP_USER_PRESET_OPEN : Packet<PROTOCOL::CM_USER_PRESET_OPEN> {};

struct SP_USER_PRESET_OPEN : Packet<PROTOCOL::SM_USER_PRESET_OPEN> {
  int32_t i32Reset = 0;
  int32_t i32PresetCount = 0;
};
