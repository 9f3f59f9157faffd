#pragma once
#include "features/books/MonsterPanels.h"
#include "ui/Helpers.h"

class ListItem_MonsterCon : public ListItem {
 public:
  WIDGETS(Image_Monster, Text_MonsterName, Obj_MonsterBadge, Obj_FrameNotComplete, Obj_FrameComplete, Obj_Filter,
          _Obj_CompleteEff, _Obj_Season, _Obj_Grade, _Text_Grade)
  CLICKS(ClickMonster)

  void show(const books::Monster& entry);
  void show(const books::SeasonMonster& first, bool runs);  // by its first grade
  void ClickMonster();
  Vec2 ownSize() const override { return size; }
  static constexpr Vec2 size{154, 212};

 private:
  void show(int npc, const std::string& name, bool complete, bool glows);
};

// The monsters of each region, boss, dungeon and season.
class UICon_Book_NPC : public UICon {
 public:
  static constexpr size_t mainTabs = 9, subTabs = 16;
  WIDGETS(Text_Power, Obj_NoneList)
  Widgets Text_MainTab{this, "Text_MainTab", mainTabs}, Image_MainTabSelected{this, "Image_MainTabSelected", mainTabs},
      MainTab_Badge{this, "MainTab_Badge", mainTabs};
  Widgets MainTab{this, "MainTab", subTabs}, Image_SubTabSelected{this, "Image_SubTabSelected", subTabs},
      Text_Area{this, "Text_Area", subTabs}, Text_AreaProgress{this, "Text_AreaProgress", subTabs},
      SubTab_Badge{this, "SubTab_Badge", subTabs};
  Rows<ListItem_MonsterCon> InfinitScroll{this, "InfinitScroll", {.perLine = 3, .row = ListItem_MonsterCon::size}};
  Child<MonsterGroupInfoCon> Go_StatCon{this, "Go_StatCon"};
  Child<MonsterCollectInfoCon> Go_InfoCon{this, "Go_InfoCon"};
  Child<Control_SeasonMonsterDogam> _SeasonDogam{this, "_SeasonDogam"};
  CLICKS_EACH(int(mainTabs), ClickMainTab)
  CLICKS_EACH(int(subTabs), ButtonClickSubTab)

  void onBuilt() override;
  void fill() override;
  void OnBadges() override;  // the player's finds have changed, too

  void ClickMainTab(int tab);
  void ButtonClickSubTab(int place);
  void ClickSubTab() { ButtonClickSubTab(sub_.picked()); }
  void pick(std::optional<int> monster);  // an entry, or a group of the season; none: what they give together
  void refresh();                         // all have the same place as before
  void seasonRose();                      // its page begins anew
  void flash();                           // the player has given something

 private:
  int season() const;  // of the chosen tab; 0: it shows the book itself
  void list(bool fromTop);
  void drawTabs();
  void drawSeasonTabs();

  Tabs main_{Text_MainTab, Image_MainTabSelected}, sub_{Text_Area, Image_SubTabSelected};
  int firstSeason_ = 0;  // its tab
  std::vector<int> seasons_, groups_;
  std::vector<const books::Monster*> entries_;
  std::vector<const books::SeasonMonster*> hunted_;
  std::optional<int> chosen_;
};
