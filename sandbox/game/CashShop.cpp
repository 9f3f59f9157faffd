// The shop for diamonds, silver and mileage, and the locker that it delivers to.
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "net/packets/Shops.h"
#include "sandbox/game/Goods.h"

namespace sandbox {
namespace {
struct Orders {
  std::map<int, int> bought;
  std::vector<CashShopLocker> locker;
};
Orders& ordersOf(Player& player) { return player.me().own.of<Orders>(); }

// Its kinds of prices as traders number them; there is nobody here to take real money.
int priceKind(const SampleRow& product) {
  switch (product.number("priceType")) {
    case 0: return 0;
    case 1:
    case 2: return 2;
    case 3: return 1;
    case 7: return 7;
  }
  return -1;
}
int refusal(Player& player, int index, int count) {
  const SampleRow* const product = row("CashStoreInfo", index);
  if (!product || count < 1 || priceKind(*product) < 0) return NotSold;
  const int limit = product->number("limitCount"), before = product->number("conditionValue");
  const auto& bought = ordersOf(player).bought;
  const auto times = [&](int which) { return bought.count(which) ? bought.at(which) : 0; };
  constexpr int stepUp = 5;
  if (limit && times(index) + count > limit) return 377;
  if (product->number("condition") == stepUp && !times(before)) return 378;
  const int64_t price = int64_t(product->number("pricePlay")) * count;
  return held(player.me(), priceKind(*product)) < price ? NoMoney : Fine;
}

// Everything of a product at once, or nothing.
bool deliver(Player& player, const SampleRow& product) {
  std::vector<std::pair<int, int>> goods;
  for (int i = 1; i <= 10; ++i)
    if (const int item = product.number(fmt::format("item{}", i)); itemKind(item))
      goods.emplace_back(item, std::max(1, product.number(fmt::format("count{}", i))));
  for (const auto& [item, count] : goods)
    if (!hasRoom(player.me(), item, count)) return false;
  for (const auto& [item, count] : goods) give(player, item, count);
  return true;
}

const OnRequest state(+[](Player& player, const CP_CashShopInfo&) {
  const Orders& mine = ordersOf(player);
  SP_CashShopInfo info{.iMileage = player.me().mileage, .bLocker = !mine.locker.empty()};
  size_t place = 0;
  for (const auto& [product, count] : mine.bought)
    if (place < info.CashShopInfo_Limit.size()) info.CashShopInfo_Limit[place++] = {product, uint8_t(count)};
  player.send(info);
});
const OnRequest ask(+[](Player& player, const CP_Cash_Confirm& asked) {
  player.send(SP_Cash_Confirm{.Result = refusal(player, asked.CashShopID, 1)});
});
const OnRequest buy(+[](Player& player, const CP_BuyCashShop& asked) {
  Character& me = player.me();
  const int count = std::max(1, asked.iBuyCnt), why = refusal(player, asked.iCSIDX, count);
  if (!why) {
    const SampleRow& product = *row("CashStoreInfo", asked.iCSIDX);
    pay(player, priceKind(product), int64_t(product.number("pricePlay")) * count);
    Orders& mine = ordersOf(player);
    mine.bought[asked.iCSIDX] += count;
    for (int i = 0; i < count; ++i) mine.locker.push_back({player.world->nextUnique(), asked.iCSIDX});
  }
  player.send(SP_BuyCashShop{.iResult = why, .iMileage = me.mileage, .iLocker = !why, .iCSIDX = asked.iCSIDX});
});
const OnRequest locker(+[](Player& player, const CP_CashShopLockerList&) {
  SP_CashShopLockerList list;
  const auto& mine = ordersOf(player).locker;
  std::copy_n(mine.begin(), std::min(mine.size(), list.cashShopLocker.size()), list.cashShopLocker.begin());
  player.send(list);
});
const OnRequest takeOut(+[](Player& player, const CP_CashShopLockerOut& asked) {
  constexpr int one = 0;
  auto& mine = ordersOf(player).locker;
  size_t taken = 0;
  std::erase_if(mine, [&](const CashShopLocker& order) {
    const bool wanted = asked.iType != one || order.uLockerUnique == asked.uLockerUnique;
    const bool out = wanted && deliver(player, *row("CashStoreInfo", order.CSIDX));
    taken += out;
    return out;
  });
  player.send(SP_CashShopLockerOut{.iResult = taken ? Fine : NoRoom});
});
}  // namespace
}  // namespace sandbox
