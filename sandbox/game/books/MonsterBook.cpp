// The monster book: finds are given for its entries, entries and groups give their reward once. In a season kills count
// by themselves.
#include "sandbox/game/books/MonsterBook.h"

#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Collections.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
constexpr int givesItems = 3, givesStats = 4;

struct Hunted {
  std::map<int, int> given;       // for each entry
  std::set<int> entries, groups;  // whose reward has been taken
  std::map<int, int> kills;       // this season, by group
};
Hunted& of(Player& player) { return player.me().own.of<Hunted>(); }

struct Season {
  int number = 0;
  uint32_t start = 0, end = 0;
};
const Season& season() {  // the last one
  static const Season last = [] {
    const auto& all = rowsOf("SeasonMonsterDogam");
    Season found;
    for (size_t i = 0; i + 2 < all.size(); ++i)
      if (all[i].text("season") == ";SeasonNum")
        found = {all[i].number("index"), uint32_t(all[i + 1].number("index")), uint32_t(all[i + 2].number("index"))};
    return found;
  }();
  return last;
}
// Calls for each grade that so many kills reach.
template <class Call>
int stepOf(int group, int kills, const Call& call) {
  int step = 0;
  for (const SampleRow& grade : rowsOf("SeasonMonsterDogam"))
    if (grade.number("season") == season().number && grade.number("group") == group && kills >= grade.number("kills"))
      call(grade), ++step;
  return step;
}

void strengthen(Player& player) {
  constexpr int way = 7;  // among the client's ways of growing
  std::map<int, int> options;
  for (const SampleRow& entry : rowsOf("MonsterDogamList"))
    if (entry.number("rewardKind") == givesStats && of(player).entries.count(entry.number("index")))
      options[entry.number("rewardItem")] += entry.number("rewardCount");
  for (const int group : of(player).groups)
    for (const SampleRow& entry : rowsOf("MonsterDogamList"))
      if (entry.number("subTab") == group) {
        if (entry.number("completeKind") == givesStats)
          options[entry.number("completeReward")] += entry.number("completeCount");
        break;
      }
  for (const auto& [group, kills] : of(player).kills) {
    std::map<int, int> its;  // a grade's takes the place of the one before
    stepOf(group, kills, [&](const SampleRow& grade) {
      const std::vector<int> stats = numbers(grade, "rewards"), values = numbers(grade, "amounts");
      for (size_t i = 0; grade.number("rewardKind") == givesStats && i < stats.size(); ++i)
        its[stats[i]] = values.at(i);
    });
    for (const auto& [stat, value] : its) options[stat] += value;
  }
  strengthen(player, way, options);
}

bool pay(Player& player, int kind, int index, int count) {
  Character& me = player.me();
  switch (kind) {
    case 1: player.send(SP_Ruby{.iRuby = me.rubies += count}); return true;
    case 2: earn(player, count); return true;
    case givesItems: return give(player, index, count);
    case 5: player.send(SP_Silver{.iSilver = me.silver += count}); return true;
    default: return true;
  }
}

const OnRequest collect(+[](Player& player, const CP_MONSTER_DOGAM_INPUT& asked) {
  const SampleRow* const entry = row("MonsterDogamList", asked.iDogamIndex);
  SP_MONSTER_DOGAM_INPUT answer{.i32Result = NotEnough, .i32DogamIndex = asked.iDogamIndex};
  if (entry) {
    const int trophy = entry->number("countItem");
    int& given = of(player).given[asked.iDogamIndex];
    const int more = std::min(count(player.me(), trophy), entry->number("needed") - given);
    if (more > 0 && lose(player, trophy, more)) {
      given += more;
      answer.i32Result = Fine;
    }
    answer.i32Count = given;
    answer.i32Reward = given >= entry->number("needed");
  }
  player.send(answer);
});

