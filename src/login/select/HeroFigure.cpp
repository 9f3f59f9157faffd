#include "login/select/HeroFigure.h"

#include "login/LoginLooks.h"

namespace {
constexpr float width = 714, height = 940, feet = 880;  // above the container's own place
}

void HeroFigure::onAttached() {
  object().onCanvas = true;
  skeleton_ = object().getBelow<Skeleton2D>();
  if (skeleton_) return;
  Skeleton2D& skeleton = object().need<Skeleton2D>();
  skeleton.animation("start", 2.4f, {{2.3f, 0, "LoopAnimation"}});  // longer than the slowest fade-in, which it ends
  skeleton.animation("idle", 3);
  skeleton.animation("idle2", 1, {{0.8f, 0, "GameStart"}});
  skeleton_ = skeleton;
}

void HeroFigure::dress(int job, bool woman) {
  if (object().children().empty()) {
    SceneObject& body = SceneObject::create("Body", &object());
    body.placement = {.pivot = {0.5f, 0}, .position = {0, feet}, .size = {width, height}};
    Control& control = body.need<Control>();
    showHero(control, job, woman);
    body_ = control;
  } else {
    body_ = object().children().front()->need<Control>();
  }
}

void HeroFigure::onAnimate(float seconds) {
  if (!body_) return;
  breath_ += seconds;
  const bool leaves = skeleton_->current() == "idle2";
  const float gone = leaves ? clamp01(skeleton_->time() / 0.8f) : 0;
  body_->groupAlpha = skeleton_->color.a * (1 - gone * gone);
  const float swell = 1 + std::sin(breath_ * 2.1f) * 0.004f + gone * 0.10f;
  body_->object().localScale = {swell, swell, 1};
}
