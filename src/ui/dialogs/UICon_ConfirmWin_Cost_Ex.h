#pragma once
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"

// The question about a cost with a message, and a warning for which the window grows.
class UICon_ConfirmWin_Cost_Ex : public UICon_ConfirmWin_Cost {
 public:
  WIDGETS(_Text_Content, _Text_Alert)
  void SetConfirm_Cost_Ex(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                          Delegate_ConfirmReceive_Cost dele, const std::string& title, const std::string& content,
                          const std::string& alert, enum_CostType CostType, enum_CostType SubCostType);
  std::string layoutName() const override { return "UICon_ConfirmWin_Cost"; }
};
