#include "world/effects/DirectionArrow3D.h"

#include "core/Hub.h"
#include "engine/world/Camera.h"
#include "ui/services/DirectionArrows.h"
#include "world/effects/EffectParts.h"
#include "world/objects/FieldObjectManage.h"

namespace {
constexpr float ahead = 2.6f;  // of the feet

// A way into the picture begins behind the player: there it stands above his name, also when he rides.
float aheadOn(Vec3 way) {
  constexpr float hidden = 0.9f, name = 2;
  const Camera* const camera = Camera::main();
  Clickable* const me = FieldObjectManage::me();
  if (!camera || !me) return ahead;
  const Vec3 view = camera->object().forward(), level{view.x, 0, view.z};
  const float high = me->GetObjChildEffect(SKILL_EFFECT_POS::TOP).position().y - me->object().position().y + name;
  const float above = high * level.length() / std::max(-view.y, 0.1f);
  const float into = dot(way.normalized(), level.normalized());
  return lerp(ahead, std::max(ahead, above), clamp01((into - hidden) * 15));
}

State<Ref<DirectionArrow3D>> arrow = freshPerRun;
State<Ref<SceneObject>> marker = freshPerRun;
}  // namespace

SceneObject* field::directionArrow() {
  DirectionArrow3D* one = GameMain::Dir_Arrow();
  return one ? &one->object() : nullptr;
}
void field::aimArrow(SceneObject* target) {
  if (DirectionArrow3D* one = GameMain::Dir_Arrow()) one->SetTarget(target);
}
SceneObject* field::arrowMarker() {
  if (!marker && GameMain::instance) marker = SceneObject::create("FindTarget_Obj", &GameMain::instance->object());
  return marker.get();
}

DirectionArrow3D* GameMain::Dir_Arrow() {
  if (!arrow && GameMain::instance) {
    SceneObject& made = SceneObject::create("Dir_Arrow", &GameMain::instance->object());
    made.hide();
    arrow = made.add<DirectionArrow3D>();
  }
  return arrow.get();
}

void DirectionArrow3D::onAttached() {
  SceneObject& tip = SceneObject::create("Tip", &object());
  tip_ = tip;
  constexpr float chevronsPointDown = 90;
  tip.add<Strokes>().strokes = {{.shape = StrokeShape::Chevron,
                                 .color = inks::gold,
                                 .from = 0.9f,
                                 .to = 1.1f,
                                 .lasts = 1.2f,
                                 .loops = true,
                                 .turn = chevronsPointDown,
                                 .ahead = true}};
}
void DirectionArrow3D::SetTarget(SceneObject* TargetTr) {
  _TargetTr = TargetTr;
  SetTargetLook();
}
void DirectionArrow3D::SetTargetLook() {
  if (!_TargetTr) return;
  Vec3 way = _TargetTr->position() - object().position();
  way.y = 0;
  const float away = way.length();
  if (away > 0.001f) object().setRotation(Quat::looking(way));
  if (const SceneObject* feet = object().parent()) object().localScale = Vec3{1, 1, 1} * (1 / feet->scale().x);
  const float before = aheadOn(way);
  tip_->setLocalPosition({0, 0.15f, before});
  tip_->setActive(away > before);  // it would point past the place
}
