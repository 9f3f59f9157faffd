// What 500 characters cost a frame that walk about with their plates, the server's messages among it, without drawing
// them: `crowd` less `alone` should stay below 0.8 ms.
#include <benchmark/benchmark.h>

#include "core/GameOption.h"
#include "engine/Engine.h"
#include "support/Field.h"

namespace {
constexpr double frameLength = 1.0 / 60;

class Meadow : public Field {
 public:
  explicit Meadow(int others) {
    GameMain::gameOption.fieldOfViewX = 128;  // all of them are seen
    for (int i = 0; i < others; ++i) {
      const Cell tile{3 + i % 25 * 2, 12 + i / 25 * 2};
      const uint32_t unique = 100 + uint32_t(i);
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
    uint32_t unique;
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
void alone(benchmark::State& state) { run(state, 0); }
BENCHMARK(alone)->Unit(benchmark::kMillisecond);
void crowd(benchmark::State& state) { run(state, 500); }
BENCHMARK(crowd)->Unit(benchmark::kMillisecond);
}  // namespace

BENCHMARK_MAIN();
