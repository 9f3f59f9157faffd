// Coming to another map, from the tap on "go" until the loading screen has gone: the work of all frames without the
// time between them, and the longest frame, which should stay below 16 ms.
#include <benchmark/benchmark.h>

#include "core/PlayerState.h"
#include "features/warps/Warps.h"
#include "login/Login.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"

namespace {
using Steady = std::chrono::steady_clock;

struct Traveller : Login {
  Traveller() {
    Log::echo(false);
    if (Walk([this] { clock.frame(); }, OneClock::frameLength, {}).play({&Walk::arrive, &Walk::begin}) != 0) std::abort();
  }
  void TestBody() override {}

  void go(int place, int map) {
    const auto stands = [map] {
      return GameMain::MyMapIndex == map && NetworkMain::currentOrder == ProcessOrder::regen &&
             !GameMain::_LoadingUI->covers();
    };
    NetworkMain::UIWarp(place);
    while (!stands()) {
      const auto began = Steady::now();
      clock.frame();
      const std::chrono::duration<double, std::milli> took = Steady::now() - began;
      work += took.count();
      longest = std::max(longest, took.count());
    }
    for (int i = 0; i < 300; ++i) clock.frame();  // until he may go on
  }
  OneClock clock{server};
  double work = 0, longest = 0;
};

void enterMap(benchmark::State& state) {
  constexpr std::pair<int, int> town{1, 1001}, mountain{2, 1002};
  Traveller player;
  bool away = false;
  for (auto _ : state) {
    player.work = 0;
    away = !away;
    const auto [place, map] = away ? mountain : town;
    player.go(place, map);
    state.SetIterationTime(player.work / 1000);
  }
  state.counters["longest_ms"] = player.longest;
}
BENCHMARK(enterMap)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(6);
}  // namespace

BENCHMARK_MAIN();
