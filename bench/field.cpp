// What 500 characters cost a frame that walk about with their plates, the server's messages among it.
// `crowd` less `alone`, without drawing them, should stay below 0.8 ms. `drawn` splits the frame of a whole screen into
// rules, layout and drawing, and counts what the picture costs the graphics processor: below 300 calls. It draws in a
// window where there is a display:   xvfb-run build/release/bin/bench_field
// `square` is a castle's evening without a graphics card: a hundred people who ride and fight, all with buffs, and
// their beasts. PICTURES=folder saves it, SIZE=2048x1536 shows it on another display.
#include <SDL.h>
#include <benchmark/benchmark.h>
#include <dlfcn.h>

#include "core/GameOption.h"
#include "core/HudHooks.h"
#include "engine/Engine.h"
#include "engine/draw/Sprites.h"
#include "engine/media/Particles.h"
#include "engine/services/Background.h"
#include "net/packets/Beasts.h"
#include "net/packets/Combat.h"
#include "sandbox/web/SamplePackages.h"
#include "startup/DataHolder.h"
#include "startup/definitions/SkillManage.h"
#include "support/Field.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/effects/Strokes.h"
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

// A field on which the same things happen again and again.
class Lively : public Field {
 public:
  Lively() { Log::echo(false); }
  void TestBody() override {}
  void frame() {
    now_ += frameLength;
    for (Habit& one : habits_) {
      if (one.next > now_) continue;
      one.next += one.every;
      one.act();
    }
    Engine::frame(frameLength);
  }

 protected:
  void again(double first, double every, std::function<void()> act) { habits_.push_back({first, every, act}); }
  // To and fro between two tiles; he is told so when he sets out.
  void walks(const Character& who, Cell tile, double first) {
    again(first, 1 / double(std::max(who.GetMovementSpeed(), 0.5f)), [=, unique = who.unique, away = false]() mutable {
      away = !away;
      const uint32_t to = NetworkMain::CombineXY(tile.x + away, tile.y);
      tell(SP_Move{.dwFieldUnique = unique, ._poition = to, ._TargetPoition = to});
    });
  }
  template <class P>
  static void tell(P packet) {
    packet.m_Header.wID[1] = sizeof packet;
    NetworkMain::on_recv(packet);
  }

 private:
  struct Habit {
    double next, every;
    std::function<void()> act;
  };
  std::vector<Habit> habits_;
  double now_ = 0;
};

class Meadow : public Lively {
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
      walks(*who, tile, 0.01 * i);
    }
  }
};

class Square : public Lively {
 public:
  Square() {
    SceneObject::create("skills").add<SkillManage>();
    auto packages = SamplePackages::all();
    DataHolder::Instance().AssetBundle_BuffInfo = ContentPackage::open(ContentPackage::pack(packages["buff_info"]));
    const Package icons = ContentPackage::open(ContentPackage::pack(packages["sprite_atlas"]));
    for (const Asset& asset : icons->assets())
      if (asset.kind == "atlas") Sprites::addAtlas(asset.name, icons);
    enter(middle);
    hud::UIInit_FirstTimeOnly();
    int people = 0;
    for (int i = 0; i < columns * rows; ++i) {
      const int right = i % columns - columns / 2, back = i / columns - rows / 2;  // as the screen shows them
      const Cell tile{middle.x + right + back, middle.y + back - right};
      if (i % 6 == 5)
        walks(monster(FieldId(firstMonster + i), 1001 + i % 9, tile), tile, 0.01 * i);
      else if (tile != middle)
        comes(++people, tile);
    }
  }

 private:
  static constexpr Cell middle{32, 32};
  static constexpr int columns = 12, rows = 10, firstPerson = 100, firstMonster = 1000;

