/*
 * Guild records and the packets that ask for, change and announce them. Most actions of members go
 * through CP_Munpa with a GuildAct code, and SP_Munpa returns the code, a result and a whole
 * Munpa_Info; larger subjects such as buffs, bids, missions, stations and raids have request and
 * answer types of their own. Names mix Munpa and BangPa, even within one pair, so match packets by
 * protocol id and not by type name. Answers do not all begin with the result, and coin amounts are
 * 64-bit while diamonds are 32-bit.
 */
#pragma once
// Guilds: members, buffs, missions, stations, raids and the war between servers.
#include "net/packets/Shared.h"

struct BangPaBuff_BidList {
  // Signed and 64 bits wide in spite of its prefix; passing a bid through a 32-bit variable would
  // cut off large amounts.
  int64_t _ui32Buff_Bidbond = 0;
  int32_t _i32Buff_Index = 0;
  // Fills the record out to 16 bytes, 8 + 4 + 4, so the next entry of an array starts aligned for
  // its 64-bit bid.
  int32_t _i32padding = 0;
};

struct BangPaBuff_BidList_Info {
  int64_t _ui32Buff_Bidbond = 0;
  int32_t _i32LockState = 0;
  int32_t _i32BidUserCnt = 0;
  int32_t _i32BidUsable = 0;
  uint32_t _ui32RemainTime = 0;
};

struct CoinBangPaBuffI0nfo {
  Line16<21> _strBangpaName;
  int32_t _i32BuffIndex = 0;
  int32_t _i32Rank = 0;
  // Another 64-bit amount with a 32-bit prefix; go by the declared type.
  int64_t _ui32BangpaBid = 0;
  int32_t _i32IsActive = 0;
};

// Has no field saying whether the buff is running. SP_Munpa_Buff_Appear sends that separately in
// iBuffActive.
struct MunpaBuffInfo {
  int32_t iIndex = 0;
  int32_t i32BuffLevel = 0;
  int32_t i32BuffType = 0;
  uint32_t ui32_BuffTime = 0;
};

struct MunpaList {
  uint32_t uMUnique = 0;
  Line16<21> name;
  Line16<21> masterName;
  Line16<16> intro;
  stMunpaSymbolInfo markIDX;
  int32_t exp = 0;
  uint32_t iMunpaCastleExp = 0;
  uint32_t uMunpaInfo = 0;
  int32_t _i32StationNumber = 0;
};

// A shorter form of MunpaList without intro, experience or station, used for the alliance lists.
struct MunpaList_Simple {
  uint32_t uMUnique = 0;
  Line16<21> name;
  Line16<21> masterName;
  stMunpaSymbolInfo markIDX;
  int32_t i32Type = 0;
};

struct MunpaLog {
  int32_t type = 0;
  uint32_t time = 0;
  int32_t var = 0;
  Line16<21> name;
};

struct MunpaMemberList {
  // Identifies a member by CharId, not by FieldId as the map packets do; the two are separate
  // types and must not stand in for each other.
  CharId uCUnique;
  Line16<21> name;
  uint32_t uMemberInfo = 0;
  uint32_t uLastLogOutTimeStamp = 0;
  uint32_t uContribution = 0;
  uint32_t uWeeklyContribution = 0;
  int32_t RemainAwardCnt = 0;
  Line16<16> msg;
  uint32_t _uint32_MyeonghoIndex = 0;
};

struct MunpaMissionInfo {
  int32_t _i32Index = 0;
  Array<int32_t, 5> _i32Value;
  // Three separate flags, so a mission can be accepted and cleared while its reward is still
  // waiting. Test the one that is meant, not just _bClear.
  Bool32 _bClear;
  Bool32 _bReward;
  Bool32 _bAccept;
};

struct MunpaRequestList {
  CharId uCUnique;
  int32_t job = 0;
  int32_t sex = 0;
  int32_t lv = 0;
  Line16<21> name;
  Line16<16> msg;
  int32_t pcindex = 0;
};

struct stMunpaKillList {
  Line16<21> strMemberName;
  int32_t i32MemberJob = 0;
  Line16<21> strEnemyName;
  Line16<21> strEnemyMunpaName;
  // A whole symbol record in spite of the i32 prefix, so it cannot be compared or copied as a
  // number.
  stMunpaSymbolInfo i32EnemyMunpaSYMBOL;
  int32_t i32EnemyJob = 0;
  int32_t i32Type = 0;
  uint32_t ui32TimeStamp = 0;
};

