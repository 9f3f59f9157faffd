// Season passes: missions bring points, points bring steps, and each grade that he has bought gives a reward a step.
#include "data/quests/TextData_QuestInfo.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/events/Events.h"

namespace sandbox {
namespace {
constexpr int grades = 2, notOpen = NotNow;
struct Progress {
  int level = 1, points = 0;
  std::array<uint32_t, 3> taken{};
};
struct Passes {
  std::map<int, Progress> passes;
  std::map<int, std::pair<uint32_t, int>> missions;  // when they were last renewed, and how far he is
};
Passes& of(Player& player) { return player.me().own.of<Passes>(); }

// How far he is with a mission: those of the day and of the week begin anew.
int& doneOf(Player& player, const SampleRow& mission) {
  enum Tab { Daily = 0, Weekly = 1 };
  const int tab = mission.number("tab");
  const uint32_t today = player.world->time.stamp() / aDay, period = tab == Daily    ? today
                                                                     : tab == Weekly ? weekOf(today)
                                                                                     : 0;
  auto& [since, done] = of(player).missions[mission.number("index")];
  if (std::exchange(since, period) != period) done = 0;
  return done;
}

bool hasGrade(Player& player, int pass, int grade) {
  const SampleRow* const its = row("PassPeriodInfo", pass);
  const int product = its ? its->number(fmt::format("shop{}", grade + 1)) : 0;
  return product && timesBought(player, product);
}
const SampleRow* stepOf(int pass, int level) {
  for (const SampleRow& step : rowsOf("PassRewardInfo"))
    if (step.number("category") == row("PassPeriodInfo", pass)->number("category") && step.number("level") == level)
      return &step;
  return nullptr;
}
void addPoints(Player& player, int pass, int points) {
  Progress& progress = of(player).passes[pass];
  progress.points += points;
  for (const SampleRow* step = stepOf(pass, progress.level); step && progress.points >= step->number("exp");
       step = stepOf(pass, progress.level)) {
    if (!stepOf(pass, progress.level + 1)) break;
    progress.points -= step->number("exp");
    ++progress.level;
    if (hasGrade(player, pass, 0) || hasGrade(player, pass, 1))  // else the step gives him nothing yet
      player.send(SP_SEASONPASS_NOTICE{._i32SeasonPassIndex = pass});
  }
}
const OnDeed counts(+[](Player& player, GoalType deed, int, int count) {
  enum Mission { Kills = 4, Uses = 13, Levels = 21 };
  for (const SampleRow& mission : rowsOf("PassMissionInfo")) {
    const int type = mission.number("type"), needed = mission.number("count");
    const bool fits = (type == Kills && deed == GoalType::Kill) || (type == Uses && deed == GoalType::Use);
    int& done = doneOf(player, mission);
    if (done >= needed || (!fits && type != Levels)) continue;
    done = type == Levels ? std::min(needed, player.me().level) : std::min(needed, done + count);
    if (done == needed) addPoints(player, mission.number("pass"), mission.number("exp"));
  }
});

const OnRequest state(+[](Player& player, const CP_SEASONPASS_INFO& asked) {
  const int pass = asked.i32SeasonPassIndex;
  if (!row("PassPeriodInfo", pass)) return player.send(SP_SEASONPASS_INFO{._i32Result = notOpen});
  const Progress& progress = of(player).passes[pass];
  SP_SEASONPASS_INFO reply;
  reply._passInfo._i32SeasonPassActive = true;
  reply._passInfo._i32Level = progress.level;
  reply._passInfo._i32Exp = progress.points;
  for (int grade = 0; grade < grades; ++grade)
    reply._passInfo._bGradeActive[size_t(grade)] = hasGrade(player, pass, grade);
  std::copy(progress.taken.begin(), progress.taken.end(), reply._passInfo._bReward.begin());
  player.send(reply);
});

int take(Player& player, int pass, int grade, int level) {
  const SampleRow* const step = row("PassPeriodInfo", pass) ? stepOf(pass, level) : nullptr;
  if (!step || grade < 0 || grade >= grades) return notOpen;
  Progress& progress = of(player).passes[pass];
  uint32_t& taken = progress.taken[size_t(grade)];
  const uint32_t bit = 1u << (level - 1);
  if (!hasGrade(player, pass, grade) || level > progress.level || taken & bit) return TooEarly;
  if (!give(player, step->number(fmt::format("reward{}", grade + 1)), step->number(fmt::format("count{}", grade + 1))))
    return NoRoom;
  taken |= bit;
  return Fine;
}
const OnRequest takeOne(+[](Player& player, const CP_SEASONPASS_REWARD& asked) {
  player.send(
      SP_SEASONPASS_REWARD{._i32Result = take(player, asked._i32SeasonPassIndex, asked._i32Grade, asked._i32Level),
                           ._i32SeasonPassIndex = asked._i32SeasonPassIndex,
                           ._i32Grade = asked._i32Grade,
                           ._i32Level = asked._i32Level});
});
const OnRequest takeAll(+[](Player& player, const CP_SEASONPASS_ALL_REWARD& asked) {
  const int pass = asked._i32SeasonPassIndex;
  int result = TooEarly;
  const int level = of(player).passes[pass].level;
  for (int grade = 0; grade < grades; ++grade)
    for (int step = 1; step <= level; ++step) {
      const int one = take(player, pass, grade, step);
      if (one == Fine || (one == NoRoom && result != Fine)) result = one;
    }
  SP_SEASONPASS_ALL_REWARD reply{._i32Result = result, ._i32SeasonPassIndex = pass};
  const auto& taken = of(player).passes[pass].taken;
  std::copy(taken.begin(), taken.end(), reply._bReward.begin());
  player.send(reply);
});
const OnRequest missions(+[](Player& player, const CP_SEASONPASS_QUEST_INFO& asked) {
  SP_SEASONPASS_QUEST_INFO reply;
  size_t place = 0;
  for (const SampleRow& mission : rowsOf("PassMissionInfo")) {
    if (mission.number("pass") != asked._i32SeasonPassIndex || place == reply._questInfo.size()) continue;
    const int done = doneOf(player, mission);
    reply._questInfo[place++] = {mission.number("index"), done, done >= mission.number("count")};
  }
  player.send(reply);
});
}  // namespace
}  // namespace sandbox
