// The fades of the loading screen.
#include "engine/base/Clock.h"
#include "engine/world/Camera.h"
#include "startup/FlowHooks.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"

namespace {
constexpr float nearer = 4.35f / 4.5f;  // so much of what the main camera sees is left when it is dark
constexpr double patience = 0.0200999;  // seconds until a fade's check counts as slow

void cover(Widget& panel, float alpha) {
  panel.show();
  panel.object().setLastSibling();
  panel.alpha(alpha);
}

// Not for a map that is still being built: the change of scene tells the server itself.
void tellMapReady() {
  if (!SceneProcess::mapOutstanding()) flow::SendMapLoadReady();
}

constexpr auto arrived = [] { return flow::inField(); };
constexpr auto mapReady = [] { return flow::mapIsReady(); };
}  // namespace

Routine LoadingUIManager::run(float length, float end, std::function<void(float)> show) {
  time = 0;
  while (time < end) {
    co_await nextFrame;
    time += Clock::frameTime() / std::max(length, 0.001f);
    show(time);
  }
}

RoutineHandle LoadingUIManager::begin(Routine fade) {
  show();
  return Component::start(std::move(fade));
}

// --- what starts them

void LoadingUIManager::StartFadeOut_On_Warp(enum_FadeOut SelectType) {
  if (isPlaying && Receive_FadeOut_Before_Check) return;  // one warp behind another: in the dark it tells for both
  // The player stands locked until the server hears that the map is ready, whatever else covers the screen.
  if (isPlaying || SceneProcess::changesScene()) return tellMapReady();
  AllOff();
  SelectType == enum_FadeOut::Slide ? StartFadeOut_1() : StartFadeOut_4();
}
void LoadingUIManager::StartFadeOut_1() { begin(PlayFadeOut2()); }

void LoadingUIManager::StartFadeOut_4() {
  // It doesn't ask where the server is: the answer to an earlier warp may have come before the dark.
  StartFadeOut4(
      0, 0, [this](int, int) { StartFadeIn4(); }, {}, [](int, int) { tellMapReady(); });
}
void LoadingUIManager::StartFadeOut4(int result, int detail, Delegate_FadeOutReceive dele,
                                     Delegate_FadeCheck deleChecke, Delegate_FadeOutReceive dele_Before_Check) {
  if (isPlaying) return;
  clearing_.stop();  // it would take this one away with it
  if (const auto then = std::exchange(Receive_FadeIn, {})) then();
  AllOff();
  _result = result;
  _detail = detail;
  Receive_FadeOut = std::move(dele);
  Receive_FadeCheck = std::move(deleChecke);
  Receive_FadeOut_Before_Check = std::move(dele_Before_Check);
  begin(PlayFadeOut4());
}
void LoadingUIManager::StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke,
                                    Delegate_FadeInReceive dele_Before_Check) {
  if (isPlaying) return;
  AllOff();
  Receive_FadeIn = std::move(dele);
  Receive_FadeCheck = std::move(deleChecke);
  Receive_FadeIn_Before_Check = std::move(dele_Before_Check);
  clearing_ = begin(PlayFadeIn4());
}
void LoadingUIManager::StartFadeOut3(int result, int detail, Delegate_FadeOutReceive dele) {
  if (isPlaying) return;
  AllOff();
  _result = result;
  _detail = detail;
  Receive_FadeOut = std::move(dele);
  begin(PlayFadeOut3());
}
void LoadingUIManager::StartFadeIn3(Delegate_FadeInReceive dele) {
  if (isPlaying) return;
  Receive_FadeIn = std::move(dele);
  begin(PlayFadeIn3());
}
// Whoever leaves waits for no other fade: the connection is closed already.
void LoadingUIManager::StartFadeOut_Logout() {
  if (leaving_.running()) return;
  stopRoutines();
  Receive_FadeOut_Before_Check = {};
  AllOff();
  leaving_ = begin(PlayFadeOut_Logout());
}
void LoadingUIManager::StartFadeIn() {
  if (!isPlaying) begin(PlayFadeIn());
}
void LoadingUIManager::StartFadeIn2() {
  if (!isPlaying) begin(PlayFadeIn2());
}
void LoadingUIManager::Test_Outt() {
  StartFadeOut4(
      0, 0, [](int, int) {}, [this] { return Test_FadeCheck; });
}
void LoadingUIManager::Test() {
  StartFadeIn4([] {}, [this] { return Test_FadeCheck; });
}

// --- into the dark and out of it

void LoadingUIManager::zoom(float part) {
  Camera* const camera = Camera::main();
  if (!camera) return;
  if (camera->fieldOfView != seen_) view_ = camera->fieldOfView;  // each map wants to be seen its own way
  camera->fieldOfView = seen_ = view_ * part;
}
Routine LoadingUIManager::darken() {
  isPlaying = true;
  cover(FadeInOutImage, start_);
  const auto step = [this](float t) {
    FadeInOutImage.alpha(lerp(start_, end_, t));
    zoom(lerp(1, nearer, clamp01(t)));
  };
  co_await run(FadeInOutTime, 1, step);
  isPlaying = false;
}

Routine LoadingUIManager::PlayFadeOut_Logout() {
  co_await darken();
  hideDropDown();
  GameMain::sceneProcess->UpdateAndLogin_AudioPlay(true);
  GameMain::sceneProcess->ChangeScene("Vovadu_Login", "", "");
}

