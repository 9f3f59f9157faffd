// What 500 effects at once cost a frame, drawn into memory: `sparks`, of eight particles each, less `calm` should stay
// below 7 ms, and `ended` be as cheap as `calm`. `hits` have the brush's large strokes as well, which are a graphics
// card's work.
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "world/effects/EffectParts.h"
#include "world/look/MapLook.h"

namespace {
constexpr int effects = 500;
EFFECT("Bench_Sparks") {
  sparks(effect, 8, inks::gold);
  lasts(effect, 1);
}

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
    SceneObject::create("Map").add<MapLook>().object().hide();  // its ground would hide what effects cost
    Engine::frame(0.02);
  }
  ~Field() { Engine::stop(); }

  static void all(const char* name) {
    for (int i = 0; i < effects; ++i) {
      const Vec3 place{float(i % 25) * 0.7f - 9, 1, float(i / 25) * 0.9f - 9};
      GameMain::OutPoolEffect(nullptr, name, place);
    }
    Engine::frame(0.02);
  }
};

void calm(benchmark::State& state) {
  Field field;
  for (auto _ : state) Engine::frame(0.0001);
}
BENCHMARK(calm)->Unit(benchmark::kMillisecond);

void burning(benchmark::State& state, const char* name) {
  Field field;
  Field::all(name);
  for (auto _ : state) Engine::frame(0.0001);
}
BENCHMARK_CAPTURE(burning, sparks, "Bench_Sparks")->Unit(benchmark::kMillisecond)->Iterations(100);
BENCHMARK_CAPTURE(burning, hits, "Eff_Hit_Blade")->Unit(benchmark::kMillisecond)->Iterations(30);

void ended(benchmark::State& state) {
  Field field;
  Field::all("Eff_Hit_Blade");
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
