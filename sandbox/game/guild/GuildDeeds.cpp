// What guilds buy, hold and are asked to do.
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "net/packets/Session.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
constexpr int tooLow = 161;

void tellAllBuffs(World& world, const Guild& guild) {
  for (const auto& [unique, member] : guild.members)
    if (Player* const one = world.playerOf(unique); one && one->inWorld) tellBuffs(*one);
}
void tellRented(World& world, const Guild& guild, uint32_t until) {  // now, and when it is over
  tellAllBuffs(world, guild);
  world.time.after(until - world.time.stamp() + 1.0, [&world, unique = guild.unique] {
    if (const Guild* const its = sandbox::guild(world, unique)) tellAllBuffs(world, *its);
  });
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
  if (!result) tellAllBuffs(*player.world, *guildOf(player));
});
// By the day: the time adds up, to a month at most.
void buyDays(Player& player, const CP_BANGPA_BUFF& asked, const SampleRow& row) {
  constexpr uint32_t most = 31 * aDay;
  Guild* const its = guildOf(player);
  const uint32_t now = player.world->time.stamp();
  const uint32_t until = its ? std::max(now, its->buffs[asked.iIndex].until) + uint32_t(asked.iDay) * aDay : 0;
  const int result = !its                                                                                     ? noGuild
                     : !leads(player)                                                                         ? noRight
                     : asked.iDay < 1 || until > now + most                                                   ? NotNow
                     : its->level < row.number("level")                                                       ? tooLow
                     : !spend(player, *its, row.number("costType"), int64_t(row.number("cost")) * asked.iDay) ? noFunds
                                                                                                              : Fine;
  if (!result) its->buffs[asked.iIndex].until = until;
  player.send(SP_BANGPA_BUFF{.iResult = result, .iIndex = asked.iIndex, .ui32_BuffTime = until});
  if (!result) tellRented(*player.world, *its, until);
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
    until = buff.until = std::max(buff.until, player.world->time.stamp()) + uint32_t(asked.iDay) * aDay;
  }
  player.send(SP_BANGPA_BUFF{.iResult = result, .iIndex = asked.iIndex, .ui32_BuffTime = until});
  if (!result) tellRented(*player.world, *its, until);
});
const OnRequest buffList(+[](Player& player, const CP_BANGPA_BUFF_INFO&) {
  SP_BANGPA_BUFF_INFO all;
  size_t place = 0;
  if (Guild* const its = guildOf(player))
    for (const auto& [index, buff] : its->buffs)
      if (place < all.bangPaBuffInfo.size()) all.bangPaBuffInfo[place++] = {index, buff.level, 1, buff.until};
  player.send(all);
});

// --- missions: five a week; who doesn't like them has others offered

struct Mission {
  int done = 0;
  bool accepted = false, rewarded = false;
};
struct Missions {
  std::map<int, Mission> all;
  size_t offer = 0;  // the latest
};
struct Refreshes {
  int left = 3;
};
constexpr int allowance = 3;
int wantedBy(int quest) { return row("QuestInfo", quest)->number("count1"); }
void offer(const Guild& its, Missions& missions, size_t which) {
  constexpr size_t places = 5;
  std::vector<const SampleRow*> offers;
  for (const SampleRow& row : rowsOf("MunpaQuestInfo"))
    if (its.level >= row.number("minLevel") && its.level <= row.number("maxLevel")) offers.push_back(&row);
  if (offers.empty()) return;
  missions.offer = which % offers.size();
  for (const char* column : {"quest1", "quest2", "quest3", "quest4", "quest5"})
    if (const int quest = offers[missions.offer]->number(column); quest && missions.all.size() < places)
      missions.all[quest];
}
Missions& missionsOf(Player& player) {
  Missions& missions = ofThisWeek<Missions>(player);
  if (const Guild* const its = guildOf(player); its && missions.all.empty()) offer(*its, missions, 0);
  return missions;
}
const OnRequest missionList(+[](Player& player, const CP_BANGPA_MISSION_LIST&) { tellGuildMissions(player); });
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
  if (!result) tellGuildMissions(player);
});
const OnRequest reset(+[](Player& player, const CP_MUNPA_QUEST_RESET&) {
  constexpr int noneLeft = 683;
  const Guild* const its = guildOf(player);
  int& left = ofToday<Refreshes>(player).left;
  const int result = !its ? noGuild : left > 0 ? Fine : noneLeft;
  if (!result) {
    --left;
    Missions& missions = missionsOf(player);
    std::erase_if(missions.all, [](const auto& one) { return !one.second.accepted; });
    offer(*its, missions, missions.offer + 1);
  }
  player.send(SP_MUNPA_QUEST_RESET{._i32Result = result});
  if (!result) tellGuildMissions(player);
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
    if (Guild* const guild = guildOf(player)) contribute(player, *guild, its.number("amount1"));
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
    if (!its.accepted || its.done >= wanted || row.number("goal1") != int(deed) || !holds(targets, what)) continue;
    its.done = std::min(wanted, its.done + count);
    tellGuildMissions(player);
    if (its.done == wanted) player.send(SP_New_Sync{.iType = cleared});
  }
});

