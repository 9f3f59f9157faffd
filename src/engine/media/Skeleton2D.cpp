#include "engine/media/Skeleton2D.h"

Skeleton2D& Skeleton2D::animation(std::string name, float length, std::vector<TimelineEvent> events) {
  animations_.set(name, {length, std::move(events), false});
  return *this;
}

float Skeleton2D::duration(std::string_view name) const {
  const Timeline* known = animations_.find(std::string(name));
  return known ? known->length : Timeline{}.length;
}

void Skeleton2D::begin(Track& track, std::string_view animation, bool loop) {
  track.animation = animation;
  Timeline timeline = animations_.get(track.animation);
  timeline.loop = loop;
  track.head.start(std::move(timeline));
  track.played = 0;
  ++track.run;
}

void Skeleton2D::set(int number, std::string_view animation, bool loop) {
  auto& track = tracks_[number];
  if (!track) track = std::make_shared<Track>();
  track->waiting.clear();
  begin(*track, animation, loop);
}

void Skeleton2D::add(int number, std::string_view animation, bool loop, float delay) {
  if (current(number).empty()) return set(number, animation, loop);
  tracks_[number]->waiting.push_back({std::string(animation), loop, delay});
}

void Skeleton2D::setEmpty(int track) { tracks_.erase(track); }
void Skeleton2D::clearTracks() { tracks_.clear(); }

std::string Skeleton2D::current(int number) const {
  const auto track = tracks_.get(number);
  return track ? track->animation : "";
}
float Skeleton2D::time(int number) const {
  const auto track = tracks_.get(number);
  return track ? track->head.time() : 0;
}

void Skeleton2D::follow(Track& track) {
  const Waiting next = track.waiting.front();
  track.waiting.erase(track.waiting.begin());
  begin(track, next.animation, next.loop);
}

void Skeleton2D::advance(float seconds) {
  for (int number : tracks_.keys())
    if (tracks_.contains(number)) advance(number, seconds * timeScale);
}

void Skeleton2D::advance(int number, float seconds) {
  const auto track = tracks_.get(number);
  const std::string name = track->animation;
  const int run = track->run;
  auto stays = [&] { return tracks_.get(number) == track && track->run == run; };

  const float due = track->waiting.empty() ? 0 : track->waiting.front().delay;
  const float step = due > 0 ? std::min(seconds, std::max(0.0f, due - track->played)) : seconds;
  bool passed = false;
  track->played += step;
  track->head.advance(
      step,
      [&](const TimelineEvent& event) {
        happened.tell({number, name, event});
        if (!stays()) track->head.stop();
      },
      [&] {
        passed = true;
        completed.tell({number, name, {}});
        if (!stays()) track->head.stop();
      });
  if (!stays() || track->waiting.empty()) return;
  if (due > 0 ? track->played >= due : passed) follow(*track);
}

void Skeleton2D::onCopied(const Component& original) {
  const auto& other = static_cast<const Skeleton2D&>(original);
  animations_ = other.animations_;
  timeScale = other.timeScale;
  color = other.color;
}
