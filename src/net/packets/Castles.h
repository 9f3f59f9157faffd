/*
 * Declares the castle messages and the records they share as plain data without methods. The
 * records are embedded by value in the packets, singly or in fixed Arrays, so resizing one also
 * changes the packets that hold it. Each packet gets its id through the Packet template argument,
 * while a request and its reply are tied together by name alone. Plain numbers start at zero;
 * names, ids and Arrays rely on their own types for a starting value.
 */
#pragma once
// Castles: owners, sieges, mercenaries and taxes.
#include "net/packets/Shared.h"

// Keyed by a FieldId, while CastleAllianceMember is keyed by a CharId, so rows of the two cannot
// be matched by id although both carry _strCharName.
struct BangpaCastleBossInfo {
  FieldId _ui32FiledUnique;
  int32_t _i32BossLife = 0;
  int32_t _i32HP = 0;
  int32_t _i32RegenTime = 0;
  Line16<21> _strCharName;
};

struct CastleAllianceInfo {
  uint32_t _ui32GuildUnique = 0;
  Line16<21> _stGuildName;
  Line16<21> _stMasterName;
  int32_t _i32SYMBOL = 0;
  int32_t _i32AliianceAleady = 0;
};

struct CastleAllianceMember {
  CharId _ui32CharUnique;
  Line16<21> _strCharName;
  uint32_t _ui32MemberInfo = 0;
  int32_t _i32Myungho = 0;
  uint32_t _ui32Contribution = 0;
};

// Embedded in CastleChallengeInfo and twice in CastleInfo. A field added here therefore appears
// eleven times in SP_CastleChallengeInfo (ten slots and one single record) and twice in
// SP_WorldCastleInfo.
struct MunpaSimpleInfo {
  uint32_t uMUnique = 0;
  Line16<21> strName;
  Line16<21> strMasterName;
  int32_t iMarkIDX = 0;
};

struct CastleChallengeInfo {
  int32_t iRank = 0;
  MunpaSimpleInfo m_MunpaSimpleInfo;
  int32_t iMunpaMemberCnt = 0;
  int32_t iMunpaExp = 0;
  int32_t iChallengeDeposit_Dia = 0;
  int32_t iChallengeDeposit_Coin = 0;
  int32_t iOccupiedTerritoryCnt = 0;
};

// Carried by SP_WorldCastleInfo. SP_CastleInfo uses CastleInfo_4725kD instead, so a change to one
// record does not reach the other. The tax amounts are 32-bit here and end at 2,147,483,647.
struct CastleInfo {
  int32_t iCastleID = 0;
  int32_t iDefenseSucCnt = 0;
  int32_t iTaxRate = 0;
  int32_t iTaxRate_Tribute = 0;
  int32_t iDistributableTax_Dia = 0;
  int32_t iAccumTax_Dia = 0;
  int32_t iDistributableTax_Coin = 0;
  int32_t iAccumTax_Coin = 0;
  int32_t iMyMercenary = 0;
  MunpaSimpleInfo m_MunpaSimpleInfo;
  // Has the same type as the member above it, so swapping the two guilds compiles without a
  // warning; assign them by name.
  MunpaSimpleInfo m_MunpaSimpleInfo_Challenge;
  uint32_t uState = 0;
};

// Calendar time in six 16-bit parts, 12 bytes together, unlike the uint32_t time stamps of other
// castle records, so the two forms need a conversion before they are compared. A default value has
// month 0 and day 0, which is no real date.
struct DateTime_4725kD {
  int16_t sYear = 0;
  int16_t sMonth = 0;
  int16_t sDay = 0;
  int16_t sHour = 0;
  int16_t sMinute = 0;
  int16_t sSecond = 0;
};