// Holds no rank, so a row's place has to come from its position in the list. WorldBangPa_Ranking,
// by contrast, carries _i32Rank.
struct stMunpaRaidRankInfo_Client {
  Line16<21> _wcName;
  uint8_t _padding = 0;
  uint32_t _i32Point = 0;
};

struct stStationBidRank {
  uint32_t _dwMunpaUnique = 0;
  uint32_t _dwPoint = 0;
  Line16<21> _wMunpaName;
  uint8_t _bPadding = 0;
};

struct stStationDetailInfo {
  int32_t _i32Level = 0;
  int32_t _i32Exp = 0;
  int32_t _i32Diamond = 0;
  // Makes four four-byte fields, so _i64Money falls on offset 16 without any packing.
  int32_t _i32Padding = 0;
  int64_t _i64Money = 0;
};

#pragma pack(push, 4)
// Five four-byte fields put _i64Coin at offset 20, which four-byte packing allows, giving 28 bytes
// in all. With eight-byte alignment it would move to 24 and the record grow to 32, displacing each
// later entry of an array.
struct stStationHistory {
  uint32_t _dwSaveTimeStamp = 0;
  int32_t _i32StationIndex = 0;
  int32_t _i32BidCost = 0;
  int32_t _i32Diamond = 0;
  int32_t _i32Padding = 0;
  int64_t _i64Coin = 0;
};
#pragma pack(pop)

struct stStationInfo_Client {
  int32_t _i32StationIndex = 0;
  Line16<21> _wMunpaName;
  Line16<21> _wTopMunpaName;
  // Belongs to the record of one station, while two guild names precede it; do not assume without
  // checking that it goes with _wTopMunpaName.
  uint32_t _dwMunpaUnique = 0;
  int32_t _i32StationGrade = 0;
  stMunpaSymbolInfo _i32StationIcon;
  int32_t _i32StationExp = 0;
  int32_t _i32StationDiamond = 0;
  int64_t _i64StationYepjeon = 0;
};

struct WorldBangPa_CurStatus {
  Line16<21> _strBossKill_ServerName;
  Line16<21> _strBossKill_BangpaName;
  Line16<21> _strBossKill_MasterName;
  int32_t _i32BossKill_BangpaIcon_ID = 0;
  Line16<21> _strRankPlayer_ServerName;
  Line16<21> _strRankPlayer_Name;
};

struct WorldBangPa_Ranking {
  int32_t _i32Rank = 0;
  Line16<21> _strPlayerName;
  Line16<21> _strServerName;
  Line16<21> _strBangPaName;
  int32_t _i32Score = 0;
};

// What a member, or who wants to be one, does; the reply names it again.
enum class GuildAct : int {
  // A scoped enum, so it needs a cast to or from the int32_t iType of the packets. The codes have
  // gaps, 2 being followed by 4 and then 6, so do not use them as array indices or find the next
  // by adding one.
  Settings = 0,
  Attend = 1,
  Donate = 2,
  ChangeClass = 4,
  Greet = 6,
  DonateSeveral = 7,
  Approve = 100,
  Reject = 101,
  Join = 102,
  Withdraw = 103,
  // From here to Rejected, a handler cannot count on a request of its own to match the packet
  // with, and must work from the packet alone.
  Accepted = 104,  // unasked, as the next two are
  Exile = 105,     // unasked: the player was exiled
  Rejected = 106,
  Exiled = 115,  // the reply to an exile
  Dissolve = 1000,
  Leave = 1001
};

struct CP_Munpa : Packet<PROTOCOL::CM_MUNPA> {
  uint32_t uUnique = 0;
  int32_t iType = 0;
  // The meaning of both numbers hangs on iType, so set iType first and fill in just what that
  // action uses.
  int32_t iVar1 = 0;
  int32_t iVar2 = 0;
  Line16<16> strMsg;
};

struct SP_Munpa : Packet<PROTOCOL::SM_MUNPA> {
  int32_t iResult = 0;
  int32_t iType = 0;
  // Comes with every answer, whatever the action. Look at iResult before letting it replace the
  // stored guild.
  Munpa_Info _Munpa_Info;
};

