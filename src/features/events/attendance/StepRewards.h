#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

// What the time in the game gives today.
class ListItem_AccessTime_Step : public View {
 public:
  Child<ItemIcon_New> Icon{this, "ItemIcon_New"};
  WIDGETS(Img_Bg, Text_Time, Button_Type1_Reward, Text_Complete, Obj_Completed, Obj_Filter, EFF_Stamp)
  CLICKS(ClickReward)
  void ClickReward();
  void show(int step, const EventData_2& row, uint32_t secondsInGame, bool isLast);

 private:
  int step_ = 0;
  double nextClaim_ = 0;
};
class AccessTimeCon : public EventPanel {
 public:
  Children<ListItem_AccessTime_Step> Steps{this, "ListItem_AccessTime_Step", 12};
  WIDGETS(Text_SumTimeExplain)
  void showEvent(const EventData_1& event) override;
  void OnBadges() override { fill(); }  // another minute has passed
  void claim(int step);
};

// What each level gives, to one of the account's characters.
class ListItem_LevelAttain : public View {
 public:
  Child<ItemIcon_New> _ItemReward{this, "_ItemReward"};
  WIDGETS(_Text_Level, _Button_Confirm, _Obj_Complete)
  CLICKS(ClickReward)
  void ClickReward();
  void show(int step, const EventData_2& row);

 private:
  int step_ = 0;
};
class LevelAttainCon : public EventPanel {
 public:
  Children<ListItem_LevelAttain> _List_LevelAttain{this, "_List_LevelAttain", 16};
  WIDGETS(Steps, _Image_Lock)
  void showEvent(const EventData_1& event) override;
  void OnBadges() override { fill(); }  // he has come a level further
  static constexpr bool isTimed = false;
  void claim(int step);
  void scrollToLevel();  // of the player
};

// The boons of today: they work by themselves, but for those that are to be fetched.
class ListItem_Event_Common : public View {
 public:
  WIDGETS(Text_EventName, Text_EventPeriod, Text_EventExplain, Button_Type1_Reward)
  CLICKS(ClickReward)
  void ClickReward();
  void show(const EventData_1& buff);

 private:
  EventData_1 its_;
};
class CommonUseListCon : public EventPanel {
 public:
  Children<ListItem_Event_Common> Buffs{this, "ListItem_Event_Common", 10};
  void showEvent(const EventData_1& first) override;
  static constexpr bool isTimed = false;
};
