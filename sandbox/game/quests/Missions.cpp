// Missions of the day, week and month, and achievements.
#include "sandbox/game/quests/Missions.h"

#include "data/quests/TextData_Mission.h"
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Player.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/Limits.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
using enum_Mission::enum_Achievement_Goal;
using enum_Mission::enum_Achievement_Type;
enum Kind { AllRewards = 21, Count = 102, Cleared = 103, Reward = 104 };

struct Mission {
  int count = 0;
  bool rewarded = false;
};
struct Missions {
  std::map<int, Mission> all;
  uint32_t day = 0, came = 0;  // on which those of the day began; on which he came last
};

// Achievements come one after the other; of the others all run.
std::map<int, Mission>& missionsOf(Character& who) {
  auto& all = who.own.of<Missions>().all;
  if (all.empty())
    for (const auto& [index, row] : rows("MissionInfo"))
      if (row.number("type") != int(enum_Achievement_Type::Character) || row.number("level") == 1) all[index];
  return all;
}

void count(Player& player, enum_Achievement_Goal goal, int what, int more, int atLeast = 0) {
  for (auto& [index, mission] : missionsOf(player.me())) {
    const SampleRow& its = *row("MissionInfo", index);
    const int target = its.number("target"), wanted = its.number("count");
    if (its.number("goal") != int(goal) || (target && target != what) || mission.count >= wanted) continue;
    const int now = std::min(std::max(mission.count + more, atLeast), wanted);
    if (now == std::exchange(mission.count, now)) continue;
    player.send(SP_Quest_Process{.iQIDX = index, .iType = now < wanted ? Count : Cleared, .iVar = now});
  }
}

const OnDeed counts(+[](Player& player, GoalType deed, int what, int more) {
  switch (deed) {
    case GoalType::Kill: return count(player, enum_Achievement_Goal::Kill_Monster, what, more);
    case GoalType::Use: return count(player, enum_Achievement_Goal::Item_Use, what, more);
    case GoalType::Get: return count(player, enum_Achievement_Goal::Item_Get, what, more);
    case GoalType::Buy: return count(player, enum_Achievement_Goal::Item_Buy, what, more);
    case GoalType::LevelAttain: return count(player, enum_Achievement_Goal::Reach_Level, 0, 0, what);
    case GoalType::Munpa: return count(player, enum_Achievement_Goal::Banpa_Donation, 0, more);
    default: return;
  }
});
void countLogin(Player& player) {  // once a day, however often his line is lost
  const uint32_t today = player.world->time.stamp() / aDay;
  if (std::exchange(player.me().own.of<Missions>().came, today) != today)
    count(player, enum_Achievement_Goal::Login_Count, 0, 1);
}
const OnEntry login(+[](Player& player) {
  countLogin(player);
  count(player, enum_Achievement_Goal::Reach_Level, 0, 0, player.me().level);
});

// --- each day, on Mondays and on a month's first Monday: clients take a month's end for a week's, too

int beginAnew(Player& player) {
  const uint32_t today = player.world->time.stamp() / aDay,
                 last = std::exchange(player.me().own.of<Missions>().day, today);
  if (last == 0 || last == today) return 0;
  const auto [day, week, month] = over(mondayOf(last), mondayOf(today));
  const int ended = month ? 3 : week ? 2 : 1;
  for (auto& [index, mission] : missionsOf(player.me()))
    if (row("MissionInfo", index)->number("type") < ended) mission = {};
  redrawRequests(player.me());
  return ended;
}
// Who plays over midnight hears of it.
void waitForMidnight(World& world) {
  world.time.after(aDay - world.time.stamp() % aDay, [&world] {
    for (Player* const player : world.players) {
      if (!player->inWorld) continue;
      player->send(SP_Quest_Init{.m_byInterval = uint8_t(beginAnew(*player))});
      tellRequests(*player);
      tellLimits(*player);
      tellGuildMissions(*player);
      countLogin(*player);
    }
    waitForMidnight(world);
  });
}
struct Midnight {
  bool comes = false;
};
const OnEntry awaited(
    +[](Player& player) {
      if (!std::exchange(player.world->own.of<Midnight>().comes, true)) waitForMidnight(*player.world);
    },
    OnEntry::First);

