#pragma once
#include "engine/scene/Component.h"

class WaitAndFadeInOut_CanvasGroup;

// When the player's character comes onto the map, camera and map follow him;
// whoever enters another part of it reads its name for a moment.
class Arrivals : public Component {
 public:
  void onAttached() override;
  void onDestroyed() override;

 private:
  void showName();
  int entered_ = 0, moved_ = 0, part_ = 0;  // listeners
  Ref<WaitAndFadeInOut_CanvasGroup> banner_;
};
