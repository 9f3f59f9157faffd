#include "startup/definitions/MapInfo.h"

using RectType = MapInfo::enum_MapRectType;

namespace {
// The pictures of maps are twice as wide as high.
constexpr float pictureWidth = 2048, pictureHeight = 1024;
constexpr int column = 4;  // inner maps one above the other

int perPixel(float pixels, int tiles) { return tiles == 0 ? 0 : int(pixels / float(tiles)); }
}  // namespace

void MapInfo::fields(RecordReader& r) {
  r("Index", Index), r("MainGroupNum", MainGroupNum), r("IsSmallMap_MapNum", IsSmallMap_MapNum);
  r("WorldMapName", WorldMapName), r("LightEff", LightEff), r("MapType", MapType), r("CameraSetting", CameraSetting);
  r("MapZone", MapZone), r("MapSize", MapSize), r("MarginInfo", MarginInfo), r("InnerMapInfo", InnerMapInfo);
  r("Dic_Group_MiniMapImage", Dic_Group_MiniMapImage), r("_TerrainSize", _TerrainSize);
  if (int(MapSize) <= 0) MapSize = enum_MapSize::Big_256;
}

const InnerMapInfo* MapInfo::innerMap(int number) const {
  return number >= 0 && size_t(number) < InnerMapInfo.size() ? &InnerMapInfo[size_t(number)] : nullptr;
}
int MapInfo::innerMapNumber(int x, int y) const {
  if (x < 0 || y < 0) return -1;
  return x / int(MapSize) * column + y / int(MapSize);
}

std::string MapInfo::GetMapImage(bool IsMinimap, int GroupNum) const {
  if (const MapImageName* names = Dic_Group_MiniMapImage.find(GroupNum))
    return IsMinimap ? names->MiniMap_Image_Name : names->WorldMap_Image_Name;
  if (GroupNum != -1) Log::error("MapInfo _ GetMapImage Error - GroupNum : {} / MapIndex : {}", GroupNum, Index);
  return {};
}

// --- tiles and their place on pictures, which show the map over a corner

Vec3 MapInfo::GetCoordinate(RectType WantType, Vec3 Pos) {
  if (WantType == RectType::Quellix_Coordinate) {
    const float x = std::trunc(Pos.x), y = std::trunc(Pos.y);
    return {(x - y) * 0.75f, (x + y) * 0.375f, 0};
  }
  return {std::trunc((Pos.x + 2 * Pos.y) * 2 / 3), std::trunc((2 * Pos.y - Pos.x) * 2 / 3), 0};
}
Vec2 MapInfo::GetCoordinate(RectType WantType, CellXY Pos) {
  return GetCoordinate(WantType, Vec3{float(Pos.x), float(Pos.y), 0}).xy();
}

Vec2 MapInfo::GetMapOriginCoordinate(RectType Type, int MapNum) const {
  const Vec2 tile{float(int(MapSize) * (MapNum / column)), float(int(MapSize) * (MapNum % column))};
  return Type == RectType::Quellix_Coordinate ? GetCoordinate(Type, tile).xy() : tile;
}

std::array<Vec3, 4> MapInfo::GetMap_Rect_MapNum(RectType Type, int MapNum) const {
  const Vec2 from = GetMapOriginCoordinate(RectType::Tile_Coordinate, MapNum);
  const float side = float(int(MapSize));
  std::array<Vec3, 4> corners{Vec3{from.x, from.y}, Vec3{from.x, from.y + side}, Vec3{from.x + side, from.y + side},
                              Vec3{from.x + side, from.y}};
  if (Type == RectType::Quellix_Coordinate)
    for (Vec3& corner : corners) corner = GetCoordinate(Type, corner).xy();
  return corners;
}

// --- groups

const OrderedMap<int, Mapinfo_MapGroup_CoordinateInfo>* MapInfo::Dic_CoordinateData() const {
  if (_Dic_CoordinateData.empty()) SetMapinfoCoordinateData();
  return _Dic_CoordinateData.empty() ? nullptr : &_Dic_CoordinateData;
}
void MapInfo::SetMapinfoCoordinateData() const {
  for (const ::InnerMapInfo& inner : InnerMapInfo)
    if (!_Dic_CoordinateData.contains(inner.i_Group))
      _Dic_CoordinateData.add(inner.i_Group, GetRect_GroupMap(inner.i_Group));
  IsCoordinateDataSet_ = true;
}

