// What 500 characters cost a frame that walk about with their plates, the server's messages among it.
// `crowd` less `alone`, without drawing them, should stay below 0.8 ms. `drawn` splits the frame of a whole screen into
// rules, layout and drawing, and counts what the picture costs the graphics processor: below 300 calls. It draws in a
// window where there is a display:   xvfb-run build/release/bin/bench_field
#include <SDL.h>
#include <benchmark/benchmark.h>
#include <dlfcn.h>

#include "core/GameOption.h"
#include "engine/Engine.h"
#include "engine/services/Background.h"
#include "support/Field.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/look/WorldView.h"

// Neighbours with one texture are one call: only a change begins another.
namespace {
int drawCalls = 0;
void count(const SDL_Texture* texture) {
  static const SDL_Texture* last = nullptr;
  drawCalls += std::exchange(last, texture) != texture;
}
template <class F>
F real(const char* name) {
  return reinterpret_cast<F>(dlsym(RTLD_NEXT, name));
}
}  // namespace
extern "C" int SDL_RenderGeometry(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Vertex* corners, int count,
                                  const int* indices, int indexCount) {
  static const auto draw = real<decltype(&SDL_RenderGeometry)>("SDL_RenderGeometry");
  ::count(texture);
  return draw(renderer, texture, corners, count, indices, indexCount);
}
extern "C" int SDL_RenderCopy(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Rect* from, const SDL_Rect* to) {
  static const auto draw = real<decltype(&SDL_RenderCopy)>("SDL_RenderCopy");
  ::count(texture);
  return draw(renderer, texture, from, to);
}

namespace {
using Steady = std::chrono::steady_clock;
constexpr double frameLength = 1.0 / 60;

class Meadow : public Field {
 public:
  explicit Meadow(int others) {
    GameMain::gameOption.fieldOfViewX = 128;  // all of them are seen
    for (int i = 0; i < others; ++i) {
      const Cell tile{3 + i % 25 * 2, 12 + i / 25 * 2};
      const FieldId unique(100 + i);
      const Character* who = nullptr;
      if (i % 4 == 0)
        who = &player(unique, "길손", tile);
      else
        who = &monster(unique, 1001, tile);
      walkers_.push_back({unique, tile, 1 / double(std::max(who->GetMovementSpeed(), 0.5f)), 0.01 * i});
    }
  }
  void TestBody() override {}

  // Each goes to and fro between two tiles, and is told so when he sets out.
  void frame() {
    now_ += frameLength;
    for (Walker& one : walkers_) {
      if (one.next > now_) continue;
      one.next += one.stepTime;
      one.away = !one.away;
      const uint32_t tile = NetworkMain::CombineXY(one.tile.x + one.away, one.tile.y);
      tell(SP_Move{.dwFieldUnique = one.unique, ._poition = tile, ._TargetPoition = tile});
    }
    Engine::frame(frameLength);
  }

 private:
  template <class P>
  static void tell(P packet) {
    packet.m_Header.wID[1] = sizeof packet;
    NetworkMain::on_recv(packet);
  }
  struct Walker {
    FieldId unique;
    Cell tile;
    double stepTime, next;
    bool away = false;
  };
  std::vector<Walker> walkers_;
  double now_ = 0;
};

void run(benchmark::State& state, int others) {
  Meadow meadow(others);
  for (int i = 0; i < 400; ++i) meadow.frame();
  for (auto _ : state) meadow.frame();
}
// The last of all that a frame calls before it is laid out.
struct LastCall : Component {
  Steady::time_point at;
  void onLateFrame() override { at = Steady::now(); }
};

void drawn(benchmark::State& state) {
  Meadow meadow(500);
  auto window = Painter::window("crowd", 1920, 1080);
  Engine::start(window ? std::move(window) : Painter::memory(1920, 1080));
  Steady::time_point laidOut;
  Engine::drawBehindCanvases([&](Painter&) { laidOut = Steady::now(); });
  Engine::drawBehindCanvases(drawWorld);
  const LastCall& last = SceneObject::create("last").add<LastCall>();
  for (int i = 0; i < 400; ++i) {
    meadow.frame();
    Background::finish();  // all figures are there
  }
  std::chrono::duration<double, std::milli> rules{}, layout{}, drawing{};
  drawCalls = 0;
  for (auto _ : state) {
    const auto began = Steady::now();
    meadow.frame();
    rules += last.at - began;
    layout += laidOut - last.at;
    drawing += Steady::now() - laidOut;
  }
  const auto average = [](double sum) { return benchmark::Counter(sum, benchmark::Counter::kAvgIterations); };
  state.counters["rules_ms"] = average(rules.count());
  state.counters["layout_ms"] = average(layout.count());
  state.counters["drawing_ms"] = average(drawing.count());
  state.counters["draw_calls"] = average(drawCalls);
  Engine::start(nullptr);
}
BENCHMARK(drawn)->Unit(benchmark::kMillisecond);

void alone(benchmark::State& state) { run(state, 0); }
BENCHMARK(alone)->Unit(benchmark::kMillisecond);
void crowd(benchmark::State& state) { run(state, 500); }
BENCHMARK(crowd)->Unit(benchmark::kMillisecond);
}  // namespace

BENCHMARK_MAIN();
