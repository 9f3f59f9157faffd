// Where guilds fight: raids, the dungeons behind them and the contest of all servers.
#include "net/packets/Dungeons.h"
#include "sandbox/game/Dungeons.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Guild.h"
#include "sandbox/game/Rows.h"

namespace sandbox {
namespace {
// --- raids: the boss comes for everybody in the guild

struct Raid {
  double until = 0;
  int summons = 2, points = 0;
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
  return player.world->own.of<Raids>().all[{guild.unique, difficulty}];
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
bool stands(Player& player, int boss) {
  return std::ranges::any_of(player.field->all<Beast>(), [=](const Beast* one) { return one->kind.index == boss; });
}
void win(Player& player, Visit& visit, const SampleRow& row) {
  constexpr int over = 3;
  const int goodbye = row.number("exit");
  visit.won = true;
  player.send(SP_BANGPA_RAID_MESSAGE{._i32Type = 1});
  player.send(SP_MUNPA_RAID_TIME_INFO{._i32Type = over, ._dwRaidTime = uint32_t(goodbye)});
  if (guildOf(player)->members[player.character].given >= row.number("contribution"))
    for (const auto& [item, count] :
         {std::pair{"item1", "count1"}, {"item2", "count2"}, {"item3", "count3"}, {"item4", "count4"}})
      if (row.number(item)) give(player, row.number(item), row.number(count));
  during(player, goodbye, [](Player& late, Visit&) { leave(late); });
}
constexpr Visit::Rules raid{
    .arrives =
        [](Player& player, Visit& visit) {
          constexpr int fight = 2;
          const Guild* const its = guildOf(player);
          const double left = its ? raidOf(player, *its, visit.floor).until - player.world->time.now() : 0;
          if (left <= 0) return leave(player);         // it has ended while his line was down
          if (!visit.stage++) fillDungeon(player, 0);  // who comes back finds the boss as wounded as he was
          visit.boss = beastOf(visit.dungeon);
          if (!stands(player, visit.boss)) placeBoss(player, visit.boss);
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
          for (Player* const one : player.field->players())
            if (guildOf(*one) == its && visitOf(*one).rules == visit.rules) win(*one, visitOf(*one), *row);
        },
    .leaves = nullptr,
    .refills = false};
const OnRequest raidStep(+[](Player& player, const CP_MUNPA_RAID_PROCESS& asked) {
  enum { Summon = 1, Join, Exit, Check };
  constexpr int left = 1;
  Guild* const its = guildOf(player);
  const SampleRow* const row = raidRow(asked._i32BossIndex, asked._i32Raiddiff);
  SP_BANGPA_RAID_PROCESS reply{
      ._i32BossIndex = asked._i32BossIndex, ._i32Raiddiff = asked._i32Raiddiff, ._i32Type = asked._i32Type};
  if (asked._i32Type == Exit) {
    reply._i32Result = left;
    player.send(reply);
    return leave(player);
  }
  if (!its || !row) {
    reply._i32Result = its ? NotNow : noGuild;
    return player.send(reply);
  }
  Raid& raid = raidOf(player, *its, asked._i32Raiddiff);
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
  if (asked._i32Type == Join && !reply._i32Result)
    enter(player, {.rules = &sandbox::raid,
                   .map = row->number("map"),
                   .dungeon = asked._i32BossIndex,
                   .floor = asked._i32Raiddiff});
});
const OnRequest raidRanking(+[](Player& player, const CP_MUNPA_RAID_RANK_INFO& asked) {
  SP_MUNPA_RAID_RANK_INFO list{._i3RaidIndex = asked._i32RaidIndex};
  std::vector<std::pair<int, std::string>> all;
  for (Guild* one : guilds(*player.world)) {
    int points = one->level * 100;
    for (int difficulty = 1; difficulty <= 3; ++difficulty) points += raidOf(player, *one, difficulty).points;
    all.emplace_back(points, one->name);
  }
  std::sort(all.rbegin(), all.rend());
  const Guild* const its = guildOf(player);
  for (size_t i = 0; i < all.size(); ++i) {
    const stMunpaRaidRankInfo_Client one{._wcName = all[i].second, ._i32Point = uint32_t(all[i].first)};
    if (i < list._i32RankInfo.size()) list._i32RankInfo[i] = list._i32BeforeRankInfo[i] = one;
    if (its && all[i].second == its->name) list._i32MyRank = int(i) + 1, list._i32MyRankInfo = one;
  }
  player.send(list);
});

// --- the dungeon behind a raid

double& openUntil(Player& player, const Guild& guild) { return player.world->own.of<Raids>().dungeons[guild.unique]; }
const OnRequest dungeonInfo(+[](Player& player, const CP_MUNPA_RAID_DUNGEON_INFO& asked) {
  enum { CanOpen = 1, CanEnter };
  const Guild* const its = guildOf(player);
  const SampleRow* const row = raidRow(asked._i3RaidIndex, 1);
  if (!its || !row) return player.send(SP_MUNPA_RAID_DUNGEON_INFO{._i32Result = its ? NotNow : noGuild});
  const double left = openUntil(player, *its) - player.world->time.now();
  player.send(SP_MUNPA_RAID_DUNGEON_INFO{._i3RaidIndex = row->number("dungeon"),
                                         ._i32OpenCount = left > 0 ? 0 : 1,
                                         ._i32ButtonType = left > 0 ? CanEnter : CanOpen,
                                         ._ui32DungeonTimeSec = uint32_t(std::max(0.0, left))});
});
const OnRequest dungeonOpens(+[](Player& player, const CP_MUNPA_RAID_DUNGEON_START& asked) {
  const Guild* const its = guildOf(player);
  const SampleRow* const row = sandbox::row("MunpaDungeonInfo", asked._i3RaidIndex);
  const int result = !its ? noGuild : !leads(player) ? noRight : !row ? NotNow : Fine;
  if (!result) openUntil(player, *its) = player.world->time.now() + row->number("time");
  player.send(SP_MUNPA_RAID_DUNGEON_START{._i32Result = result, ._i3RaidIndex = asked._i3RaidIndex});
});
constexpr Visit::Rules cave{.arrives =
                                [](Player& player, Visit&) {
                                  const Guild* const its = guildOf(player);
                                  const double left = its ? openUntil(player, *its) - player.world->time.now() : 0;
                                  fillDungeon(player, 8);
                                  player.send(SP_MUNPA_RAID_DUNGEON_TIME{._ui32DungeonTime = uint32_t(left)});
                                  during(player, left, [](Player& late, Visit&) { leave(late); });
                                },
                            .kills = nullptr,
                            .leaves = [](Player& player, Visit&) { player.send(SP_Dungeon_Proc{}); }};
const OnRequest dungeonEntry(+[](Player& player, const CP_MUNPA_RAID_DUNGEON_ENTER& asked) {
  const Guild* const its = guildOf(player);
  const SampleRow* const row = sandbox::row("MunpaDungeonInfo", asked._i3RaidIndex);
  const bool may = its && row && !visitOf(player).rules && openUntil(player, *its) > player.world->time.now();
  player.send(SP_MUNPA_RAID_DUNGEON_ENTER{._i32Result = may ? Fine : NotNow, ._i3RaidIndex = asked._i3RaidIndex});
  if (may) enter(player, {.rules = &cave, .map = row->number("map"), .dungeon = asked._i3RaidIndex, .floor = 1});
});

// --- the contest of all servers

constexpr int contestTime = 1800, contestBoss = 1005;
struct Contest {
  int points = 0;
  std::string guild, master;  // whose people killed the boss last
};
constexpr Visit::Rules contest{
    .arrives =
        [](Player& player, Visit& visit) {
          const double left = leftOf(player, visit, contestTime);
          if (!visit.stage++) {  // who comes back after a lost line goes on
            fillDungeon(player, 5);
            visit.boss = placeBoss(player, contestBoss).kind.index;
            player.send(SP_WORLDBANGPA_NOTICE_BOSSKILL{._i32Type = 1, ._i32BossIndex = contestBoss});
          }
          player.send(SP_WORLDBANGPA_TIMEPROCESS{._ui32BasicTime_EndStamp = player.world->time.stamp(left)});
          during(player, left, [](Player& late, Visit&) { leave(late); });
        },
    .kills =
        [](Player& player, Visit& visit, int beast) {
          constexpr int forBoss = 500, forOthers = 10;
          Contest& all = player.world->own.of<Contest>();
          all.points += beast == visit.boss ? forBoss : forOthers;
          const Guild* const its = guildOf(player);
          if (beast != visit.boss || !its) return;
          all.guild = its->name;
          all.master = its->master() ? its->master()->name : "";
          player.send(SP_WORLDBANGPA_NOTICE_BOSSKILL{._i32Type = 2,
                                                     ._i32BossIndex = contestBoss,
                                                     ._strBossKill_PlayerName = player.me().name,
                                                     ._strBossKill_ServerName = "한양",
                                                     ._strBossKill_BangpaName = its->name});
        },
    .leaves = nullptr};
const OnRequest contestOpen(+[](Player& player, const CP_WORLDBANGPA_OPEN&) {
  const Contest& all = player.world->own.of<Contest>();
  SP_WORLDBANGPA_OPEN info{._i32Score = all.points,
                           ._i32Ranking = all.points >= 500 ? 1 : 3,
                           ._i32AllRank_Player = 40,
                           ._i32GradeID = all.points >= 500 ? 4 : 10,
                           ._ui32BossAppear_TimeStamp = 600,
                           ._ui32Basic_TimeStamp = contestTime};
  WorldBangPa_CurStatus& best = info._WorldBangPa_CurStateinfo;
  best._strBossKill_ServerName = all.guild.empty() ? "" : "한양";
  best._strBossKill_BangpaName = all.guild;
  best._strBossKill_MasterName = all.master;
  best._strRankPlayer_ServerName = "개성";
  best._strRankPlayer_Name = "천하제일검";
  player.send(info);
});
const OnRequest contestRanking(+[](Player& player, const CP_WORLDBANGPA_RANKING& asked) {
  SP_WORLDBANGPA_RANKING list;
  list._Info_Ranking[0] = {1, "천하제일검", "개성", "송악문", 900};
  list._Info_Ranking[1] = {2, "달그림자", "전주", "완산문", 640};
  const int mine = player.world->own.of<Contest>().points;
  const Guild* const its = guildOf(player);
  if (asked._i32Type == 0 && mine > 0)
    list._Info_Ranking[2] = {3, player.me().name, "한양", its ? its->name : "", mine};
  player.send(list);
});
const OnRequest contestEntry(+[](Player& player, const CP_WORLDBANGPA_ENTER&) {
  player.send(SP_WORLDBANGPA_ENTER{});
  if (guildOf(player) && !visitOf(player).rules)
    enter(player, {.rules = &contest, .map = 1023, .dungeon = 1, .floor = 1});
});
const OnRequest contestExit(+[](Player& player, const CP_WORLDBANGPA_OUT&) {
  player.send(SP_WORLDBANGPA_OUT{});
  if (visitOf(player).rules == &contest) leave(player);
});
}  // namespace
}  // namespace sandbox
