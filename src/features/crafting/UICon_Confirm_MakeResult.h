#pragma once
#include "ui/framework/PopUp.h"
#include "ui/items/ItemIcon_New.h"

class MakeResult : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, Text_Result, Text_Count)
  Vec2 ownSize() const override { return {756, 124}; }
};

// What came of an order: how many pieces of each outcome.
class UICon_Confirm_MakeResult : public PopUp {
 public:
  Children<MakeResult> List_MakeItem_Result{this, "List_MakeItem_Result", 3};
  void Result(int makeindex, int successcnt, int failcnt, int perpectcnt, int makecnt);
  void Close() override;
};
