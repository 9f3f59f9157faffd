// The contest of the guilds of all servers.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Session.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/mail/Mail.h"
#include "sandbox/game/party/Companions.h"

namespace sandbox {
namespace {
constexpr int contestTime = 1800, contestBoss = 1005, bossRests = 600;
std::string serverOf(const Player& player) {
  for (const Channel& one : player.world->channels)
    if (one.number == player.channel) return one.name;
  return {};
}
struct Score {
  std::string server;
  int points = 0;
};
using Scores = std::map<Number, Score>;
struct Contest {
  std::string server, guild, master;  // whose people killed the boss last
  int mark = 0;
  Number killers = 0;  // the same guild, while its week lasts
  double bossAt = 0;
  Scores scores, before;  // this week's, and the last one's
  uint32_t week = 0;
};
struct AddedTime {
  int seconds = 0;  // that he has paid for: they are his until he fights in them
};
int& addedTime(Player& player) { return player.me().own.of<AddedTime>().seconds; }
std::vector<WorldBangPa_Ranking> standings(World& world, const Scores& scores) {
  std::vector<WorldBangPa_Ranking> all{{0, "천하제일검", "개성1", "송악문", 900},
                                       {0, "달그림자", "전주2", "완산문", 640}};
  for (const auto& [unique, one] : scores)
    if (Character* const who = world.character(unique)) {
      const Guild* const guild = guildOf(world, *who);
      all.push_back({0, who->name, one.server, guild ? guild->name : "", one.points});
    }
  std::ranges::stable_sort(all, std::greater(), &WorldBangPa_Ranking::_i32Score);
  for (size_t i = 0; i < all.size(); ++i) all[i]._i32Rank = int(i) + 1;
  return all;
}
void endContest(World& world, Contest& its) {
  enum { OfGuild = 1, OfFirst };
  const auto reward = [&](Character* who, int whose) {
    for (const SampleRow& row : rowsOf("WorldBangpaRewardInfo")) {
      if (!who || row.number("type") != whose) continue;
      const std::vector<int> items = numbers(row, "items"), counts = numbers(row, "counts");
      for (size_t i = 0; i < items.size(); ++i)
        sendGift(world, *who, "문파 쟁탈전", "지난 쟁탈전의 보상입니다.", items[i], oneOf(counts, int(i)));
    }
  };
  its.before = std::exchange(its.scores, {});
  if (const Guild* const guild = sandbox::guild(world, std::exchange(its.killers, 0)))
    for (const auto& [unique, member] : guild->members) reward(world.character(unique), OfGuild);
  reward(world.named(standings(world, its.before).front()._strPlayerName), OfFirst);
}
void tellRanks(World& world);
Contest& contestOf(World& world) {
  Contest& its = world.own.of<Contest>();
  const uint32_t week = weekOf(today(world));
  if (std::exchange(its.week, week) != week) endContest(world, its), tellRanks(world);
  return its;
}
WorldBangPa_Ranking standingOf(Player& player) {  // rank 0: none yet
  for (const WorldBangPa_Ranking& one : standings(*player.world, contestOf(*player.world).scores))
    if (one._strPlayerName == player.me().name) return one;
  return {};
}
void tellRank(Player& player) {  // the first bears a title
  const int rank = standingOf(player)._i32Rank;
  player.send(SP_WORLDBANGPA_RANK_BUFF{._i32BuffRank = rank});
  player.send(SP_WORLDBANGPA_RANK_TITLE{._ui32FieldUnique = player.me().unique, ._i32BuffRank = rank});
}
void tellRanks(World& world) {  // whoever is overtaken bears it no more
  for (Player* const one : world.players)
    if (one->inWorld && one->current()) tellRank(*one);
}
const OnEntry hasRank(+[](Player& player) {
  if (standingOf(player)._i32Rank) tellRank(player);
});
void score(Player& player, int points) {
  Score& mine = contestOf(*player.world).scores[player.character];
  mine = {serverOf(player), mine.points + points};
  tellRanks(*player.world);
}

double contestLeft(Player& player, const Visit& visit) {
  return leftOf(player, visit, contestTime + addedTime(player));
}
void tellContestTime(Player& player, const Visit& visit) {
  player.send(SP_WORLDBANGPA_TIMEPROCESS{
      ._ui32BasicTime_EndStamp = player.world->time.stamp(leftOf(player, visit, contestTime)),
      ._ui32ChargeTime_EndStamp = player.world->time.stamp(contestLeft(player, visit))});
}
void untilContestEnds(Player& player, Visit& visit) {  // time may be added meanwhile
  const double left = contestLeft(player, visit);
  left > 0 ? during(player, left, untilContestEnds) : leave(player);
}
void watchBoss(Player& player, Visit& visit) {
  for (const Beast* const one : player.field->all<Beast>())
    if (one->kind.index == contestBoss)
      player.send(SP_WORLDBANGPA_BOSS_INFO{
          ._i32_BossIndex = contestBoss, ._i32_CurHP = std::max(0, one->hp), ._i32_MaxHP = one->kind.hp});
  if (visit.boss) during(player, 1, watchBoss);
}
void bringBoss(Player& player, Visit& visit) {
  visit.boss = contestBoss;
  sharedBoss(player, contestBoss).back = 0;  // it rests longer here
  player.send(SP_WORLDBANGPA_NOTICE_BOSSKILL{._i32Type = 1, ._i32BossIndex = contestBoss});
  watchBoss(player, visit);
}
void match(Character& rival, const Character& who) {
  if (std::exchange(rival.level, who.level) != who.level) rival.hp = maxHp(rival);
}
constexpr Visit::Rules contest{
    .arrives =
        [](Player& player, Visit& visit) {
          if (!visit.stage++) fillDungeon(player, 5);  // who has lost his line, or fallen, goes on
          ++visit.number;                              // and all that was to come is begun anew
          for (const auto& its : player.world->companions)
            if (its->map == visit.map) match(its->who, player.me());
          during(player, std::max(0.0, player.world->own.of<Contest>().bossAt - player.world->time.now()), bringBoss);
          tellContestTime(player, visit);
          untilContestEnds(player, visit);
        },
    .kills =
        [](Player& player, Visit& visit, int beast) {
          constexpr int forBoss = 500, forOthers = 10;
          score(player, beast == contestBoss ? forBoss : forOthers);
          if (beast != contestBoss || !visit.boss) return;  // a partner has told it
          Contest& all = contestOf(*player.world);
          all.bossAt = player.world->time.now() + bossRests;
          const Guild* const its = guildOf(player);
          if (its) {
            all.server = serverOf(player);
            all.killers = its->unique;
            all.guild = its->name;
            all.master = its->master() ? its->master()->name : "";
            all.mark = its->mark._i32SymbolIndex;
          }
          for (Player* const one : player.field->players()) {
            if (visitOf(*one).rules != visit.rules) continue;
            visitOf(*one).boss = 0;
            during(*one, bossRests, bringBoss);
            if (its)
              one->send(SP_WORLDBANGPA_NOTICE_BOSSKILL{._i32Type = 2,
                                                       ._i32BossIndex = contestBoss,
                                                       ._strBossKill_PlayerName = player.me().name,
                                                       ._strBossKill_ServerName = all.server,
                                                       ._strBossKill_BangpaName = its->name});
          }
        },
    .leaves =
        [](Player& player, Visit& visit) {
          const int past = int(player.world->time.now() - visit.since) - contestTime;
          int& added = addedTime(player);
          added -= std::clamp(past, 0, added);
        }};
const OnDeed beatsSomebody(+[](Player& player, GoalType deed, int, int) {
  constexpr int points = 50;
  if (deed != GoalType::PlayerKill || visitOf(player).rules != &contest) return;
  player.send(SP_WORLDBANGPA_KILL_PLAYER{._i32Point = points});
  score(player, points);
});
const OnRequest contestOpen(+[](Player& player, const CP_WORLDBANGPA_OPEN&) {
  Contest& all = contestOf(*player.world);
  all.scores.try_emplace(player.character, Score{serverOf(player)});  // he has a place without points, too
  const std::vector<WorldBangPa_Ranking> ranked = standings(*player.world, all.scores);
  const WorldBangPa_Ranking me = standingOf(player), first = ranked.front();
  SP_WORLDBANGPA_OPEN info{._i32Score = me._i32Score,
                           ._i32Ranking = me._i32Rank,
                           ._i32AllRank_Player = int(ranked.size()),
                           ._i32GradeID = std::clamp(10 - me._i32Score / 150, 1, 10),
                           ._ui32BossAppear_TimeStamp = uint32_t(std::max(0.0, all.bossAt - player.world->time.now())),
                           ._ui32Basic_TimeStamp = contestTime,
                           ._ui32Charge_TimeStamp = uint32_t(addedTime(player))};
  WorldBangPa_CurStatus& best = info._WorldBangPa_CurStateinfo;
  best._strBossKill_ServerName = all.server;
  best._strBossKill_BangpaName = all.guild;
  best._strBossKill_MasterName = all.master;
  best._i32BossKill_BangpaIcon_ID = all.mark;
  best._strRankPlayer_ServerName = first._strServerName;
  best._strRankPlayer_Name = first._strPlayerName;
  player.send(info);
});
const OnRequest contestRanking(+[](Player& player, const CP_WORLDBANGPA_RANKING& asked) {
  constexpr int thisOne = 0;
  SP_WORLDBANGPA_RANKING list;
  size_t place = 0;
  const Contest& all = contestOf(*player.world);
  for (const WorldBangPa_Ranking& one : standings(*player.world, asked._i32Type == thisOne ? all.scores : all.before))
    if (place < list._Info_Ranking.size()) list._Info_Ranking[place++] = one;
  player.send(list);
});
const OnRequest contestEntry(+[](Player& player, const CP_WORLDBANGPA_ENTER&) {
  player.send(SP_WORLDBANGPA_ENTER{});  // can't carry a refusal
  const int refusal = !guildOf(player) ? noGuild : visitOf(player).rules ? NotNow : Fine;
  if (refusal) return player.send(SP_ERROR_MSG{._i32ErrorNum = refusal});
  enter(player, {.rules = &contest, .map = 1023, .dungeon = 1, .floor = 1});
});
const OnRequest contestExit(+[](Player& player, const CP_WORLDBANGPA_OUT&) {
  player.send(SP_WORLDBANGPA_OUT{});
  if (visitOf(player).rules == &contest) leave(player);
});
}  // namespace

void leavesContest(Player& player) {
  if (visitOf(player).rules == &contest) leave(player);
}
int addContestTime(Player& player, int item, int count) {
  constexpr int ticket = 416, seconds = 600;  // as players' settings have it
  if (item != ticket) return NotNow;
  addedTime(player) += seconds * count;
  if (const Visit& visit = visitOf(player); visit.rules == &contest) tellContestTime(player, visit);
  return Fine;
}

}  // namespace sandbox
