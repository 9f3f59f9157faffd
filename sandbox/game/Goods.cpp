#include "sandbox/game/Goods.h"

#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "net/packets/Inventory.h"
#include "net/packets/Player.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
constexpr int newItem = 0, otherCount = 2;  // what SP_Item says of it

int currencyItem(int kind, int item) {  // what is paid in things
  switch (kind) {
    case 3: return 5001;
    case 4: return 5004;
    case 5: return item;
    case 6: return 5007;
    case 10:
    case 11:
    case 12: return 5001 + kind;
  }
  return 0;
}

bool fits(const Item& item, int index, bool bound) { return item.index == index && item.bound == bound && !item.until; }
}  // namespace

ItemInfo_New packed(const Item& item) {
  constexpr uint32_t hitRate = 30;  // as the client expects none
  ItemInfo_New info{.iIndex = item.index, ._ui32Count = item.count, ._i32BoundType = item.bound};
  info._ui32Identity = uint32_t(item.options[0]) | uint32_t(item.options[1]) << 8 | uint32_t(item.options[2]) << 16 |
                       uint32_t(item.sockets) << 24 | uint32_t(item.quality) << 26;
  info.dwDetail = uint32_t(std::min(item.count, 0xFFFF)) | hitRate << 16;
  info.dwDetailTwo =
      uint32_t(item.locked) | 100u << 1 | uint32_t(item.reinforcement) << 13 | uint32_t(item.forged) << 17;
  info._ui32DetailThree = item.gems;
  info.endTimeStamp = item.until;
  info.i64unique = item.unique;
  return info;
}

Item* owned(std::vector<Item>& items, uint64_t unique) {
  for (Item& item : items)
    if (unique && item.unique == unique) return &item;
  return nullptr;
}
const Item* ownedByHalf(const Character& who, uint64_t half) {
  for (const Item& item : who.bag)
    if (half && uint32_t(item.unique) == uint32_t(half)) return &item;
  return nullptr;
}

int count(const Character& who, int index) {
  int all = 0;
  for (const Item& item : who.bag) all += item.index == index ? item.count : 0;
  return all;
}

int weight(const Character& who) {
  int64_t all = 0;
  for (const Item& item : who.bag)
    if (const ItemKind* kind = itemKind(item.index)) all += int64_t(kind->weight) * item.count;
  return int(std::min<int64_t>(all, std::numeric_limits<int>::max()));
}
int weightLimit(const Character& who) {
  constexpr size_t strength = 52;  // what his body and his belt add
  return who.bagSlots * 200 + balanceOf(who)._i32PartsArray[strength];
}

bool isWorn(const Character& who, uint64_t unique) {
  for (const Character::Worn& set : who.worn)
    if (unique && holds(set, unique)) return true;
  return false;
}

bool hasRoom(const Character& who, int index, int count, bool bound) { return hasRoom(who, {{index, count, bound}}); }
bool hasRoom(const Character& who, const std::vector<Pile>& piles) {
  std::map<std::pair<int, bool>, int64_t> all;  // two of a kind share its stacks
  for (const Pile& pile : piles) {
    if (!itemKind(pile.item) || pile.count < 1) return false;
    all[{pile.item, pile.bound}] += pile.count;
  }
  int64_t places = 0;
  for (auto [kind, left] : all) {
    const int stack = itemKind(kind.first)->stack;
    for (const Item& item : who.bag)
      if (fits(item, kind.first, kind.second)) left -= std::max(0, stack - item.count);
    if (left > 0) places += (left + stack - 1) / stack;
  }
  return places == 0 || int64_t(who.bag.size()) + places <= who.bagSlots;
}

std::vector<Item> stow(World& world, Character& who, int index, int count, bool bound) {
  const ItemKind* const kind = itemKind(index);
  if (!kind) throw Failure(fmt::format("there is no item {}", index));
  std::vector<Item> changed;
  for (Item& item : who.bag) {
    if (count < 1 || kind->stack == 1 || kind->expires) break;
    if (!fits(item, index, bound) || item.count >= kind->stack) continue;
    const int more = std::min(count, kind->stack - item.count);
    item.count += more;
    count -= more;
    changed.push_back(item);
  }
  const int quality = kind->use == 0 ? 1 : 0;  // the usual one: what has none gains nothing by reforging
  while (count > 0) {
    const int some = std::min(count, kind->stack);
    count -= some;
    who.bag.push_back({.unique = world.nextUnique(),
                       .index = index,
                       .count = some,
                       .bound = bound,
                       .quality = quality,
                       .until = kind->expires ? world.time.stamp(kind->expires) : 0});
    changed.push_back(who.bag.back());
  }
  return changed;
}

