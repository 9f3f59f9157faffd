#pragma once
#include <optional>
#include <string>
#include <vector>

#include "data/PlayerEnums.h"

// What the tables' answers depend on beyond their rows: the player's character, the maps, the screen. These live in
// rooms that stand on the tables, so they put themselves in here. Until then there is no character and no map, and
// nothing is shown.
struct MyCharacter {
  JOB_TYPE job = JOB_TYPE::COMMON;
  int level = 0;
  PCGrade_4725K grade = PCGrade_4725K::Null;
  PCPartisan_4725K partisan = PCPartisan_4725K::Neutrality;
  int exConvictCnt = 0;  // how often it was exiled
};

struct MapNames {
  std::string WorldMapName;
  int MapSize = 0;                     // tiles along the side of an inner map
  std::vector<std::string> innerMaps;  // their names, four to a column

  int innerMapNumber(int x, int y) const { return MapSize == 0 ? 0 : x / MapSize * 4 + y / MapSize; }
  std::string innerMapName(int number) const {
    return number >= 0 && size_t(number) < innerMaps.size() ? innerMaps[size_t(number)] : std::string();
  }
  std::string innerMapAt(int x, int y) const { return innerMapName(innerMapNumber(x, y)); }
};

namespace Surroundings {
extern std::optional<MyCharacter> (*myCharacter)();
extern std::optional<MapNames> (*map)(int index);
extern void (*setAlarm)(const std::string& text, bool bErrorType, float seconds, bool sound, bool big);
}  // namespace Surroundings
