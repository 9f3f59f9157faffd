#pragma once
#include "features/death/UICon_Restore.h"

// The older list of what deaths have taken: items come back for coins alone.
class RestoreUIContainer : public UICon_Restore {
 public:
  CLICKS(ClickCostChange)
  void ClickTabBtn(RestoreType_New tab) override;
  void Toggle_CostChange(int coins) override;
  void ClickCostChange() { Toggle_CostChange(bRuby); }  // the other currency
  std::string layoutName() const override { return "UICon_Restore"; }
};
