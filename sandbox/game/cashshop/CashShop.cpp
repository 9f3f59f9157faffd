// The shop for diamonds, coins and mileage, and the locker that it delivers to.
#include "net/packets/Session.h"
#include "net/packets/Shops.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Limits.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
constexpr Shop shop{"CashStoreInfo", "limitCost", "limitTime"};
struct Orders {
  std::vector<CashShopLocker> locker;
};
Orders& ordersOf(Player& player) { return player.me().own.of<Orders>(); }

// Its kinds of prices as traders number them; real money is the device's store's.
int priceKind(const SampleRow& product) {
  switch (product.number("priceType")) {
    case 0: return 0;
    case 1:
    case 2: return 2;
    case 7: return 7;
  }
  return -1;
}
// One product is reduced, until the operator has been open for two days.
constexpr int reduced = 2, percentOff = 20;
constexpr double saleEnds = 2 * 24 * 3600;
int64_t price(const Player& player, const SampleRow& product, int count) {
  const bool isReduced = product.number("index") == reduced && player.world->time.now() < saleEnds;
  const int percent = isReduced ? 100 - percentOff : 100;
  return int64_t(product.number("pricePlay")) * percent / 100 * count;
}

// A character may be taken to another server, when nothing ties him to his own.
bool isTransfer(const SampleRow& product) {
  constexpr int tab = 8;
  return product.number("tab") == tab;
}
uint32_t ties(Player& player) {  // as the shop's list of conditions numbers them
  const bool all[] = {guildOf(player) != nullptr, together(*player.world, player.character, player.character),
                      offersGoods(player), waitingMail(player) != 0};
  uint32_t his = 0;
  for (size_t i = 0; i < std::size(all); ++i) his |= uint32_t(all[i]) << i;
  return his;
}
uint32_t freePlaces(Player& player, int server) {
  constexpr int most = 15;
  return uint32_t(std::clamp(player.account->slots - int(player.account->characters[server].size()), 0, most));
}
void move(Player& player, int server) {
  auto &from = player.characters(), &to = player.account->characters[server];
  const auto his = std::ranges::find(from, player.character, &Character::unique);
  if (&from == &to || his == from.end()) return;
  loseFriends(*player.world, *his);
  to.push_back(std::move(*his));
  from.erase(his);
  player.account->inWorld = 0;  // a line that breaks now doesn't lead him back here
}

enum { SaleEnded = 377, FirstStepFirst = 378, TooOften = 379, WrongLevel = 380 };
int refusal(Player& player, int index, int count) {
  const SampleRow* const product = row("CashStoreInfo", index);
  if (!product || count < 1) return NotSold;
  const int limit = product->number("limitCount"), needed = product->number("conditionValue");
  enum { Level = 1, StepUp = 5 };
  const int condition = product->number("condition");
  const auto end = std::strtoul(product->text("saleEnd").c_str(), nullptr, 10);
  if (end && end <= player.world->time.stamp()) return SaleEnded;
  if (limit && timesBought(player, index) + count > limit) return TooOften;
  if (condition == StepUp && !timesBought(player, needed)) return FirstStepFirst;
  if (condition == Level && player.me().level < needed) return WrongLevel;
  if (isTransfer(*product) && (ties(player) || !freePlaces(player, product->number("item1")))) return NotNow;
  const int kind = priceKind(*product);
  return kind >= 0 && held(player.me(), kind) < price(player, *product, count) ? NoMoney : Fine;
}

bool isDraw(const SampleRow& product) {  // its boxes are opened at once
  const int goods = product.number("goodsType");
  return goods >= 1 && goods <= 4;
}

