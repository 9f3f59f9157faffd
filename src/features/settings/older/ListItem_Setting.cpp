#include "features/settings/older/ListItem_Setting.h"

#include "core/Player.h"
#include "ui/Helpers.h"

void ListItem_Setting::use(const OlderOption& its) {
  its_ = &its;
  Text_Name = its.name;
  Threshold.shown(its.percent != nullptr);
  for (size_t i = 0; i < Button_Type1_Option.size(); ++i) {
    Button_Type1_Option[i].shown(i < its.values.size());
    if (i < its.values.size()) Button_Type1_Option[i] = tr(its.values[i]);
  }
}
void ListItem_Setting::onEnabled() {
  if (!its_) return;
  const JOB_TYPE job = player::job();
  const bool strikesAnyway = job == JOB_TYPE::SWORDMAN || job == JOB_TYPE::ARCHER;
  if (strikesAnyway && its_ == &older::option(QuickSetting_Option2::NORMAL_ATTACK)) return object().hide();
  SetOption();
}
void ListItem_Setting::onFrame() {  // the server may have another word
  if (its_ && (its_->value() != option || percent() != uPer)) SetOption();
}

void ListItem_Setting::SetOption() {
  option = its_->value();
  const int chosen = option < int(its_->values.size()) ? option : 0;
  for (size_t i = 0; i < Button_Type1_Option.size(); ++i)
    Button_Type1_Option[i].look(int(i) == chosen ? "choice.on" : "choice");
  if (!its_->percent) return;
  Image_InActive.shown(option == 0);
  SetSliderPer(uPer = percent());
}
void ListItem_Setting::SetSliderPer(uint32_t per) { older::showPercent(Slider, Text_Per, per); }
void ListItem_Setting::ClickOption(int value) {
  if (value >= 0 && value < int(its_->values.size())) its_->set(value);
  SetOption();
}
void ListItem_Setting::SliderUpdate() {
  uPer = older::percentOf(Slider);
  its_->percent->set(uPer);
  SetSliderPer(uPer);
}

// --- blows

namespace {
constexpr int shortest = 5, longest = 240;  // seconds between two alarms

void showSwitch(Widget& button, Widget& label, const char* key, const SettingField& isOff) {
  button.look(isOff ? "choice" : "choice.on");
  label = tr(key, {{"<TYPE>", isOff ? "OFF" : "ON"}});
}
std::string termText(int seconds) { return tr("UI.SETTING.HITALARM.TIMING", {{"<TIME>", std::to_string(seconds)}}); }
}  // namespace

void ListItem_Setting_HitAlarm::onEnabled() {
  SetOption_Sound();
  SetOption_Vibration();
  SetHitAlarmSlider();
}
void ListItem_Setting_HitAlarm::SetOption_Sound() {
  showSwitch(Button_Type1_Hit_Sound, Text_Hit_Sound, "UI.SETTING.HITALARM.SOUND", Setting::HitAlarmSound_Off);
}
void ListItem_Setting_HitAlarm::SetOption_Vibration() {
  showSwitch(Button_Type1_Hit_Vibration, Text_Hit_Vibration, "UI.SETTING.HITALARM.VIB", Setting::HitAlarmVibration_Off);
}
void ListItem_Setting_HitAlarm::SetHitAlarmSlider() {
  const int seconds = std::clamp(int(Setting::HitAlarmSeconds), shortest, longest);
  Slider_Term.setQuietly(float(seconds - shortest) / (longest - shortest));
  Text_Term = termText(seconds);
}
void ListItem_Setting_HitAlarm::Click_Hit_Sound() {
  Setting::HitAlarmSound_Off.set(Setting::HitAlarmSound_Off == 0);
  SetOption_Sound();
}
void ListItem_Setting_HitAlarm::Click_Hit_Vibration() {
  Setting::HitAlarmVibration_Off.set(Setting::HitAlarmVibration_Off == 0);
  SetOption_Vibration();
}
void ListItem_Setting_HitAlarm::HitAlarm_SliderUpdateOrEnd() {
  const int seconds = shortest + int(clamp01(Slider_Term.value()) * (longest - shortest));
  Setting::HitAlarmSeconds.set(uint32_t(seconds));
  Text_Term = termText(seconds);
}
