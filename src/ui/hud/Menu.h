#pragma once
#include "ui/badges/MenuBadges.h"
#include "ui/framework/enum_UICon.h"
#include "ui/hud/HudPanel.h"

// The folding menu's window.
class MenuCon : public HudPanel {
 public:
  CLICKS(Close)
  void Close();  // heard: he has folded it himself
  void OnMapEntered() override { hide(); }
};

// The buttons that open the features' screens, with their marks.
class MainMenu : public HudPanel {
 public:
  MenuBadges badges{this};
  WIDGETS(_SurveyBtn, Menu_Skill, Button_Shop, Button_Munpa, SuhoIcon, Button_Help, Button_Guide, Button_News)
  CLICKS(UIOpen, Click_MainMenu, CashStroeClick, SaveModeClick, ClickCharacters, ClickCBTSurvey, OnClick_UserHelp,
         OpenGuide, OpenEventWeb, ClickCook)

  void onBuilt() override;
  void OnWorldEntered() override;
  void OnMapEntered() override;
  void OnLevelChanged() override;
  void UIOpen(int screen);
  void Click_MainMenu();
  void ClickCook();
  void CashStroeClick();
  void SaveModeClick();
  void ClickCharacters();
  void ClickCBTSurvey();
  void OnClick_UserHelp();
  void OpenGuide();
  void OpenEventWeb();  // what the operator announces
  // The main screen's buttons that open a screen, with that screen. First asked for when all panels stand.
  using Openers = std::vector<std::pair<Ref<Control>, enum_UICon>>;
  const Openers& openers();

 private:
  Openers openers_;
};

namespace BaseScreenUI {
// Most screens open with the server's permission. `tab`: where it opens; -1: where it likes.
void UIOpen(enum_UICon screen, int tab = -1);
}  // namespace BaseScreenUI