// --- stations

struct Offering {
  int points = 0;
  std::array<int64_t, 2> goods{};  // coins and diamonds
};
struct Station {
  int level = 1, exp = 300;
  uint32_t holder = 0;
  std::map<Number, Offering> offered;  // by guild, this season
  int64_t coins = 250'000;
  int diamonds = 120;
};
struct Revenue {  // of a guild, to be shared out
  int64_t coins = 0;
  int diamonds = 0;
  std::deque<stStationHistory> past;  // the latest first
};
struct Stations {
  std::map<int, Station> all;
  std::map<Number, Revenue> revenues;
  uint32_t season = 0;  // a week
};
void earn(World& world, Stations& stations, int index) {  // for its holder
  constexpr int coins = 30'000, diamonds = 50;
  Station& its = stations.all[index];
  Revenue& revenue = stations.revenues[its.holder];
  revenue.coins += coins;
  revenue.diamonds += diamonds;
  revenue.past.push_front({._dwSaveTimeStamp = world.time.stamp(),
                           ._i32StationIndex = index,
                           ._i32BidCost = its.offered[its.holder].points,
                           ._i32Diamond = diamonds,
                           ._i64Coin = coins});
}
void endSeason(World& world, Stations& stations) {
  for (auto& [index, its] : stations.all) {
    earn(world, stations, index);
    std::erase_if(its.offered, [&](const auto& one) {
      const Guild* const guild = sandbox::guild(world, one.first);
      if (guild && isKept(world, *guild)) return false;  // gives the same again
      for (const bool coins : {true, false})             // what didn't win it comes back
        if (one.first != its.holder) fund(world, one.first, coins, one.second.goods[coins ? 0 : 1]);
      return true;
    });
  }
}
double seasonLeft(const World& world) { return (mondayOf(today(world)) + 7) * aDay - dayTime(world); }
std::map<int, Station>& stations(World& world) {
  Stations& known = world.own.of<Stations>();
  auto& all = known.all;
  const uint32_t season = weekOf(today(world));
  if (std::exchange(known.season, season) != season) endSeason(world, known);
  if (all.empty()) {
    std::vector<Guild*> guilds = sandbox::guilds(world);
    std::erase_if(guilds, [&](const Guild* one) { return !isKept(world, *one); });  // players' must win theirs
    for (const SampleRow& row : rowsOf("StationInfo")) {
      Station& its = all[row.number("station")];
      its.holder = guilds[size_t(row.number("station")) % guilds.size()]->unique;
      its.offered[guilds.front()->unique].points = 300;
    }
    for (const auto& [index, its] : all) earn(world, known, index);
  }
  return all;
}
std::vector<std::pair<uint32_t, int>> ranked(const Station& station) {
  std::vector<std::pair<uint32_t, int>> all;
  for (const auto& [guild, offering] : station.offered) all.emplace_back(guild, offering.points);
  std::stable_sort(all.begin(), all.end(), [](const auto& a, const auto& b) { return a.second > b.second; });
  return all;
}
void tellStations(Player& player) {
  World& world = *player.world;
  SP_STATION_LIST list;
  size_t place = 0;
  for (const auto& [index, its] : stations(world)) {
    if (place == list._stStationInfoList.size()) break;
    const Guild* const holder = guild(world, its.holder);
    const Guild* const top = its.offered.empty() ? nullptr : guild(world, ranked(its).front().first);
    stStationInfo_Client& one = list._stStationInfoList[place++];
    one._i32StationIndex = index;
    one._wMunpaName = holder ? holder->name : " ";
    one._wTopMunpaName = top ? top->name : " ";
    one._dwMunpaUnique = holder ? holder->unique : Number();
    one._i32StationGrade = its.level;
    if (holder) one._i32StationIcon = holder->mark;
    one._i32StationExp = its.exp;
    one._i32StationDiamond = its.diamonds;
    one._i64StationYepjeon = its.coins;
  }
  player.send(list);
}
const OnRequest stationList(+[](Player& player, const CP_STATION_LIST&) { tellStations(player); });
Revenue& revenueOf(World& world, const Guild& its) {
  stations(world);  // as they are by now
  return world.own.of<Stations>().revenues[its.unique];
}
void tellSeason(Player& player) {
  World& world = *player.world;
  SP_STATION_INFO info{.dwEndDate = world.time.stamp(seasonLeft(world))};
  if (const Guild* const its = guildOf(player)) {
    const Revenue& revenue = revenueOf(world, *its);
    info._stStationDetailInfo._i64Money = revenue.coins;
    info._stStationDetailInfo._i32Diamond = revenue.diamonds;
    for (size_t i = 0; i < std::min(revenue.past.size(), info._stStationHistory.size()); ++i)
      info._stStationHistory[i] = revenue.past[i];
  }
  player.send(info);
}
const OnRequest season(+[](Player& player, const CP_STATION_INFO&) { tellSeason(player); });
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
  if (!result) {
    Station& station = found->second;
    Offering& ours = station.offered[its->unique];
    ours.points += gained;
    ours.goods[size_t(kind)] += steps * step[kind];
    if (station.holder != its->unique && ranked(station).front().first == its->unique) {  // no season's end to wait for
      Guild* const last = guild(*player.world, std::exchange(station.holder, its->unique));
      earn(*player.world, player.world->own.of<Stations>(), found->first);
      note(*player.world, *its, GuildEvent::WonStation, "", found->first);
      if (last) note(*player.world, *last, GuildEvent::LostStation, "", found->first);
    }
  }
  player.send(SP_STATION_OBLATION{._i32Result = result, ._i32AddPoint = gained});
  if (!result) tellSeason(player);  // a station that is won earns at once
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
  Revenue& revenue = revenueOf(*player.world, *its);
  const bool all = asked._i32DistributionType != toMaster;
  const int share = all ? int(its->members.size()) : 1;
  const int64_t coins = std::exchange(revenue.coins, 0) / share;
  const int rubies = std::exchange(revenue.diamonds, 0) / share;
  for (const auto& [unique, member] : its->members)
    if (all || unique == player.character) enrich(*player.world, unique, coins, rubies);
  player.send(
      SP_STATION_DISTRIBUTION{._i32Type = asked._i32DistributionType, ._i32Diamond = rubies, ._i64Yepjeon = coins});
});
}  // namespace

