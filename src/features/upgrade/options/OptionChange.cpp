#include "features/upgrade/options/OptionChange.h"

#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/Upgrades.h"
#include "features/upgrade/options/UICon_Confirm_OptionTrade.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/Refresh.h"
#include "world/sound/SoundService.h"

namespace {
const net::Reply onResult(&NetworkProcess::ReceiveStatChangeResult), onChoice(&NetworkProcess::ReceiveStatChangeChoice);

// Whether the player chooses among the results of his last request. Before his first one the server only tells him
// again of those among which he hasn't chosen yet.
State<bool> chooses = starts(true);
State<OptionOffer> decided = fresh;  // that he has chosen from, until the server answers

void change(uint64_t unique, uint32_t options) {
  ItemLiveData_New* const item = GameMain::inventoryItems_New.find(unique);
  if (!item) return;
  const std::vector<int> before = item->_Array_UniqueEffect;
  item->changeOptions(options);
  if (auto* window = shown<UICon_Confirm_OptionTrade>()) {
    window->changed(unique, before);
    GameMain::SoundEffect("Sound_UI_Enchant", false, true);
  }
}
void offer(const SP_StatChange_Result& reply) {
  OptionOffer& offer = GameMain::optionOffer = {.item = reply.ui32_ItemUnique};
  for (int set = 0; set < upgrades::mostAtOnce; ++set)
    if (const uint32_t options = reply.iStatIndex[size_t(set)] & 0xFFFFFF) offer.dic_TempValue_Index.set(set, options);
  if (offer.dic_TempValue_Index.empty()) {
    offer = {};
    return toast(tr("UI.UpgradeCon.OptionTrade.Item"));
  }
  if (shown<UICon_Confirm_OptionTrade>()) upgrades::openOptionOffer();
}
}  // namespace

State<OptionOffer> GameMain::optionOffer = fresh;

void NetworkProcess::SendStatChange_Init() { NetworkMain::SendPacket(CP_StatChange_Init{}); }  // has no answer

// The server is asked with the lower half of an item's number, and answers with all of it.
void NetworkProcess::SendStatChange_Result(int type, uint64_t item, uint64_t material,
                                           const std::array<int, 2>& locked) {
  const GameMain::Owned main = GameMain::owned(item), stone = GameMain::owned(material);
  if (main && stone) Log::log("메인 아이템 {} / 재료 아이템 {}", main.row->strItem_Name, stone.row->strItem_Name);
  chooses = type > upgrades::several;
  upgrades::ask({.target = item, .material = material}, UILock::None,
                CP_StatChange_Result{.i32_Type = type,
                                     .ui32_ItemUnique = uint32_t(item),
                                     .ui32_MaterialUnique = uint32_t(material),
                                     .i32LockArray = {{locked[0], locked[1]}}});
}
void NetworkProcess::SendStatChange_Choice(int type, uint64_t item) {
  decided = std::exchange(GameMain::optionOffer, {});  // a lost line may take the answer with it
  request(UILock::None, CP_StatChange_Choice{.iType = type, .ui32_ItemUnique = uint32_t(item)});
}

void NetworkProcess::ReceiveStatChangeResult(const SP_StatChange_Result& reply) {
  constexpr int noMoney = 421;
  upgrades::answered();
  if (reply.ui32_ItemUnique == 0 || reply.ui32_MaterialUnique == 0) return;
  if (reply.i32_Result == noMoney) toast(tr("UI.Mail.System.NoMoney"));
  if (reply.i32_Result != 0) return Log::log("{} 실패", reply.i32_Result);
  if (chooses) {
    offer(reply);
  } else {
    uint32_t options = 0;  // of several results the last one counts
    for (const uint32_t one : reply.iStatIndex) options = one ? one : options;
    if (options) change(reply.ui32_ItemUnique, options);
  }
  UIManager::UpdateItem();
}
void NetworkProcess::ReceiveStatChangeChoice(const SP_StatChange_Choice& reply) {
  const OptionOffer offer = std::exchange(decided, {});
  const uint32_t* const chosen = offer.dic_TempValue_Index.find(offer.chosen);
  if (!failed(reply.i32_Result) && chosen) change(offer.item, *chosen);
  UIManager::UpdateItem();
}

bool upgrades::openOptionOffer() {
  if (!GameMain::owned(GameMain::optionOffer.item)) return false;
  UIManager::Confirm_OptionTrade();
  return true;
}
