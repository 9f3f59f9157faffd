// Several items enchanted at once.
#include "net/packets/ItemUpgrade.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/upgrade/Upgrades.h"

namespace sandbox {
namespace {
const OnRequest enchantAll(+[](Player& player, const CP_ITEMMULTIENCHANT& asked) {
  SP_ITEMMULTIENCHANT answer;
  if (asked.bProtected)
    answer.iResult = mayProtect(player.me(), {asked.u64ItemUniques.begin(), asked.u64ItemUniques.end()});
  size_t tried = 0;
  bool worn = false;
  for (const uint64_t unique : asked.u64ItemUniques) {
    if (!unique || answer.iResult) continue;
    worn |= isWorn(player.me(), unique);
    const Enchanted outcome = enchant(player, unique, asked.u64ItemUnique_Material, asked.bProtected);
    if (outcome.result == refusedEnchant) continue;  // the client takes a stone off for each that is named
    answer.u64ItemUniques[tried] = unique;
    answer.iResults[tried] = outcome.result;
    answer.iDetails[tried++] = outcome.level;
  }
  if (!answer.iResult && tried == 0) answer.iResult = NotEnough;
  player.send(answer);
  if (worn) tellStats(player);
});
}  // namespace
}  // namespace sandbox
