#include "ui/framework/UILock.h"

#include "engine/scene/Scenes.h"
#include "ui/framework/BusyOverlay.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"

namespace {
State<std::set<UILock>> reasons = freshPerRun;
State<std::vector<uint16_t>> holders = freshPerRun;
State<Ref<BusyOverlay>> overlay = freshPerRun;
constexpr double patience = 15;  // seconds without an answer

void answerMissing() {
  if (!UIManager::IsUILocked()) return;
  Log::warning("no answer for {} seconds; asking the server for a sign of life", patience);
  UIManager::LockDebug();
  connection::probe([](bool alive) {
    if (!UIManager::IsUILocked()) return;
    if (!alive) connection::lost();
    Log::warning("the UI lock is released: {}",
                 alive ? "the server lives but has not answered" : "the connection is lost");
    UIManager::UILock_Off();
  });
}
}  // namespace

void BusyOverlay::onAttached() {
  View::onAttached();
  overlay = this;
  object().stretch();
  object().need<Control>().touchable = true;
  Image_LoadingSpriteAnim.hide();
}
void BusyOverlay::UIStartLoading() {
  Image_LoadingSpriteAnim.hide();
  cancelCalls("SpriteAnimOn");
  bLoading = true;
  callLater("SpriteAnimOn", 0.5, [this] { SpriteAnimOn(); });
}
void BusyOverlay::SpriteAnimOn() { Text_Lock.hide(); }
void BusyOverlay::UIEndLoading() {
  cancelCalls("SpriteAnimOn");
  Image_LoadingSpriteAnim.hide();
  bLoading = false;
}

void UIManager::UILock_On(UILock reason) {
  if (!overlay) return;
  reasons.insert(reason);
  UILock_Lock(0);
  // Each new request starts the patience anew; the overlay survives all screens.
  overlay->cancelCalls("answer missing");
  overlay->callLater("answer missing", patience, answerMissing);
}
void UIManager::UILock_Off(UILock reason) {
  reasons.erase(reason);
  if (reasons.empty()) UILock_Unlock(0);
}
void UIManager::UILock_Off() {
  reasons.clear();
  UILock_Unlock(0);
}
void UIManager::UILock_AllOff() {
  holders.clear();
  if (!overlay) return;
  overlay->UIEndLoading();
  overlay->hide();
}
void UIManager::UILock_Lock(uint16_t holder) {
  if (std::find(holders.begin(), holders.end(), holder) == holders.end()) holders.push_back(holder);
  if (!overlay) return;
  overlay->show();
  overlay->UIStartLoading();
}
void UIManager::UILock_Unlock(uint16_t holder) {
  std::erase(holders, holder);
  if (!holders.empty() || !overlay) return;
  overlay->UIEndLoading();
  overlay->hide();
  overlay->cancelCalls("answer missing");
}

void UIManager::LockDebug() {
  Log::error("락 디버깅");
  for (UILock reason : reasons) Log::error("{}", nameOf(reason));
  Log::error("락 디버깅 끝");
}

const std::set<UILock>& UIManager::heldLocks() { return reasons; }
bool UIManager::IsUILocked() { return !reasons.empty(); }
bool UIManager::IsUILockedWithoutNone() {
  return std::any_of(reasons.begin(), reasons.end(), [](UILock reason) { return reason != UILock::None; });
}
bool UIManager::busyOverlayShown() { return overlay && overlay->activeSelf() && overlay->bLoading; }
