// The market with 5,000 kinds of items on offer: filtered by job and sorted, and searched by a part of the name. Each
// happens while the player looks on, so it should take far less than a frame of 16 ms.
#include <benchmark/benchmark.h>

#include "features/exchange/Kinds.h"

namespace {
const TradedKinds& offers() {
  static const TradedKinds all = [] {
    TradedKinds kinds;
    for (int i = 1; i <= 5000; ++i) {
      kinds.add({.item = i, .rank = i * 7 % 6, .detailType = 4, .jobs = 1u << i % 5, .name = fmt::format("{}번 검", i)});
      kinds.learn(i, uint32_t(i % 3), uint32_t(i * 31 % 9000));
    }
    return kinds;
  }();
  return all;
}
void filterAndSort(benchmark::State& state) {
  const int job = int(state.range(0));  // 0: all 5,000 are sorted
  for (auto _ : state) benchmark::DoNotOptimize(offers().ofType(4, job));
}
BENCHMARK(filterAndSort)->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

void searchByName(benchmark::State& state) {
  for (auto _ : state) benchmark::DoNotOptimize(offers().named("99번"));
}
BENCHMARK(searchByName)->Unit(benchmark::kMicrosecond);
}  // namespace
BENCHMARK_MAIN();
