#include "engine/world/Camera.h"

#include "engine/ui/Canvas.h"

namespace {
float pixelsPerSlope(const Camera& camera) {
  return Screen::size().y / 2 / std::tan(camera.fieldOfView * degreesToRadians / 2);
}
}  // namespace

Vec3 Camera::toScreen(Vec3 world) const {
  const Vec3 seen = object().rotation().inverse() * (world - object().position());
  const Vec2 middle = Screen::size() / 2;
  const float scale = orthographic ? middle.y / orthographicSize : pixelsPerSlope(*this) / std::max(seen.z, 0.01f);
  return {middle.x + seen.x * scale, middle.y + seen.y * scale, seen.z};
}
Vec2 Camera::toViewport(Vec3 world) const {
  const Vec3 at = toScreen(world);
  return {at.x / Screen::size().x, at.y / Screen::size().y};
}

Ray Camera::rayThrough(Vec2 pixels) const {
  const Vec2 off = pixels - Screen::size() / 2;
  const Quat turn = object().rotation();
  if (orthographic) {
    const float scale = orthographicSize / (Screen::size().y / 2);
    return {object().position() + turn * Vec3{off.x * scale, off.y * scale, 0}, turn * Vec3{0, 0, 1}};
  }
  const float slope = pixelsPerSlope(*this);
  return {object().position(), (turn * Vec3{off.x / slope, off.y / slope, 1}).normalized()};
}

Camera* Camera::main() {
  Camera* best = nullptr;
  for (Camera* camera : Listed<Camera>::all())
    if (camera->enabledInScene() && (!best || camera->order > best->order)) best = camera;
  return best;
}

void Camera::onCopied(const Component& original) {
  const auto& other = static_cast<const Camera&>(original);
  orthographic = other.orthographic;
  orthographicSize = other.orthographicSize;
  fieldOfView = other.fieldOfView;
  order = other.order;
  layers = other.layers;
}
