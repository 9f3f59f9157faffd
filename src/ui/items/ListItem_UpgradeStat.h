#pragma once
#include "engine/ui/View.h"

// What one of an item's stats is at a level, and what it is so many steps further.
class ListItem_UpgradeStat : public View {
 public:
  WIDGETS(_Text_StatT, _Text_OldStat, _Text_NewStat, _Obj_Arrow)
  // Hidden where the item has no such stat.
  void SetListItem(int iItemIndex, int Quality, int Key, int Upgrade, int iNewStep);
  Vec2 ownSize() const override { return {472, 46}; }
};
