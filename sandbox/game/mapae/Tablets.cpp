#include "sandbox/game/mapae/Tablets.h"

#include "net/packets/Awakening.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
enum MapaeRefusal {
  NothingToScrap = 436,
  OneStays = 438,
  IsLocked = 439,
  NotHeld = 440,
  FullyGrown = 443,
  NoStation = 444,
  NoPieces = 446,
  NoDiamonds = 447,
  NoEvolution = 448,
  NoFreeCopy = 450,
  Unknown = 451,
  SlotTaken = 452,
  SlotLocked = 453,
  NoSlot = 454,
  SlotEmpty = 455,
  Riding = 456,
  TooFew = 458,
  NotCollected = 459,
  NoLooks = 460
};
constexpr int missed = 1, lastLevel = 5, power = 9;
constexpr std::array<int, 8> slotLevels{1, 1, 10, 20, 30, 40, 50, 60};

struct Grown {
  int level = 1, bonus = 0;  // percent
  bool locked = false;
  int copies = 0, collected = 0;  // as they were counted last; ever found
};
struct Tablets {
  std::map<int, Grown> all;
  std::array<int, slotLevels.size()> slots{};
  int pieces = 500;
};
std::map<int, int>& copiesOf(Player& player) { return cardsOf(player).held[Card::Tablet]; }

void count(Player& player, Tablets& mine, int tablet) {
  Grown& its = mine.all[tablet];
  const int now = copiesOf(player)[tablet];
  its.collected += std::max(now - its.copies, 0);
  its.copies = now;
}
Tablets& of(Player& player) {
  Tablets& mine = player.me().own.of<Tablets>();
  if (mine.all.empty()) {  // a newcomer's; some have grown, so that he can see them evolve
    mine.slots[0] = player.me().tablet;
    for (const auto& [tablet, copies] : copiesOf(player)) count(player, mine, tablet);
    for (const int grown : {4, 5, 6, 7}) mine.all[grown].level = lastLevel;
  }
  return mine;
}
int freeCopies(Player& player, int tablet) {
  const auto& slots = of(player).slots;
  return copiesOf(player)[tablet] - int(std::count(slots.begin(), slots.end(), tablet));
}

// --- what they give

const SampleRow* grownRow(int tablet, int level) {
  for (const SampleRow& row : rowsOf("MapaeGrowthInfo"))
    if (row.number("tablet") == tablet && row.number("level") == level && row.number("result") == 0) return &row;
  return nullptr;
}
const SampleRow* evolution(int tablet) {
  for (const SampleRow& row : rowsOf("MapaeGrowthInfo"))
    if (row.number("tablet") == tablet && row.number("result") != 0) return &row;
  return nullptr;
}
MapaeInfo infoOf(Player& player, int tablet) {
  const Grown& its = of(player).all[tablet];
  MapaeInfo info{._i32Index = tablet, ._i32Count = copiesOf(player)[tablet], ._i32Level = its.level};
  info._bDecompositionLock = its.locked;
  info._i32BonusPercent = its.bonus;
  const SampleRow* const row = its.level > 1 ? grownRow(tablet, its.level) : sandbox::row("MapaeInfo", tablet);
  if (!row) return info;
  const std::vector<int> stats = numbers(*row, "stats"), values = numbers(*row, "values");
  for (size_t i = 0; i < std::min(stats.size(), info._i32option.size()); ++i) {
    info._i32option[i] = stats[i];
    info._i32optionValue[i] = values[i] + values[i] * its.bonus / 100;
  }
  return info;
}
std::map<int, int> optionsOf(Player& player) {
  constexpr size_t inFull = 3;
  std::map<int, int> options;
  const Tablets& mine = of(player);
  for (size_t slot = 0; slot < mine.slots.size(); ++slot) {
    const MapaeInfo its = infoOf(player, mine.slots[slot]);
    for (size_t i = 0; mine.slots[slot] && i < its._i32option.size(); ++i)
      if (its._i32option[i]) options[its._i32option[i]] += its._i32optionValue[i] / (slot < inFull ? 1 : 2);
  }
  for (const SampleRow& row : rowsOf("MapaeCollectionInfo")) {
    const auto found = mine.all.find(row.number("tablet"));
    const std::vector<int> counts = numbers(row, "counts");
    for (size_t step = 0; step < counts.size() && found != mine.all.end(); ++step) {
      if (found->second.collected < counts[step]) break;
      const std::vector<int> stats = numbers(row, fmt::format("stats{}", step + 1)),
                             values = numbers(row, fmt::format("values{}", step + 1));
      for (size_t i = 0; i < stats.size(); ++i) options[stats[i]] += values[i];
    }
  }
  return options;
}

