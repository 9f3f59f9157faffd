#pragma once
#include "ui/items/UICon_Confirm_TradeList.h"

// Many items at once, for the older windows.
class UiCon_Confirm_TradeList_New : public UICon_Confirm_TradeList {
 public:
  std::string layoutName() const override { return "UICon_Confirm_TradeList"; }
};
