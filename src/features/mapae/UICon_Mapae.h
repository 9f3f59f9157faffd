#pragma once
#include "features/draws/redraws/RedrawPanel.h"
#include "features/mapae/MapaeAppearanceCon.h"
#include "features/mapae/MapaeCollectionCon.h"
#include "features/mapae/MapaeGrowUpCon.h"
#include "features/mapae/MapaeInfoCon.h"
#include "ui/Helpers.h"
#include "ui/framework/BackKey.h"
#include "ui/lists/Bring.h"

// A tablet in the list that most tabs share.
class ListItem_Mapae : public ListItem {
 public:
  WIDGETS(_Image_RankSlot, _Image_RankEff, Image_Mapae, Image_Filter, Image_Equip, Text_Count, Text_EnforceLevel)
  CLICKS(ClickMapaeIcon)
  void ClickMapaeIcon();
  Vec2 ownSize() const override { return {124, 124}; }
};

// The player's tablets: wears, raises, collects and scraps them, and chooses how his horse looks.
class UICon_Mapae : public UICon {
 public:
  enum Tab { Info, GrowUp, Collect, Appearance, Redraw, tabCount };
  static constexpr int grades = 7;  // all, then from the rarest

  Widgets Text_MainTab{this, "Text_MainTab", tabCount}, Obj_MainTabSelected{this, "Obj_MainTabSelected", tabCount},
      Obj_MainTabBadge{this, "Obj_MainTabBadge", tabCount};
  Widgets Text_SubTab{this, "Text_SubTab", grades}, Obj_SubTabSelected{this, "Obj_SubTabSelected", grades};
  WIDGETS(Text_Power, Text_MapaePart, SubTabCon, ListCon, NoneList, Text_NoneList, ConfirmScrap,
          Text_MapaeScrapPartResult)
  Rows<ListItem_Mapae> infiniteScroll{this, "infiniteScroll", {.perLine = 4, .row = {124, 124}}};
  Rows<ListItem_Mapae> ScrapScroll{this, "ScrapScroll", {.perLine = 6, .row = {124, 124}}};
  Child<MapaeInfoCon> InfoCon{this, "InfoCon"};
  Child<MapaeGrowUpCon> GrowUpCon{this, "GrowUpCon"};
  Child<MapaeCollectionCon> CollectionCon{this, "CollectionCon"};
  Child<MapaeAppearanceCon> AppearanceCon{this, "AppearanceCon"};
  Child<RedrawPanel> RedrawCon{this, "RedrawCon"};
  CLICKS_EACH(tabCount, ClickMainTab)
  CLICKS_EACH(grades, ClickSubTab)
  CLICKS(ClickScrap_Auto, ClickScrap_Confirm, CloseScrap)
  BACK_KEY(ClickClose())

  void fill() override;
  void Close() override;  // death and another map don't wait
  void ClickClose();
  void UpdateUI();            // nothing is chosen any more
  bool equipsItself() const;  // the best ones, one after another: the page that began it waits, the others don't
  void ClickMainTab(int tab);
  void ClickSubTab(int tab);
  void pick(int tablet);
  ListItem_Mapae* cellOf(int tablet) { return bring(infiniteScroll, listed_, tablet); }  // null: it isn't on this tab
  void ClickScrap_Auto();  // shows what scrapping all spare copies would bring
  void ClickScrap_Confirm();
  void CloseScrap() { ConfirmScrap.hide(); }
  void OnBadges() override;
  void onBuilt() override;

 private:
  void showTab(int tab);
  void showGrade(int tab);
  void draw();
  void drawList(bool fromTop);
  std::vector<int> offered() const;
  void fill(ListItem_Mapae& row, int tablet) const;
  Tabs tabs_{Text_MainTab, Obj_MainTabSelected}, grades_{Text_SubTab, Obj_SubTabSelected};
  std::vector<int> listed_, scrap_;
};
