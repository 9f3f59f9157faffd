#include "data/items/ItemEnums.h"
#include "data/skills/TextData_SKillInfo.h"
#include "data/skills/TextData_SpecialSkill.h"
#include "engine/base/Lists.h"
#include "sandbox/art/Pictures.h"
#include "sandbox/content/SampleRows.h"

using namespace stuffs;
using enum Item_Option;

namespace {
// Each job in the colour of its dress, with its own way to strike, to shoot and to reach many.
struct JobLook {
  Stuff color;
  Drawing strike, shot, area;
};
const JobLook jobs[] = {
    {{{0.46f, 0.60f, 0.92f}, {0.18f, 0.27f, 0.52f}}, {things::slash, steel, white}, {things::sword}, {things::crossed}},
    {{{0.50f, 0.80f, 0.52f}, {0.16f, 0.38f, 0.26f}},
     {things::bow, wood, gold},
     {things::arrows, steel, wood},
     {things::target, red}},
    {{{0.78f, 0.54f, 0.92f}, {0.34f, 0.18f, 0.46f}},
     {things::talisman, paper, red},
     {things::bolt, gold},
     {things::burst, purple, gold}},
    {{{0.98f, 0.66f, 0.38f}, {0.54f, 0.26f, 0.12f}},
     {things::fist, gold, red},
     {things::beads, wood, gold},
     {things::burst, orange, gold}},
    {{{0.52f, 0.86f, 0.82f}, {0.14f, 0.42f, 0.42f}}, {things::needle}, {things::needle}, {things::halo, jade, white}},
    {{{0.76f, 0.74f, 0.70f}, {0.30f, 0.28f, 0.28f}},
     {things::rifle, wood, gold},
     {things::burst, orange, gold},
     {things::flame, orange, gold}},
    {{{0.98f, 0.46f, 0.40f}, {0.50f, 0.12f, 0.14f}},
     {things::fist, skin, red},
     {things::gauntlet, iron, gold},
     {things::burst, red, gold}},
    {{{0.80f, 0.72f, 0.54f}, {0.30f, 0.26f, 0.24f}},
     {things::fist, skin, red},
     {things::star},
     {things::halo, gold, white}}};
const JobLook& lookOf(int jobBits) {
  for (int i = 0; i < 7; ++i)
    if (jobBits == 1 << i) return jobs[i];
  return jobs[7];
}

constexpr Drawing plain(Thing* thing, Stuff main = gold, Stuff trim = white) { return {thing, main, trim}; }

// What an effect looks like, whoever gives it.
Drawing effectDrawing(int effect) {
  using enum Skill_Option_Vovadu;
  switch (Skill_Option_Vovadu(effect)) {
    case ADD_DEFENSE_CLOSE:
    case ADD_DEFENSE_FAR:
    case ADD_DEFENSE_MAGIC:
    case ATTACK_NULLIFICATION:
    case IMMORTAL:
    case REFLECT_SKILL:
    case MELEE_DEF_DOWN:
    case RANGED_DEF_DOWN:
    case SORCERY_DEF_DOWN: return plain(things::shield, blue, gold);
    case SHIELD: return plain(things::bell, gold, bronze);
    case DECREASE_SPEED:
    case INCREASE_SPEED:
    case SLOW:
    case RUSH:
    case RETREAT: return plain(things::boot, leather, gold);
    case RECOVERY_HP:
    case HP_RECOVERY_TIME: return plain(things::cross, green);
    case INCREASE_HP:
    case INCREASE_HEALTHY:
    case HP_ITEM_INCREASE: return plain(things::heart, red);
    case RECOVERY_MP:
    case INCREASE_MP:
    case MP_ITEM_INCREASE:
    case MP_RECOVERY_TIME:
    case REDUCE_NEED_MP:
    case INCREASE_ENERGY: return plain(things::drop, blue);
    case INCREASE_ATTACKSPEED:
    case DECREASE_ATTACKSPEED:
    case INCREASE_AGILITY:
    case ATTACK_CONTINUOUS: return plain(things::wind, white);
    case PUSH:
    case PULL: return plain(things::wind, blue);
    case STOP: return plain(things::chain, iron, steel);
    case POISON: return plain(things::poison, green);
    case BURN: return plain(things::flame, orange, gold);
    case BLEED: return plain(things::drop, red);
    case REMOVE_BUFF:
    case TARGET_SELECT_REMOVE_BUFF:
    case REMOVE_DEBUFF: return plain(things::cycle, white);
    case INCREASE_BUFF_DURATION:
    case INCREASE_DEBUFF_DURATION: return plain(things::hourglass, gold, wood);
    case INCREASE_INTELLECT:
    case ADD_DAMAGE_MAGIC:
    case ADD_SKILLDAMAGE_MAGIC:
    case SOCERY_DAMAGE_INCREASE: return plain(things::talisman, paper, red);
    case ADD_DAMAGE_FAR:
    case ADD_SKILLDAMAGE_FAR:
    case RANGE_DAMAGE_INCREASE: return plain(things::arrows, steel, wood);
    case CRITICAL_RATE_INCREASE: return plain(things::burst, orange, gold);
    case INCREASE_CHARM: return plain(things::star);
    case INCREASE_POWER: return plain(things::fist, skin, red);
    default: return plain(things::sword, steel, gold);
  }
}

Drawing statDrawing(Item_Option stat) {
  switch (stat) {
    case ITO_MELEE_DEF:
    case ITO_RANGED_DEF:
    case ITO_SORCERY_DEF:
    case ITO_ADD_PVP_DEF:
    case ITO_ADD_PVE_DEF:
    case ITO_DEBUFF_REGIST: return plain(things::shield, blue, gold);
    case ITO_CRITICAL_PERSENT:
    case ITO_CRITICAL_DAMAGE:
    case ITO_CRITICAL_DAMAGE_IGNORE: return plain(things::burst, orange, gold);
    case ITO_RANGED_ATTACK:
    case ITO_RANGED_DAMAGE:
    case ITO_RANGED_SKILL_DAMAGE:
    case ITO_RANGED_ADD_DAMAGE:
    case ITO_RANGED_DEFENSE_IGNORE:
    case ITO_RANGED_DAMAGE_IGNORE:
    case ITO_RANGED_SKILL_DAMAGE_IGNORE:
    case ITO_RANGED_ADD_DAMAGE_IGNORE: return plain(things::arrows, steel, wood);
    case ITO_SORCERY_ATTACK:
    case ITO_SORCERY_DAMAGE:
    case ITO_SORCERY_SKILL_DAMAGE:
    case ITO_SORCERY_ADD_DAMAGE:
    case ITO_SORCERY_DEFENSE_IGNORE:
    case ITO_SORCERY_DAMAGE_IGNORE:
    case ITO_SORCERY_SKILL_DAMAGE_IGNORE:
    case ITO_SORCERY_ADD_DAMAGE_IGNORE: return plain(things::talisman, paper, red);
    case ITO_ADD_HP:
    case ITO_ADD_HP_NATURAL_RECOVERY:
    case ITO_ADD_HP_RECOVERY: return plain(things::heart, red);
    case ITO_HP_RECOVERY:
    case ITO_HP_RECOVERY_PERSENT: return plain(things::cross, green);
    case ITO_ADD_MP:
    case ITO_ADD_MP_NATURAL_RECOVERY:
    case ITO_ADD_MP_RECOVERY:
    case ITO_MP_CONSUMPTION_REDUCTION:
    case ITO_MP_RECOVERY:
    case ITO_MP_RECOVERY_PERSENT: return plain(things::drop, blue);
    case ITO_ADD_ATTACK_SPEED:
    case ITO_MISS:
    case ITO_Avoid: return plain(things::wind, white);
    case ITO_ADD_MASS: return plain(things::bag, leather, gold);
    case ITO_ADD_PVP_ATTACK: return plain(things::crossed);
    case ITO_ADD_PVE_ATTACK: return plain(things::paw, white);
    case ITO_EXP_UP:
    case ITO_INDEX_SKILL_UP:
    case ITO_ACTIVE_SKILL_UP:
    case ITO_PASSIVE_SKILL_UP: return plain(things::book, indigo, ink);
    case ITO_HIT:
    case ITO_STIFFNSS_HIT:
    case ITO_FALLDOWN_HIT:
    case ITO_HitRate: return plain(things::target, red);
    case ITO_COIN_UP: return plain(things::coin, bronze);
    case ITO_Poison: return plain(things::poison, green);
    case ITO_Bleed: return plain(things::drop, red);
    case ITO_Ignite: return plain(things::flame, orange, gold);
    case ITO_Freeze: return plain(things::snow, blue);
    case ITO_Stun: return plain(things::spiral);
    case ITO_Sleep: return plain(things::sleep, blue);
    case ITO_WalkSpeed: return plain(things::boot, leather, gold);
    default: return plain(things::sword);
  }
}

Drawing stateDrawing(int state) {
  using enum e_StateModifiers;
  switch (e_StateModifiers(state)) {
    case Stun: return plain(things::spiral);
    case Blind: return plain(things::eye, grey);
    case Freeze: return plain(things::snow, blue);
    case Stone: return plain(things::ore, grey, steel);
    case Sleep: return plain(things::sleep, blue);
    case Slow: return plain(things::boot, leather, gold);
    case Binding: return plain(things::chain, iron, steel);
    case Poison: return plain(things::poison, green);
    default: return plain(things::skull, white);
  }
}

constexpr Stuff goodGround{{0.36f, 0.74f, 0.72f}, {0.10f, 0.34f, 0.38f}},
    goodRing{{0.74f, 0.98f, 0.86f}, {0.22f, 0.58f, 0.50f}}, harmGround{{0.82f, 0.30f, 0.34f}, {0.36f, 0.08f, 0.13f}},
    harmRing{{1.00f, 0.52f, 0.44f}, {0.62f, 0.14f, 0.16f}};

InkSheet small(Drawing drawing, bool harmful, int size) {
  drawing.mark = harmful ? things::down : things::up;  // good and harm are told apart without colours too
  drawing.markMain =
      harmful ? Stuff{{1.0f, 0.90f, 0.55f}, {0.98f, 0.56f, 0.22f}} : Stuff{{0.86f, 1.0f, 0.66f}, {0.42f, 0.80f, 0.34f}};
  return harmful ? paint(drawing, size, Ground::Harm, harmGround, harmRing)
                 : paint(drawing, size, Ground::Good, goodGround, goodRing);
}
constexpr Stuff rings[] = {gold, steel, green, blue, purple, red, gold, gold};  // as names are written
}  // namespace

