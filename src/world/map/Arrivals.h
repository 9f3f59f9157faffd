#pragma once
#include "engine/scene/Component.h"

class WaitAndFadeInOut_CanvasGroup;

// When the player's character comes onto the map, camera and map follow him;
// whoever enters another part of it reads its name for a moment.
class Arrivals : public Component {
 public:
  void onAttached() override;

 private:
  void showName();
  Ref<WaitAndFadeInOut_CanvasGroup> banner_;
};
