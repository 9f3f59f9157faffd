#pragma once
#include <optional>
#include <string>

#include "data/PlayerEnums.h"

// What the tables' answers depend on beyond their rows: the player's character and the screen. Both live in rooms that
// stand on the tables, so those put themselves in here. Until then there is no character and nothing is shown.
struct MyCharacter {
  JOB_TYPE job = JOB_TYPE::COMMON;
  int level = 0;
  PCGrade_4725K grade = PCGrade_4725K::Null;
  PCPartisan_4725K partisan = PCPartisan_4725K::Neutrality;
  bool inMunpa = false;
};

namespace PlayerLink {
extern std::optional<MyCharacter> (*myCharacter)();
extern void (*setAlarm)(const std::string& text, bool bErrorType, float seconds, bool sound, bool big);
}  // namespace PlayerLink