void tellPieces(Player& player) { player.send(SP_MAPAE_PIECE{._i32MapaePiece = of(player).pieces}); }

const OnEntry everything(
    +[](Player& player) {
      const Tablets& mine = of(player);
      SP_MAPAE_LIST list;
      SP_MAPAE_COLLECTION collection;
      size_t place = 0, entry = 0;
      for (const auto& [tablet, its] : mine.all) {
        if (copiesOf(player)[tablet] > 0 && place < list._mapaeInven.size())
          list._mapaeInven[place++] = infoOf(player, tablet);
        if (its.collected == 0 || entry == collection._i32CollectionIndex.size()) continue;
        collection._i32CollectionIndex[entry] = tablet;
        collection._i32CollectionCount[entry++] = its.collected;
      }
      std::copy(mine.slots.begin(), mine.slots.end(), list._equipSlot.begin());
      list._i32SkinMapaeIndex = player.me().horseLooks;
      player.send(list);
      player.send(collection);
      tellPieces(player);
      Character& me = player.me();
      const bool unhurt = me.hp >= maxHp(me);
      me.grown[power] = optionsOf(player);
      if (unhurt) me.hp = maxHp(me);
    },
    OnEntry::First);

// --- horses
}  // namespace

SP_Ride rides(const Character& who) {
  return {.uFieldUnique = who.unique,
          .iIndex = who.mounted,
          .i32HorseIndex = who.mounted ? who.tablet : 0,
          .iSkinIndex = who.horseLooks ? who.horseLooks : who.tablet,
          .i32HorseFlag = who.flag};
}

