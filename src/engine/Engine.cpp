#include "engine/Engine.h"

#include <thread>

#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/base/Heap.h"
#include "engine/base/MainThread.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Tween.h"
#include "engine/services/Background.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"

namespace {
struct Loop {
  std::unique_ptr<Painter> painter;
  std::vector<std::function<void()>> beforeComponents, quitters;
  std::vector<std::function<void(Painter&)>> behindCanvases;
  std::vector<std::function<void(bool)>> focus;
  double fixedTime = 0;
  bool quitting = false, keepsPicture = false;
};
Loop& loop() {
  static auto* one = new Loop;
  return *one;
}
constexpr int mostFixedSteps = 10;  // after a long pause the world does not run to catch up

// One that is called may ask for more calls.
template <class Calls, class... With>
void callAll(const char* doing, const Calls& calls, With&&... with) {
  for (size_t i = 0; i < calls.size(); ++i) {
    const auto call = calls[i];
    guarded(doing, [&] { call(with...); });
  }
}

void draw() {
  Painter& painter = *loop().painter;
  painter.begin(colors::black);
  callAll("drawing the world", loop().behindCanvases, painter);
  if (painter.watched()) guarded("drawing the canvases", [&] { Canvas::drawAll(painter); });
  painter.end();
}
}  // namespace

int Engine::frameRate = 60;

void Engine::start(std::unique_ptr<Painter> painter) {
  heap::prepare();
  loop().painter = std::move(painter);
  loop().quitting = false;
  if (!loop().painter) return;
  const Vec2 size = loop().painter->size();
  Screen::resize(int(size.x), int(size.y));
}
Painter* Engine::painter() { return loop().painter.get(); }
bool Engine::snapshot(const std::string& path) { return loop().painter && loop().painter->savePng(path); }
void Engine::beforeComponents(std::function<void()> call) { loop().beforeComponents.push_back(std::move(call)); }
void Engine::drawBehindCanvases(std::function<void(Painter&)> draw) {
  loop().behindCanvases.push_back(std::move(draw));
}
void Engine::keepPicture() { loop().keepsPicture = true; }
void Engine::onFocus(std::function<void(bool)> call) { loop().focus.push_back(std::move(call)); }
void Engine::onQuit(std::function<void()> call) { loop().quitters.push_back(std::move(call)); }

void Engine::tellFocus(bool focused) {
  callAll("a change of focus", loop().focus, focused);
  std::vector<Ref<Component>> shown;
  for (Component* component : Scenes::all<Component>(false))
    if (component->enabled()) shown.emplace_back(component);
  for (auto& component : shown)
    if (component) guarded("a pause of " + component->object().name, [&] { component->onPaused(!focused); });
}

void Engine::frame(double seconds) {
  Clock::beginFrame(seconds);
  Log::deliver();
  InputState::readDevices();
  Scenes::frame();

  loop().fixedTime =
      std::min(loop().fixedTime + double(Clock::frameTime()), double(Clock::fixedStep()) * mostFixedSteps);
  for (; loop().fixedTime >= Clock::fixedStep() - 1e-6; loop().fixedTime -= Clock::fixedStep()) {
    Clock::insideFixedStep(true);
    FrameCalls::run(FrameCalls::FixedStep);
    Routines::fixedFrame();
    Clock::insideFixedStep(false);
  }

  MainThread::run();
  callAll("received messages", loop().beforeComponents);
  FrameCalls::run(FrameCalls::Frame);
  FrameCalls::namedCalls();
  Routines::frame();
  FrameCalls::run(FrameCalls::Animate);
  Tween::frame();
  FrameCalls::run(FrameCalls::Cameras);
  FrameCalls::run(FrameCalls::Late);
  LayoutGroup::settleAll();
  ScrollView::settleAll(float(seconds));
  if (!std::exchange(loop().keepsPicture, false) && loop().painter) draw();
  Routines::endOfFrame();
  Scenes::destroyDying();
}

namespace {
// The places of all code are read for the first failure, which would hold up its frame.
void readPlacesOfCode() {
  try {
    throw Failure("");
  } catch (const Failure&) {
    placeOfLastThrow();
  }
}
}  // namespace

void Engine::run() {
  Background::run(readPlacesOfCode);
  using Steady = std::chrono::steady_clock;
  auto last = Steady::now();
  while (!loop().quitting) {
    const auto began = Steady::now();
    frame(std::min(std::chrono::duration<double>(began - std::exchange(last, began)).count(), 0.25));
    std::this_thread::sleep_until(began + std::chrono::duration<double>(1.0 / std::max(frameRate, 1)));
  }
}
void Engine::quit() {
  if (std::exchange(loop().quitting, true)) return;
  tellFocus(false);  // what a device saves before it ends the game is saved now
  callAll("quitting", loop().quitters);
}
bool Engine::quitting() { return loop().quitting; }
void Engine::stop() {
  Scenes::clear();
  Tween::clear();
  InputState::forget();
  loop() = {};
}