// Everything of a product at once, or nothing.
bool deliver(Player& player, const SampleRow& product, int times = 1) {
  std::vector<Pile> goods;
  for (int i = 1; i <= 10; ++i)
    if (const int item = product.number(fmt::format("item{}", i)); itemKind(item))
      goods.push_back({item, std::max(1, product.number(fmt::format("count{}", i))) * times});
  return give(player, goods);
}
void payOut(Player& player, const SampleRow& product, int count) {
  Character& me = player.me();
  me.rubies += product.number("dia") * count;
  me.silver += product.number("silver") * count;
  me.mileage += product.number("mileage") * count;
  for (const int kind : {1, 2, 7}) pay(player, kind, 0);  // tells what there is now
  if (const int coins = product.number("coin")) earn(player, int64_t(coins) * count);
}

const OnRequest state(+[](Player& player, const CP_CashShopInfo&) {
  SP_CashShopInfo info{.iMileage = player.me().mileage, .bLocker = !ordersOf(player).locker.empty()};
  const Timetable& time = player.world->time;
  info.CashShopInfo_Sale[0] = {reduced, percentOff, time.stamp(saleEnds - time.now())};
  size_t place = 0;
  for (const SampleRow& product : rowsOf("CashStoreInfo"))
    if (const int index = product.number("index"), count = timesBought(player, index);
        count && place < info.CashShopInfo_Limit.size())
      info.CashShopInfo_Limit[place++] = {index, uint8_t(count)};
  player.send(info);
});
const OnRequest ask(+[](Player& player, const CP_Cash_Confirm& asked) {
  const int why = refusal(player, asked.CashShopID, 1);
  const bool known = why == SaleEnded || why == TooOften || why == WrongLevel;  // the purchase tells of all else
  player.send(SP_Cash_Confirm{.Result = known ? why : Fine});
});
int sell(Player& player, int index, int count, bool isPaid) {
  int why = refusal(player, index, count);
  const SampleRow* const product = row("CashStoreInfo", index);
  if (!why && priceKind(*product) < 0 && !isPaid) why = NotSold;
  const bool draws = product && isDraw(*product), stored = product && !draws && product->number("storage");
  if (!why && !stored && !draws && !deliver(player, *product, count)) why = NoRoom;
  if (!why) {
    if (isPaid)
      player.account->paid += product->number("pricePlay") * count;
    else
      pay(player, priceKind(*product), price(player, *product, count));
    payOut(player, *product, count);
    timesBought(player, shop, index) += count;
    for (int i = 0; i < count && stored; ++i) ordersOf(player).locker.push_back({player.world->nextUnique(), index});
  }
  player.send(
      SP_BuyCashShop{.iResult = why, .iMileage = player.me().mileage, .iLocker = !why && stored, .iCSIDX = index});
  if (const ItemKind* const box = !why && draws ? itemKind(product->number("item1")) : nullptr)
    sendDraw(player, kindOfGroup(box->special), box->special, product->number("count1"), index);
  if (!why && isTransfer(*product)) move(player, product->number("item1"));  // his client signs in again
  return why;
}
const OnRequest buy(+[](Player& player, const CP_BuyCashShop& asked) {
  sell(player, asked.iCSIDX, std::max(1, asked.iBuyCnt), false);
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

// Is there another server to go to?
const OnRequest transfers(+[](Player& player, const CP_Request_StoreInfo&) {
  player.send(SP_Reply_StoreInfo{.iReplyStoreInfo = player.world->channels.size() > 1});
});
const OnRequest servers(+[](Player& player, const CP_ServerMoveInfo&) {
  constexpr int price = 500;
  SP_ServerMoveInfo info{.dwServerMoveFlag = player.me().rubies < price ? ~0u : 0, .dwMoveFlag = ties(player)};
  size_t place = 0;
  for (const Channel& one : player.world->channels)
    if (one.number != player.channel)
      info.dwServerInfo[place++] = uint32_t(one.number) << 4 | freePlaces(player, one.number);
  player.send(info);
});
}  // namespace

int deliverPaid(Player& player, int product) { return sell(player, product, 1, true); }
int timesBought(Player& player, int product) { return timesBought(player, shop, product); }
}  // namespace sandbox
