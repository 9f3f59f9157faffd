#pragma once
#include "engine/ui/View.h"

// What a clone is there for.
class PositionButton : public View {
 public:
  WIDGETS(Image_Select, Image_Position, Text_Position)
  void SetPosition(int role, bool chosen);
  Vec2 ownSize() const override { return {260, 112}; }
};
