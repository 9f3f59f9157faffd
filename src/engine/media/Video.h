#pragma once
#include <string>

#include "engine/base/Listeners.h"
#include "engine/media/Timeline.h"
#include "engine/scene/Component.h"

// A film. It has to be prepared before it can play, which takes until the next frame; play() does it by itself.
class Video : public Component {
 public:
  std::string clip;  // the film's name
  float length = 3;  // seconds; of the film, or as long as it counts as playing when there is none
  bool loop = false;
  float volume = 1;  // 0 to 1
  bool playsWhenShown = false;

  void prepare();
  bool prepared() const { return state_ == Ready; }
  void play();  // from where it is; from the start when it had ended
  void stop();  // what is prepared is let go
  bool playing() const { return prepared() && wanted_; }
  void seek(float seconds);

  Listeners<> readied, ended;  // ended: each time it reaches its end, loops too

  void advance(float seconds);
  void onAnimate(float seconds) override { advance(seconds); }
  void onEnabled() override;
  void onDisabled() override { stop(); }
  void onCopied(const Component& original) override;

 private:
  enum { Idle, Preparing, Ready } state_ = Idle;
  bool wanted_ = false;
  Playhead head_;
};
