#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

class ListItem_ItemMakeResult : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon", {90, 90}};
  WIDGETS(Text_Name, Text_Result, effCover)
  Vec2 ownSize() const override { return {700, 108}; }
};

// What came of an order, one try after the other. The player can have the rest at once.
class ItemMakeResultContainer : public UICon {
 public:
  static constexpr int most = 1000;  // tries in an order
  WIDGETS(Text_Suc, Text_Fail, Text_Confirm)
  Rows<ListItem_ItemMakeResult> ScrollRect_Result{this, "ScrollRect_Result"};
  CLICKS(ClickConfirm)
  void onBuilt() override;
  // The item that was made, how often it was tried, and succeeded; so many of these have become its better form.
  void Open(int idx, int cnt, int sucCnt, int great);
  void ClickConfirm();
  void Close() override;  // he needn't see them all
  bool isDone() const { return shown_ == results_.size(); }

 private:
  struct Result {
    int item = 0, level = 0;
    bool good = false;
    int pieces = 1;
  };
  using UICon::Open;
  void showMore(size_t count);
  void draw();
  std::vector<Result> results_;
  size_t shown_ = 0;
};
