#include "core/components/WindowSizeController.h"

#include "engine/ui/Canvas.h"

void WindowSizeController::SetSize(float vec_x, float vec_y, float vec_z) {
  _OldVec = {vec_x, vec_y, vec_z};
  SizeChange();
}

void WindowSizeController::onStarted() {
  if (!_MainRectTr || !(_OldVec == Vec3())) return;
  const Vec2 place = object().placement.position;
  SetSize(place.x, place.y, object().localPosition().z);
}

void WindowSizeController::onFrame() {
  if (!_MainRectTr) return setEnabled(false);
  if (!(Screen::size() == lastResolution)) SizeChange();
}

void WindowSizeController::SizeChange() {
  lastResolution = Screen::size();
  const Vec2 size = _MainRectTr->size();
  if (size.x <= 0) return;
  const float proportion = (size.y / 9) / (size.x / 16);
  object().setLocalPosition({object().localPosition().x, object().localPosition().y, _OldVec.z});
  object().placement.position = {_OldVec.x, proportion * _OldVec.y};
  object().localScale = {proportion, proportion, 1};
}
