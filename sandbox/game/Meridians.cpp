// The meridians, as far as a coupon opens a page of them.
#include "net/packets/Awakening.h"
#include "sandbox/game/Goods.h"

namespace sandbox {
namespace {
void tellPages(Player& player) { player.send(player.me().own.of<SP_GYEONGMAEK_LIST>()); }
const OnEntry atEntry(&tellPages);
const OnRequest list(+[](Player& player, const CP_GYEONGMAEK_LIST&) { tellPages(player); });

const OnRequest open(+[](Player& player, const CP_GYEONGMAEK& asked) {
  constexpr int wholePage = 100, coupon = 716, subGroups = 3;
  constexpr uint32_t allNodes = 0xFFFFF, oneAttempt = 1 << 20;
  auto& pages = player.me().own.of<SP_GYEONGMAEK_LIST>()._i32GyeongMaekList;
  const size_t page = size_t(asked._i32Group * subGroups + asked._i32SubGroup);
  if (asked._i32Type == wholePage && page < pages.size() && lose(player, coupon, 1))
    pages[page] |= allNodes | oneAttempt;
  tellPages(player);
});
}  // namespace
}  // namespace sandbox
