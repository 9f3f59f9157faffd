#pragma once
#include "ui/items/ItemIcon_New.h"

// The older screens' icon: it also tells the job that an item is for, whether it lies in a quick slot, and when it ends
// within the hour. A tap names it.
class ItemIcon : public ItemIcon_New {
 public:
  WIDGETS(Image_Job, Image_Quick, Text_RemainT)

  enum Without { Nothing = 0, WornMark = 1, QuickMark = 2 };
  void SetItemIcon(const ItemLiveData_New* liveData, int iUIType, bool bBig);  // a big one has no frame
  void SetItemIcon(uint64_t keyUnique);                                        // of the bag, with all its marks
  void SetItemIcon(int index, int upOrCnt, bool bJob);
  void SetDirectly(const std::string& sprite, const std::string& text);  // "Goods_00": coins, "Goods_01": diamonds
  void Init();                                                           // empty
  static void frame(ItemIcon_New& icon);  // by its item's own grade, as its name is coloured, whatever its level

  void ClickItemIcon() override;
  void levelRose() override;
  void onBuilt() override;

 private:
  std::string SpriteName;  // of a picture without an item
  void drawJob(bool job, bool big);
  void drawTime();
};
