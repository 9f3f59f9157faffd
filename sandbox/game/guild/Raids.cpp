// Raids of guilds, and the dungeons behind them.
#include "net/packets/Dungeons.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/guild/Guild.h"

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
void sayGoodbye(Player& player, Visit& visit) {
  constexpr int over = 3;
  const int left = raidRow(visit.dungeon, visit.floor)->number("exit");
  player.send(SP_BANGPA_RAID_MESSAGE{._i32Type = 1});
  player.send(SP_MUNPA_RAID_TIME_INFO{._i32Type = over, ._dwRaidTime = uint32_t(left)});
  during(player, left, [](Player& late, Visit&) { leave(late); });
}
void win(Player& player, Visit& visit, const SampleRow& row) {
  visit.won = true;
  if (guildOf(player)->members[player.character].given >= row.number("contribution")) giveReward(player, row);
  during(player, falls, sayGoodbye);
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
}  // namespace

bool inRaid(Player& player) {
  const auto* const rules = visitOf(player).rules;
  return rules == &raid || rules == &cave;
}
void leavesRaid(Player& player) {
  if (inRaid(player)) leave(player);
}

}  // namespace sandbox
