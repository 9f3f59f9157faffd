#include "features/quests/talk/CameraActions.h"

#include "engine/base/Clock.h"
#include "engine/world/Camera.h"
#include "startup/DataHolder.h"
#include "startup/definitions/CameraActionInfo.h"
#include "ui/framework/UIManager.h"
#include "world/RoomHooks.h"
#include "world/look/FlatSprites.h"
#include "world/map/BasicCameraFollow.h"
#include "world/models/ModelSocket.h"
#include "world/objects/Clickable.h"
#include "world/render/PostProcessManage.h"

State<bool> UIManager::_bCamera_Action = freshPerRun;

namespace {
using Info = CameraActionInfo;
State<RoutineHandle> running = freshPerRun;

// Meanwhile nobody taps the field. Windows lie over it: a question can always be answered.
void lockField(bool locked) {
  static Ref<SceneObject>& lock = *new Ref<SceneObject>;
  if (!lock) {
    lock = SceneObject::create("CameraActionLock", UIManager::UIParent[size_t(enum_SortingLayer::UIMiddle)].get());
    lock->stretch();
    lock->need<Control>().touchable = true;
  }
  lock->setFirstSibling();
  lock->setActive(locked);
}

Vec3 endOf(const Info& its, SceneObject& who) {
  const Ref<ModelSocket> model = who.getBelow<ModelSocket>();
  const SceneObject& looks = model ? model->object() : who;
  Vec3 way;
  switch (its.fCamera_Angle) {
    case -1: way = (who.forward() + who.right()) * -1; break;
    case 0: way = looks.forward(); break;
    case 1: way = looks.forward() * -1; break;
    case 2: way = looks.right(); break;
    case 3: way = looks.right() * -1; break;
  }
  return who.position() + way * its.fCamera_Move + Vec3{0, its.fCamera_Height, 0};
}

float part(float passed, float whole) { return whole > 0 ? clamp01(passed / whole) : 1; }

void blur(const Info& its, float strength) {
  const bool sides = its.fBlur_Focusing == -1;
  PostProcessManage::ChangeChromaticAberration(sides ? 0 : its.fBlur_Focusing * strength);
  PostProcessManage::ChangeSideBlur(sides ? its.fBlur_Amount * strength : 0, its.fBlur_Radius * strength);
}

Routine glide(std::shared_ptr<const Info> its, Ref<Camera> camera, Ref<SceneObject> who, std::function<void()> talk) {
  const Vec3 from = camera->object().position(), to = endOf(*its, *who);
  const Quat ahead = camera->object().rotation();
  const float view = camera->fieldOfView, whole = std::max(its->fCamera_Speed, its->fZoom_Speed);
  const float talks = whole * std::min(its->fNPCTalk_Time, 1.0f);
  for (float passed = 0; who;) {
    passed += Clock::frameTime();
    if (its->fCamera_Speed >= 0) {
      const float way = clamp01(its->Camera_Curve.at(part(passed, its->fCamera_Speed)));
      camera->object().setPosition(lerp(from, to, way));
    }
    if (its->iCamera_LookAt == 1) {
      const Quat him = Quat::looking(who->position() - camera->object().position());
      camera->object().setRotation(slerp(ahead, him, part(passed, whole)));
    }
    const float zoom = its->Zoom_Curve.at(part(passed, its->fZoom_Speed));
    if (its->fZoom_Speed >= 0) camera->fieldOfView = lerp(view, its->fZoom_Move, zoom);
    if (its->bShadow) flat::dark = lerp(1.0f, 0.2f, its->Zoom_Curve.at(part(passed, whole)));
    if (its->fCamera_BlurDelay <= 0) blur(*its, zoom);
    if (talk && passed >= talks) guarded("the talk before the camera", std::exchange(talk, {}));
    if (passed >= whole) break;
    co_await nextFrame;
  }
  if (talk) guarded("the talk of somebody who has gone", talk);
  const double rest = its->fCamera_BlurDelay;
  if (rest > 0) co_await seconds(rest);
  blur(*its, its->Zoom_Curve.at(1));
  lockField(false);
}
}  // namespace

RoutineHandle UIManager::CameraActCo(int iActionIndex, SceneObject& who, std::function<void()> talk) {
  const auto its = loadRecord<Info>(DataHolder::Instance().AssetBundle_CameraActionInfo,
                                    fmt::format("CameraActionInfo_{}", iActionIndex));
  Camera* camera = Camera::main();
  if (!its || !camera || !GameMain::basicCameraFollow) {
    if (talk) talk();
    return {};
  }
  running.stop();
  _bCamera_Action = true;
  lockField(true);
  UIInvisibleInut(instance->object());
  GameMain::basicCameraFollow->ImmediatelyPos();  // from where the player sees the field
  GameMain::basicCameraFollow->setEnabled(false);
  if (const Ref<Clickable> one = who.get<Clickable>())
    if (const Ref<ModelSocket> model = who.getBelow<ModelSocket>()) model->ClickObject(false, one->isOurSide);
  return running = Routines::start(camera->object(), glide(its, *camera, who, std::move(talk)));
}

void UIManager::StopCameraAction() {
  if (!std::exchange(_bCamera_Action, false)) return;
  running.stop();
  if (GameMain::basicCameraFollow) GameMain::basicCameraFollow->ImmediatelyPos();
  PostProcessManage::ChangeSideBlur(0, 0);
  PostProcessManage::ChangeChromaticAberration(0);
  flat::dark = 1;
  lockField(false);
  UIInvisibleRemove(instance->object());
}

RoutineHandle world::cameraAct(CameraAct act, SceneObject& who) { return UIManager::CameraActCo(int(act), who); }
void world::stopCameraAct() { UIManager::StopCameraAction(); }
