/*
 * Carries entry, progress, ranking and reward messages for several separate kinds of dungeon. A
 * run is opened by a start or enter request, followed by packets with time, targets or scores, and
 * closed by results, rewards or an exit. Later packets often leave out the dungeon they belong to,
 * so the receiver must keep that from the earlier ones. Apart from the boss area record, which
 * also declares methods, the structs are plain data.
 */
#pragma once
// Dungeons, towers, boss areas and raids.
#include "net/packets/Shared.h"

// Position is kept as array numbers inside a group and area, not as table rows. Use the methods to
// get a row, and check for 0 before looking one up.
struct BossAreaInfo {
  int32_t i32GroupIndex = 0;
  int32_t i32LocalIndex = 0;
  int32_t i32State_ArrayNum = 0;
  int32_t i32Next_ArrayNum = 0;
  uint32_t i32RegenTime = 0;
  Line16<21> charName;

  // Rows of the boss area table, 0 when there is none; boss areas define them.
  int i32StateIndex() const;
  int i32NextIndex() const;
  // Not const, unlike the two lookups above, so it needs a record that may be changed; take a copy
  // if the received packet must stay as it was.
  void ToNextBoss();
};

struct PartyDungeonMemberInfo {
  CharId dwCharunique;
  Line16<21> charName;
  Line16<21> munpaName;
  int32_t imunpaIconIDX = 0;
};

struct stAnarchyDungeonRankInfo {
  int32_t i32Rank = 0;
  int32_t i32Score = 0;
  Line16<21> wcName;
};

struct stBossRaidRankInfo {
  Line16<21> strName;
  // Two bytes in spite of its prefix. It stands between the name and the 4-byte rank, so widening
  // it to match the prefix would change the layout.
  int16_t _i32Padding = 0;
  int32_t _i32Rank = 0;
  int64_t i64Damage = 0;
};

// Identifies a member by ids and gives no name. PartyDungeonMemberInfo has names but no FieldId,
// so dwCharunique is the key that joins the two.
struct stDungeonMemberInfo {
  CharId dwCharunique;
  FieldId dwFieldunique;
  int32_t iReady = 0;
  int32_t iState = 0;
  int32_t iLevel = 0;
};

struct stDungeonTimeInfo {
  int32_t i32DungeonIndex = 0;
  uint32_t ui32RemainTime = 0;
  uint32_t ui32RemainTime_plus = 0;
};

struct stMyBossRaidRankInfo {
  int32_t _i32Rank = 0;
  // Rank and padding take 4 bytes each, so the damage starts at offset 8 and the record is 16
  // bytes long.
  int32_t _i32Padding = 0;
  int64_t i64Damage = 0;
};

struct CP_Dungeon_Start : Packet<PROTOCOL::CM_DUNGEON_START> {
  int32_t iDungeonID = 0;
  int32_t iDungeonFloor = 0;
};

struct SP_Dungeon_Start : Packet<PROTOCOL::SM_DUNGEON_START> {
  int32_t iResult = 0;
  uint32_t uRemainSec = 0;
  uint32_t uRemainSecAdd = 0;
};

struct SP_Dungeon_Proc : Packet<PROTOCOL::SM_DUNGEON_PROC> {
  int32_t iResult = 0;
  int32_t iDungeonType = 0;
  int32_t iDungeonID = 0;
  uint32_t uVar = 0;
};

struct CP_Dungeon_Out : Packet<PROTOCOL::CM_DUNGEON_OUT> {};
struct CP_Dungeon_Info : Packet<PROTOCOL::CM_DUNGEON_INFO> {};

struct SP_Dungeon_Info : Packet<PROTOCOL::SM_DUNGEON_INFO> {
  // The :: is required because the member bears the name of its type.
  Array<::stDungeonTimeInfo, 10> stDungeonTimeInfo;
  int32_t _i32DPSDungeonRemainCount = 0;
};

struct CP_SURYUN_INFO : Packet<PROTOCOL::CM_SURYUN_INFO> {};

struct SP_SURYUN_INFO : Packet<PROTOCOL::SM_SURYUN_INFO> {
  int32_t iCurrentFloor = 0;
  int32_t iTryCount = 0;
  int32_t iRelayFloor = 0;
};

struct CP_SURYUN_TRY : Packet<PROTOCOL::CM_SURYUN_TRY> {
  int32_t iType = 0;
  int32_t iFloor = 0;
};

