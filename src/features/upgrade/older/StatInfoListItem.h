#pragma once
#include "core/ItemLiveData.h"
#include "engine/ui/View.h"

// One of an item's stats, or its level, before a step and after it.
class StatInfoListItem : public View {
 public:
  WIDGETS(Text_Before, Text_After)
  void show(const std::string& before, const std::string& after);
  Vec2 ownSize() const override { return {440, 46}; }
};
using StatInfoList = Children<StatInfoListItem>;

namespace older {
// Each in its row, from `first` on; rows without one are hidden. `lostToo`: also what the item has no longer then.
void showStats(const StatInfoList& rows, size_t first, const ItemLiveData_New& item, int before, int after,
               bool lostToo);
}  // namespace older
