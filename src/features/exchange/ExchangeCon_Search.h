#pragma once
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

class ListItem_Exchange_SearchName : public ListItem {
 public:
  Child<ItemIcon_New> itemicon{this, "itemicon"};
  WIDGETS(Text_Name)
  CLICKS(ClickListItem)
  void Set(int item);
  void ClickListItem() override;
};

// Finds items by a part of their names.
class ExchangeCon_Search : public View {
 public:
  WIDGETS(_inputField, Obj_Conter_Text, Text_Conter_Text)
  Rows<ListItem_Exchange_SearchName> _infinitScroll{this, "_infinitScroll"};
  CLICKS(Close)
  static constexpr bool fillsItsPlace = true;
  void onBuilt() override;
  void Open();
  void Close() { hide(); }

 private:
  void FindItem();
  std::vector<int> found_;
};
