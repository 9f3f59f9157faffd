#pragma once
#include "engine/media/AnimationPlayer.h"
#include "engine/ui/View.h"
#include "features/draws/Kinds.h"

// One piece alone, large, in its grade's colour. The way out comes when it stands there whole.
class ResultOpenPerformance : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(_BackgroundImage, _Picture, _Icon, _NameText, _CloseButton)
  void Open(const CardKind& kind, int piece);
  void onBuilt() override;

 private:
  Ref<AnimationPlayer> _Animation;
};
