#include "core/Party.h"
#include "core/PlayerState.h"
#include "features/minimap/UICon_Minimap.h"
#include "startup/definitions/MapManage.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
constexpr const char *dot = "4725KUI_Etc1_white", *killer = "Icon_PK_Mini_Map_02";
constexpr Color orange{1, 0.41f, 0}, yellow{1, 0.92f, 0.016f};

MapMark markOf(const NPC& npc) {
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

bool carriesSiegeBuff(const PC& pc) {
  for (int buff = 1201; buff <= 1208; ++buff)
    if (pc.dicApplyBuff.contains(buff)) return true;
  return false;
}
MapMark markOf(const PC& pc) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (map && map->MapType == enum_MapType::CastleMap && pc.isCastleOutSide) return {killer, {0, 1, 1}};
  if (carriesSiegeBuff(pc)) return {killer, orange, 1.6f};
  const PC* me = FieldObjectManage::myPC.get();
  const uint32_t guild = me ? me->munpaInfo.MunpaUnique : 0;
  const bool friendly = GameMain::CheckPartyFieldUnique(pc.unique) || (guild != 0 && guild == pc.munpaInfo.MunpaUnique);
  if (pc.tendecy == 7 && !friendly) return {killer, {0.55f, 0.05f, 0}, 1.6f};
  return {};
}
}  // namespace

MapMark markOf(const Character& who) {
  if (who.isMine()) return {};
  if (const auto* npc = dynamic_cast<const NPC*>(&who)) return markOf(*npc);
  const auto* pc = dynamic_cast<const PC*>(&who);
  return pc ? markOf(*pc) : MapMark();
}