Routine LoadingUIManager::PlayFadeOut() {
  co_await darken();
  tellMapReady();
  co_await until(arrived);
  flow::startMapLoadEnd();
  StartFadeIn();
}

Routine LoadingUIManager::PlayFadeIn() {
  isPlaying = true;
  cover(FadeInOutImage, end_);
  const auto clear = [this](float t) {
    FadeInOutImage.alpha(lerp(end_, start_, t));
    zoom(lerp(nearer, 1, clamp01(t)));
  };
  co_await run(FadeInOutTime, 1, clear);
  isPlaying = false;
  FadeInOutImage.hide();
}

Routine LoadingUIManager::PlayFadeOut2() {
  isPlaying = true;
  cover(FadeInOutImage2, 0);
  const auto darken = [this](float t) { FadeInOutImage2.alpha(t / FadeInOutTime); };
  co_await run(FadeInOutTime, FadeInOutTime, darken);
  isPlaying = false;
  tellMapReady();
  co_await until(arrived);
  co_await until(mapReady);
  flow::startMapLoadEnd();
  StartFadeIn2();
}

Routine LoadingUIManager::PlayFadeIn2() {
  isPlaying = true;
  cover(FadeInOutImage2, 1);
  const auto clear = [this](float t) { FadeInOutImage2.alpha(1 - t / FadeInOutTime); };
  co_await run(FadeInOutTime, FadeInOutTime, clear);
  isPlaying = false;
  FadeInOutImage2.hide();
}

Routine LoadingUIManager::PlayFadeOut3() {
  isPlaying = true;
  start2 = 0;
  end2 = 5000;
  cover(FadeInOutImage3, 1);
  FadeInOutImage3.object().setSize({0, end2});
  const auto widen = [this](float t) { FadeInOutImage3.object().setSize({start2 + (end2 - start2) * t, end2}); };
  co_await run(FadeInOutTime3, 1, widen);
  isPlaying = false;
  if (const auto then = Receive_FadeOut) then(_result, _detail);
}

Routine LoadingUIManager::PlayFadeIn3() {
  isPlaying = true;
  cover(FadeInOutImage3, end_);
  const auto clear = [this](float t) { FadeInOutImage3.alpha(lerp(end_, start_, t)); };
  co_await run(FadeInOutTime3, 1, clear);
  isPlaying = false;
  FadeInOutImage3.hide();
  if (const auto then = Receive_FadeIn) then();
}

// --- the drop-down fade lies under the dialogs, over the main screen

void LoadingUIManager::placeDropDown() {
  constexpr size_t layer = size_t(enum_SortingLayer::UIHigh);
  SceneObject* parent = layer < UIManager::UIParent.size() ? UIManager::UIParent[layer].get() : nullptr;
  for (Widget* sheet : {&FadeInOutImage4_BackGround, &FadeOut4_Inner, &FadeIn4_Inner}) {
    SceneObject& object = sheet->object();
    if (parent && object.parent() != parent) object.setParent(parent, false);
    object.stretch(-500);  // beyond the safe area too
    object.localScale = {1, 1, 1};
    object.setLastSibling();
  }
}

void LoadingUIManager::hideDropDown() {
  for (Widget* sheet : {&FadeInOutImage4, &FadeInOutImage4_BackGround, &FadeOut4_Inner, &FadeIn4_Inner}) sheet->hide();
}

Routine LoadingUIManager::waitForCheck() {
  const double began = Clock::realTime();
  bool told = false;
  while (Receive_FadeCheck && !Receive_FadeCheck()) {
    if (!told && Clock::realTime() - began > patience) {
      Log::error("Receive_FadeCheck Wait Time Is Over");
      told = true;
    }
    co_await nextFrame;
  }
}

Routine LoadingUIManager::PlayFadeOut4() {
  isPlaying = true;
  const float from = FadeInOutImage4_BackGround.shown() ? FadeInOutImage4_BackGround.alpha() : 0;
  placeDropDown();
  FadeOut4_Inner.show();
  FadeIn4_Inner.hide();
  FadeInOutImage4.show();
  FadeInOutImage4_BackGround.show();
  const auto darken = [this, from](float t) {
    FadeInOutImage4_BackGround.alpha(lerp(from, 1, t));
    FadeOut4_Inner.alpha(lerp(from, 1, t));
  };
  darken(0);
  co_await seconds(FadeInTime4_BeforeTime);
  co_await run(FadeOutTime4Time, 1, darken);
  if (const auto before = std::exchange(Receive_FadeOut_Before_Check, {})) before(_result, _detail);
  co_await waitForCheck();
  co_await until(mapReady);
  isPlaying = false;
  Receive_FadeCheck = {};
  if (const auto then = Receive_FadeOut) then(_result, _detail);
}

Routine LoadingUIManager::PlayFadeIn4() {
  if (const auto before = Receive_FadeIn_Before_Check) before();
  co_await waitForCheck();
  FadeOut4_Inner.hide();
  FadeIn4_Inner.show();
  const auto clear = [this](float t) {
    FadeInOutImage4_BackGround.alpha(1 - t);
    FadeIn4_Inner.alpha(1 - t);
  };
  clear(0);
  co_await run(FadeInTime4Time, 1, clear);
  isPlaying = false;
  hideDropDown();
  Receive_FadeCheck = {};
  if (const auto then = std::exchange(Receive_FadeIn, {})) then();
}
