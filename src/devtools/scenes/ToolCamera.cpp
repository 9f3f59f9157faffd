#include "devtools/scenes/ToolCamera.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "world/look/WorldView.h"

namespace {
const Vec3 fromAbove{0, 26, -30};  // where the game's camera stands
constexpr float gameView = 20;     // degrees

float stepped(float value, float step, float least, float most) {  // each other view is drawn anew
  return std::clamp(std::round(value / step) * step, least, most);
}
}  // namespace

void devtools::drawFrom(const Camera& camera, float distance) {
  const Vec3 ahead = camera.object().forward();
  const float yaw = std::atan2(ahead.x, ahead.z) / degreesToRadians;
  const float tilt = std::asin(std::clamp(-ahead.y, -1.0f, 1.0f)) / degreesToRadians;
  const float unit = 450 / std::tan(camera.fieldOfView * degreesToRadians / 2) / std::max(distance, 1.0f);
  seeWorldFrom({.yaw = std::fmod(stepped(yaw, 15, -180, 180) + 360, 360.0f),
                .tilt = stepped(tilt, 10, 10, 80),
                .unit = stepped(unit, 32, 32, 256)});
}

// --- from all sides

void MoveAnimationToolCamera::Rotate(int index) {
  if (index == 0 || index == 1) side_ += index == 1 ? 60 : -60;
}
void MoveAnimationToolCamera::onLateFrame() {
  if (!_TargetTr) return;
  Camera& camera = *object().get<Camera>();
  camera.fieldOfView = gameView;
  const Quat side = Quat::euler({0, side_, 0});
  object().setRotation(side * Quat::euler({40, 0, 0}));
  object().setPosition(_TargetTr->position() + side * fromAbove + object().rotation() * shaken_);
  devtools::drawFrom(camera, fromAbove.length());
}
void MoveAnimationToolCamera::onDestroyed() { seeWorldFrom({}); }

void SkillToolCamera::CameraShake(float Range) {
  _ShakeCoroutine.stop();
  _ShakeCoroutine = start(ShakeCoroutine(Range));
}
Routine SkillToolCamera::ShakeCoroutine(float Range) {
  constexpr float leg = 0.03f;
  for (int i = 0; i <= 5; ++i) {  // the last one leads back
    const Vec3 from = shaken_;
    const Vec3 to = i == 5 ? Vec3{} : Vec3{Random::between(-Range, Range), Random::between(-Range, Range), 0};
    for (float passed = 0; passed < leg; passed += Clock::frameTime()) {
      shaken_ = lerp(from, to, passed / leg);
      co_await nextFrame;
    }
    shaken_ = to;
  }
}

// --- round somebody

Vec3 AnimationToolCamera::target() const { return _TargetTr->position() + Vec3{0, 1, 0}; }  // his middle
void AnimationToolCamera::SetAngle(Vec2 Stick) {
  Vec3 at = object().position() + object().right() * Stick.x + Vec3{0, Stick.y, 0};
  const float high = target().y, most = 0.8f * _Distance;
  at.y = std::clamp(at.y, high - most, high + most);
  object().setPosition(at);
}
float AnimationToolCamera::SetGameAngle() {
  const Vec3 at = object().position() - target(), flat = Vec3{at.x, 0, at.z}.normalized();
  object().setPosition(target() + Vec3{flat.x * 30, 26, flat.z * 30});
  return _Distance = fromAbove.length();
}
void AnimationToolCamera::onLateFrame() {
  if (!_TargetTr) return;
  object().lookAt(target());
  object().setPosition(target() - object().forward() * _Distance);
  devtools::drawFrom(*object().get<Camera>(), _Distance);
}
void AnimationToolCamera::onDestroyed() { seeWorldFrom({}); }

// --- freely

void MoveWorld::onFrame() {
  if (!cam || !cam->activeInScene()) cam = Camera::main();
  if (!cam) return Log::error("No main camera found.");
  const Vec3 away = cam->object().position();
  if (std::hypot(away.x, away.z) > threshold) object().setPosition(object().position() - Vec3{away.x, 0, away.z});
}
