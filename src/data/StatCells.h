#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// Pairs of a stat and its value. Beside the stat 0 no value need stand.
inline SmallMap<int, int> readStatPairs(TableRow& r, int pairs) {
  SmallMap<int, int> stats;
  for (; pairs > 0; --pairs) {
    int stat = 0, value = 0;
    r >> stat;
    if (stat == 0) {
      r.skip();
      continue;
    }
    r >> value;
    if (!stats.add(stat, value)) r.fail(fmt::format("stat {} is named twice", stat));
  }
  return stats;
}
