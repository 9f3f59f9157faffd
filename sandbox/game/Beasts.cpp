#include "sandbox/game/Beasts.h"

#include "data/Formula.h"
#include "data/items/ItemEnums.h"
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "net/packets/Social.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/death/Death.h"
#include "sandbox/game/duels/Duels.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/events/Events.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/quests/Quests.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
constexpr uint32_t comesWithEffect = 4 << 4, attacksFirst = 1u << 26, ourSide = 3u << 30;
constexpr int fadesOut = 0x10, leash = 12, stunned = 1, slow = 5;
constexpr double ownersTime = 30, dropLasts = 120;

const std::vector<int>& dropsOf(int group) {
  static const auto all = [] {
    std::map<int, std::vector<int>> drops;
    for (const SampleRow& drop : rowsOf("DropItemInfo")) drops[drop.number("group")].push_back(drop.number("item"));
    return drops;
  }();
  static const std::vector<int> nothing;
  const auto found = all.find(group);
  return found == all.end() ? nothing : found->second;
}

void leaveBehind(Beast& beast, Player* killer) {
  Field& field = *beast.field;
  World& world = field.world;
  std::vector<int> fall;
  for (const int item : dropsOf(beast.kind.drops)) {  // what is made of it, often; what it carries, seldom
    const ItemKind* const kind = itemKind(item);
    if (!kind) continue;
    const int chance = beast.kind.isBoss() ? 60 : kind->detail == int(ItemDetailType::Material_Item) ? 40 : 8;
    if (world.happens(chance)) fall.push_back(item);
  }
  if (killer)
    for (const int wanted : wantedDrops(*killer, beast.kind.index)) fall.push_back(wanted);
  for (const int item : fall) {
    auto drop = std::make_unique<Drop>(item, 1, beast.owner);
    const auto hasOne = [&](Cell at) {
      return std::ranges::any_of(field.all<Drop>(), [at](const Drop* one) { return one->at == at; });
    };
    drop->at = field.ground.free({beast.at.x + world.between(-1, 1), beast.at.y + world.between(-1, 1)}, hasOne);
    drop->from = beast.at;
    drop->until = world.time.now() + dropLasts;
    field.add(std::move(drop));
  }
}

bool listens(const Person& who) { return who.field->world.time.now() < who.listensUntil; }

void announce(Field& field, const BeastKind& boss, Cell at) {
  constexpr int monsterAppears = 7;
  const auto place = std::ranges::find(samplePlaces(), field.map, &SamplePlace::index);
  const bool hasParts = place != samplePlaces().end() && place->parts.size() > 1;  // else its name would come twice
  for (Player* const player : field.world.players)
    if (player->inWorld)
      player->send(SP_Chat_System{.iSystemType = monsterAppears,
                                  .uIndex = boss.index,
                                  .uVar1 = uint32_t(field.map),
                                  .uVar2 = hasParts ? packed(Cell{at.y, at.x}) : 0});  // turned round, here alone
}
}  // namespace

// --- people and monsters

void Beast::showTo(Player& player, bool anew) {
  player.send(SP_NPCAppear{.dwFieldUnique = unique,
                           ._NpcIndex = kind.index,
                           ._position = packed(at),
                           ._detail = uint32_t(facing) | (anew ? comesWithEffect : 0) | (kind.sees ? attacksFirst : 0) |
                                      (friendOf(player.me()) ? ourSide : 0),
                           ._uOwner = owner,
                           ._uHPPer = uint32_t(percent()),
                           ._AttackSpeed = 100});
}
void Beast::takeFrom(Player& player) { player.send(SP_DisAppear{.dwFieldUnique = unique, ._detail = fadesOut}); }

