// Three pieces of equipment become a higher one.
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "net/packets/ItemUpgrade.h"
#include "sandbox/game/Goods.h"

namespace sandbox {
namespace {
constexpr int onlyItself = 6;  // from this grade on

bool fits(const SampleRow& recipe, const Item& item, bool main) {
  const ItemKind *wanted = itemKind(recipe.number("mainItem")), *its = itemKind(item.index);
  const int grade = row("ItemInfo", item.index)->number("grade"),
            wantedGrade = row("ItemInfo", wanted->index)->number("grade");
  if (main) return its == wanted;
  if (item.reinforcement < recipe.number("subItem")) return false;
  if (wantedGrade >= onlyItself) return its == wanted;
  return grade == wantedGrade &&
         TextData_TranscendenceItemInfo::CheckParts(ItemDetailType(wanted->detail), ItemDetailType(its->detail));
}

int refusal(Character& me, const SampleRow* recipe, const std::array<uint64_t, 3>& pieces) {
  if (!recipe || pieces[0] == pieces[1] || pieces[1] == pieces[2] || pieces[0] == pieces[2]) return NotNow;
  for (const uint64_t unique : pieces) {
    const Item* const item = owned(me.bag, unique);
    if (!item || !fits(*recipe, *item, unique == pieces[0])) return NotYours;
    if (item->locked || isWorn(me, unique)) return Locked;
  }
  if (me.money < recipe->number("money")) return NoMoney;
  return count(me, numbers(*recipe, "material")[0]) < numbers(*recipe, "materialCount")[0] ? NotEnough : Fine;
}

const OnRequest transcend(+[](Player& player, const CP_UPGRADE_ITEM& asked) {
  constexpr int failed = -1;
  Character& me = player.me();
  const SampleRow* const recipe = row("TranscendenceItemInfo", asked._i32SuccessIndex);
  const std::array pieces{uint64_t(asked._i64MainItemUnique), uint64_t(asked._i64SubItemUnique[0]),
                          uint64_t(asked._i64SubItemUnique[1])};
  SP_UPGRADE_ITEM answer{._i32Result = refusal(me, recipe, pieces),
                         ._i64MainItemUnique = asked._i64MainItemUnique,
                         ._i64SubItemUnique = asked._i64SubItemUnique};
  if (answer._i32Result) return player.send(answer);

  pay(player, 0, recipe->number("money"));
  lose(player, numbers(*recipe, "material")[0], numbers(*recipe, "materialCount")[0]);
  lose(player, pieces[1], 1);
  lose(player, pieces[2], 1);
  Item& main = *owned(me.bag, pieces[0]);
  if (player.world->between(1, 1'000'000) <= recipe->number("chance")) {
    const int reinforcement = main.reinforcement;
    lose(player, main.unique, 1);
    Item& made = *owned(me.bag, stow(*player.world, me, recipe->number("madeItem"), 1).back().unique);
    made.reinforcement = reinforcement;
    tellItem(player, made);
    answer._i64ResultItemUnique = int64_t(made.unique);
  } else {
    main.reinforcement = std::max(0, main.reinforcement - recipe->number("failDecrease"));
    tellItem(player, main, false);
    answer._i32Result = failed;
  }
  player.send(answer);
});

// Enough for a first try.
const OnEntry first(
    +[](Player& player) {
      Character& me = player.me();
      constexpr int weapons[] = {121, 122, 123, 124, 127}, iron = 601;
      for (int i = 0; i < 3; ++i) stow(*player.world, me, weapons[std::clamp(me.job, 1, 5) - 1], 1);
      stow(*player.world, me, iron, 10);
    },
    OnEntry::Newcomer);
}  // namespace
}  // namespace sandbox
