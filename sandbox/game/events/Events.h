#pragma once
#include "data/items/ItemEnums.h"
#include "net/packets/Events.h"
#include "sandbox/game/Allowances.h"

// The running events. Each writes its part of the list and answers the claims that name its number:
//   const RunningEvent draw{7, +[](Player& player, SP_EventList& list) { … }, +[](Player& player, const CP_Event&
//   asked) { … }};
namespace sandbox {
struct RunningEvent {
  using List = void (*)(Player& player, SP_EventList& list);
  using Claim = void (*)(Player& player, const CP_Event& asked);
  RunningEvent(uint32_t number, List list, Claim claim);
};

// It began the day before the operator opened, and lasts four weeks.
EventInfo_1 eventHeader(const Player& player, uint32_t number);
int daysSinceFirst(Player& player);  // that this character came; 0 on that day

int boonNow(const Player& player, Item_Option option);  // what today's boons add to it, in per cent

// What a row gives: 0 coins, 1 diamonds, 5 an item, 7 mileage. False, and nothing given: no room.
bool reward(Player& player, int type, int index, int count);
void answer(Player& player, const CP_Event& asked, int result, int type, int value = 0);
}  // namespace sandbox
