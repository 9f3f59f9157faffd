#pragma once
// Player against player: kills, losses, revenge, villains, camps and rankings.
#include "net/packets/Shared.h"

struct KillingBookRecord_New {
  uint32_t _ui32DetailInfo = 0;
  uint32_t _ui32TimeStamp = 0;
  Line16<21> m_TargetName;
  Line16<21> m_TargetMunpaName;
  int32_t _i32Point = 0;
  CharId _ui32Unique;
  int32_t _i32MunpaIndex = 0;
  int32_t _i32TargetMunpaIndex = 0;
  stMunpaSymbolInfo _stMunpaSimbolInfo;
  stMunpaSymbolInfo _stTargetMunpaSimbolInfo;
};

struct RestoreExp {
  int64_t iLossExp = 0;
  int32_t iLossExpType = 0;
  uint32_t iLimitTime = 0;
  int32_t iCashCost = 0;
  int32_t iCoinCost = 0;
  uint32_t uUid = 0;
};

struct RestoreItem {
  ItemInfo_New ItemInfo;
  uint32_t limitTime = 0;
  int32_t CashCost = 0;
  int32_t CoinCost = 0;
  uint32_t dwItemLimitSecond = 0;
};

struct stCampRankerBangpaInfo {
  Line16<21> strName;
  Line16<21> strMasterName;
  int32_t iContribution = 0;
  uint32_t ui32_GuildUnique = 0;
};

struct stCampRankerInfo {
  int32_t iPcIndex = 0;
  int32_t iGrade = 0;
  int32_t iTitleIndex = 0;
  Line16<21> strName;
  int32_t iContribution = 0;
};

struct stCampRankInfoRealTime {
  int32_t iRank = 0;
  int32_t iChangeValue = 0;
  int32_t iJob = 0;
  Line16<21> strName;
  int32_t iDisPosition = 0;
  Line16<21> strBangpaName;
  int32_t iCampGrade = 0;
  int32_t iContribution = 0;
};

struct stHaksalPlayerInfo {
  CharId _ui32Unique;
  uint32_t _ui32Position = 0;
  Line16<21> _wcName;
};

struct stMyCampInfo {
  Line16<21> strLordName;
  int32_t iMyGrade = 0;
  int32_t iMyRank = 0;
  int32_t iMyContribution = 0;
  int32_t iDisPosition = 0;
};

struct stRankingInfo {
  int32_t i32rank = 0;
  int32_t _i32lastrank = 0;
  CharId dwcharunique;
  Line16<21> _wUserName;
  uint8_t m_byJob = 0;
  uint32_t dwGuildunique = 0;
  Line16<21> _wGuildName;
  int32_t _i32score = 0;
  int32_t _i32lastscore = 0;
};

struct stServerHaksalPlayerInfo {
  CharId _ui32CharUnique;
  uint32_t _ui32Detail = 0;
  uint32_t _ui32KillDeath = 0;
  Line16<21> _wcName;
  Line16<21> _wcGuildName;
  uint32_t _ui32LastLoginTime = 0;
  uint32_t _ui32ExpectReward = 0;
};

struct stVillainInfo_Client {
  CharId _dwCharunique;
  uint32_t _ui32MunpaUnique = 0;
  int32_t _i32JobCode = 0;
  stMunpaSymbolInfo _stMunpaSimbolinfo;
  Line16<21> _wUserNickName;
  Line16<21> _wMunpaName;
  uint32_t _dwLastLoginTimeStamp = 0;
  Bool32 _bIsPlay;
};

struct SP_PcKill : Packet<PROTOCOL::SM_PCKILL> {
  int32_t iKillCnt = 0;
  int32_t iTendency = 0;
};

struct SP_DeadInfos : Packet<PROTOCOL::SM_DEADINFO> {
  FieldId uKillUnique;
  Line16<16> strKillMsg;
  uint32_t uDeadTime = 0;
  int32_t iLossExp = 0;
  Array<RestoreItem, 5> restoreItem;
  int32_t iLossPkPoint = 0;
  int32_t iPkPoint = 0;
  int32_t iLossExpType = 0;
  int32_t iPaddingBeat = 0;
};

