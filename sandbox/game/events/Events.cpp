#include "sandbox/game/events/Events.h"

#include "sandbox/game/Goods.h"

namespace sandbox {
namespace {
struct Known {
  RunningEvent::List list;
  RunningEvent::Claim claim;
};
std::map<uint32_t, Known>& known() {
  static std::map<uint32_t, Known> all;
  return all;
}

bool isOver(const Player& player, uint32_t number) {
  return player.world->time.stamp() > eventHeader(player, number).uEndTime;
}

const OnRequest list(+[](Player& player, const CP_EventList&) {
  SP_EventList list;
  for (const auto& [number, event] : known())
    if (!event.claim || !isOver(player, number)) event.list(player, list);
  player.send(list);
});
const OnRequest claim(+[](Player& player, const CP_Event& asked) {
  const auto event = known().find(asked.uEUnique);
  if (event == known().end() || !event->second.claim || isOver(player, asked.uEUnique))
    return answer(player, asked, NotNow, 0);
  event->second.claim(player, asked);
});
}  // namespace

RunningEvent::RunningEvent(uint32_t number, List list, Claim claim) { known()[number] = {list, claim}; }

EventInfo_1 eventHeader(const Player& player, uint32_t number) {
  constexpr uint32_t weeks = 28 * aDay;
  const Timetable& time = player.world->time;
  const uint32_t opened = time.stamp(-time.now()), firstDay = opened - opened % aDay;
  return {.uEUnique = number, .uStartTime = firstDay - aDay, .uEndTime = firstDay + weeks};
}

bool reward(Player& player, int type, int index, int count) {
  enum { Coins = 0, Diamonds = 1, AnItem = 5, Mileage = 7 };
  constexpr int diamonds = 2, mileage = 7;  // as prices name them
  switch (type) {
    case AnItem: return give(player, index, count);
    case Coins: earn(player, count); return true;
    case Diamonds:
      player.me().rubies += count;
      tellPurse(player, diamonds);
      return true;
    case Mileage:
      player.me().mileage += count;
      tellPurse(player, mileage);
      return true;
    default: return false;
  }
}
void answer(Player& player, const CP_Event& asked, int result, int type, int value) {
  player.send(SP_Event{.iResult = result, .iType = type, .iValue = value, .uEUnique = asked.uEUnique});
}
}  // namespace sandbox
