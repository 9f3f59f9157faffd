#pragma once
#include <memory>
#include <vector>

#include "engine/base/Math.h"

struct Picture;

// A sheet on which figures are drawn with brush and ink. Places count from the top left, in units of the sheet's
// height.
class InkSheet {
 public:
  InkSheet(int width, int height);

  // A closed shape; `smooth` rounds its corners into one line. The colour runs from top to bottom.
  void shape(const std::vector<Vec2>& corners, Color top, Color bottom, bool smooth = true);
  void shape(const std::vector<Vec2>& corners, Color color) { shape(corners, color, color); }
  // A brush that is pressed most in the middle of its way; `tail` keeps that much of the width at its ends.
  void stroke(const std::vector<Vec2>& way, float width, Color color, float tail = 0.15f);
  void oval(Vec2 center, Vec2 radius, Color top, Color bottom);
  void oval(Vec2 center, Vec2 radius, Color color) { oval(center, radius, color, color); }
  void glow(Vec2 center, float radius, Color color);  // soft, dying away

  // Of all that has been drawn: a line around it, so that it stands out from any ground, and light on its upper left
  // edge.
  void outline(float width, Color ink, float light = 0);
  void shadow(float reach, float down, Color color);  // soft, beneath it
  void add(const InkSheet& above);                    // a sheet of the same size over this one

  int pixelsWide() const { return width_; }
  int pixelsHigh() const { return height_; }
  float width() const { return float(width_) / float(height_); }
  Rect inked() const;  // in pixels: the part with something on it
  std::shared_ptr<Picture> picture() const { return picture({0, 0, float(width_), float(height_)}); }
  std::shared_ptr<Picture> picture(const Rect& part) const;
  std::vector<uint32_t> rgba(const Rect& part) const;
  std::vector<Color>& pixels() { return pixels_; }  // row by row
  const std::vector<Color>& pixels() const { return pixels_; }

 private:
  void fill(const std::vector<Vec2>& outline, Color top, Color bottom);
  float cover(int x, int y) const;
  bool isEdge(int x, int y) const;
  void lightEdges(float light);
  std::vector<float> nearness(float reach, float soft) const;
  int width_, height_;
  std::vector<Color> pixels_;  // not multiplied by their alpha
};
