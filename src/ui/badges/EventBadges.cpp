#include "ui/badges/EventBadges.h"

#include "core/HudHooks.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/events/TextData_SeasonPass.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/Hooks.h"

State<OrderedMap<enum_EventData, bool>> BadgeManager_New::Button_Tab = fresh;

namespace {
using Tab = enum_EventData;
using BadgeManager_New::Button_Tab;

State<bool> CheckTabBadge_bGetData = fresh, b_Event_OneTime = fresh;

const EventData_1* running(Tab event) { return GameMain::dic_Event.find(event); }

void startOfPlay() {
  if (!GameMain::list_Event_Buff.empty()) Button_Tab[Tab::TodaysBuff] = true;
}

bool canExchange() {
  const EventData_1* event = running(Tab::Exchange);
  return event &&
         std::any_of(GameMain::dic_Event_Exchange.begin(), GameMain::dic_Event_Exchange.end(), [&](const auto& row) {
           return row.second.iVar3 <= event->iVar2 && row.second.iRewardVar1 < row.second.iRewardVar2;
         });
}
}  // namespace

void hud::LevelAttanceCheck(bool menuToo) { BadgeManager_New::LevelAttanceCheck(menuToo); }

bool BadgeManager_New::NeedEvent_Badge(Tab TabType) { return Button_Tab.get(TabType); }

void BadgeManager_New::CheckTabBadge(bool bGetData) {
  CheckTabBadge_bGetData |= bGetData;
  checkLater("CheckTabBadge_Invoke", 0.3, CheckTabBadge_Invoke);
  if (bGetData && instance) CheckDelay_AccessLoginTime();  // the next minute begins with what the server has counted
}

void BadgeManager_New::CheckTabBadge_Invoke() {
  CheckLoginBadge();
  if (CheckTabBadge_bGetData && !std::exchange(b_Event_OneTime, true)) startOfPlay();
  CheckTime_New(false);
  CheckFirstDays(false);
  CheckSeasonPassBadge();
  Button_Tab[Tab::LevelUp] = false;
  LevelAttanceCheck(false);
  Button_Tab[Tab::Exchange] = canExchange();
  const EventData_1* draw = running(Tab::Draw);
  Button_Tab[Tab::Draw] = draw && draw->m_byType == 1;
  Button_Tab[Tab::AccumulatePayment] =
      running(Tab::AccumulatePayment) && GameMain::_i32_accumulatePayment_CheckBadge == 2;
  CheckEvent_SevenDayMission(false);
  for (auto& [tab, isNew] : Button_Tab) isNew = isNew && running(tab);  // no tab: nothing would take it away any more
  Update_EventMenuBadge();
}

void BadgeManager_New::Update_EventMenuBadge() {
  OnOffMeNuIcon(enum_MenuIcon_New::Event,
                std::any_of(Button_Tab.begin(), Button_Tab.end(), [](const auto& tab) { return tab.second; }));
  redraw(enum_UICon::UICon_Event);
}

void BadgeManager_New::CheckLoginBadge() {
  const auto& rewards = GameMain::dic_event_AttendReward;
  Button_Tab[Tab::LoginCheck] =
      std::any_of(rewards.begin(), rewards.end(), [](const auto& day) { return day.second == 0; });
}

void BadgeManager_New::CheckFirstDays(bool NeedUpdate) {
  constexpr uint32_t sevenDays = 0x7f;
  const EventData_1* event = running(Tab::NewMemberAttend);
  Button_Tab[Tab::NewMemberAttend] = event && (event->dwProgressInfo & ~event->dwRewardInfo & sevenDays) != 0;
  if (NeedUpdate) Update_EventMenuBadge();
}

void BadgeManager_New::CheckTime_New(bool NeedUpdate) {
  const EventData_1* event = running(Tab::AccessTime);
  const auto& rewards = GameMain::list_Event_AccessTime_Reward;
  Button_Tab[Tab::AccessTime] =
      event && std::any_of(rewards.begin(), rewards.end(), [&](const EventData_2& reward) {
        const bool isStep = reward.iVar3 != 0 && reward.m_byType >= 0;  // the server fills the list up with empty ones
        return isStep && int64_t(event->dwProgressInfo) >= reward.iVar3 && !reward.bReward;
      });
  if (NeedUpdate) Update_EventMenuBadge();
}

void BadgeManager_New::CheckDelay_AccessLoginTime() {
  Initialized();
  instance->cancelCalls("CheckTime_New_Delay_Update");
  CheckTime_New(true);
  instance->callEvery("CheckTime_New_Delay_Update", 60, 60, CheckTime_New_Delay_Update);
}
void BadgeManager_New::CheckTime_New_Delay_Update() {
  if (EventData_1* event = GameMain::dic_Event.find(Tab::AccessTime)) event->dwProgressInfo += 60;
  CheckTime_New(true);
}

void BadgeManager_New::resetAccessTime() {
  if (EventData_1* const event = GameMain::dic_Event.find(Tab::AccessTime)) {
    event->dwProgressInfo = 0;
    GameMain::accessTime = 0;
    GameMain::accessTimeGetTimeStamp = GameMain::GetTImestampNowRealTime();
    for (EventData_2& reward : GameMain::list_Event_AccessTime_Reward) reward.bReward = false;
    CheckDelay_AccessLoginTime();  // its minutes begin with the day
  }
  badges::aNewDay();
}

void BadgeManager_New::LevelAttanceCheck(bool bMenuCheck) {
  const EventData_1* event = running(Tab::LevelUp);
  const auto& steps = GameMain::dic_Event_Level;
  if (event && event->iVar1 != 2 && std::any_of(steps.begin(), steps.end(), [&](const auto& row) {
        return row.second.iVar3 <= player::level() && !row.second.bReward && row.second.uEUnique != 0;
      }))
    Button_Tab[Tab::LevelUp] = true;
  if (bMenuCheck) Update_EventMenuBadge();
}

void BadgeManager_New::CheckEvent_SevenDayMission(bool NeedInvoke) {
  constexpr const char* check = "CheckEvent_SevenDayMission_Invoke";
  if (NeedInvoke) return checkLater(check, 2, CheckEvent_SevenDayMission_Invoke);
  if (instance) instance->cancelCalls(check);
  CheckEvent_SevenDayMission_Invoke();
}
void BadgeManager_New::CheckEvent_SevenDayMission_Invoke() {
  const auto& missions = GameMain::dic_Event_SevenDayMission;
  Button_Tab[Tab::SevenDayMission] = std::any_of(missions.begin(), missions.end(), [](const auto& row) {
    return row.second.iVar3 > 0 && row.second.iVar4 >= row.second.iVar3 && !row.second.bReward;
  });
}

void BadgeManager_New::CheckSeasonPassBadge() {
  const auto& passes = TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass;
  setSeasonPassBadge(
      std::any_of(passes.begin(), passes.end(), [](const auto& pass) { return pass.second.bNeedBadge; }));
}
void BadgeManager_New::CheckEvent_SeasonPassBadge(bool bNeedBadge) { setSeasonPassBadge(bNeedBadge); }
