#include "features/skills/practice/UICon_SkillUpgrade.h"

#include "core/Skills.h"
#include "features/skills/SkillTexts.h"
#include "ui/hud/Currencies.h"
#include "ui/lists/Bring.h"

SCREEN(UICon_SkillUpgrade, UICon_SkillUpgrade, Full, UIMiddle, 0)

void UICon_SkillUpgrade::onBuilt() {
  InfinitScroll.fill([this](ListItem_Skill& row, int i) {
    const int skill = List_SkillIndex[size_t(i)];
    const SkillData* held = GameMain::holdSkill.find(skill);
    row.show(skill, fmt::format(" {}단계", held ? held->iSkillProficiencyLevel : 0));
  });
  Button_Guides.onClick([this] { OpenGuide("guides", 15); });
}
void UICon_SkillUpgrade::fill() {
  Text_Title = Obj_GrowUpCon->Text_SkillGrowUp = skills::word() + " 수련";
  BaseScreenUI::SetShowCoin(enum_CostType::SkillExp, enum_CostType::Gold);
  ClickSubTab(0);
}

void UICon_SkillUpgrade::ClickSubTab(int tab) {
  if (!tabs_.pick(tab)) return;
  list();
  InfinitScroll.count(List_SkillIndex.size());
  choose(List_SkillIndex.empty() ? 0 : List_SkillIndex[0]);
}
void UICon_SkillUpgrade::list() {
  const int tab = tabs_.picked();
  List_SkillIndex.clear();
  for (const auto& [skill, levels] : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New) {
    const auto& row = levels.begin()->second;
    if ((tab == 0 || row.iSkill_Grade == tabs - tab) && skills::suits(row) && !skills::steps(skill).empty())
      List_SkillIndex.push_back(skill);
  }
  std::stable_partition(List_SkillIndex.begin(), List_SkillIndex.end(),
                        [](int skill) { return GameMain::holdSkill.contains(skill); });
  Obj_NoneList.shown(List_SkillIndex.empty());
}
void UICon_SkillUpgrade::choose(int skill) {
  InfinitScroll.choose(skill);
  Obj_GrowUpCon->SkilInfoSet(skill);
}
void UICon_SkillUpgrade::bringUp(int skill) {
  if (bring(InfinitScroll, List_SkillIndex, skill)) choose(skill);
}

void UICon_SkillUpgrade::OnSkillsChanged(bool listToo) {
  if (listToo) {
    list();
    InfinitScroll.keep(List_SkillIndex.size());
  }
  InfinitScroll.refresh();
  Obj_GrowUpCon->update();
  BaseScreenUI::SetShowCoin(enum_CostType::SkillExp, enum_CostType::Gold);
}
void UICon_SkillUpgrade::SkillLevelUpEffect(int skill) {
  skills::shineOn(InfinitScroll, skill);
  Obj_GrowUpCon->shineOnStep();
}
