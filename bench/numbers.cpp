// What 60 new numbers of damage add to the frame in which they come, drawn into memory at 1920x1080. Both should stay
// below 2 ms: `first` makes them, `again` finds idle ones there. The digits were drawn before, as after the first blow.
#include <benchmark/benchmark.h>

#include "core/Hub.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Camera.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudManage.h"

namespace {
struct Fight {
  Fight() {
    Log::echo(false);
    resetStates(Life::Run);
    Clock::useVirtual({});
    Engine::start(Painter::memory(1920, 1080));
    GameMain::build();
    UIManager::build();
    Camera& camera = SceneObject::create("Camera").add<Camera>();
    camera.object().setPosition({0, 0, -40});
    HudManage::SetDamage("ETC_EFF_UI_DamageReport", "1,234,567,890", colors::white, {});
    Engine::frame(0.02);
    Engine::frame(2);
  }
  ~Fight() { Engine::stop(); }

  // In seconds.
  static double frame(int blows) {
    using Steady = std::chrono::steady_clock;
    const auto start = Steady::now();
    for (int i = 0; i < blows; ++i)
      HudManage::SetDamage("ETC_EFF_UI_DamageReport", std::to_string(10'000 + next_++ * 7919 % 90'000), colors::white,
                           {float(i % 10) - 5, float(i / 10) - 3, 0});
    Engine::frame(0.02);
    return std::chrono::duration<double>(Steady::now() - start).count();
  }
  static double added() {
    const double calm = frame(0), fight = frame(60);
    Engine::frame(2);  // they are over
    return std::max(fight - calm, 0.0);
  }

 private:
  static inline int next_ = 0;
};

void first(benchmark::State& state) {
  for (auto _ : state) {
    Fight fight;
    state.SetIterationTime(fight.added());
  }
}
BENCHMARK(first)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(20);

void again(benchmark::State& state) {
  Fight fight;
  fight.added();
  for (auto _ : state) state.SetIterationTime(fight.added());
}
BENCHMARK(again)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(100);
}  // namespace
BENCHMARK_MAIN();
