#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

// A cell of the board, or what a line gives.
class ListItem_Event_BingoCell : public View {
 public:
  Child<ItemIcon_New> itemIcon_New{this, "itemIcon_New"};
  WIDGETS(Go_AttainCheck, EFF_Stamp)
  void show(const EventData_2* row);
  void StampEffect() { events::stamp(*this, EFF_Stamp, {&Go_AttainCheck}, false); }
};

class ListItem_Bingo_Reward : public View {
 public:
  Child<ItemIcon_New> itemIcon_New{this, "itemIcon_New"};
  WIDGETS(text_Bingo_Count, btn_Receive, image_Block)
  CLICKS(ClickReceive)
  void ClickReceive();
  void show(int place, int bingos);

 private:
  int place_ = 0;
};

// Tickets stamp the cells; which lines are full is the server's word.
class BingoEventCon : public EventPanel {
 public:
  Children<ListItem_Event_BingoCell> list_Bingo_Cell{this, "list_Bingo_Cell", 25},
      list_Bingo_Reward_Line{this, "list_Bingo_Reward_Line", 12};
  Children<ListItem_Bingo_Reward> list_Bingo_Accumulate_Reward{this, "list_Bingo_Accumulate_Reward", 12};
  WIDGETS(btn_Random, btn_Choice, btn_Reset, text_Random_Ticket_Count, text_Choice_Ticket_Count, image_Block, image_Eff)
  WIDGETS(text_Earn_Ticket_Count, text_Bingo_Accumulate_Count, text_Bingo_Reset_Count)
  CLICKS(ClickRandom, ClickChoice, CancelChoice, ClickReset)
  CLICKS_EACH(25, ClickBingo)
  void onEnabled() override { CancelChoice(); }
  void showEvent(const EventData_1& event) override;
  void OnItemsChanged() override { fill(); }  // its tickets
  void ClickRandom();
  void ClickChoice();  // the next tap on a cell stamps it
  void CancelChoice() { image_Block.hide(); }
  void ClickBingo(int cell);
  void ClickReset();
  static void reset();
  void claim(int type, int order);
  void cleared() { flash(image_Eff); }
};
