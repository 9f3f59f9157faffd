#include "ui/services/SimpleAlarmManager.h"

#include "core/PlayerState.h"
#include "core/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Looks.h"
#include "ui/Toasts.h"
#include "ui/badges/Hooks.h"
#include "ui/dialogs/OlderDialog.h"
#include "ui/framework/Hooks.h"
#include "ui/services/OnScreen.h"
#include "ui/widgets/Fading.h"
#include "world/sound/SoundService.h"

namespace {
constexpr float widest = 1300, bigHeight = 130;
constexpr float shownFor = 10;  // seconds; the clip lets it fade long before
constexpr Color green{0.02f, 1, 0.11f, 1}, red{1, 0.02f, 0.02f, 1};

SceneObject& makeToast(SceneObject& parent, const char* name, float letters, float height) {
  SceneObject& toast = SceneObject::create(name, &parent);
  toast.hide();
  toast.placement.position = {0, height};
  Control& panel = toast.add<Control>();
  panel.look = "toast";
  SceneObject& text = SceneObject::create("Text", &toast);
  text.stretch();
  text.setOffsets({40, 0}, {-40, 0});
  TextStyle& style = text.add<Control>().style;
  style.size = letters;
  style.align = Align::Center;
  style.bold = true;
  style.shadow = true;
  toast.add<WaitAndFadeOut>();
  AnimationPlayer& clip = toast.add<AnimationPlayer>();
  const Curve alpha({{0, 0}, {0.12f, 1}, {2.5f, 1}, {3, 0}}), rise = Curve::smooth(0, height - 24, 0.2f, height);
  clip.clip("SimpleAlarm", 3)
      .curve("SimpleAlarm", alpha, [&panel](float a) { panel.groupAlpha = a; })
      .curve("SimpleAlarm", rise, [&toast](float y) { toast.placement.position.y = y; });
  return toast;
}

// Sized to its words, and there for as long as it takes to read them.
void showWords(SceneObject& toast, const std::string& words, Color color) {
  TextStyle& style = toast.getBelow<WaitAndFadeOut>()->Text->style;
  style.color = color;
  const TextSize needed = measureText(words, style, widest - 96);
  toast.setSize({needed.width + 96, needed.height + 36});
  AnimationPlayer& clip = *toast.get<AnimationPlayer>();
  clip.speed = 3 / std::clamp(2.2f + 0.05f * float(u16len(words)), 3.0f, 6.0f);
  clip.rewind();
  toast.show();
  clip.play("SimpleAlarm");
  toast.setLastSibling();
  toast.get<WaitAndFadeOut>()->Set(shownFor, words);
}
}  // namespace

SimpleAlarmManager* SimpleAlarmManager::get() { return onScreen<SimpleAlarmManager>(enum_SortingLayer::UIHighst); }
SimpleAlarmManager_Notice_Management* SimpleAlarmManager_Notice_Management::get() {
  return onScreen<SimpleAlarmManager_Notice_Management>(enum_SortingLayer::UIHighst);
}

void SimpleAlarmManager::onAttached() {
  Looks::define("toast", {{0.04f, 0.05f, 0.07f, 0.92f}, {0.45f, 0.40f, 0.30f, 0.9f}, 14, 2});
  AlarmHost = SceneObject::create("AlarmHost", &object());
  makeToast(*AlarmHost, "ListItem_SimpleAlarm", 34, 0);
  ListItem_SimpleAlarm_Big = makeToast(*AlarmHost, "ListItem_SimpleAlarm_Big", 52, bigHeight);
}