void tellGuildMissions(Player& player) {
  const Missions& missions = missionsOf(player);
  SP_MUNPA_MISSION_LIST list{._i32ResetCount = ofToday<Refreshes>(player).left, ._i32ClearCount = allowance};
  size_t place = 0;
  for (const auto& [quest, its] : missions.all) {
    if (place == list._MunpaMissionList.size()) break;
    MunpaMissionInfo& one = list._MunpaMissionList[place++];
    one._i32Index = quest;
    one._i32Value[0] = its.done;
    one._bClear = its.done >= wantedBy(quest);
    one._bReward = its.rewarded;
    one._bAccept = its.accepted && !its.rewarded;
  }
  player.send(list);
}

void countBuffs(Player& player) {
  constexpr int power = 10;
  std::map<int, int> options;
  Guild* const its = guildOf(player);
  for (const auto& [index, buff] : its ? its->buffs : std::map<int, GuildBuff>{}) {
    const bool lasts = buff.until > player.world->time.stamp();
    const SampleRow *const days = row("BangpaBuffInfo", index), *const level = buffRow(index, buff.level);
    if (days && lasts) options[days->number("ability")] += days->number("amount");
    const bool forRaids = level && level->number("tab") != 1;
    if (level && (!forRaids || (lasts && inRaid(player)))) options[level->number("stat")] += level->number("value");
  }
  if (player.me().grown[power] != options) strengthen(player, power, std::move(options));
}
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
  countBuffs(player);
}

StationState stationAt(World& world, int station) {
  const auto& all = stations(world);
  const auto found = all.find(station);
  return found == all.end() ? StationState{} : StationState{found->second.level, found->second.holder};
}

}  // namespace sandbox
