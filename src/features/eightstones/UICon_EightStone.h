#pragma once
#include "features/draws/redraws/RedrawPanel.h"
#include "features/eightstones/Control_EightStoneInfo_Combine.h"
#include "features/eightstones/Control_EightStone_Result.h"
#include "features/eightstones/Control_EightStone_Synthesis.h"
#include "features/eightstones/EightStones.h"

// The player's eight stones: wears them, combines them, draws anew.
class UICon_EightStone : public UICon {
 public:
  enum Tab { Info, Synthesis, Redraw, tabCount };
  Widgets Text_MainTab{this, "Text_MainTab", tabCount}, MainTabSelected{this, "MainTabSelected", tabCount};
  WIDGETS(_obj_BadgeParent_MainTab_Combine, _obj_BadgeParent_MainTab_Redraw)
  Child<Control_EightStoneInfo_Combine> List{this, "Control_EightStoneInfo"};
  Child<Control_EightStone_Result> Page{this, "Control_EightStone_Result"};
  Child<Control_EightStone_Synthesis> SynthesisCon{this, "Control_EightStone_Synthesis"};
  Child<RedrawPanel> RedrawCon{this, "Control_EightStone_Redraw"};
  CLICKS_EACH(3, ClickMainTab)

  int page = eightstones::Black;           // that the player looks at, whichever serves
  void look(int page, bool told = false);  // told: by the server, not by a tap
  void answered(int place);                // a stone has come there, or has gone
  void ClickMainTab(int tab);

  void fill() override;
  void Close() override;
  void OnBadges() override;
  void onBuilt() override;

 private:
  void draw();
  void AudioSetting(int index) const;
  Tabs tabs_{Text_MainTab, MainTabSelected};
};
