/*
 * Carries character stats and the state, settings and inventory of clones. The clone lists hold
 * five fixed slots, while packets about one clone add an index to say which is meant. Inventory
 * can travel as a full set of 100 items or as a single inserted item. The structs hold data only,
 * so keeping slots and indexes in step is left to the code that uses them.
 */
#pragma once
// Stats, power and the clones that hunt for the player.
#include "net/packets/Shared.h"

// The fixed int32_t type makes the state 4 bytes wide in stCloneInfo. Values run 0, 1, 2 by
// position, so a new state belongs at the end or the later ones are renumbered.
enum ENUM_CLONE_SUMMON_STATE : int32_t {
  ENUM_CLONE_SUMMON_STATE_IDLE,
  ENUM_CLONE_SUMMON_STATE_AUTO_HUNT,
  ENUM_CLONE_SUMMON_STATE_DIE
};

// Seven pairs of percentage and level, all int32_t. Exchanging the halves of a pair would compile,
// so fill them by name.
struct BalanceInfoEtc {
  int32_t iBulmokPer = 0;
  int32_t iBulmokLv = 0;
  int32_t iChaegwangPer = 0;
  int32_t iChaegwangLv = 0;
  int32_t iSuryupPer = 0;
  int32_t iSuryupLv = 0;
  int32_t iYakchoPer = 0;
  int32_t iYakchoLv = 0;
  int32_t iNongkyungPer = 0;
  int32_t iNongkyungLv = 0;
  int32_t iFishingPer = 0;
  int32_t iFishinLv = 0;
  int32_t iBalgoolPer = 0;
  int32_t iBalgoolLv = 0;
};

struct stCloneInfo {
  int32_t i32CurrentHp = 0;
  int32_t i32MaxHp = 0;
  int32_t i32CurrentMp = 0;
  int32_t i32MaxMp = 0;
  int32_t i32CloneArrayToUser = 0;
  int32_t i32SummonStartTimestamp = 0;
  int32_t i32SummonEndTimestamp = 0;
  int32_t i32SummonCoolTimestamp = 0;
  ENUM_CLONE_SUMMON_STATE eCloneSummonState = ENUM_CLONE_SUMMON_STATE_IDLE;
  Line16<21> strCloneName;
  int16_t i16Padding = 0;
};

// Has no clone index. In the list of five the slot is the only key, while the packets that change
// one clone put i32CloneIndex beside it.
struct stCloneSetting {
  int32_t i32PresetNumber = 0;
  int32_t i32CloneType = 0;
  int32_t i32Setting1 = 0;
  int32_t i32Setting2 = 0;
};

struct SP_CharStat : Packet<PROTOCOL::SM_CHAR_STAT> {
  int32_t Padding = 0;
  BalanceInfo balanceInfo;
};

struct CP_CharStatUp : Packet<PROTOCOL::CM_CHAR_STAT_UP> {
  int32_t _iSTR = 0;
  int32_t _iDEX = 0;
  int32_t _iINT = 0;
  int32_t _iCON = 0;
  int32_t _iWIS = 0;
  int32_t _iCHA = 0;
  int32_t _iAddStat = 0;
};

struct SP_CharStatUp : Packet<PROTOCOL::SM_CHAR_STAT_UP> {
  int32_t iResult = 0;
  BalanceInfo balanceInfo;
};

struct SP_ETC_STAT : Packet<PROTOCOL::SM_ETC_STAT> {
  BalanceInfoEtc stBalanceInfoEtc;
};

struct CP_CLONE_SUMMON_PROCESS : Packet<PROTOCOL::CM_CLONE_SUMMON_PROCESS> {
  int32_t i32Padding = 0;
  int32_t i32RequestType = 0;
  int32_t i32CloneIndex = 0;
};

struct SP_CLONE_SUMMON_PROCESS : Packet<PROTOCOL::SM_CLONE_SUMMON_PROCESS> {
  int32_t i32Result = 0;
  int32_t i32Type = 0;
  FieldId ui32FieldUnique;
};