#pragma pack(push, 4)
// The packing of 4 stops the int64_t member from raising the alignment of the record to 8. In
// SP_CastleInfo it therefore follows the 4-byte iResult without a gap; under default packing a gap
// could appear there and the size could grow.
struct CastleInfo_4725kD {
  int32_t _iCastleIndex = 0;
  int32_t _iCastleType = 0;
  int32_t _iTradeTax = 0;
  int32_t _iRegionTax = 0;
  int32_t _iTrainingCenterTax = 0;
  int32_t _iWinRewardGold = 0;
  // Six 4-byte fields put this at offset 24. One more 4-byte field above would move it to 28,
  // which the packing of 4 permits.
  int64_t _iWinRewardMoney = 0;
  int32_t _iContinueConquer = 0;
  uint32_t _ui32GuildUnique = 0;
  int32_t _iGuildDisposition = 0;
  stMunpaSymbolInfo _iGuildSymbolindex;
  Line16<21> _strGuildName;
  Line16<21> _strOwnerCharName;
  CharId _ui32OwnerCharUnique;
  uint32_t _ui32RemainBattleSecond = 0;
  int32_t _i32DeclareCount = 0;
  uint32_t _ui32DeclareInfo = 0;
  int32_t _i32DefenceTradeTax = 0;
  int32_t _i32DefenceRegionTax = 0;
  DateTime_4725kD _stServerTime;
};
#pragma pack(pop)

// One row, used both by SP_MercenaryList and by SP_MercenaryRewardList with 150 slots each, so a
// field added for one of them is carried by the other too.
struct MercenaryList {
  CharId uUnique;
  int32_t iLevel = 0;
  int32_t Job = 0;
  Line16<21> strName;
  int32_t iContribution = 0;
  int32_t iRewardDia = 0;
  int32_t iRewardCoin = 0;
};

struct MercenaryRecruitList {
  int32_t iCastleID = 0;
  uint32_t uMunpaUnique = 0;
  int32_t iMercenaryCnt = 0;
  int32_t iBounty_Dia = 0;
  int32_t iBounty_Coin = 0;
  int32_t iRequestMercenary = 0;
};

// Embeds Munpa_Info from the shared header, not the MunpaSimpleInfo declared above, so edits to
// that shared type change the size of this row and of the 50-slot list built from it.
struct MercenaryRequest {
  Line16<21> name;
  CharId charUnique;
  int32_t job = 0;
  int32_t level = 0;
  Munpa_Info _Munpa_Info;
};

struct SinmulBuffInfo {
  CharId charunique;
  Line16<21> name;
  int32_t SinmulBuffNumber = 0;
};

// Holds no rank number. A reader has to take the place from the order of the slots or work it out
// from the points.
struct stCastleRankInfo {
  int32_t _i32CastleBattlePoiont = 0;
  int32_t _i32MunpaUnique = 0;
  Line16<21> _wcClanName;
};

// Stands last in both SP_VOVADU_CASTLE_INFO and SP_MUNPA_CASTLE_INFO, so growing it lengthens both
// packets but leaves their own fields where they are.
struct stCastleSaveInfo {
  int32_t _i32CastleIndex = 0;
  uint32_t _ui32OwnerClanunique = 0;
  stMunpaSymbolInfo stClanSimbol;
  Line16<21> _wcOwnerClanName;
  Line16<21> _wcOwnerCharName;
  int32_t _i32RelayCount = 0;
  int32_t _i32ServerGroup = 0;
  uint32_t _dateLastBattleTimeStamp = 0;
  int32_t _eState = 0;
  // Signed, while _ui32OwnerClanunique is unsigned. Comparing them converts this one to unsigned,
  // so -1 would equal 4,294,967,295; cast deliberately.
  int32_t i32BeforeClanUnique = 0;
};

// The padding members take up room between the real fields, and removing one shifts what follows.
// Each name of size 21 with its filler of size 3 comes to 24.
struct stDeclareInfo {
  uint32_t _ui32Clanunique = 0;
  int32_t _i32Padding = 0;
  stMunpaSymbolInfo _stSimbolIndex;
  int64_t _i64DeclareCost = 0;
  Line16<21> _wcMasterName;
  Str16<3> _wcPaddingMaster;
  Line16<21> _wcClanName;
  Str16<3> _wcPaddingClan;
};

// Has no fields, so the id is the whole request and it cannot name a castle. The reply says which
// one it describes through _iCastleIndex.
struct CP_CastleInfo : Packet<PROTOCOL::CM_CASTLE_INFO> {};

struct SP_CastleInfo : Packet<PROTOCOL::SM_CASTLE_INFO> {
  int32_t iResult = 0;
  CastleInfo_4725kD _CastleInfo;
  int32_t _i32Padding = 0;
  int32_t _i32GuildGold = 0;
  int64_t _i64GuildMoney = 0;
  int32_t _i32CastleEnterType = 0;
};

