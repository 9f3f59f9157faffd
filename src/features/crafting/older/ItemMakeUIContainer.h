#pragma once
#include "features/crafting/UICon_Make.h"

class ListItem_ItemMakeResult : public ListItem {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon", {90, 90}};
  WIDGETS(Text_Name, Text_Result)
};
// What came of an order, one piece after the other. The player can have the rest at once.
class ItemMakeResultContainer : public UICon {
 public:
  WIDGETS(Text_Suc, Text_Fail, Text_Confirm)
  Rows<ListItem_ItemMakeResult> ScrollRect_Result{this, "ScrollRect_Result"};
  CLICKS(ClickConfirm)
  void onBuilt() override;
  void Open(int recipe, int tries, int successes);
  void ClickConfirm();
  bool isDone() const { return shown_ == results_.size(); }

 private:
  using UICon::Open;
  void showMore(size_t count);
  void draw();
  int recipe_ = 0;
  std::vector<bool> results_;  // true: it succeeded
  int together_ = 1;           // pieces in each: what can't fail comes at once
  size_t shown_ = 0;
};

// The older workshop: a tap on what is made compares it with what is worn, one on a material tells where that is found.
class ItemMakeUIContainer : public UICon_Make {
 public:
  static constexpr bool coversAll = true;
  Child<::ItemMakeResultContainer> ItemMakeResultContainer{this, "ItemMakeResultContainer"};
  void onBuilt() override;
  void fill() override;
  std::string layoutName() const override { return "UICon_Make"; }
  void ItemMakeResultProcess(const Made& made) override;
  void ItemMakeNetworkResult(int recipe, int cnt, int sucCnt);
  void ItemMakeDetailViewOpen();
  void showMaterial(ItemIcon_New& icon) override;

 private:
  void draw() override;
};
