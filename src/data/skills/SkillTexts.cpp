#include "core/Jobs.h"
#include "core/Skills.h"
#include "core/TableHooks.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/skills/TextData_SKillInfo.h"

std::string TextData_SKillInfo::GetSkillType(int _index) const {
  using enum SkillType_New;
  const SkillType_New type = firstRow(_index)._SkillDetailType;
  if (type < Attack || type > Tranning) return {};
  return translation("TextData.Skillinfo.SkillType." + nameOf(type));
}

std::string TextData_SKillInfo::GetSkillJob(int _index) const {
  const Row& row = firstRow(_index);
  const auto me = field::MyCharacterNow();
  const std::string names = GameMain::GetJobName_Bit(row.iSkill_Job);
  return names.empty() || (me && row.CheckJob(me->job)) ? names : UIManager::RichTextColor(enum_TextColor::Red, names);
}

std::string TextData_SKillInfo::GetTargetString(int iTarget, int type) const {
  switch (iTarget) {
    case 0: return "자신";
    case 1: return "제한없음";
    case 2: return type & 4 ? "자신주변" : "자신";
    case 3: return "플레이어 또는 몬스터(자신제외)";
    case 4: return "자신 또는 플레이어";
    case 5: return "플레이어(자신제외)";
    case 6: return "몬스터";
    default: return {};
  }
}

std::string TextData_SKillInfo::GetSkillEffectLocalizationKey(Skill_Option_Vovadu EffectKey) {
  return nameOrNumber(EffectKey);
}

std::string TextData_SKillInfo::GetSkillEfect_Stat(Skill_Option_Vovadu EstatIndex, const std::string& Value,
                                                   bool NeedPer, bool) const {
  const std::string name = GetSkillEffectLocalizationKey(EstatIndex), key = replaced(name, "_P_", ".");
  bool found = false;
  std::string text = GameMain::GetTranslationFile(key, found);
  if (!found || text.empty()) text = GameMain::GetTranslationFile("Data.Skill.SkillOption." + name, found);
  if (!found) {
    Log::error("TextData_SkillInfo _ GetSkillEfect_Stat TranslazionResult is Null : {} / {}", name, key);
    return {};
  }
  if (text.find('#') == text.npos) return text;
  text = replaced(text, "#", " + " + Value);
  return NeedPer ? text : replaced(text, "%", "");
}

std::string TextData_SKillInfo::GetSkillEfect_Stat(int statIndex, const std::string& Value, bool NeedPer, bool) const {
  return GetSkillEfect_Stat(Skill_Option_Vovadu(statIndex), Value, NeedPer, false);
}

std::string TextData_SKillInfo::GetSkillEffecive(int _index, int LevelSkill) const {
  std::string texts;
  for (const SkillEffectSet& effect : GetSkillEffecive_New(_index, LevelSkill))
    texts += GetSkillEfect_Stat(effect.Key, "0", true, false);
  return texts;
}

std::string TextData_SKillInfo::GetStringPassiveEffect(int index1, int index2, int iType) const {
  std::string effects;
  for (const int index : {index1, index2}) {
    const SkillData* held = GameMain::holdSkill.find(index);
    const Row* row = held ? GetBasicSkillData(index, held->iSkillLevel) : nullptr;
    if (row) effects += (effects.empty() ? "" : "\n") + row->Get_SkillEffect();
  }
  if (!effects.empty()) return effects;
  static constexpr const char* keys[] = {"UI.CHARINFO.CRITICAL", "UI.CHARINFO.TAB.DEFENCE", "UI.CHARINFO.AVOIDRATE"};
  if (iType < 1 || iType > 3) return "0";
  const std::string caption = fmt::format("<color=#FFE872>{}</color>\n+0", translation(keys[iType - 1]));
  return iType == 2 ? caption : caption + " %";
}
