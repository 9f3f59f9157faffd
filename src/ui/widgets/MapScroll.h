#pragma once
#include "engine/scene/Tween.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Widget.h"

// A map's picture under the finger, larger than its window or as large. What is in the middle stays there when it
// grows, and when the device is unfolded.
class MapScroll {
 public:
  MapScroll(Widget& window, Widget& picture) : window_(window), picture_(picture) {}
  void set(float zoom);
  void glideTo(float zoom, double seconds = 0.25);
  void center(Vec2 place, float seconds);  // 0 to 1 from the picture's lower left corner

 private:
  ScrollView& scroll() const;
  void grow(float zoom);
  Widget &window_, &picture_;
  Vec2 fitted_;  // the window's size
  float zoom_ = 1;
  Tween zooming_;
};

void markZoom(Widgets& buttons, int zoom);  // those for 6, 3 and 1 times
