#pragma once
#include "engine/ui/View.h"

class ZodiacStoneIcon : public View {
 public:
  WIDGETS(Image_ZodiacStone, Image_GradeBack)
  CLICKS(ClickIcon)
  int iIndex = 0, iGrade = 0;
  void SetIcon(int stone, bool large = false);  // 0, or an unknown one: nothing shows
  void ClickIcon();
  Vec2 ownSize() const override { return {144, 144}; }
};
