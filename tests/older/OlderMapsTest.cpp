// The older minimap and world map, what those who lay out maps do with them, and small parts of effects.
#include "core/Dungeons.h"
#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "devtools/maptool/MapAuthoring.h"
#include "devtools/maptool/MinimapLine.h"
#include "engine/media/Particles.h"
#include "engine/services/Files.h"
#include "engine/services/Json.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Collider.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/worldmap/older/WorldMpaUIContainer.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Travel.h"
#include "startup/definitions/MapManage.h"
#include "support/Field.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "world/effects/SceneParts.h"
#include "world/map/MyPlace.h"

namespace {
struct OlderMaps : Field {
  OlderMaps() {
    GameMain::MyMapIndex = 1002;
    enter({20, 20});
  }
};

TEST_F(OlderMaps, TheMinimapSlidesAwayAndLeadsToTheWorldMap) {
  MainUIContainer& screen = older::window<MainUIContainer>();
  screen.Open();
  frames(3);
  MiniMapContainer& map = *screen.MiniMapContainer;
  EXPECT_EQ(map.Text_MapName.text(), GameMain::myMapPart()->MapName);
  map.ClickHide();
  EXPECT_FALSE(map.open());
  map.Tutorial();
  EXPECT_TRUE(map.open());
  EXPECT_TRUE(MiniMapContainer::WithinSameMap(1002, 20, 20, 21, 22));
  EXPECT_FALSE(MiniMapContainer::WithinSameMap(1001, 20, 20, 21, 22));
  EXPECT_FALSE(MiniMapContainer::ClickRideableCheck()) << "he has no tablet";
  map.WorldMapOpen();
  frames(4);
  WorldMpaUIContainer* world = older::shown<WorldMpaUIContainer>();
  ASSERT_TRUE(world);
  EXPECT_TRUE(world->Image_MyPoint.shown()) << "it opens where he is";
  world->ClickTab(WorldMpaUIContainer::World);
  EXPECT_FALSE(world->LocalMapContainer.shown());
  world->ClickLocalIcon(9999);
  EXPECT_TRUE(world->WorldMapContainer.shown()) << "there is no such map yet";
  olderDialog<ConfirmManager>().ClickConfirm();
  world->ClickGoVillige(1001);
  EXPECT_EQ(world->Text_Name.text(), "한양");
  frames(1);
  EXPECT_FALSE(world->Image_MyPoint.shown());
}

TEST_F(OlderMaps, TheMainScreenNamesTheNextMapThoughItsMenuIsUnfolded) {
  MainUIContainer& screen = older::window<MainUIContainer>();
  screen.Open();
  screen.MenuClick();
  GameMain::MyMapIndex = 1001;
  enter({20, 20});
  frames(2);
  EXPECT_EQ(screen.Text_MapName.text(), GameMain::myMapPart()->MapName);
}

TEST_F(OlderMaps, APlaceOfTheOlderWorldMapIsTravelledToForItsPrice) {
  const _TextData_WarpInfo& place =
      *TextDataHolder::GetTextData_WarpInfo().GetTextDatas(1001, {enum_WarpType::Local}).at(0);
  GameMain::money = 1'000'000;
  WorldMpaUIContainer& world = older::window<WorldMpaUIContainer>();
  world.Open();
  world.ClickLocalIcon(1001);
  world.ClickWarp();
  EXPECT_EQ(sentCount<CP_Warp>(), 0) << "nowhere is chosen";
  world.ClickAreaWarp(place.iWarp_Index);
  EXPECT_EQ(world.Text_ShortcutName.text(), place.strWarp_Name);
  EXPECT_EQ(world.Text_CostCoin.text(), std::to_string(place.GetCost()));
  world.ClickWarp();
  EXPECT_EQ(sent<CP_Warp>().iWarpIndex, place.iWarp_Index);
  FieldObjectManage::me()->deadOrAlive = DeadOrAlive::DEAD;
  world.ClickWarp();
  EXPECT_FALSE(world.activeSelf()) << "the dead don't travel";
}

struct OlderMapsOfDungeons : OlderMaps {
  OlderMapsOfDungeons() { hud::UIInit_FirstTimeOnly(); }
  static uint32_t now() { return GameMain::GetTImestampNowRealTime(); }
  static MiniMapContainer& map() { return *older::window<MainUIContainer>().MiniMapContainer; }
  void go(int map, EnteredDungeon dungeon, uint32_t end, uint32_t paidEnd) {
    GameMain::enteredDungeon = dungeon;
    GameMain::bCurDungeon = dungeon.kind == Enum_DungeonType::Dungeon;
    GameMain::dungeonEndTimeStamp = end;
    GameMain::dungeonEndTimeStamp_Charge = paidEnd;
    GameMain::MyMapIndex = map;
    enter({17, 16});
    older::window<MainUIContainer>().Open();
    frames(2);
  }
};

TEST_F(OlderMapsOfDungeons, ADungeonIsLeftOnceWhenThePaidTimeIsOverToo) {
  go(1011, {Enum_DungeonType::Dungeon, 1, 1}, now() + 60, now() + 125);
  EXPECT_EQ(map().Text_RemainT.text(), "남은시간\n02분05초");
  map().ClickTimeDungeonOut();
  olderDialog<ConfirmManager>().ClickCancel();
  advance(70);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 0);
  advance(65);
  EXPECT_NE(map().Text_RemainT.text().find("특수지역 종료"), std::string::npos);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 1);
}

