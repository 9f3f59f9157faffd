#pragma once
#include "ui/framework/ListItem.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_NPCShopInfo_New;

// How many of a product the player wants to have.
class ListItem_AutoShop : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon_New{this, "itemIcon_New"};
  WIDGETS(Text_Name, Text_CurValue, slider)
  CLICKS(ClickItem, ClickValue, ClickMax)

  void SetListItem(const _TextData_NPCShopInfo_New& TextData, int CurValue);
  void ClickItem();
  void ClickValue(int Value);  // one more, or less
  void ClickMax();
  void onBuilt() override;
  Vec2 ownSize() const override { return {600, 208}; }
};
