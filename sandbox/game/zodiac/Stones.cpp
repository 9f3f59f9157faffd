#include "sandbox/game/zodiac/Stones.h"

#include "net/packets/Transforms.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/draws/Cards.h"

namespace sandbox {
namespace {
constexpr size_t blessing = signs;

int signOf(int stone) {  // 0: no such stone
  const SampleRow* const its = row("ZodiacStoneinfo", stone);
  return its ? its->number("type") : 0;
}
bool fits(Player& player, size_t place, int stone) {
  return stone == 0 || (signOf(stone) == int(place) + 1 && cardsOf(player).held[Card::Stone][stone] > 0);
}
// One of the twelve, of the lowest grade among them.
bool canBless(const Stones& stones, int stone) {
  int lowest = 6;
  bool isSet = false;
  for (size_t place = 0; place < signs; ++place) {
    if (stones[place] == 0) return false;
    lowest = std::min(lowest, gradeOf(Card::Stone, stones[place]));
    isSet |= stones[place] == stone;
  }
  return isSet && gradeOf(Card::Stone, stone) == lowest;
}
void settle(Player& player) {
  Stones& stones = stonesOf(player);
  if (!canBless(stones, stones[blessing])) stones[blessing] = 0;
}

const OnRequest set(+[](Player& player, const CP_EQUIP_ZODIACSTONE& asked) {
  Stones& stones = stonesOf(player);
  const size_t place = size_t(asked.i32EquipType);
  const int stone = asked.i32EquipZodiacStone;
  const bool can = place < signs    ? fits(player, place, stone)
                   : place == signs ? stone == 0 || canBless(stones, stone)
                                    : false;
  if (can) stones[place] = stone;
  settle(player);
  SP_EQUIP_ZODIACSTONE answer{.i32Result = can ? Fine : NotYours, .i32BonusZodiacStone = stones[blessing]};
  std::copy_n(stones.begin(), signs, answer.i32EquipZodiacStone.begin());
  player.send(answer);
  if (can) countStones(player);
});
const OnRequest setAll(+[](Player& player, const CP_ALL_EQUIP_ZODIACSTONE& asked) {
  Stones& stones = stonesOf(player);
  for (size_t place = 0; place < signs; ++place)
    if (fits(player, place, asked.i32EquipZodiacStone[place])) stones[place] = asked.i32EquipZodiacStone[place];
  settle(player);
  SP_ALL_EQUIP_ZODIACSTONE answer;
  std::copy_n(stones.begin(), signs, answer.i32EquipZodiacStone.begin());
  player.send(answer);
  countStones(player);
});
const OnRequest synthesis(+[](Player& player, const CP_ZODIACSTONE_COMBINE& asked) {
  SP_ZODIACSTONE_COMBINE answer;
  if (!combine(player, Card::Stone, asked.i32CombineIndex, answer.i32CombineIndex)) answer.i32Result = NotEnough;
  player.send(answer);
  if (!answer.i32Result) tellCombined(player, Card::Stone, asked.i32CombineIndex, answer.i32CombineIndex);
});
}  // namespace

Stones& stonesOf(Player& player) {
  return player.me().own.of<std::array<Stones, Character::sets>>()[size_t(player.me().preset)];
}
void countStones(Player& player) {
  constexpr int stones = 3;
  std::map<int, int> options;
  for (const int stone : stonesOf(player)) {  // the one that blesses twice
    const SampleRow* const its = row("ZodiacStoneinfo", stone);
    if (!its) continue;
    const std::vector<int> stats = numbers(*its, "stats"), values = numbers(*its, "values");
    for (size_t i = 0; i < std::min(stats.size(), values.size()); ++i) options[stats[i]] += values[i];
  }
  strengthen(player, stones, options);
}

}  // namespace sandbox
