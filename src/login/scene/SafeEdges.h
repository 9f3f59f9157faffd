#pragma once
#include <initializer_list>

#include "engine/base/Math.h"

class SceneObject;

// Keeps what stands at the edges of the screen clear of notches and rounded corners. Backgrounds reach below them.
class SafeEdges {
 public:
  void keepClear(SceneObject& screens, std::initializer_list<const SceneObject*> backgrounds);

 private:
  void move(SceneObject& screen, Vec2 low, Vec2 high) const;
  Vec2 low_{0, 0}, high_{1, 1};  // where the edges are, in parts of the screen
};
