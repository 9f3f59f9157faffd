#pragma once
#include "features/companions/CompanionBook.h"
#include "features/companions/Control_Transform_Engrave.h"

// Sets of beasts of one grade, each of which gives one stat: a book of its own.
const CompanionKind& gradeCollections();

class Contol_Suho_Collect : public UICon {
 public:
  Child<CompanionBook> Book{this, "CompanionBook"};
  void fill() override { Book->Open(gradeCollections()); }
};
class Control_Suho_CollectPreview : public Contol_Suho_Collect {
 public:
  void SetOpen(int i32Grade);
};

// The grades, and how many of their sets the player has.
class Suho_Collect_GradeProgress : public ListItem {
 public:
  WIDGETS(Text_Name, Text_CurProgress)
  void ClickListItem() override;  // shows its sets
  Vec2 ownSize() const override { return {1000, 72}; }
};
class Control_Suho_Collect_New : public UICon {
 public:
  Rows<Suho_Collect_GradeProgress> Grades{this, "Grades"};
  void fill() override;
  void onBuilt() override;

 private:
  std::vector<int> listed_;
};

// What engraving could give a beast. It isn't offered: the server would engrave the player's other body.
class Control_Sinsu_Engrave : public Control_Transform_Engrave {
 protected:
  const CardKind& pieces() const override { return cardKind(GachaType::SUHO); }
  bool holds() const override { return false; }
  std::string layoutName() const override { return "Control_Transform_Engrave"; }
};
