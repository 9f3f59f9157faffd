#include "features/skills/Mugong_Detail_TextSet.h"

#include "core/Numbers.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "data/skills/TextData_SkillproficiencyInfo.h"
#include "features/skills/SkillTexts.h"
#include "ui/Helpers.h"

namespace {
using Kind = enum_MugongDetail_Text;
using Row = _TextData_SKillInfo_New;

const char* key(Kind kind) {
  switch (kind) {
    case Kind::Explain: return "UI.Skill.Tap.Explain";
    case Kind::Kind: return "UI.Skill.Tap.Kind";
    case Kind::Job: return "UI.Skill.Tap.Job";
    case Kind::Duration: return "UI.Skill.Tap.Duration";
    case Kind::CoolTime: return "UI.Skill.Tap.ReuseTime";
    case Kind::NeedMana: return "UI.Skill.Tap.Mp";
    case Kind::Effect: return skills::word() == "도술" ? "UI.Skill.Tap.Effect" : "UI.Skill.Tap.Effect2";
    case Kind::UpgradeEff: return "UI.Skill.Tap.UpgradeEff";
  }
  return "";
}

std::string practice(int skill) {
  const SkillData* held = GameMain::holdSkill.find(skill);
  const int last = int(skills::steps(skill).size());
  if (!held || last == 0) return {};
  const int step = std::min(held->iSkillProficiencyLevel, last);
  return step < 1 ? "없음" : tr("SKO_DAMAGE") + formatNumber(skills::bonusOf(skill, step)) + " %";
}

std::string value(Kind kind, const Row& now, const Row* next) {
  const auto compared = [&](int Row::*column, auto text) {
    const std::string current = now.*column != 0 ? text(now) : "";
    return next && next->*column != 0 ? current + " > " + text(*next) : current;
  };
  switch (kind) {
    case Kind::Explain: return brokenLines(now.Skill_Explain);
    case Kind::Job: return TextDataHolder::GetTextData_SKillInfo().GetSkillJob(now.iSkill_Index);
    case Kind::CoolTime:
      return compared(&Row::Skill_Own_CoolTime,
                      [](const Row& row) { return fmt::format("{}", row.Skill_Own_CoolTime / 1000.0); });
    case Kind::NeedMana:
      return compared(&Row::Skill_Cost_Mana, [](const Row& row) { return std::to_string(row.NeedMP()); });
    case Kind::Effect: return (next ? *next : now).Get_SkillEffect();
    case Kind::UpgradeEff: return practice(now.iSkill_Index);
    default: return {};  // nothing tells these
  }
}
}  // namespace

void Mugong_Detail_TextSet::Set(int SkillIndex, int SkillLevel, Kind kind, int plusStat) {
  const Row* now = skills::rowAt(SkillIndex, SkillLevel);
  const std::string text =
      now ? value(kind, *now, plusStat > 0 ? skills::rowAt(SkillIndex, SkillLevel + plusStat) : nullptr) : "";
  Text_Key = tr(key(kind));
  TextValue = text;
  setActive(!text.empty() && text != "0");
}
