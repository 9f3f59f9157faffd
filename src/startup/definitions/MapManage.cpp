#include "startup/definitions/MapManage.h"

#include "core/TableHooks.h"
#include "startup/DataHolder.h"

State<MapManage> GameMain::mapManage = freshPerRun;

const MapInfo* MapManage::GetMapInfo(int mapID) {
  if (mapID == 0) return nullptr;  // the player is nowhere yet
  if (const MapInfo* held = mapInfoDic.held(mapID)) return held;
  const std::string name = fmt::format("MapInfo_{:04}", mapID);
  const MapInfo* map = mapInfoDic.load(mapID, DataHolder::Instance().AssetBundle_MapInfo, name).get();  // never let go
  if (!map) Log::error("{} 파일이 없습니다.", name);
  return map;
}

int MapManage::GetMapGroupNumber(int x, int y, int MapIndex) {
  const MapInfo* map = GetMapInfo(MapIndex);
  if (!map) return -1;
  int number = map->innerMapNumber(x, y);
  if (number >= 16) {
    Log::error("GetMapGroupNumber - 어떻게 맵번호가 16을 넘어가지?");
    number = 0;
  }
  const InnerMapInfo* inner = map->innerMap(number);
  return inner ? inner->i_Group : -1;
}

std::vector<bool> MapManage::IsSameMapGroup(int Mapindex, CellXY Base,
                                            const std::vector<CellXY>& Checked_List_TilePos) {
  const MapInfo* map = Checked_List_TilePos.empty() ? nullptr : GetMapInfo(Mapindex);
  const InnerMapInfo* base = map ? map->innerMap(map->innerMapNumber(Base.x, Base.y)) : nullptr;
  std::vector<bool> same;
  for (const CellXY& place : Checked_List_TilePos) {
    const InnerMapInfo* inner = map ? map->innerMap(map->innerMapNumber(place.x, place.y)) : nullptr;
    same.push_back(base && inner && inner->i_Group == base->i_Group);
  }
  return same;
}

Routine MapManage::SetMapObject(std::string strName, int mapID) {
  co_await nextFrame;
  if (!mapInfoDic.load(mapID, DataHolder::Instance().AssetBundle_MapInfo, strName))
    Log::error("fileName 이 없습니다. : {}", strName);
}

// What the tables say about places.
static const Attach mapNames(field::GetMapInfo, [](int index) -> std::optional<MapNames> {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(index);
  if (!map) return {};
  MapNames names{map->WorldMapName, int(map->MapSize), {}, int(map->MapType)};
  for (const InnerMapInfo& inner : map->InnerMapInfo) names.innerMaps.push_back(inner.MapName);
  return names;
});
