#pragma once
#include "features/draws/Draws.h"

// The rare pieces of a kind that wait, for the older screens: for some days the player keeps each, or draws another in
// its place.
struct OlderRedraws {
  const CardKind& kind;
  const std::vector<STRUCT_REDRAWINFO>& all() const;              // that the server has told of
  const STRUCT_REDRAWINFO* find(int slot) const;                  // none: it waits no more
  const STRUCT_REDRAWINFO* toDecide(int slot) const;              // nor before the server has said what it holds now
  std::optional<int> price(const STRUCT_REDRAWINFO& slot) const;  // of another one; none: it can't be changed any more
  void decide(const STRUCT_REDRAWINFO& asked, bool changes) const;        // unless the slot holds another by now
  static std::optional<int64_t> daysLeft(const STRUCT_REDRAWINFO& slot);  // to change it; none: that is over
};

// How long one waits, to the minute.
struct RedrawTime {
  std::string over, left, day, hour, minute;
  std::string operator()(uint32_t seconds) const;
};
