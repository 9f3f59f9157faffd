#pragma once
#include "core/Beasts.h"
#include "features/companions/older/SuhoGrowth.h"

class ListItem_Control_SuhoGrow_Select : public ListItem_Suho {
 public:
  SinsuType _sinsuType{};
  size_t _i32DataArr = 0;
  void ClickListItem() override;
};

// Which beasts stand ready: three that show, the first of which walks beside the player, and two that don't. The server
// knows the first alone.
class Control_SuhoGrow_Select : public SuhoGrowth {
 public:
  static constexpr size_t mainSlots = 3, subSlots = 2;
  Children<ListItem_Control_SuhoGrow_Select> Main{this, "Main", int(mainSlots), {170, 240}},
      Sub{this, "Sub", int(subSlots), {170, 240}};
  WIDGETS(Button_Delete)
  CLICKS(ClickDelete, Click_RemoveAll, Click_Auto, OnClickSave)

  void OnClickSuho(int i32SuhoID) override;
  void ClickListChange_New(const ListItem_Control_SuhoGrow_Select& row);
  void ClickDelete();  // the picked beast leaves its slot
  void Click_RemoveAll();
  void Click_Auto();  // the strongest into the open slots, one after another
  void OnClickSave();
  static bool CheckListChangeAble(size_t slot, SinsuType type);  // is it open?
  void fill() override;
  void onBuilt() override;

 private:
  int& chosen(const ListItem_Control_SuhoGrow_Select& row);
  bool RemoveHoldData(int beast);
  std::vector<ListItem_Control_SuhoGrow_Select*> all() const;
  Routine fills(std::vector<int> beasts);
  void UpdateUI();
  std::array<int, mainSlots> UserSelectSuhoId_Main{};
  std::array<int, subSlots> UserSelectSuhoId_Sub{};
  RoutineHandle filling_;
};
