// The smith: what becomes of items that are enchanted, reforged, worked on, or set with gems.
#include "sandbox/game/upgrade/Upgrades.h"

#include "data/items/ItemEnums.h"
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/ItemUpgrade.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
constexpr int charm = 503, coins = 0, protectedUpTo = 5, highest = 10, lowers = 7;

int gradeOf(const Item& item) { return row("ItemInfo", item.index)->number("grade"); }
const SampleRow* step(int group, int level, int grade) {
  for (const SampleRow& one : rowsOf("ItemEnchantInfo"))
    if (one.number("group") == group && one.number("level") == level && one.number("grade") == grade) return &one;
  return nullptr;
}

enum Result {
  GreatSuccess = -1,
  Success = 0,
  Kept = 107,
  Lowered = 108,
  Reset = 109,
  Destroyed = 110,
  Protected = 116
};
Result drawn(World& world, const SampleRow& chances) {
  int left = world.between(1, 10'000'000);
  constexpr std::pair<const char*, Result> all[] = {{"up", Success}, {"perfect", GreatSuccess},
                                                    {"keep", Kept},  {"fail", Lowered},
                                                    {"zero", Reset}, {"destroy", Destroyed}};
  for (const auto& [column, result] : all)
    if ((left -= chances.number(column)) <= 0) return result;
  return Kept;
}

// What he finds in his bag to try it all on.
const OnEntry workshop(
    +[](Player& player) {
      Character& me = player.me();
      const auto put = [&](int item, int count = 1) {
        return owned(me.bag, stow(*player.world, me, item, count).back().unique);
      };
      const int own = oneOf({101, 102, 103, 104, 107}, me.job - 1);  // the weapon of his job
      for (const auto& [item, level] : {std::pair{own, 1}, {own, 1}, {202, 2}, {203, 2}, {204, 5}, {241, 0}, {216, 0}})
        put(item)->reinforcement = level;
      Item& weapon = *put(own);
      weapon.reinforcement = highest;
      weapon.forged = 3;
      weapon.quality = 3;
      weapon.sockets = 3;
      for (const auto& [item, count] : {std::pair{501, 40},
                                        {502, 20},
                                        {charm, 5},
                                        {504, 5},
                                        {506, 40},
                                        {507, 5},
                                        {510, 5},
                                        {511, 5},
                                        {531, 9},
                                        {532, 9}})
        put(item, count);
    },
    OnEntry::Newcomer);
}  // namespace

void useUp(Character& who, uint64_t unique, int count) {
  Item* const item = owned(who.bag, unique);
  if (!item || (item->count -= count) > 0) return;
  for (Character::Worn& set : who.worn) std::replace(set.begin(), set.end(), unique, uint64_t(0));
  std::erase_if(who.bag, [&](const Item& one) { return one.unique == unique; });
}

Enchanted enchant(Player& player, uint64_t unique, uint64_t material, bool isProtected) {
  Character& me = player.me();
  Item *const item = owned(me.bag, unique), *const stone = owned(me.bag, material);
  if (!item || !stone || item->locked || stone->locked || itemKind(item->index)->use != 0) return {refusedEnchant};
  const int group = itemKind(stone->index)->special, level = item->reinforcement;
  const SampleRow* const chances = step(group, level + 1, gradeOf(*item));
  if (!chances || (group == lowers ? level == 0 : level >= highest)) return {refusedEnchant, level};
  if (isProtected && (level > protectedUpTo || count(me, charm) < 1)) return {refusedEnchant, level};
  if (!pay(player, coins, chances->number("cost"))) return {refusedEnchant, level};
  if (isProtected) lose(player, charm, 1);
  useUp(me, material);

  Item& its = *owned(me.bag, unique);
  Result result = drawn(*player.world, *chances);
  if (isProtected && result >= Lowered) result = result == Destroyed ? Reset : Kept;
  switch (result) {
    case GreatSuccess: its.reinforcement = std::min(level + 2, highest), result = Success; break;
    case Success: its.reinforcement += group == lowers ? -1 : 1; break;
    case Lowered: its.reinforcement = std::max(0, level - 1); break;
    case Reset: its.reinforcement = 0; break;
    case Destroyed:
      me.lost.push_back(its);
      useUp(me, unique);
      return {Destroyed};
    default: break;
  }
  if (result == Success) did(player, GoalType::Enchant, its.index);
  return {result, its.reinforcement};
}
int mayProtect(const Character& who, std::span<const uint64_t> items) {
  constexpr int cannot = 119;
  std::vector<Item> bag = who.bag;
  int wanted = 0;
  for (const uint64_t unique : items) {
    if (!unique) continue;
    const Item* const item = owned(bag, unique);
    if (!item || item->reinforcement > protectedUpTo) return cannot;
    ++wanted;
  }
  return wanted > 0 && count(who, charm) >= wanted ? Fine : cannot;
}