SkillLook skillLook(const SampleRow& row) {
  SkillLook skill{row.number("job"),
                  row.number("detailType"),
                  row.number("range"),
                  row.number("grade"),
                  row.number("detailType") == int(SkillType_New::Passive),
                  {}};
  for (int i = 1; i <= 5; ++i)
    if (const int effect = row.number(fmt::format("effect{}", i))) skill.effects.push_back(effect);
  return skill;
}
InkSheet skillIcon(const SkillLook& skill, int size) {
  using enum Skill_Option_Vovadu;
  const JobLook& job = lookOf(skill.job);
  const auto does = [&](Skill_Option_Vovadu effect) { return holds(skill.effects, int(effect)); };
  const int first = skill.effects.empty() ? 0 : skill.effects[0];
  Drawing drawing;
  constexpr SkillType_New helps[] = {SkillType_New::Special, SkillType_New::Buff, SkillType_New::Buff_New};
  if (skill.passive || std::ranges::count(helps, SkillType_New(skill.kind))) {
    drawing = effectDrawing(first);
    const bool healsOne = first == int(RECOVERY_HP) && skill.grade == 1;
    if (!skill.passive && !healsOne) drawing.mark = things::up, drawing.markMain = green;
  } else if (const bool hinders = skill.kind == int(SkillType_New::Debuff); hinders && !does(ADD_DAMAGE)) {
    drawing = effectDrawing(first);
    drawing.mark = things::down, drawing.markMain = red;
  } else {
    const bool area = does(ATTACK_RANGE_MYSELF) || does(ATTACK_RANGE_TARGET) || does(ATTACK_MULTIPLE);
    drawing = area ? job.area : skill.range > 1 && !hinders ? job.shot : job.strike;
    for (const auto& [effect, mark, color] : {std::tuple{BURN, &things::flame, orange},
                                              {POISON, &things::poison, green},
                                              {BLEED, &things::drop, red},
                                              {STOP, &things::chain, iron},
                                              {SLOW, &things::snow, blue}})
      if (does(effect)) drawing.mark = mark, drawing.markMain = color;
    if (!drawing.mark && skill.grade >= 4) drawing.mark = things::star, drawing.markMain = gold;  // his best blow
  }
  const Stuff ring = skill.passive ? ink : rings[std::clamp(skill.grade, 0, 7)];
  return paint(drawing, size, skill.passive ? Ground::Passive : Ground::Skill, job.color, ring);
}

