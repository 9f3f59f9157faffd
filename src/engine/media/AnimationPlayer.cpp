#include "engine/media/AnimationPlayer.h"

AnimationPlayer& AnimationPlayer::clip(std::string name, float length, std::vector<TimelineEvent> events, bool loop) {
  clips_[name] = {{length, std::move(events), loop}, {}};
  return *this;
}

AnimationPlayer& AnimationPlayer::curve(std::string_view clip, Curve curve, std::function<void(float)> apply) {
  Clip& driven = clips_[std::string(clip)];
  driven.timeline.length = std::max(driven.timeline.length, curve.length());
  driven.curves.emplace_back(std::move(curve), std::move(apply));
  return *this;
}

std::string AnimationPlayer::orDefault(std::string_view name) const {
  if (!name.empty()) return std::string(name);
  return !playing_.empty() || clips_.empty() ? playing_ : clips_.begin()->first;
}

void AnimationPlayer::play(std::string_view name) {
  playing_ = name.empty() && !clips_.empty() ? clips_.begin()->first : std::string(name);
  const Clip* clip = clips_.find(playing_);
  head_.start(clip ? clip->timeline : Timeline{});
  applyCurves();
}

void AnimationPlayer::stop() {
  head_.stop();
  head_.rewind();
}

void AnimationPlayer::rewind() {
  head_.rewind();
  applyCurves();
}

float AnimationPlayer::length(std::string_view name) const {
  const Clip* clip = clips_.find(orDefault(name));
  return clip ? clip->timeline.length : Timeline{}.length;
}

void AnimationPlayer::advance(float seconds) {
  if (!playing()) return;
  const std::string name = playing_;
  head_.advance(
      seconds * speed, [&](const TimelineEvent& event) { happened.tell(event); }, [&] { ended.tell(name); });
  if (name == playing_) applyCurves();
}

void AnimationPlayer::applyCurves() const {
  const Clip* clip = clips_.find(playing_);
  if (!clip) return;
  for (const auto& [curve, apply] : clip->curves) guarded("animating", [&] { apply(curve.at(head_.time())); });
}

void AnimationPlayer::onCopied(const Component& original) {
  const auto& other = static_cast<const AnimationPlayer&>(original);
  for (const auto& [name, clip] : other.clips_) clips_[name] = {clip.timeline, {}};
  speed = other.speed;
  playsWhenShown = other.playsWhenShown;
}

void AnimationPlayer::onEnabled() {
  if (playsWhenShown && !playing()) play();
}
