#include "features/upgrade/older/StatInfoListItem.h"

#include "data/items/TextData_ItemInfo.h"

void StatInfoListItem::show(const std::string& before, const std::string& after) {
  Text_Before = before;
  Text_After = after;
  object().show();
}
void older::showStats(const StatInfoList& rows, size_t first, const ItemLiveData_New& item, int before, int after,
                      bool lostToo) {
  const auto was = items().GetItem_StatDiff_New(item.index, item._iQuelity, before),
             is = items().GetItem_StatDiff_New(item.index, item._iQuelity, after);
  size_t row = first;
  for (const auto& [stat, its] : is) {
    const int old = was.contains(stat) ? was.at(stat).GetValue() : 0, now = its.GetValue();
    if (stat == 0 || (now < 1 && !(lostToo && old > 0)) || row == rows.size()) continue;
    const auto [name, value] = items().statAndValue(stat, old);
    rows[row++].show(name + " " + value, items().statAndValue(stat, now).second);
  }
  while (row < rows.size()) rows[row++].hide();
}
