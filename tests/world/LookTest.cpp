#include <gtest/gtest.h>

#include <filesystem>
#include <future>

#include "core/PlayerState.h"
#include "engine/Engine.h"
#include "engine/NoMemory.h"
#include "engine/base/Clock.h"
#include "engine/services/Background.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/ui/Canvas.h"
#include "world/look/MapLook.h"
#include "world/look/ModelLook.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"

namespace {
constexpr uint32_t nothing = 0x000000ff;

struct Flat : ModelLook {  // a red square
  void draw(const WorldView& view, const Seen& seen) override {
    const Vec3 at = view.on(seen.foot);
    const float unit = view.pixels(at.z) * seen.scale;
    view.painter.fill({at.x - unit / 2, at.y - unit, unit, unit}, colors::red);
  }
  float height() const override { return 1; }
};
struct Someone : Visible {
  ModelLook& look() const override {
    static Flat flat;
    return flat;
  }
  Seen seen() const override { return {.foot = object().position(), .scale = size, .sought = sought}; }
  float size = 1;
  bool sought = false;
};

struct LookTest : testing::Test {
  LookTest() {
    Clock::useVirtual({});
    Engine::start(Painter::memory(320, 180));
    Screen::resize(320, 180);
    Engine::drawBehindCanvases(drawWorld);
    camera.orthographic = false;
    camera.fieldOfView = 20;
    look({48, 0, 48}, 45, 40);
  }
  ~LookTest() override { Engine::stop(); }

