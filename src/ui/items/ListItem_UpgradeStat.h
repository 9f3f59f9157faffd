#pragma once
#include "engine/ui/View.h"

// What one of an item's stats is at a level, and what it is so many steps further.
class ListItem_UpgradeStat : public View {
 public:
  WIDGETS(_Text_StatT, _Text_OldStat, _Text_NewStat, _Obj_Arrow)
  void SetListItem(int iItemIndex, int Key, int Upgrade, int iNewStep);  // hidden where the item has no such stat
  Vec2 ownSize() const override { return {472, 46}; }
};
