#include "engine/media/Timeline.h"

#include "engine/base/Math.h"

namespace {
constexpr double forgiven = 1e-5;       // seconds that adding up frames may lose
constexpr double shortestLoop = 0.001;  // shorter ones would never let go of a frame
}  // namespace

void Playhead::start(Timeline timeline, float at) {
  timeline.length = std::max(0.0f, finite(timeline.length));
  std::stable_sort(timeline.events.begin(), timeline.events.end(),
                   [](const TimelineEvent& a, const TimelineEvent& b) { return a.time < b.time; });
  timeline_ = std::make_shared<const Timeline>(std::move(timeline));
  ++run_;
  time_ = std::clamp(finite(at), 0.0f, timeline_->length);
  passes_ = 0;
  playing_ = true;
  next_ = 0;
  while (time_ > 0 && next_ < timeline_->events.size() && timeline_->events[next_].time < time_) ++next_;
}

void Playhead::stop() {
  ++run_;
  playing_ = false;
}

void Playhead::rewind() {
  ++run_;
  time_ = 0;
  next_ = 0;
  passes_ = 0;
}

void Playhead::advance(float seconds, const std::function<void(const TimelineEvent&)>& happened,
                       const std::function<void()>& passed) {
  const auto timeline = timeline_;  // a listener may start another one
  const int run = run_;
  double target = time_ + std::max(0.0f, finite(seconds));
  while (playing_) {
    const bool ends = target + forgiven >= timeline->length;
    while (next_ < timeline->events.size() && (ends || timeline->events[next_].time <= target + forgiven)) {
      const TimelineEvent& event = timeline->events[next_++];
      time_ = std::min(event.time, timeline->length);
      if (happened) happened(event);
      if (run != run_) return;
    }
    time_ = target;
    if (!ends) return;
    ++passes_;
    playing_ = timeline->loop;
    time_ = timeline->loop ? 0 : timeline->length;
    next_ = timeline->loop ? 0 : next_;
    if (passed) passed();
    if (run != run_) return;
    if (timeline->length < shortestLoop) return;
    target = std::max(0.0, target - timeline->length);
  }
}

float Playhead::progress() const {
  if (!playing_ && passes_ > 0) return 1;
  return timeline_->length > 0 ? float(time_ / timeline_->length) : 0;
}