// The type comes before the result here, as it also does in SP_PARTYDUNGEON and SP_PARTYREWARD.
// Code that takes the first field of a reply for its result would read the type instead.
struct SP_SURYUN_TRY : Packet<PROTOCOL::SM_SURYUN_TRY> {
  int32_t iType = 0;
  int32_t iResult = 0;
  int32_t iFloor = 0;
  uint32_t dwEndTimestamp = 0;
};

struct CP_PARTYDUNGEON : Packet<PROTOCOL::CM_PARTYDUNGEON> {
  int32_t iType = 0;
  int32_t iPartyDungeonIndex = 0;
};

struct SP_PARTYDUNGEON : Packet<PROTOCOL::SM_PARTYDUNGEON> {
  int32_t iType = 0;
  int32_t iResult = 0;
  int32_t iPartyDungeonIndex = 0;
  Array<stDungeonMemberInfo, 4> stMemberInfo;
};

// Three general numbers whose sense the declaration does not fix, so read iType before using index
// or value.
struct SP_PARTYDUNGEON_UPDATE : Packet<PROTOCOL::SM_PARTYDUNGEON_UPDATE> {
  int32_t iType = 0;
  int32_t iIndex = 0;
  int32_t iValue = 0;
  uint32_t dwLimitTimeStamp = 0;
};

struct CP_PARTYREWARD : Packet<PROTOCOL::CM_PARTYREWARD> {
  int32_t iPick = 0;
};

struct SP_PARTYREWARD : Packet<PROTOCOL::SM_PARTYREWARD> {
  int32_t iType = 0;
  int32_t iResult = 0;
  Array<int32_t, 4> iRwardItemIndex;
};

struct CP_DAILY_DUNGEON_INFO : Packet<PROTOCOL::CM_DAILY_DUNGEON_INFO> {};

// Dungeon and count are matched by position: i32Count[2] belongs to i32Index[2]. Sorting one array
// alone would break the pairs.
struct SP_DAILY_DUNGEON_INFO : Packet<PROTOCOL::SM_DAILY_DUNGEON_INFO> {
  Array<int32_t, 5> i32Index;
  Array<int32_t, 5> i32Count;
};

struct CP_DAILY_DUNGEON_START : Packet<PROTOCOL::CM_DAILY_DUNGEON_START> {
  int32_t i32DailyDungeonIndex = 0;
  int32_t i32DailyDungeonFloor = 0;
};

struct SP_DAILY_DUNGEON_START : Packet<PROTOCOL::SM_DAILY_DUNGEON_START> {
  int32_t Result = 0;
};

struct SP_DAILY_CLEAR : Packet<PROTOCOL::SM_DAILY_CLEAR> {
  int32_t i32Result = 0;
};

struct CP_DAILY_DUNGEON_OUT : Packet<PROTOCOL::CM_DAILY_DUNGEON_OUT> {};

struct SP_DAILY_DUNGEON_OUT : Packet<PROTOCOL::SM_DAILY_DUNGEON_OUT> {
  int32_t i32Result = 0;
};

struct CP_DAILY_DUNGEON_REWARD : Packet<PROTOCOL::CM_DAILY_DUNGEON_REWARD> {};

// Three item slots with their counts in a second array. A slot with count 0 is the default, so
// skip it when showing rewards.
struct SP_DAILY_DUNGEON_REWARD : Packet<PROTOCOL::SM_DAILY_DUNGEON_REWARD> {
  int32_t i32Result = 0;
  Array<int32_t, 3> i32ItemIndex;
  Array<int32_t, 3> i32Itemcount;
};

// Begins a family of PARTY_DUNGEON packets with ids of their own, apart from PARTYDUNGEON and
// PARTYREWARD above. The names differ by one underscore, so check the id when picking a type.
struct CP_PARTY_DUNGEON_SETTING : Packet<PROTOCOL::CM_PARTY_DUNGEON_SETTING> {
  int32_t i32PartyDungeonIndex = 0;
  int32_t i32PartyDungeonDifficulty = 0;
};

struct SP_PARTY_DUNGEON_SETTING : Packet<PROTOCOL::SM_PARTY_DUNGEON_SETTING> {
  int32_t result = 0;
  int32_t i32PartyDungeonIndex = 0;
  int32_t i32PartyDungeonDifficulty = 0;
  Array<PartyDungeonMemberInfo, 4> sPartyDungeonMemberInfo;
};

