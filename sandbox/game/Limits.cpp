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

namespace {
struct Purchases {
  struct Product {
    int times = 0;
    uint32_t day = 0;  // of which they tell
  };
  std::map<std::pair<std::string, int>, Product> products;  // by shop
};
}  // namespace

int& timesBought(Player& player, const Shop& shop, int product) {
  constexpr int account = 1;
  const SampleRow& its = *row(shop.table, product);
  Belongings& whose = its.number(shop.whose) == account ? player.account->own : player.me().own;
  auto& [times, day] = whose.of<Purchases>().products[{shop.table, product}];
  const uint32_t today = player.world->time.stamp() / aDay;
  const int period = its.number(shop.period);
  if (const auto ended = over(std::exchange(day, today), today); period && ended.at(size_t(3 - period))) times = 0;
  return times;
}
}  // namespace sandbox
