#include "world/effects/SceneParts.h"

#include <filesystem>

#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/media/Particles.h"
#include "engine/media/Skeleton2D.h"
#include "engine/services/Folders.h"
#include "engine/ui/Authored.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "world/effects/Effects.h"
#include "world/effects/Strokes.h"
#include "world/objects/FieldObjectManage.h"

AUTHORED(Autorotate, rotationSpeed)
AUTHORED(Rotation, RotX, RotY, RotZ)
AUTHORED(DirectionArrow, speed, axis)
AUTHORED(PlayerLookEffect)
AUTHORED(ResetSpineAni, _TrackIndex_Ani, _ClipName_Ani, _bLoop_Ani)
AUTHORED(TabSelectEffect, _fDelayTime)
AUTHORED(TopConMaskControl, _fDelayTime)
AUTHORED(ShowsEffect, effect)
AUTHORED(UIEffectEndEvent, WaitTime)
AUTHORED(AdjustLayerOrder, targetOrder)
AUTHORED(AdjustCanvasOrder, targetOrder)
AUTHORED(CameraCloneController)
AUTHORED(CachingController)

static void turn(SceneObject& object, Vec3 degreesPerSecond) {
  object.localRotation = object.localRotation * Quat::euler(degreesPerSecond * Clock::frameTime());
}
void Autorotate::onFrame() { turn(object(), rotationSpeed); }
void Rotation::onFrame() { turn(object(), {RotX, RotY, RotZ}); }

void DirectionArrow::onFixedStep() {
  if (!tr_Target || !tr_This) return;
  const Vec3 way = tr_Target->position() - tr_This->position();
  SceneObject& arrow = tr_Arrow ? *tr_Arrow : object();
  const float there = std::atan2(way.y, way.x) / degreesToRadians + axis - 90, now = arrow.rotation().euler().z,
              step = speed * Clock::frameTime();
  arrow.setRotation(Quat::euler({0, 0, now + std::clamp(std::remainder(there - now, 360.0f), -step, step)}));
}

void PlayerLookEffect::onFrame() {
  const Clickable* me = FieldObjectManage::me();
  if (!me) return;
  const Vec3 there = me->object().position();
  object().lookAt({there.x, object().position().y, there.z});
}

void ResetSpineAni::ReStart() {
  const Ref<Skeleton2D> skeleton = object().get<Skeleton2D>();
  if (!skeleton) return;
  skeleton->set(_TrackIndex_Ani, _ClipName_Ani, _bLoop_Ani);
  skeleton->setEmpty(0);
}

void TabSelectEffect::onStarted() {
  for (Particles* system : object().allBelow<Particles>()) _List_PaticleColor.emplace_back(system, system->color.a);
  SetColorAlpha(0);
}
void TabSelectEffect::onEnabled() {
  if (hiddenAt_ != Clock::gameTime()) SetColorAlpha(_fAlpha = 0);  // else its list was only filled anew
}
void TabSelectEffect::onDisabled() { hiddenAt_ = Clock::gameTime(); }
void TabSelectEffect::onFrame() {
  if (_fDelayTime > 0) {
    _fDelayTime -= Clock::frameTime();
  } else if (_fAlpha < 1) {
    constexpr float fadesIn = 1 / 3.0f;  // seconds
    SetColorAlpha(_fAlpha = std::min(_fAlpha + Clock::frameTime() / fadesIn, 1.0f));
  }
}
void TopConMaskControl::onEnabled() {
  delay(_fDelayTime);
  cancelCalls("TimeReset");
  callLater("TimeReset", _fDelayTime, [this] { delay(0); });  // those of hidden tabs, too
}
void TopConMaskControl::delay(float seconds) const {
  for (TabSelectEffect* tab : object().allBelow<TabSelectEffect>()) tab->_fDelayTime = seconds;
}
void TabSelectEffect::SetColorAlpha(float fAlpha) {
  if (object().control) object().control->groupAlpha = fAlpha;
  for (const auto& [system, alpha] : _List_PaticleColor) {
    if (!system) continue;
    system->color.a = alpha * fAlpha;
    for (Particle& one : system->particles) one.color.a = system->color.a;
  }
}

void UIEffectEndEvent::onFrame() {
  timer += Clock::frameTime();
  if (WaitTime > 0 && timer >= WaitTime) hide();
}

void Projectile::MoveTo(Vec3 pos, float time) { start(MoveOverSeconds(pos, time)); }
Routine Projectile::MoveOverSeconds(Vec3 end, float seconds) {
  const Vec3 from = object().position();
  object().localRotation = Quat::euler({0, 0, std::atan2(end.y - from.y, end.x - from.x) / degreesToRadians});
  for (float elapsed = 0; elapsed < seconds; elapsed += Clock::frameTime()) {
    object().setPosition(from + (end - from) * (elapsed / seconds));
    co_await endOfFrame;
  }
  object().setPosition(end);
  if (const Ref<EffectEndEvent> effect = object().get<EffectEndEvent>()) effect->PoolMe();
}

Routine Projectile::MoveOverSpeed(Vec3 end, float speed) {
  for (Vec3 way = end - object().position(); way.length() > 1e-5f; way = end - object().position()) {
    const float step = std::min(speed * Clock::frameTime(), way.length());
    object().setPosition(object().position() + way * (step / way.length()));
    co_await endOfFrame;
  }
}

void EffectStopTest::onCreated() { object().setLocalPosition({}); }
void EffectStopTest::Play() {
  _Coroutine.stop();
  object().setLocalPosition({});
  for (Particles* system : object().allBelow<Particles>()) system->play(false);
}
static void playOut(SceneObject& effect) {
  for (Particles* system : effect.allBelow<Particles>()) system->stop(false);
  if (const Ref<Strokes> drawn = effect.get<Strokes>()) drawn->stop();
}
void EffectStopTest::Stop() {
  _Coroutine.stop();
  playOut(object());
}
void EffectStopTest::Move() {
  Play();
  _Coroutine = start(move());
}
Routine EffectStopTest::move() {
  for (float time = 0; time < _MoveTime; time += Clock::frameTime()) {
    object().setLocalPosition({_MovePoxX * time / _MoveTime, 0, 0});
    co_await nextFrame;
  }
  object().setLocalPosition({_MovePoxX, 0, 0});
  playOut(object());
}

void Texture_Switch::Switch_Texture() {
  if (textures.empty()) return;
  for (const Ref<Control>& picture : targetRenderers)
    if (picture) picture->spriteName = textures[size_t(id)];
  id = (id + 1) % int(textures.size());
}

void Texture_Switch::onFrame() {
  if (InputState::wentDown(Key('E')) && !InputState::isTyping()) hide();
}

void AdjustLayerOrder::onStarted() {
  if (!Canvas::above(object())) return Log::error("can't find canvas in parent");
  targetOrder < 0 ? object().setFirstSibling() : object().setLastSibling();
}

void CameraCloneController::onAttached() {
  static Ref<CameraCloneController>& instance = *new Ref<CameraCloneController>;
  if (instance) instance->object().destroy();
  instance = this;
}

void CachingController::onAttached() {
  std::error_code error;
  std::filesystem::remove_all(std::filesystem::path(Folders::cache) / "eventcache", error);
  if (error) Log::error("Failed to delete cache: {}", error.message());
}

void ShowsEffect::onEnabled() { shown_ = GameMain::OutPoolEffect_UI(effect, object()); }
void ShowsEffect::onDisabled() {
  if (shown_) std::exchange(shown_, nullptr)->PoolMe();
}
