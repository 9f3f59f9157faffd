// What guilds are asked to do: five missions a week; who doesn't like them has others offered.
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
  rewardGuildMission(player, asked._i32RewardIndex);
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
}  // namespace

void rewardGuildMission(Player& player, int quest) {
  constexpr int notDone = 612;
  auto& all = missionsOf(player).all;
  const auto found = all.find(quest);
  const bool done =
      found != all.end() && found->second.accepted && !found->second.rewarded && found->second.done >= wantedBy(quest);
  if (done) {
    const SampleRow& its = *row("QuestInfo", quest);
    found->second.rewarded = true;
    earn(player, its.number("money"));
    gainExp(player, its.number("exp"));
    if (Guild* const guild = guildOf(player)) contribute(player, *guild, its.number("amount1"));
  }
  player.send(SP_BANGPA_MISSION_REWARD{._i32Result = done ? Fine : notDone, ._i32RewardIndex = quest});
}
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

}  // namespace sandbox
