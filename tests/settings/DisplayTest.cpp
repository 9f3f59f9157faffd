#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "engine/services/Preferences.h"
#include "features/settings/Display.h"
#include "features/settings/UICon_Setting.h"
#include "net/packets/Settings.h"
#include "support/Field.h"
#include "support/ScriptedServices.h"
#include "world/look/WorldView.h"
#include "world/models/DisplaySettings.h"

namespace {
// A desktop whose display is a laptop's.
struct Desktop : AskedPainter {
  Desktop() : AskedPainter(1600, 900) {}
  Vec2 display() const override { return whole; }
  Window window() const override { return how; }
  void put(Window window, int width, int height) override { how = window, size = {width, height}; }
  void keepPace(bool keeps) override { pace = keeps; }
  Window how = Window::Framed;
  Vec2 whole{1920, 1080};
  std::pair<int, int> size;
  bool pace = true;
};

struct Display : Field {
  Display() {
    Preferences::clear();
    auto painter = std::make_unique<Desktop>();
    desktop = painter.get();
    Engine::start(std::move(painter));
    enter({10, 10});
    receive(SP_Setting{});
    open<UICon_Setting>();
    click("ClickMainTab", 2, in<UICon_Setting>());
  }
  Desktop* desktop = nullptr;
};

TEST_F(Display, TheWindowTakesTheSizeThatWasChosenAndKeepsIt) {
  EXPECT_EQ(display::sizes().front().text(), "1920 X 1080 ( 16 : 9 )");
  Control& sizes = *control("Res_Dropdown");
  EXPECT_EQ(sizes.options.at(size_t(sizes.value)), "1600 X 900 ( 16 : 9 )");  // as it is
  sizes.setValue(float(sizes.options.size() - 1), true);
  frame();
  EXPECT_EQ(desktop->size, std::pair(1280, 720));
  desktop->size = {};
  display::restore();  // the next start
  EXPECT_EQ(desktop->size, std::pair(1280, 720));
  click("SetScreenMode", 1);
  EXPECT_EQ(desktop->how, Painter::Window::Borderless);
  EXPECT_EQ(text("Text_BlockedDropDown"), "1920 X 1080 ( 16 : 9 )");
  desktop->how = Painter::Window::Framed;
  display::restore();
  EXPECT_EQ(desktop->how, Painter::Window::Borderless);
  EXPECT_FALSE(control("Button_FPS0")->touchable);  // the display sets the pace
  click("OnVsyncButtonClicked", 1);
  EXPECT_FALSE(desktop->pace);
  EXPECT_TRUE(control("Button_FPS0")->touchable);
}

TEST_F(Display, AWindowThatHeHasDrawnSmallerTakesItsSizeAgain) {
  Control& sizes = *control("Res_Dropdown");
  const float before = sizes.value;
  Screen::resize(1000, 600);
  click("ClickMainTab", 0, in<UICon_Setting>());
  click("ClickMainTab", 2, in<UICon_Setting>());
  EXPECT_EQ(sizes.text, "1600 X 900 ( 16 : 9 )");
  sizes.setValue(before, true);
  EXPECT_EQ(desktop->size, std::pair(1600, 900));
}

TEST_F(Display, ASmallOneHasRoomForTheWholeWindow) {
  display::restore();
  EXPECT_EQ(desktop->size, (std::pair<int, int>()));
  desktop->whole = {1366, 768};
  display::restore();
  EXPECT_EQ(desktop->size, std::pair(1228, 691));
  desktop->size = {};
  Services::use<Device>(std::make_unique<ScriptedDevice>());
  display::restore();
  EXPECT_EQ(desktop->size, (std::pair<int, int>())) << "a phone's is as large as its display";
  Services::use<Device>({});
}

TEST_F(Display, OnlyDevelopersLeavePartsOfThePictureOut) {
  EXPECT_FALSE(shows("Button_MainTab4"));
  shown<UICon_Setting>()->ClickMainTab(4);
  receive(SP_Setting{});
  frame();
  tap("Button_TerrainDetail0");
  EXPECT_FALSE(worldParts.grass);
  tap("Button_TerrainDetail1");
  tap("Button_NPCModel0");
  EXPECT_FALSE(isModelDrawn(MODEL_TYPE::NPC));
  tap("Button_NPCModel1");
  EXPECT_TRUE(isModelDrawn(MODEL_TYPE::NPC));
}
}  // namespace
