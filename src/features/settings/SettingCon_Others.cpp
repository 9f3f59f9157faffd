#include "features/settings/SettingCon_Others.h"

#include "engine/Engine.h"
#include "engine/services/Device.h"
#include "features/settings/Display.h"
#include "world/effects/Effects.h"
#include "world/look/WorldView.h"
#include "world/models/DisplaySettings.h"
#include "world/render/PostProcessManage.h"

SettingCon_Alarm::SettingCon_Alarm()
    : SettingPanel({{"Button_MailAlarm", "ClickMailAlarm", 2, Setting::AlarmMail},
                    {"Button_ExchangeAlarm", "ClickExchangeAlarm", 2, Setting::AlarmExchange},
                    {"Button_FriendAlarm", "ClickFriendAlarm", 2, Setting::AlarmFriend},
                    {"Button_MunpaMemberAlarm", "ClickMunpaMemberAlarm", 2, Setting::AlarmGuild},
                    {"Button_AlertAlarm", "ClickAlertAlarm", 2, Setting::AlarmAlert},
                    {"Button_HitAlarm", "ClickHitAlarm", 2, Setting::AlarmHit},
                    {"Button_HpDangerAlarm", "ClickHpDangerAlarm", 2, Setting::AlarmDanger},
                    {"Button_PushAlarm", "ClickPushAlarm", 2, Setting::PushNotices},
                    {"Button_NightPushAlarm", "ClickNightPushAlarm", 2, Setting::PushAtNight}},
                   {}, {}) {}

SettingCon_Environment::SettingCon_Environment()
    : SettingPanel({{"Button_Texture_Quality", "ClickTexture_Quality", 3, Setting::Texture_Quality},
                    {"Button_FPS", "ClickCamera_FPS", 2, Setting::Camera_FPS},
                    {"Button_Shake", "ClickCamera_Shake", 2, Setting::Camera_Shake},
                    {"Button_SkillEffectOff", "ClickSkillEffectOff", 2, Setting::SkillEffect_Off},
                    {"Button_TransformOff", "ClickTransformOff", 2, Setting::Transform_Off},
                    {"Button_SinsuOff", "ClickSinsuOff", 2, Setting::Sinsu_Off},
                    {"Button_CastleEffect", "ClickCastle_Effect", 3, Setting::CastleEffect},
                    {"Button_BGM", "ClickSound_Bgm", 2, Setting::Music},
                    {"Button_Eff", "ClickSound_Effect", 2, Setting::Effects},
                    {"Button_EffDistinction", "ClickSound_EffectDistinction", 2, Setting::OthersSound},
                    {"Button_Alarm", "ClickSound_Alarm", 2, Setting::AlarmSound}},
                   {},
                   {{"Slider_Shake", "Text_Shake", Setting::Camera_ShakeValue},
                    {"Slider_BGM", "Text_BGM", Setting::MusicVolume},
                    {"Slider_Eff", "Text_Eff", Setting::EffectsVolume},
                    {"Slider_EffDistinction", "Text_EffDistinction", Setting::OthersVolume},
                    {"Slider_Alarm", "Text_Alarm", Setting::AlarmVolume}}) {}

void SettingCon_Environment::onBuilt() {
  SettingPanel::onBuilt();
  OnlyPCOptions0.shown(!Services::get<Device>().facts().handheld);
}
void SettingCon_Environment::show() {
  SettingPanel::show();
  const Painter* const painter = Engine::painter();
  if (!painter || !OnlyPCOptions0.shown()) return;
  const Painter::Window how = painter->window();
  const bool fills = how == Painter::Window::Borderless;
  choose(Button_ScreenMode, size_t(how));
  choose(Button_Vsync, display::keepsPace() ? 0 : 1);
  for (Widget& rate : Button_FPS) usable(rate, !display::keepsPace());  // the display sets the pace
  std::vector<std::string> lines;
  for (const display::Size& size : display::sizes()) lines.push_back(size.text());
  Res_Dropdown.options(lines);
  Res_Dropdown.setQuietly(float(display::chosen()));
  const display::Size named = display::sizes()[display::chosen()];
  if (Screen::size() != Vec2{float(named.width), float(named.height)})
    Res_Dropdown.control().value = -1;  // he has drawn the window to another one, and can choose this, too
  Res_Dropdown.shown(!fills);
  BlockedDropDown.shown(fills);
  Text_BlockedDropDown = display::whole().text();
}
void SettingCon_Environment::SetScreenMode(int button) {
  display::put(Painter::Window(button));
  show();
}
void SettingCon_Environment::OnVsyncButtonClicked(int button) {
  display::keepPace(button == 0);
  show();
}
void SettingCon_Environment::OnResDropdownChanged() { display::choose(size_t(Res_Dropdown.value())); }

namespace {
struct Part {
  const char *buttons, *click;
  int (*now)();
  void (*set)(int shown);
};
#define STATE_PART(Name, state)                                                               \
  {                                                                                           \
    "Button_" Name, "Click" Name, [] { return int(state); }, [](int shown) { state = shown; } \
  }
#define PICTURE_PART(Name, part)                                                                                  \
  {                                                                                                               \
    "Button_" Name, "Click" Name, [] { return int(worldParts.part); }, [](int shown) { worldParts.part = shown; } \
  }
constexpr Part parts[] = {PICTURE_PART("Terrain", ground),
                          PICTURE_PART("TerrainDetail", grass),
                          PICTURE_PART("Object", things),
                          STATE_PART("Effect", PlayData::_IsEffect),
                          PICTURE_PART("Shadow", shadows),
                          STATE_PART("NPCModel", PlayData::_IsNPCModel),
                          STATE_PART("PCModel", PlayData::_IsPCModel),
                          STATE_PART("SinsuModel", PlayData::_IsSinsuModel),
                          STATE_PART("HorseModel", PlayData::_IsHorseModel),
                          STATE_PART("PostProcessing", PlayData::_IsPostProcessing)};
}  // namespace

SettingCon_Test::SettingCon_Test() {
  for (const Part& part : parts) {
    buttons_.emplace_back(this, part.buttons, 2);
    View::Operations(this, 2, {{part.click, [this, part](ClickArg value) {
                                  part.set(value.number);
                                  show();
                                }}});
  }
}
void SettingCon_Test::show() {
  for (size_t i = 0; i < buttons_.size(); ++i)
    for (size_t value = 0; value < 2; ++value)
      buttons_[i][value].look(int(value) == parts[i].now() ? "choice.on" : "choice");
}
