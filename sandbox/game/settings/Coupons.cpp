// Coupon codes bring gifts by mail, newcomers are told one of them; and so does a review in the store, once.
#include "net/packets/Events.h"
#include "net/packets/Settings.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/mail/Mail.h"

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

struct Review {
  bool thanked = false;
};
const OnEntry mayReview(+[](Player& player) {
  player.send(SP_CHECK_REVIEW_REWARD{._i32RewardResult = player.me().own.of<Review>().thanked});
});
const OnRequest reviewed(+[](Player& player, const CP_REVIEW_REWARD&) {
  constexpr int pouch = 703;
  if (!std::exchange(player.me().own.of<Review>().thanked, true))
    sendGift(*player.world, player.me(), "후기", "남겨 주신 후기, 고맙습니다.", pouch, 1);
  player.send(SP_REVIEW_REWARD{});
});
}  // namespace
}  // namespace sandbox
