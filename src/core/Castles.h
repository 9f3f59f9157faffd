#pragma once
#include "core/Guild.h"
#include "engine/Precompiled.h"
#include "net/packets/Castles.h"

struct class_CastleInfo {
  int iCastleID = 0, iDefenseSucCnt = 0, iTaxRate = 0, iTaxRate_Tribute = 0;
  int iDistributableTax_Dia = 0, iAccumTax_Dia = 0, iDistributableTax_Coin = 0, iAccumTax_Coin = 0;
  int iMyMercenary = 0;
  class_MunpaSimpleInfo m_MunpaSimpleInfo, m_MunpaSimpleInfo_Challenge;  // who owns it, who challenges
  float fChallengeDataCheckTime = 0, fMercenaryDataCheckTime = 0;        // when the lists were asked for last
};
struct class_CastleChallengeInfo {
  int iRank = 0;
  class_MunpaSimpleInfo m_MunpaSimpleInfo;
  int iMunpaMemberCnt = 0, iMunpaExp = 0, iChallengeDeposit_Dia = 0, iChallengeDeposit_Coin = 0;
  int iOccupiedTerritoryCnt = 0;
};
struct class_MercenaryList {
  CharId uUnique;
  int iRank = 0, iLevel = 0, Job = 0;
  std::string strName;
  int iContribution = 0, iRewardDia = 0, iRewardCoin = 0;
};
struct class_MercenaryRecruitList {
  int iCastleID = 0;
  uint32_t uMunpaUnique = 0;
  int iMercenaryCnt = 0, iBounty_Dia = 0, iBounty_Coin = 0, iRequestMercenary = 0;
};
// A declaration of siege, with the taxes that it promises.
struct Declare_4725k {
  uint32_t _ui32DeclareUnique = 0;
  int _i32SymbolIndex = 0, _i32SymbolBgIndex = 0, _i32SymbolColor = 0, _i32SymbolBgColor = 0;
  int _i32TradeTax = 0, _i32RegionTax = 0, _i32TraningTax = 0, _i32Disposition = 0;
  int64_t _i64DeclareCost = 0;
  std::string _stMasterName, _stGuildName;
};
struct Alliance_4725k {
  uint32_t _ui32GuildUnique = 0;
  std::string _stGuildName, _stMasterName;
  int _i32Simbol = 0, _i32AllianceAleady = 0;
};
struct CastleRankingPoint {
  int i32Point = 0;
  uint32_t u32MunpaUnique = 0;
  std::string strClanName;
};

namespace GameMain {
// By castle.
extern State<OrderedMap<int, class_CastleInfo>> dic_Castle;
extern State<OrderedMap<int, OrderedMap<uint32_t, class_CastleChallengeInfo>>> dic_CastleChallenge;
extern State<OrderedMap<int, OrderedMap<int, int>>> dic_CastleUpgradeInfo;
extern State<OrderedMap<int, OrderedMap<int, class_MercenaryList>>> dic_Mercenary;
extern State<OrderedMap<int, OrderedMap<int, class_MercenaryList>>> dic_MercenaryReward;
extern State<OrderedMap<int, class_MercenaryRecruitList>> dic_MercenaryRecruit;

extern State<OrderedMap<uint32_t, Declare_4725k>> dic_DeclareInfo;
extern State<OrderedMap<uint32_t, Alliance_4725k>> dic_AllianceInfo;
extern State<int> MaxDeclareCnt;
extern State<int> curCastleIndex;        // the castle that is shown
extern State<uint32_t> curCastleUnique;  // the guild chosen as an ally
extern State<uint32_t> ui32_OwnerGuildUnique;
extern State<bool> signBoardCheck;
extern State<int> iWorldCastleBuff;

// Taxes in force.
extern State<int> iTax_Local, iTax_NpcShop;
extern State<int> iTax_Tranning, iTax_WorldExchange;
extern State<bool> bCampTimeRemain;  // the camps of the factions are open
}  // namespace GameMain

namespace NetworkProcess {
extern State<SP_MUNPA_CASTLE_INFO> MunpaCastleData;  // that of the player's guild; castle 0: it has none
}
namespace NetworkMain {
void Castle_Tax_UI();  // what is taken, and what can be shared out
void SendMunpaCastleInfo();
}  // namespace NetworkMain
