#pragma once
#include "engine/base/NamedEnum.h"
#include "startup/definitions/RecordReader.h"

NAMED_ENUM(enum_MapType, int, Normal = 0, SpecialDungeon = 1, AllianceMap = 2, CastleMap = 3, QuizMap = 4,
           TrainingCave = 5, PartyDungeon = 6, InfinityTower = 7, PrivateField = 8, BossArea = 9,
           BangpaBossRaidField = 10, WorldBangPa = 11, QuestDungeon = 12, CooperateDungeon = 13,
           LawnesslessDungeon = 14, BossRaid = 15, DPS = 16, RankingDungeon = 17, MunpaDungeon = 18)
enum class enum_LightEff { OFF = 0, ON = 1 };
enum class enum_Camera { None = 0, BossRaid = 1 };
enum class enum_MapZone { Zone_Korea = 0, Zone_Japan = 1 };
enum class enum_MapSize { Small_128 = 128, Big_256 = 256 };
enum class enum_MiniMapUse { Clickable = 0, NonClickable = 1, Close = 2, Tutorial = 3 };
enum class enum_Ride {
  All = 0,
  Normal = 1,
  MiddleClass = 2,
  HighClass = 3,
  RareClass = 4,
  HeroClass = 5,
  LegendClass = 6,
  CashClass = 7,
  None = 8
};
enum class enum_Weather { None = 0, Fog = 1 };
enum class enum_CharLight { OFF = 0, ON = 1 };
enum class enum_MapDisplayType { WHOLE = 0, SMALL = 1 };
enum class enum_WarpPossible { Possible = 0, Impossible = 1 };

struct WarpInfo {
  int MapIndex = 0, MapNum = 0, InWarpNum = 0, InWarpDir = 0;
  void fields(RecordReader& r) {
    r("MapIndex", MapIndex), r("MapNum", MapNum), r("InWarpNum", InWarpNum), r("InWarpDir", InWarpDir);
  }
};
struct UIWarpInfo {  // an entry of a list of warps
  int MapNum = 0;
  std::string strIcon;
  int InWarpNum = 0, InWarpDir = 0, CostType = 0, WarpCost = 0;
  enum_WarpPossible WarpPossible{};
};

// A part of a map, with rules of its own.
struct InnerMapInfo {
  std::string MapName, AudioClipName;
  enum_MiniMapUse MiniMapUse{};
  enum_Ride Rideable{};
  int PVP = 0;  // enum_PVP
  enum_Weather Weather{};
  enum_CharLight CharLight{};
  enum_MapDisplayType MapDisplayType{};
  bool _bCanWarp = true, bWarpList = true, _b_CanResurrect_On_Tile = true, _b_CanEscapeButton = false,
       _b_CanQuestWarp = true;
  bool bVillage = false;
  int MapLightArr = 0;
  std::vector<WarpInfo> OupWarpInfo;  // the ways out
  int i_Group = -1;                   // those of one group share a picture
  Color _Color_Direct_Light;

  void fields(RecordReader& r) {
    r("MapName", MapName), r("AudioClipName", AudioClipName);
    r("MiniMapUse", MiniMapUse), r("Rideable", Rideable), r("PVP", PVP), r("Weather", Weather);
    r("CharLight", CharLight), r("MapDisplayType", MapDisplayType);
    r("_bCanWarp", _bCanWarp), r("bWarpList", bWarpList), r("_b_CanResurrect_On_Tile", _b_CanResurrect_On_Tile);
    r("_b_CanEscapeButton", _b_CanEscapeButton), r("_b_CanQuestWarp", _b_CanQuestWarp), r("bVillage", bVillage);
    r("MapLightArr", MapLightArr), r("OupWarpInfo", OupWarpInfo), r("i_Group", i_Group);
    r("_Color_Direct_Light", _Color_Direct_Light);
  }
};

struct MapmarginInfo {
  int RightCut = 0, LeftCut = 0, TopCut = 0, BottomCut = 0, MarginTop = 0, MarginSide = 0;
  std::array<int, 4> MapShape{};
  void fields(RecordReader& r) {
    r("RightCut", RightCut), r("LeftCut", LeftCut), r("TopCut", TopCut), r("BottomCut", BottomCut);
    r("MarginTop", MarginTop), r("MarginSide", MarginSide), r("MapShape", MapShape);
  }
};

