// Learning, raising and practising skills, and what they do to the one who uses them.
#include "sandbox/game/skills/Skills.h"

#include "data/Formula.h"
#include "data/items/ItemEnums.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "net/packets/Inventory.h"
#include "net/packets/Skills.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
const OnRequest learnIt(+[](Player& player, const CP_Skill_Learn& asked) {  // a trainer reads the player's book to him
  const std::vector<Item> bag = player.me().bag;
  const auto book = std::find_if(bag.begin(), bag.end(), [&](const Item& item) {
    const ItemKind* const kind = itemKind(item.index);
    return kind && kind->detail == int(ItemDetailType::Skill_Book) && kind->special == asked.iSkillID &&
           kind->level <= player.me().level;
  });
  const bool learnt = book != bag.end() && learn(player, asked.iSkillID);
  if (learnt) lose(player, book->unique, 1);
  player.send(SP_Skill_Learn{.iResult = learnt ? Fine : NotNow, .iSkillID = asked.iSkillID});
});

// A stone of its grade, or another copy of its book, raises the skill by a level, leaves it, or costs one.
SP_Skill_Upgrade_Result workMaterial(Player& player, Skill& skill, const SampleRow& its) {
  using enum SP_Skill_Upgrade_Result;
  Character& me = player.me();
  const int grade = its.number("grade");
  const auto material = std::find_if(me.bag.begin(), me.bag.end(), [&](const Item& item) {
    const ItemKind* const kind = itemKind(item.index);
    return kind && ((kind->detail == int(ItemDetailType::SkillUpgrade) && kind->grade == grade) ||
                    (kind->detail == int(ItemDetailType::Skill_Book) && kind->special == its.number("index")));
  });
  const SampleRow* chances = nullptr;
  for (const SampleRow& row : rowsOf("SkillUpgradeInfo"))
    if (row.number("grade") == grade && row.number("level") == skill.level) chances = &row;
  if (material == me.bag.end() || !chances) return Error_DontHaveMaterial;
  if (skill.level >= its.number("maxLevel")) return Error_Full_of_SkillLevel;
  if (!pay(player, 0, chances->number("price"))) return Error_NotEnogh_Gold;
  lose(player, material->unique, 1);
  const int drawn = int(player.world->chance() % 10'000), success = chances->number("success");
  const int change = drawn < success ? 1 : drawn < success + chances->number("keep") ? 0 : -1;
  skill.level = std::max(1, skill.level + change);
  return change > 0 ? Success : change == 0 ? Remain : DownGrade;
}
void tellLevels(Player& player) {  // the answer to a loss leaves them as they were
  SP_SKILL_LEVEL_UPDATE levels;
  size_t place = 0;
  for (const auto& [index, skill] : player.me().skills)
    if (place < levels._stSkillInfo.size())
      levels._stSkillInfo[place++] = {.i32SKillIndex = index, .i32SkillLevel = skill.level};
  player.send(levels);
}

const OnRequest raise(+[](Player& player, const CP_Skill_Upgrade2& asked) {
  using enum SP_Skill_Upgrade_Result;
  Character& me = player.me();
  const auto held = me.skills.find(asked.iSkillID);
  const int level = held == me.skills.end() ? 0 : held->second.level, steps = asked.iUpgradeSkillLevel - level;
  const SampleRow* const its = skillRow(asked.iSkillID, 1);
  if (constexpr int byMaterial = 0; asked.iUpgradeSkillLevel == byMaterial && level && its) {
    const auto result = workMaterial(player, held->second, *its);
    player.send(
        SP_Skill_Upgrade{.iResult = int(result), .iSkillID = asked.iSkillID, .iResultSkillLevel = held->second.level});
    if (result == DownGrade) tellLevels(player);
    return;
  }
  const auto result = !level || !its                                       ? Error_NoLearn_SkillIndex
                      : steps < 1                                          ? Error_SkillLevel_Or_TextDataError
                      : asked.iUpgradeSkillLevel > its->number("maxLevel") ? Error_Full_of_SkillLevel
                      : steps > me.freeSkillPoints                         ? Error_DontHaveMaterial
                                                                           : Success;
  const bool raised = result == Success;
  if (raised) {
    held->second.level += steps;
    me.freeSkillPoints -= steps;
  }
  player.send(SP_Skill_Upgrade{.iResult = int(result),
                               .iSkillID = asked.iSkillID,
                               .iResultSkillLevel = std::max(1, raised ? level + steps : level)});
  if (raised) tellStats(player);
});

// The experience that each step of practice asks for.
int neededPractice(int skill, int step) {
  const SampleRow* const its = row("SkillproficiencyInfo", skill);
  return its ? its->number(fmt::format("exp{}", step + 1)) : 0;
}
const OnRequest practise(+[](Player& player, const CP_SKILL_EXP_UP& asked) {
  Character& me = player.me();
  const auto held = me.skills.find(asked.i32SkillID);
  const bool can = held != me.skills.end() && asked.i32SkillExp > 0 && asked.i32SkillExp <= me.skillExp &&
                   neededPractice(asked.i32SkillID, held->second.practice) > 0;
  SP_SKILL_EXP_UP answer{.i32Result = can ? Fine : NotEnough, .i32SkillID = asked.i32SkillID};
  if (can) {
    Skill& skill = held->second;
    me.skillExp -= asked.i32SkillExp;
    skill.exp += uint32_t(asked.i32SkillExp);
    for (int need = 0; (need = neededPractice(asked.i32SkillID, skill.practice)) > 0 && int(skill.exp) >= need;) {
      skill.exp -= uint32_t(need);
      ++skill.practice;
    }
  }
  if (held != me.skills.end()) {
    answer.i32SkillExp = int(held->second.exp);
    answer.i32SkillProficiency = held->second.practice;
  }
  answer.i32UserSkillExp = me.skillExp;
  player.send(answer);
});
void unlearnPractice(Character& me, int index, Skill& skill) {  // what he spent on it is his again
  me.skillExp += int(std::exchange(skill.exp, 0));
  while (skill.practice > 0) me.skillExp += neededPractice(index, --skill.practice);
}
const OnRequest forget(+[](Player& player, const CP_SKILL_PROFICIENCY_RESET& asked) {
  constexpr int item = 9503;
  Character& me = player.me();
  const auto held = me.skills.find(asked.i32SkillID);
  const bool practised = held != me.skills.end() && (held->second.practice > 0 || held->second.exp > 0);
  const bool can = practised && lose(player, item, 1);
  if (can) {
    unlearnPractice(me, held->first, held->second);
    player.send(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = me.skillExp});
  }
  player.send(SP_SKILL_PROFICIENCY_RESET{.i32Result = can ? Fine : NotEnough,
                                         .i32SkillID = asked.i32SkillID,
                                         .i32SkillExp = held == me.skills.end() ? 0 : int(held->second.exp),
                                         .i32SkillProficiency = held == me.skills.end() ? 0 : held->second.practice});
});
// What works by itself, two places in each of three sets, and the set that serves.
struct PassiveSkills {
  std::array<int, 6> placed{};
  int set = 0;
};
constexpr int passive = 2;  // a kind of set
const OnRequest preset(+[](Player& player, const CP_SKILL_SET& asked) {
  if (asked._iType == passive) player.me().own.of<PassiveSkills>().set = asked._iPreset;
  player.send(SP_SKILL_SET{._iPreset = asked._iPreset, ._iType = asked._iType});
});
const OnEntry placed(+[](Player& player) {  // clients begin with empty places
  const auto& [skills, set] = player.me().own.of<PassiveSkills>();
  for (size_t slot = 0; slot < skills.size(); ++slot)
    if (skills[slot])
      player.send(SP_QuickSlot{.type = CP_QuickSlot::Regist_PassiveSkill, .Index = skills[slot], .SlotNum = int(slot)});
  if (set) player.send(SP_SKILL_SET{._iPreset = set, ._iType = passive});
});
// A client that comes back holds each of them for ready.
const OnEntry rested(
    +[](Player& player) {
      for (auto& [index, skill] : player.me().skills) skill.readyAt = 0;
    },
    OnEntry::First);
