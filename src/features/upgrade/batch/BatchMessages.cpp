#include "features/upgrade/batch/BatchMessages.h"

#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/batch/UpgrdeMultiCon.h"
#include "features/upgrade/older/ItemMultiUpgradeUIContainer.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/framework/Refresh.h"

namespace {
const net::Reply onBatch(&NetworkProcess::ReceiveItemMultiEnchant);
}

void NetworkMain::ItemMultiUpgrade(std::span<const uint64_t> items, uint64_t material, bool bProtected) {
  const GameMain::Owned stone = GameMain::owned(material);
  if (items.empty() || !stone) return;
  CP_ITEMMULTIENCHANT asked{.bProtected = bProtected, .u64ItemUnique_Material = material};
  std::copy_n(items.begin(), std::min(items.size(), asked.u64ItemUniques.size()), asked.u64ItemUniques.begin());
  Log::log("To Server :{} / {}", items.size(), fmt::join(items, " / "));
  Log::log("CM_ITEMENCHAN : {} / {} / {}", items.size(), material, bProtected);
  upgrades::ask({.target = items[0], .material = material, .group = stone.row->iSpecialIndex}, UILock::ItemMultiUpgrade,
                asked);
}

// The bag first, whatever shows by now.
void NetworkProcess::ReceiveItemMultiEnchant(const SP_ITEMMULTIENCHANT& reply) {
  constexpr int lastResult = 5;
  const AskedUpgrade asked = upgrades::answered();
  auto* screen = UICon_Upgrade::now();
  auto* tab = screen ? screen->tabAs<UpgrdeMultiCon>() : nullptr;
  auto* older = ItemMultiUpgradeUIContainer::now();
  if (reply.iResult > lastResult) {
    if (older) return older->refused();
    failed(reply.iResult);
    if (tab) tab->refused(reply.iResult);
    return;
  }
  std::vector<BatchOutcome> outcomes;
  std::set<uint64_t> seen;
  for (size_t i = 0; i < reply.u64ItemUniques.size(); ++i) {
    const uint64_t unique = reply.u64ItemUniques[i];
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
    if (!item || !seen.insert(unique).second) continue;
    BatchOutcome one{.item = unique, .result = reply.iResults[i], .before = item->reinforcement};
    upgrades::applyEnchant(unique, one.result, reply.iDetails[i]);
    if (const ItemLiveData_New* now = GameMain::inventoryItems_New.find(unique)) one.level = now->reinforcement;
    if (one.result == EnchantResult::Success) upgrades::announce({.target = unique, .group = asked.group}, one.level);
    outcomes.push_back(one);
    Log::log("ItemMultiUpgradeResult - {} : {} : {}", unique, one.result, reply.iDetails[i]);
  }
  upgrades::useUp(asked.material, int(outcomes.size()));
  if (tab) tab->took(outcomes);
  if (older) older->ItemMultiUpgradeResult(outcomes);
  UIManager::UpdateItem();
}
