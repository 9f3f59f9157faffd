/*
 * Defines the full snapshot of the player's character and the small packets that carry single
 * values from it afterwards. SP_MyCharacterInfo_New fills the whole state at once; SP_Money,
 * SP_Exp, SP_LevelUp, SP_Dangun, SP_MILEAGE and SP_Tendency then each bring a value that the
 * snapshot also has. A change in the width or meaning of such a value therefore has to be made in
 * both places.
 */
#pragma once
// The player's own character as it arrives on entry, and its money, experience and level.
#include "net/packets/Shared.h"

// Three 4-byte fields make 12 bytes, so the 100 skills in the snapshot take 1200.
struct SkillServerInfo_New {
  uint32_t iSkillDetail = 0;
  int32_t i32Proficiency = 0;
  uint32_t iSkillExp = 0;
};

struct ZodiacStone_Info {
  int32_t iZodiacIndex = 0;
  int32_t iZodiacCount = 0;
};

// Everything the player owns and is, sent on entering the world.
struct SP_MyCharacterInfo_New : Packet<PROTOCOL::SM_MYCHARACTERINFO> {
  FieldId dwFieldUnique;
  CharId dwCharacterUnique;
  int64_t expPoint = 0;
  Array<ItemInfo_New, 300> ItemLiveData;
  int32_t InvenCnt = 0;
  // Has 102 entries against 300 in ItemLiveData, so an index into one is not an index into the
  // other; match them by unique.
  Array<uint64_t, 102> u64ItemUnique;
  BalanceInfo balanceInfo;
  int64_t money = 0;
  int32_t mileage = 0;
  int32_t applyingItemSet = 0;
  int32_t level = 0;
  PC_Info_New _PC_Info;
  Array<QuickSlotServerInfo, 50> myQuickSlot;
  Array<SkillServerInfo_New, 100> Skills;
  // Same length as the list in SP_Storage_Sort, as ItemLiveData is to SP_Item_Sort.
  Array<ItemInfo_New, 100> ItemWarehouseData;
  int32_t WherehoureCnt = 0;
  int32_t dangun = 0;
  Array<ZodiacStone_Info, 100> ZodiacStone;
  Array<int32_t, 12> EquipZodiacStone;
  int32_t BonusZodiacStone = 0;
  int32_t killCnt = 0;
  int32_t tendency = 0;
  int32_t exConvictCnt = 0;
  uint32_t dwBadgeInfo = 0;
  uint32_t dwEventAccessSumTime = 0;
  Array<NpcShopInfo_Limit, 100> NpcShopInfo_LimitData;
  uint32_t dwBitOnOff = 0;
  // Same two-entry form as in SP_Posion_Regist.
  Array<int32_t, 2> iPosionQuick;
  uint32_t dwServerTimeStamp = 0;
  int32_t iGroupServerID = 0;
  int32_t iWorldCastleBuff = 0;
  Array<int32_t, 20> _i32TradeFavorite;
  Array<uint32_t, 300> _ui32MonsterCollection;
  Array<int32_t, 30> _i32MonsterCollectionGroupReward;
  int32_t iConnectTime = 0;
  int32_t i32PresetCount = 0;
  int32_t i32LastTransform = 0;
  int32_t i32LastSuho = 0;
  Bool32 _bHorseFlag;
};

struct SP_Money : Packet<PROTOCOL::SM_MONEY> {
  FieldId uFieldUnique;
  int64_t i64Money = 0;
};

struct SP_LevelUp : Packet<PROTOCOL::SM_LEVELUP> {
  int32_t iType = 0;
  int32_t iLevel = 0;
  FieldId _TargetFieldUnique;
};

struct SP_Exp : Packet<PROTOCOL::SM_EXP> {
  int32_t iType = 0;
  // 64 bits wide like expPoint in the snapshot; a 32-bit copy would overflow above 2147483647.
  int64_t iCurExp = 0;
};

struct SP_Dangun : Packet<PROTOCOL::SM_DANGUN> {
  int32_t iDangun = 0;
};

struct SP_Ruby : Packet<PROTOCOL::SM_RUBY> {
  int32_t iRuby = 0;
};

struct SP_Tendency : Packet<PROTOCOL::SM_TENDENCY> {
  FieldId dwFieldUnique;
  uint32_t dwCastleTeamUnique = 0;
  int32_t tendency = 0;
  Bool32 pkMode;
};

struct SP_MILEAGE : Packet<PROTOCOL::SM_MILEAGE> {
  int32_t m_iMileage = 0;
};

struct CP_ChangeName : Packet<PROTOCOL::CM_CHANGENAME> {
  int32_t iItemIdx = 0;
  uint64_t i64ItemUnique = 0;
  Line16<21> m_strMyName;
  Line16<21> m_strChangeName;
  // The request has a result field too, at the end, whereas SP_ChangeName puts its own first.
  int32_t iResult = 0;
};

struct SP_ChangeName : Packet<PROTOCOL::SM_CHANGENAME> {
  int32_t iResult = 0;
  Line16<21> m_strChangeName;
  int16_t padding = 0;
};

// Carries a field id and a character id beside the new name, which SP_ChangeName lacks.
struct SP_ChangeUserAppear : Packet<PROTOCOL::SM_CHANGE_USER_APPEAR> {
  FieldId m_dwFieldUnique;
  CharId m_dwCharUnique;
  Line16<21> m_strChangeName;
};

struct SP_LATENCY_STAT : Packet<PROTOCOL::SM_LATENCY_STAT> {};

struct SP_CHARACTER_UPGRADE : Packet<PROTOCOL::SM_CHARACTER_UPGRADE> {
  FieldId _ui32Fieldunique;
  int32_t _i32GradeJob = 0;
  int32_t _i32PcIndex = 0;
  int32_t _i32OriginPcIndex = 0;
  int32_t _i32AwakeTransIndex = 0;
};

struct SP_Silver : Packet<PROTOCOL::SM_SILVER> {
  int32_t iSilver = 0;
};
