#pragma once
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "ui/framework/UICon.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/SmallCells.h"
#include "ui/lists/Rows.h"

// The storage beside the bag. What is to be moved is listed first, in one direction at a time, and goes at once. The
// lists show what is held, less what is listed.
class UICon_Storage : public UICon {
 public:
  WIDGETS(Text_SlotNum, _Text_InvenCnt, _Text_InvenWeight, _Image_InvenWeight, _Text_DealTitle, _Text_BuyBtn,
          Text_Weight, Weight_Fill, _Button_StorageBack, _Button_Sort, _Button_AllBackCancel, _Button_AllBack,
          _Button_AllBundle, _Button_AutoStorage, _Button_AllCancel, _Button_AllStorage, _StorageCon, _InvenCon,
          _MainCon, _AllSellLock_Obj, _Image_AllSellLock, SpineCon, ScrollRect_Deal, Button_Deal)
  Widgets Text_MainTab{this, "Text_MainTab", 4}, Obj_MainTab{this, "Obj_MainTab", 4},
      _Text_MainTab{this, "_Text_MainTab", 4}, _MainTabSelected{this, "_MainTabSelected", 4};
  Rows<ListItem_Item_S> _infinitScroll{this, "_infinitScroll", {.perLine = 5, .type = 1, .row = {124, 124}}};
  Rows<ListItem_Item_S> _InvenScroll{this, "_InvenScroll", {.perLine = 5, .type = 2, .row = {124, 124}}};
  Children<class NpcShopDealListItem> NpcShopDealListItem{this, "NpcShopDealListItem", 20};
  CLICKS(ClickMainTab, ClickInvenMainTab, Click_StorageSort, Click_SlotAdd, ClickAllInvenMode, ClickAllStorageMode,
         ClickStorageProcess, ClickAutoInput, ClickGuide)

  void OpenBy(uint64_t, int keeper, bool) override;
  void fill() override;
  void Close() override;
  void ClickMainTab(int tab);       // 0 all, 1 equipment, 2 to be used, 3 others
  void ClickInvenMainTab(int tab);  // the same from -1
  void ClickListItem(SceneObject& row) override;
  void OnItemsChanged() override;
  void OnWeightChanged() override { refresh(); }
  void onBuilt() override;

  void emptyList();                          // and tells him
  void ChangeStorageState(StorageMove way);  // another direction starts a new list
  void DeadItemAdd(uint64_t unique, int count);
  void list(uint64_t unique, StorageMove way);  // of a stack the player says how much
  void ClickDealItem(int number);
  void ClickStorageProcess();                                        // moves what is listed, after a question
  void ClickAutoInput();                                             // stores more of all that is stored already
  void Storage_Single(uint64_t unique, int count, StorageMove way);  // at once

  void ClickAllInvenMode(int on) { pickMany(StorageMove::In, on); }  // whole stacks, by a tap on each
  void ClickAllStorageMode(int on) { pickMany(StorageMove::Out, on); }
  void Click_StorageSort() { NetworkProcess::SendStorageSort(); }
  void ClickGuide() { OpenGuide("guides", 9); }
  void Click_SlotAdd(int iType) { counter::askForSlots(SlotsOf{iType}); }

 protected:
  static void MoveListed(StorageMove way, const OrderedMap<uint64_t, int>& deal);  // what is still there
  virtual void refresh();
  int addedWeight() const;  // to the bag, by what is listed
  StorageMove way_ = StorageMove::Out;
  OrderedMap<uint64_t, int> deal_;
  uint64_t selected_ = 0;
  std::vector<uint64_t> stored_, carried_;

 private:
  void pickMany(StorageMove way, bool on);
  void draw(ListItem_Item_S& cell, const std::vector<uint64_t>& list, int place);
  int roomFor(const GameMain::Owned& item, int count) const;  // tells the player when it is less
  int weightLeft() const;

  int OpendNpcIndex = 0;
  bool whole_ = false;  // a tap lists the whole stack
  int storageTab_ = 0, bagTab_ = 0;
};