struct CP_Munpa_Make : Packet<PROTOCOL::CM_MUNPA_MAKE> {
  uint32_t partisan = 0;
  Line16<21> strName;
  Str16<100> strIntro;
  Str16<100> strNotice;
  // With two-byte units the three texts take 42 + 200 + 200 = 442 bytes; these two make 444, a
  // multiple of four, so iMarkIDX can follow directly.
  int16_t padding = 0;
  stMunpaSymbolInfo iMarkIDX;
  int32_t iSetting = 0;
};

struct SP_Munpa_Make : Packet<PROTOCOL::SM_MUNPA_MAKE> {
  int32_t iResult = 0;
  Munpa_Info _Munpa_Info;
};

struct CP_Munpa_Set_Str : Packet<PROTOCOL::CM_MUNPA_SET_STR> {
  int32_t iType = 0;
  Str16<100> strNotice;
};

struct SP_Munpa_Set_Str : Packet<PROTOCOL::SM_MUNPA_SET_STR> {
  // Type first, result second, the other way round from SP_Munpa. Code shared between answers must
  // not read the first field as the result.
  int32_t iType = 0;
  int32_t iResult = 0;
};

struct CP_Munpa_List : Packet<PROTOCOL::CM_MUNPA_LIST> {
  Line16<21> strSearch;
  int16_t padding = 0;
  int32_t iType = 0;
  int32_t iSetting = 0;
};

struct SP_Munpa_List : Packet<PROTOCOL::SM_MUNPA_LIST> {
  int32_t iResult = 0;
  int32_t iType = 0;
  // The leading :: reaches the global type. The member bears the same name, and using the name
  // unqualified before redeclaring it in the class is an error in C++. The member, log and request
  // lists below need it for the same reason.
  Array<::MunpaList, 30> MunpaList;
};

struct CP_Munpa_Info : Packet<PROTOCOL::CM_MUNPA_INFO> {
  int32_t iType = 0;
};

struct SP_Munpa_Info : Packet<PROTOCOL::SM_MUNPA_INFO> {
  int32_t iResult = 0;
  uint32_t uMyMunpaUnique = 0;
  Line16<21> strName;
  Line16<21> strMasterName;
  Str16<100> strNotice;
  Str16<100> strIntro;
  int32_t iExp = 0;
  uint32_t uMunpaInfo1 = 0;
  uint32_t uMunpaInfo2 = 0;
  uint32_t uMunpaDia = 0;
  // Signed 64-bit in spite of the u, next to a 32-bit uMunpaDia; keep the two widths apart when
  // showing or adding them.
  int64_t uMunpaCoin = 0;
  int32_t iDisposition = 0;
  stMunpaSymbolInfo iMunpaMark;
  int32_t _i32StationNumber = 0;
  uint32_t _dwStationResetTime = 0;
  int32_t iPadding = 0;
};

struct CP_Munpa_Member_List : Packet<PROTOCOL::CM_MUNPA_MEMBER_LIST> {};

struct SP_Munpa_Member_List : Packet<PROTOCOL::SM_MUNPA_MEMBER_LIST> {
  int32_t iResult = 0;
  Array<::MunpaMemberList, 50> MunpaMemberList;
};

struct CP_Munpa_Log : Packet<PROTOCOL::CM_MUNPA_LOG> {};

struct SP_Munpa_Log : Packet<PROTOCOL::SM_MUNPA_LOG> {
  int32_t iResult = 0;
  Array<::MunpaLog, 100> MunpaLog;
  // A second list with its own shape and length. Loop over it with its own limit of 40, not the
  // 100 of MunpaLog.
  Array<stMunpaKillList, 40> killLog;
};

struct CP_Munpa_Request_List : Packet<PROTOCOL::CM_MUNPA_REQUEST_LIST> {};

struct SP_Munpa_Request_List : Packet<PROTOCOL::SM_MUNPA_REQUEST_LIST> {
  int32_t iResult = 0;
  Array<::MunpaRequestList, 20> MunpaRequestList;
};

struct CP_Munpa_Intro : Packet<PROTOCOL::CM_MUNPA_INTRO> {
  uint32_t uUnique = 0;
};

struct SP_Munpa_Intro : Packet<PROTOCOL::SM_MUNPA_INTRO> {
  int32_t iResult = 0;
  Line16<21> strName;
  Str16<100> strIntro;
};

