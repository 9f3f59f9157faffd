#pragma once
#include "core/Hub.h"
#include "data/events/TextData_SeasonPass.h"
#include "data/events/TextData_SeasonPass_Reward.h"
#include "net/packets/Events.h"

// Season passes: a track of steps, each with a reward for every grade that the player has bought.
namespace NetworkMain {
void GetSeasonPassInfo(int index);
void GetSeasonPassReward(int passIdx, int step, int grade);
void GetSeasonPassQuestInfo(int index);
void GetSeasonPassReceiveAllReward(int index);
}  // namespace NetworkMain

namespace passes {
constexpr int grades = 2;                                    // that the screen shows; messages and tables know three
extern State<OrderedMap<int, stSeasonPassSendInfo>> states;  // by the pass, as the server told last
extern State<std::vector<stSeasonPassQuestSendInfo>> missions;

_TextData_SeasonPass* passOf(int index);  // none: null
std::vector<int> running();
void bought(int product);  // else it would be for sale again until the next answer
using Steps = OrderedMap<int, _TextData_SeasonPass_Reward>;  // by their number, from 1
const Steps& stepsOf(int pass);

enum class Slot { Locked, Claimable, Claimed };
Slot slotOf(int pass, int step, int grade);
}  // namespace passes
