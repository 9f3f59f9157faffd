#include "ui/services/SafeAreaFilter.h"

#include "engine/Precompiled.h"

void SafeAreaFilter::ApplySafeArea() {
  const Device::Insets taken = Services::get<Device>().insets();
  const Vec2 screen = Screen::size();
  fittedSize_ = screen;
  fittedInsets_ = taken;
  if (screen.x <= 0 || screen.y <= 0) return;
  Placement& panel = object().placement;
  panel.anchorMin = {float(taken.left) / screen.x, float(taken.bottom) / screen.y};
  panel.anchorMax = {1 - float(taken.right) / screen.x, 1 - float(taken.top) / screen.y};
  // What was laid out for the whole width must fit into the rest.
  const float usable = panel.anchorMax.x - panel.anchorMin.x;
  Canvas* canvas = Canvas::above(object());
  if (!canvas || usable <= 0) return;
  canvas->reference = {1920 / usable, 1080};
  canvas->fit();
}
void SafeArea::OnClickScreenSizeTest() {
  const Device::Insets taken = Services::get<Device>().insets();
  const Vec2 safe = Screen::size() - Vec2{float(taken.left + taken.right), float(taken.top + taken.bottom)};
  Canvas* canvas = Canvas::above(object());
  if (!canvas || safe.x <= 0 || safe.y <= 0) return;
  canvas->reference = safe.x < basicVec.x && safe.y < basicVec.y ? basicVec : safe;
  canvas->fit();
}

void SafeAreaFilter::onFrame() {
  if (Screen::size() != fittedSize_ || Services::get<Device>().insets() != fittedInsets_) ApplySafeArea();
}
