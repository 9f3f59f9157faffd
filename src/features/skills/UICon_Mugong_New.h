#pragma once
#include "features/skills/ListItem_Skill.h"
#include "features/skills/MugongCon_SkillInfo_New.h"

// The player's skills and those that he could learn, by kinds. The main screen stays free beside it: a tap on one of
// its quick slots puts the picked skill there.
class UICon_Mugong_New : public SkillScreen {
 public:
  static constexpr int tabs = 5;
  WIDGETS(Window_Title, _Obj_NoneSkill, Text_NoneList, text_BonusStat, Text_Hint, Obj_UpgradeBtn, Obj_Line,
          _Text_SkillUpgrade)
  Widgets Text_MainTap{this, "Text_MainTap", tabs}, Img_MainTap_Selected{this, "Img_MainTap_Selected", tabs},
      Text_MainTap_Badge{this, "Text_MainTap_Badge", tabs};
  Rows<ListItem_Skill> InfinitScroll{this, "InfinitScroll"};
  Child<MugongCon_SkillInfo_New> _MugongCon_SkillInfo{this, "_MugongCon_SkillInfo"};
  CLICKS(ClickUpgradeBtn)
  CLICKS_EACH(tabs, ClickMainTap)

  void onBuilt() override;
  void OpenBy(uint64_t, int, bool) override;  // again: closes it
  void OpenSound() override { Play_Sound("Sound_UI_Skill"); }
  void fill() override;
  void Close() override;

  void ClickMainTap(int tab);
  void choose(int skill) override;  // 0: none
  ListItem_Skill* rowOf(int skill);  // brought into view; null: it isn't offered
  void ClickUpgradeBtn();           // to its practice

  void OnSkillsChanged(bool listToo) override;
  void OnBadges() override;
  void showPoints();
  void On_Eff_SkillLevelUp(int skill);

 private:
  void list();
  void drawRow(ListItem_Skill& row, int skill);
  void mark();  // the chosen row, and what belongs to it
  Tabs tabs_{Text_MainTap, Img_MainTap_Selected};
  std::vector<int> List_SkillIndex;
  std::vector<int> List_CheckedSkill;  // learnt ones that he has seen: their marks go with the screen
};
