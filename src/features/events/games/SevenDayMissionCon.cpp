#include "features/events/games/SevenDayMissionCon.h"

#include "data/quests/TextData_Mission.h"

EVENT_PANEL(SevenDayMissionCon, SevenDayMission)

namespace {
enum Claim { AMission = 30, AnAchievement = 31 };

// Neither these rows nor the money in them are numbered as elsewhere.
Reward rewardOf(int type, int index, int count, bool bound) {
  switch (type) {
    case 2: return Reward::money(enum_CostType::Coin, count);
    case 3: return Reward::money(enum_CostType::Gold, count);
    case 4: return Reward::money(enum_CostType::Silver, count);
    default: return Reward::item(index, count, bound);
  }
}
Reward rewardOf(const EventData_3& mission) {
  return rewardOf(mission.m_byRewardType, mission.iRewardVar1, mission.iRewardVar2, mission.bBoundType);
}
Reward rewardOf(const EventData_2& achievement) {
  return rewardOf(achievement.m_byType, achievement.iVar1, achievement.iVar2, achievement.bVar4);
}
std::string goalText(enum_Mission::enum_Achievement_Goal goal, int target) {  // "몬스터 처치"
  const TextData_Mission& words = TextDataHolder::GetTextData_Mission();
  return replaced(words.Get_GoalString(goal, false), "[Val]", words.GetMissionGoalTypeStr(goal, target));
}
bool isReached(const EventData_3& mission) { return mission.iVar3 > 0 && mission.iVar4 >= mission.iVar3; }

template <class Rows>
void take(Rows& rows, int key) {
  if (auto* const row = rows.find(key)) row->bReward = true;
}
const events::Granted mission{
    AMission, [](const CP_Event& claim, int) { take(GameMain::dic_Event_SevenDayMission, claim.iRewardOrder); }};
const events::Granted achievement{AnAchievement, [](const CP_Event& claim, int) {
                                    const int place = claim.iRewardOrder;
                                    take(GameMain::dic_Event_SevenDayMissionAchieve, place);
                                    auto* const page = shownPage<SevenDayMissionCon>();
                                    if (!page || size_t(place) >= page->ListItem_SevenDayMissionAchieve.size()) return;
                                    auto& row = page->ListItem_SevenDayMissionAchieve[size_t(place)];
                                    events::stamp(row, row.EFF_Stamp, {&row.EFF_Stamp_Loop}, false);
                                  }};
const events::Progress goesOn{30, [](int value, uint32_t key) {
                                if (EventData_3* const row = GameMain::dic_Event_SevenDayMission.find(int(key)))
                                  row->iVar4 = value;
                              }};
const events::Progress done{31, [](int doneInAll, uint32_t key) {
                              if (EventData_1* const event = GameMain::dic_Event.find(enum_EventData::SevenDayMission))
                                event->iVar2 = doneInAll;
                              if (EventData_3* const row = GameMain::dic_Event_SevenDayMission.find(int(key)))
                                row->iVar4 = row->iVar3;
                            }};
}  // namespace

void ListItem_SevenDayMission::show(int key) {
  key_ = key;
  const EventData_3* const mission = GameMain::dic_Event_SevenDayMission.find(key);
  object().setActive(mission && mission->iVar3 > 0);
  if (!activeSelf()) return;
  ui::showReward(*Icon, rewardOf(*mission));
  Text_Goal = goalText(enum_Mission::enum_Achievement_Goal(mission->iVar1), mission->iVar2);
  Text_Achieve = fmt::format("({}/{})", mission->iVar4, mission->iVar3);
  Image_Progress.fill(float(mission->iVar4) / float(mission->iVar3));
  Text_Complete.shown(mission->bReward);
  Button_Type1_Reward.shown(!mission->bReward);
  usable(Button_Type1_Reward, isReached(*mission));
}
void ListItem_SevenDayMission::ClickReward() { above<SevenDayMissionCon>(*this).claim(AMission, key_); }

void ListItem_SevenDayMissionAchieve::show(int place, const EventData_1& event) {
  place_ = place;
  const EventData_2* const its = GameMain::dic_Event_SevenDayMissionAchieve.find(place);
  object().setActive(its);
  if (!its) return;
  const bool open = place < event.iVar2 / SevenDayMissionCon::aDay;
  ui::showReward(*Icon, rewardOf(*its));
  Image_Filter.shown(!open);
  EFF_Stamp_Loop.shown(its->bReward);
  Button_Achieve.shown(open && !its->bReward);
  object().control->touchable = open && !its->bReward;
}
void ListItem_SevenDayMissionAchieve::ClickReward() { above<SevenDayMissionCon>(*this).claim(AnAchievement, place_); }

void SevenDayMissionCon::showEvent(const EventData_1& event) {
  Text_EventPeriod = "(" + events::periodText(event.uStartTime, event.uEndTime, "UI.EVENT.Period.UntilDay") + ")";
  Image_Achievement.fill(event.iVar1 > 0 ? float(event.iVar2) / float(event.iVar1) : 0);
  Text_Achievement = fmt::format("{}/{}", event.iVar2, event.iVar1);
  for (size_t i = 0; i < ListItem_SevenDayMissionAchieve.size(); ++i)
    ListItem_SevenDayMissionAchieve[i].show(int(i), event);
  ClickDayTab(tabs_.picked());
}
void SevenDayMissionCon::ClickDayTab(int tab) {
  const uint32_t lastOpen = GameMain::dic_Event.at(kind).dwProgressInfo;
  if (tabs_.picked() != tab) readFromTop(*this);
  if (!tabs_.pick(tab)) return;
  for (int day = 0; day < days; ++day) {
    const bool open = uint32_t(day) <= lastOpen;
    usable(MainTab_0[size_t(day)], open);
    if (open && day != tab) Text_DayTab[size_t(day)].textColor(colors::white);
    bool due = false;
    for (int key = day * aDay; key < (day + 1) * aDay; ++key) {
      const EventData_3* const mission = GameMain::dic_Event_SevenDayMission.find(key);
      due = due || (mission && isReached(*mission) && !mission->bReward);
    }
    ObjArr_SevenDayMissionBadge[size_t(day)].shown(due);
  }
  for (int i = 0; i < aDay; ++i) ListItem_SevenDayMission[size_t(i)].show(tab * aDay + i);
}
void SevenDayMissionCon::claim(int type, int order) {
  NetworkMain::EventReward(type, order, GameMain::dic_Event.at(kind).uEUnique);
}
