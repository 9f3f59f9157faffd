#include "world/combat/Refusals.h"

#include "core/Castles.h"
#include "core/Clones.h"
#include "core/Party.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "engine/base/Lists.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NpcKind.h"
#include "world/combat/Combat.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

bool combat::isSafe(Cell tile) {
  return GameMain::GetCurrentBlock(tile.x, tile.y).find("Safe_TILE") != std::string::npos;
}
bool combat::isOnSafeGround() { return isSafe(PlayerControl::RequestedTile); }  // the server comes after him
bool combat::isTooGoodFor(const Clickable& target) {
  const auto* npc = dynamic_cast<const NpcKind*>(&target);
  return npc && npc->Index() == 1 && player::title() >= 3;
}

const char* combat::whyNotFight(const Clickable& target, bool blow) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const bool siege = map && map->MapType == enum_MapType::CastleMap;
  if (target.Equipable()) {
    if (!GameMain::bPkMode) return "SYSTEM.PKMODE.OFF";
    if ((blow || !siege) && GameMain::CheckPartyFieldUnique(target.unique)) return "SYSTEM.CANT.ATTACK.PARTY";
    if (!siege && isSafe(target.finaltilexy)) return "SYSTEM.PK.SAFETILE";  // whoever has fled there
  }
  if (!siege) return nullptr;
  if (const auto* npc = dynamic_cast<const NpcKind*>(&target)) {
    const bool gate = npc->special().vanishes, tower = npc->SiegeNPC_Check() && !gate;
    if (gate && ground::gatesAreShut()) return "UI.SIEGE.ERROR.MSG.27";
    if (tower && player::hasSiegeBuff()) return "UI.SIEGE.ERROR.MSG.20";
  }
  return PlayerControl::onMySide(target) ? "UI.SIEGE.ERROR.MSG.22" : nullptr;
}

void combat::refuse(const Clickable& target, const char* why) {
  toast(tr(why));
  if (target.Equipable() && !AutoPlay::autoPlaytoggle) PlayerControl::SetActButton(false);
}

bool GameMain::isMyClone(FieldId fieldUnique) { return holds(_List_CloneUnique, fieldUnique); }
