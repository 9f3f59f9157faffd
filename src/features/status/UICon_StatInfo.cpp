#include "features/status/UICon_StatInfo.h"

#include "core/PlayData.h"
#include "core/Skills.h"
#include "data/growth/TextData_CharacterStatInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "data/skills/TextData_StatWeight.h"
#include "ui/Helpers.h"

namespace {
using Stats = UICon_StatInfo::Stats;
using P = BALANCE_POWER_PARTS32;
using S = CHARACTER_STAT;

// The base stats with their weight for the player's job.
struct Base {
  const Stats& stats;
  float operator[](S stat) const { return float(stats[size_t(stat)]); }
  static float weight(S stat) { return TextDataHolder::GetTextData_StatWeight().GetStatWeight(stat); }
  float weighted(S stat, float more) const { return (more + weight(stat)) * (*this)[stat]; }
};

// What the base stats make of an entry. Only the difference between two of these counts.
float share(P part, const Base& base) {
  switch (part) {
    case P::MELEE_ATTACK_POWER: return base.weighted(S::STR, 1.5f) / 2;
    case P::RANGED_ATTACK_POWER: return base.weighted(S::DEX, 1.5f) / 2;
    case P::MAGIC_ATTACK_POWER: return base.weighted(S::INT, 1.5f) / 2;
    case P::MELEE_ATTACK_DEFENSE: return base.weighted(S::STR, 0.5f) / 2;
    case P::RANGED_ATTACK_DEFENSE: return base.weighted(S::DEX, 0.5f) / 2;
    case P::MAGIC_ATTACK_DEFENSE: return base.weighted(S::INT, 0.5f) / 2;
    case P::INCREASE_HP_RECOVERY: return base[S::CON] / 2;
    case P::INCREASE_MP_RECOVERY: return base[S::WIS] / 2;
    case P::INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE: return 0.3f * base[S::CHA] + 5 * Base::weight(S::CHA);
    case P::INCREASE_WEIGHT: return base[S::CON] / 4;
    case P::CRITICAL_PER: return std::min(0.01f * base.weighted(S::DEX, 0) + 0.005f * base.weighted(S::CHA, 0), 70.0f);
    default: return 0;
  }
}

// Two skills let charm raise the recovery of health and inner power.
int fromSkill(P part, int addedCharm) {
  const int skill = part == P::INCREASE_HP_RECOVERY ? 1003 : part == P::INCREASE_MP_RECOVERY ? 1004 : 0;
  const SkillData* held = GameMain::holdSkill.find(skill);
  const auto* levels = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.find(skill);
  const auto* row = held && levels ? levels->find(held->iSkillLevel + held->iSkillAddLevel) : nullptr;
  if (!row || row->SkillEffectList.empty()) return 0;
  return int(row->GetFormulaValue(row->SkillEffectList[0]) * float(addedCharm));
}

std::string withSign(int64_t value) { return (value >= 0 ? "+" : "") + grouped(value); }
std::string change(int difference) {
  if (difference == 0) return {};
  return "(" + UIManager::RichTextColor(difference > 0 ? "#00FF00" : "#FF0000", withSign(difference)) + ")";
}

class Lines {
 public:
  Lines(const Stats& origin, const Stats& added) : origin_(origin), added_(added) {
    for (size_t i = 0; i < after_.size(); ++i)
      after_[i] = int(std::min<int64_t>(int64_t{origin[i]} + added[i], std::numeric_limits<int>::max()));
  }
  void add(const std::string& name, const std::string& value) {
    names += (names.empty() ? "" : "\n") + tr(name);
    values += (values.empty() ? "" : "\n") + value;
  }
  void addLimit(const std::string& name, BALANCE_POWER_PARTS64 part, S stat, float more) {
    const int difference = int(Base{after_}.weighted(stat, more)) - int(Base{origin_}.weighted(stat, more));
    add(name, withSign(PlayData::_Stat.GetStat64(part)) + change(difference));
  }
  std::string value(int type, int entry) const { return type == 1 ? value32(P(entry)) : value16(entry); }
  std::string names, values;

 private:
  std::string value32(P part) const {
    const int difference =
        int(share(part, {after_})) - int(share(part, {origin_})) + fromSkill(part, added_[size_t(S::CHA)]);
    return withSign(PlayData::_Stat.GetStat32(part)) + change(difference);
  }
  std::string value16(int entry) const {
    using P16 = BALANCE_POWER_PARTS16;
    const P16 part = P16(entry);
    const int value = PlayData::_Stat.GetStat16(part);
    if (part == P16::STATUS_RESISTE_PER) {
      const auto resistance = [](int charm) { return int(0.025f * float(charm)); };
      const size_t charm = size_t(S::CHA);
      return withSign(value) + change(resistance(after_[charm]) - resistance(origin_[charm]));
    }
    if (part == P16::HORSE_DROP_MISS_PER || part == P16::HORSE_DROP_HIT_PER) return withSign(value);
    return (value >= 0 ? "+" : "") + withDecimals(value, 2) + "%";
  }
  const Stats &origin_, &added_;
  Stats after_{};
};
}  // namespace

void UICon_StatInfo::Open(int tab, const Stats& origin, const Stats& added) {
  if (_Type != tab + 1) readFromTop(*this);
  _Type = tab + 1;
  UpdateStat(origin, added);
}

void UICon_StatInfo::UpdateStat(const Stats& origin, const Stats& added) {
  Lines lines(origin, added);
  constexpr int withLimits = 3;
  if (_Type == withLimits) {
    lines.addLimit("UI.CHARINFO.HP", BALANCE_POWER_PARTS64::HP, S::CON, 8);
    lines.addLimit("UI.CHARINFO.MP", BALANCE_POWER_PARTS64::MP, S::WIS, 5);
  }
  for (const auto* row : TextDataHolder::GetTextData_CharacterStatInfo().m_dicStatMapping.get(_Type)) {
    std::string value = row->_iType1 == 0 ? "+0" : lines.value(row->_iType1, row->_iValue1);
    if (row->_iType2 != 0) value += " / " + lines.value(row->_iType2, row->_iValue2);
    lines.add(row->_strName, value);
  }
  Text_2_DetailStat = lines.names;
  Text_2_DetailStat_value = lines.values;
}
