#include "world/map/MyPlace.h"

#include "core/PlayerState.h"
#include "net/DetailWords.h"
#include "startup/definitions/MapManage.h"
#include "world/characters/Character.h"
#include "world/effects/EffectsOnField.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

Listeners<> GameMain::mapPartChanged;

namespace {
State<std::pair<int, int>> known = starts(std::pair(-1, -1));  // the map and its part
}

Cell GameMain::myTile() {
  const Clickable* me = FieldObjectManage::me();
  if (me && me->activeInScene()) return me->finaltilexy;
  return {int(NetworkMain::UncombineX(MyPosition)), int(NetworkMain::UncombineY(MyPosition))};
}
const InnerMapInfo* GameMain::myMapPart() {
  const MapInfo* map = mapManage.GetMapInfo(MyMapIndex);
  return map ? map->innerMap(MyMapNum) : nullptr;
}

void GameMain::cameTo(Cell tile) {
  const MapInfo* map = mapManage.GetMapInfo(MyMapIndex);
  if (!map) return;
  MyMapNum = std::clamp(map->innerMapNumber(tile.x, tile.y), 0, 15);
  const InnerMapInfo* part = map->innerMap(MyMapNum);
  if (!part) return;
  // With each step: the player may have switched effects on meanwhile.
  if (auto* me = FieldObjectManage::me<Character>()) Set_WeatherEff("EFF_Map_Weather_Fog", part->Weather, *me);
  if (std::exchange(known, {MyMapIndex, MyMapNum}) == std::pair(int(MyMapIndex), int(MyMapNum))) return;
  CurMapInfo_Zone = enum_PVP(part->PVP);
  GameMain::BGMProcess(part->AudioClipName, false);
  mapPartChanged.tell();
}
