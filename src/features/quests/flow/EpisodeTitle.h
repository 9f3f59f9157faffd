#pragma once
#include "engine/ui/View.h"

// The name of a part of the story, over the field for a moment.
class EpisodeTitle : public View {
 public:
  static constexpr double stays = 3.5;
  WIDGETS(_Obj_EpisodeTitle, _Image_EpisodeTitle, _Text_EpisodeTitle)
  void play(const std::string& name);
};
