#include "features/skills/SkillTexts.h"

#include "core/Player.h"
#include "core/Skills.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SkillproficiencyInfo.h"
#include "engine/base/Clock.h"

const _TextData_SKillInfo_New* skills::rowAt(int skill, int level) {
  const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
  const int* last = table.m_dicTextData_SKillInfo_LastLevel.find(skill);
  return last ? table.GetBasicSkillData(skill, std::min(level, *last)) : nullptr;
}
const _TextData_SKillInfo_New& skills::mine(int skill) {
  if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetMyBasicSkillData(skill, true)) return *row;
  throw Failure(fmt::format("there is no skill {} at the player's level", skill));
}
bool skills::suits(const _TextData_SKillInfo_New& skill) { return player::isHere() && skill.CheckJob(player::job()); }

std::string skills::word() {
  const int job = int(player::job());
  return job == 1 || job == 2 ? "무공" : job >= 3 && job <= 5 ? "도술" : "스킬";
}
std::string skills::practiceTitle() {
  return tr(word() == "도술" ? "UI.SkillUpgrade.Title.2" : "UI.SkillUpgrade.Title");
}
std::string skills::inHisWords(std::string text) {
  const std::string his = word();
  if (his == "스킬") return text;
  for (const char* other : {"스킬", "무공", "도술"}) text = replaced(text, other, his);
  return text;
}
const _TextData_ItemInfo_New* skills::bookOf(int skill) {
  for (const auto& [index, item] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
    if (item.iItem_DetailType == int(ItemDetailType::Skill_Book) && item.iSpecialIndex == skill) return &item;
  return nullptr;
}
std::string skills::named(const _TextData_SKillInfo_New& skill) {
  return UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(skill.iSkill_Grade), skill.Skill_Name);
}
std::string skills::withAdded(std::string text, int levels) {
  return levels > 0 ? text + fmt::format("<color=#00ff00>(+{})</color>", levels) : text;
}

namespace {
const _TextData_SkillproficiencyInfo* practiceOf(int skill) {
  return TextDataHolder::GetTextData_SkillProficiencyInfo().m_dicTextData_SkillProficiencyInfo.find(skill);
}
}  // namespace

std::vector<int> skills::steps(int skill) {
  const auto* row = practiceOf(skill);
  if (!row) return {};
  const auto& needs = row->iEachSkill_NeedExp;
  return {needs.begin(), std::find_if(needs.begin(), needs.end(), [](int need) { return need < 1; })};
}
float skills::practised(const SkillData& skill) {
  const std::vector<int> needs = steps(skill.iSkillIndex);
  const size_t step = size_t(std::max(skill.iSkillProficiencyLevel, 0));
  return step < needs.size() ? std::min(float(skill.iSkillExp) / float(needs[step]), 1.0f) : 1;
}
float skills::bonusOf(int skill, int step) {
  const auto* row = practiceOf(skill);
  return row && step > 0 ? float(row->iEachSkill_Damage.at(size_t(step) - 1)) / 10 : 0;
}

std::array<skills::CoolDown, 3> skills::coolDowns(const SkillData& skill) {
  const auto* own = rowAt(skill.iSkillIndex, skill.iSkillLevel);
  const auto* raised = rowAt(skill.iSkillIndex, skill.iSkillLevel + skill.iSkillAddLevel);
  if (!own || !raised) return {};
  const auto now = float(Clock::realTime());
  const auto cool = [&](float end, int milliseconds) {
    return CoolDown{end - now, std::max(float(milliseconds) / 1000, 0.1f)};
  };
  const float sooner = float(own->Skill_Own_CoolTime - raised->Skill_Own_CoolTime) / 1000;
  return {cool(skill.fEndTime_OwnCool - sooner, raised->Skill_Own_CoolTime),
          cool(skill.fEndTime_TypeCool, own->Skill_Type_CoolTime), cool(skill.fEndTime_WholeCool, 1000)};
}
