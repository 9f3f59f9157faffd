#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

// A day on the card, with its stamp.
class ListItem_Event_Clickable : public View {
 public:
  Child<ItemIcon_New> itemIcon_New{this, "itemIcon_New"};
  WIDGETS(Text_Days, Go_AttainCheck, EFF_Stamp)
  // Nothing stands there: hidden. Money is told to the last coin, or in short.
  void show(const EventData_2& row, std::string_view caption, bool attended, bool inFull = true);
  void StampEffect() { events::stamp(*this, EFF_Stamp, {&Go_AttainCheck}); }
};

// The attendance card. Its rewards come by themselves; each day's stamp is seen once.
class LoginCheckCon : public EventPanel {
 public:
  Children<ListItem_Event_Clickable> list_Event_Clickable{this, "list_Event_Clickable", 28},
      ListItem_Attend_C{this, "ListItem_Attend_C", 4};
  Child<ListItem_Event_Clickable> ListItem_ExtraAttend{this, "ListItem_ExtraAttend"};
  WIDGETS(Text_Day, Text_Attend_C)
  void showEvent(const EventData_1& card) override;
  static constexpr bool isTimed = false;
};
