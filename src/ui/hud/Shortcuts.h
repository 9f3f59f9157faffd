#pragma once
#include "ui/hud/HudPanel.h"

// Buttons that are there while something goes on: a castle's cycle, a boss raid, what a death took.
class ShortcutButtons : public HudPanel {
 public:
  WIDGETS(Button_Castle, _TextCastleQuickTime, Button_BossRaid, Button_Restore)
  CLICKS(ClickCastleOpen, ClickBossRaid)

  void onBuilt() override;
  void draw();
  void ClickCastleOpen();
  void ClickBossRaid();

 private:
  void CastleQuickTimeProcess();
};

namespace BaseScreenUI {
void SetCastleQuickTime();  // the castle's times have changed
void SetRestoreBtn();       // what can be restored has changed
}  // namespace BaseScreenUI
