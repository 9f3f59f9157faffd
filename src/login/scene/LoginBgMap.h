#pragma once
#include "engine/scene/Component.h"

// An older scene behind the title, for content that brings a world of its own: the camera flies over it once, with the
// animation beside this component, and rests at its end from then on. "AnimationTarget" and "EndTarget" below it are
// what it looks at.
class LoginBgMap : public Component {
 public:
  std::string _LoginBGMSound, _SecondBGMSound;  // during the flight, and afterwards

  float GameStart(bool IsFirst);  // seconds until the flight is over; 0: there is none
  void onStarted() override;
  void onEnabled() override;

 private:
  void look(const char* target, const std::string& music);
  bool flown_ = false;
};
