#pragma once
#include "data/growth/TextData_RelicTributeInfo.h"
#include "engine/base/Listeners.h"
#include "engine/base/State.h"

// What the player can offer up for energy.
namespace relics {
using Tribute = _TextData_RelicTributeInfo;
struct Offering {
  int tribute = 0, count = 0;  // 0: nothing
};
using Offerings = std::array<Offering, 4>;

const Tribute* tribute(int index);  // none: there is no such tribute
int rank(const Tribute& tribute);   // its item's grade; -1: no item belongs to it
int heldOf(int tribute);
extern State<std::vector<int>> newTributes;  // that he hasn't seen yet
extern Listeners<int64_t> offeredUp;         // and so much energy has come of it
}  // namespace relics

namespace NetworkMain {
void SendRelicHunnap(const relics::Offerings& list);
}
