// What those who lay out maps do with them.
#include "devtools/maptool/MapAuthoring.h"

#include "devtools/maptool/MinimapLine.h"
#include "engine/services/Files.h"
#include "engine/services/Json.h"
#include "engine/world/Collider.h"
#include "support/Client.h"

namespace {
TEST_F(Client, AMapIsWrittenForTheServer) {
  MapInfo info;
  info.Index = 77;
  info.InnerMapInfo.resize(2);
  info.InnerMapInfo[0].OupWarpInfo = {{1001, 2, 3, 4}};
  SceneObject& root = SceneObject::create("map");
  MapInfoControl& control = root.add<MapInfoControl>();
  control.MapInfo = &info;
  EXPECT_FALSE(control.CreateServerInfo());
  TileMap& tiles = SceneObject::create("tiles", &root).add<TileMap>();
  control._MapObject = tiles;
  tiles.setTile({0, 0}, "PVP");
  tiles.setTile({2, 1}, "Block");
  SceneObject& groups = SceneObject::create("group", &SceneObject::create("NPCContainer"));
  for (const Cell cell : {Cell{2, 1}, Cell{1, 1}}) {
    SceneObject& spot = SceneObject::create("spot", &groups);
    spot.setPosition(tiles.grid.center(cell));
    spot.add<NPCRegenContainer>().NPC = 50;
    spot.get<NPCRegenContainer>()->NPCDirection = NPCDirection::Random;
  }
  ASSERT_TRUE(control.CreateServerInfo());
  const std::string text = Files::read(MapInfoControl::serverFile(77)).value_or("");
  EXPECT_TRUE(text.starts_with(R"({"MapIndex":77,"MapType":0,"MapZone":0,"MapSize":256,)"
                               R"("li_TileInfo":[["0","0","PVP"],["2","1","Block"]],"li_NPCInfo":[["50","1","1",)"))
      << text;
  const Json file = Json::parse(text);
  EXPECT_EQ(file["li_NPCInfo"].size(), 1u) << "nobody stands on a closed tile";
  EXPECT_LT(file["li_NPCInfo"].item(0).item(3).number(9), 8);
  EXPECT_EQ(file["li_InnerMapWarpInfo"].size(), 16u);
  EXPECT_EQ(file["li_InnerMapWarpInfo"].item(0).item(0).item(3).text(), "4");
  EXPECT_EQ(file["li_InnerMapCanWarp"].item(1).item(0).text(), "True");
  EXPECT_NE(text.find(",[],null,"), std::string::npos) << "a part without ways out, and no part";
}

TEST_F(Client, WhatStandsOnAMapIsPutInOrder) {
  Layers::define({"Default", "Terrain", "MapObject"});
  MapInfo info;
  info.Index = 77;
  SceneObject& root = SceneObject::create("map");
  MapInfoControl& control = root.add<MapInfoControl>();
  control.MapInfo = &info;
  TileMap& tiles = SceneObject::create("tiles", &root).add<TileMap>();
  control._MapObject = tiles;
  for (int x = 0; x < 4; ++x) tiles.setTile({x, 0}, "Grass");
  SceneObject& tree = SceneObject::create("tree", &root);
  tree.layer = Layers::number("MapObject");
  tree.setPosition(tiles.grid.center({2, 0}));
  tree.add<ObjectTileCheck>()._Collider = tree.add<Collider>();
  tree.add<ToolObjectRandomTuning>()._RandomScale = 0.25f;
  control.TileCheck();
  EXPECT_EQ(tiles.tile({2, 0}), "Block");
  EXPECT_EQ(tiles.tile({0, 0}), "Grass");
  control.RandomTuning();
  EXPECT_NEAR(tree.localScale.x, 1, 0.26f);
  SceneObject& part = SceneObject::create("part", &tiles.object());
  control.SetMapPos(5, part);
  EXPECT_EQ(part.localPosition().y, 192);
  info.MapSize = enum_MapSize::Small_128;
  control.SetMapPos(5, part);
  EXPECT_EQ(part.localPosition().y, 96);
  control.ObjectNameSetting();
  EXPECT_EQ(part.name, "Map_0077_00");

  SceneObject& pool = SceneObject::create("PoolingObjectContainer");
  SceneObject& pooled = SceneObject::create("Map_1_Tree", &pool);
  pool.add<PoolingObjectContainer>().MapIndex = 12;
  pool.get<PoolingObjectContainer>()->ChangeName();
  EXPECT_EQ(pooled.name, "Map_0012_Tree");
  TerrainContainer& terrain = pool.add<TerrainContainer>();
  terrain._TransformList = {&SceneObject::create("Rock", &pool)};
  terrain.SetObject("Rock", tree);
  EXPECT_EQ(tree.parent()->name, "Rock");
  terrain.SetObject("Wall", tree);
  EXPECT_EQ(tree.parent(), &pool);
}

TEST_F(Client, MarginsAreDrawnOneAfterAnother) {
  MapInfo info;
  info.MarginInfo.resize(3);
  info.MarginInfo[2].LeftCut = 2;
  MinimapLine lines;
  lines.FindMapInfo(info);
  EXPECT_EQ(lines.positions()[0].z, 768);
  EXPECT_EQ(lines.positions()[1].x, 0);
  lines.SetMarginInfo(false);
  EXPECT_EQ(lines.CurMarginIdx(), 2);
  EXPECT_EQ(lines.positions()[1].x, 192);
  EXPECT_EQ(lines.rectLine.front().z, lines.rectLine.back().z);
}
}  // namespace
