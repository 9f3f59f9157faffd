#include "features/upgrade/UpgradeMessages.h"

#include "core/HudHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/UpgradeCon.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "features/upgrade/older/UICon_Confirm_UpgradeResult.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/Refresh.h"
#include "ui/services/SimpleAlarmManager.h"

bool NetworkMain::ItemUpgrade(uint64_t target, uint64_t material, bool bProtected) {
  constexpr int firstUnprotected = 6;
  const GameMain::Owned item = GameMain::owned(target), stone = GameMain::owned(material);
  if (!item || !stone) return toast(tr("UI.REDRAW.ERROR.MSG.2")), false;
  const int level = item.item->reinforcement;
  if (bProtected && level >= firstUnprotected) return toast(tr("UI.UpgradeCon.CannotUseProtectedItem")), false;
  Log::log("CM_ITEMENCHAN : {} / {} / {}", target, material, int(bProtected));
  upgrades::ask(
      {.target = target, .material = material, .group = stone.row->iSpecialIndex, .step = level}, UILock::ItemUpgrade,
      CP_ItemEnchant{.bProtected = bProtected, .u64ItemUnique_Target = target, .u64ItemUnique_Material = material});
  return true;
}
void NetworkMain::CheckItemProtect(std::span<const uint64_t> items) {
  CP_ITEM_CHECK_PROTECTED asked{.i32ItemCount = int(items.size())};
  std::copy_n(items.begin(), std::min(items.size(), asked.u64ItemUniques.size()), asked.u64ItemUniques.begin());
  request(UILock::ItemElementEnchantProtect, asked);
  Log::log("CP_ITEM_CHECK_PROTECTED : {}", asked.i32ItemCount);
}

namespace {
void tell(const AskedUpgrade& asked, int result, int level, bool big) {
  using namespace EnchantResult;
  const auto say = [&](const std::string& text, bool good) {
    if (SimpleAlarmManager* alarms = SimpleAlarmManager::get()) alarms->SetAlarm(text, good, 0, false, big);
  };
  switch (result) {
    case Success:
      if (asked.group == upgrades::lowers) return toastGood(tr("UI.Confirm.DegradeResult.Success"));
      return say(tr("UI.Confirm.UpgradeResult.Success"), true);
    case Kept: return say(tr("UI.ItemUpgradeTry.New.Fail"), false);
    case Lowered: return say(tr("UI.ItemUpgradeTry.New.Fail.Down", {{"<NUM>", std::to_string(level)}}), false);
    case Reset:
    case Protected: return say(tr("UI.ItemUpgradeTry.New.Fail.Reset"), false);
    case Destroyed: return say(tr("UI.ItemUpgradeTry.New.Fail.Destroy"), false);
    default: return;
  }
}

const net::Words enchantWords(+[](const SP_ItemEnchant& reply) {
  Log::log("SM_ITEMENCHANT ({}) / ({})", reply.iResult, reply.iDetail);
});
const net::Words protectionWords(+[](const SP_ITEM_CHECK_PROTECTED& reply) {
  Log::log("SP_ITEM_CHECK_PROTECTED ({})", reply.i32Result);
});
const net::Reply onEnchant(&NetworkProcess::ReceiveItemEnchant);
const net::Handler onProtection(&NetworkProcess::ReceiveItemCheckProtected);
}  // namespace

void NetworkProcess::ReceiveItemEnchant(const SP_ItemEnchant& reply) {
  const AskedUpgrade asked = upgrades::answered();
  auto* screen = UICon_Upgrade::now();
  auto* tab = screen ? screen->tabAs<UpgradeCon>() : nullptr;
  auto* olderSmith = older::shown<ItemUpgradeUIContainer>();
  if (!upgrades::applyEnchant(asked.target, reply.iResult, reply.iDetail)) {
    if (olderSmith) return olderSmith->ItemNetworkResult(reply.iResult, reply.iDetail);
    toast(tr("UI.UpgradeCon.Unable"));
    if (screen) screen->Close();
    return;
  }
  upgrades::useUp(asked.material);
  if (reply.iResult == EnchantResult::Success) upgrades::announce(asked, reply.iDetail);
  auto* window = shown<UICon_Confirm_UpgradeResult>();
  if (olderSmith)
    olderSmith->ItemNetworkResult(reply.iResult, reply.iDetail);
  else if (!window)
    tell(asked, reply.iResult, reply.iDetail, !UICon_Upgrade::ticksSkip());
  if (window) window->ResultProcessing(reply.iResult);
  if (tab && !window) tab->showResult(reply.iResult, asked.step);
  UIManager::UpdateItem();
  hud::SetCoin();
}
void NetworkProcess::ReceiveItemCheckProtected(const SP_ITEM_CHECK_PROTECTED& reply) {
  UIManager::UILock_Off(UILock::ItemElementEnchantProtect);
  auto* screen = UICon_Upgrade::now();
  if (!screen || !screen->attempt().activeSelf()) failed(reply.i32Result);
  if (screen) screen->protectionAnswered(reply.i32Result == 0);
}