struct SP_Munpa_Appear : Packet<PROTOCOL::SM_MUNPA_APPEAR> {
  // A FieldId although it shares its name with the uint32_t guild id in CP_Munpa: it names someone
  // on the map, not a guild.
  FieldId uUnique;
  Munpa_Info _Munpa_Info;
};

struct SP_Munpa_Buff_Appear : Packet<PROTOCOL::SM_MUNPA_BUFF_APPEAR> {
  Array<MunpaBuffInfo, 40> BangPaBuffInfo;
  // As long as the buff list above. Change both lengths together, or a loop over one may overrun
  // the other.
  Array<int32_t, 40> iBuffActive;
};

struct CP_Munpa_Buff : Packet<PROTOCOL::CM_MUNPA_BUFF> {
  int32_t iBuffIndex = 0;
};

#pragma pack(push, 4)
// Four-byte packing keeps uMunpaCoin directly behind uMunpaDia. With natural alignment the
// compiler could put four bytes between them, depending on where the Packet base ends.
struct SP_Munpa_Buff : Packet<PROTOCOL::SM_MUNPA_BUFF> {
  int32_t iResult = 0;
  uint32_t uMunpaDia = 0;
  int64_t uMunpaCoin = 0;
};
#pragma pack(pop)

struct CP_Munpa_Alliance : Packet<PROTOCOL::CM_MUNPA_ALLIANCE> {
  int32_t iType = 0;
  uint32_t uTargetUnique = 0;
  Line16<21> strName;
  int16_t padding = 0;
};

struct SP_Munpa_Alliance : Packet<PROTOCOL::SM_MUNPA_ALLIANCE> {
  // Result first here, but SP_BANGPA_BUFF_BID and SP_MUNPA_NAME_CHANGE put the type first; read
  // these fields by name.
  int32_t iResult = 0;
  int32_t iType = 0;
  uint32_t uTargetUnique = 0;
  Line16<21> name;
  Line16<21> masterName;
  stMunpaSymbolInfo IDisposition;
  int32_t broadcast = 0;
};

// The relation of a guild is told by the list it stands in, so keep the three apart when storing
// them. Each holds at most 20.
struct SP_Munpa_AllianceInfo : Packet<PROTOCOL::SM_MUNPA_ALLIANCE_INFO> {
  Array<MunpaList_Simple, 20> MunpaList_Alliance;
  Array<MunpaList_Simple, 20> MunpaList_Enemy;
  Array<MunpaList_Simple, 20> MunpaList_Request;
};

// Holds just the two balances, so it can refresh the stored funds without a whole SP_Munpa_Info.
struct SP_Munpa_Storage : Packet<PROTOCOL::SM_MUNPA_STORAGE> {
  uint32_t uMunpaDia = 0;
  int64_t uMunpaCoin = 0;
};

struct CP_BANGPA_BUFF : Packet<PROTOCOL::CM_BANGPA_BUFF> {
  int32_t iIndex = 0;
  int32_t iDay = 0;
};

struct SP_BANGPA_BUFF : Packet<PROTOCOL::SM_BANGPA_BUFF> {
  int32_t iResult = 0;
  int32_t iIndex = 0;
  uint32_t ui32_BuffTime = 0;
};

struct CP_BANGPA_BUFF_INFO : Packet<PROTOCOL::CM_BANGPA_BUFF_INFO> {};

struct SP_BANGPA_BUFF_INFO : Packet<PROTOCOL::SM_BANGPA_BUFF_INFO> {
  int32_t iResult = 0;
  Array<MunpaBuffInfo, 40> bangPaBuffInfo;
};

struct CP_MUNPACONTRIBUTE : Packet<PROTOCOL::CM_MUNPA_CONTRIBUTE> {};

struct SP_MUNPACONTRIBUTE : Packet<PROTOCOL::SM_MUNPA_CONTRIBUTE> {
  // A 32-bit number in spite of its prefix, as are the two contributions below; adding many of
  // them up calls for a wider variable.
  uint32_t _ui64MunpaContribute = 0;
  CharId _ui64CharUnique;
  uint32_t _ui64CharContribute = 0;
  uint32_t _ui64CharWeekContribute = 0;
};

struct CP_BANGPA_BUFF_BIDLIST : Packet<PROTOCOL::CM_BANGPA_BUFF_BIDLIST> {};

