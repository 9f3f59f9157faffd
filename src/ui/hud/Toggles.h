#pragma once
#include "core/HudHooks.h"
#include "ui/hud/HudPanel.h"

// What the player's character does until it is told otherwise: hunt, attack, pick up, ride, fight players. The buttons
// only ask; they show what the rules hold.
class Toggles : public HudPanel {
 public:
  WIDGETS(Toggle_Attack, Image_Attack, Toggle_LifeAction, Image_LifeAction, Toggle_Auto, Button_Type2_PickUp, Button_Pk,
          Image_PK, Image_PKCool, Text_PKCoolTime, Button_Ride, Image_RideCool, Text_RideCoolTime, Text_InvisibleMode)
  WIDGETS(Text_AutoBattle, objAutoOnEff, objPKOnEff, _AttackBtnEff, Button_MoveType, Button_HorseChange, Text_HorseName)
  CLICKS(ClickAttackButton, ClickLifeActionButton, ClickAuto, ClickItemPickUp, ClickPK, ClickHorseButton,
         Click_MoveType)

  void OnMapEntered() override;
  void onFrame() override;
  void ClickAttackButton();
  void ClickLifeActionButton();  // in its place where there is something to gather
  void ClickAuto();
  void ClickItemPickUp();
  void ClickPK();
  void ClickHorseButton();
  void Click_MoveType();  // he runs, and wants to walk

 private:
  enum Bit { Attacks = 1, Hunts = 2, PicksUp = 4, Duels = 8, Rides = 16, Unseen = 32, Gathers = 64, Runs = 128 };
  void drawWork(bool begun);
  void drawHorse();
  int shown_ = -1, work_ = 0, horse_ = -1;
  double rideCoolLasts_ = 0;
};

namespace BaseScreenUI {
using hud::ClickAuto, hud::ReleaseAllToggle;
// The player may not change his mind about fights with others for so many milliseconds.
void PkCool(uint32_t left, uint32_t whole);
bool IsPKCool();
}  // namespace BaseScreenUI
