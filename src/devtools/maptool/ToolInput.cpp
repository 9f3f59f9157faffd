#include "devtools/maptool/ToolInput.h"

void ToolStick::StickDrag(Vec2 DragPosition) {
  const float far = DragPosition.length();
  const Vec2 way = far > 1e-5f ? DragPosition / far : Vec2{};
  Vec2 input = way * std::min(far / _Range, 1.0f);
  if (far < _DeadZone) input = {};
  for (float* one : {&input.x, &input.y})
    if (std::abs(*one) < _MinRange) *one = 0;
  Handle.object().placement.position = way * std::min(far, _Range);
  if (DragReceive) DragReceive(input);
}
void ToolStick::StickReset() { StickDrag({}); }

bool ToolStick::onDrag(PointerEvent& event) {
  StickDrag(object().toLocal({event.position.x, event.position.y, 0}).xy());
  return true;
}
bool ToolStick::onPointerUp(PointerEvent& event) {
  if (!event.dragging && TouchReceive) TouchReceive();
  StickReset();
  return true;
}

ToolTouchUIContainer& ToolTouchUIContainer::over(SceneObject& canvas) {
  SceneObject& world = SceneObject::create("World", &canvas);
  world.stretch();
  world.add<Control>().touchable = true;
  return world.add<ToolTouchUIContainer>();
}
bool ToolTouchUIContainer::onPointerDown(PointerEvent& event) {
  _TouchPos = event.position, taps_ = true;
  return true;
}
bool ToolTouchUIContainer::onDrag(PointerEvent& event) {
  if ((event.position - _TouchPos).length() > TouchRange) taps_ = false;
  if (dragged) dragged(event.delta);
  return true;
}
bool ToolTouchUIContainer::onPointerUp(PointerEvent& event) {
  if (std::exchange(taps_, false) && tapped) tapped(event.position);
  return true;
}
