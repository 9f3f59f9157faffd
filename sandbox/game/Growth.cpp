#include "sandbox/game/Growth.h"

#include "data/Formula.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "net/packets/Character.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/skills/Skills.h"
#include "sandbox/game/upgrade/Upgrades.h"

namespace sandbox {
namespace {
// Places in the balance.
enum Part {
  Blow = 0,
  Guard = 3,
  Base = 6,
  Speed = 12,
  FreePoints = 13,
  FreeSkillPoints = 14,
  Recovery = 15,
  CriticalDamage = 24,
  AgainstPeople = 48,
  AgainstBeasts = 50,
  Weight = 52,
  Power = 54,
  Critical = 55,
  Hit = 56,
  Miss = 57,
  Bonus = 60
};
constexpr int Damage[] = {21, 32, 41};                                       // what is added to a blow of each kind,
constexpr int ofSkills = 1, always = 2;                                      // and after it to skills, and to both
enum Point { Strength, Dexterity, Intellect, Constitution, Wisdom, Charm };  // as they are placed
constexpr int placesInBalance[] = {0, 1, 2, 4, 3, 5}, basePoints = 10;

// What a point of a base stat brings beside the fixed part.
float weightOf(const Character& who, const char* stat) {
  const SampleRow* const weights = row("StatWeight", who.job);
  return weights ? float(weights->number(stat)) / 1000 : 0;
}
int kindOfBlow(const Character& who) { return who.job == 1 || who.job == 7 ? 0 : who.job == 2 || who.job == 6 ? 1 : 2; }

// The items' options that go into the balance as they are. They run beside its entries: a run's first and last option,
// and the entry of the first.
int partOf(int option) {
  constexpr std::array<int, 3> runs[] = {{1, 1, Blow},
                                         {2, 2, Guard},
                                         {3, 5, Damage[0]},
                                         {6, 6, Critical},
                                         {7, 12, CriticalDamage},
                                         {21, 21, Blow + 1},
                                         {22, 22, Guard + 1},
                                         {23, 25, Damage[1]},
                                         {28, 31, Damage[1] + 3},
                                         {41, 41, Blow + 2},
                                         {42, 42, Guard + 2},
                                         {43, 45, Damage[2]},
                                         {48, 51, Damage[2] + 3},
                                         {63, 64, Recovery + 2},
                                         {65, 66, Recovery},
                                         {67, 67, Speed},
                                         {68, 69, Weight},
                                         {71, 71, AgainstPeople},
                                         {72, 72, AgainstBeasts},
                                         {73, 73, AgainstPeople + 1},
                                         {74, 74, AgainstBeasts + 1},
                                         {91, 94, Hit}};
  for (const auto& [first, last, part] : runs)
    if (first <= option && option <= last) return part + option - first;
  return -1;
}
int percentOf(int option) {  // the same for those that stand apart
  constexpr std::array percents{Item_Option::ITO_COIN_UP, Item_Option::ITO_EXP_UP, Item_Option::ITO_WARP_DISCOUNT,
                                Item_Option::ITO_DEBUFF_REGIST};
  const auto found = std::find(percents.begin(), percents.end(), Item_Option{option});
  return found == percents.end() ? -1 : int(found - percents.begin());
}
// How much combat power lies in each point of an entry.
int worthOf(int part) {
  for (const int damage : Damage)
    if (part >= damage && part <= damage + always) return part == damage + ofSkills ? 3 : 5;
  if (part >= AgainstPeople && part < Weight) return 3;
  return part < 0 ? 0 : part < Guard ? 5 : part < Base ? 3 : part == Critical ? 10 : part == CriticalDamage ? 1 : 0;
}
}  // namespace

BalanceInfo balanceOf(const Character& who) {
  BalanceInfo all;
  auto& parts = all._i32PartsArray;
  // What placed points bring, reckoned as the character screen has promised it: with those that everybody has.
  const auto placed = [&](Point point, float each, float part = 1) {
    const auto of = [&](int points) { return int(each * float(points) / part); };
    return of(basePoints + who.points[point]) - of(basePoints);
  };
  all._i64PartsArray[0] = 100 + 20 * who.level + placed(Constitution, 8 + weightOf(who, "health"));
  all._i64PartsArray[1] = 60 + 10 * who.level + placed(Wisdom, 5 + weightOf(who, "wisdom"));
  const char* const stats[] = {"strength", "agility", "intellect"};
  for (int kind = 0; kind < 3; ++kind) {
    const float weight = weightOf(who, stats[kind]);
    parts[size_t(Blow + kind)] = 2 * who.level + placed(Point(kind), 1.5f + weight, 2);
    parts[size_t(Guard + kind)] = who.level + placed(Point(kind), 0.5f + weight, 2);
  }
  parts[Recovery] = placed(Constitution, 1, 2);
  parts[Recovery + 1] = placed(Wisdom, 1, 2);
  parts[Weight] = placed(Constitution, 1, 4);
  parts[CriticalDamage + 5] = placed(Charm, 0.3f);  // of the blows that hit him
  all._i16PartsArray[size_t(percentOf(int(Item_Option::ITO_DEBUFF_REGIST)))] = int16_t(placed(Charm, 0.025f));
  for (size_t i = 0; i < who.points.size(); ++i) parts[size_t(Base + placesInBalance[i])] = basePoints + who.points[i];
  parts[Speed] = 100;
  const auto critical = [&](int dexterity, int charm) {
    return int(0.01f * weightOf(who, "agility") * float(basePoints + dexterity) +
               0.005f * weightOf(who, "charm") * float(basePoints + charm));
  };
  parts[Critical] = 5 + critical(who.points[Dexterity], who.points[Charm]) - critical(0, 0);
  parts[Hit] = parts[Miss] = 10 + who.level;
  parts[FreePoints] = who.freePoints;
  parts[FreeSkillPoints] = who.freeSkillPoints;

  const auto give = [&](int option, int value) {
    if (const int part = partOf(option); part >= 0) parts[size_t(part)] += value;
    if (const int part = percentOf(option); part >= 0) all._i16PartsArray[size_t(part)] += int16_t(value);
    if (option == 61) all._i64PartsArray[0] += value;
    if (option == 62) all._i64PartsArray[1] += value;
    if (option == 1)  // strength serves each weapon,
      parts[Blow + 1] += value, parts[Blow + 2] += value;
    if (option == 2)  // and clothes guard against all kinds
      parts[Guard + 1] += value, parts[Guard + 2] += value;
  };
  const auto add = [&](const ItemKind& kind, int reinforcement) {
    for (const ItemKind::Stat& stat : kind.stats) give(stat.option, oneOf(stat.values, reinforcement));
  };
  for (const auto& [way, options] : who.grown)
    for (const auto& [option, value] : options) give(option, value);
  std::map<int, int> sets;
  for (const uint64_t unique : who.worn[size_t(who.wornSet)])
    for (const Item& item : who.bag)
      if (const ItemKind* kind = unique && item.unique == unique ? itemKind(item.index) : nullptr) {
        add(*kind, item.reinforcement);
        for (const auto& [option, value] : workedInto(item)) give(option, value);
        if (kind->set) ++sets[kind->set];
      }
  for (const auto& [set, pieces] : sets)
    for (const auto& [option, value] : ofSet(set, pieces)) give(option, value);
  constexpr int byItself = 4;  // a skill that needs no order
  for (const auto& [index, skill] : who.skills)
    if (const SampleRow* const its = skillRow(index, skill.level); its && its->number("detailType") == byItself) {
      all._i64PartsArray[0] += effectOf(*its, Skill_Option_Vovadu::INCREASE_HP);
      parts[Critical] += effectOf(*its, Skill_Option_Vovadu::CRITICAL_RATE_INCREASE);
    }
  for (const Buff& buff : who.buffs) {
    if (const ItemKind* kind = buff.ofItem ? itemKind(buff.index) : nullptr) add(*kind, 0);
    const SampleRow* const its = buff.ofItem ? nullptr : row("BuffInfo", buff.index);
    if (!its) continue;
    constexpr int strength = 59, protection = 7;  // of the first kind of blow: the others follow
    for (int i = 1; i <= 5; ++i) {
      const int ability = its->number(fmt::format("ability{}", i)),
                value = int(evaluateFormula(its->text(fmt::format("formula{}", i))));
      if (ability >= strength && ability < strength + 3) parts[size_t(Blow + ability - strength)] += value;
      if (ability >= protection && ability < protection + 3) parts[size_t(Guard + ability - protection)] += value;
    }
  }
  parts[Power] = int(all._i64PartsArray[0] / 4);
  const int damage = Damage[kindOfBlow(who)];
  for (const int part :
       {Blow + kindOfBlow(who), damage, damage + ofSkills, damage + always, int(Guard), int(Critical),
        int(CriticalDamage), int(AgainstPeople), AgainstPeople + 1, int(AgainstBeasts), AgainstBeasts + 1})
    parts[Power] += parts[size_t(part)] * worthOf(part);
  return all;
}

int64_t maxHp(const Character& who) { return balanceOf(who)._i64PartsArray[0]; }
int64_t maxMp(const Character& who) { return balanceOf(who)._i64PartsArray[1]; }
int blowOf(const Character& who) {
  const int kind = kindOfBlow(who);
  const auto parts = balanceOf(who)._i32PartsArray;
  return parts[size_t(Blow + kind)] + parts[size_t(Damage[kind])] + parts[size_t(Damage[kind] + always)];
}
int skillDamageOf(const Character& who) {
  return balanceOf(who)._i32PartsArray[size_t(Damage[kindOfBlow(who)] + ofSkills)];
}
int guardOf(const Character& who, const Character* from) {
  return balanceOf(who)._i32PartsArray[size_t(Guard + (from ? kindOfBlow(*from) : 0))];
}
int optionOf(const Character& who, Item_Option option) {
  const BalanceInfo all = balanceOf(who);
  const int part = partOf(int(option)), percent = percentOf(int(option));
  return part >= 0 ? all._i32PartsArray[size_t(part)] : percent >= 0 ? all._i16PartsArray[size_t(percent)] : 0;
}
int attackSpeedOf(const Character& who) { return balanceOf(who)._i32PartsArray[Speed]; }

int powerOf(const Character& who) { return balanceOf(who)._i32PartsArray[Power]; }

void tellStats(Player& player) {
  player.send(SP_CharStat{.balanceInfo = balanceOf(player.me())});
  heal(player, 0, 0);  // there may be less room for health than before
}

namespace {
void tellPowers(Player& player) {
  constexpr size_t total = 11;
  const Character& me = player.me();
  SP_USER_CONTENTS_POWER powers;
  for (const auto& [way, options] : me.grown)
    for (const auto& [option, value] : options) {
      if (size_t(way) >= total) continue;
      powers.i32ContentsPower[size_t(way)] += option == 61 ? value / 4 : value * worthOf(partOf(option));
    }
  powers.i32ContentsPower[total] = powerOf(me);
  player.send(powers);
}
const OnEntry grown(+[](Player& player) {
  if (!player.me().grown.empty()) tellPowers(player);
});
}  // namespace
void strengthen(Player& player, int way, std::map<int, int> options) {
  player.me().grown[way] = std::move(options);
  tellStats(player);
  tellPowers(player);
}

void heal(Player& player, int64_t hp, int64_t mp) {
  constexpr int byOwnMeans = -1;
  Character& me = player.me();
  if (me.hp <= 0) return;
  const auto before = std::pair(me.hp, me.mp);
  me.hp = std::clamp<int64_t>(me.hp + hp, 1, maxHp(me));
  me.mp = std::clamp<int64_t>(me.mp + mp, 0, maxMp(me));
  if (before == std::pair(me.hp, me.mp)) return;
  player.send(SP_UpdateMyHP_MP_PC{.iType = byOwnMeans, .iCurHP = int(me.hp), .iCurMP = int(me.mp)});
}

int64_t neededExp(int level) {
  const SampleRow* const needed = row("ExpInfo", level);
  return needed ? needed->number("exp") : std::numeric_limits<int64_t>::max();
}

void gainExp(Player& player, int64_t exp, Number from) {
  Character& me = player.me();
  if (me.level >= highestLevel) return;
  me.exp += exp;
  const int before = me.level;
  while (me.level < highestLevel && me.exp >= neededExp(me.level)) {
    me.exp -= neededExp(me.level++);
    ++me.freePoints;
    ++me.freeSkillPoints;
  }
  if (me.level == highestLevel) me.exp = 0;
  if (me.level == before) return player.send(SP_Exp{.iCurExp = me.exp});
  if (me.hp > 0) {  // what he has poisoned may fall after him
    me.hp = maxHp(me);
    me.mp = maxMp(me);
  }
  player.send(SP_LevelUp{.iLevel = me.level, ._TargetFieldUnique = from});
  player.send(SP_Exp{.iCurExp = me.exp});
  tellStats(player);
  player.send(SP_UpdateMyHP_MP_PC{.iType = -1, .iCurHP = int(me.hp), .iCurMP = int(me.mp)});
  did(player, GoalType::LevelAttain, me.level);
}

}  // namespace sandbox