void Beast::walk(Cell to, bool fast) {
  constexpr int ofCastle = 12;  // gates, towers and sacred signs, which have no legs
  World& world = field->world;
  if (kind.type == ofCastle || world.time.now() < stepsAt_) return;
  const int change = world.time.now() < slowUntil ? hastens(*row("BuffInfo", slow)) : 0;
  stepsAt_ = world.time.now() + (fast ? kind.run : kind.pace) * 100 / (100 + change);
  // Two that bar each other's way home would stay out there for good, whole again after each blow.
  const Cell next = to == home ? field->stepPast(at, to) : field->ground.step(at, to);
  if (next == at || field->ground.blocked(next) || field->occupied(next)) return;
  field->move(*this, next, [&](Player& player) {
    player.send(SP_NPCMove{
        .dwFieldUnique = unique, ._NpcIndex = kind.index, ._position = packed(next), ._NpcState = uint32_t(fast)});
  });
}

void Beast::live() {
  if (!kind.isBeast()) return;
  const auto nears = [&](Person* one) { return distance(at, one->at) <= 24; };
  if (std::none_of(field->people().begin(), field->people().end(), nears)) return;
  World& world = field->world;
  if (world.time.now() < heldUntil) return;
  Person* const foe = field->find<Person>(enemy);
  const bool fights = foe && foe->alive();
  if (fights && distance(at, home) <= leash) return fight(*foe);
  constexpr double waits = 4;  // for the next blow of others who fight it
  if (enemy && !fights && world.time.now() < struckAt + waits) return;
  if (enemy) {  // it gives up, and is whole again
    enemy = owner = 0;
    hp = kind.hp;
    for (Player* player : field->watching(*this)) {
      player->send(SP_Field_Owner{.uNPCUnique = unique});
      player->send(SP_UpdateHP_MP_NPC{.uFieldUnique = unique, .iCurHP = hp});
    }
  }
  if (distance(at, home) > 4) return walk(home, true);
  if (kind.sees)
    for (Person* near : field->people())
      if (near->alive() && !listens(*near) && distance(at, near->at) <= kind.sees &&
          field->ground.area(near->at) != "Safe_TILE") {
        enemy = near->unique;
        return;
      }
  if (world.time.now() >= stepsAt_ && world.happens(8))
    walk({home.x + world.between(-3, 3), home.y + world.between(-3, 3)}, false);
}

void Beast::fight(Person& foe) {
  if (listens(foe)) return;
  if (distance(at, foe.at) > kind.size) return walk(foe.at, true);
  World& world = field->world;
  if (world.time.now() < strikesAt_) return;
  strikesAt_ = world.time.now() + 1.5;
  stepsAt_ = world.time.now() + 1;  // a step would wait for the blow's end, and be caught up in a leap
  facing = directionTo(at, foe.at);
  const int damage = std::max(1, kind.blow * world.between(85, 115) / 100 - guardOf(foe.who()) / 4 -
                                     optionOf(foe.who(), Item_Option::ITO_ADD_PVE_DEF));
  const bool missed = world.happens(8);
  hurt(foe, *this, missed ? 0 : damage);
  if (missed || !kind.isBoss() || !foe.alive() || world.time.now() < foe.steadyUntil || !world.happens(12)) return;
  hold(foe, row("SpecialSkillInfo", stunned)->number("duration"));
}

// --- what lies on the ground

void Drop::showTo(Player& player, bool anew) {
  if (anew)
    return player.send(SP_FieldItem_Create{._position = packed(at),
                                           .itemIndex = item,
                                           .uFieldUnique = unique,
                                           ._position2 = packed(from),
                                           .uFieldUnique2 = 0,
                                           .uOwnerUnique = owner});
  player.send(
      SP_FieldItem_Appear{._position = packed(at), .itemIndex = item, .uFieldUnique = unique, .uOwnerUnique = owner});
}
void Drop::takeFrom(Player& player) { player.send(SP_FieldItem_DisAppear{.uFieldUnique = unique}); }
void Drop::live() {
  const double left = until - field->world.time.now();
  if (left <= 0) return field->remove(unique);
  if (left > dropLasts - ownersTime || !owner) return;
  owner = 0;  // it is anybody's now
  field->tell(*this, SP_Field_Owner{.uNPCUnique = unique});
}

// --- blows

