#include "SomeMaps.h"
#include "core/Dungeons.h"
#include "core/FieldHooks.h"
#include "core/Hub.h"
#include "core/MainProcess.h"
#include "core/PlayerState.h"
#include "net/NetworkMain.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "support/Client.h"
#include "ui/hud/HudPanel.h"
#include "world/auto/AutoPlay.h"

namespace {
int ticks;
std::string done;

class MainProcessTest : public Client {
 protected:
  void SetUp() override {
    ticks = 0;
    done.clear();
    DataHolder::Instance().AssetBundle_MapInfo =
        maps({{"MapInfo_0001", R"("InnerMapInfo": [{"bVillage": 1}, {"bVillage": 0}])"}});
    GameMain::MyMapIndex = 1;
  }
  void TearDown() override { DataHolder::Instance().AssetBundle_MapInfo = nullptr; }
  void mapLoaded() {
    flow::startMapLoadEnd();
    frames(3);
  }

  Attach<void()> tick{field::CheckRemeveApplyBuff, [] { ++ticks; }};
  Attach<void(bool)> control{field::enablePlayerControl, [](bool) { done += "control, "; }};
};

TEST_F(MainProcessTest, ConnectingEndsWhenTheCharacterStands) {
  const RoutineHandle connecting = Routines::start(SceneObject::create("login"), GameMain::MainProcess());
  frames(5);
  NetworkMain::currentOrder = ProcessOrder::mapLoad;
  frames(5);
  EXPECT_TRUE(connecting.running());
  NetworkMain::currentOrder = ProcessOrder::regen;
  frames(4);
  EXPECT_FALSE(connecting.running());
}

TEST_F(MainProcessTest, OneLoopRunsHoweverManyMapsWereLoaded) {
  mapLoaded();
  const Ref<SceneObject> mainScreen = BaseScreenUI::screen;
  mapLoaded();
  EXPECT_EQ(BaseScreenUI::screen, mainScreen);
  EXPECT_EQ(done, "control, control, ");
  EXPECT_EQ(GameMain::ZonePlayTime, 2);
  ticks = 0;
  advance(5.3);
  EXPECT_EQ(ticks, 10);
  GameMain::bGameLoop = false;
  advance(1);
  EXPECT_FALSE(GameMain::_ZonPlayCo.running());
  EXPECT_EQ(GameMain::ZonePlayTime, 1);
}

TEST_F(MainProcessTest, HuntingGoesOnOutsideOfVillages) {
  for (auto [innerMap, goesOn] : {std::pair{0, false}, {1, true}, {9, false}}) {
    AutoPlay::autoPlaytoggle = false;
    GameMain::_bDungeonOutAutoPlay = true;
    GameMain::MyMapNum = innerMap;
    mapLoaded();
    EXPECT_EQ(AutoPlay::autoPlaytoggle, goesOn) << innerMap;
    EXPECT_FALSE(GameMain::_bDungeonOutAutoPlay);
  }
}
}  // namespace