struct SP_BANGPA_BUFF_BIDLIST : Packet<PROTOCOL::SM_BANGPA_BUFF_BIDLIST> {
  int32_t i32padding = 0;
  Array<BangPaBuff_BidList, 5> st_BidList;
};

struct CP_BANGPA_BUFF_BIDLIST_INFO : Packet<PROTOCOL::CM_BANGPA_BUFF_BIDLIST_INFO> {
  int32_t _i32BuffIndex = 0;
};

// The buff index of the request is not repeated, neither here nor in st_BidListInfo, so the caller
// must remember which buff it asked about.
struct SP_BANGPA_BUFF_BIDLIST_INFO : Packet<PROTOCOL::SM_BANGPA_BUFF_BIDLIST_INFO> {
  int32_t _i32padding = 0;
  BangPaBuff_BidList_Info st_BidListInfo;
};

struct CP_BANGPA_BUFF_BID : Packet<PROTOCOL::CM_BANGPA_BUFF_BID> {
  int32_t _i32Type = 0;
  int32_t _i32BuffIndex = 0;
  // The third four-byte field before the 64-bit bid. Leave it in place, since the bid's offset
  // depends on it.
  int32_t padding = 0;
  int64_t _ui32Bidbond = 0;
};

struct SP_BANGPA_BUFF_BID : Packet<PROTOCOL::SM_BANGPA_BUFF_BID> {
  int32_t iType = 0;
  int32_t iResult = 0;
};

struct CP_BANGPA_MISSION_LIST : Packet<PROTOCOL::CM_BANGPA_MISSION_LIST> {};

// Answers CP_BANGPA_MISSION_LIST: the ids agree although the type names do not. Five missions with
// five values each make 25 counters.
struct SP_MUNPA_MISSION_LIST : Packet<PROTOCOL::SM_BANGPA_MISSION_LIST> {
  int32_t _i32ResetCount = 0;
  int32_t _i32ClearCount = 0;
  Array<MunpaMissionInfo, 5> _MunpaMissionList;
};

struct CP_BANGPA_MISSION_REWARD : Packet<PROTOCOL::CM_BANGPA_MISSION_REWARD> {
  int32_t _i32RewardIndex = 0;
};

struct SP_BANGPA_MISSION_REWARD : Packet<PROTOCOL::SM_BANGPA_MISSION_REWARD> {
  int32_t _i32Result = 0;
  int32_t _i32RewardIndex = 0;
};

struct SP_BANGPA_AUCTION_BUFF_APPEAR : Packet<PROTOCOL::SM_BANGPA_AUCTION_BUFF_APPEAR> {
  int32_t i32padding = 0;
  // This week and last week share one row type, so nothing inside a row tells which list it came
  // from.
  Array<CoinBangPaBuffI0nfo, 5> _stWeekCoinBuffList;
  Array<CoinBangPaBuffI0nfo, 5> _stLastWeekCoinBangpaList;
};

struct CP_MUNPA_RAID_INFO : Packet<PROTOCOL::CM_MUNPA_RAID_INFO> {
  int32_t _i32RaidIndex = 0;
  int32_t _i32Raiddiff = 0;
};

// The id is spelled SM_MUNP_RAID_INFO, so a search for the request's spelling misses it. The
// request says _i32RaidIndex where this says _i32BossIndex.
struct SP_MUNPA_RAID_INFO : Packet<PROTOCOL::SM_MUNP_RAID_INFO> {
  int32_t _i32BossIndex = 0;
  int32_t _i32Raiddiff = 0;
  int32_t _i32SummonCnt = 0;
  int32_t _i32State = 0;
  int32_t _i32CurrentPoint = 0;
};

struct CP_MUNPA_RAID_PROCESS : Packet<PROTOCOL::CM_MUNPA_RAID_PROCESS> {
  int32_t _i32BossIndex = 0;
  int32_t _i32Raiddiff = 0;
  int32_t _i32Type = 0;
};

// The answer to CP_MUNPA_RAID_PROCESS, as its id shows. Boss, difficulty and type come back first
// and the result is only the fourth field.
struct SP_BANGPA_RAID_PROCESS : Packet<PROTOCOL::SM_MUNPA_RAID_PROCESS> {
  int32_t _i32BossIndex = 0;
  int32_t _i32Raiddiff = 0;
  int32_t _i32Type = 0;
  int32_t _i32Result = 0;
  uint32_t _ui32RemainTime = 0;
};

