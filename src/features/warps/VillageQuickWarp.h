#pragma once
#include "engine/ui/View.h"

// A list of the villages, and the button that leads there. It remembers the last one on the device.
class VillageQuickWarp : public View {
 public:
  WIDGETS(_dropdown)
  CLICKS(OnDropdownValueChange, ClickWarpVillage)
  void onBuilt() override;
  void OnDropdownValueChange();
  void ClickWarpVillage();
  int VillageIdx() const;  // 0: there is none
};
