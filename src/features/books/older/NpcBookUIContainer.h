#pragma once
#include "features/books/older/Listitem_NpcBookInfo.h"

struct _TextData_NPCBookInfo;

class ListItem_NPCBook : public ListItem {
 public:
  WIDGETS(Img_Npc, Text_NpcName, Text_Kind, Image_Kind)
  CLICKS(ClickNpc)
  void show(const _TextData_NPCBookInfo& entry);
  void ClickNpc();
  static std::string GradeTextSetting(int iIndex);  // of what sort it is: 1 to 4
  static Color GradeImageSetting(int iIndex);
  static constexpr Vec2 size{172, 236};
  Vec2 ownSize() const override { return size; }
};

// What each grade of a monster gives.
class Control_BookAblilty : public UICon {
 public:
  Widgets Text_SearchLevel{this, "Text_SearchLevel", 4}, Text_SearchCon{this, "Text_SearchCon", 4};
  void AbliltyOpen(int iIndex);
};

// The older book of monsters: the more of a kind the player has killed, the higher its grade, and what that gives.
class NpcBookUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Text_Abilitys)
  Rows<ListItem_NPCBook> List_NPCBook{this, "List_NPCBook", {.perLine = 6, .row = ListItem_NPCBook::size}};
  Child<::Listitem_NpcBookInfo> Listitem_NpcBookInfo{this, "Listitem_NpcBookInfo"};
  Child<Control_BookAblilty> control_BookAblilty{this, "control_BookAblilty"};
  CLICKS(ClickAblilty)

  void onBuilt() override;
  void fill() override;
  void pick(int entry);
  void refresh();  // the player has killed something
  void ClickAblilty() { control_BookAblilty->AbliltyOpen(picked_); }

 private:
  int picked_ = 0;
};
