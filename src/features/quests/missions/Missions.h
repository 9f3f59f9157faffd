#pragma once
#include <optional>

#include "data/quests/TextData_Mission.h"
#include "ui/items/Reward.h"

// Missions and achievements give their reward when the player asks for it, each once. What he has done of them stands
// in GameMain::dicQuest_Achieve.
namespace missions {
using Type = enum_Mission::enum_Achievement_Type;
using Inner = enum_Mission::enum_InnerType;

const _TextData_Mission* row(int mission);                    // none: null
std::vector<int> listed(Type type, std::optional<Inner> of);  // what can be claimed first, what has been last
bool canClaim(int mission);
bool anyToClaim();
bool rewardWaits(Type type, std::optional<Inner> of = {});        // one of these can be claimed
std::vector<Reward> rewardsOf(const _TextData_Mission& mission);  // for the player's own job

void claim(int mission);
void claimAll();  // one after the other, as the player reads what each has brought
}  // namespace missions
