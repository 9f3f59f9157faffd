// Where guilds fight: raids, the dungeons behind them and the contest of all servers.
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
// --- raids: the boss comes for everybody in the guild

struct Raid {
  double until = 0, wonAt = -1;
  int summons = 2, points = 0, before = 0;  // this week's, and last week's points
  uint32_t week = 0;
};
struct Raids {
  std::map<std::pair<uint32_t, int>, Raid> all;  // by guild and difficulty
  std::map<Number, double> dungeons;             // open until then, by guild
};
const SampleRow* raidRow(int boss, int difficulty) {
  for (const SampleRow& row : rowsOf("MunpaRaid"))
    if (row.number("boss") == boss && row.number("difficulty") == difficulty) return &row;
  return nullptr;
}
Raid& raidOf(Player& player, const Guild& guild, int difficulty) {
  Raid& its = player.world->own.of<Raids>().all[{guild.unique, difficulty}];
  const uint32_t week = weekOf(today(*player.world));
  if (its.week != week) its = {.until = its.until, .before = its.week + 1 == week ? its.points : 0, .week = week};
  return its;
}
const OnRequest raidInfo(+[](Player& player, const CP_MUNPA_RAID_INFO& asked) {
  enum { CanCall = 1, CanEnter, Closed };
  const Guild* const its = guildOf(player);
  const SampleRow* const row = raidRow(asked._i32RaidIndex, asked._i32Raiddiff);
  SP_MUNPA_RAID_INFO info{
      ._i32BossIndex = asked._i32RaidIndex, ._i32Raiddiff = asked._i32Raiddiff, ._i32State = Closed};
  if (its && row) {
    const Raid& raid = raidOf(player, *its, asked._i32Raiddiff);
    info._i32SummonCnt = raid.summons;
    info._i32CurrentPoint = raid.points;
    info._i32State = raid.until > player.world->time.now()                                    ? CanEnter
                     : raid.summons > 0 && leads(player) && its->level >= row->number("rank") ? CanCall
                                                                                              : Closed;
  }
  player.send(info);
});
int beastOf(int boss) {  // whose things are found there
  for (const SampleRow& row : rowsOf("Bangpa_Raid"))
    if (row.number("boss") == boss) return row.number("drop");
  return 0;
}
void win(Player& player, Visit& visit, const SampleRow& row) {
  constexpr int over = 3;
  const int goodbye = row.number("exit");
  visit.won = true;
  player.send(SP_BANGPA_RAID_MESSAGE{._i32Type = 1});
  player.send(SP_MUNPA_RAID_TIME_INFO{._i32Type = over, ._dwRaidTime = uint32_t(goodbye)});
  if (guildOf(player)->members[player.character].given >= row.number("contribution")) giveReward(player, row);
  during(player, goodbye, [](Player& late, Visit&) { leave(late); });
}
constexpr Visit::Rules raid{
    .arrives =
        [](Player& player, Visit& visit) {
          constexpr int fight = 2;
          const Guild* const its = guildOf(player);
          const Raid raid = its ? raidOf(player, *its, visit.floor) : Raid();
          const double left = raid.until - player.world->time.now();
          if (left <= 0) {  // it has ended while his line was down
            const bool wins = raid.wonAt > visit.since && !visit.won;
            return wins ? win(player, visit, *raidRow(visit.dungeon, visit.floor)) : leave(player);
          }
          if (!visit.stage++) fillDungeon(player, 0);  // who comes back finds the boss as wounded as he was
          visit.boss = sharedBoss(player, beastOf(visit.dungeon)).kind.index;
          player.send(SP_MUNPA_RAID_TIME_INFO{._i32Type = fight, ._dwRaidTime = uint32_t(left)});
          during(player, left, [](Player& late, Visit& now) {
            if (!now.won) leave(late);
          });
        },
    .kills =
        [](Player& player, Visit& visit, int beast) {
          const Guild* const its = guildOf(player);
          const SampleRow* const row = raidRow(visit.dungeon, visit.floor);
          if (visit.won || beast != visit.boss || !its || !row) return;
          Raid& raid = raidOf(player, *its, visit.floor);
          raid.points += 100 * visit.floor;
          raid.until = 0;
          raid.wonAt = player.world->time.now();
          bool othersWait = false;  // of another guild, which has called it too
          for (Player* const one : player.field->players()) {
            if (visitOf(*one).rules != visit.rules || visitOf(*one).won) continue;
            if (guildOf(*one) == its)
              win(*one, visitOf(*one), *row);
            else
              othersWait |= guildOf(*one) != nullptr;
          }
          if (othersWait) placeBoss(player, beast);
        },
    .leaves = nullptr,
    .refills = false};
