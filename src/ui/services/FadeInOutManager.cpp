#include "ui/services/FadeInOutManager.h"

#include "core/AppHooks.h"
#include "engine/base/Clock.h"
#include "engine/ui/Looks.h"
#include "startup/FlowHooks.h"
#include "ui/services/OnScreen.h"

namespace {
void call(FadeInOutManager::Call& once) {
  if (const auto now = std::exchange(once, {})) guarded("a fade", now);
}

FadeInOutManager::Call both(FadeInOutManager::Call first, FadeInOutManager::Call second) {
  if (!first || !second) return first ? first : second;
  return [first, second] {
    guarded("a fade", first);
    guarded("a fade", second);
  };
}
}  // namespace

void app::StartFadeOutAndIn(float seconds, std::function<void()> dark, std::function<void()> brightens) {
  if (FadeInOutManager* fades = FadeInOutManager::get())
    fades->StartFadeOutAndIn(seconds, colors::black, std::move(dark), std::move(brightens), {}, true);
}

FadeInOutManager* FadeInOutManager::get() { return onScreen<FadeInOutManager>(enum_SortingLayer::UIHighst); }

void FadeInOutManager::onAttached() {
  SceneObject& image = SceneObject::create("FadeInOutImage", &object());
  image.stretch(-500);  // beyond the safe area too
  FadeInOutImage = image.add<Control>();
  FadeInOutImage->look = "fade";
  FadeInOutImage->touchable = true;
  image.hide();
}

// Hidden, its routines are gone: nothing may go on waiting for them.
void FadeInOutManager::onDisabled() {
  playing = waitsForMap = false;
  dgFadeOutEnd = dgFadeInStart = dgFadeInEnd = {};
  FadeInOutImage->hide();
}

void FadeInOutManager::join(Call covered, Call brightens, Call clear) {
  call(covered);
  dgFadeInStart = both(dgFadeInStart, std::move(brightens));
  dgFadeInEnd = both(dgFadeInEnd, std::move(clear));
}

void FadeInOutManager::cover(float seconds, Color color, Call covered, Call brightens, Call clear) {
  FadeInOutTime = seconds;
  dgFadeOutEnd = std::move(covered);
  dgFadeInStart = std::move(brightens);
  dgFadeInEnd = std::move(clear);
  Looks::define("fade", {color.withAlpha(1), colors::clear, 0, 0});
  object().setLastSibling();
  FadeInOutImage->show();
}
void FadeInOutManager::StartFadeOutAndIn(float seconds, Color color, Call covered, Call brightens, Call clear,
                                         bool bScene) {
  if (playing) return;
  if (waitsForMap) return join(std::move(covered), std::move(brightens), std::move(clear));
  cover(seconds, color, std::move(covered), std::move(brightens), std::move(clear));
  running = start(outAndIn(bScene));
}
void FadeInOutManager::StartFadeIn(float seconds, Color color, Call brightens, Call clear) {
  if (playing) return;
  if (waitsForMap) return join({}, std::move(brightens), std::move(clear));
  cover(seconds, color, {}, std::move(brightens), std::move(clear));
  running = start(in());
}
void FadeInOutManager::StartFadeIn() {
  running.stop();
  call(dgFadeOutEnd);  // a map change waits for it
  waitsForMap = false;
  FadeInOutImage->show();
  running = start(in());
}

Routine FadeInOutManager::fade(float from, float to) {
  playing = true;
  FadeInOutImage->groupAlpha = from;
  for (float time = 0; time < 1;) {
    co_await nextFrame;
    time += Clock::frameTime() / std::max(FadeInOutTime, 0.001f);
    FadeInOutImage->groupAlpha = lerp(from, to, clamp01(time));
  }
  playing = false;
}
Routine FadeInOutManager::outAndIn(bool isSceneMove) {
  co_await fade(0, 1);
  waitsForMap = isSceneMove;
  call(dgFadeOutEnd);
  auto arrived = [] { return flow::inField(); };
  if (isSceneMove) co_await until(arrived);
  waitsForMap = false;
  co_await in();
}
Routine FadeInOutManager::in() {
  call(dgFadeInStart);
  co_await fade(1, 0);
  FadeInOutImage->hide();
  call(dgFadeInEnd);
}
