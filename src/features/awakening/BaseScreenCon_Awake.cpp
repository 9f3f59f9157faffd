#include "features/awakening/BaseScreenCon_Awake.h"

#include "core/Buffs.h"
#include "core/Countdown.h"
#include "core/Texts.h"
#include "core/TimeTexts.h"
#include "data/growth/TextData_AwakeTrans.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Taps.h"
#include "ui/Toasts.h"
#include "ui/framework/Gates.h"
#include "world/characters/Persona.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

HUD_PANEL(BaseScreenCon_Awake, "_baseScreenCon_Awake", 83)
HUD_PANEL(AwakeButton, "", 84)

namespace {
using Time = GameMain::str_AwakeRemainTime;
const Time* timeOf(size_t weaponClass) { return GameMain::Dic_Awakening_RemainTime.find(int(weaponClass)); }
uint32_t leftOf(const Time& time) { return secondsUntil(time.GetRealEndTimeStamp()); }
bool canEver(const Time* time) { return time && time->_i32Second_MaxUseAbleSecond != 0; }
void sound(const char* clip) { GameMain::SoundEffect(clip, false, false); }

int classNow() {  // who comes back awakened has no start of it, but the looks
  const auto* me = FieldObjectManage::me<Persona>();
  const auto& all = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans;
  const auto* looks = me ? all.find(me->transformInfo.i32AwakeTransIndex) : nullptr;
  return awakening::running() != 0 || !looks ? awakening::running() : looks->_i32HighGroup;
}
}  // namespace

// A lost line may have ended it: his looks tell. The time that is left was told just now.
void BaseScreenCon_Awake::OnWorldEntered() {
  auto& times = GameMain::Dic_Awakening_RemainTime;
  for (auto& [weapon, time] : times) time._fStartRemainUse = 0;
  if (const int weapon = classNow()) times[weapon]._fStartRemainUse = GameMain::GetTImestampNowRealTime();
  PlayData::buffsChanged.tell();
}

void BaseScreenCon_Awake::ClickIcon() {
  if (activeSelf()) return Close();
  if (UIManager::dic_HideFlag.get(SP_UI_HIDE_FLAG::Awake_Active)) {
    toast(tr("SYSTEM.ERROR.Wait.1"));
    return Log::log("!!Emergency Lock!!");
  }
  Open();
  if (Clock::realTime() - openSoundAt_ <= 1) return;
  openSoundAt_ = Clock::realTime();
  sound("Awake_Touch");
}
void BaseScreenCon_Awake::Open() {
  cancelCalls("close");
  show();
  SetUI_RemainTime();
  SetUI_RemainCoolTime();
}
void BaseScreenCon_Awake::Close() {
  cancelCalls("close");
  hide();
}
void BaseScreenCon_Awake::showSets(bool shown) const {
  if (auto* const button = BaseScreenUI::panel<AwakeButton>()) button->Sets.shown(shown);
}

void BaseScreenCon_Awake::onFrame() {
  SetUI_RemainCoolTime();
  if (Clock::realTime() - timesAt_ >= 1) SetUI_RemainTime();
}
void BaseScreenCon_Awake::SetUI_RemainTime() {
  timesAt_ = Clock::realTime();
  for (size_t i = 1; i < buttons; ++i) {
    const Time* const time = timeOf(i);
    _Text_RemainTime[i] = canEver(time) ? UIManager::GetTimeStr_RemainTime_DoubleUnit(leftOf(*time), "-") : "-";
    _Go_ActiveEff[i].shown(classNow() == int(i));
  }
}
void BaseScreenCon_Awake::SetUI_RemainCoolTime() {
  const uint32_t whole = TextDataHolder::GetTextData_Define()._i32_Awake_Common_CoolTime;
  const uint32_t cool = secondsUntil(Time::fRealTimeStamp_AwakeCool);
  const float part = whole != 0 ? float(cool) / float(whole) : 0;
  for (size_t i = 0; i < buttons; ++i) {
    const Time* const time = timeOf(i);
    const bool never = i != 0 && (!canEver(time) || leftOf(*time) == 0);
    _Image_Cool[i].shown(never || part > 0);
    _Image_Cool[i].fill(never ? 1 : part);
  }
}

void BaseScreenCon_Awake::OnClick(int weaponClass) {
  const Time* const time = timeOf(size_t(weaponClass));
  if (weaponClass != 0) {
    if (!canEver(time)) return;
    if (leftOf(*time) == 0) return toast(tr("UI.BASESCREEN.AWAKE.ERROR.2"));
    if (secondsUntil(Time::fRealTimeStamp_AwakeCool) > 0) return;
  }
  NetworkMain::Awakening(weaponClass);
}

void BaseScreenCon_Awake::OnAwakeSuccess(int weaponClass) {
  SetUI_RemainTime();
  if (!activeSelf()) return;
  sound(weaponClass != 0 ? "Awake_Awakeing_Success" : "Awake_Awakeing_Not");
  if (weaponClass > 0 && size_t(weaponClass) < buttons) {
    SceneObject& mark = _Go_ActiveEff[size_t(weaponClass)].object();
    tween(mark, 1.5f, 1, 0.4, [&mark](float size) { mark.localScale = {size, size, 1}; }).ease(Ease::OutBack);
    constexpr const char* clips[] = {"BA_Awake_Sword", "BA_Awake_Knife", "BA_Awake_Spear", "BA_Awake_Claw"};
    GameMain::OutPoolEffect_UI(clips[weaponClass - 1], *mark.parent());
  }
  callLater("close", 0.5, [this] {
    Close();
    Taps::changes(*BaseScreenUI::screen);  // he may still be tapping: a set of equipment lies there now
  });
}

// --- the button
void AwakeButton::Click_AwakeInfo() {
  Taps::changes(object());  // a second tap would fold them again
  if (auto* panel = BaseScreenUI::panel<BaseScreenCon_Awake>()) panel->ClickIcon();
}
void AwakeButton::OnMapEntered() {
  const auto& times = GameMain::Dic_Awakening_RemainTime;
  Button_QuickAwake.shown(
      std::any_of(times.begin(), times.end(), [](const auto& one) { return canEver(&one.second); }));
}
void BaseScreenUI::showAwakeButton() {
  if (auto* button = panel<AwakeButton>()) button->OnMapEntered();
}
