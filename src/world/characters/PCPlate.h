#pragma once
#include "engine/ui/View.h"

// Over a player's head: name, title, guild, bars and marks.
class PCPlate : public View {
 public:
  WIDGETS(Text_MyungHo, Text_Name, Image_Tendency, Image_BerSerker)
  WIDGETS(Slider_Hp, Fill_Hp, Fill_Shield, Slider_Mp, Fill_Mp)
  WIDGETS(AttackerMark, SelfDefensemark, Text_Order, PartyMark, PartyTarget)
  WIDGETS(TargetDisPlayCon, Image_Attacker, Image_Defence, Image_Title, Image_Sinsu, TeamIcon)
  WIDGETS(MunpaParent, MunpaMark, MunpaMarkBg, MunpaAllinace)
  Vec2 ownSize() const override { return {40, 40}; }
};
