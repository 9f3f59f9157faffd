#pragma once
#include "engine/ui/View.h"

// Switches between the game's two languages.
class LocManager : public View {
 public:
  WIDGETS(Text_Loc)
  CLICKS(ClickLoc)
  void ClickLoc();
  void SetLocBtn();
  void onBuilt() override { SetLocBtn(); }
  Vec2 ownSize() const override { return {260, 70}; }

  // Names of texts in code write "." as "__P_", "(%)" as "__PER_" and "_" as "____".
  static std::string GetTransltaionString(std::string_view enum_Translate);
};
