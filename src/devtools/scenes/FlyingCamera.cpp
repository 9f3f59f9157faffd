#include "devtools/scenes/FlyingCamera.h"

#include "devtools/scenes/ToolCamera.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "world/look/WorldView.h"

namespace {
bool held(std::initializer_list<Key> keys) {
  return std::any_of(keys.begin(), keys.end(), [](Key key) { return InputState::heldKeys().contains(key); });
}
}  // namespace

void FlyingCamera::begin(Vec3 at) {
  object().setPosition(at);
  object().setRotation(Quat::euler({40, 45, 0}));
}
void FlyingCamera::turn(Vec2 pixels) {
  constexpr float sensitivity = 0.25f, steepest = 89;  // degrees for a pixel, and at all
  const Vec3 now = object().rotation().euler();
  const float tilt = (now.x > 180 ? now.x - 360 : now.x) - pixels.y * sensitivity;
  object().setRotation(Quat::euler({std::clamp(tilt, -steepest, steepest), now.y + pixels.x * sensitivity, 0}));
}
Vec3 FlyingCamera::asked() {
  return {float(held({Key('D'), Key::Right}) - held({Key('A'), Key::Left})), 0,
          float(held({Key('W'), Key::Up}) - held({Key('S'), Key::Down}))};
}
void FlyingCamera::fly(Vec3 velocity) const {
  Vec3 at = object().position() + velocity * Clock::realFrameTime();
  at.y = std::max(at.y, 1.0f);
  object().setPosition(at);
}
void FlyingCamera::onLateFrame() {
  devtools::drawFrom(*object().get<Camera>(), std::max(object().position().y, 1.0f) * 1.5f);
}
void FlyingCamera::onDestroyed() { seeWorldFrom({}); }

void ViraVuvuda_CameraMove::turn(Vec2 pixels) {
  if (isActive) FlyingCamera::turn(pixels);
}
void ViraVuvuda_CameraMove::onFrame() {
  if (InputState::wentDown(Key('F'))) isActive = !isActive;
  if (!isActive) return;
  const float factor = held({Key::Shift}) ? fastMoveFactor : held({Key::Control}) ? slowMoveFactor : 1;
  const Vec3 way = asked() * (normalMoveSpeed * factor);
  const float up = float(held({Key('Q')}) - held({Key('E')})) * climbSpeed;
  fly(object().forward() * way.z + object().right() * way.x + Vec3{0, up, 0});
}

void CamMove::onFrame() {
  const bool runs = held({Key::Shift});
  const Vec3 way = asked();
  if (way != Vec3{}) totalRun = runs ? totalRun + Clock::realFrameTime() : std::clamp(totalRun / 2, 1.0f, 1000.0f);
  const float speed = runs ? std::min(totalRun * shiftAdd, maxShift) : mainSpeed;
  Vec3 velocity = (object().forward() * way.z + object().right() * way.x) * speed;
  if (held({Key::Space})) velocity.y = 0;
  velocity.y += float(held({Key('E')}) - held({Key('Q')})) * mainSpeed;
  fly(velocity);
}
