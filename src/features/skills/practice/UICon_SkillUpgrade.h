#pragma once
#include "features/skills/ListItem_Skill.h"
#include "features/skills/practice/SkillUpgradeCon.h"

// All skills of the player's job that can be practised, by their grades.
class UICon_SkillUpgrade : public SkillScreen {
 public:
  static constexpr int tabs = 7;  // all, then the grades, the highest first
  WIDGETS(Text_Title, Obj_NoneList)
  Widgets Text_SubTab{this, "Text_SubTab", tabs}, Obj_SubTabSelected{this, "Obj_SubTabSelected", tabs};
  Rows<ListItem_Skill> InfinitScroll{this, "InfinitScroll"};
  Child<SkillUpgradeCon> Obj_GrowUpCon{this, "Obj_GrowUpCon"};
  CLICKS_EACH(tabs, ClickSubTab)

  void onBuilt() override;
  void fill() override;
  void ClickSubTab(int tab);
  void choose(int skill) override;
  void bringUp(int skill);  // out of a list of others

  void OnSkillsChanged(bool listToo) override;
  void OnItemsChanged() override { Obj_GrowUpCon->update(); }
  void SkillLevelUpEffect(int skill);

 private:
  void list();
  Tabs tabs_{Text_SubTab, Obj_SubTabSelected};
  std::vector<int> List_SkillIndex;
};