const OnEntry pool(+[](Player& player) { player.send(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = player.me().skillExp}); });

// What a buff does beside the stats: a shield that takes blows, and other steps.
enum class Effect { Begins, GoesOn, Ends };
void work(Player& player, int index, Effect effect) {
  constexpr int shield = 35;
  Character& me = player.me();
  const SampleRow* const its = row("BuffInfo", index);
  const bool on = effect != Effect::Ends;
  const int value = its && on ? int(evaluateFormula(its->text("formula1"))) : 0;
  if (its && its->number("ability1") == shield) {
    if (effect != Effect::GoesOn) me.shield = value;
    player.send(SP_SHEILD_SET{.i32Type = on ? 1 : 3, .i32Sheild = int(me.shield)});
  }
  if (its && hastens(*its)) player.tellAll(SP_MoveSpeed{.uFieldUnique = me.unique, .iDetail = paceOf(me)});
}

int groupOf(int buff) {
  const SampleRow* const its = row("BuffInfo", buff);
  return its ? its->number("group") : 0;
}

// On the strip of buffs a drink shows as the strength that it gives.
int shownAs(int index, bool ofItem) {
  constexpr int strength = 1;
  return ofItem ? strength : index;
}

void tellBuff(Player& player, const Buff& buff);
void end(Player& player, int index, bool ofItem) {
  Character& me = player.me();
  const double now = player.world->time.now();
  const auto over = [&](const Buff& buff) { return buff.index == index && buff.ofItem == ofItem && buff.until <= now; };
  if (std::erase_if(me.buffs, over) == 0) return;  // drunk again in the meantime
  const int sign = shownAs(index, ofItem);
  const auto other = std::ranges::find_if(
      me.buffs, [&](const Buff& buff) { return shownAs(buff.index, buff.ofItem) == sign && buff.until > now; });
  if (other == me.buffs.end())
    player.tellAll(SP_BUFF_OFF{.uFieldUnique = me.unique, .iBuffIndex = sign});
  else
    tellBuff(player, *other);
  if (!ofItem) work(player, index, Effect::Ends);
  tellStats(player);
}

