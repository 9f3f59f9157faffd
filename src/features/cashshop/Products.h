#pragma once
#include "data/CostType.h"
#include "data/shop/TextData_CashShop.h"
#include "engine/base/State.h"
#include "engine/draw/Sprites.h"
#include "net/packets/Shops.h"

// What the cash shop's products cost now, and who can have how many of them. All that shows, bounds or checks a
// purchase reads these, so that it never disagrees with itself.
namespace cashshop {
using Product = _TextData_CashShop;
const Product* productOf(int index);  // none: it isn't sold here

bool isDraw(const Product& product);      // beasts, transformations, tablets, stones
bool isTransfer(const Product& product);  // to another server
bool isForMoney(const Product& product);  // the device's own store takes it
std::chrono::sys_days today();            // in Korea, where limits begin anew at midnight
struct Payment {
  int number = 0;                      // which of his purchases of the product that will be
  std::chrono::sys_days on = today();  // what came on an earlier day may not be counted any more
};
extern State<std::multimap<int, Payment>> inStore;  // are being paid for there, or on their way since
enum_CostType paidIn(const Product& product);
Sprite priceSprite(const Product& product);
int64_t held(const Product& product);  // of what it is paid in

struct Discount {
  int percent = 0;
  uint32_t ends = 0;  // 0: who knows
};
Discount discountOf(const Product& product);  // of 0: none, or it is over
int64_t unitPrice(const Product& product);
bool saleIsOver(const Product& product);
void takeDiscounts(std::span<const CashShopInfo> discounts);  // as the server tells; of others none

struct Limit {
  int bought = 0, most = 0;
  std::string whose;  // "캐릭터 일일"
  bool reached() const { return bought >= most; }
  std::string text() const;  // "캐릭터 일일(1/3)"
};
std::optional<Limit> limitOf(const Product& product);  // none: as often as the player likes
constexpr int mostAtOnce = 100;
int mostToBuy(const Product& product);  // at least 1: the server has the last word

struct Condition {   // what the player lacks
  std::string text;  // none: nothing
  bool locks = false;
};
Condition conditionOf(const Product& product);
}  // namespace cashshop
