#pragma once
#include "ui/Helpers.h"

// A screen whose list offers skills.
class SkillScreen : public UICon {
 public:
  virtual void choose(int skill) = 0;
};

// A skill in a list: what it is, how far it is practised, and what holds it back just now.
class ListItem_Skill : public ListItem {
 public:
  WIDGETS(TextSkillName, TextSkillExplain, ImageSkillICon, _Slider_Exp, _Obj_NonHasSkill, _Text_NonHasSkill,
          Button_Upgrade, _image_Badge, _Image_CoolTime_Own, _Image_CoolTime_Type, _Image_CoolTime_Whole)
  CLICKS(ClickListItem, CLickBtn)

  void show(int skill, const std::string& behindItsName);  // " Lv.3"
  void cover(const std::string& reason);                   // the player can't use it; empty: he can
  void showBadge();
  void ClickListItem() override;
  void CLickBtn();          // to its practice
  void onFrame() override;  // what is left of the cool-downs
};

namespace skills {
void showCoolDowns(int skill, const std::array<Widget*, 3>& covers);  // its own, its kind's, that of all
void shineOn(Rows<ListItem_Skill>& list, int skill);                  // it has grown
}  // namespace skills
