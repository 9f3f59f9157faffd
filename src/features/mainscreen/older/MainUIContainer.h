#pragma once
#include "features/castle/older/CastleWarpUIContainer.h"
#include "features/friends/older/TopPanels.h"
#include "features/mainscreen/older/BadgeManager.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/mainscreen/older/SmallPanels.h"
#include "ui/widgets/ExperienceBar.h"

// The older main screen: how the player fares, what he does by himself, and the older menu.
class MainUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true, staysOpen = true;
  WIDGETS(Text_Lv, Text_Hp, Hp_Fill, Text_Mp, Mp_Fill, Text_Inven, Inven_Fill)
  WIDGETS(Text_Coin, Text_Cash, Text_Mileage, Text_DangunBuff)
  WIDGETS(Image_Portion_HP, Text_PortionCnt_Hp, Image_Portion_MP, Text_PortionCnt_Mp)
  WIDGETS(Button_Attack, Button_Auto, Button_ItemPickUp, Button_PkMode, Button_HorseRide, Button_RestoreBtn,
          Button_HorseChange)
  WIDGETS(Text_AutoBattle, Text_Main_Skill, Text_Menu)
  Child<SliderMoveEff> Slider_Exp{this, "Slider_Exp", {600, 44}};
  Child<class MainDirection> MainDirection{this, "MainDirection"};
  Child<class TopSimpleInfoContainer> TopSimpleInfoContainer{this, "TopSimpleInfoContainer", {900, 160}};
  Child<class LeftTabUIContainer> LeftTabUIContainer{this, "LeftTabUIContainer", {1850, 400}};
  Child<class Button_CastleWarp> Button_CastleWarp{this, "Button_CastleWarp"};
  Child<PlayUIManager> TopRightUI_InnerMain{this, "TopRightUI_InnerMain", {1850, 400}};
  CLICKS(ClickAttack, ClickAuto, ClickItemPickUp, ClickPkMode, HorseRide, ClickRestoreBtn, ClickTopHp, ClickTopMp,
         ClickMenuNotice, MenuClick)

  void onBuilt() override;
  void fill() override;
  void onFrame() override;
  void ClickAttack();
  void ClickAuto();
  void ClickItemPickUp();
  void ClickPkMode();
  void HorseRide();
  void ClickRestoreBtn();
  void ClickTopHp();
  void ClickTopMp() { ClickTopHp(); }
  void ClickMenuNotice();
  void MenuClick() { showMenu(!TopRightUI_InnerMain->activeSelf()); }
  void SetTopQuickMenuCon(Clickable* target);  // what can be done with whom he has picked

  static Color GetTendencyColor(int tendency, bool pkMode);
  static Color GetWeightColor(float fPer);  // how full the bag is

 private:
  void showMenu(bool on);
  void SetInvenWeight();
  void showToggles();
  void point();
  float experience_ = -1;
  Ref<Clickable> picked_;
  BadgeManager badges_;
};
