#include "sandbox/game/Limits.h"

#include "sandbox/game/Allowances.h"
#include "sandbox/game/Rows.h"

namespace sandbox {
namespace {
constexpr uint32_t aDay = 24 * 60 * 60;
}

int over(uint32_t day, uint32_t today) {
  const auto month = [](uint32_t one) {
    const std::time_t time = std::time_t(one) * aDay;
    return std::gmtime(&time)->tm_mon;
  };
  return day == 0 || day == today ? 0 : month(day) != month(today) ? 3 : weekOf(day) != weekOf(today) ? 2 : 1;
}

std::map<int, int>& Bought::today(const Player& player, const char* table, const char* period) {
  const uint32_t now = player.world->time.stamp() / aDay;
  const int ended = over(std::exchange(day, now), now);
  std::erase_if(times, [&](const auto& one) {
    const int limited = row(table, one.first)->number(period);
    return limited && limited + ended > 3;
  });
  return times;
}
}  // namespace sandbox
