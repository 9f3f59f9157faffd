#pragma once
#include "core/Events.h"
#include "core/Hub.h"
#include "net/packets/Events.h"
#include "engine/ui/View.h"
#include "ui/items/Reward.h"

// Whatever a player takes, draws, changes or throws in an event is one message, a claim. Its answer says by a type of
// its own what came of it; the page that sends the claim knows that answer, whether it shows or not:
//   const events::Granted onDay{211, [](const CP_Event& claim, int value) { … }};     // stands in the page's .cpp
namespace NetworkMain {
void GetEventList();
void EventReward(int type, int order, uint32_t unique);
extern State<CP_Event> lastClaim;  // the one whose answer is awaited
void SendQuizMove(int _Type);      // to the map of the operator's quiz, or back from it
}  // namespace NetworkMain

namespace events {
struct Granted {
  Granted(int type, void (*take)(const CP_Event& claim, int value));
};
// What changes in an event without a claim. `unique` is that of the event or of one of its rows.
struct Progress {
  Progress(int type, void (*take)(int value, uint32_t unique));
};

bool runs(const EventData_1& event);  // now, its first and last second included
std::string periodText(uint32_t start, uint32_t end, std::string_view key = "UI.EVENT.Period.UntilHour");
std::string periodDaysText(uint32_t start, uint32_t end);  // "2026년 3월1일 ~ 2026년 3월15일"
// What a row gives, as events number it (enum_CoinType).
Reward rewardOf(int type, int index, int64_t count, bool bound = false);
Reward rewardOf(const EventData_2& row);
std::string nameOf(const Reward& reward);  // of an item alone: its icon says how many
// A stamp falls onto what was just taken; the marks, which say what is so, are seen once it has landed.
void stamp(View& cell, Widget& effect, const std::vector<Widget*>& marks, bool heard = true);
void fall(Widget& stamp);  // it alone, at once
}  // namespace events
