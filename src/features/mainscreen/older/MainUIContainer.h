#pragma once
#include "features/castle/older/CastleWarpUIContainer.h"
#include "features/friends/older/TopPanels.h"
#include "features/mainscreen/older/BadgeManager.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/mainscreen/older/SmallPanels.h"
#include "features/minimap/older/MiniMapContainer.h"
#include "ui/widgets/ExperienceBar.h"

class TrailHighlighting;

namespace older {
// How full the bag is, or would be; in words for light, heavy and full.
void showLoad(Widget& label, Widget& gauge, float part, const std::array<std::string, 3>& words);
}  // namespace older

// The older main screen: how the player fares, what he does by himself, the older minimap and menu. It stands in the
// place of today's parts, which go on working unseen.
class MainUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true, staysOpen = true;
  WIDGETS(Text_Lv, Text_Hp, Hp_Fill, Text_Mp, Mp_Fill, Text_Inven, Inven_Fill, Text_DangunBuff)
  WIDGETS(TopUI_SaveMode, Text_Coin, Text_Cash, Image_MileageBg, Text_Mileage, Button_Cash)
  WIDGETS(Image_Portion_HP, Text_PortionCnt_Hp, Image_Selected_TopHp, Image_Portion_MP, Text_PortionCnt_Mp,
          Image_Selected_TopMp, TrailContainer)
  WIDGETS(Button_Attack, Image_Job, Button_Auto, Image_Auto, Button_ItemPickUp, Button_PkMode, Image_PkMode,
          Image_Pk_Cool, Button_HorseRide, Image_Horse, Image_Horse_Cool, Button_HorseChange, Button_RestoreBtn,
          Button_Bujeog)
  WIDGETS(Text_AutoBattle, Text_Main_Skill, Image_Menu, Text_Menu, Text_MapName, Text_PKMap, Text_QuestMove,
          Text_GM_InvisibleMode)
  Child<SliderMoveEff> Slider_Exp{this, "Slider_Exp", {600, 44}};
  Child<class MainDirection> MainDirection{this, "MainDirection"};
  Child<class TopSimpleInfoContainer> TopSimpleInfoContainer{this, "TopSimpleInfoContainer", {900, 160}};
  Child<class LeftTabUIContainer> LeftTabUIContainer{this, "LeftTabUIContainer", {1850, 400}};
  Child<class Button_CastleWarp> Button_CastleWarp{this, "Button_CastleWarp"};
  Child<class MiniMapContainer> MiniMapContainer{this, "MiniMapContainer"};
  Child<PlayUIManager> TopRightUI_InnerMain{this, "TopRightUI_InnerMain", {1850, 400}};
  Child<class ReconnectUICon> ReconnectUICon{this, "ReconnectUICon"};
  CLICKS(ClickAttack, ClickAuto, ClickItemPickUp, ClickPkMode, HorseRide, ClickRestoreBtn, ClickTopHp, ClickTopMp,
         ClickBujeog, ClickMenuNotice, MenuClick, ClickMenu)

  // --- what it shows
  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;
  void fill() override;
  void onFrame() override;
  void enteredMap();                                  // the minimap is on another one
  void enteredPart(const std::string& name);          // or on another part of it
  void SetTopUI(SceneObject& parent, bool bMileage);  // lends the player's purses to a window; itself: takes them back
  void SetTopQuickMenuCon(Clickable* target);         // what can be done with whom he has picked
  void StartFadeIn(Widget& text);                     // it comes, stays for a moment and goes
  static Color GetTendencyColor(int tendency, bool pkMode);
  static Color GetWeightColor(float fPer);  // how full the bag is

  // --- what the player orders (MainOrders.cpp)
  void ClickAttack();
  void ClickAuto();
  void ClickItemPickUp();
  void ClickPkMode();
  static bool CheckPkCool();  // may he stop fighting others already? Says so if not
  void HorseRide();
  void ClickRestoreBtn();
  void ClickTopHp() { setPotion(Image_Selected_TopHp); }
  void ClickTopMp() { setPotion(Image_Selected_TopMp); }
  void ClickBujeog();  // talismans are used by themselves, or no longer
  void ClickMenuNotice();
  void ClickMenu(const std::string& opener) { TopRightUI_InnerMain->call(opener); }  // those beside the menu
  void MenuClick();
  bool menuOpen() const { return menuOpen_; }

 private:
  void showMenu(bool on);
  void SetExp();
  void SetInvenWeight();
  void SetMainPotion();
  void setPotion(const Widget& looked);
  void SetBujeogAutoUseTrail();
  void showToggles();
  void SetPkModeBtn();
  void SetHorseRideBtnSprite();
  void SetTutoBtnBtnByQuest();
  void lendTopBar();
  void point();
  Routine fade(Widget& text);

  bool menuOpen_ = false;  // it folds up for a moment after that
  int level_ = 0;
  float experience_ = -1;
  Ref<Clickable> picked_;
  Ref<UICon> holder_;  // of the purses; none: they are at home
  Ref<TrailHighlighting> bujeogTrailObj;
  RoutineHandle fading_;
  BadgeManager badges_;
};
