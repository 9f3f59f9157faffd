#pragma once
#include "ui/Helpers.h"
#include "ui/items/ListItem_Item_S.h"

// What a group of monsters leaves behind.
class DropItem_NpcBook : public UICon {
 public:
  Rows<ListItem_Item_S> InfinitScroll{this, "InfinitScroll", {.perLine = 5, .row = {124, 124}}};
  void onBuilt() override;
  void DetailOpen(int iGroupIndex);  // closes when nothing is known of it
  void ClickListItem(SceneObject& row) override;
  std::string layoutName() const override { return "DropItem_NpcBook"; }

 private:
  std::vector<int> list_DropID;
};
// The same of one monster, beside it.
class Control_BookDetail : public DropItem_NpcBook {
 public:
  void DetailSetting(int npc);
};

// One monster: its grade, what that gives now, and what the next one will.
class Listitem_NpcBookInfo : public ListItem {
 public:
  static constexpr int stats = 4;
  WIDGETS(Image_NPC, Text_NPC, Text_NpcGrade, Image_Gauge, Text_CurLevel, NextCon, Text_NextLevel, Text_RemainProgress,
          Button_Warp, Text_Warp, Button_Exhibit)
  Widgets Text_Stats{this, "Text_Stats", stats}, Text_CurStat{this, "Text_CurStat", stats},
      Text_NextStat{this, "Text_NextStat", stats};
  Child<Control_BookDetail> control_BookDetail{this, "control_BookDetail"};
  CLICKS(ClickWarp, ClickExhibit)

  void NpcInfoSetting(int entry);
  void ExplanationsSetting(int iLevel);
  void ProgressSetting(int iCurGrade, int iNextGrade);  // kills
  void ClickWarp();
  void ClickExhibit();
  Vec2 ownSize() const override { return {640, 760}; }

 private:
  void Button_State(int iArea);
  int iNpcBookIndex = 0;
};
