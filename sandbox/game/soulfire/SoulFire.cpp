// Soul fires: everybody has lit the first. They make stronger and burn energy for as long as they are on.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Fortune.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
enum SoulRefusal {
  NoFire = 548,
  WrongStep = 549,
  LastStep = 550,
  SoulLevel = 552,
  NoMaterial = 553,
  Missed = 554,
  NoEnergy = 547
};
constexpr int power = 4;

struct SoulFires {
  std::array<int, 10> steps{1};
  uint32_t burning = 1;
  int energy = 12'000, lit = 0;  // 0: out; otherwise how often it was lit
  int timesLit = 0;
};
SoulFires& of(Player& player) { return player.me().own.of<SoulFires>(); }

const SampleRow* rowOf(int group, int step) {
  for (const SampleRow& row : rowsOf("SoulFireInfo"))
    if (row.number("group") == group && row.number("step") == step) return &row;
  return nullptr;
}
template <class Call>
void eachBurning(const SoulFires& fires, Call call) {
  for (int group = 1; group <= int(fires.steps.size()); ++group)
    if (const SampleRow* const row = fires.burning >> (group - 1) & 1 && fires.steps[size_t(group) - 1]
                                         ? rowOf(group, fires.steps[size_t(group) - 1])
                                         : nullptr)
      call(*row);
}
int needOf(const SoulFires& fires) {
  int need = 0;
  eachBurning(fires, [&](const SampleRow& row) { need += row.number("used"); });
  return need;
}
void strengthen(Player& player) {
  std::map<int, int> options;
  const SoulFires& fires = of(player);
  if (fires.lit)
    eachBurning(fires, [&](const SampleRow& row) {
      const std::vector<int> stats = numbers(row, "stats"), values = numbers(row, "values");
      for (size_t i = 0; i < stats.size(); ++i)
        if (stats[i]) options[stats[i]] += values[i];
    });
  strengthen(player, power, options);
}
void burn(Player& player, int lit) {
  constexpr double pause = 10;
  player.after(pause, [lit](Player& later) {
    SoulFires& fires = of(later);
    if (fires.lit != lit) return;
    fires.energy = std::max(fires.energy - needOf(fires), 0);
    later.send(SP_SOULFIRE_COUNT{._i32SoulFireCount = fires.energy});
    burn(later, lit);
  });
}

const OnEntry lit(+[](Player& player) {
  SoulFires& fires = of(player);
  SP_SOULFIRE_INFO info{._i32SoulFireCount = fires.energy};
  std::copy(fires.steps.begin(), fires.steps.end(), info._i32SoulFireList.begin());
  player.send(info);
  player.send(SP_SOULFIRE_DETAIL_ONOFF{._bSoulFireDetailOnOff = int(fires.burning)});
  player.send(SP_SOULFIRE_ONOFF{._i32Type = fires.lit != 0});
  if (fires.lit) burn(player, fires.lit = ++fires.timesLit);  // as it did when he left
});

// The fallen feed them.
const OnDeed kills(+[](Player& player, GoalType deed, int beast, int count) {
  constexpr int most = 1'000'000, atLeast = 10, aLevel = 5;
  const BeastKind* const its = deed == GoalType::Kill ? beastKind(beast) : nullptr;
  if (!its) return;
  int& energy = of(player).energy;
  energy = std::min(energy + count * (atLeast + aLevel * its->level), most);
  player.send(SP_SOULFIRE_COUNT{._i32SoulFireCount = energy});
});

const OnRequest onOff(+[](Player& player, const CP_SOULFIRE_ONOFF& asked) {
  SoulFires& fires = of(player);
  const bool on = asked._i32Type == 1;
  const int need = needOf(fires);
  const int result = on && (need == 0 || fires.energy < need) ? NoEnergy : 0;
  if (!result) fires.lit = on ? ++fires.timesLit : 0;
  player.send(SP_SOULFIRE_ONOFF{._i32Result = result, ._i32Type = fires.lit != 0});
  if (result) return;
  strengthen(player);
  if (on) burn(player, fires.lit);
});
const OnRequest groups(+[](Player& player, const CP_SOULFIRE_DETAIL_ONOFF& asked) {
  SoulFires& fires = of(player);
  fires.burning = uint32_t(asked._bSoulFireDetailOnOff) & ((1u << fires.steps.size()) - 1);
  player.send(SP_SOULFIRE_DETAIL_ONOFF{._bSoulFireDetailOnOff = int(fires.burning)});
  if (fires.lit) strengthen(player);
});

int raise(Player& player, int group, int step) {
  SoulFires& fires = of(player);
  if (group < 1 || size_t(group) > fires.steps.size() || !rowOf(group, 1)) return NoFire;
  int& reached = fires.steps[size_t(group) - 1];
  const SampleRow* const next = rowOf(group, reached + 1);
  if (!next) return LastStep;
  if (step != reached + 1) return WrongStep;
  if (player.me().level < next->number("level")) return SoulLevel;
  if (!lose(player, next->number("item"), next->number("count"))) return NoMaterial;
  if (player.world->between(1, 1000) > next->number("chance") / 1'000'000) return Missed;
  ++reached;
  return Fine;
}
const OnRequest enchant(+[](Player& player, const CP_SOULFIRE_ENFORCE& asked) {
  const int group = asked._i32SoulFireNumber, result = raise(player, group, asked._i32EnforceNumber);
  const auto& steps = of(player).steps;
  player.send(SP_SOULFIRE_ENFORCE{
      ._i32Result = result,
      ._i32SoulFireNumber = group,
      ._i32EnforceNumber = group >= 1 && size_t(group) <= steps.size() ? steps[size_t(group) - 1] : 0});
  if (!result && of(player).lit) strengthen(player);
});
}  // namespace
}  // namespace sandbox
