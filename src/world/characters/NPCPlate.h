#pragma once
#include "engine/ui/View.h"

// Over a monster's or a townsman's head.
class NPCPlate : public View {
 public:
  WIDGETS(GridLayoutGroup, Text_Name, Text_Role, Button_Icon, Image_BossMonster)
  WIDGETS(HpMpContainer, delayHPBar, Fill_Hp, Text_Order, PartyTarget)
  WIDGETS(QuestContainer, Image_QuestIcon)
  CLICKS(ClickIcon)
  FieldId unique;
  void ClickIcon();
  Vec2 ownSize() const override { return {40, 40}; }
};
