// Blows and skills of the players, and what they pick up.
#include "net/packets/Combat.h"

#include "data/Formula.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Quests.h"
#include "net/packets/Rivals.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
using enum Item_Option;
constexpr uint32_t hits = 0, refused = 1, missed = 2;

int reachOf(int job) { return job == 2 ? 4 : job >= 3 && job <= 5 ? 3 : 2; }

// What can be struck from here: a monster, or another player where both may fight.
struct Aim {
  Beast* beast = nullptr;
  Person* person = nullptr;
  explicit operator bool() const { return beast || person; }
  Thing& thing() const { return beast ? static_cast<Thing&>(*beast) : *person; }
};
// Wherever the client's map doesn't call it safe; at a castle the sides decide.
bool playersFight(const Field& field, Cell at) {
  constexpr int castle = 3;
  for (const SamplePlace& place : samplePlaces())
    if (place.index == field.map) return place.pvp != 0 && place.type != castle && field.ground.area(at) != "Safe_TILE";
  return false;
}
Aim aimAt(Player& player, Number unique, int reach) {
  Person* const body = player.body();
  if (!body || !body->alive() || player.me().mounted) return {};
  Aim aim;
  if (Beast* const beast = player.field->find<Beast>(unique);
      beast && (beast->kind.isBeast() || beast->kind.isStill()) && !beast->friendOf(player.me()))
    aim.beast = beast;
  Person* const other = player.field->find<Person>(unique);
  if (other && other != body && other->alive() && player.me().fightsPlayers &&
      ((playersFight(*player.field, other->at) && !together(*player.world, other->unique, player.character)) ||
       foes(player.me(), other->who())))
    aim.person = other;
  const int size = aim.beast ? aim.beast->kind.size : 1;
  return aim && distance(body->at, aim.thing().at) <= reach + size + 1 ? aim : Aim{};
}

int damageOf(Player& player, const Aim& aim, int percent, int more) {
  const Character& me = player.me();
  more += optionOf(me, aim.beast ? ITO_ADD_PVE_ATTACK : ITO_ADD_PVP_ATTACK);
  if (aim.person) more -= optionOf(aim.person->who(), ITO_ADD_PVP_DEF);
  const int guard = aim.beast ? aim.beast->kind.guard : guardOf(aim.person->who(), &me);
  int blow = blowOf(me) * percent / 100 - guard / 4;
  if (aim.person) blow = std::max(blow, int(maxHp(me) * percent / 2000));  // or newcomers would fight for minutes
  return std::max(1, (blow + more) * player.world->between(90, 110) / 100);
}

// The first blow at once, then as fast as the weapon allows; what comes earlier is a little early, not refused.
bool tooEarly(Player& player) {
  Person& body = *player.body();
  const double now = player.world->time.now(), pause = 100.0 / std::max(30, attackSpeedOf(player.me()));
  if (now < body.strikesAt - pause / 2) return true;
  body.strikesAt = std::max(now, body.strikesAt) + pause;
  return false;
}

const OnRequest attack(+[](Player& player, const CP_Attack& asked) {
  Character& me = player.me();
  const Aim aim = aimAt(player, asked.dwFieldUnique, reachOf(me.job));
  // A refusal names a damage, or the client would take it for a miss.
  if (!aim || tooEarly(player))
    return player.send(SP_Attack{.dwFieldUnique = me.unique,
                                 .dwFieldUnique_Target = asked.dwFieldUnique,
                                 ._result = refused,
                                 ._ui32Damage = {{1}},
                                 ._i32AttackCount = 0x11});
  World& world = *player.world;
  Person& body = *player.body();
  body.facing = directionTo(body.at, aim.thing().at);
  constexpr int usual = 3, most = 60;  // percent
  const bool misses = !world.happens(93),
             critical = !misses && world.happens(std::min(most, usual + optionOf(me, ITO_CRITICAL_PERSENT)));
  const int damage = misses     ? 0
                     : critical ? damageOf(player, aim, 170, optionOf(me, ITO_CRITICAL_DAMAGE))
                                : damageOf(player, aim, 100, 0);
  if (aim.person) return hurt(*aim.person, body, damage);
  wound(*aim.beast, body, damage);
  player.field->tell(body, SP_Attack{.dwFieldUnique = me.unique,
                                     .dwFieldUnique_Target = asked.dwFieldUnique,
                                     ._position = packed(aim.beast->at),
                                     ._result = (misses ? missed : hits) | uint32_t(aim.beast->percent()) << 4 |
                                                uint32_t(world.between(0, 1)) << 16,
                                     ._ui32Damage = {{uint32_t(damage)}},
                                     .AttackType = {{looksOfBlow(me.job, damage)}},
                                     ._i32AttackCount = 0x11,
                                     .Critical = critical});
  if (aim.beast->hp == 0) return die(*aim.beast, body, 0);
  if (critical)
    player.field->tell(body, SP_STIFFNESS{._dwFieldUnique = aim.beast->unique, ._dwAttackerFieldUnique = me.unique});
});

