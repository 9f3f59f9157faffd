#pragma once
#include "devtools/maptool/MapAuthoring.h"
#include "devtools/maptool/MinimapLine.h"
#include "devtools/scenes/FlyingCamera.h"
#include "devtools/scenes/ModelSetter.h"

// Lays out a map from the air: who stands where it is tapped, which tiles are closed, and at last the game server's
// file.
class PrefabSpawner : public View {
 public:
  Child<ModelSetter> _ModelSetter{this, "ModelSetter"};
  WIDGETS(Text_Map, Text_Tile, Text_Direction, Text_Group, Text_Taps)
  CLICKS(ClickMap, ClickDirection, ClickGroup, ClickTaps, TerrainTreeToggle, SetMarginInfo, CreateServerInfo,
         ClickCamera)
  Ref<FlyingCamera> flight;

  void ClickMap();        // the next one
  void ClickDirection();  // of the next who is placed
  void ClickGroup();
  void ClickTaps();          // place somebody, or close a tile; a second tap takes him away, or opens it
  void TerrainTreeToggle();  // with grass and fog
  void SetMarginInfo();      // the next lines by which minimaps cut the map; at last none
  void CreateServerInfo();
  void ClickCamera();  // another way to fly
  void SpawnPrefab(Vec2 pixels);
  void onStarted() override;
  void onDestroyed() override;

 private:
  void lay();  // the map, with trees or without them
  void open();
  void label();
  void place(Cell cell, const devtools::Figure& who, NPCDirection direction, NPC_CreateGroup group);
  Ref<FlyingCamera> rests_;
  int map_ = 0;
  bool closesTiles_ = false, trees_ = true;
  NPCDirection direction_ = NPCDirection::S;
  NPC_CreateGroup group_ = NPC_CreateGroup::_1번그룹;
  Ref<MapInfoControl> control_;
  Ref<SceneObject> people_;
  MinimapLine lines_;
};
