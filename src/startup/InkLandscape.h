#pragma once
#include <memory>

#include "engine/draw/Painter.h"

// Mountains in ink behind mist, for the screens that come before any content.
struct InkLandscape {
  Color skyTop, skyBottom, ink, mist, light;  // `light`: of the sun or moon
  Vec2 lightAt{0.72f, 0.28f};                 // parts of the picture, from the top left
  float lightSize = 0.07f;                    // radius, as a part of the height
  float seed = 0;                             // another one, other mountains

  static const InkLandscape dawn, night, cave, autumn;
  std::shared_ptr<Picture> draw(int width, int height) const;
  // Beside the frames, for screens that come later; who needs it before sees its outlines.
  void drawAhead(const std::string& atlas, const std::string& name, int width, int height) const;
};
