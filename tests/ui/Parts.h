#pragma once
#include "support/Client.h"

// What stands on the screen for a test, in its middle unless it says otherwise.
inline SceneObject& node(Vec2 size = {200, 60}, Vec2 at = {}, SceneObject* parent = nullptr) {
  SceneObject& made = SceneObject::create("Part", parent ? parent : UIManager::UIParent[1].get());
  made.setSize(size);
  made.placement.position = at;
  made.need<Control>();
  return made;
}
template <class T>
T& put(Vec2 at = {}) {  // as large as it wants to be
  SceneObject& made = SceneObject::create("Part", UIManager::UIParent[1].get());
  made.placement.position = at;
  T& view = made.add<T>();
  made.setSize(view.ownSize());
  return view;
}
