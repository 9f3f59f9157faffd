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
  const float leaves = skeleton_->current() == "idle2" ? skeleton_->time() : 0;  // a step ahead, then into the light
  body_->groupAlpha = skeleton_->color.a * (1 - clamp01((leaves - 0.6f) / 0.4f));
  const float breath = std::sin(breath_ * 2.1f), nearer = 1 + 0.12f * clamp01(leaves / 0.8f);
  body_->object().localScale = {nearer * (1 + 0.003f * breath), nearer * (1 + 0.008f * breath), 1};
  body_->object().localRotation = Quat::euler({0, 0, 0.6f * std::sin(breath_ * 0.9f)});  // from one foot to the other
}