Mapinfo_MapGroup_CoordinateInfo MapInfo::GetRect_GroupMap(int i__GroupNum) const {
  constexpr float far = 2147483648.0f;
  std::array<Vec3, 4> corner{Vec3{0, far}, Vec3{far, 0}, Vec3{0, -far}, Vec3{-far, 0}};
  Mapinfo_MapGroup_CoordinateInfo group;
  for (int number = 0; number < int(InnerMapInfo.size()); ++number) {
    if (InnerMapInfo[size_t(number)].i_Group != i__GroupNum) continue;
    const auto rect = GetMap_Rect_MapNum(RectType::Quellix_Coordinate, number);
    const auto widen = [&](size_t side, bool further) {
      if (!further) return;
      corner[side] = rect[side];
      group.MaxMapindex[side] = group.GroupSize;
    };
    widen(2, rect[2].y > corner[2].y);
    widen(0, rect[0].y < corner[0].y);
    widen(1, rect[1].x < corner[1].x);
    widen(3, rect[3].x > corner[3].x);
    ++group.GroupSize;
  }
  const float bottom = corner[0].y, left = corner[1].x, top = corner[2].y, right = corner[3].x;
  const float midX = left + (right - left) * 0.5f, midY = bottom + (top - bottom) * 0.5f;
  const std::array<Vec3, 4> middle{Vec3{midX, bottom}, Vec3{left, midY}, Vec3{midX, top}, Vec3{right, midY}};
  group.QuellixRect_MaxCoordinate = corner;
  group.QuellixRect_MaxCoordinate_Group = middle;
  for (size_t i = 0; i < 4; ++i) {
    group.MaxCoordinate[i] = GetCoordinate(RectType::Tile_Coordinate, corner[i]);
    group.MaxCoordinate_Group[i] = GetCoordinate(RectType::Tile_Coordinate, middle[i]);
  }
  group._Parent = this;
  group.GroupNum = i__GroupNum;
  group.SetScale();
  return group;
}

void Mapinfo_MapGroup_CoordinateInfo::SetScale() {
  MiniMapBaseScale = WorldMapBaseScale = GetSacle(pictureWidth, pictureHeight);
  const CellXY pixels = GetPixelPerTile(pictureWidth, pictureHeight);
  const int mean = (pixels.x + pixels.y) / 2;
  _Vec2IntPerTilePixelSize_MiniMap = _Vec2IntPerTilePixelSize_WorldMap = pixels;
  _Vec2IntPerTilePixelSize_MiniMap_Squere = _Vec2IntPerTilePixelSize_WorldMap_Squere = {mean, mean};
}

float Mapinfo_MapGroup_CoordinateInfo::GetSacle(float Widht, float Hieght) const {
  const auto& side = QuellixRect_MaxCoordinate_Group;
  const float w = side[3].x - side[1].x, h = (side[2].y - side[0].y) * 2;
  return finite(w < h ? Hieght / h : Widht / w);
}

CellXY Mapinfo_MapGroup_CoordinateInfo::GetPixelPerTile(float Widht, float Hieght) {
  const auto& side = MaxCoordinate_Group;
  if (GroupSize == 0) return {};
  _Vec2IntMax_TileRange = {int(side[3].x - side[0].x), int(side[2].y - side[3].y)};
  return {perPixel(Widht, _Vec2IntMax_TileRange.x), perPixel(Hieght, _Vec2IntMax_TileRange.y)};
}

Vec3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect(Vec3 TilePos, bool IsMinimap, float Scaled) const {
  return Get_Coordinate_On_Rect(TilePos, IsMinimap ? MiniMapBaseScale : WorldMapBaseScale, Scaled);
}
Vec3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect(Vec3 TilePos, float fRatioScale, float Scaled) const {
  const Vec3 from = MaxCoordinate_Group[0];
  return MapInfo::GetCoordinate(RectType::Quellix_Coordinate, Vec3{(TilePos.x - from.x) * fRatioScale * Scaled,
                                                                   (TilePos.y - from.y) * fRatioScale * Scaled});
}
Vec3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect_QuellixPos(Vec3 QuellixPos, bool IsMinimap,
                                                                        float Scaled) const {
  return Get_Coordinate_On_Rect_QuellixPos(QuellixPos, IsMinimap ? MiniMapBaseScale : WorldMapBaseScale, Scaled);
}
Vec3 Mapinfo_MapGroup_CoordinateInfo::Get_Coordinate_On_Rect_QuellixPos(Vec3 QuellixPos, float RatioScale,
                                                                        float Scaled) const {
  const Vec3 from = QuellixRect_MaxCoordinate_Group[0];
  const float scale = RatioScale * Scaled;
  return {(QuellixPos.x - from.x) * scale, (QuellixPos.z - from.y) * scale, QuellixPos.y * scale};
}