void tellBuff(Player& player, const Buff& buff) {
  const double left = buff.until - player.world->time.now();
  player.tellAll(SP_BUFF_APPEAR{.uFieldUnique = player.me().unique,
                                .dwCasterFieldUnique = player.me().unique,
                                .iBuffIndex = shownAs(buff.index, buff.ofItem),
                                .uRemainTime = uint32_t(left * 1000)});
  player.after(left, [buff](Player& later) {
    if (later.inWorld) end(later, buff.index, buff.ofItem);  // else once he is
  });
}

// A client that comes back knows of none, and some ended while nobody was there.
const OnEntry stillWork(+[](Player& player) {
  for (const Buff& buff : std::vector(player.me().buffs)) {
    if (buff.until <= player.world->time.now()) {
      end(player, buff.index, buff.ofItem);
      continue;
    }
    tellBuff(player, buff);
    if (!buff.ofItem) work(player, buff.index, Effect::GoesOn);
  }
});
}  // namespace

const SampleRow* skillRow(int skill, int level) {
  static const auto all = [] {
    std::map<int, std::map<int, SampleRow>> skills;
    for (SampleRow& row : sampleRows("Vovadu_SkillInfo"))
      skills[row.number("index")].emplace(row.number("level"), std::move(row));
    return skills;
  }();
  const auto found = all.find(skill);
  if (found == all.end()) return nullptr;
  const auto its = found->second.upper_bound(level);
  return its == found->second.begin() ? nullptr : &std::prev(its)->second;
}

