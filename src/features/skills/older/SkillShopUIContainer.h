#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "features/skills/ListItem_Skill.h"
#include "features/skills/Mugong_Detail_TextSet.h"

// What a trainer asks for before he teaches a skill.
struct SkillNeeds {
  int skill = 0, level = 0;  // one that the player has learnt; his own level
  int64_t coins = 0;
  OrderedMap<int, int> items;  // how many of each
};
namespace GameMain {
extern State<OrderedMap<int, SkillNeeds>> skillNeeds;  // by skill; those without a row cost nothing
}

class SkillShopListItem : public ListItem_Skill {
 public:
  CLICKS(ClickInfo)
  void ClickListItem() override;  // again: its description
  void ClickInfo();
  std::string layoutName() const override { return "ListItem_Skill"; }
};
class SkillShopNeedItemListItem : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon", {124, 124}};
  WIDGETS(Text_NeedCnt)
  void Set(int item, int count);
  Vec2 ownSize() const override { return {400, 130}; }
};

// What the picked one takes beside them; red is what the player lacks.
class SkillNeedCon : public View {
 public:
  WIDGETS(Text_NoNeed, Text_NeedSkill, Text_NeedCoin, Text_NeedStat)
  Widget Button_Training{this, "Button_TrainingClick"};
  CLICKS(TrainingClick)
  void TrainingClick();
};

// All that is told of a skill.
class SkillShopDetailUIContainer : public UICon {
 public:
  WIDGETS(Text_Name)
  Children<Mugong_Detail_TextSet> Text_CurExplain{this, "Text_CurExplain", 5};
  CLICKS(CloseInfo)
  void DetailOpen(int keyIndex);
  void CloseInfo() { hide(); }
};

// A trainer's window: what the player can do already beside what he could learn here, and what that takes.
class SkillShopUIContainer : public SkillScreen {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(PortraitCon, Text_Title)
  Widgets Text_Tab{this, "Text_SetSkillList", 2};
  Child<SkillNeedCon> NeedContainer{this, "NeedContainer", {1850, 84}};
  Rows<ListItem_Skill> ScrollRect_MySkill{this, "ScrollRect_MySkill"};
  Rows<SkillShopListItem> ScrollRect{this, "ScrollRect"};
  Rows<SkillShopNeedItemListItem> NeedItems{this, "NeedItems"};
  Child<::SkillShopDetailUIContainer> SkillShopDetailUIContainer{this, "SkillShopDetailUIContainer"};
  CLICKS_EACH(2, SetSkillList)

  using UICon::Open;
  void Open(int npcIndex);  // 0: the last trainer again
  void onBuilt() override;
  void fill() override;
  void Close() override;
  void OnItemsChanged() override { OnSkillsChanged(true); }
  void OnSkillsChanged(bool) override;
  void SetSkillList(int tab);  // those that are used, those that work by themselves
  void choose(int skill) override;
  void TrainingClick();
  bool allMet() const;  // the picked one can be learnt now

 private:
  int NpcIndex = 0, Selected_Index = 0;
  std::vector<int> mine_, offers_;
  Tabs tabs_{Text_Tab};
};
