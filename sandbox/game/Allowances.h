#pragma once
#include "sandbox/game/Player.h"

// What each day or week allows him. Days begin at five in the morning, in Korea; weeks on Monday.
namespace sandbox {

inline uint32_t today(const World& world) {
  constexpr uint32_t hour = 60 * 60, aDay = 24 * hour, begins = 20 * hour;
  return (world.time.stamp() + aDay - begins) / aDay;
}
inline uint32_t weekOf(uint32_t day) { return (day + 3) / 7; }
template <class Allowed>
Allowed& allowed(Player& player, uint32_t now) {
  struct Known {
    uint32_t since = 0;
    Allowed its;
  };
  Known& known = player.me().own.of<Known>();
  if (known.since != now) known = {now, {}};
  return known.its;
}
template <class Allowed>
Allowed& ofToday(Player& player) {
  return allowed<Allowed>(player, today(*player.world));
}
template <class Allowed>
Allowed& ofThisWeek(Player& player) {
  return allowed<Allowed>(player, weekOf(today(*player.world)));
}

}  // namespace sandbox
