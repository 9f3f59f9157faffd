#pragma once
#include <cstdint>
#include <span>

#include "core/Hook.h"
#include "data/CostType.h"
#include "engine/base/OrderedMap.h"

struct SP_ACHIEVE_REWARD;

class SceneObject;

// What quests and missions tell their screens, which bring themselves up to date if they are open.
namespace quests {
inline Hook<void(int mission)> missionChanged{"UICon_Mission.UpdateUI"};  // 0: all
inline Hook<void(bool done, int mission, int value)> missionRewarded{"UICon_Mission.On_Mission_Reward"};
inline Hook<void(const SP_ACHIEVE_REWARD& rewards)> missionsRewarded{"UICon_Mission.RewardAll_Result"};
// `items` as the server packs them.
void allRewarded(std::span<const uint32_t> items, int type, const OrderedMap<enum_CostType, uint32_t>& money,
                 int64_t experience);

inline Hook<void(SceneObject& place)> showMissions{"MissionCon_Mission.Open"};  // their page of the quest book

void timeLimit(int quest, int milliseconds);  // 0: none any more
}  // namespace quests