bool SimpleAlarmManager::isAsked() {
  if (UIManager::ExitMessage && UIManager::ExitMessage->activeSelf()) return true;
  if (!UIManager::SaveModeCheck && frontDialog()) return true;  // it lies below the dark screen
  // Whoever empties his bag hears again and again that it's full, as long as he hunts.
  if (UIManager::CheckUIActive(enum_UICon::UICon_Confirm_TradeList)) return true;
  return std::ranges::any_of(UIManager::list_EscapeUICon, [](const Ref<UICon>& one) {
    return one && one->activeSelf() && one->WinType == enum_WindowType::Small &&
           one->SLayer >= enum_SortingLayer::UIHigh;
  });
}
void SimpleAlarmManager::onLateFrame() {
  madeRoom_ |= isAsked();  // and stays there: it would jump with each window that comes and goes
  AlarmHost->placement.position = {0, place(madeRoom_)};
  if (!view::loadingScreenShown()) return;
  constexpr float longestFrame = 0.25f;
  for (const auto& toast : AlarmHost->children()) {  // the time of what comes now begins when the player sees it
    AnimationPlayer& clip = *toast->get<AnimationPlayer>();
    if (!toast->activeSelf() || clip.time() > longestFrame) continue;
    clip.rewind();
    WaitAndFadeOut& words = *toast->get<WaitAndFadeOut>();
    words.Set(shownFor, std::string(words.Text->text));
  }
}
float SimpleAlarmManager::place(bool asked) const {
  constexpr float aboveKnob = 172;  // of the dark screen, where it may come again and again until the player reads it
  if (UIManager::SaveModeCheck && !asked) return aboveKnob - object().height() / 2;
  const bool isBig = ListItem_SimpleAlarm_Big->activeSelf();
  const float room = isBig ? bigHeight + 62 : AlarmHost->child("ListItem_SimpleAlarm")->height() / 2 + 8;
  const float highest = object().height() / 2 - room;  // a long phone's screen is low
  // The drawn cards lie in the middle.
  if (UIManager::CheckUIActive(enum_UICon::UICon_Gacha) || badges::prizesShow()) return highest;
  // The big form tells how an enhancement ended; a window follows.
  const bool isRead = isBig && ListItem_SimpleAlarm_Big->get<AnimationPlayer>()->playing();
  return asked || isRead ? std::min(420.0f, highest) : 35;
}
float SimpleAlarmManager_Notice_Management::place(bool asked) const {
  constexpr float belowGains = -140;  // of the dark screen's words all stay in sight there
  if (UIManager::SaveModeCheck) return belowGains;
  constexpr float belowEdge = 155;  // other news stand below it
  return asked ? -SimpleAlarmManager::place(true) : object().height() / 2 - belowEdge;
}
void SimpleAlarmManager::onDisabled() {
  for (const auto& toast : AlarmHost->children()) toast->hide();
}

void SimpleAlarmManager::SetAlarm(bool bCheck_Setting, const std::string& strAlarm, bool good, float intervalT, bool,
                                  bool bBig) {
  // The player's choice is unknown until the settings have come; what fails before them must be said too.
  if (bCheck_Setting && GameMain::settingsReceived && !GameMain::bSystemMsg) return;
  show();
  if (!activeInScene()) return;  // the login screen stands instead of all this
  if (!good) {
    const double now = Clock::realTime();
    std::erase_if(dic_SimpleAlarm, [now](const auto& told) { return told.second < now; });
    if (!dic_SimpleAlarm.try_emplace(strAlarm, now + intervalT).second) return;
  }
  object().setLastSibling();
  madeRoom_ = false;  // the frame's end tells: a question that has just been answered is gone by then
  alarmObj = bBig ? ListItem_SimpleAlarm_Big : AlarmHost->child("ListItem_SimpleAlarm");
  showWords(*alarmObj, strAlarm, good ? green : red);
  if (!good) GameMain::AlarmSound("Sound_UI_ErrorMsg");
}
void SimpleAlarmManager::BigAlarmOff() {
  if (ListItem_SimpleAlarm_Big->activeSelf()) ListItem_SimpleAlarm_Big->get<WaitAndFadeOut>()->Set(0, "");
}

namespace {
void say(std::string_view text, bool good) {
  Log::log("toast: {}", text);
  if (SimpleAlarmManager* alarms = SimpleAlarmManager::get()) alarms->SetAlarm(std::string(text), good, 3, true, false);
}
}  // namespace
void toast(std::string_view text) { say(text, false); }
void toastGood(std::string_view text) { say(text, true); }
