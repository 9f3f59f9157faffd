#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Collider.h"
#include "engine/world/TileMap.h"

namespace {
struct WorldTest : testing::Test {
  WorldTest() {
    Clock::useVirtual({});
    Screen::resize(1920, 1080);
    Layers::define({"Default", "Terrain", "NPC"});
    camera.object().setPosition({0, 20, -20});
    camera.object().localRotation = Quat::euler({45, 0, 0});
  }
  ~WorldTest() override { Engine::stop(); }
  Camera& camera = SceneObject::create("camera").add<Camera>();
};

TEST_F(WorldTest, ATapHitsTheNearestBodyAndThenTheGround) {
  SceneObject& hill = SceneObject::create("hill");
  hill.layer = Layers::number("Terrain");
  hill.add<Ground>().height = [](float x, float) { return x * 0.1f; };
  SceneObject& wolf = SceneObject::create("wolf");
  wolf.layer = Layers::number("NPC");
  wolf.setPosition({3, 0, 0});
  wolf.add<Collider>().center = {0, 1, 0};
  for (bool orthographic : {true, false}) {
    camera.orthographic = orthographic;
    const Vec3 at = camera.toScreen({3, 1, 0});
    const auto hits = castRay(camera.rayThrough(at.xy()), 1000);
    ASSERT_EQ(hits.size(), 2u);
    EXPECT_EQ(hits[0].object->name, "wolf");
    EXPECT_EQ(hits[1].object->name, "hill");
    EXPECT_NEAR(hits[1].point.y, hits[1].point.x * 0.1f, 0.01f);
    EXPECT_EQ(castRay(camera.rayThrough(at.xy()), 1000, 1u << Layers::number("Terrain")).size(), 1u);
  }
  wolf.get<Collider>()->setEnabled(false);
  EXPECT_EQ(castRay({{3, 100, 0}, {0, -1, 0}}, 150).size(), 1u);
  EXPECT_FLOAT_EQ(groundHeight(5, 0), 0.5f);
}

TEST_F(WorldTest, TilesAreFoundAgainWhereverTheMapGrows) {
  TileMap& map = SceneObject::create("map").add<TileMap>();
  map.grid = {1.5f, {}};
  map.setTile({2, 2}, "Grass");
  map.setTile({-3, 5}, "Block");
  EXPECT_EQ(map.tile({2, 2}), "Grass");
  EXPECT_EQ(map.tile(map.grid.at(map.grid.center({-3, 5}))), "Block");
  EXPECT_EQ(map.tile({99, 99}), "");
  map.setTile({-3, 5}, "");
  map.compressBounds();
  EXPECT_EQ(map.first(), (Cell{2, 2}));
  EXPECT_EQ(map.width(), 1);
}

TEST_F(WorldTest, AnAreaTellsWhoEntersAndLeaves) {
  std::string told;
  Area2D& floor = SceneObject::create("floor").add<Area2D>();
  floor.entered = [&](Area2D& other) { told += "+" + other.object().tag; };
  floor.left = [&](Area2D& other) { told += "-" + other.object().tag; };
  SceneObject& player = SceneObject::create("player");
  player.tag = "PC";
  player.add<Area2D>().size = {0.5f, 0.5f};
  for (float x : {5.0f, 0.2f, 0.1f, 5.0f}) {
    player.setPosition({x, 0, 0});
    Engine::frame(0.02);
  }
  EXPECT_EQ(told, "+PC-PC");
}

TEST_F(WorldTest, AnAreaOnTheGroundIsLeftInDepthToo) {
  int inside = 0;
  Area2D& meadow = SceneObject::create("meadow").add<Area2D>();
  meadow.onGround = true;
  meadow.entered = [&](Area2D&) { ++inside; };
  meadow.left = [&](Area2D&) { --inside; };
  Area2D& player = SceneObject::create("player").add<Area2D>();
  player.onGround = true;
  player.object().setPosition({0, 30, 0.4f});  // in the air above it
  Engine::frame(0.02);
  EXPECT_EQ(inside, 1);
  player.object().setPosition({0, 0, 50});
  Engine::frame(0.02);
  EXPECT_EQ(inside, 0);
}
}  // namespace
