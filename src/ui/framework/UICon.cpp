#include "ui/framework/UICon.h"

#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "engine/base/Lists.h"
#include "engine/ui/Authored.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"
#include "ui/framework/GivingWay.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

AUTHORED(OnlyAtHome)

namespace {
using Window = enum_WindowType;

// The storage, the shop and the death screen leave the world in sight.
bool hidesWorld(enum_UICon key) {
  return key != enum_UICon::UICon_Storage && key != enum_UICon::UICon_Store && key != enum_UICon::UICon_Death;
}
bool opensWhileSaving(enum_UICon key) {
  return key == enum_UICon::UICon_Confirm_OfflineMode || key == enum_UICon::UiCon_Confirm_OfflineMode_Alarm ||
         key == enum_UICon::UICon_Confirm_ConnectType;  // whoever hunts while away learns that the connection is lost
}
bool inStack(const UICon& screen) { return holds(UIManager::list_EscapeUICon, Ref<UICon>(const_cast<UICon&>(screen))); }
// A window that is opened again comes to the front: the back key closes it first, unless a higher layer covers it.
void awaitBackKey(UICon& screen) {
  auto& stack = UIManager::list_EscapeUICon;
  const auto covers = [&](const Ref<UICon>& one) { return one && one->SLayer > screen.SLayer; };
  if (std::ranges::none_of(stack, covers)) std::erase(stack, Ref<UICon>(screen));
  if (!inStack(screen)) stack.push_back(screen);
}
void showHudLayer(bool shown) {
  if (UIManager::UIParent.empty()) return;
  UIManager::UIParent[0]->need<Control>().groupAlpha = shown ? 1 : 0;
  UIManager::UIParent[0]->need<Control>().groupTouchable = shown;
}

// A full window is laid out by the screen's width; the currency bar keeps its size on the way there.
void lendCurrencyBar(UICon& screen) {
  const Ref<Canvas> main = UIManager::mainCanvas();
  if (!main || main->match == 0) return hud::TakeGoodsCon(screen.object(), 1);
  const float before = main->object().localScale.x;
  main->match = 0;
  main->fit();
  hud::TakeGoodsCon(screen.object(), before / main->object().localScale.x);
}
}  // namespace

UICon::Kind UICon::beingLoaded;

void UICon::onAttached() {
  beingLoaded = {};  // the panels inside are none of the registry's
  View::onAttached();
  if (!Button_Guides.inLayout()) Button_Guides.hide();
}

void UICon::Open() {
  HandleWorldBlockButtons();
  if (WinType == Window::Full) UIManager::list_EscapeUICon.clear();
  if (UIManager::SaveModeCheck && !opensWhileSaving(_enum_UICon)) return UIManager::AllUIClose(false);

  if (WinType == Window::Small) {
    UIManager::SmallUIClose(GroupIndex);
    awaitBackKey(*this);
    hud::ConditionUIOff();
  } else if (WinType == Window::Full) {
    UIManager::AllUIClose(false);
    UIManager::list_EscapeUICon.push_back(this);
    if (const Ref<Canvas> main = UIManager::mainCanvas(); main && main->match != 0)
      UIManager::_bCanvasScaleChange = true;
    if (GroupIndex != 2000 && !UIManager::SaveModeCheck) lendCurrencyBar(*this);
    UIManager::SetLetterBox(true);
    hud::ConditionUIOff();
    showHudLayer(false);
    for (const Ref<Canvas>& canvas : {UIManager::mainCanvas(), UIManager::blurCanvas()}) {
      if (!canvas) continue;
      canvas->match = 0;
      canvas->fit();
    }
    if (hidesWorld(_enum_UICon)) view::SetCameraFullUIMode(true);
  }

  if (WinType != Window::InnerCon) InitUI();
  MainBG();
  if (WinType != Window::InnerCon) object().setLastSibling();
  show();
  OpenSound();
  if (WinType != Window::InnerCon) Taps::changes(object());  // or two taps on a button answer what it asks, or close it
  if (WinType == Window::Full) {
    UIManager::prevAllPower = PlayData::power();
    if (_enum_UICon != enum_UICon::UICon_Setting) GameMain::UIOpenSoundControl(true);
    GameMain::_bUIOpened = true;
  }
  fill();
}