// --- skills

enum SkillRefusal {
  UnknownSkill = 1,
  TooEarlyForIt = 2,
  CantNow = 3,
  WrongTarget = 4,
  TooFar = 5,
  TooLittleMana = 7,
  Rides = 10
};

void answer(Player& player, const CP_Skill& asked, int result) {
  player.send(SP_Skill{._result = uint32_t(result),
                       .iSkillIndex = asked.iSkillIndex,
                       .iSkillLv = 1,
                       .dwFieldUnique1 = player.character,
                       .dwFieldUnique2 = asked.dwFieldUnique});
}

// One of those whom the skill hits. `shown` tells what the others see of it.
void strike(Player& player, const SampleRow& its, const Skill& skill, const Aim& aim, SP_Skill shown) {
  Person& body = *player.body();
  const int damage =
      damageOf(player, aim, int(100 * evaluateFormula(its.text("formula1"))), skillDamageOf(player.me())) *
      (1000 + practised(int(shown.iSkillIndex), skill.practice)) / 1000;
  shown.dwFieldUnique2 = aim.thing().unique;
  shown._position = packed(aim.thing().at);
  shown.uDamage = uint32_t(damage);
  if (aim.person) {
    hurt(*aim.person, body, damage, &shown);
    if (!aim.person->alive()) return;
  } else {
    wound(*aim.beast, body, damage);
    shown._result = uint32_t(aim.beast->percent()) << 4;
    player.field->tell(body, shown);
    if (aim.beast->hp == 0) return die(*aim.beast, body, shown.iSkillIndex);
  }
  afflict(aim.thing(), body, its.number("buff"));
  if (const int seconds = effectOf(its, Skill_Option_Vovadu::STOP)) hold(aim.thing(), seconds * 1000);
}
// The monsters that it reaches beside its target: around himself, or around that one.
std::vector<Number> alsoHit(Player& player, const SampleRow& its, const Aim& aim) {
  const int aroundMe = effectOf(its, Skill_Option_Vovadu::ATTACK_RANGE_MYSELF),
            reach = std::max(aroundMe, effectOf(its, Skill_Option_Vovadu::ATTACK_RANGE_TARGET));
  const Cell middle = aroundMe ? player.body()->at : aim.thing().at;
  std::vector<Number> others;
  for (const Beast* one : reach ? player.field->all<Beast>() : std::vector<Beast*>())
    if (one != aim.beast && one->kind.isBeast() && !one->friendOf(player.me()) &&
        distance(middle, one->at) < reach + one->kind.size)
      others.push_back(one->unique);
  return others;
}

// Whom of his own side it serves: himself, a partner whom he has chosen, or all of them who are near.
std::vector<Number> served(Player& player, const SampleRow& its, Number chosen) {
  constexpr int partners = 7, chosenOne = 8;
  const int target = its.number("target");
  const auto isNear = [&](const Person& one) {
    return one.alive() && one.unique != player.character && together(*player.world, one.unique, player.character) &&
           distance(one.at, player.body()->at) <= its.number("range") + 2;
  };
  std::vector<Number> all;
  for (const Person* one : player.field->people())
    if ((target == partners || (target == chosenOne && one->unique == chosen)) && isNear(*one))
      all.push_back(one->unique);
  if (all.empty() && target != partners) all.push_back(player.character);
  return all;
}