namespace {
InkSheet buffIcon(int effect, bool harmful, int size) {  // Skill_Option_Vovadu
  return small(effectDrawing(effect), harmful, size);
}
InkSheet statIcon(Item_Option stat, int size) {
  return small(statDrawing(stat), stat >= ITO_Poison && stat <= ITO_Sleep, size);
}
InkSheet stateIcon(int state, int size) { return small(stateDrawing(state), true, size); }  // e_StateModifiers
}  // namespace

NamedPictures abilityPictures() {
  NamedPictures all;
  const auto add = [&](const std::string& name, int size, std::function<InkSheet(int)> paint) {
    const auto same = [&](const NamedPicture& known) { return known.name == name; };
    if (!name.empty() && name != "0" && std::none_of(all.begin(), all.end(), same))
      all.push_back({name, size, std::move(paint)});
  };
  for (const SampleRow& row : sampleRows("Vovadu_SkillInfo"))
    add(row.text("icon"), 128, [skill = skillLook(row)](int size) { return skillIcon(skill, size); });
  // It does the same as another that often shows beside it.
  add("Buff_1", 64, [](int size) { return small({things::halo, gold, white}, false, size); });
  for (const SampleRow& row : sampleRows("Vovadu_BuffInfo"))
    if (!row.text("icon").starts_with("SiegeBuff"))  // the guilds' pictures have the sacred beasts
      add(row.text("icon"), 64, [effect = row.number("ability1"), harmful = row.number("harmful") != 0](int size) {
        return buffIcon(effect, harmful, size);
      });
  for (const SampleRow& row : sampleRows("Vovadu_SpecialSkillInfo"))
    add(row.text("icon"), 64, [state = row.number("state")](int size) { return stateIcon(state, size); });
  for (const SampleRow& row : sampleRows("Vovadu_MunpaBuffInfo"))
    add(row.text("icon"), 64, [stat = Item_Option(row.number("stat"))](int size) { return statIcon(stat, size); });
  for (const SampleRow& row : sampleRows("Vovadu_BangpaBuffInfo"))
    add(row.text("icon"), 64, [stat = Item_Option(row.number("ability"))](int size) { return statIcon(stat, size); });
  for (const SampleRow& row : sampleRows("Vovadu_WorldBangpaBuffinfo"))
    add(row.text("icon"), 64, [stat = Item_Option(row.number("type1"))](int size) { return statIcon(stat, size); });
  for (const auto& [name, stat] : {std::pair{"Buff_Bleed", ITO_Bleed},
                                   {"Buff_Ignite", ITO_Ignite},
                                   {"Buff_Stun", ITO_Stun},
                                   {"Bangpa_CoinBuff_1", ITO_EXP_UP},
                                   {"Bangpa_CoinBuff_2", ITO_COIN_UP}})
    add(name, 64, [stat = stat](int size) { return statIcon(stat, size); });
  add("VILLAINDEBUFFICON0001", 64, [](int size) { return stateIcon(int(e_StateModifiers::Curse), size); });
  return all;
}
