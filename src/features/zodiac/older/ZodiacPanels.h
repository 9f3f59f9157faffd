#pragma once
#include "features/draws/CardIcon.h"
#include "features/draws/redraws/RedrawPanel.h"
#include "ui/framework/UICon.h"

// One of the drawn stones that wait, by itself.
class ZodiacConfirmCon : public UICon {
 public:
  Child<RedrawPanel> Redraw{this, "RedrawPanel"};
  void SetInfo(int slot);  // 0: none
};

// The stones that came of a combination.
class ZodiacResult : public UICon {
 public:
  Children<CardIcon> Icons{this, "ZodiacStoneIcon", 10, {170, 240}};
  void SetResultIcon(std::span<const int> stones);
};