// Here the question comes in an SP packet and the answer goes back in
// CP_PARTY_DUNGEON_CONFIRM_RESULT, the reverse of most pairs. The answer repeats index and
// difficulty, so it can be checked against the question.
struct SP_PARTY_DUNGEON_CONFIRM : Packet<PROTOCOL::SM_PARTY_DUNGEON_CONFIRM> {
  int32_t i32PartyDungeonIndex = 0;
  int32_t i32PartyDungeonDifficulty = 0;
  Line16<21> dwCharName;
};

struct CP_PARTY_DUNGEON_CONFIRM_RESULT : Packet<PROTOCOL::CM_PARTY_DUNGEON_CONFIRM_RESULT> {
  int32_t i32PartyDungeonIndex = 0;
  int32_t i32PartyDungeonDifficulty = 0;
  int32_t result = 0;
};

// Tells whose answer this is by character id, which can be looked up in dwCharunique of the member
// list from SP_PARTY_DUNGEON_SETTING. It carries neither dungeon nor difficulty.
struct SP_PARTY_DUNGEON_CONFIRM_RESULT : Packet<PROTOCOL::SM_PARTY_DUNGEON_CONFIRM_RESULT> {
  CharId i32Charunique;
  int32_t result = 0;
};

// Names no dungeon and no difficulty, so the choice has to be known already, for instance from
// CP_PARTY_DUNGEON_SETTING.
struct CP_PARTY_DUNGEON_START : Packet<PROTOCOL::CM_PARTY_DUNGEON_START> {};

struct SP_PARTY_DUNGEON_START : Packet<PROTOCOL::SM_PARTY_DUNGEON_START> {
  int32_t result = 0;
};

struct CP_PARTY_DUNGEON_CANCLE : Packet<PROTOCOL::CM_PARTY_DUNGEON_CANCLE> {};
// Has no result field, so its arrival is the whole message and it cannot report a refusal.
struct SP_PARTY_DUNGEON_CANCLE : Packet<PROTOCOL::SM_PARTY_DUNGEON_CANCLE> {};

struct SP_PARTY_DUNGEON_TALK : Packet<PROTOCOL::SM_PARTY_DUNGEON_TALK> {
  int32_t i32PartyDungeonIndex = 0;
  int32_t i32PartyDungeonDifficulty = 0;
  int32_t type = 0;
};

struct SP_PARTY_DUNGEON_TIME_START : Packet<PROTOCOL::SM_PARTY_DUNGEON_TIME_START> {
  uint32_t ui32DungeonStartTime = 0;
  uint32_t ui32DungeonLimitTime = 0;
  int32_t type = 0;
};

// Carries nothing, not even the type that SP_PARTY_DUNGEON_TIME_START has, so it can refer only to
// the timer already running.
struct SP_PARTY_DUNGEON_TIME_STOP : Packet<PROTOCOL::SM_PARTY_DUNGEON_TIME_STOP> {};

struct SP_PARTY_DUNGEON_CLEAR : Packet<PROTOCOL::SM_PARTY_DUNGEON_CLEAR> {
  int32_t type = 0;
};

struct SP_PARTY_DUNGEON_FAIL : Packet<PROTOCOL::SM_PARTY_DUNGEON_FAIL> {
  int32_t type = 0;
};

// Gives the current count together with the wanted count, so progress can be shown from one packet
// without adding up earlier ones.
struct SP_PARTY_DUNGEON_TARGET : Packet<PROTOCOL::SM_PARTY_DUNGEON_TARGET> {
  int32_t i32type = 0;
  int32_t i32TargetIndex = 0;
  int32_t i32TargetCount = 0;
  int32_t i32CurCount = 0;
};

struct SP_PARTY_DUNGEON_BOSS_INFO : Packet<PROTOCOL::SM_PARTY_DUNGEON_BOSS_INFO> {
  int32_t i32BossID = 0;
  int32_t i32BossMaxHP = 0;
  int32_t i32BossCurHP = 0;
};

struct CP_PARTY_DUNGEON_REWARD : Packet<PROTOCOL::CM_PARTY_DUNGEON_REWARD> {
  int32_t i32Count = 0;
};

