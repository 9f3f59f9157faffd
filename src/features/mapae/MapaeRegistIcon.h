#pragma once
#include "engine/ui/View.h"
#include "features/mapae/Tablets.h"

// A place for a tablet. Some open only at a level.
class MapaeRegistIcon : public View {
 public:
  WIDGETS(_Image_RankSlot, _Image_RankEff, Image_Icon, Image_HighLight, Text_EnforceLevel, Text_Name, Lock,
          Text_NeedLevel)
  CLICKS(ClickMapaeSlot)
  int slotIdx = 0, iNeedLevel = 0;
  int RegistMapaeIndex = 0;  // 0: none
  std::function<void(int slot)> tapped;

  void SetRegistMapaeInfo(int tablet, bool skipEquipEff);  // as the player has it; 0 empties it
  void SetEvolutionResult(int tablet);                     // as it comes
  bool CanSlotRegist() const;
  void ClickMapaeSlot() {
    if (tapped) tapped(slotIdx);
  }
  Vec2 ownSize() const override { return {140, 172}; }

 private:
  void show(int tablet, int level);
};