struct CP_RestoreInfo : Packet<PROTOCOL::CM_RESTOREINFO> {};

struct SP_RestoreInfo : Packet<PROTOCOL::SM_RESTOREINFO> {
  int32_t iFreeRestoreExpCnt = 0;
  int32_t i32AddFreeRestoreCnt = 0;
  int32_t i32Padding = 0;
  Array<RestoreItem, 5> restoreItem;
  Array<RestoreExp, 5> restoreExp;
};

struct CP_Restore : Packet<PROTOCOL::CM_RESTORE> {
  int32_t iType = 0;
  uint64_t u64ItemUnique = 0;
  Bool32 bRuby;
  int32_t padding = 0;
};

struct SP_Restore : Packet<PROTOCOL::SM_RESTORE> {
  int32_t iResult = 0;
  int32_t iType = 0;
  uint64_t u64ItemUnique = 0;
  int32_t iFreeRestoreExpCnt = 0;
  int32_t i32ResultAddRestoreCnt = 0;
};

struct CP_Resurrection : Packet<PROTOCOL::CM_RESURRECTION> {
  int32_t iType = 0;
};

struct SP_Resurrection : Packet<PROTOCOL::SM_RESURRECTION> {};

struct CP_KillingBook_List : Packet<PROTOCOL::CM_KILLINGBOOK_LIST> {
  uint32_t i32Page = 0;
};

struct SP_KillingBook_List : Packet<PROTOCOL::SM_KILLINGBOOK_LIST> {
  Array<KillingBookRecord_New, 50> m_KillingBookList;
  uint32_t m_dwMsgOnOff = 0;
  Line16<16> strWinMsg;
  Line16<16> strLoseMsg;
  Line16<16> strMonkeyMsg;
  uint32_t i32CurrentPage = 0;
  uint32_t i32PageEnd = 0;
};

struct CP_KillingBook_Msg : Packet<PROTOCOL::CM_KILLING_MSG> {
  uint32_t m_dwMsgOnOff = 0;
  Line16<16> strWinMsg;
  Line16<16> strLoseMsg;
  Line16<16> strMonkeyMsg;
};

struct SP_KillingBook_Msg : Packet<PROTOCOL::SM_KILLING_MSG> {
  int32_t iResult = 0;
};

struct CP_Revenge : Packet<PROTOCOL::CM_REVENGE> {
  int32_t _i32Type = 0;
  uint32_t _ui32RecordTimestamp = 0;
  CharId _ui32RecordCharUnique;
};

struct SP_Revenge : Packet<PROTOCOL::SM_REVENGE> {
  int32_t iResult = 0;
};

struct CP_MAP_HAKSALLIST : Packet<PROTOCOL::CM_MAP_HAKSALLIST> {
  int32_t _i32MapIndex = 0;
};

struct SP_MAP_HAKSALLIST : Packet<PROTOCOL::SM_MAP_HAKSALLIST> {
  int32_t _32Page = 0;
  Array<stHaksalPlayerInfo, 10> _stHaksalPlayerInfo;
};

struct CP_PK_MODE : Packet<PROTOCOL::CM_PK_MODE> {
  int32_t i32Mode = 0;
};

struct SP_MY_PK_LIMIT_APPEAR : Packet<PROTOCOL::SM_MY_PK_LIMIT_APPEAR> {
  uint32_t _ui32LimitTick = 0;
};

struct CP_WORLD_HAKSALLIST : Packet<PROTOCOL::CM_WORLD_HAKSALLIST> {
  int32_t _i32Page = 0;
};

struct SP_WORLD_HAKSALLIST : Packet<PROTOCOL::SM_WORLD_HAKSALLIST> {
  int32_t _32Page = 0;
  Array<stServerHaksalPlayerInfo, 10> _stHaksalPlayerInfo;
};

struct SP_MY_PK_GRACE_APPEAR : Packet<PROTOCOL::SM_MY_PK_GRACE_APPEAR> {
  uint32_t _i32PKGraceInfo = 0;
  uint32_t _i32PKGradeGrace = 0;
};

