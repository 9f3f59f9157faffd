#include "features/skills/older/OlderSkillTexts.h"

#include "core/Numbers.h"
#include "core/Texts.h"
#include "data/combat/TextData_BuffInfo.h"
#include "features/skills/SkillTexts.h"

namespace {
using Row = _TextData_SKillInfo_New;
using Effect = Skill_Option_Vovadu;

bool has(const Row& skill, std::initializer_list<Effect> effects) {
  return std::any_of(skill.SkillEffectList.begin(), skill.SkillEffectList.end(), [&](const Row::SkillEffect& its) {
    return std::find(effects.begin(), effects.end(), Effect(its._EffectType)) != effects.end();
  });
}
std::string seconds(int milliseconds) {
  const double value = milliseconds / 1000.0;
  return (milliseconds % 1000 ? fmt::format("{:.1f}", value) : fmt::format("{:.0f}", value)) + tr("UI.TEXT_SEC");
}
int duration(const Row& skill) {
  const auto* buff = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.find(skill.BuffInfo_Index);
  return buff ? int(buff->iBuff_Time) : 0;
}
}  // namespace

int older::kindsOf(const Row& skill) {
  using enum Skill_Option_Vovadu;
  if (skill._SkillBaseType == SkillBaseType::Passive || skill._SkillDetailType == SkillType_New::Passive)
    return Lasting;
  return (has(skill, {ATTACK_RANGE_MYSELF, ATTACK_RANGE_TARGET}) ? Area : 0) |
         (skill.IsBuffTypeSkill() ? Strengthening : 0) | (skill.IsAttackTypeSkill() ? Attacking : 0) |
         (has(skill, {RECOVERY_HP, RECOVERY_MP}) ? Healing : 0) |
         (has(skill, {DECREASE_SPEED, DECREASE_ATTACKSPEED, SLOW, STOP, POISON, BURN, BLEED}) ? Weakening : 0);
}
std::vector<int> older::skillsOnTab(int tab) {
  std::vector<int> listed;
  const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
  for (const auto& [skill, levels] : table.m_dicTextData_SKillInfo_New)
    if (const Row* row = table.GetBasicSkillData(skill, -1);
        row && skills::suits(*row) && (kindsOf(*row) == Lasting) == (tab == 1))
      listed.push_back(skill);
  return listed;
}

std::string older::introduced(const Row& skill) {
  std::string kinds;
  int number = 0;
  for (const SkillKind kind : {Lasting, Area, Attacking, Healing, Strengthening, Weakening}) {
    ++number;
    if (kindsOf(skill) & kind) kinds += (kinds.empty() ? "" : ", ") + tr(fmt::format("SYSTEM.SKILL_TYPE_0{}", number));
  }
  return tr("UI.BUFF.Detail.Expain") + skill.Skill_Explain + "\n" + tr("SYSTEM.SKILL_TYPE_EXPALIN") + kinds + "\n";
}
std::string older::costsOf(const Row& skill, bool zeros) {
  std::string lines;
  const auto line = [&](const char* key, int amount, const std::string& text) {
    if (amount > 0 || zeros) lines += tr(key) + text + "\n";
  };
  line("SYSTEM.SKILL_NEED_MANA", skill.NeedMP(), std::to_string(skill.NeedMP()));
  line("SYSTEM.SKILL_COOL_TIME", skill.Skill_Own_CoolTime, seconds(skill.Skill_Own_CoolTime));
  line("SYSTEM.SKILL_DURATION_TIME", duration(skill), seconds(duration(skill)));
  return lines;
}
std::string older::durationOf(const Row& skill) {
  return duration(skill) > 0 ? formatNumber(duration(skill) / 1000.0) : "";
}
std::string older::effectOf(const Row& skill) {
  return tr("SYSTEM.SKILL_EXPALIN") + skill.Get_SkillEffect() + "\n" + tr("SYSTEM.SKILL_TARGET") +
         TextDataHolder::GetTextData_SKillInfo().GetTargetString(skill.iSkill_Target, kindsOf(skill));
}
std::string older::indented(std::string text) { return replaced(std::move(text), "|", "\n" + std::string(17, ' ')); }
