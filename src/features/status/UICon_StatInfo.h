#pragma once
#include "engine/ui/View.h"

// The character's stats in detail, with what the placed points would add.
class UICon_StatInfo : public View {
 public:
  using Stats = std::array<int, 6>;  // by CHARACTER_STAT
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_2_DetailStat, Text_2_DetailStat_value)
  void Open(int tab, const Stats& origin, const Stats& added);
  void UpdateStat(const Stats& origin, const Stats& added);

 private:
  int _Type = 0;  // the table's group
};
