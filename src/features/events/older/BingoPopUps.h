#pragma once
#include "data/items/TextData_ItemInfo.h"
#include "features/events/games/BingoEventCon.h"
#include "ui/framework/PopUp.h"

// What a cell of the bingo gives.
class UICon_Confirm_BingoDetail : public PopUp {
 public:
  Child<ItemIcon_New> itemIcon{this, "itemIcon"};
  WIDGETS(text_Explain)
  CLICKS(Close)
  using UICon::Open;
  void Open(int index, bool BoundType) {
    Open();
    itemIcon->SetItemIcon(index, BoundType, 0);
    text_Explain = itemIcon->itemInfo ? itemIcon->itemInfo->strItem_Name : "";
  }
};

// Before the board is cleared.
class UICon_Confirm_ResetCheck : public PopUp {
 public:
  CLICKS(Accept, Close)
  void Accept() {
    Close();
    BingoEventCon::reset();
  }
};