int claim(Player& player, int index, Gains& gains) {
  Character& me = player.me();
  auto& all = missionsOf(me);
  const auto found = all.find(index);
  const SampleRow* const its = row("MissionInfo", index);
  if (found == all.end() || !its || found->second.rewarded || found->second.count < its->number("count")) return NotNow;
  if (!gains.takeItem(me, *its)) return NoRoom;
  found->second.rewarded = true;
  const int reached = its->number("goal") == int(enum_Achievement_Goal::Reach_Level) ? me.level : found->second.count;
  if (its->number("type") == int(enum_Achievement_Type::Character))
    for (const auto& [next, follower] : rows("MissionInfo"))
      if (follower.number("type") == its->number("type") && follower.number("group") == its->number("group") &&
          follower.number("level") == its->number("level") + 1) {
        gains.next = all[next].count = std::min(reached, follower.number("count"));
        all.erase(index);
        break;
      }
  me.rubies += its->number("gold");
  me.silver += its->number("silver");
  gains.rubies += its->number("gold");
  gains.silver += its->number("silver");
  gains.coins += its->number("money");
  return Fine;
}

std::vector<int> open(Player& player) {  // claiming one may put another in its place
  std::vector<int> all;
  for (const auto& [index, mission] : missionsOf(player.me())) all.push_back(index);
  return all;
}
// Of several at once: nothing came, as his bag is full.
int refusalOf(const std::set<int>& claims) { return claims.count(NoRoom) && !claims.count(Fine) ? NoRoom : Fine; }
const OnRequest claimAll(+[](Player& player, const CP_ALL_PROCESS_REWARD& asked) {
  constexpr int ofMissions = 2;
  const bool missions = asked._i32RewardProcessType == ofMissions;
  Gains gains;
  std::set<int> claims;
  for (const int index : missions ? open(player) : offeredRequests(player.me()))
    claims.insert(missions ? claim(player, index, gains) : claimRequest(player, index, gains));
  SP_ALL_PROCESS_REWARD all{._i32Result = refusalOf(claims), ._i32RewardProcessType = asked._i32RewardProcessType};
  all._i64RewardValue = {{gains.coins, gains.rubies, gains.silver, gains.exp}};
  for (size_t i = 0; i < std::min(gains.items.size(), all._stRewardItemInfo.size()); ++i)
    all._stRewardItemInfo[i] = uint32_t(gains.items[i].item) | uint32_t(gains.items[i].count) << 16;
  player.send(all);
  handOut(player, gains);
});
}  // namespace

bool Gains::takeItem(const Character& who, const SampleRow& row) {
  const int item = oneOf(numbers(row, "items"), who.job - 1);
  if (!item) return true;
  items.push_back({item, row.number("itemCount")});
  if (hasRoom(who, items)) return true;
  items.pop_back();
  return false;
}
void handOut(Player& player, const Gains& gains) {
  give(player, gains.items);
  if (gains.rubies) player.send(SP_Ruby{.iRuby = player.me().rubies});
  if (gains.silver) player.send(SP_Silver{.iSilver = player.me().silver});
  if (gains.coins) earn(player, gains.coins);
  if (gains.exp) gainExp(player, gains.exp);
}

void addMissions(Player& player, SP_MyQuestInfo& info) {
  beginAnew(player);
  std::map<int, size_t> places;
  for (const auto& [index, mission] : missionsOf(player.me())) {
    const int type = row("MissionInfo", index)->number("type");
    const std::span<QuestInfo> lists[] = {{info.quest_Mission_Day.data(), info.quest_Mission_Day.size()},
                                          {info.quest_Mission_Week.data(), info.quest_Mission_Week.size()},
                                          {info.quest_Mission_Monthly.data(), info.quest_Mission_Monthly.size()},
                                          {info.quest_Achieve.data(), info.quest_Achieve.size()}};
    const auto list = lists[std::clamp(type, 0, 3)];
    if (places[type] < list.size())
      list[places[type]++] = {.iQIDX = index, .bReward = mission.rewarded, .iCur = mission.count};
  }
}

bool rewardMission(Player& player, const CP_Quest_Process& asked) {
  const auto reward = [&](int index, bool answers) {
    Gains gains;
    const int result = claim(player, index, gains);
    if (result && !answers) return result;  // not this one
    player.send(
        SP_Quest_Process{.iResult = result, .iQIDX = index, .iType = Reward, .iVar = gains.next, .bAnswer = answers});
    handOut(player, gains);
    return result;
  };
  if (asked.iType == Reward) return reward(asked.iQIDX, true), true;
  if (asked.iType != AllRewards) return false;
  std::set<int> claims;
  for (const int index : open(player)) claims.insert(reward(index, false));
  player.send(SP_Quest_Process{.iResult = refusalOf(claims), .iType = AllRewards, .bAnswer = true});
  return true;
}

}  // namespace sandbox
