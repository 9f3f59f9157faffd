#pragma once
#include "core/Beasts.h"
#include "features/draws/CardIcon.h"

// A beast or a transformation as the player has it: with marks on the one that is in use and on the one whose looks
// are.
class CompanionCard : public View {
 public:
  Child<CardIcon> Icon{this, "CardIcon"};
  WIDGETS(Image_Selected, Image_AppearanceSelected)
  void show(enum_SinsungType kind, int piece);
  Vec2 ownSize() const override { return {170, 240}; }
};
