// Equipment that was thrown away or broke comes back for a coupon.
#include <ranges>

#include "data/items/ItemEnums.h"
#include "net/packets/Events.h"
#include "sandbox/game/Goods.h"

namespace sandbox {
namespace {
enum Coupon { ForEquipment, ForAccessories };
enum List { Weapons, Armour, Accessories };
constexpr int firstCoupon = 711, nothingThere = 582, lastPage = 584;

List listOf(const Item& item) {
  const int place = itemKind(item.index)->place;
  return place == 4 ? Weapons : place < 6 ? Armour : Accessories;
}
struct Choice {
  List list = Weapons;
  int coupon = firstCoupon;
};

const OnRequest choose(+[](Player& player, const CP_USE_CS_COUPON& asked) {
  Character& me = player.me();
  Choice& choice = me.own.of<Choice>();
  const int coupon = firstCoupon + asked._i32Type;
  const Item* fitting = nullptr;
  for (const Item& item : me.lost)
    if ((listOf(item) == Accessories) == (asked._i32Type == ForAccessories)) fitting = &item;
  const int result = asked._i32Type > ForAccessories || !fitting ? nothingThere : !count(me, coupon) ? NotEnough : Fine;
  if (!result) choice = {listOf(*fitting), coupon};
  player.send(SP_USE_CS_COUPON{._i32Result = result, ._i32Type = choice.list});
});
const OnRequest page(+[](Player& player, const CP_CONTROL_CS_COUPON_PAGE& asked) {
  constexpr int all = -1, length = 50;
  const Character& me = player.me();
  const List list = player.me().own.of<Choice>().list;
  const int before = asked._i32Page * length;
  SP_CONTROL_CS_COUPON_PAGE answer;
  int place = 0;
  for (const Item& item : std::views::reverse(me.lost)) {
    const bool fits = asked._i32DType != all ? itemKind(item.index)->detail == asked._i32DType
                                             : (listOf(item) == Accessories) == (list == Accessories);
    if (!fits) continue;
    const int onPage = place++ - before;
    if (onPage >= 0 && onPage < length) answer._List_CSItem[size_t(onPage)] = packed(item);
  }
  answer._i32Result = place <= before ? nothingThere : place <= before + length ? lastPage : Fine;
  player.send(answer);
});
const OnRequest restore(+[](Player& player, const CP_RESTORE_CS_ITEM& asked) {
  Character& me = player.me();
  const Item* const item = owned(me.lost, asked._ui64Unique);
  const int result = !item                                          ? NotYours
                     : int(me.bag.size()) >= me.bagSlots            ? NoRoom
                     : !lose(player, me.own.of<Choice>().coupon, 1) ? NotEnough
                                                                    : Fine;
  player.send(SP_RESTORE_CS_ITEM{._i32Result = result});
  if (result) return;
  me.bag.push_back(*item);
  tellItem(player, me.bag.back());
  std::erase_if(me.lost, [&](const Item& one) { return one.unique == asked._ui64Unique; });
});
}  // namespace
}  // namespace sandbox