// Item and count share a slot number in two arrays of four; keep both lengths equal when the
// number of rewards changes.
struct SP_PARTY_DUNGEON_REWARD : Packet<PROTOCOL::SM_PARTY_DUNGEON_REWARD> {
  int32_t i32Result = 0;
  Array<int32_t, 4> i32RewardIndex;
  Array<int32_t, 4> i32RewardCount;
};

struct CP_PARTY_DUNGEON_OUT : Packet<PROTOCOL::CM_PARTY_DUNGEON_OUT> {};

struct SP_PARTY_DUNGEON_OUT : Packet<PROTOCOL::SM_PARTY_DUNGEON_OUT> {
  int32_t i32Result = 0;
};

struct CP_PARTY_DUNGEON_RESSURCETION : Packet<PROTOCOL::CM_PARTY_DUNGEON_RESSURCETION> {};

struct SP_PARTY_DUNGEON_RESSURCETION : Packet<PROTOCOL::SM_PARTY_DUNGEON_RESSURCETION> {
  uint32_t uiRemainResurrcetionTime = 0;
};

struct CP_INFINITYTOWER_INFO : Packet<PROTOCOL::CM_INFINITYTOWER_INFO> {};

struct SP_INFINITYTOWER_INFO : Packet<PROTOCOL::SM_INFINITYTOWER_INFO> {
  int32_t i32CurrentFloor = 0;
  int32_t i32MaxFloor = 0;
  int32_t i32EnterCount = 0;
  Bool32 bMaxClear;
};

struct CP_INFINITYTOWER_ENTER : Packet<PROTOCOL::CM_INFINITYTOWER_ENTER> {
  int32_t i32SelectFloor = 0;
  int32_t iType = 0;
};

struct SP_INFINITYTOWER_ENTER : Packet<PROTOCOL::SM_INFINITYTOWER_ENTER> {
  int32_t iResult = 0;
  int32_t iType = 0;
};

// Both counts arrive each time, so a lost or skipped update does no lasting harm: the next packet
// replaces the numbers and adds nothing to them.
struct SP_INFINITYTOWER_NPC_COUNT : Packet<PROTOCOL::SM_INFINITYTOWER_NPC_COUNT> {
  int32_t i32CurCount = 0;
  int32_t i32MaxCount = 0;
};

struct SP_INFINITYTOWER_RESULT : Packet<PROTOCOL::SM_INFINITYTOWER_RESULT> {
  int32_t iType = 0;
  Array<int32_t, 4> iItemID;
  Array<int32_t, 4> iItemCount;
  // Experience is 64-bit while the item counts beside it are 32-bit, so keep the wide type when
  // adding it to a total.
  int64_t iRewardEXP = 0;
  int32_t iFloor = 0;
};

struct SP_INFINITYTOWER_TIME_START : Packet<PROTOCOL::SM_INFINITYTOWER_TIME_START> {
  uint32_t ui32Tower_EndTimeStamp = 0;
};

struct CP_INFINITYTOWER_SKIP : Packet<PROTOCOL::CM_INFINITYTOWER_SKIP> {
  int32_t i32SelectFloor = 0;
  int32_t i32Count = 0;
};

struct SP_INFINITYTOWER_SKIP : Packet<PROTOCOL::SM_INFINITYTOWER_SKIP> {
  int32_t iResult = 0;
};

struct SP_INSTANCEMAP_TIME_DEL : Packet<PROTOCOL::SM_INSTANCEMAP_TIME_DEL> {};

struct CP_BossArea : Packet<PROTOCOL::CM_BOSSAREA_REQUEST> {
  int32_t _i32Type = 0;
  int32_t _i32Data = 0;

  // The values go from 0 for AreaGroupDataRequest to 4 for Buy_Ticket_Request and convert to the
  // int32_t _i32Type without a cast. Add new kinds at the end, or both sides of the exchange will
  // disagree on the numbers.
  enum enum_BossAreaType { AreaGroupDataRequest, EnterRequest, OutRequest, UserState_Request, Buy_Ticket_Request };
};

struct SP_BossArea : Packet<PROTOCOL::SM_BOSSAREA_REQUEST> {
  int32_t _i32Result = 0;
  int32_t _i32Type = 0;
  uint32_t _i32Data1 = 0;
  uint32_t _ui32Remaintime = 0;
};

