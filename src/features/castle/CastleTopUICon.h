#pragma once
#include "net/packets/Castles.h"
#include "ui/hud/HudPanel.h"

// The three towers of the world's castle, above the field while they are fought for: who holds each, and how it stands.
class CastleTopUICon : public HudPanel {
 public:
  WIDGETS(Multi)
  Widgets Text_Multi_HpPer{this, "Text_Multi_HpPer", 3}, Text_Multi_Explain{this, "Text_Multi_Explain", 3},
      Hp_Multi_Fill{this, "Hp_Multi_Fill", 3};
  void OnMapEntered() override { object().hide(); }
  void SetTopMultiBar(const Array<uint32_t, 3>& towers);
};
