// What a frame costs beyond the calls that it makes, and what a screen full of labels costs to lay out.
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Control.h"

namespace {
constexpr int components = 10000, routines = 2000;
volatile int sink = 0;

struct Worker : Component {
  int count = 0;
  void onFrame() override { ++count; }
};

// The least that one can do: the same virtual calls, and coroutines resumed by their handles.
struct Bare {
  struct promise_type {
    Bare get_return_object() { return {std::coroutine_handle<promise_type>::from_promise(*this)}; }
    std::suspend_never initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() {}
  };
  std::coroutine_handle<promise_type> handle;
};
Bare bareWork() {
  for (;;) {
    sink = sink + 1;
    co_await std::suspend_always{};
  }
}
Routine work() {
  for (;;) {
    sink = sink + 1;
    co_await nextFrame;
  }
}

struct Crowd {
  std::vector<Worker*> workers;
  Crowd() {
    Clock::useVirtual({});
    Engine::start(nullptr);
    for (int i = 0; i < components; ++i) workers.push_back(&SceneObject::create("worker").add<Worker>());
    Engine::frame(0.001);
  }
  ~Crowd() { Engine::stop(); }
};

// The compiler would guess the only class here and call it directly.
__attribute__((optimize("no-devirtualize-speculatively"))) void bareLoop(benchmark::State& state) {
  Crowd crowd;
  std::vector<Bare> coroutines;
  for (int i = 0; i < routines; ++i) coroutines.push_back(bareWork());
  for (auto _ : state) {
    for (Component* worker : crowd.workers) worker->onFrame();
    for (auto& coroutine : coroutines) coroutine.handle.resume();
  }
  for (auto& coroutine : coroutines) coroutine.handle.destroy();
}
BENCHMARK(bareLoop)->Unit(benchmark::kMicrosecond);

void wholeFrame(benchmark::State& state) {
  Crowd crowd;
  for (int i = 0; i < routines; ++i) crowd.workers[size_t(i)]->start(work());
  for (auto _ : state) Engine::frame(0.001);
}
BENCHMARK(wholeFrame)->Unit(benchmark::kMicrosecond);

void emptyFrame(benchmark::State& state) {
  Clock::useVirtual({});
  Engine::start(nullptr);
  for (auto _ : state) Engine::frame(0.001);
  Engine::stop();
}
BENCHMARK(emptyFrame)->Unit(benchmark::kMicrosecond);

void layOut200Labels(benchmark::State& state) {
  Clock::useVirtual({});
  Engine::start(nullptr);
  Canvas& canvas = Canvas::create("Canvas", 0);
  SceneObject& root = SceneObject::create("list", &canvas.object());
  root.setSize({1800, 1000});
  root.add<LayoutGroup>().kind = LayoutGroup::Kind::Flow;
  for (int i = 0; i < 200; ++i) {
    SceneObject& label = SceneObject::create("label", &root);
    label.add<Control>().text = "전투력 " + std::to_string(i * 977);
    label.add<TextFitter>().height = true;
  }
  int round = 0;
  for (auto _ : state) {
    ++round;
    root.children()[size_t(round % 200)]->control->text =
        "전투력 " + std::to_string(round);  // one is new in each frame
    LayoutGroup::settleAll();
  }
  Engine::stop();
}
BENCHMARK(layOut200Labels)->Unit(benchmark::kMicrosecond);

void hide10000Objects(benchmark::State& state) {
  Engine::start(nullptr);
  SceneObject& root = SceneObject::create("root");
  for (int i = 0; i < components; ++i) {
    Worker& worker = SceneObject::create("worker", &root).add<Worker>();
    if (i < routines) worker.start(work());
  }
  for (auto _ : state) {
    root.hide();
    root.show();
  }
  Engine::stop();
}
BENCHMARK(hide10000Objects)->Unit(benchmark::kMicrosecond);
}  // namespace

BENCHMARK_MAIN();
