#include "world/effects/SceneParts.h"

#include "engine/base/Clock.h"
#include "engine/media/Particles.h"
#include "engine/media/Skeleton2D.h"
#include "engine/ui/Authored.h"
#include "engine/ui/Canvas.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

AUTHORED(Autorotate, rotationSpeed)
AUTHORED(Rotation, RotX, RotY, RotZ)
AUTHORED(PlayerLookEffect)
AUTHORED(ResetSpineAni, _TrackIndex_Ani, _ClipName_Ani, _bLoop_Ani)
AUTHORED(TabSelectEffect, _fDelayTime)
AUTHORED(UIEffectEndEvent, WaitTime)
AUTHORED(AdjustLayerOrder, targetOrder)

static void turn(SceneObject& object, Vec3 degreesPerSecond) {
  object.localRotation = object.localRotation * Quat::euler(degreesPerSecond * Clock::frameTime());
}
void Autorotate::onFrame() { turn(object(), rotationSpeed); }
void Rotation::onFrame() { turn(object(), {RotX, RotY, RotZ}); }

void PlayerLookEffect::onFrame() {
  const PC* me = FieldObjectManage::myPC.get();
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
void TabSelectEffect::onFrame() {
  if (_fDelayTime > 0) {
    _fDelayTime -= Clock::frameTime();
  } else if (_fAlpha < 1) {
    constexpr float fadesIn = 1 / 3.0f;  // seconds
    SetColorAlpha(_fAlpha = std::min(_fAlpha + Clock::frameTime() / fadesIn, 1.0f));
  }
}
void TabSelectEffect::SetColorAlpha(float fAlpha) {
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

void AdjustLayerOrder::onStarted() {
  if (!Canvas::above(object())) return Log::error("can't find canvas in parent");
  targetOrder < 0 ? object().setFirstSibling() : object().setLastSibling();
}
