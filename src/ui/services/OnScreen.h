#pragma once
#include "engine/scene/SceneObject.h"
#include "ui/framework/UIManager.h"

// A service that stands on a layer of the screen for the whole run. Made when first needed; none before there are
// screens.
template <class Service>
Service* onScreen(enum_SortingLayer layer) {
  static Ref<Service>& one = *new Ref<Service>;
  if (one) return one.get();
  if (UIManager::UIParent.size() <= size_t(layer) || !UIManager::UIParent[size_t(layer)]) return nullptr;
  SceneObject& object =
      SceneObject::create(readableTypeName(typeid(Service)), UIManager::UIParent[size_t(layer)].get());
  object.stretch();
  one = object.add<Service>();
  return one.get();
}