struct SP_BANGPA_RAID_MESSAGE : Packet<PROTOCOL::SM_BANGPA_RAID_MESSAGE> {
  int32_t _i32Type = 0;
};

struct CP_WORLDBANGPA_OPEN : Packet<PROTOCOL::CM_WORLDBANGPA_OPEN> {};

struct SP_WORLDBANGPA_OPEN : Packet<PROTOCOL::SM_WORLDBANGPA_OPEN> {
  int32_t _i32Score = 0;
  int32_t _i32Ranking = 0;
  int32_t _i32AllRank_Player = 0;
  int32_t _i32GradeID = 0;
  uint32_t _ui32BossAppear_TimeStamp = 0;
  uint32_t _ui32Basic_TimeStamp = 0;
  uint32_t _ui32Charge_TimeStamp = 0;
  WorldBangPa_CurStatus _WorldBangPa_CurStateinfo;
};

struct CP_WORLDBANGPA_RANKING : Packet<PROTOCOL::CM_WORLDBANGPA_RANKING> {
  int32_t _i32Type = 0;
};

// Does not repeat the _i32Type of the request, so with two rankings asked for at once the answers
// cannot be told apart by content.
struct SP_WORLDBANGPA_RANKING : Packet<PROTOCOL::SM_WORLDBANGPA_RANKING> {
  Array<WorldBangPa_Ranking, 10> _Info_Ranking;
};

// These four carry no fields of their own; the protocol id is the whole message, and
// SP_WORLDBANGPA_ENTER gives no result to test.
struct CP_WORLDBANGPA_ENTER : Packet<PROTOCOL::CM_WORLDBANGPA_ENTER> {};
struct SP_WORLDBANGPA_ENTER : Packet<PROTOCOL::SM_WORLDBANGPA_ENTER> {};
struct CP_WORLDBANGPA_OUT : Packet<PROTOCOL::CM_WORLDBANGPA_OUT> {};
struct SP_WORLDBANGPA_OUT : Packet<PROTOCOL::SM_WORLDBANGPA_OUT> {};

struct SP_WORLDBANGPA_BOSS_INFO : Packet<PROTOCOL::SM_WORLDBANGPA_BOSS_INFO> {
  int32_t _i32_BossIndex = 0;
  // Signed 32-bit numbers: multiplying by 100 for a percentage overflows above 21474836, so widen
  // to 64 bits first. Guard against _i32_MaxHP being 0, its default, before dividing.
  int32_t _i32_CurHP = 0;
  int32_t _i32_MaxHP = 0;
};

struct SP_WORLDBANGPA_KILL_PLAYER : Packet<PROTOCOL::SM_WORLDBANGPA_KILL_PLAYER> {
  int32_t _i32Result = 0;
  int32_t _i32Point = 0;
};

struct SP_WORLDBANGPA_TIMEPROCESS : Packet<PROTOCOL::SM_WORLDBANGPA_TIMEPROCESS> {
  uint32_t _ui32BasicTime_EndStamp = 0;
  uint32_t _ui32ChargeTime_EndStamp = 0;
};

struct SP_WORLDBANGPA_NOTICE_BOSSKILL : Packet<PROTOCOL::SM_WORLDBANGPA_NOTICE_BOSSKILL> {
  int32_t _i32Type = 0;
  int32_t _i32BossIndex = 0;
  int32_t _i32MapIndex = 0;
  int32_t _i32RegionIndex = 0;
  Line16<21> _strBossKill_PlayerName;
  Line16<21> _strBossKill_ServerName;
  Line16<21> _strBossKill_BangpaName;
};

struct SP_WORLDBANGPA_RANK_BUFF : Packet<PROTOCOL::SM_WORLDBANGPA_RANK_BUFF> {
  int32_t _i32BuffRank = 0;
};

// Adds a FieldId to the rank, so it can speak of anyone on the map; SP_WORLDBANGPA_RANK_BUFF has
// the rank alone.
struct SP_WORLDBANGPA_RANK_TITLE : Packet<PROTOCOL::SM_WORLDBANGPA_RANK_TITLE> {
  FieldId _ui32FieldUnique;
  int32_t _i32BuffRank = 0;
};

