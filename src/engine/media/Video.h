#pragma once
#include <deque>
#include <string>

#include "engine/base/Listeners.h"
#include "engine/media/Film.h"
#include "engine/media/Timeline.h"
#include "engine/scene/Component.h"

// A film, shown by the control of its object. It has to be prepared before it can play, which takes until one of the
// next frames; play() does it by itself. What comes too late is left out: a film never slows down.
class Video : public Component {
 public:
  ~Video() override;

  std::string clip;  // the film's name, see Films
  float length = 3;  // seconds; of the film, or as long as it counts as playing when there is none
  bool loop = false;
  float volume = 1;  // 0 to 1
  bool playsWhenShown = false;

  void prepare();
  bool prepared() const { return state_ == Ready; }
  void play();  // from where it is; from the start when it had ended
  void stop();  // back to its start, and what is prepared is let go
  bool playing() const { return prepared() && wanted_; }
  bool underway() const { return wanted_; }  // from play() to its end: also while it is still being prepared

  // `ended`: each time it reaches its end, loops too, and when its file proves to be damaged.
  Listeners<> readied, ended;

  void advance(float seconds);
  void onAnimate(float seconds) override { advance(seconds); }
  void onEnabled() override;
  void onDisabled() override { stop(); }
  void onCopied(const Component& original) override;

 private:
  struct Reel;
  void begin();
  void showAt(double now);
  void readOn(double now);
  void take();

  enum { Idle, Preparing, Ready } state_ = Idle;
  bool wanted_ = false;
  Playhead head_;
  std::shared_ptr<Reel> reel_;  // none without a film
  bool reading_ = false, readAll_ = false;
  std::deque<FilmReader::Shot> ahead_;  // pictures that wait for their time
  int voice_ = 0;
  float heard_ = 0;  // how loud
};
