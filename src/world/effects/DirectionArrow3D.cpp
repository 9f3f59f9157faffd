#include "world/effects/DirectionArrow3D.h"

#include "core/Hub.h"
#include "ui/services/DirectionArrows.h"
#include "world/effects/EffectParts.h"

namespace {
constexpr float ahead = 2.6f;  // of the feet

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
  tip.setLocalPosition({0, 0.15f, ahead});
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
  tip_->setActive(away > ahead);  // it would point past the place
}
