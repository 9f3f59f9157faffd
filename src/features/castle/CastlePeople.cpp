// Who challenges a castle, and the corps that fight for either side, as the server told them last.
#include "core/Castles.h"
#include "features/guild/GuildMessages.h"
#include "net/Handler.h"

namespace {
using net::Reply;

class_CastleChallengeInfo unpacked(const CastleChallengeInfo& one) {
  const MunpaSimpleInfo& guild = one.m_MunpaSimpleInfo;
  return {one.iRank,
          {guild.uMUnique, guild.strName, guild.strMasterName, guild.iMarkIDX},
          one.iMunpaMemberCnt,
          one.iMunpaExp,
          one.iChallengeDeposit_Dia,
          one.iChallengeDeposit_Coin,
          one.iOccupiedTerritoryCnt};
}
const net::Before challengersWords(+[](const SP_CastleChallengeInfo& list) {
  const auto note = [](const CastleChallengeInfo& one) {
    const MunpaSimpleInfo& guild = one.m_MunpaSimpleInfo;
    Log::log("{} / {} / {} / {} / {} / {} / {} / {} / {}", guild.uMUnique, guild.iMarkIDX, std::string(guild.strName),
             std::string(guild.strMasterName), one.iMunpaMemberCnt, one.iMunpaExp, one.iChallengeDeposit_Dia,
             one.iChallengeDeposit_Coin, one.iOccupiedTerritoryCnt);
  };
  Log::log("SM_CASTLE_CHALLENGE_LIST  : {}", list.iResult);
  for (const CastleChallengeInfo& one : list.m_CastleChallengeInfoList) note(one);
  note(list.myCastleChallengeInfoList);
});
const Reply challengers(+[](const SP_CastleChallengeInfo& list) {
  if (list.iResult != 0) return;
  auto& all = GameMain::dic_CastleChallenge[list.iCastleID];
  all.clear();
  for (const CastleChallengeInfo& one : list.m_CastleChallengeInfoList) {
    const uint32_t guild = one.m_MunpaSimpleInfo.uMUnique;
    if (guild == 0) continue;
    if (all.contains(guild)) {
      Log::error("CastleChallengeInfoResult ( duplicated munpa unique ) {}", guild);
      continue;
    }
    all.add(guild, unpacked(one));
  }
  const CastleChallengeInfo& mine = list.myCastleChallengeInfoList;
  const uint32_t guild = mine.m_MunpaSimpleInfo.uMUnique;
  if (mine.iRank != 0 && guild::mine() && !all.contains(guild)) all.add(guild, unpacked(mine));
});

const net::Before corpsWords(+[](const SP_MercenaryList& list) {
  Log::log("SM_CASTLE_MERCENARY_LIST  : {}", list.iResult);
});
const net::Before recruitsWords(+[](const SP_MercenaryRecruitList& list) {
  Log::log("SM_CASTLE_MERCENARY_RECRUIT_LIST  : {}", list.iResult);
});
const net::Before rewardsWords(+[](const SP_MercenaryRewardList& list) {
  Log::log("SM_CASTLE_MERCENARY_REWARD_LIST  : {}", list.iResult);
});
template <class List>
void keepCorps(OrderedMap<int, class_MercenaryList>& corps, const List& list) {
  corps.clear();
  int place = -1;
  for (const MercenaryList& one : list) {
    ++place;
    if (one.uUnique != 0)
      corps.add(place, {one.uUnique, place, one.iLevel, one.Job, one.strName, one.iContribution, one.iRewardDia,
                        one.iRewardCoin});
  }
}
const Reply corps(+[](const SP_MercenaryList& list) {
  if (list.iResult == 0) keepCorps(GameMain::dic_Mercenary[list.iCastleID], list.m_MercenaryList);
});
const Reply rewards(+[](const SP_MercenaryRewardList& list) {
  if (list.iResult == 0) keepCorps(GameMain::dic_MercenaryReward[list.iCastleID], list.m_MercenaryRewardList);
});
// By castle; the challenger's corps has a number of its own.
const Reply recruits(+[](const SP_MercenaryRecruitList& list) {
  constexpr int challengers = 1'000'000;
  if (list.iResult != 0) return;
  GameMain::dic_MercenaryRecruit.clear();
  for (const MercenaryRecruitList& one : list.m_MercenaryRecruitList) {
    const class_CastleInfo* castle = GameMain::dic_Castle.find(one.iCastleID);
    if (one.iCastleID == 0 || !castle) continue;
    const bool defends = one.uMunpaUnique == castle->m_MunpaSimpleInfo.uMUnique;
    if (!defends && one.uMunpaUnique != castle->m_MunpaSimpleInfo_Challenge.uMUnique) continue;
    const int key = one.iCastleID + (defends ? 0 : challengers);
    GameMain::dic_MercenaryRecruit.add(
        key, {key, one.uMunpaUnique, one.iMercenaryCnt, one.iBounty_Dia, one.iBounty_Coin, one.iRequestMercenary});
  }
});
}  // namespace
