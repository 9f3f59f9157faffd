#pragma once
#include "ui/hud/HudPanel.h"

// How long the player still trains, and the way out.
class BSUI_TrainingInfo : public HudPanel {
 public:
  WIDGETS(TrainingCon, Text_Time)
  CLICKS(ClickTimeTrainingOut)
  void onBuilt() override;
  void OnWorldEntered() override;
  void OnMapEntered() override { MapCheck(); }
  void MapCheck();  // only on open fields
  void ClickTimeTrainingOut();
};
