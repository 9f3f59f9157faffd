#pragma once
#include "engine/Precompiled.h"

// Small steps on the lists of what is new.
template <class T>
bool holds(const std::vector<T>& list, const std::type_identity_t<T>& value) {
  return std::find(list.begin(), list.end(), value) != list.end();
}
template <class T>
void addOnce(std::vector<T>& list, const std::type_identity_t<T>& value) {
  if (!holds(list, value)) list.push_back(value);
}
template <class T>
void removeAll(std::vector<T>& list, const std::vector<T>& gone) {
  std::erase_if(list, [&](const T& value) { return holds(gone, value); });
}
template <class Key, class T>
void dropEmpty(OrderedMap<Key, std::vector<T>>& groups) {
  groups.eraseIf([](const Key&, const std::vector<T>& list) { return list.empty(); });
}
