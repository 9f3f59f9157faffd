#pragma once
#include "engine/world/Camera.h"

// Flies over a map: W, A, S, D and the arrows lead ahead and aside; what is dragged over the map turns it.
class FlyingCamera : public Component {
 public:
  static constexpr bool movesCamera = true;
  void begin(Vec3 at);  // looks down from there, as the game does
  virtual void turn(Vec2 pixels);
  void onLateFrame() override;
  void onDestroyed() override;

 protected:
  static Vec3 asked();            // x: to the right, z: ahead; each 1, 0 or -1
  void fly(Vec3 velocity) const;  // never into the ground
};

// Climbs with Q and sinks with E. Shift makes it faster, Control slower; F stops it, and starts it again.
class ViraVuvuda_CameraMove : public FlyingCamera {
 public:
  float climbSpeed = 4, normalMoveSpeed = 10, slowMoveFactor = 0.25f, fastMoveFactor = 3;
  bool isActive = true;
  void turn(Vec2 pixels) override;
  void onFrame() override;
};

// Sinks with Q and climbs with E, stays level with Space, and gets faster and faster with Shift.
class CamMove : public FlyingCamera {
 public:
  float mainSpeed = 50, shiftAdd = 250, maxShift = 1000;
  void onFrame() override;

 private:
  float totalRun = 1;  // seconds with Shift
};