struct CP_MUNPA_BUFF_UPGRADE : Packet<PROTOCOL::CM_MUNPA_BUFF_UPGRADE> {
  int32_t _i32BuffIndex = 0;
};

struct SP_MUNPA_BUFF_UPGRADE : Packet<PROTOCOL::SM_MUNPA_BUFF_UPGRADE> {
  int32_t _i32Result = 0;
  int32_t _i32BuffIndex = 0;
  int32_t _i32BuffLevel = 0;
};

struct CP_MUNPA_QUEST_RESET : Packet<PROTOCOL::CM_MUNPA_QUEST_RESET> {};

// Brings a result but no new missions; those travel in SP_MUNPA_MISSION_LIST.
struct SP_MUNPA_QUEST_RESET : Packet<PROTOCOL::SM_MUNPA_QUEST_RESET> {
  int32_t _i32Result = 0;
};

struct CP_MUNPA_QUEST_ACCEPT : Packet<PROTOCOL::CM_MUNPA_QUEST_ACCEPT> {
  int32_t _i32Index = 0;
  int32_t _i32Type = 0;
};

struct SP_MUNPA_QUEST_ACCEPT : Packet<PROTOCOL::SM_MUNPA_QUEST_ACCEPT> {
  int32_t _i32Result = 0;
};

struct CP_STATION_OBLATION : Packet<PROTOCOL::CM_STATION_OBLATION> {
  int32_t _i32StationIndex = 0;
  int32_t _i32CostType = 0;
  // Keeps three four-byte fields ahead of the 64-bit _i64Cost, the same pattern as in
  // CP_STATION_DISTRIBUTION.
  int32_t _i32Padding = 0;
  int64_t _i64Cost = 0;
};

struct SP_STATION_OBLATION : Packet<PROTOCOL::SM_STATION_OBLATION> {
  int32_t _i32Result = 0;
  int32_t _i32AddPoint = 0;
};

struct CP_STATION_OBLATION_RANK : Packet<PROTOCOL::CM_STATION_OBLATION_RANK> {
  int32_t _i32StationIndex = 0;
};

struct SP_STATION_OBLATION_RANK : Packet<PROTOCOL::SM_STATION_OBLATION_RANK> {
  int32_t _i32Result = 0;
  // The rows have points but no rank and no count beside them, so keep their order and check for
  // unfilled rows.
  Array<stStationBidRank, 10> _stStationBidRank;
};

struct CP_STATION_LIST : Packet<PROTOCOL::CM_STATION_LIST> {};

struct SP_STATION_LIST : Packet<PROTOCOL::SM_STATION_LIST> {
  int32_t _i32Padding = 0;
  Array<stStationInfo_Client, 8> _stStationInfoList;
};

struct CP_STATION_INFO : Packet<PROTOCOL::CM_STATION_INFO> {};

struct SP_STATION_INFO : Packet<PROTOCOL::SM_STATION_INFO> {
  uint32_t dwEndDate = 0;
  stStationDetailInfo _stStationDetailInfo;
  // 20 entries of 28 bytes come to 560. Without the packing on stStationHistory they would take
  // 640, and the two ends would disagree from the second entry on.
  Array<stStationHistory, 20> _stStationHistory;
};

struct CP_STATION_DISTRIBUTION : Packet<PROTOCOL::CM_STATION_DISTRIBUTION> {
  int32_t _i32DistributionType = 0;
  int32_t _i32Diamond = 0;
  int32_t _i32Padding = 0;
  int64_t _i64Yepjeon = 0;
};

struct SP_STATION_DISTRIBUTION : Packet<PROTOCOL::SM_STATION_DISTRIBUTION> {
  int32_t _i32Result = 0;
  int32_t _i32Type = 0;
  int32_t _i32Diamond = 0;
  int64_t _i64Yepjeon = 0;
};

struct CP_MUNPA_SYMBOL_CHANGE : Packet<PROTOCOL::CM_MUNPA_SYMBOL_CHANGE> {
  int32_t _i32SymbolIndex = 0;
  int32_t _i32borderIndex = 0;
  int32_t _i32Color = 0;
  int32_t _i32borderColor = 0;
};

