#pragma once
#include "ui/framework/ListItem.h"
#include "ui/items/ItemIcon_New.h"

// A cell in a grid of items. All that it shows is drawn at once, whenever the grid fills it:
//   InfinitScroll.fill([this](ListItem_Item_S& cell, int i) { cell.SetItem(i < held ? … : nullptr); });
// A tap goes to the screen around it: ClickListItem(cell).
class ListItem_Item_S : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon{this, "itemIcon"};
  WIDGETS(_image_Blur, _image_Badge, _image_CoolTime_Own, _image_CoolTime_Share, _Text_Time, _Text_RemainTime,
          _Image_Time, Image_Check, Image_Selected)
  CLICKS(ClickListItem)
  uint64_t UlDataKey = 0;  // the unique of the player's item; 0: none

  // With its cool-downs and the time that it still lasts. Blur, badge, tick and selection are the screen's to set.
  void SetItem(const ItemLiveData_New* item, enum_ItemIcon_Type type = enum_ItemIcon_Type::Equip);
  void On_Off_BlurObj(bool on, bool takesTaps = false) {
    _image_Blur.shown(on);
    _image_Blur.touchable(takesTaps);
  }
  void ClickListItem() override;
  Vec2 ownSize() const override { return {124, 124}; }
  void onFrame() override;

 private:
  void showRemainTime();
  bool cooling_ = false;
};

std::string remainTimeText(uint32_t seconds);  // of an item that expires; empty from a day on