const OnRequest reward(+[](Player& player, const CP_MONSTER_DOGAM_REWARD& asked) {
  constexpr int anEntry = 0;
  Hunted& mine = of(player);
  const int index = asked.i32DogamIndex;
  SP_MONSTER_DOGAM_REWARD answer{.i32Result = NotNow, .i32Type = asked.i32Type, .i32DogamIndex = index};
  if (asked.i32Type == anEntry) {
    const SampleRow* const its = row("MonsterDogamList", index);
    if (its && !mine.entries.count(index) && mine.given[index] >= its->number("needed")) {
      const bool paid = pay(player, its->number("rewardKind"), its->number("rewardItem"), its->number("rewardCount"));
      answer.i32Result = paid ? Fine : NoRoom;
      answer.i32Count = mine.given[index];
      if (paid) mine.entries.insert(index);
    }
  } else if (!mine.groups.count(index)) {
    const SampleRow* first = nullptr;
    bool done = true;
    for (const SampleRow& entry : rowsOf("MonsterDogamList")) {
      if (entry.number("subTab") != index) continue;
      if (!first) first = &entry;
      done = done && mine.entries.count(entry.number("index"));
    }
    if (first && done) {
      const bool paid =
          pay(player, first->number("completeKind"), first->number("completeReward"), first->number("completeCount"));
      answer.i32Result = paid ? Fine : NoRoom;
      if (paid) mine.groups.insert(index);
    }
  }
  answer.i32Reward = answer.i32Result == Fine;
  player.send(answer);
  if (answer.i32Result == Fine) strengthen(player);
});

void report(Player& player) {
  SP_SEASON_MONSTER_COLLECTION news{
      ._i32Season = season().number, ._dwStartTime = season().start, ._dwEndTime = season().end};
  std::set<int> groups;
  for (const SampleRow& grade : rowsOf("SeasonMonsterDogam"))
    if (grade.number("season") == season().number) groups.insert(grade.number("group"));
  for (const int group : groups) {
    const int kills = of(player).kills[group];
    const int step = stepOf(group, kills, [](const SampleRow&) {});
    news._stSeasonMonsterCollection[size_t(group)] = {uint16_t(season().number), uint16_t(step), uint32_t(kills)};
  }
  player.send(news);
}
const OnEntry entered(+[](Player& player) { report(player); });
const OnDeed kills(+[](Player& player, GoalType deed, int beast, int count) {
  if (deed != GoalType::Kill) return;
  for (const SampleRow& grade : rowsOf("SeasonMonsterDogam")) {
    if (grade.number("season") != season().number || grade.number("npc") != beast) continue;
    int& all = of(player).kills[grade.number("group")];
    const int before = stepOf(grade.number("group"), all, [](const SampleRow&) {});
    all += count;
    int grades = 0;
    const int now = stepOf(grade.number("group"), all, [&](const SampleRow& its) {
      const std::vector<int> things = numbers(its, "rewards"), amounts = numbers(its, "amounts");
      if (++grades <= before || its.number("rewardKind") != givesItems) return;
      for (size_t i = 0; i < things.size(); ++i) giveOrSend(player, things[i], amounts.at(i), true);
    });
    report(player);
    if (now > before) strengthen(player);
    return;
  }
});
}  // namespace

void fillMonsterBook(Player& player, SP_MyCharacterInfo_New& info) {
  const Hunted& mine = of(player);
  size_t entries = 0, groups = 0;
  std::set<int> known;
  for (const SampleRow& entry : rowsOf("MonsterDogamList")) {
    const int index = entry.number("index"), group = entry.number("subTab");
    const auto given = mine.given.find(index);
    info._ui32MonsterCollection[entries++] = uint32_t(index) << 16 | uint32_t(mine.entries.count(index)) << 8 |
                                             uint32_t(given == mine.given.end() ? 0 : given->second);
    if (known.insert(group).second)
      info._i32MonsterCollectionGroupReward[groups++] = group << 16 | int(mine.groups.count(group));
  }
}
}  // namespace sandbox
