// What 500 hits at once cost a frame, drawn into memory: `hits` less `calm` should stay below 7 ms, and `ended` be as
// cheap as `calm`.
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "world/effects/Effects.h"
#include "world/look/MapLook.h"

namespace {
constexpr int effects = 500;

struct Field {
  Field() {
    Clock::useVirtual({});
    Engine::start(Painter::memory(1600, 900));
    Engine::drawBehindCanvases(drawWorld);
    Camera& camera = SceneObject::create("Camera").add<Camera>();
    camera.orthographic = false;
    camera.fieldOfView = 20;
    const Sight sight;
    camera.object().setRotation(Quat::euler({sight.tilt, sight.yaw, 0}));
    camera.object().setPosition(camera.object().forward() * -40);
    SceneObject::create("Map").add<MapLook>();
    Engine::frame(0.02);
  }
  ~Field() { Engine::stop(); }

  void hits() {
    for (int i = 0; i < effects; ++i) {
      const Vec3 place{float(i % 25) * 0.7f - 9, 1, float(i / 25) * 0.9f - 9};
      GameMain::OutPoolEffect(nullptr, "Eff_Hit_Blade", place);
    }
    Engine::frame(0.02);
  }
};

void calm(benchmark::State& state) {
  Field field;
  for (auto _ : state) Engine::frame(0.0001);
}
BENCHMARK(calm)->Unit(benchmark::kMillisecond);

void hits(benchmark::State& state) {
  Field field;
  field.hits();
  for (auto _ : state) Engine::frame(0.0001);
}
BENCHMARK(hits)->Unit(benchmark::kMillisecond)->Iterations(100);

void ended(benchmark::State& state) {
  Field field;
  field.hits();
  for (int i = 0; i < 100; ++i) Engine::frame(0.02);
  for (auto _ : state) Engine::frame(0.0001);
}
BENCHMARK(ended)->Unit(benchmark::kMillisecond);

void made(benchmark::State& state) {
  Field field;
  for (auto _ : state) {
    EffectEndEvent* const effect = GameMain::OutPoolEffect(nullptr, "Eff_Hit_Blade", {});
    effect->PoolMe();
  }
}
BENCHMARK(made)->Unit(benchmark::kMicrosecond);
}  // namespace

BENCHMARK_MAIN();
