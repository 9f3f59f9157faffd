#pragma once
#include "core/Items.h"
#include "features/upgrade/rows/ListItem_EnchantMaterial.h"
#include "features/upgrade/rows/OptionRows.h"
#include "ui/framework/UICon.h"

// The older page for an item's options: it locks those that are to stay, and holds the results of a change that the
// player chooses from.
class UpgradeCon_OptionTrade : public View {
 public:
  static constexpr size_t mostLocks = 2;
  Child<ItemIcon_New> _itemIcon_Equip{this, "_itemIcon_Equip"};
  Child<::ListItem_EnchantMaterial> _ListItem_EnchantMaterial{this, "_ListItem_EnchantMaterial"};
  Children<::ListItem_OptionSave> _ListItem_OptionSave{this, "_ListItem_OptionSave", 3};
  WIDGETS(Text_Coin, _Image_OptionBtn)
  CLICKS(ConfirmOpen)
  CLICKS_EACH(3, OptionSave)

  OrderedMap<int, std::array<uint32_t, 3>>
      dic_TempValue_Index;               // results by number, 0 to 9; of each the options' types
  std::array<int, 3> Array_TempValue{};  // the chosen one's options
  int iChoiceType = 0;

  void OptionSave(int iIndex);
  void ConfirmOpen();
  void ConfirmmationRequest_Array(int iPlusType);

 private:
  std::vector<int> _List_SaveIndex;  // what is locked
};

// Shows up to ten results one after another, beside what the item has now. The player picks one.
class OptionTrade_ArrayCon : public UICon {
 public:
  static constexpr int sets = 10, none = 10;  // its marks and lights have a place for no set, too
  Children<ListItem_Trade> My_ListItem_Trade{this, "My_ListItem_Trade", 3};
  Children<ListItem_Trade> list_ArrayTrade{this, "list_ArrayTrade", sets * 3};  // three of each set
  Widgets list_Effects{this, "list_Effects", sets + 1}, list_SelectEffects{this, "list_SelectEffects", sets + 1};
  WIDGETS(Button_Click)
  CLICKS(ClickConfirmation, ConfirmmationRequest_Array, ClickEffect, SaveIndex, SaveArr, OptionSave, Temp_UIOff)

  using UICon::Open;
  void Open(Ref<UpgradeCon_OptionTrade> tab);
  void Close() override;
  void SaveIndex(int index) { iSaveIndex = index; }  // -1: none
  void SaveArr(int arr) { iSaveArr = arr; }
  void OptionSave(int set);  // a tap on one of its rows
  void ClickEffect();        // marks what is chosen
  void ClickConfirmation();
  void ConfirmmationRequest_Array();
  void Temp_UIOff();

 private:
  void ListClear();
  void ButtonSet();
  Routine reveal();
  Routine leave();
  static void show(const ItemLiveData_New& item, const Children<ListItem_Trade>& rows, int set);  // -1: its own
  Ref<UpgradeCon_OptionTrade> tab_;
  int iSaveIndex = -1, iSaveArr = -1;
};
