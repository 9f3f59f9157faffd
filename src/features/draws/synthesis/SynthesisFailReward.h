#pragma once
#include "core/Switches.h"
#include "engine/ui/View.h"

// How many syntheses have failed, by grade. A full count brings a piece for certain.
class SynthesisFailReward : public View {
 public:
  Widgets Text_FailCount{this, "Text_FailCount", 3}, Image_Fill{this, "Image_Fill", 3},
      Btn_Receive{this, "Btn_Receive", 3}, Image_BG{this, "Image_BG", 3};
  CLICKS(OnClickExpain)
  CLICKS_EACH(3, ClickReceiveBonus)
  RewardType type{};
  bool tellsUnfilled = false;    // a tap on a count that isn't full yet; elsewhere it goes past it
  void Open(RewardType ofWhat);  // hides itself where the operator has switched it off
  void OnClickExpain();
  void ClickReceiveBonus(int index);
  void onBuilt() override;
  void onEnabled() override;
  Vec2 ownSize() const override { return {1040, 92}; }

 private:
  void draw();
  bool isFull(size_t grade) const;
};