void wound(Beast& beast, Person& by, int damage) {
  beast.struckAt = beast.field->world.time.now();
  const Person* const first = beast.field->find<Person>(beast.owner);
  if (beast.owner != by.unique && !(first && first->alive())) {
    beast.owner = by.unique;
    beast.field->tell(beast, SP_Field_Owner{.uNPCUnique = beast.unique, .uOwnerUnique = by.unique});
  }
  beast.enemy = by.unique;
  const int wound = std::min(beast.hp, int(damage * beast.frail));
  beast.hp -= wound;
  beast.wounds[by.unique] += wound;
}

static bool resists(const Thing& who) {
  const auto* const person = dynamic_cast<const Person*>(&who);
  const int percent = person ? optionOf(person->who(), Item_Option::ITO_DEBUFF_REGIST) : 0;
  if (percent < 1 || !who.field->world.happens(percent)) return false;
  who.field->tell(who, SP_REGIST_UI{._i32FieldUnique = who.unique});
  return true;
}

void afflict(Thing& sick, Person& by, int buff) {
  const SampleRow* const its = row("BuffInfo", buff);
  if (!its || !its->number("harmful") || resists(sick)) return;
  Field& field = *sick.field;
  World& world = field.world;
  const double lasts = its->number("time") / 1000.0;
  const int damage = std::max(1, int(evaluateFormula(its->text("formula1"))));
  for (double when = 2; buff != slow && when <= lasts; when += 2)  // the last one just before it ends
    world.time.after(when, [&field, damage, buff, unique = sick.unique, who = by.unique] {
      Person *const killer = field.find<Person>(who), *const person = field.find<Person>(unique);
      Player* const player = field.world.playerOf(unique);
      if (player && !std::ranges::count(player->me().buffs, buff, &Buff::index)) return;  // it ended with his life
      if (killer && person && person->alive()) return hurt(*person, *killer, damage, nullptr, buff);
      Beast* const beast = field.find<Beast>(unique);
      if (!beast || !killer) return;
      wound(*beast, *killer, damage);
      field.tell(*beast,
                 SP_Debuff_UpdateHP{
                     .Ui32_FieldUnique = unique, .iCurHP = beast->hp, .iDamage = uint32_t(damage), .DebuffType = buff});
      if (beast->hp == 0) die(*beast, *killer, 0);
    });
  if (Player* const player = world.playerOf(sick.unique)) return addBuff(*player, buff, false, lasts);
  field.tell(sick, SP_BUFF_APPEAR{.uFieldUnique = sick.unique,
                                  .dwCasterFieldUnique = by.unique,
                                  .iBuffIndex = buff,
                                  .uRemainTime = uint32_t(its->number("time"))});
  if (Beast* const beast = dynamic_cast<Beast*>(&sick); beast && buff == slow)
    beast->slowUntil = world.time.now() + lasts;
}

void hold(Thing& who, int milliseconds) {
  constexpr int steady = 6;  // seconds: several foes would hold a player for good
  const double now = who.field->world.time.now(), until = now + milliseconds / 1000.0;
  if (Beast* const beast = dynamic_cast<Beast*>(&who)) beast->heldUntil = until;
  if (Person* const person = dynamic_cast<Person*>(&who)) {
    if (now < person->steadyUntil || resists(who)) return;
    person->strikesAt = until;
    person->steadyUntil = until + steady;
  }
  who.field->tell(who,
                  SP_DEBUFF{.i32Debuff = stunned, .uFieldUnique = who.unique, .uRemainTime = uint32_t(milliseconds)});
}