void UICon::Close() {
  const bool wasShown = activeSelf(), full = WinType == Window::Full;
  // A hidden full window must not undo what the open one has arranged.
  if (full && wasShown) {
    if (!UIManager::SaveModeCheck) hud::GiveBackGoodsCon();
    UIManager::closeAsides();
    if (_bOffSound) UIManager::SetLetterBox(false);
    showHudLayer(true);
    GameMain::UIOpenSoundControl(false);
    if (std::exchange(UIManager::_bCanvasScaleChange, false)) UIManager::UpdateFoldableRatio();
    if (hidesWorld(_enum_UICon)) view::SetCameraFullUIMode(false);
  }
  if (inStack(*this)) {
    if (full)
      UIManager::list_EscapeUICon.clear();
    else
      std::erase(UIManager::list_EscapeUICon, Ref<UICon>(this));
  }
  hide();
  if (wasShown) GivingWay::closed();
  if (!full || !wasShown) return;
  if (const int power = PlayData::power(); UIManager::needPowerChange && power != UIManager::prevAllPower) {
    hud::ActivePowerOn(UIManager::prevAllPower, power);
    UIManager::needPowerChange = false;
  }
  GameMain::_bUIOpened = false;
}

void UICon::InitUI() {
  object().localScale = {1, 1, 1};
  object().setOffsets({0, 0}, {0, 0});
}

void UICon::MainBG() {
  if (size_t(SLayer) >= UIManager::UIParent.size()) return;
  for (auto& child : object().children()) {
    if (child->name != "MainBG" && child->name != "BackGround") continue;
    SceneObject& background = *child;
    const int place = background.siblingIndex();
    background.setParent(UIManager::UIParent[size_t(SLayer)].get());
    background.placement.anchorMin = {0, 0};
    background.placement.anchorMax = {1, 1};
    background.setOffsets({-500, -500}, {500, 500});
    const Vec2 whole = background.size();
    background.setParent(&object());
    background.setSize(whole);  // the screen may be a small panel
    background.setSiblingIndex(place);
    return;
  }
}

void UICon::OpenSound() {
  static const char* const clips[] = {"Sound_UI_Fullwindow", "Sound_UI_Window", "Sound_UI_Open"};
  Play_Sound(clips[int(WinType)]);
}
void UICon::Play_Sound(std::string_view name) const { GameMain::SoundEffect(name, false, true); }
void UICon::OpenGuide(std::string_view key, int type) const { web::OpenGuide(key, type); }

void UICon::HandleWorldBlockButtons() {
  if (GameMain::IsWorldServer == !_DisabledOriginEvents.empty()) return;
  if (!GameMain::IsWorldServer) {
    for (size_t i = 0; i < _DisabledOriginEvents.size(); ++i)
      if (WorldDisableButtons[i]) WorldDisableButtons[i]->clicks = std::move(_DisabledOriginEvents[i]);
    return _DisabledOriginEvents.clear();
  }
  if (WorldDisableButtons.empty())
    for (Control* button : object().allBelow<Control>())
      if (!button->clicks.empty() && button->get<OnlyAtHome>() &&
          button->object().getAbove<UICon>() == this)  // a panel's inside is the panel's own
        WorldDisableButtons.push_back(*button);
  for (const Ref<Control>& button : WorldDisableButtons)
    _DisabledOriginEvents.push_back(button ? std::exchange(button->clicks, {{}, {UIManager::WorldBlockedAlarm}})
                                           : ClickEvent{});
}

void UICon::PCSetting() {
  if (std::exchange(isPcSetted, true)) return;
  for (ScrollView* list : object().allBelow<ScrollView>()) list->sensitivity = 60;
  for (Control* control : object().allBelow<Control>())
    if (control->object().name == "Text_MainTab") control->style.wrap = false;
}
