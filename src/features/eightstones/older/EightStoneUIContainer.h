#pragma once
#include "features/eightstones/UICon_EightStone.h"

class EightStoneButtons : public View {
 public:
  CLICKS(ClickAutoRegist)
  void ClickAutoRegist();  // the best of all that he has, each into its place
  Vec2 ownSize() const override { return {300, 84}; }
};

// The older screen of the stones: fills all places in one request, and combines one grade at a time.
class EightStoneUIContainer : public UICon_EightStone {
 public:
  static constexpr bool coversAll = true;
  Child<EightStoneButtons> Buttons{this, "EightStoneButtons"};
  void onBuilt() override;
  std::string layoutName() const override { return "UICon_EightStone"; }
};