TEST_F(OlderMapsOfDungeons, TheEndOfAnEarlierDungeonSendsNobodyOutOfADailyOne) {
  go(1018, {Enum_DungeonType::Daily, 1, 1}, now() - 100, 0);
  advance(5);
  EXPECT_EQ(sentCount<CP_Dungeon_Out>(), 0);
  EXPECT_TRUE(map().Text_RemainT.text().starts_with("남은시간"));
  GameMain::dungeonEndTimeStamp = 0;
  GameMain::uDungeon_Limit_TimeStamp = now() - 1;
  frames(2);
  EXPECT_NE(map().Text_RemainT.text().find("특수지역 종료"), std::string::npos);
  map().ClickTimeDungeonOut();
  olderDialog<ConfirmManager>().ClickConfirm();
  frames(4);
  tap("RightBtn");  // its own question
  EXPECT_EQ(sentCount<CP_DAILY_DUNGEON_OUT>(), 1);
}

TEST_F(OlderMaps, TimeRunsOutAndTheLoadIsPaidFor) {
  EXPECT_EQ(MiniMapContainer::remainText(3725), "남은시간\n01시02분");
  EXPECT_EQ(MiniMapContainer::remainText(125), "남은시간\n02분05초");
  EXPECT_EQ(MiniMapContainer::remainText(9), "<color=#ff0000>남은시간\n09초</color>");
  EXPECT_EQ(WorldMpaUIContainer::priceWith(1000, 15, 0.5f), 850);
  EXPECT_EQ(WorldMpaUIContainer::priceWith(1000, 15, 0.7f), 1700);
  EXPECT_EQ(WorldMpaUIContainer::priceWith(1000, 120, 0.7f), 0);
}

TEST_F(OlderMaps, AMapIsWrittenForTheServer) {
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

TEST_F(OlderMaps, WhatStandsOnAMapIsPutInOrder) {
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

TEST_F(OlderMaps, MarginsAreDrawnOneAfterAnother) {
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

TEST_F(OlderMaps, EffectsFlyAndStop) {
  SceneObject& object = SceneObject::create("effect");
  Particles& sparks = object.add<Particles>();
  EffectStopTest& tries = object.add<EffectStopTest>();
  tries.Move();
  advance(0.5);
  EXPECT_NEAR(object.position().x, 1.5f, 0.2f);
  EXPECT_TRUE(sparks.emitting());
  advance(0.7);
  EXPECT_EQ(object.position().x, 3);
  EXPECT_FALSE(sparks.emitting());
  tries.Play();
  tries.Stop();
  EXPECT_EQ(object.position().x, 0);

  Projectile& arrow = SceneObject::create("arrow").add<Projectile>();
  arrow.MoveTo({0, 4, 0}, 0.5f);
  advance(0.6);
  EXPECT_EQ(arrow.object().position().y, 4);

  Texture_Switch& pictures = SceneObject::create("pictures").add<Texture_Switch>();
  Control& wall = SceneObject::create("wall").add<Control>();
  pictures.targetRenderers = {&wall};
  pictures.textures = {"a", "b"};
  for (const char* expected : {"a", "b", "a"}) {
    pictures.Switch_Texture();
    EXPECT_EQ(wall.spriteName, expected);
  }
}
}  // namespace
