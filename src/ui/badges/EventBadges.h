#pragma once
#include "core/Events.h"

// The marks on the event screen's tabs, and that of the season pass.
namespace BadgeManager_New {
extern State<OrderedMap<enum_EventData, bool>> Button_Tab;
bool NeedEvent_Badge(enum_EventData TabType);

// The events have changed: all tabs are checked anew, 0.3 seconds after the last call. `bGetData`: the server has sent
// the running events; the first time after the login this also starts the count of the time in the game.
void CheckTabBadge(bool bGetData);
void CheckTabBadge_Invoke();
void Update_EventMenuBadge();  // the main screen's button follows the tabs

// Single tabs. `NeedUpdate`, `bMenuCheck`: the main screen's button and the open window follow.
void CheckLoginBadge();
void CheckFirstDays(bool NeedUpdate);
void CheckTime_New(bool NeedUpdate);
void CheckEvent_SevenDayMission(bool NeedInvoke);  // or at once
void CheckEvent_SevenDayMission_Invoke();
void LevelAttanceCheck(bool bMenuCheck);
void CheckSeasonPassBadge();
void CheckEvent_SeasonPassBadge(bool bNeedBadge);

void CheckDelay_AccessLoginTime();  // counts on from now, each minute
void CheckTime_New_Delay_Update();
void resetAccessTime();  // a new day
}  // namespace BadgeManager_New