struct CP_MAP_KWANGSAL_WARP : Packet<PROTOCOL::CM_MAP_KWANGSAL_WARP> {
  CharId _i32TargetUnique;
};

struct SP_MAP_KWANGSAL_WARP : Packet<PROTOCOL::SM_MAP_KWANGSAL_WARP> {
  int32_t _32Result = 0;
};

struct CP_CAMP_IFNO : Packet<PROTOCOL::CM_CAMP_IFNO> {
  int32_t iPageType = 0;
};

struct SP_CAMP_INFO : Packet<PROTOCOL::SM_CAMP_IFNO> {
  int32_t iType = 0;
  Array<stCampRankInfoRealTime, 100> _stRanking;
  stCampRankInfoRealTime _stMyRanking;
};

struct CP_CAMP_LAST_INFO : Packet<PROTOCOL::CM_CAMP_LAST_INFO> {
  int32_t iType = 0;
};

struct SP_CAMP_LAST_INFO : Packet<PROTOCOL::SM_CAMP_LAST_INFO> {
  stMyCampInfo _stCampInfo;
  Array<stCampRankerInfo, 10> _stRankers;
  Array<stCampRankerBangpaInfo, 9> _stJeongpaRankerBangpas;
  Array<stCampRankerBangpaInfo, 9> _stSapaRankerBangpas;
  uint32_t _ui32InitTimestamp = 0;
};

struct SP_CAMP_NOTICE_INFO : Packet<PROTOCOL::SM_CAMP_NOTICE_INFO> {
  Str16<100> strNotice;
};

struct SP_CAMP_INFO_CHANGE : Packet<PROTOCOL::SM_CAMP_INFO_CHANGE> {
  int32_t iType = 0;
};

struct CP_CAMP : Packet<PROTOCOL::CM_CAMP> {
  int32_t iType = 0;
  Str16<100> strNotice;
};

struct SP_CAMP : Packet<PROTOCOL::SM_CAMP> {
  int32_t iType = 0;
  int32_t iResult = 0;
};

struct SP_PK_POINT : Packet<PROTOCOL::SM_PK_POINT> {
  int32_t _i32_Pk_Point = 0;
};

struct SP_PKCool_Appear : Packet<PROTOCOL::SM_PKCOOL_APPEAR> {
  uint32_t _ui32TimeTick = 0;
  uint32_t _ui32OriginTimeTick = 0;
};

struct CP_RANKING : Packet<PROTOCOL::CM_RANKING> {
  int32_t _iType = 0;
};

struct SP_RANKING : Packet<PROTOCOL::SM_RANKING> {
  int32_t _iType = 0;
  stRankingInfo _myRank;
  Array<stRankingInfo, 100> _powerRankList;
};

struct CP_VILLAIN_RANK_LIST : Packet<PROTOCOL::CM_VILLAIN_RANK_LIST> {};

struct SP_VILLAIN_RANK_LIST : Packet<PROTOCOL::SM_VILLAIN_RANK_LIST> {
  int32_t _i32MyRank = 0;
  Array<stVillainInfo_Client, 100> _aVillainRankList;
};

struct SP_VILLAIN_APPEAR : Packet<PROTOCOL::SM_VILLAIN_APPEAR> {
  int32_t _i32Type = 0;
  FieldId _dwFieldUnique;
  Line16<21> _wUserNickName;
};

struct SP_VILLAIN_POINT_CHANGE : Packet<PROTOCOL::SM_VILLAIN_POINT_CHANGE> {
  int32_t _i32UpPoint = 0;
  int32_t _i32CurrentPoint = 0;
};

struct SP_VILLAIN_DEBUFF_INFO : Packet<PROTOCOL::SM_VILLAIN_DEBUFF_INFO> {
  int32_t _i32VillainDeBuffIndex = 0;
};

struct CP_VILLAIN_WARP : Packet<PROTOCOL::CM_VILLAIN_WARP> {
  CharId _dwCharunique;
};

struct SP_VILLAIN_WARP : Packet<PROTOCOL::SM_VILLAIN_WARP> {
  int32_t _i32Result = 0;
  CharId _dwCharunique;
};
