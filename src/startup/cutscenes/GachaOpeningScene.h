#pragma once
#include "engine/ui/View.h"
#include "startup/cutscenes/GachaGrade.h"

// One sign of what is to come for each result.
class GachaHint : public View {
 public:
  Widgets arrHintType{this, "arrHintType", 4};
  void SetGachaHint(int i32Grade) {
    for (size_t i = 0; i < arrHintType.size(); ++i) arrHintType[i].shown(int(i) == gradeShow(i32Grade));
    show();
  }
};

class GachaOpeningScene : public View {
 public:
  static constexpr int places = 11;
  Children<GachaHint> listGachaHints{this, "GachaHint", places};
  void SetHintList(const std::vector<int>& listGrade);
};
