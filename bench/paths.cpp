// What the way to a tile costs on a map of 512 by 512 tiles, from its middle.
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/SceneObject.h"
#include "world/map/AStar.h"
#include "world/map/MapObject.h"

namespace {
constexpr int size = 512;
constexpr Cell start{256, 256};

// `wall` says where nobody can go.
void search(benchmark::State& state, bool (*wall)(int x, int y), Cell goal) {
  Clock::useVirtual({});
  Engine::start(nullptr);
  std::string rows;
  for (int y = 0; y < size; ++y) {
    std::string row;
    for (int x = 0; x < size; ++x) row += wall(x, y) ? '~' : '.';
    rows += (y ? ",\"" : "\"") + row + '"';
  }
  SceneObject::create("map").add<MapObject>().lay(MapPlan::read("{\"ground\": [" + rows + "]}"));
  AStar paths;
  size_t tiles = 0;
  for (auto _ : state) tiles += paths.Algorithm(start, goal, true).size();
  state.counters["looked"] = paths.looked;
  state.counters["length"] = double(tiles) / double(state.iterations());
  Engine::stop();
}

void openField(benchmark::State& state) {
  search(state, [](int, int) { return false; }, {300, 280});
}
void maze(benchmark::State& state) {  // walls with a gap at one end, then at the other
  search(state, [](int x, int y) { return x % 4 == 2 && y % 32 != (x % 8 == 2 ? 0 : 16); }, {290, 250});
}
void unreachable(benchmark::State& state) {  // a court without a gate
  const auto wall = [](int x, int y) { return std::max(std::abs(x - 290), std::abs(y - 270)) == 3; };
  search(state, wall, {290, 270});
}
void tooFar(benchmark::State& state) {
  search(state, [](int, int) { return false; }, {500, 500});
}
BENCHMARK(openField)->Unit(benchmark::kMicrosecond);
BENCHMARK(maze)->Unit(benchmark::kMicrosecond);
BENCHMARK(unreachable)->Unit(benchmark::kMicrosecond);
BENCHMARK(tooFar)->Unit(benchmark::kMicrosecond);
}  // namespace

BENCHMARK_MAIN();
