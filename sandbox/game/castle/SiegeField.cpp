// What stands in the castle while it is fought for, and who fights there besides the players.
#include "net/packets/Castles.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
// A kind is its base plus the number: gate 1 is 992, the keep is 1204. Further below, 1201 to 1208
// are also numbers of buffs, which have nothing to do with these towers.
constexpr int firstGate = 991, firstBeast = 994, firstTower = 1201,
              keep = 3;  // kinds; the keep's place among the towers
constexpr int guards = 1211, raiders = 1212;
// This times the buff alone. The beast comes back when its carrier falls or leaves the field,
// which watchBlessings() looks for.
constexpr double blessingLasts = 600;

// A base of its own, listed before Beast, because bases are built in that order: the changed copy
// of the kind must exist before Beast's constructor is given it.
struct Made {
  BeastKind made;
};
// It falls to blows, whoever strikes them.
class Besieged : Made, public Beast {
 public:
  Besieged(const BeastKind& itsKind, Cell itsHome) : Made{itsKind}, Beast(made, itsHome) {}
  // The guild is 0 if the striker has none, and by is null if a soldier struck the last blow.
  virtual void falls(uint32_t guild, Person* by) = 0;
  void died(Person& killer) override {
    const Character& who = killer.who();
    falls(who.guild ? who.guild->munpaUnique : 0, &killer);
  }
};

Side sideHere(const Field& field, uint32_t guild) { return sideOf(field.world, guild); }

class Building : public Besieged {
 public:
  // The order matters: raise() uses these values as indices into its list of first kinds.
  enum What { Gate, Sacred, Tower };
  Building(What itsWhat, int itsNumber, const BeastKind& itsKind, Cell at)
      : Besieged(itsKind, at), what(itsWhat), number(itsNumber) {}
  void live() override {}
  bool bars(Cell cell) const override { return what == Gate && distance(at, cell) <= 1; }
  // Whoever has no side counts as a friend of gates and towers too; a sacred beast is nobody's
  // friend, so both sides may go for it.
  bool friendOf(const Character& who) const override { return what != Sacred && who.siegeSide != Attacks; }
  void falls(uint32_t guild, Person* by) override;
  const What what;
  // It also indexes the arrays of standing(), the gates' news and castle.blessed, so it must stay
  // below the count of its kind.
  const int number;  // of its kind, from 0

 private:
  void keepFalls(uint32_t guild);
  void blesses(Person& who);
};

// Guards stay about their post; raiders go for the gate, then for the keep.
class Soldier : public Besieged {
 public:
  Soldier(uint32_t itsGuild, const BeastKind& itsKind, Cell itsPost) : Besieged(itsKind, itsPost), guild(itsGuild) {}
  void live() override;
  // The side is worked out from the guild at each call and not kept, since it turns when the keep
  // changes hands.
  bool friendOf(const Character& who) const override { return who.siegeSide == sideHere(*field, guild); }
  void falls(uint32_t byGuild, Person*) override;
  const uint32_t guild;

 private:
  Person* foe() const;
  Besieged* target() const;
  void strike(Besieged& other);
};

std::vector<Building*> buildings(const Castle& castle, Building::What what) {
  std::vector<Building*> all;
  if (!castle.field) return all;
  for (Building* const one : castle.field->all<Building>())
    if (one->what == what) all.push_back(one);
  return all;
}
template <size_t Count>
std::array<int, Count> standing(const Castle& castle, Building::What what) {
  // Without a field everything counts as whole. With one, what has fallen is missing from the list
  // and so keeps its 0.
  std::array<int, Count> all;
  all.fill(castle.field ? 0 : 100);
  for (const Building* const one : buildings(castle, what)) all[size_t(one->number)] = one->percent();
  return all;
}
const SampleRow* rowOf(int npc) {
  for (const SampleRow& one : rowsOf("CastleNpcInfo"))
    if (one.number("npc") == npc) return &one;
  return nullptr;
}
// The column must hold at least two numbers, or at() throws.
Cell placeOf(const SampleRow& row, const char* column) {
  const std::vector<int> place = numbers(row, column);
  return {place.at(0), place.at(1)};
}
// It goes to those who have a side in the war, wherever in the world they are.
void tellAll(World& world, const SP_CASTLE_UICON& news) {
  for (Player* const player : world.players)
    if (player->inWorld && sideOf(*player) != NoSide) player->send(news);
}
// The event is in the low 16 bits and the beast, counted from 1, above them: event 1 for beast 2
// gives 1 + 3 * 65536 = 196609.
void tellBlessing(const Field& field, int event, int beast, const std::string& first, const std::string& second = "") {
  for (Player* const player : field.players())
    player->send(SP_CASTLE_SINMUL_BROADCAST{
        ._ui32Type = uint32_t(event) | uint32_t(beast + 1) << 16, ._strCharName_1 = first, ._strCharName_2 = second});
}

