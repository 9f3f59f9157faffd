// Coupon codes bring gifts by mail. Newcomers are told one of them.
#include "net/packets/Events.h"
#include "sandbox/game/Mail.h"
#include "sandbox/game/Player.h"

namespace sandbox {
namespace {
enum Result { Taken = 0, NoSuchCode = 371, UsedBefore = 373 };
struct Gift {
  const char* code;
  int item, count;
};
constexpr Gift gifts[] = {{"TIGERDRUMMOONSKY", 501, 3}};
struct Coupons {
  std::set<std::string> used;
};

const OnRequest coupon(+[](Player& player, const CP_Coupon& asked) {
  std::string code = asked.strCoupon;
  for (char& letter : code) letter = char(std::toupper(uint8_t(letter)));
  Result result = NoSuchCode;
  for (const Gift& gift : gifts) {
    if (code != gift.code) continue;
    result = player.me().own.of<Coupons>().used.insert(code).second ? Taken : UsedBefore;
    if (result == Taken) sendGift(*player.world, player.me(), "쿠폰", "찾아 주셔서 고맙습니다.", gift.item, gift.count);
  }
  player.send(SP_Coupon{.iResult = result});
});
}  // namespace
}  // namespace sandbox
