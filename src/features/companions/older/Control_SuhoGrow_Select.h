#pragma once
#include "core/Beasts.h"
#include "features/companions/older/HeldBeasts.h"
#include "ui/framework/UICon.h"

// A place for a beast. Whoever comes in is greeted by a light of his grade.
class ListItem_Control_SuhoGrow_Select : public ListItem {
 public:
  Child<CardIcon> _SuhoIcon{this, "_SuhoIcon"};
  WIDGETS(_Image_OFF, _Obj_ON, UI_EFF_Suho_Slot_Outline, Ground_wave3, Side_Fire_Add, Side_Fire_Alp, late_Side_Fire_Alp)
  CLICKS(ClickListItem)
  SinsuType _sinsuType{};
  size_t _i32DataArr = 0;
  void Set(int i32SuhoId);  // 0: it is empty
  void OnRegistSuho(int beast);
  void OnClose_RegistEffectOff();
  void ClickListItem() override;
  Vec2 ownSize() const override { return {170, 240}; }

 private:
  void MakeSelectEffColor(int i32Grade);
  Routine RegistEffect();
  RoutineHandle shining_;
};

// Which beasts stand ready: three that show, the first of which walks beside the player, and two that don't. The server
// knows the first alone, the others are the player's own notes.
class Control_SuhoGrow_Select : public UICon {
 public:
  enum class enum_State { _Idle, _Save_ToClose, _Save, _AutoEquip, _Close };
  static constexpr size_t mainSlots = 3, subSlots = 2;
  Child<HeldBeasts> Beasts{this, "HeldBeasts"};
  Children<ListItem_Control_SuhoGrow_Select> Main{this, "Main", int(mainSlots)}, Sub{this, "Sub", int(subSlots)};
  WIDGETS(_Image_DeleteSolo, Button_RemoveAll, Button_Auto)
  CLICKS(ClickDelete, Click_RemoveAll, Click_Auto, OnClickSave)

  void ClickListChange_New(ListItem_Control_SuhoGrow_Select& row);
  void ClickDelete();  // the touched beast leaves its place
  void Click_RemoveAll();
  void Click_Auto();  // the strongest into the open places, one after another
  void OnClickSave();
  void SaveDataResult(int i32Result);
  static bool CheckListChangeAble(size_t slot, SinsuType type);  // is it open?
  static void SoketSetTest(std::vector<bool> main, std::vector<bool> sub);

  void fill() override;
  void Close() override;
  void onBuilt() override;

 private:
  int& chosen(const ListItem_Control_SuhoGrow_Select& row);
  std::vector<ListItem_Control_SuhoGrow_Select*> all() const;
  void UserSelectSuhoIdDataSet();
  bool RemoveHoldData(int i32Datakey);
  void UpdateUI();
  void OnCombineListItemClick();
  void SaveData();
  Routine fills();
  Routine hears();
  enum_State _E_State = enum_State::_Close;
  std::array<int, mainSlots> UserSelectSuhoId_Main{};
  std::array<int, subSlots> UserSelectSuhoId_Sub{};
};