  void comes(int number, Cell tile) {
    const FieldId unique(firstPerson + number);
    const int job = number % 5;
    info._PC_Info.dwDetail = 1u << job << 5 | 2u << 25;
    info._PC_Info.dwDetail2 = uint32_t(2 * job + 1 + number / 5 % 2);
    const PC& who = player(unique, "길손", tile);
    const double begins = 0.07 * number;
    if (number % 3 == 0) receive(SP_Ride{.uFieldUnique = unique, .iIndex = 1, .iSkinIndex = 1 + number / 3 % 3});
    if (number % 3 == 1)
      again(begins, 1.5, [=, skill = job + 1]() mutable { fights(unique, skill = (skill + 10) % 30); });
    else
      walks(who, tile, begins);
    for (const auto& [buff, lasts] : {std::pair{2, 10.0}, {610, 20.0}, {704, 30.0}}) {
      const SP_BUFF_APPEAR blessed{.uFieldUnique = unique, .dwCasterFieldUnique = unique, .iBuffIndex = buff};
      tell(blessed);
      again(begins + lasts / 5, lasts, [=] { tell(blessed); });
    }
    if (number % 10 < 2) {
      const SP_DEBUFF suffers{.i32Debuff = number % 10 ? stunned : poisoned, .uFieldUnique = unique};
      again(begins, number % 10 ? 2.1 : 6.1, [=] { tell(suffers); });
    }
    if (number % 4 == 0) receive(SP_SinSu_Appear_New{.dwOwnerFieldunique = unique, .iRealIndex = 1 + number / 4 % 9});
  }
  // With whoever stands beside him.
  static void fights(FieldId who, int skill) {
    SP_Skill used{.iSkillIndex = uint32_t(skill), .iSkillLv = 10, .dwFieldUnique1 = who, ._i32SkillProficiency = 10};
    used.dwFieldUnique2 = FieldId(who.value + 1);
    tell(used);
    used.Type = 1, used.uDamage = 100, used._result = 900 << 4;
    tell(used);
  }
  static constexpr int stunned = 1, poisoned = 3;
};

std::vector<SceneObject*> effectsShown() {
  std::vector<SceneObject*> all;
  for (Strokes* one : Scenes::all<Strokes>(false)) all.push_back(&one->object());
  for (Particles* one : Scenes::all<Particles>(false)) all.push_back(&one->object());
  return all;
}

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

void square(benchmark::State& state) {
  int width = 1920, height = 1080;
  if (const char* size = std::getenv("SIZE")) std::sscanf(size, "%dx%d", &width, &height);
  Square full;
  Engine::start(Painter::memory(width, height));
  Camera& camera = *Camera::main();
  constexpr int effects = 31;  // their layer, while the world is drawn without them
  bool showsEffects = true;
  Steady::time_point laidOut, worldDrawn;
  Engine::drawBehindCanvases([&](Painter& painter) {
    for (SceneObject* one : showsEffects ? std::vector<SceneObject*>() : effectsShown()) one->layer = effects;
    camera.layers = showsEffects ? ~0u : ~(1u << effects);
    laidOut = Steady::now();
    drawWorld(painter);
    worldDrawn = Steady::now();
  });
  using Milliseconds = std::chrono::duration<double, std::milli>;
  Milliseconds all{}, longest{}, world{}, worldAlone{}, interface {};
  for (int i = 0; i < 240; ++i) {
    full.frame();
    Background::finish();  // all figures are there
  }
  int frames = 0;
  for (auto _ : state) {
    const auto began = Steady::now();
    full.frame();
    const auto ended = Steady::now();
    all += ended - began, longest = std::max<Milliseconds>(longest, ended - began);
    world += worldDrawn - laidOut, interface += ended - worldDrawn;
    if (const char* folder = std::getenv("PICTURES"); folder && ++frames % 100 == 0)
      Engine::snapshot(fmt::format("{}/square-{}x{}-{}.png", folder, width, height, frames / 100));
  }
  showsEffects = false;
  constexpr int more = 100;
  for (int i = 0; i < more; ++i) {
    full.frame();
    worldAlone += worldDrawn - laidOut;
  }
  const double count = double(state.iterations()), without = worldAlone.count() / more;
  state.counters["mean_ms"] = all.count() / count;
  state.counters["longest_ms"] = longest.count();
  state.counters["world_ms"] = without;
  state.counters["effects_ms"] = world.count() / count - without;
  state.counters["interface_ms"] = interface.count() / count;
  Engine::start(nullptr);
}
BENCHMARK(square)->Unit(benchmark::kMillisecond)->Iterations(400);

void alone(benchmark::State& state) { run(state, 0); }
BENCHMARK(alone)->Unit(benchmark::kMillisecond);
void crowd(benchmark::State& state) { run(state, 500); }
BENCHMARK(crowd)->Unit(benchmark::kMillisecond);
}  // namespace

BENCHMARK_MAIN();
