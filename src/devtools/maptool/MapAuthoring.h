#pragma once
#include "engine/base/NamedEnum.h"
#include "engine/world/TileMap.h"

class Collider;
class MapInfo;

// What those who lay out a map put on its objects, and do with the whole. Nothing of it runs in the game.
enum class NPCDirection { N = 0, NW, W, SW, S, SE, E, NE, Random };
enum class NPC_CreateGroup { _1번그룹 = 1, _2번그룹, _3번그룹 };
NAMED_ENUM(TERRAIN_TRANSFORM_TYPE, int, Terrain = 0, Deco, Flower, Grass, MovingGrass, House, Rock, Wall, Deco_ocean,
           Effect, Deco_1, Deco_2, Deco_3, Deco_4, Deco_5, Deco_6, Deco_7, Fence, TreeWall, HouseFence, GiwaWall, Water,
           MiniTree, Stone, Crops, CropsDeco, CropsFence, CropsFence2, Castle, Bush, Wagon, Paddies, FireFlies, Tree)

// A place where the server lets somebody appear; below the object "NPCContainer", in groups.
struct NPCRegenContainer : Component {
  int NPC = 0;  // of the table of people; 0: nobody
  ::NPCDirection NPCDirection = ::NPCDirection::S;
  ::NPC_CreateGroup NPC_CreateGroup = ::NPC_CreateGroup::_1번그룹;
};

// Closes the tiles below it.
struct ObjectTileCheck : Component {
  Ref<Collider> _Collider;
  bool _Correction = false;  // it stands on its tile's middle
  void SetColliderActive(bool IsActive);
  void Correction(Vec3 _Position);
};

// Each of many alike a little different.
struct ToolObjectRandomTuning : Component {
  float _RandomScale = 0;
  bool _RandomRotationY = false;
  void SetRandomTuning();
};

// The groups of a block of terrain, and what belongs into one of them.
struct TerrainContainer : Component {
  std::vector<Ref<SceneObject>> _TransformList;
  void SetObject(std::string_view ParentName, SceneObject& object);
};
struct TerrainObject : Component {
  TERRAIN_TRANSFORM_TYPE _ParentType = TERRAIN_TRANSFORM_TYPE::Terrain;
  void FindParent();  // that of the block on which it stands
};

// Scenery that comes and goes with the player lies apart, by map and block of terrain.
struct PoolingMapObject : Component {
  void FindPoolingParents();  // moves it there; it stays where it is seen
};
struct ObjectContainer : Component {
  std::vector<Ref<SceneObject>> _PoolingObjectSocketList;
  void DeleteObjectSocket();
};
struct PoolingObjectContainer : Component {
  int MapIndex = 0;
  void ChangeName();  // its children's names carry the map's number
  void SetPoolingObject();
};

struct MapInfoControl : Component {
  const ::MapInfo* MapInfo = nullptr;
  Ref<TileMap> _MapObject;

  // Tiles, spawn points and the rules of its parts, as the game server reads them; false: nothing was written.
  bool CreateServerInfo();
  static std::string serverFile(int map);
  static Vec3 ComputeHeight(Vec3 Pos);
  void ObjectNameSetting();
  void RandomTuning();
  void SetMapPos(int num, SceneObject& mapObj) const;  // a part's place, of four by four
  Cell GetTilePosition(Vec3 Pos) const;
  void TileCheck();  // closes all tiles on which something stands
};
