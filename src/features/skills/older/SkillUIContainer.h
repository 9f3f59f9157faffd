#pragma once
#include "features/skills/ListItem_Skill.h"
#include "features/skills/older/SkillDetailUIContainer.h"
#include "features/skills/older/SkillListItem.h"

// The older window of skills, beside the main screen: a tap on one tells all about it and lets the quick slots take it,
// a second one uses it.
class SkillUIContainer : public SkillScreen {
 public:
  WIDGETS(Text_SkillPoint, Image_Badge_SkillPointText)
  Widgets Text_Tab{this, "Text_Tab", 2}, Image_Tab{this, "Image_Tab", 2};
  Rows<SkillListItem> ScrollRect{this, "ScrollRect", {.perLine = 5, .row = {116, 116}}};
  Child<::SkillDetailUIContainer> SkillDetailUIContainer{this, "SkillDetailUIContainer"};
  BACK_KEY(CloseClick())
  CLICKS_EACH(2, SetSkilllist)

  void onBuilt() override;
  void fill() override;
  void SetSkilllist(int tab);  // those that are used, those that work by themselves
  void SetText(int bonusSP);   // points that are left
  void choose(int skill) override;
  void DeSelect();
  SkillListItem* rowOf(int skill);  // brought into view; null: it isn't on this tab
  void CloseClick();
  void Close() override;
  void OnSkillsChanged(bool listToo) override;

 private:
  void OpenSkillDetailUIContainer(int skill);
  void use(int skill);
  std::vector<int> listed_;
  Tabs tabs_{Text_Tab, Image_Tab};
};