const OnRequest useSkill(+[](Player& player, const CP_Skill& asked) {
  constexpr int enemies = 3;
  Character& me = player.me();
  Person* const body = player.body();
  const auto held = me.skills.find(int(asked.iSkillIndex));
  const SampleRow* const its = held == me.skills.end() ? nullptr : skillRow(held->first, held->second.level);
  if (!its || !body) return answer(player, asked, UnknownSkill);
  if (me.hp <= 0 || me.mounted) return answer(player, asked, CantNow);
  const double now = player.world->time.now();
  Skill& skill = held->second;
  if (now < skill.readyAt - 0.3) return answer(player, asked, TooEarlyForIt);
  const int mana = std::max(0, its->number("mana") - optionOf(me, ITO_MP_CONSUMPTION_REDUCTION));
  if (me.mp < mana) return answer(player, asked, TooLittleMana);
  const bool isAttack = its->number("target") == enemies;
  const Aim aim = isAttack ? aimAt(player, asked.dwFieldUnique, its->number("range") + 1) : Aim{};
  if (isAttack && !aim) return answer(player, asked, player.field->find(asked.dwFieldUnique) ? TooFar : WrongTarget);
  const std::vector<Number> others = isAttack ? alsoHit(player, *its, aim) : served(player, *its, asked.dwFieldUnique);
  if (!isAttack && others.empty()) return answer(player, asked, WrongTarget);

  skill.readyAt = now + its->number("ownCool") / 1000.0;
  heal(player, 0, -mana);
  SP_Skill used{.iSkillIndex = asked.iSkillIndex,
                .iSkillLv = skill.level,
                .dwFieldUnique1 = me.unique,
                .dwFieldUnique2 = isAttack ? asked.dwFieldUnique : FieldId(others[0]),
                ._position = packed(isAttack ? aim.thing().at : body->at),
                ._i32SkillProficiency = skill.practice};
  player.field->tell(*body, used);  // what he does
  used.Type = 1;                    // and what it does
  did(player, GoalType::Skill, int(asked.iSkillIndex));
  if (isAttack) strike(player, *its, skill, aim, used);
  for (const Number one : others) {
    if (!isAttack) {
      used.Type = 0, used.dwFieldUnique2 = one;
      if (one != others[0]) player.field->tell(*body, used);  // on each of them it is seen
      workOn(player, *its, one);
    } else if (Beast* const beast = player.field->find<Beast>(one)) {
      used.Type = 2;  // the look of its use comes but once
      strike(player, *its, skill, {.beast = beast}, used);
    }
  }
});

// --- what else a tap does

const OnRequest fights(+[](Player& player, const CP_PK_MODE& asked) {
  Character& me = player.me();
  me.fightsPlayers = asked.i32Mode != 0;
  const SP_Tendency tendency = tendencyOf(me);
  player.send(tendency);
  player.tellOthers(tendency);
});
// After a lost line his client still believes that he does.
const OnEntry fightsNoMore(
    +[](Player& player) { player.send(tendencyOf(player.me())); }, OnEntry::First);

const OnRequest look(+[](Player& player, const CP_ClickNPC& asked) {
  if (const Beast* const beast = player.field ? player.field->find<Beast>(asked.dwFieldUnique) : nullptr)
    player.send(SP_UpdateHP_MP_NPC{.uFieldUnique = beast->unique, .iCurHP = beast->hp});
});

const OnRequest pickUp(+[](Player& player, const CP_FieldItem_Pickup& asked) {
  Drop* const drop = player.field ? player.field->find<Drop>(asked.uFieldUnique) : nullptr;
  if (!drop) return;  // he has travelled on since, or it has vanished before his eyes
  const auto refuse = [&](int why) {
    player.send(SP_FieldItem_Pickup{.iResult = why, .iItemIndex = drop->item, .uFieldUnique = asked.uFieldUnique});
  };
  if (distance(drop->at, player.body()->at) > 3) return refuse(NotYours);
  if (drop->owner && drop->owner != player.character && !sharesLoot(*player.world, player.character, drop->owner))
    return refuse(NotYours);
  if (!hasRoom(player.me(), drop->item, drop->count)) return refuse(67);
  const int item = drop->item, count = drop->count;
  refuse(Fine);
  player.field->remove(asked.uFieldUnique);
  give(player, item, count);
});
}  // namespace
}  // namespace sandbox
