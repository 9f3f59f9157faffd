#pragma once
#include "engine/scene/SceneObject.h"

// The arrow before the player's feet. It stays level and turns to where he is to go. UIManager's operations place, aim
// and hide it (ui/services/DirectionArrows.h).
class DirectionArrow3D : public Component {
 public:
  void SetTarget(SceneObject* TargetTr);
  bool HasTarget() const { return bool(_TargetTr); }
  void onAttached() override;
  void onEnabled() override { SetTargetLook(); }
  void onFrame() override { SetTargetLook(); }

 private:
  void SetTargetLook();
  Ref<SceneObject> _TargetTr, tip_;
};

namespace GameMain {
DirectionArrow3D* Dir_Arrow();  // made when it is first asked for
}
