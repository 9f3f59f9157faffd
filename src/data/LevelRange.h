#pragma once
#include "engine/Precompiled.h"

// The lowest and the highest level that a table knows of each thing.
inline void keepLowest(OrderedMap<int, int>& lowest, int key, int level) {
  if (!lowest.add(key, level)) lowest.at(key) = std::min(lowest.at(key), level);
}
inline void keepHighest(OrderedMap<int, int>& highest, int key, int level) {
  if (!highest.add(key, level)) highest.at(key) = std::max(highest.at(key), level);
}
