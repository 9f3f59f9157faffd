#pragma once
#include "engine/scene/SceneObject.h"

// Keeps a panel's proportion when the screen's changes.
class WindowSizeController : public Component {
 public:
  Ref<SceneObject> _MainRectTr;  // whose size decides

  void SetSize(float vec_x, float vec_y, float vec_z);  // the panel's place on a screen of 16 to 9
  void onStarted() override;
  void onFrame() override;

 private:
  void SizeChange();
  Vec3 _OldVec;
  Vec2 lastResolution;
};
