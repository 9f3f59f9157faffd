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

// Results of several changes at once, until he has chosen one.
struct Offered {
  uint64_t item = 0, stone = 0;
  Array<uint32_t, 10> sets{};
};
uint32_t asSent(const std::array<uint8_t, 3>& options) { return options[0] | options[1] << 8 | options[2] << 16; }

const OnRequest change(+[](Player& player, const CP_StatChange_Result& asked) {
  constexpr int prices = int(Item_Option::ITO_OptionTrade), several = 5;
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
  const int times = std::clamp(asked.i32_Type - several, 1, int(answer.iStatIndex.size()));
  const bool locks = material && (material->special % 2 == 0 || material->special == forAll);
  answer.i32_Result =
      !its || its->use != 0 || !material || ItemDetailType(material->detail) != ItemDetailType::StatChange ? NotYours
      : !drawn(*player.world, *row("ItemInfo", item->index))                                               ? NotNow
      : item->locked || stone->locked || (!locks && !locked.empty())                                       ? Locked
      : stone->count < times || !pay(player, 0, material->stat(prices, int(locked.size())))                ? NotEnough
                                                                                                           : Fine;
  if (answer.i32_Result) return player.send(answer);

  Item& changed = *owned(me.bag, item->unique);
  for (int time = 0; time < times; ++time) {
    std::array<uint8_t, 3> options = changed.options;
    for (int place = 0; place < int(options.size()); ++place)
      if (!locked.count(place)) options[size_t(place)] = uint8_t(drawn(*player.world, *row("ItemInfo", changed.index)));
    answer.iStatIndex[size_t(time)] = asSent(options);
    if (asked.i32_Type <= several) changed.options = options;
  }
  if (asked.i32_Type > several) me.own.of<Offered>() = {changed.unique, stone->unique, answer.iStatIndex};
  lose(player, stone->unique, times);
  player.send(answer);
  if (isWorn(me, answer.ui32_ItemUnique)) tellStats(player);
});

const OnRequest choose(+[](Player& player, const CP_StatChange_Choice& asked) {
  constexpr int keeps = 1, first = 2;
  Character& me = player.me();
  Offered& offered = me.own.of<Offered>();
  Item* const item = uint32_t(offered.item) == asked.ui32_ItemUnique ? owned(me.bag, offered.item) : nullptr;
  const int set = asked.iType - first;
  const uint32_t options = set >= 0 && set < int(offered.sets.size()) ? offered.sets[size_t(set)] : 0;
  const bool can = item && (options || asked.iType == keeps);
  player.send(SP_StatChange_Choice{.i32_Result = can ? Fine : NotNow,
                                   .ui32_ItemUnique = item ? item->unique : asked.ui32_ItemUnique,
                                   .ui32_MaterialUnique = offered.stone});
  if (!can) return;
  if (options) item->options = {uint8_t(options), uint8_t(options >> 8), uint8_t(options >> 16)};
  offered = {};
  if (isWorn(me, item->unique)) tellStats(player);
});
// He lost his line before he had chosen.
const OnEntry still(+[](Player& player) {
  const Offered& offered = player.me().own.of<Offered>();
  if (owned(player.me().bag, offered.item))
    player.send(SP_StatChange_Result{
        .ui32_ItemUnique = offered.item, .ui32_MaterialUnique = offered.stone, .iStatIndex = offered.sets});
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
