#include "features/skills/SkillTexts.h"

#include "core/Skills.h"
#include "core/TableHooks.h"
#include "core/TextColors.h"
#include "engine/base/Clock.h"

const _TextData_SKillInfo_New* skills::rowAt(int skill, int level) {
  const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
  const int* last = table.m_dicTextData_SKillInfo_LastLevel.find(skill);
  return last ? table.GetBasicSkillData(skill, std::min(level, *last)) : nullptr;
}
bool skills::suits(const _TextData_SKillInfo_New& skill) {
  const auto me = field::MyCharacterNow();
  return me && skill.CheckJob(me->job);
}

std::string skills::word() {
  const auto me = field::MyCharacterNow();
  const int job = me ? int(me->job) : 0;
  return job == 1 || job == 2 ? "무공" : job >= 3 && job <= 5 ? "도술" : "스킬";
}
std::string skills::inHisWords(std::string text) {
  const std::string his = word();
  if (his == "스킬") return text;
  for (const char* other : {"스킬", "무공", "도술"}) text = replaced(text, other, his);
  return text;
}
std::string skills::named(const _TextData_SKillInfo_New& skill) {
  return UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(skill.iSkill_Grade), skill.Skill_Name);
}
std::string skills::withAdded(std::string text, int levels) {
  return levels > 0 ? text + fmt::format("<color=#00ff00>(+{})</color>", levels) : text;
}

std::array<skills::CoolDown, 3> skills::coolDowns(const SkillData& skill) {
  const auto* own = rowAt(skill.iSkillIndex, skill.iSkillLevel);
  const auto* raised = rowAt(skill.iSkillIndex, skill.iSkillLevel + skill.iSkillAddLevel);
  if (!own || !raised) return {};
  const auto now = float(Clock::gameTime()), length = float(own->Skill_Own_CoolTime) / 1000;
  const float sooner = length - float(raised->Skill_Own_CoolTime) / 1000;
  return {{{skill.fEndTime_OwnCool - sooner - now, length},
           {skill.fEndTime_TypeCool - now, float(own->Skill_Type_CoolTime) / 1000},
           {skill.fEndTime_WholeCool - now, 1}}};
}