void die(Beast& beast, Person& killer, uint32_t skill) {
  Field& field = *beast.field;
  World& world = field.world;
  field.tell(beast, SP_Die{.dwFieldUnique_kill = killer.unique,
                           .dwFieldUnique_die = beast.unique,
                           ._ui32AttackType = skill != 0,
                           ._ui32AttackIndex = skill ? skill : uint32_t(killer.who().job),
                           ._ui32AttackAttackDetail = 100});
  Player* const player = world.playerOf(beast.owner);
  const BeastKind& kind = beast.kind;
  beast.died(killer);
  leaveBehind(beast, player);
  for (Player* const near : field.players()) {  // partners learn from it and count it too
    const Visit::Rules* const rules = visitOf(*near).rules;
    const bool isNear = rules || inSight(near->body()->at, beast.at),
               isPartner = (rules && rules->together) || together(world, near->character, beast.owner);
    if (near != player && !(isNear && isPartner)) continue;
    const auto more = [near](int gain, int option) {
      const Item_Option its{option};
      return gain + gain * (auctioned(*near, option) + optionOf(near->me(), its) + boonNow(*near, its)) / 100;
    };
    gainExp(*near, more(near == player ? kind.exp : kind.exp / 2, MoreExp), beast.unique);
    if (near == player && kind.money) earn(*near, more(kind.money, MoreCoins), beast.unique);
    did(*near, GoalType::Kill, kind.index);
  }
  if (beast.back)
    world.time.after(beast.back, [&field, &kind, home = beast.home] {
      auto its = std::make_unique<Beast>(kind, home);
      its->at = field.free(home);  // somebody may stand there
      field.add(std::move(its));
      if (kind.isBoss() && isOpenCountry(field.map)) announce(field, kind, home);
    });
  field.forget(beast.unique);
}

uint32_t looksOfBlow(int job, int damage) { return uint32_t(job) + (damage % 3 == 1 ? 1'000'000'000 : 0); }

void hurt(Person& victim, Thing& by, int damage, const SP_Skill* skill, int buff) {
  constexpr uint32_t missed = 2, missedBySkill = 10;
  Field& field = *victim.field;
  Character& who = victim.who();
  if (who.unhurt) damage = 0;
  if (const int64_t kept = std::min<int64_t>(who.shield, damage); kept > 0) {
    who.shield -= kept;
    damage -= int(kept);
    if (Player* const player = field.world.playerOf(victim.unique))
      player->send(SP_SHEILD_SET{.i32Type = who.shield ? 1 : 3, .i32Sheild = int(who.shield)});
  }
  who.hp = std::max<int64_t>(0, who.hp - damage);
  const auto percent = uint32_t(who.hp * 100 / std::max<int64_t>(1, maxHp(who)));
  const Person* const person = dynamic_cast<Person*>(&by);
  const SP_Attack blow{.dwFieldUnique = by.unique,
                       .dwFieldUnique_Target = victim.unique,
                       ._position = packed(victim.at),
                       ._result = (damage ? 0 : missed) | percent << 4,
                       ._ui32Damage = {{uint32_t(damage)}},
                       .AttackType = {{looksOfBlow(person ? person->who().job : 1, damage)}},
                       ._i32AttackCount = 0x11};
  if (skill) {  // each message shows a damage of its own
    SP_Skill seen = *skill;
    seen._result = (damage ? 0 : missedBySkill) | percent << 4;
    seen.uDamage = uint32_t(damage);
    field.tell(victim, seen);
  } else if (buff) {
    field.tell(
        victim,
        SP_Debuff_UpdateHP{
            .Ui32_FieldUnique = victim.unique, .iCurHP = int(who.hp), .iDamage = uint32_t(damage), .DebuffType = buff});
  } else {
    field.tell(victim, blow);
  }
  if (Player* player = field.world.playerOf(victim.unique); player && player->field == &field)
    player->send(SP_UpdateMyHP_MP_PC{.iType = -1, .iCurHP = int(who.hp), .iCurMP = int(who.mp)});
  if (who.hp > 0) return;
  if (person && person != &victim) noteDuel(field.world, person->who(), who);
  if (Player* const killer = person ? field.world.playerOf(by.unique) : nullptr) did(*killer, GoalType::PlayerKill, 0);
  if (Player* const player = field.world.playerOf(victim.unique)) takeToll(*player, by);
  field.tell(victim, SP_Die{.dwFieldUnique_kill = by.unique,
                            .dwFieldUnique_die = victim.unique,
                            ._ui32AttackIndex = 1,
                            ._ui32AttackAttackDetail = 100});
}

void populate(Field& field) {
  for (const auto& [number, place] : rows("NPCPosInfo")) {
    const BeastKind* const kind = beastKind(place.number("npc"));
    if (kind && place.number("map") == field.map)
      field.add(std::make_unique<Beast>(*kind, Cell{place.number("x"), place.number("y")}));
  }
}

}  // namespace sandbox
