#pragma once
#include "devtools/maptool/MapToolPlayer.h"
#include "devtools/maptool/ToolAstar.h"
#include "engine/ui/View.h"

// Where the character of the map tool goes next: as the stick says, else on to the tile that was tapped.
class MapToolControl {
 public:
  ToolAstar _Astar;
  Vec2 _StickDrag;

  bool InputProcess(MapToolPlayer& player);  // at most one step; true: he takes one
  void StartAstar(const MapToolPlayer& player, Cell Position);
  void ClearAllAction();

 private:
  Cell _FinalDest;  // (0, 0): none
};

// Somebody walks over a map as it was laid out, without a server.
class MapToolManager : public View {
 public:
  Child<ModelSetter> _ModelSetter{this, "ModelSetter"};
  WIDGETS(Text_Tile)
  CLICKS(ClickMap, ClickHorseButton, ClickRunButton, ClickNPCSpawnButton)
  Ref<MapToolPlayer> _MyPC;
  MapToolControl _ToolControl;

  void ClickMap();  // the next one
  void ClickHorseButton();
  void ClickRunButton() { _MyPC->ClickRun(); }
  void ClickNPCSpawnButton();  // the next model for all spots
  void tapped(Vec2 pixels);

  static bool CheckTileAccessible(Cell Pos);
  static bool CheckTileAccessible(Cell Pos, int x, int y);  // slanting steps need room at both sides
  void onStarted() override;
  void onFrame() override;

 private:
  void begin();
  size_t npc_ = 0;
  int map_ = 0;
  std::vector<Ref<ModelSocket>> spots_;
};
