#pragma once
#include "features/inventory/UICon_EquipMent.h"
#include "ui/items/UICon_Confirm_TradeList.h"
#include "ui/lists/Rows.h"

// The bag: all items by kinds, beside what the player wears. A second tap on an item uses it, puts it on or takes it
// off. Other screens show a bag of their own: they say what can't be taken there, and what a tap means.
class UICon_Inven : public UICon {
 public:
  WIDGETS(Image_InvenWeight, Text_Weight, Text_SlotNum, _Obj_ButtonSlotAdd, BotCon, _Image_BotFuntionBlur_Scrap,
          _Image_BotFuntionBlur_Delete)
  Widgets Text_MainTab{this, "Text_MainTab", 4}, MainTabSelected{this, "MainTabSelected", 4},
      Text_MainTab_Badge{this, "Text_MainTab_Badge", 4};
  Rows<ListItem_Item_S> InfinitScroll{this, "InfinitScroll", {.perLine = 5, .row = {124, 124}}};
  Child<UICon_EquipMent> _Rect_Equip_Ment{this, "_Rect_Equip_Ment"};
  CLICKS(ClickMainTab, OpenSlotAdd, SortClick, ClickScrap, ClickDelete)

  std::function<bool(const ItemLiveData_New& item)> _dele_IsNeedBlur;
  std::function<void(ListItem_Item_S& cell)> _dele_ClickListItem;

  void fill() override;
  void OpenBy(uint64_t, int, bool escape) override;  // again: closes it
  void Close() override;
  void OpenSound() override;
  void ClickMainTab(int tab);  // 0 all, 1 equipment, 2 to be used, 3 others
  void ClickListItem(SceneObject& cell) override;
  void DeSelect();
  bool isSelected(uint64_t unique) const { return unique == selected_; }
  ListItem_Item_S* cellOf(uint64_t unique);  // brought into view; null: it isn't in the bag
  void UpdateInventory();
  void OnItemsChanged() override;
  void OnWeightChanged() override;
  void OnBadges() override;
  void onBuilt() override;

  void OpenSlotAdd();
  void SortClick();
  // Deleting and scrapping: the player gathers on a list beside the bag what is to go.
  void ClickDelete() { pickMany(Picking::Delete); }
  void ClickScrap() { pickMany(Picking::Scrap); }

 private:
  using Picking = enum_TradeListOpenType;
  void pickMany(Picking what);
  void askAboutPicked(Picking what, const UICon_Confirm_TradeList::Chosen& picked);
  void forgetSelected();
  void draw(ListItem_Item_S& cell, int place);

  int tab_ = 0;
  uint64_t selected_ = 0;
  std::vector<uint64_t> listed_;
  double movedUp_ = -1;        // when other things came to lie in their places
  Ref<SceneObject> tapped_;    // the place where he had tapped by then
  std::set<uint64_t> seen_;    // since it was opened
  std::set<uint64_t> better_;  // equipment that the player would do well to wear
};
