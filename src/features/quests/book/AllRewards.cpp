// Rewards that were all taken at once, of missions or of requests.
#include "core/Costs.h"
#include "core/Texts.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/Requests.h"
#include "ui/dialogs/Openers.h"
#include "ui/items/Reward.h"

void quests::allRewarded(std::span<const uint32_t> packed, int type, const OrderedMap<enum_CostType, uint32_t>& money,
                         int64_t experience) {
  constexpr int ofMissions = 2;
  std::vector<int> items, counts;
  for (const uint32_t word : packed) {
    const int item = int(word & 0xFFFF);
    if (item == 0) break;
    items.push_back(item);
    counts.push_back(int(word >> 16));
  }
  const bool paid = std::any_of(money.begin(), money.end(), [](const auto& sum) { return sum.second > 0; });
  if (paid || experience > 0 || !items.empty()) {
    const std::vector<bool> bound(items.size());
    UIManager::ConfirmWin_Reward(
        tr("UI.REWARD.MISSION_TITLE"), tr("UI.REWARD.MISSION_ALL_REWARD"), [] {}, items, bound,
        ui::numbersOn(items, counts), money, experience, false);
  }
  type == ofMissions ? missionsChanged() : Request_To_Server_AllRequestData(false);
}
