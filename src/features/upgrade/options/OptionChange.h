#pragma once
#include <array>
#include <cstdint>

#include "engine/base/OrderedMap.h"
#include "engine/base/State.h"

struct SP_StatChange_Choice;
struct SP_StatChange_Result;

// An item's options change into others of its kind and grade; locked ones stay.
namespace NetworkProcess {
void SendStatChange_Init();
// The places that are locked, -1 where there is none.
void SendStatChange_Result(int type, uint64_t item, uint64_t material, const std::array<int, 2>& locked);
void SendStatChange_Choice(int type, uint64_t item);  // one of several results
void ReceiveStatChangeResult(const SP_StatChange_Result& reply);
void ReceiveStatChangeChoice(const SP_StatChange_Choice& reply);
}  // namespace NetworkProcess

// What several changes at once have brought. They are paid for, so they wait until the player has chosen one, also when
// he closes the window. If he loses his line, the server tells them again.
struct OptionOffer {
  uint64_t item = 0;                              // 0: there is none
  OrderedMap<int, uint32_t> dic_TempValue_Index;  // results by number, 0 to 9; each as the server tells it
  int chosen = -1;                                // -1: the item stays as it is
};
namespace GameMain {
extern State<OptionOffer> optionOffer;
}

namespace upgrades {
constexpr int several = 5, mostAtOnce = 10;  // changes: the type of a request, and as many more as it takes stones
bool openOptionOffer();                      // for the player to choose; false: there is none, or its item has left
}  // namespace upgrades
