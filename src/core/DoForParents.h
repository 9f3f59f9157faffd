#pragma once
#include "engine/scene/SceneObject.h"

// Calls `action` on each component of type T on the object's parents, the nearest first. Lists inside lists hand on
// their drags this way.
template <class T, class Action>
void DoForParents(const SceneObject& object, Action action) {
  for (const SceneObject* parent = object.parent(); parent; parent = parent->parent())
    for (const auto& component : parent->components())
      if (T* one = dynamic_cast<T*>(component.get())) action(*one);
}
