#include "sandbox/game/Limits.h"

#include "sandbox/game/Allowances.h"
#include "sandbox/game/Rows.h"

namespace sandbox {
std::array<bool, 3> over(uint32_t day, uint32_t today) {
  using namespace std::chrono;
  const auto month = [](uint32_t one) {
    const year_month_day date{sys_days(days(one))};
    return date.year() / date.month();
  };
  if (day == 0) return {};
  return {day != today, weekOf(day) != weekOf(today), month(day) != month(today)};
}

std::map<int, int>& Bought::today(const Player& player, const char* table, const char* period) {
  const uint32_t now = player.world->time.stamp() / aDay;
  const auto ended = over(std::exchange(day, now), now);
  std::erase_if(times, [&](const auto& one) {
    const int limited = row(table, one.first)->number(period);
    return limited && ended.at(size_t(3 - limited));
  });
  return times;
}
}  // namespace sandbox
