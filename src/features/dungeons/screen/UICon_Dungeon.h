#pragma once
#include "core/PlayData.h"
#include "engine/scene/Follow.h"
#include "features/dungeons/daily/Control_Dungeon_Daily.h"
#include "features/dungeons/party/Control_Dungeon_Party.h"
#include "features/dungeons/screen/DungeonCard.h"
#include "features/dungeons/tower/Control_Dungeon_InfinityTower.h"
#include "features/training/cave/TrainingCaveCon.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"

NAMED_ENUM(DungeonUITab, int, Special = 0, Boss = 1, Field = 2, Training = 3, Cooperate = 4, Lawnessless = 5, Event = 6,
           BossRaid = 7, DPS = 8, Party = 9, Daily = 10, Cave = 11)

// A tab of the dungeon screen: it asks for its data when it opens, and shows them when they have come.
class DungeonPanelBase : public TabPanel {
 public:
  void fill() override;
  void GetDataResult();     // also opens the dungeon that the monster book has sent the player to
  void onFrame() override;  // doors open and close while he waits
  virtual void UpdateUI() = 0;

 protected:
  virtual void ask();
  virtual void list() = 0;
  virtual void openInfo(int dungeon);
  std::vector<int> listed_;

 private:
  uint32_t minute_ = 0;  // that the cards show
};

template <class Card>
class DungeonPanel : public DungeonPanelBase {
 public:
  Rows<Card, InfinitScroll_Horizontal> _infinitScroll_Horizontal{this, "_infinitScroll_Horizontal"};
  void onBuilt() override {
    _infinitScroll_Horizontal.fill([this](Card& card, int i) { card.show(listed_[size_t(i)]); });
    follow(*this, PlayData::levelChanged, [this] { UpdateUI(); });
  }
  void fill() override {
    _infinitScroll_Horizontal.count(0);  // it begins with its first one, and stays where he is as fresh data come
    DungeonPanelBase::fill();
  }
  void UpdateUI() override { _infinitScroll_Horizontal.refresh(); }

 protected:
  void list() override;
};
class Control_Dungeon_Special : public DungeonPanel<ListItem_SpecialDungeon> {};
class Control_Dungeon_Boss : public DungeonPanel<ListItem_BossDungeon> {};
class Control_Dungeon_Event : public DungeonPanel<ListItem_EventDungeon> {};
class Control_Dungeon_Cooperate : public DungeonPanel<ListItem_CooperateDungeon> {};
class Control_Dungeon_Lawnessless : public DungeonPanel<ListItem_LawnesslessDungeon> {};
class Control_Dungeon_DPSDungeon : public DungeonPanel<ListItem_DPSDungeon> {
 protected:
  void openInfo(int) override {}  // it has no such window
};
class Control_Dungeon_BossRaid : public DungeonPanel<ListItem_BossRaid> {
 protected:
  void ask() override;
  void openInfo(int raid) override;
};

// Where the player chooses a dungeon: a tab for each kind.
class UICon_Dungeon : public UICon {
 public:
  WIDGETS(_Text_Explanation)
  Widgets _MainTab{this, "_MainTab", 9}, _TabNameText{this, "_TabNameText", 12},
      _SelectedObejct{this, "_SelectedObejct", 12};
  WIDGETS(Button_Party, Button_Cave)
  Child<::Control_Dungeon_Special> Control_Dungeon_Special{this, "Control_Dungeon_Special"};
  Child<Control_Dungeon_Boss> _Control_Dungeon_Boss{this, "_Control_Dungeon_Boss"};
  Child<Control_Dungeon_Event> _Control_Dungeon_Event{this, "_Control_Dungeon_Event"};
  Child<Control_Dungeon_Cooperate> _Control_Dungeon_Cooperate{this, "_Control_Dungeon_Cooperate"};
  Child<Control_Dungeon_Lawnessless> _Control_Dungeon_Lawnessless{this, "_Control_Dungeon_Lawnessless"};
  Child<Control_Dungeon_BossRaid> _Control_Dungeon_BossRaid{this, "_Control_Dungeon_BossRaid"};
  Child<Control_Dungeon_DPSDungeon> _Control_Dungeon_DPS{this, "_Control_Dungeon_DPS"};
  Child<::Control_Dungeon_InfinityTower> Control_Dungeon_InfinityTower{this, "Control_Dungeon_InfinityTower"};
  Child<Control_Dungeon_Party> _Control_Dungeon_Party{this, "_Control_Dungeon_Party"};
  Child<Control_Dungeon_Daily> _Control_Dungeon_Daily{this, "_Control_Dungeon_Daily"};
  Child<::TrainingCaveCon> TrainingCaveCon{this, "TrainingCaveCon"};
  CLICKS(ClickBossArea)
  CLICKS_EACH(12, ClickMainTab)

  void fill() override;
  void Close() override;  // whoever waits to go in with the player is told
  void ClickMainTab(int tab);
  void ClickBossArea();           // has a screen of its own
  void showDungeon(int dungeon);  // its tab, and its window as soon as the tab knows more
  void UpdateSuho();              // fresh data, for a tab that shows them
  void UpdateUI();                // the same data
  void GetDataResult();           // fresh data have come
  void OnItemsChanged() override { UpdateUI(); }

  int OpenedFromDogamIdx = 0;  // 0: none waits to be opened

 private:
  UICon* panel(int tab) const;
  Tabs tabs_{_TabNameText, _SelectedObejct};
};

namespace dungeons {
void closeScreens();  // the player goes in
}  // namespace dungeons
