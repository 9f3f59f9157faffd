#pragma once
#include <string>
#include <vector>

#include "engine/world/TileMap.h"

// The ground tile by tile. What a tile is, its name says: "Block", "Fishing", "PVP", "OutWarp_1002"…; plain ground has
// none. Without a map nothing is blocked. Tile (0, 0) means none to whoever wants to go somewhere.
namespace GameMain {
// --- may the player go there?
bool GetGridMapBlock(int x, int y, bool tellsWhy = true);  // the ground alone; outside the map all is blocked
bool IsTileAvailable(Cell cell);                           // and nobody stands there
inline bool IsTileAvailable(int x, int y) { return IsTileAvailable(Cell{x, y}); }
bool CheckTileAccessible(Cell cell);  // may he tap on it? never without a map

// --- what is it?
const std::string& GetCurrentBlock(int x, int y);
const std::string& GetCurrentTileType();  // under the player
bool PVPTileCheck(int x, int y);
bool CheckOnTraningTile();  // the player stands on a training ground
// The ItemDetailType of the tool that it asks for: 24 to fish, 25 a sickle, 26 a hoe; 28 where the player trains.
int GetGridMapName(int x, int y);
bool MapType_ActionLimit();                   // false on maps where players only fight each other
int GetMapNumber(int x, int y, int mapSize);  // of the inner map

// --- tiles around a tile
std::vector<Cell> GetAroundTile(int Range, Cell origin, bool onlyEdge, bool onlyAvailable);  // a square, itself too
std::vector<Cell> ComputeAroundTile(int Range, Cell origin, bool onlyAvailable);             // ring by ring, without it
bool ComputeRandomPos(Cell center, Cell skip, Cell& result);  // a free neighbour; false: none

// --- the scene
Vec3 CelltoWorld(Cell cell);  // its middle; without a map 0
Cell WorldToCell(Vec3 place);
bool isInFOV(Cell cell);  // of the player
}  // namespace GameMain

// What else closes tiles to the player.
namespace ground {
bool gatesAreShut();  // "CastleGate…", on the eve of a siege
}  // namespace ground
