#pragma once
#include "engine/scene/Routine.h"
#include "startup/definitions/MapInfo.h"

// The maps that were asked for, for the whole run.
class MapManage {
 public:
  const MapInfo* GetMapInfo(int mapID);               // none: there is no such map
  int GetMapGroupNumber(int x, int y, int MapIndex);  // -1: no group, no such map or a place outside
  int GetMapGroupNumber(CellXY Pos, int MapIndex) { return GetMapGroupNumber(Pos.x, Pos.y, MapIndex); }
  std::vector<bool> IsSameMapGroup(int Mapindex, CellXY Base, const std::vector<CellXY>& Checked_List_TilePos);
  Routine SetMapObject(std::string strName, int mapID);

 private:
  RecordCache<int, MapInfo> mapInfoDic;
};

namespace GameMain {
extern State<MapManage> mapManage;
}
