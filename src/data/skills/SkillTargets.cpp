#include "core/Party.h"
#include "core/TableHooks.h"
#include "data/skills/TextData_SKillInfo.h"
#include "ui/Toasts.h"

namespace {
using Kind = SkillField::Kind;

// These choose their target in a way of their own.
constexpr int cleansing = 1405, partyHealing = 1406, onlyTheBuffed = 1410;

const SkillField& around() {
  if (const SkillField* field = field::SkillFieldNow()) return *field;
  throw Failure("there is no field yet to use a skill in");
}

// The party members that live and are near, in the party's order; never the player.
template <class Use>
void eachNear(int range, Use&& use) {
  const SkillField& field = around();
  for (const auto& [key, member] : GameMain::dicPartyMember) {
    Clickable* character = field.alive(member.uFieldUnique);
    if (character && character != field.me() && field.isWithin(*character, range)) use(member, character);
  }
}

Clickable* only(Kind wanted, Clickable* target, bool userClick, const char* refusal) {
  if (!target || around().kindOf(*target) == wanted) return target;
  if (userClick) toast(translation(refusal));
  return nullptr;
}
}  // namespace

Clickable* TextData_SKillInfo::GetSkillTarget_New(Clickable* clickableTarget, const Row& skillinfo,
                                                  bool bUserClick) const {
  const SkillField& field = around();
  Clickable* target = clickableTarget;
  switch (skillinfo.iSkill_Target) {
    case 1:
      if (!target) target = field.me();
      break;
    case 2: target = field.me(); break;
    case 3:
      if (skillinfo.iSkill_Index == onlyTheBuffed && target && !field.BuffCheck(*target)) target = nullptr;
      break;
    case 4:
      if (!target || field.kindOf(*target) != Kind::Player) target = field.me();
      break;
    case 5: target = only(Kind::Player, target, bUserClick, "UI.SKILL.USE.CANT.MONSTER"); break;
    case 6: target = only(Kind::Monster, target, bUserClick, "UI.SKILL.USE.CANT.USER"); break;
    case 7:
      target = skillinfo.iSkill_Index == partyHealing ? GetPartyHealTarget(skillinfo.Skill_RangeTile)
                                                      : GetPartyTarget(skillinfo.Skill_RangeTile);
      break;
    case 8:
      if (skillinfo.iSkill_Index == cleansing)
        target = GetDebuffClearTarget(skillinfo.Skill_RangeTile, skillinfo.iSkill_Level);
      else if (!target || !PartyCheck(field.uniqueOf(*target)))
        target = field.me();
      break;
  }
  return target && field.kindOf(*target) == Kind::Item ? nullptr : target;
}

Clickable* TextData_SKillInfo::GetPartyHealTarget(int Range) const {
  Clickable* worst = nullptr;
  float health = 1;
  eachNear(Range, [&](const PartyMember& member, Clickable* character) {
    if (member.HP >= health) return;
    health = member.HP;
    worst = character;
  });
  return worst;
}

Clickable* TextData_SKillInfo::GetPartyTarget(int Range) const {
  Clickable* first = nullptr;
  eachNear(Range, [&](const PartyMember&, Clickable* character) {
    if (!first) first = character;
  });
  return first;
}

Clickable* TextData_SKillInfo::GetDebuffClearTarget(int Range, int CleansLv) const {
  const SkillField& field = around();
  Clickable* needy = field.me() && field.DebuffCheck(*field.me(), CleansLv) ? field.me() : nullptr;
  eachNear(Range, [&](const PartyMember&, Clickable* character) {
    if (!needy && field.DebuffCheck(*character, CleansLv)) needy = character;
  });
  return needy;
}

bool TextData_SKillInfo::PartyCheck(FieldId fieldUnique) const { return GameMain::CheckPartyFieldUnique(fieldUnique); }
