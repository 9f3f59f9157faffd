#pragma once
#include "ui/framework/PopUp.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/lists/Rows.h"

// A box that turns into one of several items: the player chooses.
class UICon_ConfirmWin_SelectItemBox : public PopUp {
 public:
  WIDGETS(_Text_ItemName, _Button_ItemDetail, _Button_Confirm)
  Rows<ListItem_Item_S> Content{this, "Content", {.perLine = 6, .row = {124, 124}}};
  CLICKS(ClickDetailOpen, ClickConfirm, ClickCancle)

  void Set(uint64_t unique, int i32Count);  // so many boxes of this stack
  void ClickListItem(SceneObject& row) override;
  void OnItemsChanged() override;  // fewer boxes are there, or none
  void ClickDetailOpen();
  void ClickConfirm();
  void ClickCancle();
  void onBuilt() override;

 private:
  struct Choice {
    int item = 0;
    bool bound = false;
    int count = 0;
  };
  void choose(int number);  // -1: none
  std::vector<Choice> choices_;
  int chosen_ = -1, count_ = 0;
  uint64_t box_ = 0;
};
