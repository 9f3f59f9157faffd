#include "sandbox/game/party/Companions.h"

#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Entry.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/mapae/Tablets.h"

namespace sandbox {
namespace {
struct Settler {
  const char* name;
  int job, gender, level, map;
  Cell home;
  int beast = 0, form = 0;
  int horse = 0;  // the tablet that called it
};
constexpr Settler settlers[] = {{"갑순이", 2, 1, 12, 1001, {66, 61}},
                                {"돌쇠", 4, 0, 9, 1001, {62, 60}, 0, 0, 3},
                                {"연이", 5, 1, 16, 1001, {70, 61}, 2},
                                {"막둥이", 1, 0, 6, 1002, {26, 26}},
                                {"초롱이", 3, 1, 11, 1002, {48, 42}, 0, 3},
                                {"칼바람", 1, 0, 14, 1002, {17, 40}},     // at the ring, where players fight
                                {"달그림자", 3, 1, 15, 1023, {24, 21}}};  // of another server, in their contest

void walk(Person& body, Cell to) {
  Field& field = *body.field;
  const Cell next = field.stepPast(body.at, to);
  if (next == body.at) return;
  body.who().x = next.x;
  body.who().y = next.y;
  field.move(body, next, [&](Player& player) {
    player.send(SP_Move{.dwFieldUnique = body.unique, ._poition = packed(next), ._TargetPoition = packed(next)});
  });
}

// Nobody fights on horseback: who has a horse gets off it, and up again afterwards.
void ride(Person& body, bool on) {
  Character& who = body.who();
  if (who.tablet && std::exchange(who.mounted, on) != on) body.field->tell(body, rides(who));
}

// Helps against what has turned on the one it follows or on itself: the nearest first, as it may not get past that.
bool helps(Person& body, Person& leader) {
  Field& field = *body.field;
  Beast* beast = nullptr;
  int nearest = 9;
  for (Beast* const one : field.all<Beast>())
    if ((one->enemy == leader.unique || one->enemy == body.unique) && distance(one->at, body.at) < nearest) {
      beast = one;
      nearest = distance(one->at, body.at);
    }
  if (!beast) return false;
  if (nearest > 3) return walk(body, beast->at), true;
  ride(body, false);
  World& world = field.world;
  const int damage = std::max(1, blowOf(body.who()) / 2 * world.between(90, 110) / 100 - beast->kind.guard / 4);
  const Number enemy = leader.alive() ? beast->enemy : body.unique;
  wound(*beast, leader, damage);  // what it leaves is the leader's
  beast->enemy = enemy;           // but it stays with whom it fights
  field.tell(body, SP_Attack{.dwFieldUnique = body.unique,
                             .dwFieldUnique_Target = beast->unique,
                             ._position = packed(beast->at),
                             ._result = uint32_t(beast->percent()) << 4,
                             ._ui32Damage = {{uint32_t(damage)}},
                             .AttackType = {{looksOfBlow(body.who().job, damage)}},
                             ._i32AttackCount = 0x11});
  if (beast->hp == 0) die(*beast, body, 0);
  return true;
}

// Who comes to fight at the ring where it lives is met there, and so is everybody in the contest of all servers.
bool duels(Person& body, Cell home) {
  Field& field = *body.field;
  const bool contest = meetsOtherServers(field.map);
  const auto isRing = [&](Cell place) { return contest || field.ground.area(place) == "PVP"; };
  const auto inRing = [&](const Person& one) { return isRing(one.at); };
  if (!isRing(home)) return false;
  for (Player* const player : field.players()) {
    Person* const foe = player->body();
    if (!foe || !foe->alive() || !player->me().fightsPlayers || !inRing(*foe)) continue;
    if (distance(foe->at, body.at) > 2 || !inRing(body)) return walk(body, foe->at), true;
    ride(body, false);
    body.facing = directionTo(body.at, foe->at);
    const Character& his = foe->who();
    const int64_t most = maxHp(his), blow = std::max(1, blowOf(body.who()) - guardOf(his, &body.who()) / 4);
    if (contest) return hurt(*foe, body, int(blow)), true;
    // At the ring no potion outlasts him: each blow costs more than half, and who is down to half falls.
    hurt(*foe, body, int(his.hp * 2 > most ? std::max(blow, most * 3 / 5) : his.hp + his.shield));
    return true;
  }
  return false;
}

void comeTo(Companion& its, Field& from, Field& to, Cell near) {
  from.remove(its.who.unique);
  auto body = std::make_unique<Person>(its.who.unique);
  body->at = to.free(near);
  its.who.map = to.map;
  its.who.x = body->at.x;
  its.who.y = body->at.y;
  to.add(std::move(body));
}

const OnDeed follow(+[](Player& player, GoalType deed, int, int) {
  if (deed == GoalType::Move) comeAlong(player);
});

void rideForGuild(World& world, Character& who, int horse) {  // under its flag
  Guild& his = *guilds(world).front();
  his.members[who.unique] = {
      .name = who.name, .words = "말은 제가 돌봅니다.", .job = who.job, .model = who.model, .level = who.level};
  who.guild = std::make_shared<const Munpa_Info>(
      Munpa_Info{.munpaUnique = his.unique, .munpaName = his.name, ._stMunpaSYMBOLInfo = his.mark});
  who.tablet = horse;
  who.mounted = who.flag = true;
}
void fightForOtherServer(World& world, Character& who) {
  who.fightsPlayers = true;
  who.guild = std::make_shared<const Munpa_Info>(
      Munpa_Info{.munpaUnique = world.nextUnique(),
                 .munpaName = "완산문",
                 ._stMunpaSYMBOLInfo = {._i32SymbolIndex = 4, ._i32borderIndex = 1, ._i32Color = 3}});
}
void stand(Field& field, const Companion& its) {
  auto body = std::make_unique<Person>(its.who.unique);
  body->at = field.free(its.home);
  field.add(std::move(body), its.away);
}
// They sign out now and then, for a minute.
void comeAndGo(Field& home, std::shared_ptr<Companion> its, double stays) {
  World& world = home.world;
  world.time.after(stays, [&home, &world, its, stays] {
    if (its->leader || !home.find<Person>(its->who.unique)) return comeAndGo(home, its, stays);
    its->away = true;
    its->who.saved = world.time.stamp();
    home.remove(its->who.unique);
    tellOfArrival(world, its->who, false);
    world.time.after(60, [&home, &world, its, stays] {
      stand(home, *its);
      its->away = false;
      tellOfArrival(world, its->who, true);
      comeAndGo(home, its, stays);
    });
  });
}
}  // namespace

bool isHere(World& world, Number unique) {
  const Companion* const its = companion(world, unique);
  return its ? !its->away : world.playerOf(unique) != nullptr;
}
bool isOfOtherServer(World& world, Number unique) {
  const Companion* const its = companion(world, unique);
  return its && meetsOtherServers(its->map);
}
Companion* companion(World& world, Number unique) {
  for (const auto& one : world.companions)
    if (one->who.unique == unique) return one.get();
  return nullptr;
}

// A map that its last player has left stands still: nobody there would set out by himself.
void comeAlong(Player& leader) {
  if (!leader.field || !leader.body()) return;
  World& world = *leader.world;
  for (const auto& its : world.companions)
    if (its->leader == leader.character && !its->away && its->who.map != leader.field->map)
      comeTo(*its, world.field(leader.channel, its->who.map), *leader.field, leader.body()->at);
}

void settle(Field& field) {
  World& world = field.world;
  for (const Settler& settler : settlers) {
    if (settler.map != field.map) continue;
    auto its = std::make_shared<Companion>();
    its->home = settler.home;
    its->map = settler.map;
    its->who = {.unique = world.nextUnique(),
                .name = settler.name,
                .job = settler.job,
                .gender = settler.gender,
                .model = settler.job * 2 - 1 + settler.gender,
                .level = settler.level,
                .map = settler.map,
                .x = settler.home.x,
                .y = settler.home.y,
                .beast = {settler.beast},
                .form = {settler.form}};
    equip(world, its->who);
    its->who.tablet = 0;  // in the town hoofs would never fall silent
    if (settler.horse) rideForGuild(world, its->who, settler.horse);
    if (meetsOtherServers(settler.map)) fightForOtherServer(world, its->who);
    world.companions.push_back(its);
    stand(field, *its);
    comeAndGo(field, its, 180 + 10 * settler.level);
  }
}

void accompany(Person& body, Companion& its) {
  Field& field = *body.field;
  World& world = field.world;
  const double now = world.time.now();
  if (now < std::max(body.restsAt, body.strikesAt)) return;  // or somebody holds him
  if (!body.alive()) {  // stands up again where it lives
    if (!std::exchange(body.risesAt, now + 10)) return void(body.restsAt = now + 10);
    its.who.hp = maxHp(its.who);
    return comeTo(its, field, field, its.home);
  }
  if (!its.leader && field.map == its.map && duels(body, its.home)) return void(body.restsAt = now + 1.2);
  Player* const leader = world.playerOf(its.leader);
  if (leader && leader->field) {
    body.restsAt = now + 0.4;
    const Cell his = leader->body()->at;  // he may have travelled, or water lies between
    if (leader->field != &field || (distance(body.at, his) > 2 && field.ground.step(body.at, his) == body.at))
      return comeTo(its, field, *leader->field, his);
    if (helps(body, *leader->body())) return void(body.restsAt = now + 1.2);
    ride(body, true);
    if (distance(body.at, his) > 2) walk(body, his);
    return;
  }
  ride(body, true);
  body.restsAt = now + (world.happens(30) ? 4 : 0.7);
  if (field.map != its.map) return comeTo(its, field, world.field(field.channel, its.map), its.home);
  walk(body, {its.home.x + world.between(-6, 6), its.home.y + world.between(-4, 4)});
}

}  // namespace sandbox
