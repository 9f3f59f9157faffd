#include "features/skills/older/UICon_Mugong.h"

#include "core/DEFINE.h"
#include "core/Skills.h"
#include "data/skills/TextData_SkillUpgradeInfo.h"
#include "engine/base/Clock.h"
#include "features/skills/SkillTexts.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/OlderWindows.h"

namespace {
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }

// What keeps a stone from raising a skill: on the button, and as the answer to a tap on it.
struct Obstacle {
  std::string label, answer;
};
std::optional<Obstacle> obstacle(int skill) {
  const SkillData* held = GameMain::holdSkill.find(skill);
  if (!held) return Obstacle{"비급서를 통해 무공을 습득 가능합니다"};
  const int level = held->iSkillLevel;
  const std::string first = std::to_string(DEFINE::SKILL_LV_Need_Item);
  if (level < DEFINE::SKILL_LV_Need_Item)
    return Obstacle{"무공 레벨" + first + "부터 무공석을 사용 하여 강화가 가능합니다.",
                    tr("UI.MUGONG.DETAIL.MSG.3", {{"<SKILL_LV>", first}})};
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
bool possible(int skill) {
  const auto why = obstacle(skill);
  if (why && !why->answer.empty()) toast(why->answer);
  return !why;
}
}  // namespace

SkillType_New UICon_Mugong::kindOf(const _TextData_SKillInfo_New& skill) const {
  const SkillType_New kind = UICon_Skill::kindOf(skill);
  return kind == SkillType_New::Tranning ? SkillType_New::Attack : kind;
}
void UICon_Mugong::onBuilt() {
  UICon_Skill::onBuilt();
  older::stand(*Sets, {1, 0}, {-24, 24});
  Sets->show();
}
void UICon_Mugong::choose(int skill) {
  UICon_Skill::choose(skill);
  Sets->draw(skill);
}
void UICon_Mugong::onFrame() {
  constexpr Color full{0.2f, 1, 0.6f};
  const float there = std::abs(1 - float(std::fmod(Clock::gameTime(), 2)));  // and back, each in a second
  for (const Ref<ListItem>& row : InfinitScroll->list_ListItem) {
    const SkillData* held = GameMain::holdSkill.find(int(row->DataKey));
    Widget& gauge = static_cast<ListItem_Skill&>(*row)._Slider_Exp;
    gauge.color(held && held->iSkillExp > 0 ? lerp(colors::white, full, there) : colors::white);
  }
}

void UICon_Mugong::ClickPresetListItem(int place) {
  if (picked() != 0) {
    if (place < active && !fits(place)) toast("동일한 속성의 무공을 등록해야합니다");
    return UICon_Skill::ClickPresetListItem(place);
  }
  if (const int there = placed(place))
    place < active ? skills::place(place, there) : skills::placePassive(place - active, there);
}

// --- sets and stones

void MugongSets::onBuilt() {
  for (int set = 0; set < skills::sets; ++set) {
    Text_PreSetTab[size_t(set)] = fmt::format("퀵슬롯 {}", set + 1);
    Text_PassiveSkillBonus[size_t(set)] = fmt::format("저절로 {}", set + 1);
  }
  Button_Upgrade = "돌파";
}
void MugongSets::draw(int skill) {
  skill_ = skill;
  Tabs(Text_PreSetTab).pick(GameMain::selectedQuickSlot_Skill);
  Tabs(Text_PassiveSkillBonus).pick(GameMain::selectedQuickSlot_PassiveSkill);
  const auto why = obstacle(skill);
  Text_UpgradeButton = why ? why->label : "무공성 돌파";
  Button_Upgrade.dimmed(bool(why));
}
void MugongSets::ClickPreSetTab(int set) { NetworkProcess::SendSelectSkillPreSet(set, skills::activeSet); }
void MugongSets::Click_PassiveSkillBonus(int set) {
  if (set != GameMain::selectedQuickSlot_PassiveSkill) NetworkProcess::SendSelectSkillPreSet(set, skills::passiveSet);
}

void MugongSets::Click_Upgrade() {
  if (!possible(skill_)) return;
  const auto raise = [](bool confirmed, int skill, uint64_t stone) {
    if (confirmed && possible(skill))
      NetworkMain::SkillUpgrade(skill, stone, GameMain::holdSkill.at(skill).iSkillLevel + 1);
  };
  UIManager::Confirm_SkillUpgrade(raise, skill_, table().Get_UpgradeAbleUnique(skill_)[0], "무공성 돌파",
                                  "무공석을 사용하여 해당 무공성 돌파를 하시겠습니까?", "", tr("UI.ConFirm.Cancel"),
                                  tr("UI.ConFirm.Check"), "UI_Btn3", "UI_Btn2");
}
