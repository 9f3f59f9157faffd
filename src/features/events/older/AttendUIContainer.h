#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/Helpers.h"

struct _TextData_AttendInfo;

namespace NetworkMain {
void AttendCheck();
}

// A day of the older card. A tap on its reward names it.
class ListItem_Attend : public View {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Day, Image_AttendBg, EFF_Stamp)
  enum Mark { Open, Attended, FallsNow };
  void show(const _TextData_AttendInfo& info, const std::string& day, Mark mark);
  Vec2 ownSize() const override { return {160, 152}; }
};

// The older attendance card: its days and rewards come from a table, how far the player is from the server.
class AttendUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Text_EventPeriod, Text_Continuous, Text_TodayAttend, Scroll)
  Children<::ListItem_Attend> ListItem_Attend{this, "ListItem_Attend", 31},
      ListItem_Attend_C{this, "ListItem_Attend_C", 4};

  static void readCard();  // no content fills its table: the days are those of today's card
  void fill() override;
  void ChangeDay();
  void ServerCheckResult(int result, int attend, int continuousAtt, int continuousAtt_Rewrad);

 private:
  bool bAttendServerCheck = false;
};
