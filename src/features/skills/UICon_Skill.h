#pragma once
#include "features/skills/ListItem_Skill.h"
#include "ui/items/ItemIcon_New.h"

struct SkillData;

// A skill that the player has learnt, and no more than how far.
class ListItem_LearntSkill : public ListItem_Skill {
 public:
  void show(const SkillData& held);
  void onFrame() override {}
  std::string layoutName() const override { return "ListItem_Skill"; }
};

// The player's skills beside the places for them: nine on the main screen, and three pairs where a skill works by
// itself. The places that the picked one can take light up.
class UICon_Skill : public SkillScreen {
 public:
  static constexpr int tabs = 4, lines = 8, active = 9, places = 15;
  WIDGETS(Window_Title, TextSkillName)
  Child<ItemIcon_New> ItemIcon_NewSkill{this, "ItemIcon_NewSkill"};
  Widgets Text_MainTap{this, "Text_MainTap", tabs}, Img_MainTap_Selected{this, "Img_MainTap_Selected", tabs},
      Text_MainTap_Badge{this, "Text_MainTap_Badge", tabs};
  Widgets ArrayTextSkillInfoIndex{this, "ArrayTextSkillInfoIndex", lines},
      ArrayTextSkillInfoValue{this, "ArrayTextSkillInfoValue", lines};
  Widgets SelectAbleEffect{this, "SelectAbleEffect", places}, Text_PassiveEffect{this, "Text_PassiveEffect", 3};
  Children<ItemIcon_New> _ArraySkillICon{this, "_ArraySkillICon", places};
  Rows<ListItem_LearntSkill> InfinitScroll{this, "InfinitScroll"};
  CLICKS_EACH(tabs, ClickMainTap)
  CLICKS_EACH(places, ClickPresetListItem)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void ClickMainTap(int tab);
  void choose(int skill) override;
  void ClickPresetListItem(int place);  // the picked skill goes there, or away
  void OnSkillsChanged(bool listToo) override;
  void OnBadges() override;

 private:
  bool fits(int place) const;   // the picked one's kind goes there
  bool takes(int place) const;  // the picked one, as far as it is now
  void list();
  void SetSkillInfo();
  void drawPlaces();
  Tabs tabs_{Text_MainTap, Img_MainTap_Selected};
  std::vector<int> List_SkillIndex;
  int Selected_SkillID = 0;
};