struct CP_CastleChallengeInfo : Packet<PROTOCOL::CM_CASTLE_CHALLENGE_LIST> {
  int32_t iCastleID = 0;
};

struct SP_CastleChallengeInfo : Packet<PROTOCOL::SM_CASTLE_CHALLENGE_LIST> {
  int32_t iResult = 0;
  int32_t iCastleID = 0;
  // No count is declared beside these ten slots, so a reader must tell used entries from unused
  // ones by content. A default entry has rank 0 and uMUnique 0.
  Array<CastleChallengeInfo, 10> m_CastleChallengeInfoList;
  // One record in spite of the plural name. It lies outside the ten slots, so a loop over the
  // array does not visit it.
  CastleChallengeInfo myCastleChallengeInfoList;
};

// Nothing in the declaration fixes what the value fields mean. Look at the code that handles each
// _i32Type before giving one a new use.
struct CP_CastleProcess : Packet<PROTOCOL::CM_CASTLE_PROCESS> {
  int32_t _i32Type = 0;
  int32_t _i32CastleIndex = 0;
  int32_t padding = 0;
  int64_t _i64Value1 = 0;
  int32_t _i32Value2 = 0;
  // Unsigned despite its prefix, while the field of the same name in SP_CastleProcess is signed.
  // Above 2,147,483,647 the same bits read differently: 4,000,000,000 here is -294,967,296 there.
  uint32_t _i32Value3 = 0;
};

struct SP_CastleProcess : Packet<PROTOCOL::SM_CASTLE_PROCESS> {
  int32_t _i32Type = 0;
  int32_t _i32Result = 0;
  int32_t _i32CastleIndex = 0;
  int64_t _i64Value1 = 0;
  int32_t _i32Value2 = 0;
  int32_t _i32Value3 = 0;
  int32_t _i32Value4 = 0;
  int32_t _i32Value5 = 0;
};

struct CP_CastleUpgradeInfo : Packet<PROTOCOL::CM_CASTLE_MANAGE_INFO> {
  int32_t iCastleID = 0;
};

struct SP_CastleUpgradeInfo : Packet<PROTOCOL::SM_CASTLE_MANAGE_INFO> {
  int32_t iResult = 0;
  int32_t iCastleID = 0;
  Array<int32_t, 10> iCastleUpgrade;
};

struct CP_MercenaryList : Packet<PROTOCOL::CM_CASTLE_MERCENARY_LIST> {
  int32_t iCastleID = 0;
};

struct SP_MercenaryList : Packet<PROTOCOL::SM_CASTLE_MERCENARY_LIST> {
  int32_t iResult = 0;
  int32_t iCastleID = 0;
  int32_t iBounty_Dia = 0;
  int32_t iBounty_Coin = 0;
  Array<MercenaryList, 150> m_MercenaryList;
};

struct CP_MercenaryRecruitList : Packet<PROTOCOL::CM_CASTLE_MERCENARY_RECRUIT_LIST> {};

struct SP_MercenaryRecruitList : Packet<PROTOCOL::SM_CASTLE_MERCENARY_RECRUIT_LIST> {
  int32_t iResult = 0;
  Array<MercenaryRecruitList, 4> m_MercenaryRecruitList;
};

struct CP_MercenaryRewardList : Packet<PROTOCOL::CM_CASTLE_MERCENARY_REWARD_LIST> {
  int32_t iCastleID = 0;
};

// Carries the data of SP_MercenaryList in another order: the bounties follow the array here and
// precede it there, so one packet cannot be read with the layout of the other.
struct SP_MercenaryRewardList : Packet<PROTOCOL::SM_CASTLE_MERCENARY_REWARD_LIST> {
  int32_t iResult = 0;
  int32_t iCastleID = 0;
  Array<MercenaryList, 150> m_MercenaryRewardList;
  int32_t iBounty_Dia = 0;
  int32_t iBounty_Coin = 0;
  int32_t iMyReard = 0;
};

struct SP_CastleSchedules : Packet<PROTOCOL::SM_CASTLE_SCHEDULES> {
  uint32_t uVar = 0;
  uint32_t uVarT = 0;
};

