// An item's options change into others of its kind and grade.
#include "data/items/ItemEnums.h"
#include "net/packets/ItemUpgrade.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
// By the shares that the client tells the player.
int drawn(World& world, const SampleRow& item) {
  std::vector<const SampleRow*> all;
  int sum = 0;
  for (const SampleRow& one : rowsOf("ItemCreationInfo"))
    if (one.number("detailType") == item.number("detailType") && one.number("grade") == item.number("grade")) {
      all.push_back(&one);
      sum += one.number("percent");
    }
  int left = sum > 0 ? world.between(0, sum - 1) : 0;
  for (const SampleRow* const one : all)
    if ((left -= one->number("percent")) < 0) return one->number("number");
  return 0;
}

const OnRequest change(+[](Player& player, const CP_StatChange_Result& asked) {
  constexpr int prices = int(Item_Option::ITO_OptionTrade);
  Character& me = player.me();
  const Item* const item = ownedByHalf(me, asked.ui32_ItemUnique);
  const Item* const stone = ownedByHalf(me, asked.ui32_MaterialUnique);
  const ItemKind* const its = item ? itemKind(item->index) : nullptr;
  const ItemKind* const material = stone ? itemKind(stone->index) : nullptr;
  std::set<int> locked;
  for (const int place : asked.i32LockArray)
    if (place >= 0) locked.insert(place);
  SP_StatChange_Result answer{.ui32_ItemUnique = item ? item->unique : asked.ui32_ItemUnique,
                              .ui32_MaterialUnique = stone ? stone->unique : asked.ui32_MaterialUnique};
  constexpr int forAll = 7;
  const bool locks = material && (material->special % 2 == 0 || material->special == forAll);
  answer.i32_Result =
      !its || its->use != 0 || !material || ItemDetailType(material->detail) != ItemDetailType::StatChange ? NotYours
      : item->locked || stone->locked || (!locks && !locked.empty())                                       ? Locked
      : !pay(player, 0, material->stat(prices, int(locked.size())))                                        ? NotEnough
                                                                                                           : Fine;
  if (answer.i32_Result) return player.send(answer);

  Item& changed = *owned(me.bag, item->unique);
  for (int place = 0; place < int(changed.options.size()); ++place) {
    if (!locked.count(place))
      changed.options[size_t(place)] = uint8_t(drawn(*player.world, *row("ItemInfo", changed.index)));
    answer.iStatIndex[0] |= uint32_t(changed.options[size_t(place)]) << 8 * place;
  }
  lose(player, stone->unique, 1);
  player.send(answer);
  if (isWorn(me, answer.ui32_ItemUnique)) tellStats(player);
});
const OnRequest choose(+[](Player& player, const CP_StatChange_Choice& asked) {  // there is nothing to choose from
  player.send(SP_StatChange_Choice{.i32_Result = NotNow, .ui32_ItemUnique = asked.ui32_ItemUnique});
});

// Enough for a first try.
const OnEntry first(
    +[](Player& player) {
      Character& me = player.me();
      constexpr int plain = 504, locking = 512;
      for (const int stone : {plain, locking}) stow(*player.world, me, stone, 5);
    },
    OnEntry::Newcomer);
}  // namespace
}  // namespace sandbox
