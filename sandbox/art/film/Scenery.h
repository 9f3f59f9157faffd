#pragma once
#include <functional>

#include "engine/draw/InkSheet.h"

// What films are painted with: one sheet for each picture, over layers that are painted once.
namespace film {
constexpr int width = 960, height = 540, perSecond = 24;
constexpr float wide = float(width) / height;

float noise(float x, float y, float seed);  // 0 to 1, smooth
float cloud(float x, float y, float seed, int layers = 4);
float between(float at, float from, float to);  // 0 before, 1 after, gently

struct Sky {
  Color top, middle, low;
  Vec2 sun;  // or moon
  float radius;
  Color light;
  float glow = 1;
};
void paintSky(InkSheet& picture, const Sky& sky);

// A range of mountains, lit from one side; its feet stand in the mist.
struct Range {
  float foot, tall;  // from the picture's top; how far its highest tops rise
  float tops;        // how many there are in a height's width
  Color lit, ink, mist;
  float deep = 0.3f;  // until the mist has swallowed it
  float seed = 0;
  float woods = 0;                     // how tall its trees are
  std::function<float(float)> line{};  // where its crest lies, in place of mountains
};
InkSheet paintRange(const Range& range, float wide);
void paintPine(InkSheet& sheet, Vec2 foot, float tall, float leans, Color ink);
InkSheet paintMist(float wide, float seed, Color color);  // goes round

// What is painted once and shown again and again: its colours are multiplied by their alpha.
struct Layer : InkSheet {
  Layer(InkSheet sheet);
  int begins = 0;  // the rows above are empty
};
// What a camera sees of it that has moved so far, `near` times as large about the picture's middle.
void lay(InkSheet& picture, const Layer& layer, Vec2 moved, float near = 1, float alpha = 1, bool round = false);
void darken(InkSheet& picture, Color towards, float part);  // all of it
}  // namespace film