// Has its own id, apart from the empty CP_CastleInfo, and names its castle and a type. A handler
// for one does not serve the other.
struct CP_Request_CastleInfo : Packet<PROTOCOL::CM_REQUEST_CASTLE_INFO> {
  int32_t iCastleIndex = 0;
  int32_t iType = 0;
};

// Current and cumulative amounts lie in four separate arrays. One index can serve all of them only
// while their lengths stay equal at 4.
struct SP_Reply_CastleTax : Packet<PROTOCOL::SM_REPLY_CASTLE_TAX> {
  Array<int32_t, 4> iDia;
  Array<int32_t, 4> iGold;
  Array<int32_t, 4> iCumulativeDia;
  Array<int32_t, 4> iCumulativeGold;
};

struct SP_WorldCastle_Schedule : Packet<PROTOCOL::SM_WORLDCASTLE_SCHEDULES> {
  int32_t iCastleNum = 0;
  int32_t iStep = 0;
  uint32_t uDetail = 0;
  uint32_t uVarTEnd = 0;
};

struct SP_WorldCastleInfo : Packet<PROTOCOL::SM_WORLDCASTLE_INFO> {
  CastleInfo worldCastleInfo;
};

struct SP_WorldTower_Info : Packet<PROTOCOL::SM_WORLDTOWER_INFO> {
  Array<uint32_t, 3> uInfo;
};

struct CP_Mercenary_RequestList : Packet<PROTOCOL::CM_MERCENARY_REQUESTLIST> {
  int32_t iCastleID = 0;
};

struct SP_Mercenary_RequestList : Packet<PROTOCOL::SM_MERCENARY_REQUESTLIST> {
  int32_t iCastleID = 0;
  Array<MercenaryRequest, 50> m_MercenaryRequestList;
};

struct CP_Tax : Packet<PROTOCOL::CM_TAX> {};

struct SP_Tax : Packet<PROTOCOL::SM_TAX> {
  uint32_t uiTax = 0;
};

struct CP_Castle_Tax_UI : Packet<PROTOCOL::CM_CASTLE_TAX_UI> {};

struct SP_Castle_Tax_UI : Packet<PROTOCOL::SM_CASTLE_TAX_UI> {
  int32_t _i32Owner = 0;
  int32_t _i32TradingTax = 0;
  int32_t _i32RegionTax = 0;
  // This and the next field are 64-bit in spite of their prefix. Copying them into an int32_t
  // loses any amount above 2,147,483,647.
  int64_t _i32UsableGoldTax = 0;
  int64_t _i32UsableMoneyTax = 0;
  int64_t _i64DefenceRewardGold = 0;
  int64_t _i64DefenceRewardMoney = 0;
  int32_t _i32GuildMembers = 0;
};

struct SP_CASTLE_UICON : Packet<PROTOCOL::SM_CASTLE_UICON> {
  int32_t iCastleType = 0;
  uint32_t ui32_StateRemainInSec = 0;
  Line16<21> _strGuildName;
};

struct SP_CASTLE_LIVE : Packet<PROTOCOL::SM_CASTLE_LIVE> {
  int32_t _i32RemainSec = 0;
  uint32_t _ui32GateAndTowerHpPer = 0;
  uint32_t _ui32SinmulHpPer = 0;
  // The four names are separate members, not an Array, so they cannot be indexed; code that treats
  // them alike has to name each one.
  Line16<21> _wcSinmulCharacterName_1;
  Line16<21> _wcSinmulCharacterName_2;
  Line16<21> _wcSinmulCharacterName_3;
  Line16<21> _wcSinmulCharacterName_4;
};

struct SP_CASTLE_ALLIANCE_LIST : Packet<PROTOCOL::SM_CASTLE_ALLIANCE_LIST> {
  Array<CastleAllianceInfo, 20> _stCastleAllanceInfo;
};

struct SP_CASTLE_DECLARE_INFO : Packet<PROTOCOL::SM_CASTLE_DECLARE_INFO> {
  uint32_t _ui32BangPaUnique = 0;
  // A whole stMunpaSymbolInfo although the prefix suggests a number, so it cannot be handed on as
  // a plain index.
  stMunpaSymbolInfo _i32SymbolsIndex;
  int32_t _ipadding = 0;
  int32_t _i32TradeTax = 0;
  int32_t _i32RegionTax = 0;
  int32_t _i32TraningTax = 0;
  int32_t _i32Disposition = 0;
  int64_t _i64DeclareCost = 0;
  Line16<21> _stMasterName;
  Line16<21> _stGuildName;
};