const OnRequest raidStep(+[](Player& player, const CP_MUNPA_RAID_PROCESS& asked) {
  enum { Summon = 1, Join, Exit, Check };
  constexpr int left = 1, called = 2;  // all of them hear of it
  Guild* const its = guildOf(player);
  const int level = std::max(1, int(asked._i32Raiddiff));  // the older window names none
  const SampleRow* const row = raidRow(asked._i32BossIndex, level);
  SP_BANGPA_RAID_PROCESS reply{._i32BossIndex = asked._i32BossIndex, ._i32Raiddiff = level, ._i32Type = asked._i32Type};
  if (asked._i32Type == Exit) {
    reply._i32Result = left;
    player.send(reply);
    return leave(player);
  }
  if (!its || !row) {
    reply._i32Result = its ? NotNow : noGuild;
    return player.send(reply);
  }
  Raid& raid = raidOf(player, *its, level);
  const double now = player.world->time.now();
  if (asked._i32Type == Summon) {
    reply._i32Result = raid.summons < 1 || raid.until > now ? NotNow
                       : !leads(player)                     ? noRight
                       : its->diamonds < row->number("diamonds") || !spend(player, *its, 0, row->number("money"))
                           ? noFunds
                           : Fine;
    if (!reply._i32Result) {
      spend(player, *its, 1, row->number("diamonds"));
      --raid.summons;
      raid.until = now + row->number("time");
    }
  }
  if (asked._i32Type == Join) reply._i32Result = raid.until <= now || visitOf(player).rules ? NotNow : Fine;
  if (asked._i32Type == Check) reply._i32Result = raid.until > now;
  reply._ui32RemainTime = uint32_t(std::max(0.0, raid.until - now));
  player.send(reply);
  if (asked._i32Type == Summon && !reply._i32Result)
    tellMembers(*player.world, *its, SP_BANGPA_RAID_MESSAGE{._i32Type = called});
  if (asked._i32Type == Join && !reply._i32Result)
    enter(player, {.rules = &sandbox::raid, .map = row->number("map"), .dungeon = asked._i32BossIndex, .floor = level});
});
const OnRequest raidRanking(+[](Player& player, const CP_MUNPA_RAID_RANK_INFO& asked) {
  const auto ranked = [&](bool before) {
    std::vector<std::pair<int, std::string>> all;
    for (Guild* const one : guilds(*player.world)) {
      int points = isKept(*player.world, *one) ? one->level * 100 : 0;
      for (int difficulty = 1; difficulty <= 3; ++difficulty) {
        const Raid& raid = raidOf(player, *one, difficulty);
        points += before ? raid.before : raid.points;
      }
      if (points || !before) all.emplace_back(points, one->name);
    }
    std::sort(all.rbegin(), all.rend());
    return all;
  };
  SP_MUNPA_RAID_RANK_INFO list{._i3RaidIndex = asked._i32RaidIndex};
  const Guild* const its = guildOf(player);
  for (const bool before : {true, false}) {
    auto& places = before ? list._i32BeforeRankInfo : list._i32RankInfo;
    const auto all = ranked(before);
    for (size_t i = 0; i < all.size(); ++i) {
      const stMunpaRaidRankInfo_Client one{._wcName = all[i].second, ._i32Point = uint32_t(all[i].first)};
      if (i < places.size()) places[i] = one;
      if (!before && its && all[i].second == its->name) list._i32MyRank = int(i) + 1, list._i32MyRankInfo = one;
    }
  }
  player.send(list);
});

// --- the dungeon behind a raid