struct MapImageName {  // pictures of a group
  std::string WorldMap_Image_Name, MiniMap_Image_Name;
  bool CanZoomInOut = false, bWarpList = false, bCanQuestWarp = true;
  int _i32_Min_TileRange = 10, _i32_Max_TileRange = 40;
  void fields(RecordReader& r) {
    r("WorldMap_Image_Name", WorldMap_Image_Name), r("MiniMap_Image_Name", MiniMap_Image_Name);
    r("CanZoomInOut", CanZoomInOut), r("bWarpList", bWarpList), r("bCanQuestWarp", bCanQuestWarp);
    r("_i32_Min_TileRange", _i32_Min_TileRange), r("_i32_Max_TileRange", _i32_Max_TileRange);
  }
};

struct CellXY {
  int x = 0, y = 0;
  bool operator==(const CellXY&) const = default;
};

class MapInfo;

// Where a group of inner maps lies, in tiles and on pictures. The four points of each array: the lowest, the leftmost,
// the highest and the rightmost, as pictures show them.
struct Mapinfo_MapGroup_CoordinateInfo {
  std::array<int, 4> MaxMapindex{};
  std::array<Vec3, 4> MaxCoordinate, QuellixRect_MaxCoordinate;              // corners
  std::array<Vec3, 4> MaxCoordinate_Group, QuellixRect_MaxCoordinate_Group;  // middles of the sides
  int GroupNum = 0, GroupSize = 0;
  float MiniMapBaseScale = 1, WorldMapBaseScale = 1;
  const MapInfo* _Parent = nullptr;
  CellXY _Vec2IntPerTilePixelSize_MiniMap, _Vec2IntPerTilePixelSize_WorldMap;
  CellXY _Vec2IntPerTilePixelSize_MiniMap_Squere, _Vec2IntPerTilePixelSize_WorldMap_Squere;
  CellXY _Vec2IntMax_TileRange{1, 1};

  void SetScale();
  float GetSacle(float Widht, float Hieght) const;
  CellXY GetPixelPerTile(float Widht, float Hieght);
  Vec3 Get_Coordinate_On_Rect(Vec3 TilePos, bool IsMinimap, float Scaled) const;
  Vec3 Get_Coordinate_On_Rect(Vec3 TilePos, float fRatioScale, float Scaled) const;
  Vec3 Get_Coordinate_On_Rect_QuellixPos(Vec3 QuellixPos, bool IsMinimap, float Scaled) const;
  Vec3 Get_Coordinate_On_Rect_QuellixPos(Vec3 QuellixPos, float RatioScale, float Scaled) const;
};

// A map: at most four by four inner maps, numbered column by column.
class MapInfo {
 public:
  static constexpr const char* type = "MapInfo";
  enum class enum_MapRectType { Tile_Coordinate = 0, Quellix_Coordinate = 1 };  // tiles, or its pictures

  int Index = 0, MainGroupNum = -1, IsSmallMap_MapNum = -1;
  std::string WorldMapName;
  enum_LightEff LightEff{};
  enum_MapType MapType{};
  enum_Camera CameraSetting{};
  enum_MapZone MapZone{};
  enum_MapSize MapSize = enum_MapSize::Big_256;
  std::vector<MapmarginInfo> MarginInfo;
  std::vector<::InnerMapInfo> InnerMapInfo;
  OrderedMap<int, MapImageName> Dic_Group_MiniMapImage;
  float _TerrainSize = 96;
  void fields(RecordReader& r);

  bool CheckCanUsePotion() const { return MapType != enum_MapType::TrainingCave && MapType != enum_MapType::BossArea; }
  const ::InnerMapInfo* innerMap(int number) const;
  int innerMapNumber(int x, int y) const;  // -1: outside
  std::string GetMapImage(bool IsMinimap, int GroupNum) const;

  // --- groups, reckoned when they are first asked for
  const OrderedMap<int, Mapinfo_MapGroup_CoordinateInfo>* Dic_CoordinateData() const;
  void SetMapinfoCoordinateData() const;
  Mapinfo_MapGroup_CoordinateInfo GetRect_GroupMap(int i__GroupNum) const;
  std::array<Vec3, 4> GetMap_Rect_MapNum(enum_MapRectType Type, int MapNum) const;
  Vec2 GetMapOriginCoordinate(enum_MapRectType Type, int MapNum) const;
  static Vec3 GetCoordinate(enum_MapRectType WantType, Vec3 Pos);
  static Vec2 GetCoordinate(enum_MapRectType WantType, CellXY Pos);
  bool IsCoordinateDataSet() const { return IsCoordinateDataSet_; }

 private:
  mutable OrderedMap<int, Mapinfo_MapGroup_CoordinateInfo> _Dic_CoordinateData;
  mutable bool IsCoordinateDataSet_ = false;
};
