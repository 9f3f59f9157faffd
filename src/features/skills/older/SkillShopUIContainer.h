#pragma once
#include "features/skills/older/SkillListItem.h"
#include "features/skills/older/SkillNeeds.h"

// One that the player could learn here.
class SkillShopListItem : public ListItem {
 public:
  WIDGETS(Image_Icon, Text_Name, Text_ItemHold, Image_Already)
  CLICKS(ClickListItem, ClickInfo)
  void show(int skill);
  void ClickListItem() override;
  void ClickInfo();
  Vec2 ownSize() const override { return {520, 112}; }
};
// One of his own: its name.
class MySkillListItem : public SkillListItem {
 public:
  void ClickListItem() override;
  void onFrame() override {}  // here nothing waits for a cool-down
};

// All that is told of a skill.
class SkillShopDetailUIContainer : public UICon {
 public:
  WIDGETS(Text_Name, Text_TopExplain)
  void DetailOpen(int keyIndex);
};

// A trainer's window: what the player can do already, what he could learn here, and what that takes.
class SkillShopUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(PortraitCon, Text_Title, Image_AlphaEff, Button_Training)
  Widgets Text_Tab{this, "Text_Tab", 2}, Image_Tab{this, "Image_Tab", 2};
  Rows<MySkillListItem> ScrollRect_MySkill{this, "ScrollRect_MySkill", {.perLine = 3, .row = {116, 116}}};
  Rows<SkillShopListItem> ScrollRect{this, "ScrollRect"};
  Child<SkillNeedCon> NeedContainer{this, "NeedContainer"};
  Child<::SkillShopDetailUIContainer> SkillShopDetailUIContainer{this, "SkillShopDetailUIContainer"};
  CLICKS(TrainingClick)
  CLICKS_EACH(2, SetSkillList)

  void Open(int npcIndex, bool bEff = false);  // 0: the last trainer again; bEff: out of the dark
  void onBuilt() override;
  void fill() override;
  void Close() override;
  void OnItemsChanged() override { OnSkillsChanged(true); }
  void OnSkillsChanged(bool) override;
  void SetSkillList(int tab);  // those that are used, those that work by themselves
  void ShopSelected(int skill);
  void NoneSelected() { ShopSelected(0); }
  void TrainingClick();
  SkillShopListItem* rowOf(int skill);  // brought into view; null: he doesn't teach it

 private:
  using UICon::Open;
  int NpcIndex = 0, Selected_Index = 0;
  std::vector<int> mine_, offers_;
  Tabs tabs_{Text_Tab, Image_Tab};
};
