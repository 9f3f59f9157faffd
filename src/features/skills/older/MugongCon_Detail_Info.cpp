#include "features/skills/older/MugongCon_Detail_Info.h"

#include "core/DEFINE.h"
#include "core/Items.h"
#include "core/Skills.h"
#include "data/skills/TextData_SkillUpgradeInfo.h"
#include "engine/base/Lists.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/older/MugongCon_SkillInfo.h"
#include "features/skills/older/OlderSkillTexts.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"

namespace {
using Row = _TextData_SKillInfo_New;
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }

// --- what is told of each kind

enum class Line { Type = 3, Job = 4, CoolTime = 6, Mana = 7, Range = 8, Duration, Effect };
std::vector<Line> linesOf(SkillType_New kind) {
  using enum Line;
  switch (kind) {
    case SkillType_New::Attack: return {Type, Job, CoolTime, Mana, Range, Duration, Effect};
    case SkillType_New::Special: return {Type, CoolTime, Mana, Duration, Effect};
    case SkillType_New::ETC:
    case SkillType_New::Passive: return {Type, Effect};
    default: return {};
  }
}
std::string labelOf(Line line) {
  if (line == Line::Duration) return tr("UI.Skill.Tap.Duration");
  return tr(line == Line::Effect ? "UI.SKILLUPGRADE.SPAICALSKILL.WORD"
                                 : fmt::format("UI.MUGONG.BASIC.WORD{}", int(line)));
}
std::string valueOf(Line line, const Row& row) {
  switch (line) {
    case Line::Type: return table().GetSkillType(row.iSkill_Index);
    case Line::Job: return table().GetSkillJob(row.iSkill_Index);
    case Line::CoolTime: return std::to_string(row.Skill_Own_CoolTime / 1000);
    case Line::Mana: return std::to_string(row.NeedMP());
    case Line::Range: return std::to_string(row.Skill_RangeTile);
    case Line::Duration: return older::durationOf(row);
    case Line::Effect: return brokenLines(row.Skill_Explain);
  }
  return {};
}

// --- what keeps a stone from raising a skill: on the button, and as the answer to a tap on it

struct Obstacle {
  std::string label, answer;
};
std::optional<Obstacle> obstacle(int skill) {
  const SkillData* const held = GameMain::holdSkill.find(skill);
  if (!held) return Obstacle{"비급서를 통해 무공을 습득 가능합니다", {}};
  const int level = held->iSkillLevel;
  const std::string first = std::to_string(DEFINE::SKILL_LV_Need_Item);
  if (level < DEFINE::SKILL_LV_Need_Item)
    return Obstacle{"무공 레벨" + first + "부터 무공석을 사용 하여 강화가 가능합니다.",
                    tr("UI.MUGONG.DETAIL.MSG.3", {{"<SKILL_LV>", first}})};
  if (!table().GetBasicSkillData(skill, level)) return Obstacle{"무공성 돌파", "ErrorMsg-6"};
  if (!table().GetBasicSkillData(skill, level + 1))
    return Obstacle{"최대 무공수준에 도달하였습니다", tr("UI.ALREADY.MAXIMUM")};
  if (table().Get_UpgradeAbleUnique(skill).empty())
    return Obstacle{
        "무공석을 얻어 무공을 강화하세요",
        fmt::format("강화 가능한 무공석이 없습니다. {}단계의 무공석이 필요합니다.", skills::mine(skill).iSkill_Grade)};
  if (!TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(skill, level))
    return Obstacle{"무공성 돌파", "ErrorMsg-7"};
  return {};
}
std::string chancesOf(int skill) {
  const auto* const row = TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(
      skill, GameMain::holdSkill.at(skill).iSkillLevel);
  const auto percent = [](int tics) { return formatNumber(tics / 100.0); };
  return fmt::format("(성공 : {}% , 유지 {}%, 하락{}%)", percent(row->iSuccessTic), percent(row->iKeepTic),
                     percent(row->iFaildTic));
}
bool possible(int skill) {
  const auto why = obstacle(skill);
  if (why && !why->answer.empty()) toast(why->answer);
  return !why;
}
}  // namespace

SkillType_New older::placeKindOf(const Row& skill) {
  return skill._SkillDetailType == SkillType_New::Tranning ? SkillType_New::Attack : skill._SkillDetailType;
}

void SkillInfoText_Set::show(const std::string& kind, const std::string& value) {
  setActive(!value.empty());
  Kind = kind;
  Value = value;
}

void MugongCon_Detail_Info::Open(int iSkillIndex) {
  const Row* const its = table().GetMyBasicSkillData(iSkillIndex, true);
  if (!its || !GameMain::holdSkill.contains(iSkillIndex)) return Close();
  const Row& row = *its;
  iSelected_SkillID = iSkillIndex;
  TextSkillName = row.Skill_Name;
  ItemIcon_NewSkill->SetSkill(iSkillIndex, row.iSkill_Level);
  const std::vector<Line> told = linesOf(older::placeKindOf(row));
  for (size_t i = 0; i < skillInfoText_Set.size(); ++i)
    i < told.size() ? skillInfoText_Set[i].show(labelOf(told[i]), valueOf(told[i], row))
                    : skillInfoText_Set[i].show({}, {});
  const auto why = obstacle(iSkillIndex);
  Text_UpgradeButton = why ? why->label : "무공성 돌파";
  Image_UpgradeButton.dimmed(bool(why));
  show();
}
void MugongCon_Detail_Info::Close() {
  iSelected_SkillID = 0;
  hide();
  above<MugongCon_SkillInfo>(*this).MugongCon_Detail_InfoClosed();
}

void MugongCon_Detail_Info::Click_Upgrade() {
  const int chosen = iSelected_SkillID;
  if (!possible(chosen)) return;
  const auto raise = [](bool confirmed, int skill, uint64_t material) {  // the one that he has picked there
    if (!confirmed || !possible(skill) || !holds(table().Get_UpgradeAbleUnique(skill), material)) return;
    constexpr int byMaterial = 0;  // in place of the level that points lead to
    NetworkMain::SkillUpgrade(skill, material, byMaterial);
  };
  UIManager::Confirm_SkillUpgrade(Asker(*this).hears(raise), chosen, table().Get_UpgradeAbleUnique(chosen)[0],
                                  "무공성 돌파", "무공석을 사용하여 해당 무공성 돌파를 하시겠습니까?",
                                  chancesOf(chosen), tr("UI.ConFirm.Cancel"), tr("UI.ConFirm.Check"), "UI_Btn3",
                                  "UI_Btn2");
}
