#pragma once
#include "ui/Helpers.h"

class ListItem_CampGrade : public ListItem {
 public:
  WIDGETS(CampGrade_Text)
};
// The grades that a camp gives, with the player's own. The server adds what each of them is worth.
class CampGradeBoon : public UICon {
 public:
  static constexpr int grades = 10;
  Rows<ListItem_CampGrade> list_Grades{this, "list_Grades"};
  void onBuilt() override;
  void fill() override;
};
