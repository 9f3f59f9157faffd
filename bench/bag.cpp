// The longest frame while a bag of 500 items opens, drawn into memory at 1920x1080: `first` builds the screen, `again`
// finds it there. Both should stay below 16 ms. The pictures are there before, as after the loading screen.
#include <benchmark/benchmark.h>

#include "core/Hub.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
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
          Sprites::openAhead(asset.name, [](const auto& opened) { Engine::painter()->keep(opened); });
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
    Engine::frame(0.02);
  }
  ~Player() { Engine::stop(); }

  // In seconds.
  double open() {
    using Steady = std::chrono::steady_clock;
    double longest = 0;
    UIManager::UIOpen(enum_UICon::UICon_Inven);
    for (int frame = 0; frame < 8; ++frame) {
      const auto start = Steady::now();
      Engine::frame(0.016);
      longest = std::max(longest, std::chrono::duration<double>(Steady::now() - start).count());
    }
    if (!shown<UICon_Inven>()) std::abort();
    return longest;
  }
};

void first(benchmark::State& state) {
  for (auto _ : state) {
    Player player;
    state.SetIterationTime(player.open());
  }
}
BENCHMARK(first)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);

void again(benchmark::State& state) {
  Player player;
  player.open();
  for (auto _ : state) {
    UIManager::UIClose(enum_UICon::UICon_Inven);
    Engine::frame(0.016);
    state.SetIterationTime(player.open());
  }
}
BENCHMARK(again)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(50);
}  // namespace

BENCHMARK_MAIN();
