#pragma once
#include "features/skills/SkillMessages.h"
#include "features/skills/older/MugongCon_Detail_Info.h"

// A skill of the quick slots' present set.
class SkillInfo_Single : public View {
 public:
  Child<ItemIcon_New> skillIcon{this, "skillIcon"};
  WIDGETS(Text_SkillName, Text_SkillLV, Image_Gauge, Image_Eff)
  void Set(int iSkillIndex);  // 0 or one that isn't learnt: empty
  Vec2 ownSize() const override { return {640, 108}; }
};

// Where skills are placed: three on each set of the quick slots, one for each kind, and a pair of each kind that works
// by itself. The places that the picked one can take light up.
class MugongCon_SkillInfo : public View {
 public:
  static constexpr int perSet = 3, passive = 6;
  Widgets Text_PreSetTab{this, "Text_PreSetTab", skills::sets},
      Image_Selelted_PreSetTab{this, "Image_Selelted_PreSetTab", skills::sets},
      Text_PassiveBonus{this, "Text_PassiveBonus", skills::sets},
      _obj_PassiveBonus_Select{this, "_obj_PassiveBonus_Select", skills::sets},
      Text_PassiveEffect{this, "Text_PassiveEffect", passive / 2},
      Image_PassiveSeleted{this, "Image_PassiveSeleted", passive};
  Children<SkillInfo_Single> SkillInfo{this, "SkillInfo", perSet};
  Children<ItemIcon_New> SkillIcon_Passive{this, "SkillIcon_Passive", passive};
  Child<::MugongCon_Detail_Info> MugongCon_Detail_Info{this, "MugongCon_Detail_Info"};
  CLICKS_EACH(skills::sets, ClickPreSetTab, Click_PassiveSkillBonus)
  CLICKS_EACH(perSet, Click_PreSetSkill)
  CLICKS_EACH(passive, Click_PassiveSkill)

  void ClickSkillListItem(int SkillIndex);  // 0: none
  void MugongCon_Detail_InfoClosed();
  void UpdateInfo();

  void ClickPreSetTab(int set);
  void Click_PreSetSkill(int place);  // of the present set: the picked one goes there, or what is there goes away
  void Click_PassiveSkill(int place);
  void Click_PassiveSkillBonus(int set);

 private:
  bool NeedInteract_QuickSlotSkill(int slot) const;  // its place takes this kind; else says so
  void Regist_PassiveSkill(int slot, int skill);
  void mark(int kind);  // 0: nothing
};
