#include "features/upgrade/options/OptionChange.h"

#include "features/upgrade/Upgrades.h"
#include "features/upgrade/options/UICon_Confirm_OptionTrade.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/framework/Refresh.h"
#include "world/sound/SoundService.h"

namespace {
const net::Reply onResult(&NetworkProcess::ReceiveStatChangeResult), onChoice(&NetworkProcess::ReceiveStatChangeChoice);
}  // namespace

void NetworkProcess::SendStatChange_Init() { NetworkMain::SendPacket(CP_StatChange_Init{}); }  // has no answer

// The server knows items here by the lower half of their number.
void NetworkProcess::SendStatChange_Result(int type, uint64_t item, uint64_t material,
                                           const std::array<int, 2>& locked) {
  upgrades::ask({.target = item, .material = material}, UILock::None,
                CP_StatChange_Result{.i32_Type = type,
                                     .ui32_ItemUnique = uint32_t(item),
                                     .ui32_MaterialUnique = uint32_t(material),
                                     .i32LockArray = {{locked[0], locked[1]}}});
}
void NetworkProcess::SendStatChange_Choice(int type, uint64_t item) {
  request(UILock::None, CP_StatChange_Choice{.iType = type, .ui32_ItemUnique = uint32_t(item)});
}

void NetworkProcess::ReceiveStatChangeResult(const SP_StatChange_Result& reply) {
  constexpr int noMoney = 421;
  const AskedUpgrade asked = upgrades::answered();
  if (reply.ui32_ItemUnique == 0 || reply.ui32_MaterialUnique == 0) return;
  if (reply.i32_Result == noMoney) toast(tr("UI.Mail.System.NoMoney"));
  if (reply.i32_Result != 0) return Log::log("{} 실패", reply.i32_Result);
  ItemLiveData_New* item = GameMain::inventoryItems_New.find(asked.target);
  if (!item) return;
  uint32_t options = 0;  // of several results the last one counts
  for (const uint32_t one : reply.iStatIndex) options = one ? one : options;
  if (options == 0) return;
  const std::vector<int> before = item->_Array_UniqueEffect;
  item->changeOptions(options);
  if (auto* window = shown<UICon_Confirm_OptionTrade>()) {
    window->changed(asked.target, before);
    GameMain::SoundEffect("Sound_UI_Enchant", false, true);
  }
  UIManager::UpdateItem();
}
void NetworkProcess::ReceiveStatChangeChoice(const SP_StatChange_Choice&) {}  // the result has been taken over already
