#pragma once
#include <string>

#include "engine/draw/InkSheet.h"

// One line in the letters of the game's title, as tall as `tall` in a film's picture, about its middle.
struct Letters {
  Letters(const std::string& text, float tall, Vec2 middle);
  float cover(int x, int y) const;  // of the film's picture
  int left = 0, top = 0, width = 0, height = 0;
  std::vector<float> letter;  // where each begins, in parts of its width

 private:
  std::vector<uint8_t> covers_;
};
