#include "login/scene/SafeEdges.h"

#include "engine/Precompiled.h"
#include "engine/base/Lists.h"
#include "engine/services/Device.h"
#include "engine/ui/Canvas.h"

namespace {
void follow(float& anchor, float oldLow, float low, float oldHigh, float high) {
  if (anchor == 0 || anchor == oldLow)
    anchor = low;
  else if (anchor == 1 || anchor == oldHigh)
    anchor = high;
}
}  // namespace

void SafeEdges::keepClear(SceneObject& screens, std::initializer_list<const SceneObject*> backgrounds) {
  const Device::Insets taken = Services::get<Device>().insets();
  const Vec2 size = Screen::size();
  if (size.x <= 0 || size.y <= 0) return;
  const Vec2 low{float(taken.left) / size.x, float(taken.bottom) / size.y},
      high{1 - float(taken.right) / size.x, 1 - float(taken.top) / size.y};
  if (low == Vec2{0, 0} && high == Vec2{1, 1} && low == low_ && high == high_) return;
  for (const auto& child : screens.children()) {
    const bool covers = holds(backgrounds, child.get());
    if (!covers) move(*child, low, high);
  }
  low_ = low;
  high_ = high;
}

// What covers its parent holds others that stand at its edges.
void SafeEdges::move(SceneObject& object, Vec2 low, Vec2 high) const {
  Placement& place = object.placement;
  if (place.anchorMin == Vec2{0, 0} && place.anchorMax == Vec2{1, 1}) {
    for (const auto& child : object.children()) move(*child, low, high);
  } else if (place.anchorMin == place.anchorMax) {
    follow(place.anchorMin.x, low_.x, low.x, high_.x, high.x);
    follow(place.anchorMin.y, low_.y, low.y, high_.y, high.y);
    place.anchorMax = place.anchorMin;
  }
}
