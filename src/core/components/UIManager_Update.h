#pragma once
#include "core/components/Confirm_Update.h"

// What the update screen consists of.
class UIManager_Update : public View {
 public:
  WIDGETS(Image_Bg, Image_Splash, OpeningVideoCon, OpeningVideoPlayer, GameRatingScreen, ProgressUI, SliderContainer,
          Slider, Text_Explain)
  Child<::Confirm_Update> Confirm_Update{this, "Confirm_Update"};
};
