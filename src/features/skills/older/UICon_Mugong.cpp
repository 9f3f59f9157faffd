#include "features/skills/older/UICon_Mugong.h"

#include "core/Skills.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "features/skills/SkillTexts.h"
#include "ui/badges/SocialBadges.h"

SCREEN(UICon_Mugong, UICon_Mugong, Full, UIMiddle, 0)

namespace {
int tabOf(int skill) {
  const auto* const row = TextDataHolder::GetTextData_SKillInfo().GetMyBasicSkillData(skill, true);
  return row ? int(older::placeKindOf(*row)) - 1 : -1;
}
}  // namespace

void UICon_Mugong::onBuilt() {
  InfinitScroll.fill([this](ListItem_Skill& row, int i) {
    const SkillData& held = GameMain::holdSkill.at(List_SkillIndex[size_t(i)]);
    row.show(held.iSkillIndex, "");
    row.TextSkillName =
        fmt::format("{} Lv. {:02}", skills::mine(held.iSkillIndex).Skill_Name, held.iSkillLevel) +
        (held.iSkillAddLevel > 0 ? fmt::format("<color=#00ff00>(+{:02})</color>", held.iSkillAddLevel) : "");
  });
}
void UICon_Mugong::OpenBy(uint64_t, int, bool) { activeSelf() ? Close() : Open(); }
void UICon_Mugong::fill() {
  Window_Title = skills::word();
  OnBadges();
  ClickMainTap(0);
  _MugongCon_SkillInfo->UpdateInfo();
}
void UICon_Mugong::Close() {
  if (activeSelf()) {
    BadgeManager_New::ClearList_SkillBadge(std::exchange(List_CheckedSkill, {}));
    _MugongCon_SkillInfo->MugongCon_Detail_Info->Close();
  }
  UICon::Close();
}

void UICon_Mugong::ClickMainTap(int tab) {
  if (!tabs_.pick(tab)) return;
  list();
  InfinitScroll.count(List_SkillIndex.size());
  choose(0);
}
void UICon_Mugong::list() {
  List_SkillIndex.clear();
  for (const int skill : GameMain::holdSkill.keys()) {
    if (tabOf(skill) != tabs_.picked()) continue;
    List_SkillIndex.push_back(skill);
    addOnce(List_CheckedSkill, skill);
  }
  Obj_NoneList.shown(List_SkillIndex.empty());
}
void UICon_Mugong::choose(int skill) {
  _MugongCon_SkillInfo->ClickSkillListItem(skill);
  if (skill) InfinitScroll.choose(skill);
}

void UICon_Mugong::OnSkillsChanged(bool listToo) {
  if (listToo) list();
  InfinitScroll.keep(List_SkillIndex.size());
  InfinitScroll.refresh();
  _MugongCon_SkillInfo->UpdateInfo();
}
void UICon_Mugong::OnBadges() {
  for (int tab = 0; tab < tabs; ++tab) {
    const auto& news = BadgeManager_New::Dic_SkillBadge;
    Text_MainTap_Badge[size_t(tab)].shown(
        std::any_of(news.begin(), news.end(), [tab](const auto& one) { return tabOf(one.first) == tab; }));
  }
  InfinitScroll.refresh();
}
void UICon_Mugong::onFrame() {
  constexpr Color usual{247 / 255.0f, 225 / 255.0f, 111 / 255.0f}, full{0, 1, 155 / 255.0f};
  const float there = std::abs(1 - float(std::fmod(Clock::gameTime(), 2)));  // and back, each in a second
  for (const Ref<ListItem>& row : InfinitScroll->list_ListItem) {
    const SkillData* const held = GameMain::holdSkill.find(int(row->DataKey));
    static_cast<ListItem_Skill&>(*row)._Slider_Exp.color(held && held->iSkillExp > 0 ? lerp(usual, full, there)
                                                                                     : usual);
  }
}