double& openUntil(Player& player, const Guild& guild) { return player.world->own.of<Raids>().dungeons[guild.unique]; }
bool mayEnter(Player& player, Guild& its, const SampleRow& dungeon) {
  return openUntil(player, its) > player.world->time.now() &&
         its.members[player.character].given >= dungeon.number("contribution");
}
const OnRequest dungeonInfo(+[](Player& player, const CP_MUNPA_RAID_DUNGEON_INFO& asked) {
  enum { CanOpen = 1, CanEnter, Closed };
  Guild* const its = guildOf(player);
  const SampleRow* const raid = raidRow(asked._i3RaidIndex, 1);
  const SampleRow* const row = raid ? sandbox::row("MunpaDungeonInfo", raid->number("dungeon")) : nullptr;
  if (!its || !row) return player.send(SP_MUNPA_RAID_DUNGEON_INFO{._i32Result = its ? NotNow : noGuild});
  const double left = openUntil(player, *its) - player.world->time.now();
  player.send(
      SP_MUNPA_RAID_DUNGEON_INFO{._i3RaidIndex = row->number("index"),
                                 ._i32OpenCount = left > 0 ? 0 : 1,
                                 ._i32ButtonType = mayEnter(player, *its, *row) ? CanEnter
                                                   : left <= 0 && leads(player) ? CanOpen
                                                                                : Closed,
                                 ._ui32DungeonTimeSec = left > 0 ? uint32_t(left) : uint32_t(row->number("time"))});
});
const OnRequest dungeonOpens(+[](Player& player, const CP_MUNPA_RAID_DUNGEON_START& asked) {
  const Guild* const its = guildOf(player);
  const SampleRow* const row = sandbox::row("MunpaDungeonInfo", asked._i3RaidIndex);
  const int result = !its ? noGuild : !leads(player) ? noRight : !row ? NotNow : Fine;
  if (!result) openUntil(player, *its) = player.world->time.now() + row->number("time");
  player.send(SP_MUNPA_RAID_DUNGEON_START{._i32Result = result, ._i3RaidIndex = asked._i3RaidIndex});
});
constexpr Visit::Rules cave{.arrives =
                                [](Player& player, Visit& visit) {
                                  const Guild* const its = guildOf(player);
                                  const double left = its ? openUntil(player, *its) - player.world->time.now() : 0;
                                  const SampleRow& row = *sandbox::row("MunpaDungeonInfo", visit.dungeon);
                                  const std::vector beasts(8, row.number("reward"));  // whose things are found
                                  const size_t people = player.field->players().size();
                                  const bool enough = people > 1 && player.field->all<Beast>().size() >= 8 * people;
                                  if (!visit.stage++ && !enough) fillDungeon(player, beasts);  // he may have fallen
                                  player.send(SP_MUNPA_RAID_DUNGEON_TIME{._ui32DungeonTime = uint32_t(left)});
                                  during(player, left, [](Player& late, Visit&) { leave(late); });
                                },
                            .kills = nullptr,
                            .leaves = [](Player& player, Visit&) { player.send(SP_Dungeon_Proc{}); }};
const OnRequest dungeonEntry(+[](Player& player, const CP_MUNPA_RAID_DUNGEON_ENTER& asked) {
  Guild* const its = guildOf(player);
  const SampleRow* const row = sandbox::row("MunpaDungeonInfo", asked._i3RaidIndex);
  const bool may = its && row && !visitOf(player).rules && mayEnter(player, *its, *row);
  player.send(SP_MUNPA_RAID_DUNGEON_ENTER{._i32Result = may ? Fine : NotNow, ._i3RaidIndex = asked._i3RaidIndex});
  if (may) enter(player, {.rules = &cave, .map = row->number("map"), .dungeon = asked._i3RaidIndex, .floor = 1});
});

// --- the contest of all servers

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
Contest& contestOf(World& world) {
  Contest& its = world.own.of<Contest>();
  const uint32_t week = weekOf(today(world));
  if (std::exchange(its.week, week) != week) endContest(world, its);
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
const OnEntry hasRank(+[](Player& player) {
  if (standingOf(player)._i32Rank) tellRank(player);
});
void score(Player& player, int points) {
  Score& mine = contestOf(*player.world).scores[player.character];
  mine = {serverOf(player), mine.points + points};
  tellRank(player);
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
  const Contest& all = contestOf(*player.world);
  const WorldBangPa_Ranking me = standingOf(player), first = standings(*player.world, all.scores).front();
  SP_WORLDBANGPA_OPEN info{._i32Score = me._i32Score,
                           ._i32Ranking = me._i32Rank,
                           ._i32AllRank_Player = 40,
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

bool inRaid(Player& player) {
  const auto* const rules = visitOf(player).rules;
  return rules == &raid || rules == &cave;
}
void leavesRaid(Player& player) {
  if (inRaid(player)) leave(player);
}
int addContestTime(Player& player, int item, int count) {
  constexpr int ticket = 416, seconds = 600;  // as players' settings have it
  if (item != ticket) return NotNow;
  addedTime(player) += seconds * count;
  if (const Visit& visit = visitOf(player); visit.rules == &contest) tellContestTime(player, visit);
  return Fine;
}

}  // namespace sandbox