struct CP_CLONE_INFO_LIST : Packet<PROTOCOL::CM_CLONE_INFO_LIST> {
  int32_t i32Padding = 0;
};

struct SP_CLONE_INFO_LIST : Packet<PROTOCOL::SM_CLONE_INFO_LIST> {
  Array<stCloneInfo, 5> stCloneList;
};

struct CP_CLONE_INVEN_TRADE_ITEM : Packet<PROTOCOL::CM_CLONE_INVEN_TRADE_ITEM> {};

struct SP_CLONE_INVEN_TRADE_ITEM : Packet<PROTOCOL::SM_CLONE_INVEN_TRADE_ITEM> {
  int32_t i32Result = 0;
};

struct CP_UPDATE_CLONE_INVEN : Packet<PROTOCOL::CM_UPDATE_CLONE_INVEN> {};

struct SP_UPDATE_CLONE_INVEN : Packet<PROTOCOL::SM_UPDATE_CLONE_INVEN> {
  int32_t i32Coin = 0;
  int32_t i32Exp = 0;
  int32_t i32Padding = 0;
  Array<ItemInfo_New, 100> stCloneItemList;
};

struct SP_USER_CONTENTS_POWER : Packet<PROTOCOL::SM_USER_CONTENTS_POWER> {
  Array<int32_t, 12> i32ContentsPower;
};

struct SP_INSERT_CLONE_INVEN : Packet<PROTOCOL::SM_INSERT_CLONE_INVEN> {
  int32_t iPadding = 0;
  // A single item in spite of the name, where SP_UPDATE_CLONE_INVEN carries an Array of 100.
  ItemInfo_New stCloneItemList;
};

// Experience comes before coin here, while SP_UPDATE_CLONE_INVEN has coin first; copying by
// position would exchange them.
struct SP_UPDATE_CLONE_EXPCOIN : Packet<PROTOCOL::SM_UPDATE_CLONE_EXPCOIN> {
  int32_t i32Exp = 0;
  int32_t i32Coin = 0;
};

struct CP_UPDATE_CLONE_NAME : Packet<PROTOCOL::CM_UPDATE_CLONE_NAME> {
  int32_t i32CloneIndex = 0;
  Line16<21> strName;
  int16_t i16Padding = 0;
};

struct SP_UPDATE_CLONE_NAME : Packet<PROTOCOL::SM_UPDATE_CLONE_NAME> {
  int32_t i32Result = 0;
  int32_t i32CloneIndex = 0;
  Line16<21> strName;
  int16_t i16Padding = 0;
};

struct CP_UPDATE_CLONE_SETTING_INFO : Packet<PROTOCOL::CM_UPDATE_CLONE_SETTING_INFO> {};

struct SP_UPDATE_CLONE_SETTING_INFO : Packet<PROTOCOL::SM_UPDATE_CLONE_SETTING_INFO> {
  // The :: keeps the type apart from the member of the same name.
  Array<::stCloneSetting, 5> stCloneSetting;
};

struct CP_UPDATE_CLONE_SETTING : Packet<PROTOCOL::CM_UPDATE_CLONE_SETTING> {
  int32_t i32CloneIndex = 0;
  ::stCloneSetting stCloneSetting;
};

struct SP_UPDATE_CLONE_SETTING : Packet<PROTOCOL::SM_UPDATE_CLONE_SETTING> {
  int32_t i32Result = 0;
  int32_t i32CloneIndex = 0;
  ::stCloneSetting stCloneSetting;
};

struct CP_OPEN_CLONE_COUNT : Packet<PROTOCOL::CM_OPEN_CLONE_COUNT> {};

struct SP_OPEN_CLONE_COUNT : Packet<PROTOCOL::SM_OPEN_CLONE_COUNT> {
  int32_t i32Result = 0;
};
