// Whoever offers something to a player with the older main screen opens its windows.
#include "core/Restores.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/inventory/older/WarehouseUIContainer.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "ui/framework/OlderWindows.h"

using enum enum_NpcFuntion;

bool PlayUIManager::serves(const _TextData_NPCInfo_New& npcInfo) {
  const auto function = enum_NpcFuntion(npcInfo.iNPC_Function);
  return older::shown<MainUIContainer>() &&
         (isStore(function) || function == Storage || (function == Restore && GameMain::hasLosses()));
}
void PlayUIManager::FunctionNpcAction(const _TextData_NPCInfo_New& npcInfo, FieldId npcFUnique) {
  switch (enum_NpcFuntion(npcInfo.iNPC_Function)) {
    case Storage: return WarehouseOpen(npcInfo.iNPC_Index);
    case Restore: return older::window<MainUIContainer>().ClickRestoreBtn();
    default: return NpcShopOpen(npcInfo.iNPC_Index, npcFUnique);
  }
}
void PlayUIManager::NpcShopOpen(int npcIndex, FieldId npcFUnique) {
  AllUIOff();
  older::window<NpcShopUIContainer>().Open(npcIndex, npcFUnique);
}
void PlayUIManager::WarehouseOpen(int npcID) {
  AllUIOff();
  older::window<WarehouseUIContainer>().Open(npcID);
}
