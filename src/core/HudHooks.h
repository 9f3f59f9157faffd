#pragma once
#include "core/Hook.h"

class SceneObject;

// What the hub asks of the main screen and its neighbours. Where they aren't shown, they do nothing.
namespace hud {
void showToast(const std::string& text);
// A refusal: red, with a sound, the same one not again within 3 seconds.
inline Hook<void(const std::string& text)> Toast{"SimpleAlarmManager.SetAlarm", showToast};

inline Hook<bool()> isActive{"BaseScreenUI"};
inline Hook<void()> UIInit_FirstTimeOnly{"BaseScreenUI.UIInit_FirstTimeOnly"};
inline Hook<void()> AutoStart{"AutoManager.AutoStart"};
inline Hook<void(bool on)> ClickAuto{"BaseScreenUI.ClickAuto"};
inline Hook<void()> ReleaseAllToggle{"BaseScreenUI.ReleaseAllToggle"};
inline Hook<void(int type, int index, int value)> announce{"NetworkProcess.SendSystemChat"};  // to everybody

inline Hook<void()> SetCoin{"BaseScreenUI.SetCoin"};
inline Hook<void()> ReleaseCoin{"BaseScreenUI.ReleaseCoin"};
inline Hook<void(int64_t gain)> MoneyAdd{"BaseScreenUI.MoneyAdd"};  // where the HUD shows coins
inline Hook<void()> SetDangun{"MainUIContainer.SetDangun"};

inline Hook<void()> LevelUp{"BaseScreenUI.LevelUp"};
inline Hook<void(int level)> LevelAchievement{"BaseScreenUI.LevelAchievement"};
inline Hook<void()> SetLevel{"BaseScreenUI.SetLevel"};
inline Hook<void(bool effect, bool failed)> SetExp{"BaseScreenUI.SetExp"};  // of the level
inline Hook<void(int level)> LevelUpEffect{"LevelUpUIEffect.EffectStart"};
inline Hook<void()> CheckSpecialQuest{"QuestTapCon.CheckSpecialQuest"};
inline Hook<void()> Update_QuestCon{"QuestTapCon.Update_QuestCon"};
inline Hook<void()> UpdateInfo{"SimpleStatInfo.UpdateInfo"};
inline Hook<void()> SetMyPKPoint{"SimpleStatInfo.SetMyPKPoint"};
inline Hook<void(bool pkMode)> ClickPKProcess{"BaseScreenUI.ClickPKProcess"};
inline Hook<void(bool menuToo)> LevelAttanceCheck{"BadgeManager_New.LevelAttanceCheck"};

// The power-saving screen counts what hunting brings.
inline Hook<void(int64_t gain)> saveModeMoney{"SaveModeCon.SetMoney"};
inline Hook<void(int64_t gain)> saveModeExp{"SaveModeCon.SetExp"};
inline Hook<void(int item)> saveModeItem{"SaveModeCon.GetItem"};

inline Hook<void(const std::string& line, int detail)> systemChat{"NetworkProcess.OnChat"};

inline Hook<void(double milliseconds)> Ping{"NetworkProcess.Ping"};
}  // namespace hud
