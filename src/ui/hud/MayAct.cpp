#include "ui/hud/MayAct.h"

#include "engine/InputState.h"
#include "engine/ui/Taps.h"
#include "startup/FlowHooks.h"
#include "ui/dialogs/OlderDialog.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"

namespace {
// What others ask lies over everything. In the first of these windows he invites others himself, but lower down.
bool invites(const Ref<UICon>& window) {
  using enum enum_UICon;
  return window &&
         (window->_enum_UICon == UICon_ConfirmWin_Party || window->_enum_UICon == UICon_Confirm_ReadyMessage) &&
         window->object().parent() == UIManager::UIParent[size_t(enum_SortingLayer::UIHighst)].get();
}
}  // namespace

int hud::elsewhere() {
  const auto bit = [](bool is, Elsewhere reason) { return is ? int(reason) : 0; };
  const bool isBuilt = !UIManager::UIParent.empty();
  const bool standsAside = isBuilt && UIManager::UIParent[0]->placement.position.x != 0;
  const bool isAsked = (UIManager::ExitMessage && UIManager::ExitMessage->activeSelf()) || (isBuilt && frontDialog());
  const auto& windows = UIManager::list_EscapeUICon;
  return bit(InputState::isTyping(), Writes) | bit(isAsked || !windows.empty(), Window) |
         bit(!isAsked && !windows.empty() && std::ranges::all_of(windows, invites), Invited) |
         bit(GameMain::_bUIOpened, FullWindow) | bit(UIManager::busyOverlayShown(), Waits) | bit(standsAside, Watches) |
         bit(!flow::inField() || view::loadingScreenShown(), Travels) | bit(UIManager::SaveModeCheck, SavesPower);
}
void hud::callHome() {
  if (elsewhere() & Window && BaseScreenUI::screen) Taps::comesUp(*BaseScreenUI::screen);
  UIManager::AllUIClose(false);
}
bool hud::keepsWindows() {
  using enum enum_UICon;
  return (UIManager::dic_UICon.contains(Tutorial) && ui::tutorialHoldsBackKey()) ||
         UIManager::CheckUIActive(UICon_Confirm_UpgradeResult) || UIManager::CheckUIActive(UICon_Gacha) ||
         UIManager::CheckUIActive(UICon_Confirm_MakeGauge);
}
bool hud::refusesAsleep() {
  if (UIManager::SaveModeCheck) UIManager::AllUIClose(false);
  return UIManager::SaveModeCheck;
}
