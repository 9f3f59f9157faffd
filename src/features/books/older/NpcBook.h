#pragma once
#include "ui/Helpers.h"
#include "ui/items/ListItem_Item_S.h"

// The older book of monsters: the more of a kind the player has killed, the higher its grade, and what that gives.

class ListItem_NPCBook : public ListItem {
 public:
  WIDGETS(Img_Npc, Text_NpcName, Text_Kind)
  CLICKS(ClickNpc)
  int iFindBookIndex = 0;  // of the book's table
  void show(int entry, int grade);
  void ClickNpc();
  void ClickListItem() override { ClickNpc(); }
  static std::string GradeTextSetting(int iIndex);
  static Color GradeImageSetting(int iIndex);
};

// What a group of monsters leaves behind.
class DropItem_NpcBook : public UICon {
 public:
  Rows<ListItem_Item_S> InfinitScroll{this, "InfinitScroll", {.perLine = 6, .row = {124, 124}}};
  void onBuilt() override;
  void DetailOpen(int iGroupIndex);  // closes when nothing is known of it
  void ClickListItem(SceneObject& row) override;

 private:
  std::vector<int> list_DropID;
};
class Control_BookDetail : public DropItem_NpcBook {
 public:
  void DetailSetting(int npc);
};

// One monster: its grade, what that gives now, and what the next one will.
class Listitem_NpcBookInfo : public ListItem {
 public:
  static constexpr int stats = 4;
  WIDGETS(Image_NPC, Text_NPC, Text_NpcGrade, Image_Gauge, Text_CurLevel, Text_NextLevel, Text_RemainProgress,
          Button_Warp)
  Widgets Text_Stats{this, "Text_Stats", stats}, Text_CurStat{this, "Text_CurStat", stats},
      Text_NextStat{this, "Text_NextStat", stats};
  Child<Control_BookDetail> control_BookDetail{this, "control_BookDetail"};
  CLICKS(ClickWarp, ClickExhibit)

  void NpcInfoSetting(int entry, int iGrade, int iLevel);
  void ExplanationsSetting(int iLevel);
  void ProgressSetting(int iCurGrade, int iNextGrade);  // kills
  void ClickWarp();
  void ClickExhibit();
  Vec2 ownSize() const override { return {1100, 760}; }

 private:
  int iNpcBookIndex = 0;
};

// All that the grades of a monster give, one after another.
class Control_BookAblilty : public UICon {
 public:
  Widgets Text_SearchCon{this, "Text_SearchCon", 4};
  void AbliltyOpen(int iIndex);
};