// As strong as whoever came first can bring down in a minute or two.
BeastKind strongFor(int kind, int hp, int blow) {
  BeastKind its = *beastKind(kind);
  // Callers halve and divide, so a small strength could come out as 0, and target() takes that for
  // something already fallen.
  its.hp = std::max(1, hp);
  its.blow = blow;
  its.back = 0;
  return its;
}
void muster(Castle& castle, uint32_t rival, int hp, int blow);
// Does nothing if the table has no row for the kind or the castle has no field, so build() must
// set the field first.
void raise(Castle& castle, Building::What what, int number, int hp) {
  constexpr int kinds[] = {firstGate, firstBeast, firstTower};
  const int kind = kinds[what] + number;
  const SampleRow* const row = rowOf(kind);
  if (row && castle.field)
    castle.field->add(std::make_unique<Building>(what, number, strongFor(kind, hp, 0), placeOf(*row, "place")));
}

// --- buildings fall

void Building::falls(uint32_t guild, Person* by) {
  enum { South = 102, North = 103, East = 104, All = 105 };
  World& world = field->world;
  Castle& castle = castleOf(world);
  if (what == Gate) {
    // In the order of the gates' numbers, which is not that of the news: gate 1 is the east one,
    // 104.
    constexpr int news[] = {South, East, North};
    gain(castle, world, guild, 300);
    tellAll(world, {.iCastleType = news[number]});
    // strike() forgets a gate after falls() returns, so the falling one is still in the list, and
    // a size of 1 means that it was the last.
    if (buildings(castle, Gate).size() <= 1) tellAll(world, {.iCastleType = All});
  } else if (what == Sacred) {
    gain(castle, world, guild, 100);
    if (by) blesses(*by);
  } else {
    if (number == keep) keepFalls(guild);  // the points' news names who holds it now
    gain(castle, world, guild, number == keep ? 500 : 200);
  }
  // Put off through the timer because the fallen building is still on the field while this runs.
  world.time.after(0, [&castle] { tellBattle(castle); });
}
void Building::keepFalls(uint32_t guild) {
  World& world = field->world;
  Castle& castle = castleOf(world);
  const SampleRow* const row = rowOf(kind.index);
  // The table has milliseconds, so 45000 becomes 45 seconds; without a row it is a minute.
  const double back = row ? row->number("regen") / 1000.0 : 60;
  castle.rebuiltAt = world.time.now() + back;
  // Must be read before take() hands the keep over: the former holder is the rival for whom
  // muster() sends raiders.
  const uint32_t before = castle.holder;
  take(castle, world, guild);
  if (const Guild* const its = sandbox::guild(world, guild))  // until it is rebuilt the others see whose it is
    for (Player* const player : field->players())
      player->send(SP_CASTLE_TIMER{.ui32_EndTime = uint32_t(back),
                                   .strGuildName = its->name,
                                   .i32Symbols = its->mark,
                                   .ui32_MaxEndTime = uint32_t(back)});
  // Those who held it come again from outside; friends have become foes, so everybody is seen anew.
  world.time.after(0, [&castle, where = field, before] {
    // muster() gives guards and raiders the same strength, so whichever soldier is found last will
    // do. It is the kind's hp that is copied, not what the soldier has left.
    int hp = 1, blow = 1;
    for (const Soldier* const one : where->all<Soldier>()) {
      hp = one->kind.hp, blow = one->kind.blow;
      where->remove(one->unique);
    }
    muster(castle, before, hp, blow);
    // The inner loop runs over a copy of what he sees, so it doesn't matter what hiding and
    // showing do to the set itself.
    for (Player* const player : where->players())
      for (const Number unique : std::set(player->sees))
        if (Thing* const thing = where->find(unique)) thing->takeFrom(*player), thing->showTo(*player, false);
  });
  // Strength and round are copied, as this building is gone when the time comes. The round keeps a
  // late timer from building in the next war.
  world.time.after(back, [&castle, hp = kind.hp, round = castle.round] {
    if (!castle.field || castle.round != round) return;
    // Gates and common towers that fell earlier also come back here and at no other time in a
    // battle. What is merely damaged stays as it is.
    const std::array<int, 3> gate = gates(castle);
    const std::array<int, 4> tower = towers(castle);
    for (int i = 0; i < 3; ++i)
      if (gate[size_t(i)] == 0) raise(castle, Gate, i, hp / 2);
    // The strength is that of the fallen keep, blow * 80 in build(), and the others have half:
    // with a blow of 30, 2400 and 1200.
    for (int i = 0; i < 4; ++i)
      if (tower[size_t(i)] == 0) raise(castle, Tower, i, i == keep ? hp : hp / 2);
  });
}