// Repeats the four numbers as plain fields, whereas SP_MUNPA_SYMBOL_APPEAR carries a
// stMunpaSymbolInfo and the FieldId it belongs to.
struct SP_MUNPA_SYMBOL_CHANGE : Packet<PROTOCOL::SM_MUNPA_SYMBOL_CHANGE> {
  int32_t _i32Result = 0;
  int32_t _i32SymbolIndex = 0;
  int32_t _i32borderIndex = 0;
  int32_t _i32Color = 0;
  int32_t _i32borderColor = 0;
};

struct SP_MUNPA_SYMBOL_APPEAR : Packet<PROTOCOL::SM_MUNPA_SYMBOL_APPEAR> {
  FieldId _dwFieldUnique;
  stMunpaSymbolInfo _stSymbolInfo;
};

struct CP_MUNPA_CUSTUM_SYMBOL_CHECK : Packet<PROTOCOL::CM_MUNPA_CUSTUM_SYMBOL_CHECK> {};

struct SP_MUNPA_CUSTUM_SYMBOL_CHECK : Packet<PROTOCOL::SM_MUNPA_CUSTUM_SYMBOL_CHECK> {
  int32_t _i32Result = 0;
  Str16<50> _wUrl;
};

struct SP_MUNPA_RAID_TIME_INFO : Packet<PROTOCOL::SM_MUNPA_RAID_TIME_INFO> {
  int32_t _i32Type = 0;
  uint32_t _dwRaidTime = 0;
};

struct CP_MUNPA_NAME_CHANGE : Packet<PROTOCOL::CM_MUNPA_NAME_CHANGE> {
  int32_t _i32Type = 0;
  Line16<21> _wcChangeName;
  int16_t padding = 0;
};

struct SP_MUNPA_NAME_CHANGE : Packet<PROTOCOL::SM_MUNPA_NAME_CHANGE> {
  int32_t _i32Type = 0;
  int32_t _i32Result = 0;
  Line16<21> _wcChangeName;
};

struct CP_MUNPA_RAID_DUNGEON_START : Packet<PROTOCOL::CM_MUNPA_RAID_DUNGEON_START> {
  int32_t _i3RaidIndex = 0;
};

struct SP_MUNPA_RAID_DUNGEON_START : Packet<PROTOCOL::SM_MUNPA_RAID_DUNGEON_START> {
  int32_t _i32Result = 0;
  int32_t _i3RaidIndex = 0;
};

struct CP_MUNPA_RAID_DUNGEON_ENTER : Packet<PROTOCOL::CM_MUNPA_RAID_DUNGEON_ENTER> {
  int32_t _i3RaidIndex = 0;
};

struct SP_MUNPA_RAID_DUNGEON_ENTER : Packet<PROTOCOL::SM_MUNPA_RAID_DUNGEON_ENTER> {
  int32_t _i32Result = 0;
  int32_t _i3RaidIndex = 0;
};

struct CP_MUNPA_RAID_DUNGEON_INFO : Packet<PROTOCOL::CM_MUNPA_RAID_DUNGEON_INFO> {
  int32_t _i3RaidIndex = 0;
};

struct SP_MUNPA_RAID_DUNGEON_INFO : Packet<PROTOCOL::SM_MUNPA_RAID_DUNGEON_INFO> {
  int32_t _i32Result = 0;
  int32_t _i3RaidIndex = 0;
  int32_t _i32OpenCount = 0;
  int32_t _i32ButtonType = 0;
  uint32_t _ui32DungeonTimeSec = 0;
};

struct CP_MUNPA_RAID_RANK_INFO : Packet<PROTOCOL::CM_MUNPA_RAID_RANK_INFO> {
  int32_t _i32RaidIndex = 0;
};

struct SP_MUNPA_RAID_RANK_INFO : Packet<PROTOCOL::SM_MUNPA_RAID_RANK_INFO> {
  int32_t _i32Result = 0;
  int32_t _i3RaidIndex = 0;
  // One's own place and row travel apart from the list, since a rank such as 12 would not be among
  // the five rows sent.
  int32_t _i32MyRank = 0;
  stMunpaRaidRankInfo_Client _i32MyRankInfo;
  Array<stMunpaRaidRankInfo_Client, 5> _i32RankInfo;
  Array<stMunpaRaidRankInfo_Client, 5> _i32BeforeRankInfo;
};

struct SP_MUNPA_RAID_DUNGEON_TIME : Packet<PROTOCOL::SM_MUNPA_RAID_DUNGEON_TIME> {
  uint32_t _ui32DungeonTime = 0;
};