void tellItem(Player& player, const Item& item, bool anew) {
  player.send(SP_Item{.iType = anew ? newItem : otherCount, .item = packed(item)});
}

static void bring(Player& player, int index, int count, bool bound) {
  const uint32_t before = player.world->lastUnique;
  for (const Item& item : stow(*player.world, player.me(), index, count, bound))
    tellItem(player, item, item.unique > before);
}
bool give(Player& player, int index, int count, bool bound) {
  if (!hasRoom(player.me(), index, count, bound)) return false;
  bring(player, index, count, bound);
  did(player, GoalType::Get, index, count);
  return true;
}
bool give(Player& player, const std::vector<Pile>& piles) {
  if (!hasRoom(player.me(), piles)) return false;
  for (const Pile& pile : piles) give(player, pile.item, pile.count, pile.bound);
  return true;
}

void lose(Player& player, uint64_t unique, int count) {
  Character& me = player.me();
  Item* const item = owned(me.bag, unique);
  if (!item || count < 1) return;
  item->count = std::max(0, item->count - count);
  player.send(SP_Item_Del{.iItemIndex = item->index, .u64ItemUnique = unique, .i32Count = item->count});
  if (item->count > 0) return;
  if (itemKind(item->index)->use == 0) {
    me.lost.push_back(*item);
    me.lost.back().count = 1;
  }
  for (Character::Worn& set : me.worn) std::replace(set.begin(), set.end(), unique, uint64_t(0));
  std::erase_if(me.bag, [&](const Item& one) { return one.unique == unique; });
}

Item takeOut(Player& player, uint64_t unique, int count) {
  Character& me = player.me();
  Item taken = *owned(me.bag, unique);
  taken.count = std::min(taken.count, count);
  const size_t thrownAway = me.lost.size();
  lose(player, unique, count);
  me.lost.resize(thrownAway);
  if (owned(me.bag, unique)) taken.unique = player.world->nextUnique();  // a part of the stack
  return taken;
}
void putIn(Player& player, Item item) {
  if (itemKind(item.index)->stack > 1) return bring(player, item.index, item.count, item.bound);
  player.me().bag.push_back(item);
  tellItem(player, player.me().bag.back());
}

bool lose(Player& player, int index, int wanted) {
  Character& me = player.me();
  if (count(me, index) < wanted) return false;
  while (wanted > 0) {
    const auto item = std::find_if(me.bag.begin(), me.bag.end(), [&](const Item& one) { return one.index == index; });
    const int some = std::min(wanted, item->count);
    wanted -= some;
    lose(player, item->unique, some);
  }
  return true;
}

void earn(Player& player, int64_t coins, Number from) {
  Character& me = player.me();
  me.money += coins;
  player.send(SP_Money{.uFieldUnique = from, .i64Money = me.money});
}

void tellPurse(Player& player, int kind) {
  const Character& me = player.me();
  if (kind == 1) return player.send(SP_Silver{.iSilver = me.silver});
  if (kind == 2) return player.send(SP_Ruby{.iRuby = me.rubies});
  if (kind == 7) return player.send(SP_MILEAGE{.m_iMileage = me.mileage});
  player.send(SP_Money{.i64Money = me.money});
}

int64_t held(const Character& who, int priceKind, int item) {
  if (const int index = currencyItem(priceKind, item)) return count(who, index);
  return priceKind == 1 ? who.silver : priceKind == 2 ? who.rubies : priceKind == 7 ? who.mileage : who.money;
}

bool pay(Player& player, int priceKind, int64_t price, int item) {
  Character& me = player.me();
  if (price < 0 || held(me, priceKind, item) < price) return false;
  if (const int index = currencyItem(priceKind, item)) return lose(player, index, int(price));
  switch (priceKind) {
    case 1: me.silver -= int(price); break;
    case 2: me.rubies -= int(price); break;
    case 7: me.mileage -= int(price); break;
    default: me.money -= price;
  }
  tellPurse(player, priceKind);
  return true;
}

}  // namespace sandbox
