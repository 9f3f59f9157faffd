// The stations that guilds win by what they offer, and what these earn them.
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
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
  for (auto& [index, its] : all) forgetDissolved(world, its.offered);  // nobody would outbid them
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
  SP_STATION_INFO info{.dwEndDate = world.time.stamp(weekLeft(world))};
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

StationState stationAt(World& world, int station) {
  const auto& all = stations(world);
  const auto found = all.find(station);
  return found == all.end() ? StationState{} : StationState{found->second.level, found->second.holder};
}

}  // namespace sandbox
