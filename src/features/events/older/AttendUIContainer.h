#pragma once
#include "features/events/attendance/LoginCheckCon.h"

namespace NetworkMain {
void AttendCheck();
}

// The older attendance card: its days and rewards come from a table, how far the player is from the server.
class AttendUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Text_EventPeriod, Text_Continuous, Text_TodayAttend)
  Children<ListItem_Event_Clickable> ListItem_Attend{this, "ListItem_Attend", 28, {160, 152}},
      ListItem_Attend_C{this, "ListItem_Attend_C", 4, {160, 152}};

  void fill() override;
  void ChangeDay();
  void ServerCheckResult(int result, int attend, int continuousAtt, int continuousAtt_Rewrad);

 private:
  bool bAttendServerCheck = false;
};
