#pragma once
#include "features/skills/ListItem_Skill.h"
#include "features/skills/older/MugongCon_SkillInfo.h"

// The older screen of skills: those that the player has learnt, by kinds, and where he places them. Who is practised
// glows.
class UICon_Mugong : public SkillScreen {
 public:
  static constexpr int tabs = 3;
  WIDGETS(Window_Title, Obj_NoneList)
  Widgets Text_MainTap{this, "Text_MainTap", tabs}, Img_MainTap_Selected{this, "Img_MainTap_Selected", tabs},
      Text_MainTap_Badge{this, "Text_MainTap_Badge", tabs};
  Rows<ListItem_Skill> InfinitScroll{this, "InfinitScroll"};
  Child<MugongCon_SkillInfo> _MugongCon_SkillInfo{this, "_MugongCon_SkillInfo"};
  CLICKS_EACH(tabs, ClickMainTap)

  void onBuilt() override;
  void OpenBy(uint64_t, int, bool) override;  // again: closes it
  void fill() override;
  void Close() override;
  void onFrame() override;
  void ClickMainTap(int tab);
  void choose(int skill) override;
  void OnSkillsChanged(bool listToo) override;
  void OnBadges() override;

 private:
  void list();
  Tabs tabs_{Text_MainTap, Img_MainTap_Selected};
  std::vector<int> List_SkillIndex, List_CheckedSkill;  // those that he has seen: their marks go with the screen
};
