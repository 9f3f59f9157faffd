#pragma once
#include "features/upgrade/rows/ListItem_EnchantMaterial.h"
#include "features/upgrade/rows/OptionRows.h"

// The older page for an item's options: it locks those that are to stay, and opens the choice among their changes.
class UpgradeCon_OptionTrade : public View {
 public:
  static constexpr size_t mostLocks = 2;
  Child<ItemIcon_New> _itemIcon_Equip{this, "_itemIcon_Equip"};
  Child<::ListItem_EnchantMaterial> _ListItem_EnchantMaterial{this, "_ListItem_EnchantMaterial"};
  Children<::ListItem_OptionSave> _ListItem_OptionSave{this, "_ListItem_OptionSave", 3};
  WIDGETS(Text_Coin, _Image_OptionBtn)
  CLICKS(ConfirmOpen)
  CLICKS_EACH(3, OptionSave)

  void OptionSave(int iIndex);
  void ConfirmOpen();

 private:
  std::vector<int> _List_SaveIndex;  // what is locked
};