bool fits(const Character& who, const SampleRow& skill) {
  const int jobs = skill.number("job");
  return jobs == -1 || (jobs >> (who.job - 1) & 1);
}

bool mayLearn(const Character& who, int skill) {
  const SampleRow* const its = skillRow(skill, 1);
  return its && fits(who, *its) && !who.skills.count(skill);
}
bool learn(Player& player, int skill) {
  if (!mayLearn(player.me(), skill)) return false;
  player.me().skills[skill] = {};
  player.send(SP_Skill_Upgrade{.iSkillID = skill, .iResultSkillLevel = 1});
  did(player, GoalType::SkillBookUse, skill);
  return true;
}

void forgetPractice(Player& player) {
  Character& me = player.me();
  for (auto& [index, skill] : me.skills) unlearnPractice(me, index, skill);
  player.send(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = me.skillExp});
}

bool placePassive(Character& who, int place, int skill) {
  auto& placed = who.own.of<PassiveSkills>().placed;
  if (size_t(place) >= placed.size() || (skill && !who.skills.count(skill))) return false;
  placed[size_t(place)] = skill;
  return true;
}

int hastens(const SampleRow& buff) {
  constexpr int quicker = 11, slower = 26;
  const int ability = buff.number("ability1"), value = int(evaluateFormula(buff.text("formula1")));
  return ability == quicker ? value : ability == slower ? -value : 0;
}

int paceOf(const Character& who) {
  int pace = 100;
  for (const Buff& buff : who.buffs) {
    const SampleRow* const its = buff.ofItem ? nullptr : row("BuffInfo", buff.index);
    if (its) pace += hastens(*its);
  }
  return pace;
}

void addBuff(Player& player, int index, bool ofItem, double seconds) {
  std::vector<Buff>& all = player.me().buffs;
  if (!ofItem)  // the same at another level makes way
    for (const Buff& buff : std::vector(all))
      if (!buff.ofItem && buff.index != index && groupOf(buff.index) == groupOf(index)) endBuff(player, buff.index);
  std::erase_if(all, [&](const Buff& buff) { return buff.index == index && buff.ofItem == ofItem; });
  all.push_back({.index = index, .ofItem = ofItem, .until = player.world->time.now() + seconds});
  tellBuff(player, all.back());
  if (!ofItem) work(player, index, Effect::Begins);
  tellStats(player);
}

void endBuff(Player& player, int index) {
  for (Buff& buff : player.me().buffs)
    if (buff.index == index && !buff.ofItem) buff.until = 0;
  end(player, index, false);
}
void endHarm(Player& player) {
  for (const Buff& buff : std::vector(player.me().buffs))
    if (const SampleRow* const its = buff.ofItem ? nullptr : row("BuffInfo", buff.index); its && its->number("harmful"))
      endBuff(player, buff.index);
}

int effectOf(const SampleRow& skill, Skill_Option_Vovadu effect) {
  for (int place = 1; place <= 5; ++place)
    if (skill.number(fmt::format("effect{}", place)) == int(effect))
      return int(evaluateFormula(skill.text(fmt::format("formula{}", place))));
  return 0;
}

int practised(int skill, int step) {
  const SampleRow* const its = step > 0 ? row("SkillproficiencyInfo", skill) : nullptr;
  return its ? its->number(fmt::format("damage{}", std::min(step, 20))) : 0;
}

void workOn(Player& player, const SampleRow& skill, Number whom) {
  if (const int health = effectOf(skill, Skill_Option_Vovadu::RECOVERY_HP)) {
    Character* const who = player.world->character(whom);
    if (Player* const other = player.world->playerOf(whom))
      heal(*other, health);
    else if (who && who->hp > 0)
      who->hp = std::min(who->hp + health, maxHp(*who));
  }
  if (const SampleRow* const buff = row("BuffInfo", skill.number("buff")))
    addBuff(player, buff->number("index"), false, buff->number("time") / 1000.0);
}

}  // namespace sandbox
