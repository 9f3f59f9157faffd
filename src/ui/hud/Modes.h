#pragma once
#include "ui/hud/HudPanel.h"

// The rarer modes. Each button is there as soon as the player has something to switch.
class ModeButtons : public HudPanel {
 public:
  WIDGETS(Button_QuickEightStone, Image_EightStone, Button_SoulFire, _SoulFireButtonImage, _SoulFireText,
          _SoulFire_UIEff)
  CLICKS(ChangeEightStone, ClickSoulFireButton)

  void OnMapEntered() override { draw(); }
  void OnPurseChanged() override { draw(); }
  void OnItemsChanged() override { draw(); }
  void ChangeEightStone();
  void ClickSoulFireButton();

 private:
  void draw();
};

// The boss that all guilds fight. Hidden when nothing was heard of it for a while.
class WorldBossPanel : public HudPanel {
 public:
  WIDGETS(_Image_WorldBoss_HP, _Text_BossName, _Text_HP_Per)
  void OnWorldBossUI(int bossID, float maxVal, float curVal);
  void OnMapEntered() override { hide(); }
};
