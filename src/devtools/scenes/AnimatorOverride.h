#pragma once
#include "engine/media/AnimationController.h"

// Puts a new model's clips in the place of those that the shared animations play, all at once: most movements have one
// for each of the eight sides that a figure is seen from.
class SetAnimatorOverride : public Component {
 public:
  Ref<AnimationController> _OverrideController;
  std::vector<Timeline> animationClips;  // in the order of the names; those that are missing leave the old ones
  void Override();

 protected:
  struct Movement {
    const char* name;
    bool hasSides = true;
  };
  virtual std::vector<Movement> movements() const;  // of players' characters
};
class SetAnimatorOverride_NPC : public SetAnimatorOverride {
  std::vector<Movement> movements() const override;
};
class SetAnimatorOverride_Pet : public SetAnimatorOverride {
  std::vector<Movement> movements() const override;
};
