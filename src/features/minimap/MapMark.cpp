#include "core/Party.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "features/minimap/UICon_Minimap.h"
#include "startup/definitions/MapManage.h"
#include "world/characters/Condition.h"
#include "world/characters/NpcKind.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldObjectManage.h"

namespace {
constexpr const char *dot = "4725KUI_Etc1_white", *killer = "Icon_PK_Mini_Map_02";
constexpr Color orange{1, 0.41f, 0}, yellow{1, 0.92f, 0.016f};

MapMark markOf(const NpcKind& npc) {
  const _TextData_NPCInfo_New* row = npc.row();
  if (!row) return {};
  const int index = row->iNPC_Index;
  if (index == 998) return {dot, yellow};  // what a siege is about
  if (index >= 990 && index <= 993) return {dot, {0, 1, 0}};
  if (index >= 994 && index <= 997) return {dot, orange};
  if (row->iNPC_Type == 7) return {"Icon_npc_boss", colors::white, 2};
  if (row->iNPC_Type == 6) return {dot, {1, 0, 0}};
  if (npc.CheckMainQuestTarget_New()) return {dot, {0, 1, 0}};
  const bool serves = row->iNPC_Function != 0 && row->iNPC_Function != 101;
  if (serves && row->strNPC_Icon != "0") return {row->strNPC_Icon, colors::white, 1.6f};
  return {};
}

MapMark markOf(const Clickable& who, const Persona& persona) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (map && map->MapType == enum_MapType::CastleMap && who.isCastleOutSide) return {killer, {0, 1, 1}};
  if (dynamic_cast<const Condition&>(who).CastleBuff_Check()) return {killer, orange, 1.6f};
  const uint32_t guild = player::guild().MunpaUnique;
  const bool friendly =
      GameMain::CheckPartyFieldUnique(who.unique) || (guild != 0 && guild == persona.munpaInfo.MunpaUnique);
  if (persona.tendecy == 7 && !friendly) return {killer, {0.55f, 0.05f, 0}, 1.6f};
  return {};
}
}  // namespace

MapMark markOf(const Clickable& who) {
  if (who.isMine()) return {};
  if (const auto* npc = dynamic_cast<const NpcKind*>(&who)) return markOf(*npc);
  const auto* persona = dynamic_cast<const Persona*>(&who);
  return persona ? markOf(who, *persona) : MapMark();
}
