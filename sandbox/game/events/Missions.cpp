// A newcomer's missions of seven days, and what those get who pay.
#include "data/quests/TextData_QuestInfo.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/events/Events.h"

namespace sandbox {
namespace {
enum Number : uint32_t { SevenDays = 10, Payments = 12 };

// --- seven days; the first two are open at once, then one more each day
struct Mission {
  int goal, target, count;  // goal: an achievement's of the missions' table
  GoalType deed;
};
constexpr int ofADay = 5, days = 7;
int openDays(Player& player) { return std::min(days, 2 + daysSinceFirst(player)); }
constexpr Mission missions[ofADay] = {{4, 0, 10, GoalType::Kill},
                                    {15, 0, 3, GoalType::Buy},
                                    {13, 0, 3, GoalType::Use},
                                    {4, 0, 30, GoalType::Kill},
                                    {15, 0, 10, GoalType::Buy}};
struct Done {
  std::array<int, days * ofADay> counts{};
  std::array<bool, days * ofADay> taken{};
  std::array<bool, days> gifts{};
  int reached() const {
    int sum = 0;
    for (size_t i = 0; i < counts.size(); ++i) sum += counts[i] >= missions[i % ofADay].count;
    return sum;
  }
};
const OnDeed counts(+[](Player& player, GoalType deed, int, int count) {
  enum News { GoesOn = 30, Reached = 31 };
  Done& done = player.me().own.of<Done>();
  for (size_t i = 0; i < size_t(openDays(player) * ofADay); ++i) {
    const Mission& mission = missions[i % ofADay];
    if (mission.deed != deed || done.counts[i] >= mission.count) continue;
    done.counts[i] = std::min(mission.count, done.counts[i] + count);
    const bool reached = done.counts[i] == mission.count;
    player.send(SP_Event_Process{.iType = reached ? Reached : GoesOn,
                                 .iVar = reached ? done.reached() : done.counts[i],
                                 .uEUnique = uint32_t(i)});
  }
});
void claimMission(Player& player, const CP_Event& asked) {
  enum { AMission = 30, AGift = 31 };
  constexpr int coins = 0, item = 5;
  Done& done = player.me().own.of<Done>();
  const auto order = size_t(asked.iRewardOrder);
  const bool isMission = asked.iEventType == AMission;
  const bool due =
      isMission ? order < done.taken.size() && !done.taken[order] && done.counts[order] >= missions[order % ofADay].count
                : asked.iEventType == AGift && order < done.gifts.size() && !done.gifts[order] &&
                      int(order) < done.reached() / ofADay;
  if (!due) return answer(player, asked, TooEarly, asked.iEventType);
  if (!reward(player, isMission ? coins : item, 703, isMission ? 500 : 1))
    return answer(player, asked, NoRoom, asked.iEventType);
  (isMission ? done.taken[order] : done.gifts[order]) = true;
  answer(player, asked, Fine, asked.iEventType);
}
const RunningEvent sevenDays{SevenDays,
                             +[](Player& player, SP_EventList& list) {
                               constexpr int coins = 2, item = 1;
                               const Done& done = player.me().own.of<Done>();
                               list.m_SevenDayMissionInfo = eventHeader(player, SevenDays);
                               list.m_SevenDayMissionInfo.dwProgressInfo = uint32_t(openDays(player) - 1);
                               list.m_SevenDayMissionInfo.iVar1 = days * ofADay;
                               list.m_SevenDayMissionInfo.iVar2 = done.reached();
                               for (size_t i = 0; i < done.counts.size(); ++i) {
                                 const Mission& mission = missions[i % ofADay];
                                 list.m_SevenDayMission_Reward[i] = {.uEUnique = uint32_t(i),
                                                                     .iVar1 = mission.goal,
                                                                     .iVar2 = mission.target,
                                                                     .iVar3 = mission.count,
                                                                     .iVar4 = done.counts[i],
                                                                     .m_byRewardType = coins,
                                                                     .iRewardVar2 = 500,
                                                                     .bReward = done.taken[i]};
                               }
                               for (size_t i = 0; i < done.gifts.size(); ++i)
                                 list.m_SevenDayMission_AchieveReward[i] = {
                                     .m_byType = item, .iVar1 = 703, .iVar2 = 1, .bReward = done.gifts[i]};
                             },
                             claimMission};

// --- payments of the account
struct Thanked {
  std::set<int> steps;
};
void tellWhetherDue(Player& player) {
  enum { AreDue = 102, No = 1, Yes = 2 };
  const auto& taken = player.account->own.of<Thanked>().steps;
  const auto& steps = rowsOf("AccumulateChargingEventInfo");
  const bool due = std::any_of(steps.begin(), steps.end(), [&](const SampleRow& step) {
    return step.number("paid") <= player.account->paid && !taken.count(step.number("index"));
  });
  player.send(SP_Event_Process{.iType = AreDue, .iVar = due ? Yes : No});
}
const RunningEvent payments{
    Payments,
    +[](Player& player, SP_EventList& list) {
      list.m_AccumulatePaymentEvent = eventHeader(player, Payments);
      list.m_AccumulatePaymentEvent.iVar1 = player.account->paid;
      for (const int step : player.account->own.of<Thanked>().steps)
        list.m_AccumulatePayment_RewardList[size_t(step)].bReward = true;
      tellWhetherDue(player);
    },
    +[](Player& player, const CP_Event& asked) {
      enum { AStep = 8, Taken = 101 };
      const SampleRow* const step = row("AccumulateChargingEventInfo", asked.iRewardOrder);
      auto& steps = player.account->own.of<Thanked>().steps;
      if (!step || step->number("paid") > player.account->paid || steps.count(asked.iRewardOrder))
        return answer(player, asked, TooEarly, AStep);
      constexpr int kinds[] = {0, 0, 1, 5, 7};         // the table says coins, diamonds, item, mileage
      for (const char place : {'1', '2', '3', '4'}) {  // the item comes first
        const auto its = [&](std::string name) { return step->number(name + place); };
        if (its("count") && !reward(player, kinds[its("type")], its("item"), its("count")))
          return answer(player, asked, NoRoom, AStep);
      }
      steps.insert(asked.iRewardOrder);
      player.send(SP_Event_Process{.iType = Taken, .iVar = 0, .uEUnique = uint32_t(asked.iRewardOrder)});
      tellWhetherDue(player);
      answer(player, asked, Fine, AStep);
    }};
}  // namespace
}  // namespace sandbox
