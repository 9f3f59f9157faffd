// The longest frame while a bag of 500 items opens, drawn into memory at 1920x1080: `first` for the first time, `again`
// later; and while it is `scrolled` from end to end. All should stay below 16 ms. Pictures and window are there before,
// as after the loading screen. The machine may be busy with something else: the best of several runs counts.
#include <benchmark/benchmark.h>

#include "core/Hub.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Background.h"
#include "features/inventory/UICon_Inven.h"
#include "sandbox/content/SampleContent.h"
#include "sandbox/web/SamplePackages.h"
#include "ui/framework/UIManager.h"

namespace {
struct Player {
  Player() {
    static const auto packages = SamplePackages::all();
    Log::echo(false);
    resetStates(Life::Run);  // nothing of the former player's
    Clock::useVirtual({});
    Engine::start(Painter::memory(1920, 1080));
    SampleContent::load();
    GameMain::build();
    UIManager::build();
    const auto drawn = packages.find("sprite_atlas");
    if (drawn != packages.end()) {
      const Package atlases = ContentPackage::open(ContentPackage::pack(drawn->second));
      for (const Asset& asset : atlases->assets())
        if (asset.kind == "atlas") {
          Sprites::addAtlas(asset.name, atlases);
          Sprites::openAhead(asset.name);
        }
      Background::finish();
    }
    const auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    const std::vector<int> items = rows.keys();
    for (uint64_t unique = 1; unique <= 500; ++unique)
      GameMain::inventoryItems_New.add(
          unique,
          ItemLiveData_New::from({.iIndex = items[unique % items.size()], ._ui32Count = 7, .i64unique = unique}));
    GameMain::inventoryCnt = 500;
    UIManager::instance->start(UIManager::UISet(enum_UICon::UICon_Inven));
    for (int frame = 0; frame < 4; ++frame) Engine::frame(0.02);
  }
  ~Player() { Engine::stop(); }

  // All in seconds.
  static double frame() {
    using Steady = std::chrono::steady_clock;
    const auto start = Steady::now();
    Engine::frame(0.016);
    return std::chrono::duration<double>(Steady::now() - start).count();
  }
  double open() {
    double longest = 0;
    UIManager::UIOpen(enum_UICon::UICon_Inven);
    for (int i = 0; i < 8; ++i) longest = std::max(longest, frame());
    if (!shown<UICon_Inven>()) std::abort();
    return longest;
  }
  double scroll(float step) {
    InfinitScroll& list = *shown<UICon_Inven>()->InfinitScroll;
    double longest = 0;
    for (float way = 0; way < list.ScrollView->content().height(); way += step) {
      list.ScrollView->setOffset({0, way});
      longest = std::max(longest, frame());
    }
    return longest;
  }
};

void best(benchmark::internal::Benchmark* of) {
  const auto least = [](const std::vector<double>& all) { return *std::min_element(all.begin(), all.end()); };
  of->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(1)->Repetitions(10);
  of->ComputeStatistics("best", least)->ReportAggregatesOnly();
}

void first(benchmark::State& state) {
  for (auto _ : state) {
    Player player;
    state.SetIterationTime(player.open());
  }
}
BENCHMARK(first)->Apply(best);

void again(benchmark::State& state) {
  Player player;
  player.open();
  for (auto _ : state) {
    UIManager::UIClose(enum_UICon::UICon_Inven);
    Engine::frame(0.016);
    state.SetIterationTime(player.open());
  }
}
BENCHMARK(again)->Apply(best);

void scrolled(benchmark::State& state) {
  constexpr float fling = 150;  // more than a line in each frame
  Player player;
  player.open();
  for (auto _ : state) state.SetIterationTime(player.scroll(fling));
}
BENCHMARK(scrolled)->Apply(best);
}  // namespace

BENCHMARK_MAIN();
