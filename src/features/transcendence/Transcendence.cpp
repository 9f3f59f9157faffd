#include "features/transcendence/Transcendence.h"

#include "core/HudHooks.h"
#include "core/Hub.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "features/transcendence/UICon_TranscendenceItem.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
State<int> asked = fresh;  // the recipe that the next answer is about
const net::Reply onResult(&NetworkProcess::ReceiveTranscendenceItem);

void conclude(int key, const SP_UPGRADE_ITEM& reply) {
  constexpr int announced = 17;
  const bool made = reply._i32Result == 0;
  auto* screen = shown<UICon_TranscendenceItem>();
  if (!screen) return;  // the player has left
  screen->conclude(made);
  if (reply._i32Result > 0 && failed(reply._i32Result)) return;
  const transcendence::Recipe* recipe = transcendence::recipe(key);
  if (!recipe) return;
  const uint64_t unique = uint64_t(made ? reply._i64ResultItemUnique : reply._i64MainItemUnique);
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (made && item && recipe->Broadcast) hud::announce(announced, int(uint32_t(unique)), item->reinforcement);
  UIManager::ConfirmWin_TranscendenceResult(item ? std::optional(*item) : std::nullopt, recipe, reply._i32Result);
}
}  // namespace

const transcendence::Recipe* transcendence::recipe(int key) {
  return TextDataHolder::GetTextData_TranscendenceItemInfo().m_dicTemp.find(key);
}

bool transcendence::canMake(const Recipe& recipe) {
  if (GameMain::money < recipe.iMoney || GameMain::GetInvenItemCount(recipe.MaterialIndex) < recipe.MaterialCount)
    return false;
  const std::vector<uint64_t> mains = UICon_MiniInven::transcending(recipe.iMainItemIndex, 0, true);
  const size_t given = UICon_MiniInven::transcending(recipe.iMainItemIndex, recipe.SubItemValue, false).size();
  if (mains.empty()) return false;
  // One that is too low to be given for another can still be the one that rises.
  const bool low = std::any_of(mains.begin(), mains.end(), [&](uint64_t unique) {
    return GameMain::inventoryItems_New.at(unique).reinforcement < recipe.SubItemValue;
  });
  return given >= (low ? 2 : 3);
}

void NetworkProcess::SendTranscendenceItem(int recipe, uint64_t main, uint64_t first, uint64_t second) {
  asked = recipe;
  Log::log("CM_UPGRADE_ITEM : {} / {} / {}", main, first, second);
  request(UILock::TranscendenceItem, CP_UPGRADE_ITEM{._i32SuccessIndex = recipe,
                                                     ._i64MainItemUnique = int64_t(main),
                                                     ._i64SubItemUnique = {{int64_t(first), int64_t(second)}}});
}

void NetworkProcess::ReceiveTranscendenceItem(const SP_UPGRADE_ITEM& reply) {
  constexpr double effect = 1.4;
  const int key = std::exchange(asked, 0);
  auto* screen = shown<UICon_TranscendenceItem>();
  if (!screen) return;
  screen->_TranscendenceItemCon->TranscendenceResultProcess(reply._i32Result);
  GameMain::instance->callLater("TranscendenceResult", effect, [=] { conclude(key, reply); });
}
