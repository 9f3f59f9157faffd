#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_NewMemberDay : public View {
 public:
  Child<ItemIcon_New> Icon{this, "ItemIcon_New"};
  WIDGETS(Text_Day, Button_Type1_Reward, Obj_Complete)
  CLICKS(ClickReward)
  void ClickReward();
  void show(const EventData_1& event, int day, const EventData_2& row);

 private:
  int day_ = 0;  // from 1
};

// A reward for each day on which the player came, to be taken by hand.
class DayRewards : public EventPanel {
 public:
  Children<ListItem_NewMemberDay> Days{this, "ListItem_NewMemberDay", 14};
  Widget Text_EventPeriod{this, "Text_EventPeriod", Widget::Optional},
      Text_Warning{this, "Text_Warning", Widget::Optional}, _Image_Lock{this, "_Image_Lock", Widget::Optional};
  void showEvent(const EventData_1& event) override;
  void claim(int day);

 protected:
  using Rows = OrderedMap<int, EventData_2>;
  explicit DayRewards(const Rows& rows) : rows_(rows) {}

 private:
  const Rows& rows_;
};
struct AttendanceEventCon : DayRewards {
  AttendanceEventCon() : DayRewards(GameMain::list_Event_AttendanceEvent) {}
};
struct SevenDaysAttendanceEventCon : DayRewards {
  SevenDaysAttendanceEventCon() : DayRewards(GameMain::list_Event_SevenDaysAttendanceEvent) {}
};
struct NewMemberAttendCon : DayRewards {
  NewMemberAttendCon() : DayRewards(GameMain::dic_event_NewAttend) {}
};