struct CP_CastleInfo_Declare_Info : Packet<PROTOCOL::CM_CASTLE_DECLARE_INFO> {
  int32_t _i32CastleIndex = 0;
};

struct SP_CASTLE_ALLIANCE_DETAIL : Packet<PROTOCOL::SM_CASTLE_ALLIANCE_DETAIL> {
  uint32_t _ui32GuildUnique = 0;
  Array<CastleAllianceMember, 50> MunpaMemberList;
};

struct SP_CASTLE_SINMUL_BROADCAST : Packet<PROTOCOL::SM_CASTLE_SINMUL_BROADCAST> {
  uint32_t _ui32Type = 0;
  Line16<21> _strCharName_1;
  Line16<21> _strCharName_2;
};

struct CP_CASTLE_WORLDMAPINFO : Packet<PROTOCOL::CM_CASTLE_WORLDMAPINFO> {};

struct SP_CASTLE_WORLDMAPINFO : Packet<PROTOCOL::SM_CASTLE_WORLDMAPINFO> {
  int32_t iMapIndex = 0;
  uint32_t ui32CastleGate = 0;
  uint32_t ui32CastleSinmul = 0;
  uint32_t _ui32WarpLimitTick = 0;
  Array<SinmulBuffInfo, 4> SinmulBuffInfos;
};

struct SP_CASTLE_WORLDMAP_POS : Packet<PROTOCOL::SM_CASTLE_WORLDMAP_POS> {
  uint32_t Unique = 0;
  uint32_t _poition = 0;
  uint32_t _mapIndex = 0;
};

// The type name says WORLDMAPINFO_POS but the id is CM_CASTLE_WORLDMAP_POS, and the matching reply
// is SP_CASTLE_WORLDMAP_POS. The key is signed here and unsigned in the reply.
struct CP_CASTLE_WORLDMAPINFO_POS : Packet<PROTOCOL::CM_CASTLE_WORLDMAP_POS> {
  int32_t i32_Unique = 0;
};

struct SP_CASTLE_TIMER : Packet<PROTOCOL::SM_CASTLE_TIMER> {
  uint32_t ui32_EndTime = 0;
  Line16<21> strGuildName;
  stMunpaSymbolInfo i32Symbols;
  uint32_t ui32_MaxEndTime = 0;
};

struct CP_CASTLE_ENTER : Packet<PROTOCOL::CM_CASTLE_ENTER> {};

struct SP_CASTLE_ENTER : Packet<PROTOCOL::SM_CASTLE_ENTER> {
  int32_t _i32Result = 0;
};

struct CP_CASTLE_BOSS_INFO : Packet<PROTOCOL::CM_CASTLE_BOSS_INFO> {};

struct SP_CASTLE_BOSS_INFO : Packet<PROTOCOL::SM_CASTLE_BOSS_INFO> {
  Array<BangpaCastleBossInfo, 4> bangpaCastleBossInfos;
};

struct CP_VOVADU_CASTLE_INFO : Packet<PROTOCOL::CM_VOVADU_CASTLE_INFO> {
  int32_t i32CastleIndex = 0;
};

// Five time stamps of one type stand side by side, so a swapped pair compiles silently; fill them
// by name. The tariffs are 32-bit while the balances are 64-bit, so sums belong in int64_t.
struct SP_VOVADU_CASTLE_INFO : Packet<PROTOCOL::SM_VOVADU_CASTLE_INFO> {
  int32_t i32Result = 0;
  uint32_t ui32BattleStartTimeStmap = 0;
  uint32_t ui32BattleEndTimeStmap = 0;
  uint32_t ui32DeclareEndTimeStmap = 0;
  uint32_t ui32BattleReadyTimeStmap = 0;
  uint32_t ui32TariffEndTimeStmap = 0;
  int32_t i32CastleDiaTariff = 0;
  int32_t i32CastleYepjeonTariff = 0;
  int32_t i32CastleBattleType = 0;
  int64_t i64CastleDiaBalance = 0;
  int64_t i64CastleYepjeonBalance = 0;
  stCastleSaveInfo stSaveData;
};

