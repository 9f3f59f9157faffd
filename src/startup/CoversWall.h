#pragma once
#include "engine/scene/SceneObject.h"

// A picture that fills its parent without being stretched: what is too much lies outside.
class CoversWall : public Component {
 public:
  float shape = 16 / 9.0f;      // width to height; 0: its picture's own
  bool beyondSafeArea = false;  // its parent ends there, the picture with the display
  void fit();
  void onEnabled() override { fit(); }
  void onLateFrame() override { fit(); }
};
