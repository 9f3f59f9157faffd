#include "features/inventory/QuickSlots.h"

#include "core/Capacity.h"
#include "core/HudHooks.h"
#include "core/Hub.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/Skills.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/Refresh.h"
#include "world/auto/AutoPlay.h"
#include "world/sound/SoundService.h"

namespace {
const net::Handler onAuto(&NetworkProcess::ReceiveQuickSlotAuto);
const net::Reply onPotion(&NetworkProcess::ReceivePosionRegist);

enum SlotType { Empty = 0, Item = 1 };
constexpr int firstSkillSlot = 100;

// UILock_On: the player waits for the answer. UILock_Hold: he goes on, it wasn't his wish.
using Wait = void (*)(UILock reason);
void regist(Wait wait, int index, int slot, uint64_t unique, int type) {
  Log::log("CM_QUICKSLOT : {} / {} / {} / {}", type, index, slot, unique);
  NetworkMain::SendPacket(CP_QuickSlot{.type = type, .Index = index, .SlotNum = slot, .u64ItemUnique = unique});
  wait(UILock::RegistQuickSlot);
}
void switchAuto(Wait wait, int type, int slot) {
  Log::log("CM_QUICKSLOT_AUTO : {} / {}", type, slot);
  NetworkMain::SendPacket(CP_QuickSlot_Auto{.iType = type, .iQuickSlotIndex = slot});
  wait(UILock::QuickSlotAuto);
}

State<std::set<std::pair<int, uint64_t>>> offered = fresh;  // slots, and the stacks that they are to take up

State<RoutineHandle> roomWatch = fresh;
Routine watchForRoom() {
  while (AutoPlay::autoPlaytoggle) {
    if (int(GameMain::inventoryItems_New.size()) < GameMain::inventoryCnt) {
      AutoPlay::StartAutoPlay();
      co_return;
    }
    co_await seconds(1);
  }
}
}  // namespace

void GameMain::fillQuickSlots(std::span<const QuickSlotServerInfo> slots) {
  quickSlotItem.clear();
  offered.clear();  // whoever lost the line gets no more answers
  for (size_t i = 0; i < slots.size(); ++i)
    quickSlotItem.add(int(i), {slots[i].iType, slots[i].iSkill_Index, slots[i].u64ItemUnique, slots[i].iAutoUse});
}

void NetworkProcess::QuickSlotDelete(uint64_t unique) {
  for (auto& [number, slot] : GameMain::quickSlotItem)
    if (slot.dwItem_Unique == unique && slot.iType == Item) slot.ToNone();
  hud::SetSlot();
}

void NetworkProcess::QuickSlotCheck(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return;
  for (const auto& [number, slot] : GameMain::quickSlotItem) {
    if (slot.iType != Item || slot.iIndex != item.item->index) continue;
    if (GameMain::inventoryItems_New.contains(slot.dwItem_Unique) || !offered.insert({number, unique}).second) continue;
    regist(&UIManager::UILock_Hold, slot.iIndex, number, unique, Item);
    if (slot.iAutoUse == 1) switchAuto(&UIManager::UILock_Hold, 1, number);
  }
}

void NetworkProcess::QuickSlotTaken(int slot, uint64_t unique) { offered.erase({slot, unique}); }

void NetworkProcess::SendRegistQuickSlot(int index, int slot, uint64_t unique, int type) {
  regist(&UIManager::UILock_On, index, slot, unique, type);
}
void NetworkMain::QuickSlotAuto(int iType, int iQuickSlotIndex) {
  switchAuto(&UIManager::UILock_On, iType, iQuickSlotIndex);
}

void NetworkProcess::ReceiveQuickSlotAuto(const SP_QuickSlot_Auto& QuickSlotAuto) {
  QuickSlotAutoResult(QuickSlotAuto.iResult, QuickSlotAuto.iType, QuickSlotAuto.iQuickSlotIndex);
  UIManager::UILock_Off(UILock::QuickSlotAuto);
}
void NetworkProcess::QuickSlotAutoResult(int iResult, int iType, int iQuickSlotIndex) {
  if (iResult != 0) return;
  if (iType == SP_QuickSlot_Auto::All_AutoOff) {
    for (auto& [number, slot] : GameMain::quickSlotItem) slot.iAutoUse = 0;
  } else if (iQuickSlotIndex < firstSkillSlot) {
    if (auto* slot = GameMain::quickSlotItem.find(iQuickSlotIndex)) slot->iAutoUse = iType;
  } else if (auto* slot = GameMain::quickSlotSkill.find(iQuickSlotIndex - firstSkillSlot)) {
    slot->iAutoUse = iType;
  }
  if (iType == SP_QuickSlot_Auto::Auto) GameMain::SoundEffect("EFF_QuickSlot_Auto", false, true);
  hud::SetSlot();
  screen::updateItemDetail();
}

State<Array<int32_t, 2>> GameMain::registeredPotions = fresh;
void GameMain::takePotions(const Array<int32_t, 2>& registered) {
  registeredPotions = registered;
  mainHpIndex = registered[0];
  mainMpIndex = registered[1];
}
void NetworkProcess::ReceivePosionRegist(const SP_Posion_Regist& PosionRegist) {
  if (PosionRegist.iResult != 0) return;
  GameMain::takePotions(PosionRegist.iPosionQuick);
  hud::SetMainPotion();
}

void NetworkMain::WeightCheck_Loop() {
  if (!roomWatch.running()) roomWatch = GameMain::instance->start(watchForRoom());
}
