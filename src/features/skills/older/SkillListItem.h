#pragma once
#include "ui/framework/ListItem.h"

// A skill in the older windows: its picture, the player's level, and what holds it back just now.
class SkillListItem : public ListItem {
 public:
  WIDGETS(Button_Skill, Image_InActive, Text_Up, Image_OwnCool, Image_TypeCool, Image_WholeCool, TrailObj)
  CLICKS(ClickListItem)
  void show(int skill);
  void ClickListItem() override;
  void onFrame() override;
  Vec2 ownSize() const override { return {120, 120}; }
  std::string layoutName() const override { return "SkillListItem"; }

 private:
  void SetTrail(bool runs);  // around those that work by themselves
};
