#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

// Something that happens on the way; what the number and the text mean is the owner's matter.
struct TimelineEvent {
  float time = 0;  // seconds from the start
  int number = 0;
  std::string text;
};

// How long an animation lasts and what happens on the way. Features act on these events, so each of them states them in
// code: without an asset the timeline runs all the same.
struct Timeline {
  float length = 1;
  std::vector<TimelineEvent> events;
  bool loop = false;
};

// Runs through a timeline. Each event is told once a pass, in order; whoever is told may stop this playhead or start it
// anew, then nothing more of the old run is told.
class Playhead {
 public:
  void start(Timeline timeline, float at = 0);  // events before `at` are left out
  void stop();
  void rewind();  // back to the start, playing or not
  // `passed` is called at the end of each pass.
  void advance(float seconds, const std::function<void(const TimelineEvent&)>& happened,
               const std::function<void()>& passed = {});

  bool playing() const { return playing_; }
  float time() const { return float(time_); }  // within this pass
  float length() const { return timeline_->length; }
  bool loops() const { return timeline_->loop; }
  int passes() const { return passes_; }  // finished ones
  float progress() const;                 // 0 to 1 within the pass; an ended one stays at 1

 private:
  std::shared_ptr<const Timeline> timeline_ = std::make_shared<Timeline>();
  double time_ = 0;
  size_t next_ = 0;
  int passes_ = 0, run_ = 0;
  bool playing_ = false;
};
