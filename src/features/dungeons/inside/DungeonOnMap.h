#pragma once
#include <string>
#include <vector>

#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "startup/definitions/MapInfo.h"

// Each kind of map where the player stays for a while answers for itself: what its clocks run to, and how he leaves.
namespace dungeons {
struct Clock {
  std::string label;
  uint32_t left = 0;  // seconds; 0: it is over, or nobody knows
  bool urgent = false;
};
struct OnMap {
  enum_MapType map;
  Enum_DungeonType kind;
  std::vector<Clock> (*clocks)();
  std::string (*question)();  // before leaving
  void (*leave)();
  bool (*here)() = nullptr;       // where several kinds share a type of map
  const char* caption = nullptr;  // of the way out, where the open field's panel has it
};
const OnMap* here();  // none: he is in no dungeon
void knowWhetherInside();
void arrived();
void leave();  // asks first
void leaveNow();
}  // namespace dungeons
