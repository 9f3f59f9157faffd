#include "features/skills/UICon_Mugong_New.h"

#include "core/PlayData.h"
#include "core/Skills.h"
#include "engine/base/Lists.h"
#include "features/skills/SkillTexts.h"
#include "ui/badges/SocialBadges.h"
#include "ui/hud/Menu.h"
#include "ui/lists/Bring.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_Mugong_New, UICon_Mugong_New, Small, UIMiddle, 0)

namespace {
using enum SkillBaseType;
constexpr SkillBaseType kinds[UICon_Mugong_New::tabs] = {Active, Special, lightness_Skill, Passive, None};

const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }
}  // namespace

void UICon_Mugong_New::onBuilt() {
  InfinitScroll.fill([this](ListItem_Skill& row, int i) { drawRow(row, List_SkillIndex[size_t(i)]); });
  Button_Guides.onClick([this] { OpenGuide("guides", 14); });
}
void UICon_Mugong_New::OpenBy(uint64_t, int, bool) { activeSelf() ? Close() : Open(); }
void UICon_Mugong_New::fill() {
  Window_Title = skills::word();
  Text_Hint = skills::inHisWords(Text_Hint.text());
  Text_NoneList = skills::inHisWords("무공서를 통해 무공을 습득할 수 있습니다.");
  _Text_SkillUpgrade = skills::practiceTitle();
  ClickMainTap(0);
  OnBadges();
}
void UICon_Mugong_New::Close() {
  BadgeManager_New::ClearList_SkillBadge(std::exchange(List_CheckedSkill, {}));
  BadgeManager_New::updateSkillIcon();
  _MugongCon_SkillInfo->Close();
  UICon::Close();
}

// --- the list

void UICon_Mugong_New::ClickMainTap(int tab) {
  if (!tabs_.pick(tab)) return Close();
  list();
  InfinitScroll.count(List_SkillIndex.size());
  choose(0);
}

void UICon_Mugong_New::list() {
  List_SkillIndex.clear();
  for (const auto& [skill, levels] : table().m_dicTextData_SKillInfo_New) {
    const auto* row = table().GetMyBasicSkillData(skill, true);
    const bool held = GameMain::holdSkill.contains(skill);
    if (!row || row->_SkillBaseType != kinds[tabs_.picked()] || !(held || skills::suits(*row))) continue;
    List_SkillIndex.push_back(skill);
    if (held) addOnce(List_CheckedSkill, skill);
  }
  const auto score = [](int skill) { return table().GetBasicSkillData(skill, -1)->GetSortScore(); };
  std::stable_sort(List_SkillIndex.begin(), List_SkillIndex.end(), [&](int a, int b) { return score(a) > score(b); });
  _Obj_NoneSkill.shown(List_SkillIndex.empty());
}

void UICon_Mugong_New::drawRow(ListItem_Skill& row, int skill) {
  const auto& its = skills::mine(skill);
  const SkillData* held = GameMain::holdSkill.find(skill);
  row.show(skill, skills::withAdded(fmt::format(" Lv.{}", its.iSkill_Level), held ? held->iSkillAddLevel : 0));
  if (held && its._SkillDetailType != SkillType_New::Passive && !skills::suits(its))
    row.cover(skills::inHisWords(tr("UI.MUGONG.ERROR.MSG1")));
}

void UICon_Mugong_New::choose(int skill) {
  _MugongCon_SkillInfo->ClickSkillListItem(skill);
  mark();
}
ListItem_Skill* UICon_Mugong_New::rowOf(int skill) {
  const auto* row = table().GetMyBasicSkillData(skill, true);
  const auto tab = row ? std::find(std::begin(kinds), std::end(kinds), row->_SkillBaseType) : std::end(kinds);
  if (tab != std::end(kinds)) ClickMainTap(int(tab - kinds));
  return bring(InfinitScroll, List_SkillIndex, skill);
}
void UICon_Mugong_New::mark() {
  const int skill = _MugongCon_SkillInfo->skill();
  skill ? InfinitScroll.choose(skill) : InfinitScroll.choose({});
  Text_Hint.shown(skill == 0);
  const bool practised =
      GameMain::holdSkill.contains(skill) && skills::suits(skills::mine(skill)) && !skills::steps(skill).empty();
  Obj_UpgradeBtn.shown(practised);
  Obj_Line.shown(practised);
  showPoints();  // those that he had added to another one are his again
}
void UICon_Mugong_New::ClickUpgradeBtn() { BaseScreenUI::UIOpen(enum_UICon::UICon_SkillUpgrade); }

// --- what has changed

void UICon_Mugong_New::OnSkillsChanged(bool listToo) {
  if (listToo) {
    list();
    InfinitScroll.keep(List_SkillIndex.size());
  }
  InfinitScroll.refresh();
  _MugongCon_SkillInfo->UpdateInfo();
  mark();
}
void UICon_Mugong_New::OnBadges() {
  std::array<bool, tabs> isNew{};
  for (const auto& [skill, seen] : BadgeManager_New::Dic_SkillBadge) {
    const auto* row = table().GetBasicSkillData(skill, -1);
    for (size_t tab = 0; tab < isNew.size(); ++tab) isNew[tab] |= row && row->_SkillBaseType == kinds[tab];
  }
  for (size_t tab = 0; tab < isNew.size(); ++tab) Text_MainTap_Badge[tab].shown(isNew[tab]);
  InfinitScroll.refresh();
}
void UICon_Mugong_New::showPoints() {
  const int all = std::max(0, PlayData::_Stat.BonusSkillPoint);
  const std::string text = tr("UI.SKILL.BONUS_POINT",
                              {{"#", std::to_string(_MugongCon_SkillInfo->pointsLeft())}, {"$", std::to_string(all)}});
  text_BonusStat =
      UIManager::RichTextColor(all == 0 ? enum_TextColor::Gray : enum_TextColor::White, skills::inHisWords(text));
}
void UICon_Mugong_New::On_Eff_SkillLevelUp(int skill) {
  skills::shineOn(InfinitScroll, skill);
  GameMain::SoundEffect("EFF_Sound_Skill_up", false, false);
}
