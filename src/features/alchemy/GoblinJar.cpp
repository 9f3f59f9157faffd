#include "features/alchemy/GoblinJar.h"

#include <numbers>

void GoblinJar::onBuilt() {
  skeleton_ = object().need<Skeleton2D>();
  skeleton_->animation("0_closed", 3).animation("5_open_mouse", 2);
  for (int place = 1; place <= 5; ++place) skeleton_->animation(fmt::format("3_{}", place), 0.8f);
  skeleton_->animation("4_play_F", 1.8f, {{1.5f, 0, "AlchemyStart"}});
  skeleton_->happened.add([this](const Skeleton2D::News&) { worked_ = true; });
  rests();
}
void GoblinJar::chews(size_t materials) { play(fmt::format("3_{}", materials)); }
void GoblinJar::works() {
  worked_ = false;
  skeleton_->set(0, "4_play_F", false);
}
void GoblinJar::play(std::string_view animation) {
  if (skeleton_->current() != animation) skeleton_->set(0, animation, true);
}

void GoblinJar::onAnimate(float) {
  const std::string now = skeleton_->current();
  const float time = skeleton_->time(),
              swing = std::sin(time * 2 * std::numbers::pi_v<float> / std::max(skeleton_->duration(now), 0.1f));
  const bool chews = now.starts_with("3_"), open = now == "5_open_mouse", works = now == "4_play_F";
  const float force = clamp01((skeleton_->duration(now) - time) / 0.3f);  // at its end it stands still, closed
  const float lift = open    ? 46 + 5 * swing
                     : works ? 30 * force * std::abs(std::sin(time * 14))
                     : chews ? float(4 + 4 * (now.back() - '0')) * (1 + swing)  // it opens wider with each
                             : 0;
  const float squeeze = works ? 0.05f * force * std::sin(time * 28) : chews ? 0.04f * swing : 0.01f * swing;
  Jar_Lid.object().placement.position = {0, lift};
  Jar_Lid.object().localRotation = Quat::euler({0, 0, open ? -14.f : works ? 8 * force * std::sin(time * 20) : 0});
  Jar_Body.object().localScale = {1 + squeeze, 1 - squeeze, 1};
  Jar_Light.alpha(works ? clamp01(time) : open ? 0.55f + 0.2f * swing : 0);
}
