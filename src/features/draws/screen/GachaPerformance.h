#pragma once
#include "engine/media/AnimationPlayer.h"
#include "engine/ui/View.h"
#include "features/draws/Kinds.h"

// How a draw begins: a card comes out of the dark, and its light tells how rare the best one is. A tap goes on to the
// next step.
class GachaPerformance : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Halo, Rays, Flash, _GachaIconImgae)
  Widgets Sign{this, "Sign", 3};  // on the card: a common one, that of beasts, that of transformations
  CLICKS(ClickNextStap, ClickSkip)
  // Some draws come another way, whatever is in them.
  void Open(const CardKind& kind, int bestGrade, bool anyWay, std::function<void()> ResultCallback);
  void NextStap(size_t step);
  void ClickNextStap() { NextStap(_CurrentStap + 1); }
  void ClickSkip() { NextStap(steps_.size()); }

  void onBuilt() override;

 private:
  std::vector<std::string_view> steps_;  // clips
  size_t _CurrentStap = 0;
  std::function<void()> then_;
  Vec2 from_;
  Ref<AnimationPlayer> _Animation;
};