namespace {
const OnRequest onEnchant(+[](Player& player, const CP_ItemEnchant& asked) {
  const bool worn = isWorn(player.me(), asked.u64ItemUnique_Target);  // it may break
  const Enchanted outcome =
      enchant(player, asked.u64ItemUnique_Target, asked.u64ItemUnique_Material, asked.bProtected != 0);
  const bool isKept = asked.bProtected && outcome.result == Reset;  // by his charm: only this answer has a word for it
  player.send(SP_ItemEnchant{.iResult = isKept ? int(Protected) : outcome.result, .iDetail = outcome.level});
  if (worn) tellStats(player);
});
const OnRequest onProtection(+[](Player& player, const CP_ITEM_CHECK_PROTECTED& asked) {
  player.send(SP_ITEM_CHECK_PROTECTED{
      .i32Result = mayProtect(player.me(), {asked.u64ItemUniques.begin(), asked.u64ItemUniques.end()})});
});

// --- what always works, or is refused

const OnRequest onReforge(+[](Player& player, const CP_ITEM_REFORGE& asked) {
  Character& me = player.me();
  Item* const item = owned(me.bag, uint64_t(asked.i64EquipmentUnique));
  Item* const stone = owned(me.bag, uint64_t(asked.i64ConsumptionUnique));
  const SampleRow* rate = nullptr;
  for (const SampleRow& one : rowsOf("ItemreforgeRate"))
    if (item && one.number("grade") == gradeOf(*item) && one.number("step") == item->forged + 1) rate = &one;
  const int result = !rate || !stone || stone->index != rate->number("material") ? NotYours
                     : item->locked || stone->locked                             ? Locked
                     : item->forged >= item->reinforcement                       ? NotNow
                     : stone->count < rate->number("count")                      ? NotEnough
                     : !pay(player, coins, rate->number("cost"))                 ? NoMoney
                                                                                 : Fine;
  if (!result) ++item->forged;
  player.send(SP_ITEM_REFORGE{.i32Result = result, .i32Detail = item ? item->forged : 0});
  if (result) return;
  if (isWorn(me, item->unique)) tellStats(player);  // the bag moves when its last stone goes
  lose(player, stone->unique, rate->number("count"));
});

// Rings and gems: the client takes the stone off itself.
int refusal(const Item* item, const Item* stone, int first) {
  return !stone ? first : !item ? first + 1 : stone->locked ? first + 2 : item->locked ? first + 3 : Fine;
}
void improved(Player& player, const Item& item, uint64_t stone) {
  if (isWorn(player.me(), item.unique)) tellStats(player);
  useUp(player.me(), stone);
}
const OnRequest onRing(+[](Player& player, const CP_RING_ENCHANT& asked) {
  Character& me = player.me();
  Item* const item = owned(me.bag, uint64_t(asked.i64EquipmentUnique));
  Item* const stone = owned(me.bag, uint64_t(asked.i64ConsumptionUnique));
  std::vector<const SampleRow*> works;
  for (const SampleRow& one : rowsOf("RingWork"))
    if (stone && one.number("group") == itemKind(stone->index)->special) works.push_back(&one);
  constexpr int firstRefusal = 805, notThis = 809;
  int result = refusal(item, stone, firstRefusal);
  if (!result && (works.empty() || itemKind(item->index)->detail != int(ItemDetailType::TOSHI))) result = notThis;
  if (!result && !pay(player, coins, works[0]->number("cost"))) result = NoMoney;
  if (!result) {
    const SampleRow& work = *works[size_t(player.world->between(0, int(works.size()) - 1))];
    const int step = player.world->between(1, int(numbers(work, "values").size()));
    item->gems = uint32_t(work.number("index")) | uint32_t(step) << 8;
  }
  player.send(SP_RING_ENCHANT{._i32Result = result, ._stSaveInfo = item ? packed(*item) : ItemInfo_New{}});
  if (!result) improved(player, *item, stone->unique);
});
const OnRequest onGem(+[](Player& player, const CP_FIVE_ELEMENT_ENCHANT& asked) {
  Character& me = player.me();
  Item* const item = owned(me.bag, uint64_t(asked._i64Equipunique));
  Item* const stone = owned(me.bag, uint64_t(asked._i64Materialunique));
  const SampleRow* const gem = stone ? row("FiveElement", itemKind(stone->index)->special) : nullptr;
  constexpr int firstRefusal = 794, notThere = 798;
  const int place = asked._i32TargetPlace - 1;
  int result = refusal(item, stone, firstRefusal);
  if (!result && (!gem || place < 0 || place >= item->sockets)) result = notThere;
  if (!result && !pay(player, coins, gem->number("cost"))) result = NoMoney;
  if (!result) {
    const uint32_t set = uint32_t(gem->number("index")) | uint32_t(player.world->between(1, 5)) << 5;
    item->gems = (item->gems & ~(0x3FFu << 10 * place)) | set << 10 * place;
  }
  player.send(SP_FIVE_ELEMENT_ENCHANT{._i32Result = result, ._stSaveInfo = item ? packed(*item) : ItemInfo_New{}});
  if (!result) improved(player, *item, stone->unique);
});
const OnRequest onElement(+[](Player& player, const CP_ELEMENT_ENCHANT& asked) {
  const Item* const item = owned(player.me().bag, uint64_t(asked.i64EquipmentUnique));
  player.send(SP_ELEMENT_ENCHANT{._i32Result = NotNow, ._stSaveInfo = item ? packed(*item) : ItemInfo_New{}});
});

// Three gems of a grade give one of the next.
const OnRequest onCombine(+[](Player& player, const CP_FIVE_ELEMENTAL_COMBINE& asked) {
  Character& me = player.me();
  int pieces = 0, grade = 0, cost = 0;
  bool can = true;
  for (size_t i = 0; i < asked._i64Materialunique.size(); ++i) {
    if (!asked._i64Materialunique[i]) continue;
    const Item* const gem = owned(me.bag, uint64_t(asked._i64Materialunique[i]));
    const int count = asked._i32MaterialCount[i];
    can = can && gem && !gem->locked && count > 0 && count <= gem->count && (!grade || gradeOf(*gem) == grade);
    if (!can) break;
    grade = gradeOf(*gem);
    pieces += count;
    if (!cost) cost = row("FiveElement", itemKind(gem->index)->special)->number("cost");
  }
  std::vector<int> next;
  for (const SampleRow& gem : rowsOf("FiveElement"))
    if (row("ItemInfo", gem.number("item"))->number("grade") == grade + 1) next.push_back(gem.number("item"));
  const int won = pieces / 3;
  SP_FIVE_ELEMENTAL_COMBINE answer;
  answer._i32Result = !can || won < 1 || pieces % 3 || next.empty() ? NotNow
                      : !pay(player, coins, int64_t(cost) * won)    ? NoMoney
                                                                    : Fine;
  if (answer._i32Result) return player.send(answer);
  for (size_t i = 0; i < asked._i64Materialunique.size(); ++i)
    useUp(me, uint64_t(asked._i64Materialunique[i]), asked._i32MaterialCount[i]);
  for (int i = 0; i < won; ++i) {
    const int gem = next[size_t(player.world->between(0, int(next.size()) - 1))];
    answer._i32ResultIndex[size_t(i)] = gem;
    answer._i64ResultUnique[size_t(i)] = int64_t(stow(*player.world, me, gem, 1).back().unique);
  }
  player.send(answer);
});
}  // namespace
}  // namespace sandbox
