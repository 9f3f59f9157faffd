#include "ui/framework/UILock.h"

#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Taps.h"
#include "net/Handler.h"
#include "ui/framework/BusyOverlay.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"

State<std::set<UILock>> PlayerControl::UILockSet = freshPerRun;

namespace {
using PlayerControl::UILockSet;
State<std::vector<uint16_t>> _UILockList = freshPerRun;
State<std::set<UILock>> uncovered = freshPerRun;  // of the held reasons
struct Asked {
  UILock reason = UILock::None;
  bool covers = false;  // the player waits for it
};
// By the requests' numbers. On a slow line the reply to one that never held the player up, or no longer does, comes
// while he waits for something newer: without the cover he would ask for that twice.
State<std::map<int, Asked>> asked = freshPerRun;
State<Ref<BusyOverlay>> overlay = freshPerRun;
constexpr double patience = 15;  // seconds without an answer

void answerMissing() {
  if (!PlayerControl::IsUILocked()) return;
  Log::warning("no answer for {} seconds; asking the server for a sign of life", patience);
  UIManager::LockDebug();
  connection::probe([](bool alive) {
    if (!PlayerControl::IsUILocked()) return;
    if (alive && overlay->callPending("answer missing")) return;  // a newer request has its own time
    if (!alive) connection::lost();
    Log::warning("the UI lock is released: {}",
                 alive ? "the server lives but has not answered" : "the connection is lost");
    UIManager::UILock_Off();
  });
}
void beginPatience() {  // anew, with each request
  overlay->cancelCalls("answer missing");
  overlay->callLater("answer missing", patience, answerMissing);  // the overlay survives all screens
}
}  // namespace

void BusyOverlay::onAttached() {
  View::onAttached();
  overlay = this;
  object().stretch();
  object().need<Control>().touchable = true;
  object().need<ClearCover>();
  Image_LoadingSpriteAnim.hide();
}
void BusyOverlay::UIStartLoading() {
  if (std::exchange(bLoading, true)) return;  // the player waits since then
  callLater("SpriteAnimOn", 0.5, [this] { SpriteAnimOn(); });
}
void BusyOverlay::SpriteAnimOn() {
  waiting_ = 0;
  Image_LoadingSpriteAnim.show();
}
void BusyOverlay::onFrame() {
  waiting_ += Clock::frameTime();
  for (size_t i = 0; i < Dot.size(); ++i) Dot[i].alpha(0.65f + 0.35f * std::sin(5 * waiting_ - float(i)));
}
void BusyOverlay::UIEndLoading() {
  cancelCalls("SpriteAnimOn");
  Image_LoadingSpriteAnim.hide();
  bLoading = false;
}

void UIManager::UILock_On(UILock reason) {
  UILock_Hold(reason);
  uncovered.erase(reason);
  asked[net::lastRequest()] = {reason, true};
  if (!overlay) return;
  UILock_Lock(0);
  beginPatience();
}
void UIManager::UILock_Hold(UILock reason) {
  if (!overlay) return;
  if (UILockSet.insert(reason).second) uncovered.insert(reason);
  Asked& request = asked[net::lastRequest()];
  if (!request.covers) request = {reason, false};  // else the player waits for the same
  // Behind the cover he'd wait for ever: who hunts drinks every few seconds.
  if (!overlay->activeSelf()) beginPatience();
}
void UIManager::UILock_Off(UILock reason) {
  UILockSet.erase(reason);
  uncovered.erase(reason);
  if (UILockSet.size() == uncovered.size()) UILock_Unlock(0);
}
void UIManager::UILock_Off() {
  if (const auto own = asked.find(net::answered()); own == asked.end()) {
    asked.clear();
  } else if (own->second.covers) {
    asked.erase(own);
    for (auto& [request, other] : asked) other.covers = false;
  } else {
    if (uncovered.count(own->second.reason)) UILock_Off(own->second.reason);
    return;
  }
  UILockSet.clear();
  uncovered.clear();
  UILock_Unlock(0);
}
void UIManager::UILock_AllOff() {
  _UILockList.clear();
  if (!overlay) return;
  overlay->UIEndLoading();
  overlay->hide();
}
void UIManager::UILock_Lock(uint16_t holder) {
  addOnce(_UILockList, holder);
  if (!overlay) return;
  overlay->show();
  overlay->UIStartLoading();
}
void UIManager::UILock_Unlock(uint16_t holder) {
  std::erase(_UILockList, holder);
  if (!_UILockList.empty() || !overlay) return;
  overlay->UIEndLoading();
  overlay->hide();
  if (UILockSet.empty()) overlay->cancelCalls("answer missing");
}

void UIManager::LockDebug() {
  Log::error("락 디버깅");
  for (UILock reason : UILockSet) Log::error("{}", nameOf(reason));
  Log::error("락 디버깅 끝");
}

bool UIManager::waitsFor(int request) {
  const auto its = asked.find(request);
  return its != asked.end() && its->second.covers;
}
bool PlayerControl::IsUILocked() { return !UILockSet.empty(); }
bool PlayerControl::IsUILockedWithoutNone() {
  return std::any_of(UILockSet.begin(), UILockSet.end(), [](UILock reason) { return reason != UILock::None; });
}
bool UIManager::busyOverlayShown() { return overlay && overlay->activeSelf() && overlay->bLoading; }