// Delivers one boss area record; the general answers travel in SP_BossArea under another id, so
// the two need separate handlers.
struct SP_BOSSAREA_BOSSDATA : Packet<PROTOCOL::SM_BOSSAREA_BOSSDATA> {
  int32_t _i32Result = 0;
  BossAreaInfo bossAreaInfo;
};

struct SP_COOP_DUNGEON_SCORE : Packet<PROTOCOL::SM_COOP_DUNGEON_SCORE> {
  int32_t _i32MaxScore = 0;
  int32_t _i32CurrentScore = 0;
  int32_t _i32MaxBossCount = 0;
  int32_t _i32CurrentBossCount = 0;
  // Comes last here, while many replies put the result first, so read it by name.
  int32_t _i32Result = 0;
};

struct SP_ANARCHY_SCORE : Packet<PROTOCOL::SM_ANARCHY_SCORE> {
  int32_t _i32Rank = 0;
  int32_t _i3Score = 0;
};

struct CP_ANARCHY_RANKING : Packet<PROTOCOL::CM_ANARCHY_RANKING> {};

// Ten ranked rows without a separate entry for the player, whose own rank and score come in
// SP_ANARCHY_SCORE.
struct SP_ANARCHY_RANKING : Packet<PROTOCOL::SM_ANARCHY_RANKING> {
  Array<stAnarchyDungeonRankInfo, 10> stRankInfo;
};

struct CP_ENTER_BOSS_RAID : Packet<PROTOCOL::CM_ENTER_BOSS_RAID> {
  int32_t i32BossIndex = 0;
  int32_t i32Floor = 0;
};

// Returns neither boss nor floor, so the sender has to keep the values it asked for until the
// answer arrives.
struct SP_ENTER_BOSS_RAID : Packet<PROTOCOL::SM_ENTER_BOSS_RAID> {
  int32_t i32Result = 0;
};

struct CP_EXIT_BOSS_RAID : Packet<PROTOCOL::CM_EXIT_BOSS_RAID> {};

struct SP_EXIT_BOSS_RAID : Packet<PROTOCOL::SM_EXIT_BOSS_RAID> {
  int32_t i32Result = 0;
};

struct SP_BOSS_RAID_PROCESS : Packet<PROTOCOL::SM_BOSS_RAID_PROCESS> {
  int32_t _i32CurrentState = 0;
  uint32_t _dwRemainTime = 0;
  int32_t _i32UseCnt = 0;
  // 64-bit in spite of its prefix, like the damage in both rank records. Do not narrow it for
  // display or comparison.
  int64_t i32TotalDamamge = 0;
  // Kept apart from the three leading rows and without a name. A player who is among those three
  // can therefore appear in both places.
  stMyBossRaidRankInfo stMyRank;
  Array<stBossRaidRankInfo, 3> stRank;
};

struct CP_BOSS_RAID_INFO : Packet<PROTOCOL::CM_BOSS_RAID_INFO> {};

struct SP_BOSS_RAID_INFO : Packet<PROTOCOL::SM_BOSS_RAID_INFO> {
  int32_t i32RemainEnterCount = 0;
  int32_t i32DefaultEnterCount = 0;
};

struct SP_BOSS_RAID_CLEAR : Packet<PROTOCOL::SM_BOSS_RAID_CLEAR> {
  int32_t _i32Index = 0;
  int32_t _i32Floor = 0;
  int32_t _i32Rank = 0;
  int32_t _i32Contribution = 0;
};

struct SP_DPS_DUNGEON_PROCESS : Packet<PROTOCOL::SM_DPS_DUNGEON_PROCESS> {
  // Only 32 bits, unlike the raid damage, so the two totals should not share a helper that assumes
  // one width.
  int32_t _i32TotalDamage = 0;
  uint32_t _dwRemainTime = 0;
  int32_t _i32State = 0;
};

struct SP_DPS_DUNGEON_RESULT : Packet<PROTOCOL::SM_DPS_DUNGEON_RESULT> {
  int32_t _i32Score = 0;
  int32_t _i32DungeonIndex = 0;
};

struct SP_BOSS_RAID_ALERT : Packet<PROTOCOL::SM_BOSS_RAID_ALERT> {
  int32_t _i32Type = 0;
  int32_t _i32DungeonIndex = 0;
  int32_t _i32EnterableFloor = 0;
};
