// What the older screen of the castles asks beside: who wants the castle, and who fights for either side.
#include "net/packets/Castles.h"

#include "sandbox/game/castle/Siege.h"

namespace sandbox {
namespace {
const OnRequest challengers(+[](Player& player, const CP_CastleChallengeInfo& asked) {
  SP_CastleChallengeInfo reply{.iCastleID = asked.iCastleID};
  std::vector<std::pair<int64_t, Number>> ranked;
  if (asked.iCastleID == Castle::number)
    for (const auto& [unique, coins] : castleOf(*player.world).declared) ranked.emplace_back(coins, unique);
  std::sort(ranked.rbegin(), ranked.rend());
  int rank = 0;
  for (const auto& [coins, unique] : ranked) {
    const Guild* const who = guild(*player.world, unique);
    if (!who) continue;
    const CastleChallengeInfo line{.iRank = ++rank,
                                   .m_MunpaSimpleInfo = {.uMUnique = unique,
                                                         .strName = who->name,
                                                         .strMasterName = who->master() ? who->master()->name : "",
                                                         .iMarkIDX = who->mark._i32SymbolIndex},
                                   .iMunpaMemberCnt = int(who->members.size()),
                                   .iMunpaExp = who->exp,
                                   .iChallengeDeposit_Coin = int(std::min<int64_t>(coins, INT32_MAX))};
    if (size_t(rank) <= reply.m_CastleChallengeInfoList.size())
      reply.m_CastleChallengeInfoList[size_t(rank) - 1] = line;
    if (guildOf(player) == who) reply.myCastleChallengeInfoList = line;
  }
  player.send(reply);
});
// Here nobody raises any.
const OnRequest corps(+[](Player& player, const CP_MercenaryList& asked) {
  constexpr int none = 1;
  player.send(SP_MercenaryList{.iResult = none, .iCastleID = asked.iCastleID});
});
const OnRequest volunteers(+[](Player& player, const CP_Mercenary_RequestList& asked) {
  player.send(SP_Mercenary_RequestList{.iCastleID = asked.iCastleID});
});
const OnRequest recruiting(+[](Player& player, const CP_MercenaryRecruitList&) {
  player.send(SP_MercenaryRecruitList{});
});
const OnRequest rewards(+[](Player& player, const CP_MercenaryRewardList& asked) {
  player.send(SP_MercenaryRewardList{.iCastleID = asked.iCastleID});
});
}  // namespace
}  // namespace sandbox
