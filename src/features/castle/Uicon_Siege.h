#pragma once
#include "features/castle/Control_Alliance.h"
#include "features/castle/Control_CastleManegement.h"
#include "features/castle/Control_Declare.h"
#include "features/castle/SiegeActions.h"
#include "ui/framework/TabPanel.h"

// Where the battle is, and the way there.
class Control_SiegeMove : public TabPanel {
 public:
  Child<::Castle_WorldMap> Castle_WorldMap{this, "Castle_WorldMap"};
  CLICKS(OnClickOutMove)
  void fill() override { Castle_WorldMap->Open(); }
  void OnClickOutMove();  // where the server lets him in
};

// A guild at war for a castle. Each tab asks the server for what it shows, and shows when that has come.
class Uicon_Siege : public UICon {
 public:
  Widgets Text_SiegeTabs{this, "Text_SiegeTabs", 4}, Image_SiegeTabs{this, "Image_SiegeTabs", 4};
  Child<Control_Declare> control_Declare{this, "control_Declare"};
  Child<Control_Alliance> control_Alliance{this, "control_Alliance"};
  Child<Control_SiegeMove> control_SiegeMove{this, "control_SiegeMove"};
  Child<Control_CastleManegement> control_CastleManegement{this, "control_CastleManegement"};
  CLICKS(TabClick)
  void Open() override;
  void fill() override;
  void Close() override;
  void OnBadges() override { TabClick(0); }  // there is news of the castle
  void TabClick(int iTabNum);
  int tab() const { return tabs_.picked(); }
  void showTabs();
  // Which tabs there are for him: `fought`: nobody waits for the battle any more.
  void SiegeTab_Control(DeclaerState standing, bool fought, int iCastleEnterType);

 private:
  void playMusic() const;
  Tabs tabs_{Text_SiegeTabs, Image_SiegeTabs};
};
