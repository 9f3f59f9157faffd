#pragma once
#include "features/upgrade/rows/OptionRows.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"

// Shows up to ten results of changed options one after another, beside what the item has now. The player picks one, or
// keeps what he has.
class OptionTrade_ArrayCon : public UICon {
 public:
  static constexpr int sets = 10, none = 10;  // its marks and lights have a place for no set, too
  Child<ItemIcon_New> _itemIcon_Equip{this, "_itemIcon_Equip"};
  Children<ListItem_Trade> My_ListItem_Trade{this, "My_ListItem_Trade", 3};
  Children<ListItem_Trade> list_ArrayTrade{this, "list_ArrayTrade", sets * 3};  // three of each set
  Widgets list_SetCon{this, "list_SetCon", sets};
  Widgets list_Effects{this, "list_Effects", sets + 1}, list_SelectEffects{this, "list_SelectEffects", sets + 1};
  WIDGETS(Button_Click, _Obj_NonOption)
  CLICKS(ClickConfirmation, ConfirmmationRequest_Array, ClickEffect, SaveIndex, SaveArr, Temp_UIOff)

  void fill() override;
  void Close() override;
  void SaveIndex(int index) { iSaveIndex = index; }  // -1: none
  void SaveArr(int arr) { iSaveArr = arr; }
  void ClickEffect();  // marks what is chosen
  void ClickConfirmation();
  void ConfirmmationRequest_Array();
  void Temp_UIOff();

 private:
  void ListClear();
  void ButtonSet();
  Routine reveal();
  Routine leave();
  int iSaveIndex = -1, iSaveArr = -1;
};
