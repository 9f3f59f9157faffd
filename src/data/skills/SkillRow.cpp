#include "core/Skills.h"
#include "core/TableHooks.h"
#include "core/TextColors.h"
#include "data/Formula.h"
#include "data/skills/TextData_SKillInfo.h"
#include "data/skills/TextData_SkillproficiencyInfo.h"

namespace {
constexpr int hpItemSkill = 1003, mpItemSkill = 1004;
}  // namespace

JOB_TYPE _TextData_SKillInfo_New::ePcJob() const {
  switch (iSkill_Job) {
    case 2: return JOB_TYPE::ARCHER;
    case 4: return JOB_TYPE::MAGICIAN;
    case 8: return JOB_TYPE::MONK;
    case 16: return JOB_TYPE::DOCTOR;
    default: return JOB_TYPE::SWORDMAN;
  }
}

bool _TextData_SKillInfo_New::CheckJob(JOB_TYPE eJob) const {
  if (eJob < JOB_TYPE::SWORDMAN || eJob > JOB_TYPE::FIGHTER) return false;
  return iSkill_Job >> (int(eJob) - 1) & 1;
}

bool _TextData_SKillInfo_New::IsAttackTypeSkill() const {
  using enum SkillType_New;
  return _SkillDetailType == Attack || _SkillDetailType == Tranning || _SkillDetailType == Debuff;
}

bool _TextData_SKillInfo_New::IsBuffTypeSkill() const {
  using enum SkillType_New;
  return _SkillDetailType == Berserk || _SkillDetailType == Special || _SkillDetailType == Buff ||
         _SkillDetailType == Sinmul || _SkillDetailType == Buff_New || _SkillBaseType == SkillBaseType::lightness_Skill;
}

bool _TextData_SKillInfo_New::IsCanAutoAble() const {
  return _SkillBaseType != SkillBaseType::None && _SkillBaseType != SkillBaseType::Passive &&
         !IsSecondGradePassiveSkill();
}

bool _TextData_SKillInfo_New::IsGradePassiveSkill() const {
  return _SkillBaseType == SkillBaseType::None && _SkillDetailType == SkillType_New::Passive;
}

bool _TextData_SKillInfo_New::IsSecondGradePassiveSkill() const {
  return _SkillDetailType == SkillType_New::_3st_lowcheon || _SkillDetailType == SkillType_New::_3st_lowgwi;
}

int _TextData_SKillInfo_New::NeedMP() const {
  const auto me = field::MyCharacterNow();
  return std::max(0, Skill_Cost_Mana - (me ? me->decreaseConsumMp : 0));
}

int _TextData_SKillInfo_New::GetSortScore() const {
  const auto me = field::MyCharacterNow();
  uint32_t score = uint32_t(iSkill_Index);  // a grade beyond 9 takes away: the sum may wrap on its way
  if (GameMain::holdSkill.contains(iSkill_Index)) score += 1'000'000'000;
  if (iSkill_Grade != 0) score += uint32_t(9 - iSkill_Grade) * 100'000'000;
  if (me && CheckJob(me->job)) score += 10'000'000;
  return int(score);
}

float _TextData_SKillInfo_New::GetFormula(const std::string& expression) { return evaluateFormula(expression); }

std::string _TextData_SKillInfo_New::Get_SkillEffect() const {
  std::string lines;
  for (const SkillEffect& effect : SkillEffectList)
    if (effect._EffectType != 0)
      lines += (lines.empty() ? "" : "\n") + effectLine(effect._EffectType, effect._EffectFormula);
  return lines;
}

std::string _TextData_SKillInfo_New::Get_SkillEffectBuffUI() const {
  const SkillData* held = GameMain::holdSkill.find(iSkill_Index);
  if (_SkillDetailType == SkillType_New::Passive) {
    if (iSkill_Index != hpItemSkill && iSkill_Index != mpItemSkill) return Get_SkillEffect();
    const auto me = field::MyCharacterNow();
    const auto* row = held ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(
                                 iSkill_Index, held->iSkillLevel + held->iSkillAddLevel)
                           : nullptr;
    if (!row || row->SkillEffectList.empty()) return {};
    const std::string text =
        translation(iSkill_Index == mpItemSkill ? "UI.BUFF_SKILL.MP_ITEM_INCREASE" : "UI.BUFF_SKILL.HP_ITEM_INCREASE");
    const int value = int(GetFormulaValue(row->SkillEffectList[0]) * float(me ? me->charm : 0));
    return replaced(text, "<SKILL_VALUE>", fmt::format("{}.00", value));
  }
  const auto* steps =
      TextDataHolder::GetTextData_SkillProficiencyInfo().m_dicTextData_SkillProficiencyInfo.find(iSkill_Index);
  const int step = held ? held->iSkillProficiencyLevel : 0;
  if (!steps || step < 1 || size_t(step) > steps->iEachSkill_Damage.size()) return {};
  const float damage = float(steps->iEachSkill_Damage[size_t(step) - 1]) / 10;
  const std::string text = UIManager::RichTextColor(enum_TextColor::White, translation("UI.SKILL_UPGRADE.STEP_EFF"));
  return replaced(replaced(text, "<SKILL_NAME>", steps->strSkillName), "<SKILL_VALUE>", fmt::format("{}", damage));
}
