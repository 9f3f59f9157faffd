#pragma once
#include <cstdint>
#include <span>

#include "data/CostType.h"
#include "engine/base/OrderedMap.h"

struct SP_ACHIEVE_REWARD;

// What the quest messages tell the rooms beside them, whose screens follow.
namespace quests {
void missionsChanged(bool inOrder = true);
void missionRewarded(bool done, int mission);
void missionsRewarded(const SP_ACHIEVE_REWARD& rewards);  // a part of a batch
// `items` as the server packs them.
void allRewarded(std::span<const uint32_t> items, int type, const OrderedMap<enum_CostType, uint32_t>& money,
                 int64_t experience);

void timeLimit(int quest, int milliseconds);  // 0: none any more
}  // namespace quests
