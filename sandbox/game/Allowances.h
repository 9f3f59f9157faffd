#pragma once
#include "sandbox/game/Player.h"

// What each day or week allows him. Days begin at five in the morning, in Korea; weeks on Monday.
namespace sandbox {

constexpr uint32_t aDay = 24 * 60 * 60;
inline uint32_t dayTime(const World& world) {
  constexpr uint32_t begins = 20 * 60 * 60;
  return world.time.stamp() + aDay - begins;
}
inline uint32_t today(const World& world) { return dayTime(world) / aDay; }
inline double sinceDawn(const World& world) { return dayTime(world) % aDay; }
inline uint32_t weekOf(uint32_t day) { return (day + 3) / 7; }
inline uint32_t mondayOf(uint32_t day) { return weekOf(day) * 7 - 3; }  // on which its week began
inline double weekLeft(const World& world) { return (mondayOf(today(world)) + 7) * aDay - dayTime(world); }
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
