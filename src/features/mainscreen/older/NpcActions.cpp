// Whoever offers something to a player with the older main screen opens its windows.
#include "core/Restores.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/inventory/older/WarehouseUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "features/skills/older/SkillShopUIContainer.h"
#include "ui/framework/OlderWindows.h"

using enum enum_NpcFuntion;

namespace {
// Trainers have those numbers from 10 to 19 that no service of today's has. In their window the officer at the mountain
// post has a place, too, who only talks otherwise.
bool teaches(const _TextData_NPCInfo_New& npc) {
  constexpr int officer = 60;
  const int function = npc.iNPC_Function;
  return npc.iNPC_Index == officer ||
         (function >= 10 && function <= 19 && !isStore(enum_NpcFuntion(function)) && function != int(EventBuff));
}
}  // namespace

bool PlayUIManager::serves(const _TextData_NPCInfo_New& npcInfo) {
  const auto function = enum_NpcFuntion(npcInfo.iNPC_Function);
  return older::shown<MainUIContainer>() && (isStore(function) || teaches(npcInfo) || function == Storage ||
                                             (function == Restore && GameMain::hasLosses()));
}
void PlayUIManager::FunctionNpcAction(const _TextData_NPCInfo_New& npcInfo, FieldId npcFUnique) {
  if (teaches(npcInfo)) return SkillShopOpen(npcInfo.iNPC_Index);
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
void PlayUIManager::SkillShopOpen(int npcIndex) {
  AllUIOff();
  if (!older::ServerControl_Under_Maintenance(ServerControl::SkillShop))
    older::window<SkillShopUIContainer>().Open(npcIndex);
}
