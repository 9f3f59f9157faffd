#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// Cells in pairs: a stat or an item, and how much of it. Beside 0 no amount need stand.
inline SmallMap<int, int> readPairs(TableRow& r, int pairs, const char* what) {
  SmallMap<int, int> all;
  for (; pairs > 0; --pairs) {
    int key = 0, amount = 0;
    r >> key;
    if (key == 0) {
      r.skip();
      continue;
    }
    r >> amount;
    if (!all.add(key, amount)) r.fail(fmt::format("{} {} is named twice", what, key));
  }
  return all;
}
