// What guilds buy, fight and compete for.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Session.h"
#include "sandbox/game/Dungeons.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/Guild.h"
#include "sandbox/game/Rows.h"

namespace sandbox {
namespace {
constexpr int noGuild = 7, noFunds = 160, tooLow = 161, noRight = 167;
constexpr uint32_t day = 86'400;

bool spend(Player& player, Guild& guild, int kind, int64_t price) {  // 0 coins, others diamonds
  if (price < 0 || (kind == 0 ? guild.coins : int64_t(guild.diamonds)) < price) return false;
  kind == 0 ? void(guild.coins -= price) : void(guild.diamonds -= int(price));
  tellMembers(*player.world, guild, SP_Munpa_Storage{.uMunpaDia = uint32_t(guild.diamonds), .uMunpaCoin = guild.coins});
  return true;
}
void tellAllBuffs(Player& player, const Guild& guild) {
  for (const auto& [unique, member] : guild.members)
    if (Player* const one = player.world->playerOf(unique); one && one->inWorld) tellBuffs(*one);
}

// --- buffs

const SampleRow* buffRow(int buff, int level) {
  for (const SampleRow& row : rowsOf("MunpaBuffInfo"))
    if (row.number("buff") == buff && row.number("level") == level) return &row;
  return nullptr;
}
int upgrade(Player& player, int buff, int& level) {
  Guild* const its = guildOf(player);
  if (!its) return noGuild;
  if (!leads(player)) return noRight;
  const SampleRow* const next = buffRow(buff, its->buffs.count(buff) ? its->buffs[buff].level + 1 : 1);
  if (!next) return NotNow;
  if (its->level < next->number("guildLevel")) return tooLow;
  if (!spend(player, *its, next->number("goods"), next->number("cost"))) return noFunds;
  level = its->buffs[buff].level = next->number("level");
  return Fine;
}
const OnRequest upgrades(+[](Player& player, const CP_MUNPA_BUFF_UPGRADE& asked) {
  int level = 0;
  const int result = upgrade(player, asked._i32BuffIndex, level);
  player.send(
      SP_MUNPA_BUFF_UPGRADE{._i32Result = result, ._i32BuffIndex = asked._i32BuffIndex, ._i32BuffLevel = level});
  if (!result) tellAllBuffs(player, *guildOf(player));
});
// By the day: the time adds up, to a month at most.
void buyDays(Player& player, const CP_BANGPA_BUFF& asked, const SampleRow& row) {
  constexpr uint32_t most = 31 * day;
  Guild* const its = guildOf(player);
  const uint32_t now = player.world->time.stamp();
  const uint32_t until = its ? std::max(now, its->buffs[asked.iIndex].until) + uint32_t(asked.iDay) * day : 0;
  const int result = !its                                                                                     ? noGuild
                     : !leads(player)                                                                         ? noRight
                     : asked.iDay < 1 || until > now + most                                                   ? NotNow
                     : its->level < row.number("level")                                                       ? tooLow
                     : !spend(player, *its, row.number("costType"), int64_t(row.number("cost")) * asked.iDay) ? noFunds
                                                                                                              : Fine;
  if (!result) its->buffs[asked.iIndex].until = until;
  player.send(SP_BANGPA_BUFF{.iResult = result, .iIndex = asked.iIndex, .ui32_BuffTime = until});
  if (!result) tellAllBuffs(player, *its);
}
const OnRequest rents(+[](Player& player, const CP_BANGPA_BUFF& asked) {
  if (const SampleRow* const days = sandbox::row("BangpaBuffInfo", asked.iIndex)) return buyDays(player, asked, *days);
  Guild* const its = guildOf(player);
  const SampleRow* const row = buffRow(asked.iIndex, 1);
  const int result = !its                                                                     ? noGuild
                     : !leads(player)                                                         ? noRight
                     : !row || asked.iDay < 1 || asked.iDay > 31                              ? NotNow
                     : its->level < row->number("guildLevel")                                 ? tooLow
                     : !spend(player, *its, row->number("rentType"), row->number("rentCost")) ? noFunds
                                                                                              : Fine;
  uint32_t until = 0;
  if (!result) {
    GuildBuff& buff = its->buffs[asked.iIndex];
    buff.level = std::max(1, buff.level);
    until = buff.until = player.world->time.stamp(double(asked.iDay) * day);
  }
  player.send(SP_BANGPA_BUFF{.iResult = result, .iIndex = asked.iIndex, .ui32_BuffTime = until});
  if (!result) tellAllBuffs(player, *its);
});
const OnRequest buffList(+[](Player& player, const CP_BANGPA_BUFF_INFO&) {
  SP_BANGPA_BUFF_INFO all;
  size_t place = 0;
  if (Guild* const its = guildOf(player))
    for (const auto& [index, buff] : its->buffs)
      if (place < all.bangPaBuffInfo.size()) all.bangPaBuffInfo[place++] = {index, buff.level, 1, buff.until};
  player.send(all);
});

// --- missions: five a week

struct Mission {
  int done = 0;
  bool accepted = false, rewarded = false;
};
struct Missions {
  std::map<int, Mission> all;
  int refreshes = 3;
};
constexpr int allowance = 3;
int wantedBy(int quest) { return row("QuestInfo", quest)->number("count1"); }
Missions& missionsOf(Player& player) {
  Missions& missions = player.me().own.of<Missions>();
  const Guild* const its = guildOf(player);
  if (its && missions.all.empty())
    for (const SampleRow& row : rowsOf("MunpaQuestInfo"))
      if (its->level >= row.number("minLevel") && its->level <= row.number("maxLevel"))
        for (const char* column : {"quest1", "quest2", "quest3", "quest4", "quest5"})
          if (const int quest = row.number(column)) missions.all[quest];
  return missions;
}
void tellMissions(Player& player) {
  const Missions& missions = missionsOf(player);
  SP_MUNPA_MISSION_LIST list{._i32ResetCount = missions.refreshes, ._i32ClearCount = allowance};
  size_t place = 0;
  for (const auto& [quest, its] : missions.all) {
    if (place == list._MunpaMissionList.size()) break;
    MunpaMissionInfo& one = list._MunpaMissionList[place++];
    one._i32Index = quest;
    one._i32Value[0] = its.done;
    one._bClear = its.done >= wantedBy(quest);
    one._bReward = its.rewarded;
    one._bAccept = its.accepted;
  }
  player.send(list);
}
const OnRequest missionList(+[](Player& player, const CP_BANGPA_MISSION_LIST&) { tellMissions(player); });
const OnRequest task(+[](Player& player, const CP_MUNPA_QUEST_ACCEPT& asked) {
  constexpr int accepts = 1, notOffered = 686, enough = 687;
  Missions& missions = missionsOf(player);
  const auto found = missions.all.find(asked._i32Index);
  const auto running = std::count_if(missions.all.begin(), missions.all.end(),
                                     [](const auto& one) { return one.second.accepted && !one.second.rewarded; });
  const int result = found == missions.all.end() || found->second.rewarded ? notOffered
                     : asked._i32Type == accepts && running >= allowance   ? enough
                                                                           : Fine;
  if (!result) found->second = {.accepted = asked._i32Type == accepts};
  player.send(SP_MUNPA_QUEST_ACCEPT{._i32Result = result});
  if (!result) tellMissions(player);
});
const OnRequest reset(+[](Player& player, const CP_MUNPA_QUEST_RESET&) {
  constexpr int noneLeft = 683;
  Missions& missions = missionsOf(player);
  const int result = missions.refreshes > 0 ? Fine : noneLeft;
  if (!result) {
    --missions.refreshes;
    for (auto& [quest, its] : missions.all)
      if (!its.accepted) its = {};
  }
  player.send(SP_MUNPA_QUEST_RESET{._i32Result = result});
  if (!result) tellMissions(player);
});
const OnRequest reward(+[](Player& player, const CP_BANGPA_MISSION_REWARD& asked) {
  constexpr int notDone = 612;
  Missions& missions = missionsOf(player);
  const auto found = missions.all.find(asked._i32RewardIndex);
  const bool done = found != missions.all.end() && found->second.accepted && !found->second.rewarded &&
                    found->second.done >= wantedBy(asked._i32RewardIndex);
  if (done) {
    const SampleRow& its = *row("QuestInfo", asked._i32RewardIndex);
    found->second.rewarded = true;
    earn(player, its.number("money"));
    gainExp(player, its.number("exp"));
    if (Guild* const guild = guildOf(player)) {
      GuildMember& me = guild->members[player.character];
      me.given += 50;
      me.givenThisWeek += 50;
    }
  }
  player.send(SP_BANGPA_MISSION_REWARD{._i32Result = done ? Fine : notDone, ._i32RewardIndex = asked._i32RewardIndex});
});
const OnDeed counts(+[](Player& player, GoalType deed, int what, int count) {
  constexpr int cleared = 15;  // a badge
  if (!guildOf(player)) return;
  for (auto& [quest, its] : missionsOf(player).all) {
    const SampleRow& row = *sandbox::row("QuestInfo", quest);
    const std::vector<int> targets = numbers(row, "targets1");
    const int wanted = row.number("count1");
    if (!its.accepted || its.done >= wanted || row.number("goal1") != int(deed) ||
        std::find(targets.begin(), targets.end(), what) == targets.end())
      continue;
    its.done = std::min(wanted, its.done + count);
    tellMissions(player);
    if (its.done == wanted) player.send(SP_New_Sync{.iType = cleared});
  }
});

// --- stations

struct Station {
  int level = 1, exp = 300;
  uint32_t holder = 0;
  std::map<uint32_t, int> offered;  // points by guild
  int64_t coins = 250'000;
  int diamonds = 120;
};
struct Stations {
  std::map<int, Station> all;
};
std::map<int, Station>& stations(World& world) {
  auto& all = world.own.of<Stations>().all;
  if (all.empty()) {
    const std::vector<Guild*> known = guilds(world);
    for (const SampleRow& row : rowsOf("StationInfo")) {
      Station& its = all[row.number("station")];
      its.holder = known[size_t(row.number("station")) % known.size()]->unique;
      its.offered[known.front()->unique] = 300;
    }
  }
  return all;
}
std::vector<std::pair<uint32_t, int>> ranked(const Station& station) {
  std::vector<std::pair<uint32_t, int>> all(station.offered.begin(), station.offered.end());
  std::stable_sort(all.begin(), all.end(), [](const auto& a, const auto& b) { return a.second > b.second; });
  return all;
}
void tellStations(Player& player) {
  World& world = *player.world;
  SP_STATION_LIST list;
  size_t place = 0;
  for (const auto& [index, its] : stations(world)) {
    if (place == list._stStationInfoList.size()) break;
    const Guild *const holder = guild(world, its.holder), *const top = guild(world, ranked(its).front().first);
    stStationInfo_Client& one = list._stStationInfoList[place++];
    one._i32StationIndex = index;
    one._wMunpaName = holder ? holder->name : " ";
    one._wTopMunpaName = top ? top->name : " ";
    one._dwMunpaUnique = holder ? holder->unique : 0;
    one._i32StationGrade = its.level;
    if (holder) one._i32StationIcon = holder->mark;
    one._i32StationExp = its.exp;
    one._i32StationDiamond = its.diamonds;
    one._i64StationYepjeon = its.coins;
  }
  player.send(list);
}
const OnRequest stationList(+[](Player& player, const CP_STATION_LIST&) { tellStations(player); });
struct Revenue {  // of a guild, to be shared out; by guild
  std::map<uint32_t, std::pair<int64_t, int>> all;
};
const OnRequest season(+[](Player& player, const CP_STATION_INFO&) {
  const Guild* const its = guildOf(player);
  SP_STATION_INFO info{.dwEndDate = player.world->time.stamp(3.0 * day)};
  if (its) {
    const auto [money, diamonds] =
        player.world->own.of<Revenue>().all.emplace(its->unique, std::pair(int64_t(30'000), 50)).first->second;
    info._stStationDetailInfo._i64Money = money;
    info._stStationDetailInfo._i32Diamond = diamonds;
    info._stStationHistory[0] = {._dwSaveTimeStamp = player.world->time.stamp(-4.0 * day),
                                 ._i32StationIndex = 1,
                                 ._i32BidCost = 450,
                                 ._i32Diamond = 50,
                                 ._i64Coin = 30'000};
  }
  player.send(info);
});
const OnRequest offering(+[](Player& player, const CP_STATION_OBLATION& asked) {
  constexpr int coins = 0, step[] = {100'000, 100}, points[] = {10, 150};
  Guild* const its = guildOf(player);
  auto& all = stations(*player.world);
  const auto found = all.find(asked._i32StationIndex);
  const int kind = asked._i32CostType == coins ? 0 : 1;
  const int64_t steps = asked._i64Cost / step[kind];
  const int result = !its                                                         ? noGuild
                     : !its->master() || its->members[player.character].rank != 1 ? noRight
                     : found == all.end() || steps < 1                            ? NotNow
                     : !spend(player, *its, kind, steps * step[kind])             ? noFunds
                                                                                  : Fine;
  const int gained = result ? 0 : int(steps) * points[kind];
  if (!result) found->second.offered[its->unique] += gained;
  player.send(SP_STATION_OBLATION{._i32Result = result, ._i32AddPoint = gained});
});
const OnRequest offerings(+[](Player& player, const CP_STATION_OBLATION_RANK& asked) {
  SP_STATION_OBLATION_RANK list;
  auto& all = stations(*player.world);
  const auto found = all.find(asked._i32StationIndex);
  if (found == all.end()) return player.send(SP_STATION_OBLATION_RANK{._i32Result = NotNow});
  size_t place = 0;
  for (const auto& [unique, points] : ranked(found->second))
    if (const Guild* const its = guild(*player.world, unique); its && place < list._stStationBidRank.size())
      list._stStationBidRank[place++] = {
          ._dwMunpaUnique = unique, ._dwPoint = uint32_t(points), ._wMunpaName = its->name};
  player.send(list);
});
const OnRequest sharing(+[](Player& player, const CP_STATION_DISTRIBUTION& asked) {
  constexpr int toMaster = 0;
  Guild* const its = guildOf(player);
  const bool may = its && its->members[player.character].rank == 1;
  if (!may) return player.send(SP_STATION_DISTRIBUTION{._i32Result = its ? noRight : noGuild});
  auto& [money, diamonds] = player.world->own.of<Revenue>().all[its->unique];
  const int share = asked._i32DistributionType == toMaster ? 1 : int(its->members.size());
  const int64_t coins = std::exchange(money, 0) / share;
  const int rubies = std::exchange(diamonds, 0) / share;
  earn(player, coins);
  player.me().rubies += rubies;
  tellPurse(player, 2);
  player.send(
      SP_STATION_DISTRIBUTION{._i32Type = asked._i32DistributionType, ._i32Diamond = rubies, ._i64Yepjeon = coins});
});

// --- raids: the boss comes for everybody in the guild

struct Raid {
  double until = 0;
  int summons = 2, points = 0;
};
struct Raids {
  std::map<std::pair<uint32_t, int>, Raid> all;  // by guild and difficulty
  std::map<uint32_t, double> dungeons;           // open until then, by guild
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
constexpr Visit::Rules raid{
    .arrives =
        [](Player& player, Visit& visit) {
          const Guild* const its = guildOf(player);
          const double left = its ? raidOf(player, *its, visit.floor).until - player.world->time.now() : 0;
          visit.boss = placeBoss(player).kind.index;
          player.send(SP_MUNPA_RAID_TIME_INFO{._i32Type = 2, ._dwRaidTime = uint32_t(std::max(0.0, left))});
          during(player, left, [](Player& late, Visit&) { leave(late); });
        },
    .kills =
        [](Player& player, Visit& visit, int beast) {
          if (visit.won || beast != visit.boss) return;
          visit.won = true;
          if (const Guild* const its = guildOf(player)) raidOf(player, *its, visit.floor).points += 100 * visit.floor;
          player.send(SP_BANGPA_RAID_MESSAGE{._i32Type = 1});
          during(player, 30, [](Player& late, Visit&) { leave(late); });
        },
    .leaves = nullptr};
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
                            .leaves = nullptr};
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
          fillDungeon(player, 5);
          visit.boss = placeBoss(player).kind.index;
          player.send(SP_WORLDBANGPA_TIMEPROCESS{._ui32BasicTime_EndStamp = player.world->time.stamp(contestTime)});
          player.send(SP_WORLDBANGPA_NOTICE_BOSSKILL{._i32Type = 1, ._i32BossIndex = contestBoss});
          during(player, contestTime, [](Player& late, Visit&) { leave(late); });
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

void tellBuffs(Player& player) {
  SP_Munpa_Buff_Appear all;
  size_t place = 0;
  if (Guild* const its = guildOf(player))
    for (const auto& [index, buff] : its->buffs) {
      if (place == all.BangPaBuffInfo.size()) break;
      all.iBuffActive[place] = 1;
      all.BangPaBuffInfo[place++] = {index, buff.level, 1, buff.until};
    }
  player.send(all);
}

StationState stationAt(World& world, int station) {
  const auto& all = stations(world);
  const auto found = all.find(station);
  return found == all.end() ? StationState{} : StationState{found->second.level, found->second.holder};
}

}  // namespace sandbox
