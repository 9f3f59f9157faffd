#include "features/settings/SettingCon_Others.h"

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
