#include "features/eightstones/EightStoneIcon.h"

#include "data/items/TextData_ItemInfo.h"
#include "features/eightstones/UICon_EightStone.h"

void EightStoneIcon::SetIcon(int id) {
  const auto* its = eightstones::row(id);
  stone = its ? id : 0;
  Image_EightStone.shown(its);
  Image_GradeBack.shown(its);
  constexpr int shines = 4;  // from this grade on
  ClassAniController.shown(its && its->iES_Grade >= shines);
  if (!its) return;
  ClassAniController.color(items().GetColorWithRank(its->iES_Grade));
  Image_EightStone.sprite(its->strES_Icon);
  Image_GradeBack.sprite(TextDataHolder::GetTextData_ItemInfo().GetBackGround_SpriteString_Rank(its->iES_Grade));
}

void ListItem_EightStone::ClickListItem() { above<UICon_EightStone>(*this).List->ClickListItem(int(DataKey)); }