  void look(Vec3 at, float yaw, float tilt) {
    camera.object().setRotation(Quat::euler({tilt, yaw, 0}));
    camera.object().setPosition(at - camera.object().forward() * 40);
  }
  void show(const std::string& plan) { SceneObject::create("map").add<MapLook>().show(MapPlan::read(plan), 1.5f); }
  std::vector<uint32_t> picture() {  // with all that has to be drawn for it
    Engine::frame(0.02);
    Background::finish();
    Engine::frame(0.02);
    return picturePixels(*Engine::painter()->frame());
  }
  long reds() {
    const auto pixels = picture();
    return std::count_if(pixels.begin(), pixels.end(),
                         [](uint32_t p) { return p >> 24 > 150 && (p >> 16 & 255) < 60; });
  }
  Camera& camera = SceneObject::create("camera").add<Camera>();
};

TEST_F(LookTest, TheGroundFillsTheScreenAlsoBeyondTheMap) {
  show(R"({"ground": [",", "~"]})");
  for (const float yaw : {0.0f, 45.0f, 225.0f}) {
    look({0, 0, 0}, yaw, 50);
    const auto pixels = picture();
    EXPECT_EQ(std::count(pixels.begin(), pixels.end(), nothing), 0) << yaw;
  }
}

TEST_F(LookTest, WhoHasWalkedBehindAWindowSeesTheWholePlaceAsItCloses) {
  show(R"({"ground": [",", "~"], "scenery": [["house", 30, 30, 4, 4]]})");
  const uint32_t all = std::exchange(camera.layers, 0);
  picture();
  camera.layers = all;
  Engine::frame(0.02);
  const auto first = picturePixels(*Engine::painter()->frame());
  EXPECT_EQ(first, picture());
}

TEST_F(LookTest, TheGroundComesLaterWhenThereWasNoMemoryForIt) {
  MapLook& map = SceneObject::create("map").add<MapLook>();
  const auto plan = MapPlan::read(R"({"ground": [",", "~"]})");
  map.show(plan, 1.5f);
  const auto whole = picture();
  map.show(plan, 1.5f);
  std::promise<void> asked;
  Background::run([&] { asked.get_future().wait(); });
  Engine::frame(0.02);
  {
    const NoMemory now;
    asked.set_value();
    Background::finish();
  }
  EXPECT_NE(picture(), whole);
  Engine::frame(10);
  EXPECT_EQ(picture(), whole);
}

TEST_F(LookTest, AHouseHidesWhoIsBehindItAndNobodyElse) {
  show(R"({"ground": ["."], "scenery": [["house", 30, 30, 4, 4]]})");
  camera.fieldOfView = 12;
  Someone& someone = SceneObject::create("someone").add<Someone>();
  someone.object().setPosition({44, 0, 44});  // before its corner
  const long before = reds();
  EXPECT_GT(before, 50);
  someone.object().setPosition({44.25f, 0, 48.75f});  // beside it, as wide as a tree
  someone.size = 4;
  EXPECT_GT(reds(), 13 * before);
  someone.size = 1;
  someone.object().setPosition({49, 0, 49});
  EXPECT_EQ(reds(), 0);
  someone.object().setPosition({46.5f, 0, 46.5f});  // a beast runs through it
  EXPECT_EQ(reds(), 0);
  someone.object().setPosition({49, 0, 49});
  someone.sought = true;  // who steers sees himself
  for (int i = 0; i < 5; ++i) Engine::frame(0.2);
  const auto pixels = picture();
  EXPECT_GT(std::count_if(pixels.begin(), pixels.end(), [](uint32_t p) { return p >> 24 > (p >> 16 & 255) + 60; }), 50);
}

TEST_F(LookTest, WhoWalksInUnderARoofSeesWhatIsThere) {
  show(R"({"ground": ["."], "scenery": [["pavilion", 30, 30, 4, 4]]})");
  camera.fieldOfView = 12;
  Someone &guest = SceneObject::create("guest").add<Someone>(), &me = SceneObject::create("me").add<Someone>();
  guest.object().setPosition({47, 0, 47});
  me.size = 0, me.sought = true;
  me.object().setPosition({40, 0, 48});
  EXPECT_EQ(reds(), 0);
  me.object().setPosition({48, 0, 49});
  EXPECT_GT(reds(), 50);
}

TEST_F(LookTest, AWallTurnsClearForWhoStandsRightBehindItOnly) {
  show(R"({"ground": ["."], "scenery": [["wall", 28, 31, 8, 1]]})");
  camera.fieldOfView = 12;
  const auto whole = picture();
  Someone& someone = SceneObject::create("someone").add<Someone>();
  someone.size = 0, someone.sought = true;
  const auto changes = [&](Vec3 place) {
    someone.object().setPosition(place);
    for (int i = 0; i < 10; ++i) Engine::frame(0.2);
    return picture() != whole;
  };
  EXPECT_TRUE(changes({50, 0, 48.5f}));
  EXPECT_FALSE(changes({50, 0, 50.75f})) << "he stands free";
}

TEST_F(LookTest, TheWindBendsTreesAndNoStones) {
  look({1, 0, 1}, 45, 40);
  const auto moves = [this](const char* ground) {
    show(ground);
    const auto before = picture();
    constexpr double quarter = 0.65;  // of its way there and back
    bool moved = false;
    for (int i = 0; i < 2; ++i) {
      for (int k = 0; k < 13; ++k) Engine::frame(quarter / 13);
      moved |= picturePixels(*Engine::painter()->frame()) != before;
    }
    return moved;
  };
  EXPECT_FALSE(moves(R"({"ground": [".o"]})"));
  EXPECT_TRUE(moves(R"({"ground": [".P"]})"));
}

TEST_F(LookTest, LanternsLightTheGroundAroundThem) {
  GameMain::MyPosition = 10u << 16 | 10;
  std::string rows = "\"...................\"";
  for (int y = 1; y < 20; ++y) rows += y == 11 ? ",\"..........i........\"" : ",\"...................\"";
  MapObject& map = SceneObject::create("map").add<MapObject>();
  map.lay(MapPlan::read(R"({"light": "#505070", "ground": [)" + rows + "]}"));
  look(GameMain::CelltoWorld({10, 10}), 45, 50);
  const auto brightness = [this] {
    long sum = 0;
    for (const uint32_t pixel : picture()) sum += pixel >> 24;
    return sum;
  };
  const long lit = brightness();
  map.object().child("Light")->hide();
  EXPECT_GT(lit, brightness());
}

TEST(SampleMaps, HaveTheirHousesOnFirmGround) {
  for (const auto& file : std::filesystem::directory_iterator(Folders::project() + "/sandbox/content/maps")) {
    SCOPED_TRACE(file.path().filename());
    const auto plan = MapPlan::read(Files::read(file.path()).value());
    EXPECT_GE(plan->size, 128);
    EXPECT_FALSE(plan->things.empty());
    for (const MapThing& thing : plan->things) {
      EXPECT_LE(std::max(thing.x + thing.width, thing.y + thing.height), plan->size);
      EXPECT_FALSE(thing.kind >= MapThing::House && plan->at(thing.x, thing.y) == Surface::Water)
          << thing.x << ", " << thing.y;
    }
  }
}
}  // namespace
