#pragma once
#include "ui/hud/HudPanel.h"

// Beside whom he trains with on a training ground the player can leave his character to the server.
class OfflineMode : public HudPanel {
 public:
  WIDGETS(Button_Offlinemode)
  CLICKS(ClickOfflinemode)
  void onFrame() override;
  void ClickOfflinemode();  // asks how much time is left for it
  void timeIsKnown();

 private:
  void countDown(int seconds);
};

namespace BaseScreenUI {
void GetOfflinemodeRemainSecResult();  // the server has answered
}
