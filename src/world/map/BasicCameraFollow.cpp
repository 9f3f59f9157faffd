#include "world/map/BasicCameraFollow.h"

#include "core/GameOption.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/world/Camera.h"
#include "startup/definitions/MapManage.h"
#include "startup/definitions/SkillHooks.h"
#include "world/look/Sight.h"
#include "world/look/WorldView.h"
#include "world/map/MyPlace.h"
#include "world/map/Tiles.h"
#include "world/render/PostProcessManage.h"

State<Ref<BasicCameraFollow>> GameMain::basicCameraFollow = freshPerRun;

namespace {
struct View {
  int tiles;  // that the server tells of
  Vec3 offset;
  float fieldOfView, unit;
};
const View near{16, {0, 26, -30}, 20, 64}, wide{48, {5, 30, -32}, 35, 33};

constexpr float move = 0.03f, play = 0.15f;  // seconds
constexpr int moves = 5;

const Attach shake(skillfx::shakeCamera, [](float range) {
  if (GameMain::basicCameraFollow) GameMain::basicCameraFollow->CameraShake(range);
});
}  // namespace

void GameMain::followWithCamera(SceneObject* target) {
  Camera* const camera = Camera::main();
  if (!basicCameraFollow && camera) basicCameraFollow = camera->object().need<BasicCameraFollow>();
  if (!basicCameraFollow) return;
  basicCameraFollow->followTarget = target;
  basicCameraFollow->ImmediatelyPos();
}

void BasicCameraFollow::ImmediatelyPos() {
  StopShake();
  setEnabled(true);
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const View& view = map && map->CameraSetting == enum_Camera::BossRaid ? wide : near;
  GameMain::gameOption.fieldOfViewX = GameMain::gameOption.fieldOfViewY = view.tiles;
  offset_ = view.offset;
  object().get<Camera>()->fieldOfView = view.fieldOfView;
  object().setRotation(Quat::euler({0, Sight().yaw, 0}) * Quat::euler({Sight().tilt, 0, 0}));
  seeWorldFrom({.unit = view.unit});
  onLateFrame();
}

void BasicCameraFollow::onLateFrame() {
  const Vec3 at = followTarget ? followTarget->position() : GameMain::CelltoWorld(GameMain::myTile());
  object().setPosition(at + Quat::euler({0, Sight().yaw, 0}) * offset_ + object().rotation() * shaken_);
}

// --- blows shake the picture

void BasicCameraFollow::CameraShake(float Range) {
  const float strength = PlayData::_IsCameraShake ? PlayData::_CameraShakeValue * Range : 0;
  if (strength <= 0) return StopShake();
  _ShakeCoroutine.stop();
  PostProcessManage::SetMotionBlur(true);
  _ShakeCoroutine = start(ShakeCoroutine(strength));
}
void BasicCameraFollow::StopShake() {
  _ShakeCoroutine.stop();
  shaken_ = {};
  PostProcessManage::SetMotionBlur(false);
}

Routine BasicCameraFollow::ShakeCoroutine(float Range) {
  float left = play;
  for (int i = 0; i <= moves; ++i) {  // the last one leads back
    const Vec3 from = shaken_;
    const float range = i == moves ? 0 : std::abs(Range * left / play);
    const Vec3 to{Random::between(-range, range), Random::between(-range, range), 0};
    for (float passed = 0; passed < move; passed += Clock::frameTime()) {
      shaken_ = lerp(from, to, passed / move);
      left -= Clock::frameTime();
      co_await nextFrame;
    }
    shaken_ = to;
  }
  PostProcessManage::SetMotionBlur(false);
}