struct CP_VOVADU_CASTLE_DECLARE_LIST : Packet<PROTOCOL::CM_VOVADU_CASTLE_DECLARE_LIST> {
  int32_t i32CastleIndex = 0;
  int32_t I32UIType = 0;
};

struct SP_VOVADU_CASTLE_DECLARE_LIST : Packet<PROTOCOL::SM_VOVADU_CASTLE_DECLARE_LIST> {
  Bool32 bEnd;
  // The leading :: is needed because the member has the same name as its type. Without it the name
  // would change its meaning inside the struct, which compilers may reject.
  Array<::stDeclareInfo, 10> stDeclareInfo;
};

struct CP_VOVADU_CASTLE_DECLARE_UI : Packet<PROTOCOL::CM_VOVADU_CASTLE_DECLARE_UI> {
  int32_t i32CastleIndex = 0;
};

struct SP_VOVADU_CASTLE_DECLARE_UI : Packet<PROTOCOL::SM_VOVADU_CASTLE_DECLARE_UI> {
  int32_t i32CurretDeclareCnt = 0;
  int32_t i32MaxDeclareCnt = 0;
  int32_t i32Result = 0;
};

struct CP_VOVADU_CASTLE_DECLARE : Packet<PROTOCOL::CM_VOVADU_CASTLE_DECLARE> {
  int32_t i32CastleIndex = 0;
  // Only 32 bits, while _i64DeclareCost in stDeclareInfo has 64. A cost above 2,147,483,647 can be
  // listed there but does not fit this request, so check the range before narrowing.
  int32_t i32DeclareCost = 0;
};

struct SP_VOVADU_CASTLE_DECLARE : Packet<PROTOCOL::SM_VOVADU_CASTLE_DECLARE> {
  int32_t i32Result = 0;
  int64_t i64MunpaCoin = 0;
};

struct CP_VOVADU_CASTLE_BATTLEMAP : Packet<PROTOCOL::CM_VOVADU_CASTLE_BATTLEMAP> {
  int32_t i32CastleIndex = 0;
  int32_t i32Type = 0;
  int32_t i32WarpIndex = 0;
};

// Type comes before castle index here and after it in the request. Both are int32_t, so copying by
// position would exchange them without an error.
struct SP_VOVADU_CASTLE_BATTLEMAP : Packet<PROTOCOL::SM_VOVADU_CASTLE_BATTLEMAP> {
  int32_t i32Result = 0;
  int32_t i32Type = 0;
  int32_t i32CastleIndex = 0;
  uint32_t ui32BattleStartTimeStmap = 0;
  uint32_t ui32BattleEndTimeStmap = 0;
  int32_t i32CastWarpCoolTime = 0;
  uint32_t ui32CastleTopDestroyTime = 0;
  Array<int32_t, 4> byDoorNpcHPpercent;
};

struct SP_VOVADU_MESSAGE_BROADCAST : Packet<PROTOCOL::SM_VOVADU_MESSAGE_BROADCAST> {
  int32_t i32CastleIndex = 0;
  int32_t i32Type = 0;
  uint32_t ui32BattleEndTimeStmap = 0;
  Line16<21> _wcOwnerClanName;
};

struct CP_MUNPA_CASTLE_INFO : Packet<PROTOCOL::CM_MUNPA_CASTLE_INFO> {};

// Shares many field names with SP_VOVADU_CASTLE_INFO, but the balances come before the tariffs
// here and there is no result field. Copy between the two by name, not as a block.
struct SP_MUNPA_CASTLE_INFO : Packet<PROTOCOL::SM_MUNPA_CASTLE_INFO> {
  uint32_t ui32BattleStartTimeStmap = 0;
  int64_t i64CastleDiaBalance = 0;
  int64_t i64CastleYepjeonBalance = 0;
  int32_t i32CastleDiaTariff = 0;
  int32_t i32CastleYepjeonTariff = 0;
  int32_t i32TempCastleDiaTariff = 0;
  int32_t i32TempCastleYepjeonTariff = 0;
  int64_t i64UseDiaBalance = 0;
  int64_t i64UseYepjeonBalance = 0;
  stCastleSaveInfo stSaveData;
};

