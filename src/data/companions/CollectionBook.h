#pragma once
#include "data/TableRow.h"

// The books of beasts and of transformations are written alike.
inline void readBookEntry(TableRow& r, int& klass, std::string& name, std::vector<int>& members,
                          OrderedMap<int, int>& stats) {
  r >> klass >> translated(name);
  std::array<int, 8> all;
  r >> all;
  std::copy_if(all.begin(), all.end(), std::back_inserter(members), [](int m) { return m != 0; });
  for (int pair = 0; pair < 3; ++pair) {
    int stat, value;
    r >> stat;
    if (stat == 0 || stats.contains(stat)) return;
    r >> value;
    stats.add(stat, value);
  }
}
