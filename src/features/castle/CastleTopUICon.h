#pragma once
#include "net/packets/Castles.h"
#include "ui/hud/HudPanel.h"

// How what is fought for stands, above the field: the three towers of the world's castle with their holders, or one
// gate or tower.
class CastleTopUICon : public HudPanel {
 public:
  WIDGETS(Single, Multi, Text_Explain, Text_MainCaslteRemainT, Text_HpPer, Hp_Fill)
  Widgets Text_Multi_HpPer{this, "Text_Multi_HpPer", 3}, Text_Multi_Explain{this, "Text_Multi_Explain", 3},
      Hp_Multi_Fill{this, "Hp_Multi_Fill", 3};
  void OnMapEntered() override;
  bool bMultiHP = false;           // no single gate or tower takes the place of the three
  void SetActiveBar(bool bMulti);  // else what is told last shows
  void SetTopMultiBar(const Array<uint32_t, 3>& towers);
  void CastleHPBar(int per);
  // Whose it is, and what the player has to do until then; that shows in the last 20 minutes. `newtype` 3: his side
  // holds all towers of the world's castle.
  void SetTopUI(int castleID, int npcID, int per, uint32_t endTS, int newtype);
};
