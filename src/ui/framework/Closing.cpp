#include "core/Texts.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/ui/DropDowns.h"
#include "engine/ui/Layouts.h"
#include "ui/Toasts.h"
#include "ui/dialogs/OlderDialog.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"
#include "ui/services/ExitMessage.h"

namespace {
using K = enum_UICon;

void close(K key, const Ref<UICon>& screen) {
  guarded("closing " + nameOf(key), [&] { screen->Close(); });
}

// Closing may open and release others: the walk goes over the keys.
template <class Rule>
void closeThose(Rule rule) {
  for (K key : UIManager::dic_UICon.keys()) {
    const Ref<UICon>* screen = UIManager::dic_UICon.find(key);
    if (!screen) continue;
    if (const Ref<UICon> one = *screen; !one)
      UIManager::dic_UICon.erase(key);
    else if (one->activeSelf() && rule(key, *one))
      close(key, one);
  }
  ui::explainOff();
}

// The front one of the windows that a screen has opened within itself. They have a button of their own to close them.
View* innerWindow(const SceneObject& below, const UICon& screen) {
  const auto& children = below.children();
  for (auto child = children.rbegin(); child != children.rend(); ++child)
    if ((*child)->activeSelf())
      if (View* const inner = innerWindow(**child, screen)) return inner;
  const auto closes = [](const auto& click) { return click.operation == "Close"; };
  if (!below.control || !std::ranges::any_of(below.control->clicks.fixed, closes)) return nullptr;
  View* const owner = viewAbove(below, "Close");
  return owner != &screen ? owner : nullptr;
}
}  // namespace

void UIManager::UIClose(enum_UICon key) {
  if (const Ref<UICon> screen = dic_UICon.get(key)) close(key, screen);
}
void UIManager::AllUIClose(bool ContainDeath) {
  closeThose([&](K key, UICon& screen) {
    const bool guides = key == K::UICon_Confirm_MiniChat;  // his words go with his light
    return screen.GroupIndex != 1000 && key != K::UICon_Gacha && !guides && (ContainDeath || key != K::UICon_Death);
  });
  older::closeAll();
}
void UIManager::HighUIClose() {
  closeThose([](K key, UICon& screen) {
    return (screen.SLayer == enum_SortingLayer::UIHigh || screen.SLayer == enum_SortingLayer::UITalk) &&
           key != K::UICon_Death;
  });
}
void UIManager::closeSideWindows(enum_UICon but) {
  using enum enum_UICon;
  for (const enum_UICon one :
       {UICon_Restore, UICon_EquipMent, UICon_Chat, UICon_Friend, UICon_Buff, UICon_ConfirmWin_Party})
    if (one != but) UIClose(one);
}
void UIManager::closeAsides() {
  using enum enum_UICon;
  for (const K one : {UICon_Item_Detail, UICon_MiniInven, UICon_Confirm_DropItem, UICon_Confirm_DPSDungeonRankList})
    UIClose(one);
}
void UIManager::SmallUIClose(int group) {
  closeThose([&](K key, UICon& screen) {
    const bool awaitsAnswer = key == K::UICon_Confirm_ConnectType;  // without one nobody seeks the server
    return group != 0 && screen.GroupIndex == group && key != K::UICon_Gacha && key != K::UICon_Buff &&
           key != K::UICon_Mugong_New && !awaitsAnswer;
  });
}
void UIManager::SetLetterBox(bool) {}  // no window wants bars today

void UIManager::EscapeController() {
  if (web::IsOpen() || busyOverlayShown() || view::loadingScreenShown() || closeOpenList()) return;
  ui::explainOff();
  std::erase(list_EscapeUICon, nullptr);
  const auto inFront = [](const Ref<UICon>& one) { return one->SLayer == enum_SortingLayer::UIHighst; };
  if (ExitMessage && ExitMessage->activeSelf() && std::ranges::none_of(list_EscapeUICon, inFront))
    return ExitMessage->hide();  // it lies over all but what it asks itself
  if (dic_UICon.contains(K::Tutorial) && ui::tutorialHoldsBackKey())
    return toast(tr("SYSTEM.CANT.BACKBUTTON.IN.TUTORIAL"));
  if (OlderDialog* const dialog = frontDialog()) return dialog->ClickBG();
  if (hud::keepsWindows()) return;
  if (CheckUIActive(K::UICon_Death)) return ui::resurrect();
  if (list_EscapeUICon.empty()) {
    if (!ExitMessage) ExitMessage = ::ExitMessage::build(*UIParent[size_t(enum_SortingLayer::UIHighst)]);
    ExitMessage->setLastSibling();  // over the sleeping screen, too
    ExitMessage->show();
    return;
  }
  const Ref<UICon> top = list_EscapeUICon.back();
  if (View* const inner = innerWindow(top->object(), *top)) return void(inner->call("Close"));
  const bool atSmith = top->_enum_UICon == K::UICon_Upgrade;  // there an attempt ends first
  if (!top->call(atSmith ? "EscapeClose" : "Close")) top->Close();
}

void UIManager::WorldBlockedAlarm() { toast(tr("UI.WORLDMAP.ERROR.MSG.2")); }
