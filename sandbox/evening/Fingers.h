#pragma once
#include "engine/draw/Input.h"
#include "sandbox/evening/Evening.h"

// What needs more than one finger, or a quicker one (Fingers.cpp).
namespace fingers {
void touch(int id, InputPhase phase, Vec2 place);  // the first one taps

// One more finger: it lies where it came down, until the habit ends.
class Another {
 public:
  Another(Evening& his, int id, Vec2 place);
  ~Another() { lift(); }
  Another(const Another&) = delete;
  Another& operator=(const Another&) = delete;
  void move(Vec2 to, double seconds);
  void lift();

 private:
  Evening& his_;
  int id_;
  Vec2 place_;
  bool isDown_ = true;
};

void steer(Evening& his);    // and fights meanwhile
void readMap(Evening& his);  // with two fingers
void fling(Evening& his);    // a list, and stops it
void scrollOverSliders(Evening& his);
void hurryThroughTalk(Evening& his);
void restOnTheRim(Evening& his);  // the ball of his thumb does, while he goes on
void payInStore(Evening& his);    // Purchases.cpp

bool canSteer(const Evening& his);
bool isSpokenTo(const Evening& his);
}  // namespace fingers
