#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_SevenDayMission : public View {
 public:
  Child<ItemIcon_New> Icon{this, "ItemIcon_New"};
  WIDGETS(Text_Goal, Image_Progress, Text_Achieve, Button_Type1_Reward, Text_Complete)
  CLICKS(ClickReward)
  void ClickReward();
  void show(int key);

 private:
  int key_ = 0;
};

class ListItem_SevenDayMissionAchieve : public View {
 public:
  Child<ItemIcon_New> Icon{this, "ItemIcon_New"};
  WIDGETS(Button_Achieve, Image_Filter, EFF_Stamp_Loop, EFF_Stamp)
  CLICKS(ClickReward)
  void ClickReward();
  void show(int place, const EventData_1& event);

 private:
  int place_ = 0;
};

// Five missions for each of a newcomer's first seven days, and more for every five of them.
class SevenDayMissionCon : public EventPanel {
 public:
  static constexpr int days = 7, aDay = 5;
  Widgets MainTab_0{this, "MainTab_0", days}, Img_Day{this, "Img_Day", days}, Text_DayTab{this, "Text_DayTab", days},
      ObjArr_SevenDayMissionBadge{this, "ObjArr_SevenDayMissionBadge", days};
  Children<::ListItem_SevenDayMission> ListItem_SevenDayMission{this, "ListItem_SevenDayMission", aDay};
  Children<::ListItem_SevenDayMissionAchieve> ListItem_SevenDayMissionAchieve{this, "ListItem_SevenDayMissionAchieve",
                                                                              days};
  WIDGETS(Text_EventPeriod, Image_Achievement, Text_Achievement)
  CLICKS_EACH(days, ClickDayTab)
  void onEnabled() override { tabs_.pick(0); }
  void showEvent(const EventData_1& event) override;
  void ClickDayTab(int tab);
  void claim(int type, int order);

 private:
  Tabs tabs_{Text_DayTab, Img_Day};
};
