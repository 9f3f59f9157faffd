#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// The rest of a row as rewards of three cells: a number that nobody reads, the item and its count.
inline std::vector<SmallMap<int, int>> readRewards(TableRow& r) {
  std::vector<SmallMap<int, int>> rewards;
  while (r.more()) {
    int unused = 0, item = 0, count = 0;
    r >> unused >> item >> count;
    rewards.push_back({{item, count}});
  }
  return rewards;
}