namespace {
const OnRequest ride(+[](Player& player, const CP_Ride& asked) {
  Character& me = player.me();
  const bool on = asked.iType != 0;
  if (me.hp <= 0 || (on && !me.tablet)) return player.send(SP_MyRide{.iResult = NotNow, .iType = me.mounted});
  me.mounted = on;
  player.send(SP_MyRide{.iType = on});
  player.tellOthers(rides(me));
});
const OnRequest flag(+[](Player& player, const CP_HORSE_FLAG& asked) {
  Character& me = player.me();
  me.flag = asked._i32Type != 0;
  player.send(SP_HORSE_FLAG{._i32Type = me.flag});
  player.tellOthers(SP_HORSE_FLAG_APPEAR{._dwFieldUnique = me.unique, ._i32Type = me.flag});
});

// --- worn, locked, scrapped

int wear(Player& player, int tablet, int slot) {
  Tablets& mine = of(player);
  if (slot < 0 || size_t(slot) >= mine.slots.size()) return NoSlot;
  if (player.me().level < slotLevels[size_t(slot)]) return SlotLocked;
  if (mine.slots[size_t(slot)]) return SlotTaken;
  if (freeCopies(player, tablet) < 1) return NoFreeCopy;
  mine.slots[size_t(slot)] = tablet;
  return Fine;
}
int takeOff(Player& player, int tablet, int slot) {
  Tablets& mine = of(player);
  if (slot < 0 || size_t(slot) >= mine.slots.size()) return NoSlot;
  if (!mine.slots[size_t(slot)] || mine.slots[size_t(slot)] != tablet) return SlotEmpty;
  if (slot == 0 && player.me().mounted) return Riding;
  mine.slots[size_t(slot)] = 0;
  return Fine;
}
int scrap(Player& player, int tablet, int copies) {  // gives the pieces gained, or less than 0: why not
  Tablets& mine = of(player);
  const SampleRow* const its = row("MapaeInfo", tablet);
  if (!its || !copiesOf(player)[tablet]) return -NotHeld;
  if (mine.all[tablet].locked) return -IsLocked;
  if (copies < 1 || freeCopies(player, tablet) <= copies) return -TooFew;
  copiesOf(player)[tablet] -= copies;
  count(player, mine, tablet);
  const int pieces = its->number("scrap") * copies;
  mine.pieces += pieces;
  return pieces;
}

const OnRequest action(+[](Player& player, const CP_MAPAE& asked) {
  enum { Equip, Unequip, Scrap, Lock, WearLooks, TakeOffLooks };
  Tablets& mine = of(player);
  Character& me = player.me();
  const int tablet = asked.i32MapaeIndex, slot = asked.i32MapaeSlotIndex;
  SP_MAPAE answer{
      .i32RequestType = asked.i32RequestType, .i32MapaeIndex = tablet, .i32MapaeSlotIndex = asked.i32MapaeSlotIndex};
  switch (asked.i32RequestType) {
    case Equip: answer.i32Result = wear(player, tablet, slot); break;
    case Unequip: answer.i32Result = takeOff(player, tablet, slot); break;
    case Scrap: {
      const int gained = scrap(player, tablet, 1);
      answer.i32Result = std::max(-gained, 0);
      answer.i32DecompositionCount = std::max(gained, 0);
      break;
    }
    case Lock:
      if (copiesOf(player)[tablet] < 1)
        answer.i32Result = NotHeld;
      else
        answer.bLock = mine.all[tablet].locked = !mine.all[tablet].locked;
      break;
    case WearLooks:
      answer.i32Result = mine.all.count(tablet) && mine.all[tablet].collected > 0 ? 0 : NotCollected;
      if (!answer.i32Result) me.horseLooks = tablet;
      break;
    case TakeOffLooks:
      answer.i32Result = me.horseLooks ? 0 : NoLooks;
      me.horseLooks = 0;
      break;
    default: answer.i32Result = NotNow;
  }
  me.tablet = mine.slots[0];
  player.send(answer);
  if (answer.i32Result) return;
  if (asked.i32RequestType == Scrap) tellPieces(player);
  if (asked.i32RequestType <= Unequip) strengthen(player, power, optionsOf(player));
  if (asked.i32RequestType >= WearLooks && me.mounted) player.tellOthers(rides(me));
});

const OnRequest scrapAll(+[](Player& player, const CP_MAPAE_AUTO& asked) {
  SP_MAPAE_AUTO answer{.i32Result = NothingToScrap};
  const size_t last = size_t(std::clamp(asked.i32ScrapCount, 0, int(asked.i32MapaeDecompositionIndex.size())));
  for (size_t i = 0; i < last; ++i) {
    const int tablet = asked.i32MapaeDecompositionIndex[i];
    const int gained = scrap(player, tablet, freeCopies(player, tablet) - 1);
    if (gained < 0) continue;
    answer.i32Result = Fine;
    answer.i32PieceCount += gained;
    answer.i32MapaeDecompositionIndex[size_t(answer.i32ScrapCount)] = tablet;
    answer.i32MapaeDecompositionCount[size_t(answer.i32ScrapCount++)] = copiesOf(player)[tablet];
  }
  player.send(answer);
  tellPieces(player);
});

// --- at the stations

struct Price {
  int64_t coins = 0;
  int diamonds = 0, pieces = 0;
  void add(int kind, int64_t amount) {
    if (kind == 0) coins += amount;
    if (kind == 1) diamonds += int(amount);
    if (kind == 6) pieces += int(amount);
  }
};
int pay(Player& player, const Price& price) {  // all of it, or nothing and why
  constexpr int ofCoins = 0, ofDiamonds = 2;
  Tablets& mine = of(player);
  if (mine.pieces < price.pieces) return NoPieces;
  if (held(player.me(), ofDiamonds) < price.diamonds) return NoDiamonds;
  if (held(player.me(), ofCoins) < price.coins) return NoMoney;
  mine.pieces -= price.pieces;
  if (price.coins) pay(player, ofCoins, price.coins);
  if (price.diamonds) pay(player, ofDiamonds, price.diamonds);
  if (price.pieces) tellPieces(player);
  return Fine;
}

const SampleRow* stationRow(Player& player, int station) {
  const int level = stationAt(*player.world, station).level;
  for (const SampleRow& row : rowsOf("StationInfo"))
    if (row.number("station") == station && row.number("level") == level) return &row;
  return nullptr;
}
Price priceAt(Player& player, const SampleRow& station, const char* kind, const char* costs, int grade) {
  int64_t cost = oneOf(numbers(station, costs), grade - 1);
  const uint32_t holder = stationAt(*player.world, station.number("station")).holder;
  if (holder && player.me().guild && player.me().guild->munpaUnique == holder)
    cost -= cost * station.number("discount") / 1'000'000'000;
  Price price;
  price.add(station.number(kind), cost);
  return price;
}
bool happens(World& world, int64_t billionths) { return world.between(1, 1'000'000) <= billionths / 1000; }

int raise(Player& player, int tablet, int station) {
  Grown& its = of(player).all[tablet];
  const SampleRow *const at = stationRow(player, station), *const next = grownRow(tablet, its.level + 1);
  if (!at || at->number("reset")) return NoStation;
  if (!next) return FullyGrown;
  Price price = priceAt(player, *at, "growthType", "growthCosts", gradeOf(Card::Tablet, tablet));
  for (const char* const i : {"1", "2", "3"})
    price.add(next->number("m" + std::string(i)), next->number("n" + std::string(i)));
  if (const int why = pay(player, price)) return why;
  if (!happens(*player.world, at->number("growthRate"))) return missed;
  constexpr int percent = 10'000'000;
  ++its.level;
  its.bonus += at->number("ability") / percent;
  return Fine;
}
int setBack(Player& player, int tablet) {
  constexpr int highGrades = 4, diamonds = 1000;
  Grown& its = of(player).all[tablet];
  if (its.level == 1 || gradeOf(Card::Tablet, tablet) < highGrades) return Unknown;
  if (const int why = pay(player, {.diamonds = diamonds})) return why;
  its.level = 1;
  its.bonus = 0;
  return Fine;
}
const OnRequest growth(+[](Player& player, const CP_MAPAE_UPGRADE& asked) {
  const int tablet = asked.i32MapaeIndex;
  SP_MAPAE_UPGRADE answer{.i32Result = NotHeld, .i32MapaeIndex = tablet, .i32RequestType = asked.i32RequestType};
  if (copiesOf(player)[tablet] > 0)
    answer.i32Result =
        asked.i32RequestType == 0 ? raise(player, tablet, asked.i32StationIndex) : setBack(player, tablet);
  answer.NewMapae = infoOf(player, tablet);
  player.send(answer);
  if (!answer.i32Result) strengthen(player, power, optionsOf(player));
});

int evolve(Player& player, const CP_MAPAE_EVOLUTION& asked, SP_MAPAE_EVOLUTION& answer) {
  const int tablet = asked._i32MainMapeIndex, grade = gradeOf(Card::Tablet, tablet);
  std::set<int> all{tablet};
  all.insert(asked._i32MaterialIndex.begin(), asked._i32MaterialIndex.end());
  const SampleRow *const at = stationRow(player, asked._i32StationIndex), *const step = evolution(tablet);
  if (!at || !at->number("evolution")) return NoEvolution;
  if (!step || all.size() != 1 + asked._i32MaterialIndex.size()) return Unknown;
  for (const int one : all) {
    if (gradeOf(Card::Tablet, one) != grade || of(player).all[one].level < lastLevel) return Unknown;
    if (freeCopies(player, one) < 1) return NoFreeCopy;
  }
  Price price = priceAt(player, *at, "evolutionType", "evolutionCosts", grade);
  for (const char* const i : {"1", "2", "3"})
    price.add(step->number("e" + std::string(i)), step->number("en" + std::string(i)));
  if (const int why = pay(player, price)) return why;
  const bool luck = happens(*player.world, oneOf(numbers(*at, "evolutionRates"), grade - 1));
  answer._bEvlolution = luck;
  if (luck) answer._i32NewMapaeIndex = drawnOf(*player.world, step->number("result"));
  if (!luck) {
    ++cardsOf(player).failed[Card::Tablet][size_t(std::clamp(grade, 1, 3) - 1)];
    all.erase(tablet);  // it stays
  }
  size_t place = 0;
  for (const int one : all) {
    --copiesOf(player)[one];
    count(player, of(player), one);
    answer._stMapaeinfo[place++] = infoOf(player, one);
  }
  return luck ? int(Fine) : missed;
}
const OnRequest evolutions(+[](Player& player, const CP_MAPAE_EVOLUTION& asked) {
  SP_MAPAE_EVOLUTION answer;
  answer._i32Result = evolve(player, asked, answer);
  player.send(answer);
  if (answer._i32NewMapaeIndex) win(player, Card::Tablet, answer._i32NewMapaeIndex);
});
}  // namespace

void tellTablet(Player& player, int tablet) {
  Tablets& mine = of(player);
  count(player, mine, tablet);
  const Grown& its = mine.all[tablet];
  player.send(SP_MAPAE_GET{._i32MapaeDataIndex = tablet,
                           ._i32MapaeCount = its.copies,
                           ._i32MapaeLevel = its.level,
                           ._i32MapaeCollectionCount = its.collected});
  strengthen(player, power, optionsOf(player));
}

}  // namespace sandbox
