#pragma once
#include "data/skills/TextData_SKillInfo.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

// A line of what a skill is and does.
class SkillInfoText_Set : public View {
 public:
  WIDGETS(Kind, Value)
  void show(const std::string& kind, const std::string& value);  // empty: it hides
  Vec2 ownSize() const override { return {520, 56}; }
};

// All about the picked skill. When points don't raise it any more, a stone does.
class MugongCon_Detail_Info : public View {
 public:
  WIDGETS(TextSkillName, Image_UpgradeButton, Text_UpgradeButton)
  Child<ItemIcon_New> ItemIcon_NewSkill{this, "ItemIcon_NewSkill"};
  Children<SkillInfoText_Set> skillInfoText_Set{this, "skillInfoText_Set", 7};
  CLICKS(Click_Upgrade)
  void Open(int iSkillIndex);  // one that isn't learnt closes it
  void Close();
  void Click_Upgrade();
  int Selected_SkillID() const { return iSelected_SkillID; }  // 0: none

 private:
  int iSelected_SkillID = 0;
};

namespace older {
// Attack, special or other, which places ask for. What is trained attacks.
SkillType_New placeKindOf(const _TextData_SKillInfo_New& skill);
}  // namespace older
