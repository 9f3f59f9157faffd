#pragma once
#include "data/shop/TextData_CashShop.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

class ListItem_CashShopLocker : public ListItem {
 public:
  WIDGETS(Image_Icon, Text_Name, Text_Time)
  CLICKS(ClickItemGain)
  void ClickItemGain();
  Vec2 ownSize() const override { return {1036, 108}; }
};

// What was bought and waits to be taken out.
class Control_Storage : public UICon {
 public:
  WIDGETS(_Obj_NoneList, Text_All, Button_Type1_AllGain)
  Rows<ListItem_CashShopLocker> InfinitScroll{this, "InfinitScroll"};
  CLICKS(AllItemGain)

  void onBuilt() override;
  void fill() override { SetLockerList(); }
  void SetLockerList();
  void ItemGain(uint32_t unique);
  void AllItemGain();
};