// Beast 0 gives an attacker 1203 and a defender 1207. The results fill 1201 to 1208, the range
// that is cleared when a blessing ends.
int buffOf(const Character& who, int beast) {  // each side is strengthened in its own way
  constexpr int buffs[] = {1203, 1201, 1202, 1204};
  return buffs[beast] + (who.siegeSide == Defends ? 4 : 0);
}
void Building::blesses(Person& who) {
  enum { Taken = 1 };
  World& world = field->world;
  Castle& castle = castleOf(world);
  Player* const player = world.playerOf(who.unique);
  if (!player) return;
  // Remembered by number and not by pointer, so watchBlessings() can look him up anew and notice
  // that he has gone.
  castle.blessed[size_t(number)] = who.unique;
  addBuff(*player, buffOf(player->me(), number), false, blessingLasts);
  tellBlessing(*field, Taken, number, who.who().name);
}
// Who falls or goes gives the blessing back.
void watchBlessings(Castle& castle, Field& field) {
  enum { Lost = 3 };
  for (size_t beast = 0; beast < castle.blessed.size(); ++beast) {
    Number& carrier = castle.blessed[beast];
    // Null if he has left this field, which counts as falling.
    const Person* const body = carrier ? field.find<Person>(carrier) : nullptr;
    if (!carrier || (body && body->alive())) continue;
    // All eight are ended, because his side may have changed since he was blessed. If he carried
    // several blessings, his other entries meet the same test in this pass, and those beasts
    // return too.
    if (Player* const player = field.world.playerOf(carrier))
      for (int buff = 1201; buff <= 1208; ++buff) endBuff(*player, buff);
    carrier = 0;
    tellBlessing(field, Lost, int(beast), "");
    // Half of a common tower's blow * 40 is the blow * 20 that build() gives a beast. With no
    // tower standing it is 500.
    const Building* const any =
        buildings(castle, Building::Tower).empty() ? nullptr : buildings(castle, Building::Tower).front();
    raise(castle, Building::Sacred, int(beast), any ? any->kind.hp / 2 : 500);
    for (Player* const player : field.players())
      player->send(SP_VOVADU_MESSAGE_BUFF_NPC_KILL_BROADCAST{.i32NpcIndex = firstBeast + int(beast)});
  }
}

// --- soldiers

constexpr Cell camp{64, 20}, gateGuard{64, 38}, keepGuard{64, 62};

