#include "sandbox/game/Timetable.h"

#include "engine/base/Failure.h"

void sandbox::Timetable::advance(double seconds) {
  const double end = now_ + seconds;
  while (!calls_.empty() && calls_.begin()->first <= end) {
    const auto next = calls_.extract(calls_.begin());
    now_ = next.key();
    guarded("the game server's timetable", next.mapped());
  }
  now_ = end;
}
void sandbox::Timetable::beginInTheMorning(std::time_t day) {
  constexpr std::time_t length = 24 * 60 * 60, morning = length / 8;
  start_ = day - day % length + morning;
  sleep(-now_);  // what passed until now depends on the machine
}
void sandbox::Timetable::sleep(double seconds) {
  now_ += seconds;
  for (auto& [at, call] : std::exchange(calls_, {})) calls_.emplace(at + seconds, std::move(call));
}
