#include "ui/Reach.h"

#include "engine/ui/Canvas.h"

bool ui::isCalled(const Control& control, std::string_view name) {
  if (control.object().name == name) return true;
  const auto& listeners = control.clicks.fixed;
  return std::any_of(listeners.begin(), listeners.end(), [&](auto& one) { return one.on && one.operation == name; });
}

bool ui::inReach(const SceneObject& object) {
  const Vec2 middle = object.screenRect().center(), size = Screen::size();
  if (middle.x < 0 || middle.y < 0 || middle.x > size.x || middle.y > size.y) return false;
  const Ref<SceneObject> hit = Pointer::under(middle);
  for (const SceneObject* one = hit.get(); one; one = one->parent())
    if (one == &object) return true;
  return false;
}