// The nearest living person of the other side within 6 cells, or null. Those without a side, or on
// safe ground, are passed over.
Person* Soldier::foe() const {
  Person* best = nullptr;
  for (Person* const one : field->people()) {
    const int side = one->who().siegeSide;
    if (!one->alive() || !side || side == sideHere(*field, guild) || distance(at, one->at) > 6) continue;
    if (field->ground.area(one->at) == "Safe_TILE") continue;
    if (!best || distance(at, one->at) < distance(at, best->at)) best = one;
  }
  return best;
}
Besieged* Soldier::target() const {
  const bool attacks = sideHere(*field, guild) == Attacks;
  Besieged* best = nullptr;
  for (Besieged* const one : field->all<Besieged>()) {
    const auto* const soldier = dynamic_cast<const Soldier*>(one);
    const auto* const building = dynamic_cast<const Building*>(one);
    // Whatever is not a Soldier is taken for a Building, so a third kind of Besieged would need
    // its own case here. Guards strike at raiders alone; raiders also at gates and towers, but not
    // at sacred beasts.
    const bool hostile = soldier ? sideHere(*field, soldier->guild) != sideHere(*field, guild)
                                 : attacks && building->what != Building::Sacred;
    // Something with no hp left may still be on the field, as strike() forgets it last.
    if (one->hp <= 0 || !hostile || distance(at, one->at) > 4) continue;
    if (!best || distance(at, one->at) < distance(at, best->at)) best = one;
  }
  return best;
}
void Soldier::live() {
  World& world = field->world;
  const Castle& castle = castleOf(world);
  // Outside the battle soldiers stand still, even if they are already on the field.
  if (castle.phase != SiegePhase::Battle) return;
  const bool attacks = sideHere(*field, guild) == Attacks;
  // People come before soldiers and buildings, and walking comes last, so a raider stops for
  // whatever is in reach on his way.
  if (Person* const near = foe()) return fight(*near);
  if (Besieged* const near = target()) return strike(*near);
  // A raider who fell before his guild took the keep is enlisted again at his old post by the
  // camp, but now defends. His home lies north of y 38, so he goes to the keep instead.
  const Cell post = home.y < gateGuard.y ? keepGuard : home;  // raiders hold what they have taken
  if (!attacks) return distance(at, post) > 3 ? walk(post, true) : void();
  const Cell goal{64, 64};                      // before the keep
  // Up to y 31 a raider keeps the x of his home, about 61 or 67; from y 32 on he makes for the
  // middle, 64.
  const bool outside = at.y < gateGuard.y - 6;  // in two files, so that others get to the gate too
  // At most 8 cells down at a time: from y 20 to 28, then 36, and from 60 just the 4 that are
  // left.
  walk({outside ? home.x : goal.x, at.y + std::clamp(goal.y - at.y, -8, 8)}, true);
}
void Soldier::strike(Besieged& other) {
  if (distance(at, other.at) > 2 + other.kind.size) return walk(other.at, true);
  World& world = field->world;
  if (world.time.now() < strikesAt_) return;
  strikesAt_ = world.time.now() + 1.5;
  facing = directionTo(at, other.at);
  // From 85 to 115 per cent of the blow, rounded down: a blow of 8 does 6 to 9. A weak one still
  // does 1.
  const int damage = std::max(1, kind.blow * world.between(85, 115) / 100);
  other.hp = std::max(0, other.hp - damage);
  // The result carries the per cent left above its low four bits: 50 is sent as 800.
  field->tell(other, SP_Attack{.dwFieldUnique = unique,
                               .dwFieldUnique_Target = other.unique,
                               ._position = packed(other.at),
                               ._result = uint32_t(other.percent()) << 4,
                               ._ui32Damage = {{uint32_t(damage)}},
                               .AttackType = {{looksOfBlow(1, damage)}},
                               ._i32AttackCount = 0x11});
  if (other.hp > 0) return;
  field->tell(other, SP_Die{.dwFieldUnique_kill = unique,
                            .dwFieldUnique_die = other.unique,
                            ._ui32AttackIndex = 1,
                            ._ui32AttackAttackDetail = 100});
  // Before forget(), because falls() still needs the other's field and kind. Nothing may touch the
  // other afterwards.
  other.falls(guild, nullptr);
  field->forget(other.unique);
}
void enlist(Castle& castle, uint32_t guild, const BeastKind& kind, Cell post) {
  if (castle.field) castle.field->add(std::make_unique<Soldier>(guild, kind, castle.field->free(post)));
}
// The holder's people stand behind the south gate and before the keep, the others' come from their camp.
void muster(Castle& castle, uint32_t rival, int hp, int blow) {
  const BeastKind guard = strongFor(guards, hp, blow), raider = strongFor(raiders, hp, blow);
  // The middle place gets a guard but no raider, so there are three guards at the gate, one at the
  // keep, and two raiders if there is a rival.
  for (const int aside : {-3, 0, 3}) {
    enlist(castle, castle.holder, guard, {gateGuard.x + aside, gateGuard.y});
    if (rival && aside) enlist(castle, rival, raider, {camp.x + aside, camp.y});
  }
  enlist(castle, castle.holder, guard, keepGuard);
}
void Soldier::falls(uint32_t byGuild, Person*) {
  constexpr double back = 25;
  World& world = field->world;
  Castle& castle = castleOf(world);
  gain(castle, world, byGuild, 10);
  // Everything is copied, as this soldier is gone by then. The guild is kept rather than the side,
  // so he returns to whichever side it is on by that time.
  world.time.after(back, [&castle, guild = guild, kind = kind, post = home, round = castle.round] {
    if (castle.round == round && castle.phase == SiegePhase::Battle) enlist(castle, guild, kind, post);
  });
}