struct CP_MUNPA_SETTING_CASTLE_TARIFF : Packet<PROTOCOL::CM_MUNPA_SETTING_CASTLE_TARIFF> {
  int32_t i32CastleIndex = 0;
  int32_t i32Type = 0;
  int32_t i32Value = 0;
};

// Returns the result alone, without castle, type or value, so the sender must remember which
// setting it asked for.
struct SP_MUNPA_SETTING_CASTLE_TARIFF : Packet<PROTOCOL::SM_MUNPA_SETTING_CASTLE_TARIFF> {
  int32_t i32Reuslt = 0;
};

struct CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION : Packet<PROTOCOL::CM_MUNPA_CASTLE_TARIFF_DISTRIBUTION> {
  int32_t i32CastleIndex = 0;
  int32_t i32Type = 0;
};

struct SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION : Packet<PROTOCOL::SM_MUNPA_CASTLE_TARIFF_DISTRIBUTION> {
  int32_t i32Reuslt = 0;
};

// Repeats just the door array of SP_VOVADU_CASTLE_BATTLEMAP, so health can be refreshed without
// the rest. The slots must have the same order in both, and the receiver must already know the
// castle, since no index is carried.
struct SP_VOVADU_CASTLE_NPC_HP_BROADCAST : Packet<PROTOCOL::SM_VOVADU_CASTLE_NPC_HP_BROADCAST> {
  Array<int32_t, 4> byDoorNpcHPpercent;
};

struct SP_VOVADU_CASTLE_BATTLE_END : Packet<PROTOCOL::SM_VOVADU_CASTLE_BATTLE_END> {
  int32_t i32CastleBattleRanking = 0;
  int32_t i32CastleIndex = 0;
  Line16<21> _wcOwnerClanName;
  Line16<21> _wcOwnerCharName;
};

struct CP_MUNPA_CASTLE_RAID_DUNGEON_START : Packet<PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_START> {
  int32_t i32DungeonIndex = 0;
};

struct SP_MUNPA_CASTLE_RAID_DUNGEON_START : Packet<PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_START> {
  int32_t i32Reuslt = 0;
  int32_t i32DungeonIndex = 0;
};

struct CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER : Packet<PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_ENTER> {
  int32_t i32DungeonIndex = 0;
  int32_t i32DungeonFloor = 0;
  int32_t i32Type = 0;
};

// Puts the result in front and then repeats the three request fields in the same order, so a reply
// can be matched with its request by content.
struct SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER : Packet<PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_ENTER> {
  int32_t i32Reuslt = 0;
  int32_t i32DungeonIndex = 0;
  int32_t i32DungeonFloor = 0;
  int32_t i32Type = 0;
};

struct CP_MUNPA_CASTLE_RAID_DUNGEON_INFO : Packet<PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_INFO> {
  int32_t i32DungeonIndex = 0;
};

struct SP_MUNPA_CASTLE_RAID_DUNGEON_INFO : Packet<PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_INFO> {
  int32_t i32Reuslt = 0;
  int32_t i32DungeonIndex = 0;
  int32_t _i32OpenCount = 0;
  int32_t _i32ButtonType = 0;
  uint32_t _ui32DungeonTimeSec = 0;
  int32_t _i32OpenType = 0;
};

// Carries the time field of SP_MUNPA_CASTLE_RAID_DUNGEON_INFO alone. It names no dungeon, so it
// can be applied only to the one the receiver already tracks.
struct SP_MUNPA_CASTLERAID_DUNGEON_TIME : Packet<PROTOCOL::SM_MUNPA_CASTLERAID_DUNGEON_TIME> {
  uint32_t _ui32DungeonTimeSec = 0;
};

struct SP_VOVADU_MESSAGE_BUFF_NPC_KILL_BROADCAST : Packet<PROTOCOL::SM_VOVADU_MESSAGE_BUFF_NPC_KILL_BROADCAST> {
  int32_t i32Type = 0;
  int32_t i32NpcIndex = 0;
  Line16<21> _wcOwnerClanName;
};

struct SP_VOVADU_MESSAGE_CASTLE_RANK_BROADCAST : Packet<PROTOCOL::SM_VOVADU_MESSAGE_CASTLE_RANK_BROADCAST> {
  int32_t i32CurrentMasterMunpa = 0;
  Array<stCastleRankInfo, 8> CastleRankInfo;
};
