#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/Helpers.h"

// What a trainer asks for before he teaches a skill.
struct SkillNeeds {
  int skill = 0, level = 0;  // one that the player has learnt; his own level
  int64_t coins = 0;
  OrderedMap<int, int> items;  // how many of each
};
namespace GameMain {
extern State<OrderedMap<int, SkillNeeds>> skillNeeds;  // by skill. No content fills it yet: each costs its book
}
namespace older {
SkillNeeds needsOf(int skill);
}

class SkillShopNeedItemListItem : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon", {96, 96}};
  WIDGETS(Image_InActive, Text_NeedCnt)
  void Set(int item, int count);
  Vec2 ownSize() const override { return {116, 144}; }
};

// What the picked one takes; red is what the player lacks.
class SkillNeedCon : public View {
 public:
  WIDGETS(Text_NoNeed, NeedSkill, Image_NeedSkillIcon, Image_NeedSkillInActive, Text_NeedSkill, Text_NeedItem,
          Text_NeedCoin, Text_NeedStat)
  Rows<SkillShopNeedItemListItem> NeedItems{this, "NeedItems", {.perLine = 4, .row = {116, 144}}};
  CLICKS(ClickNeedSkill)
  void onBuilt() override;
  bool show(int skill);   // whether he has it all
  void ClickNeedSkill();  // names it

 private:
  int skill_ = 0;
};