// Calls itself again every 2 seconds until tear() takes the field away or another round begins;
// the round keeps an old chain from running beside the one build() starts.
void watch(World& world, int round) {
  Castle& castle = castleOf(world);
  if (!castle.field || castle.round != round) return;
  watchBlessings(castle, *castle.field);
  tellBattle(castle);
  world.time.after(2, [&world, round] { watch(world, round); });
}
}  // namespace

void build(Castle& castle, Field& field) {
  World& world = field.world;
  castle.field = &field;
  // The least strength, for an empty field or weak players. Only those on the field at this moment
  // are counted; later arrivals change nothing.
  int blow = 30, life = 200;
  for (Player* const player : field.players()) {
    blow = std::max(blow, blowOf(player->me()));
    // The cap, 21474836, makes the value fit an int and leaves room for strike(): a 25th of it
    // times 115 is still under a hundred million.
    life = std::max(life, int(std::min<int64_t>(maxHp(player->me()), INT32_MAX / 100)));
  }
  for (int i = 0; i < 3; ++i) raise(castle, Building::Gate, i, blow * 40);
  for (int i = 0; i < 4; ++i) raise(castle, Building::Sacred, i, blow * 20);
  for (int i = 0; i < 4; ++i) raise(castle, Building::Tower, i, blow * (i == keep ? 80 : 40));
  // The map is ordered by guild number, so the raiders fight for the lowest number, not for who
  // paid most. If nobody declared it is 0, and no raiders come. Soldiers get blow * 6 as hp and
  // life / 25 as their blow: 180 and 8 at the least.
  muster(castle, castle.declared.empty() ? Number() : castle.declared.begin()->first, blow * 6, life / 25);
  world.time.after(2, [&world, round = castle.round] { watch(world, round); });
}
void tear(Castle& castle) {
  // Emptied first, so timers still waiting find no field and do nothing, and a second call returns
  // at once.
  Field* const field = std::exchange(castle.field, nullptr);
  if (!field) return;
  for (const Besieged* const one : field->all<Besieged>()) field->remove(one->unique);
  for (Number& carrier : castle.blessed) {
    Player* const player = field->world.playerOf(std::exchange(carrier, 0));
    for (int buff = 1201; player && buff <= 1208; ++buff) endBuff(*player, buff);
  }
}

std::array<int, 3> gates(const Castle& castle) { return standing<3>(castle, Building::Gate); }
std::array<int, 4> beasts(const Castle& castle) { return standing<4>(castle, Building::Sacred); }
std::array<int, 4> towers(const Castle& castle) { return standing<4>(castle, Building::Tower); }

Cell placeFor(Player& player, int point) {
  constexpr int firstCamp = 7;
  constexpr Cell yard{50, 75};  // the map's mark of where defenders rise
  // Point 0 sends those without a side to the yard too; attackers go on to row 7. Other points are
  // row numbers, and the camp stands in for a missing row.
  if (point == 0 && sideOf(player) != Attacks) return yard;
  const SampleRow* const row = sandbox::row("CastleWarpInfo", point ? point : firstCamp);
  return row ? placeOf(*row, "place") : camp;
}
std::optional<Cell> risesIn(Player& player) {
  // Both are needed: someone on the castle's map without a side rises elsewhere.
  if (player.me().map != Castle::map || !player.me().siegeSide) return {};
  return placeFor(player, 0);
}

}  // namespace sandbox
