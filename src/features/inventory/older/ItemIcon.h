#pragma once
#include "ui/items/ItemIcon_New.h"

// The older screens' icon tells the job that an item is for, and when it ends within the hour. A tap names it.
class ItemIcon : public ItemIcon_New {
 public:
  Widget Image_Job{this, "Image_Job", Widget::Optional}, Image_Quick{this, "Image_Quick", Widget::Optional},
      Text_RemainT{this, "Text_RemainT", Widget::Optional};

  enum Without { Nothing = 0, WornMark = 1, QuickMark = 2 };
  void SetItemIcon(const ItemLiveData_New* liveData, int iUIType, bool bBig);  // a big one has no frame
  void SetItemIcon(int index, int upOrCnt, bool bJob);
  void SetDirectly(const std::string& sprite, const std::string& text);  // "Goods_00": coins, "Goods_01": diamonds

  void ClickItemIcon() override;
  std::string layoutName() const override { return "ItemIcon_New"; }
  void onBuilt() override;

 private:
  std::string SpriteName;  // of a picture without an item
  void marks(bool job, bool big);
};
