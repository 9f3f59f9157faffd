#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/View.h"

namespace {
struct FriendRow : View {
  WIDGETS(Text_Name)
};
struct FriendScreen : View {
  WIDGETS(Text_Count, Image_Icon, Slider_Amount, Input_Name)
  CLICKS(ClickAdd) CLICKS_EACH(3, ClickTab)
  Children<FriendRow> rows{this, "FriendRow", 2};
  int added = 0, tab = -1;
  void ClickAdd() { ++added; }
  void ClickTab(int index) { tab = index; }
};

struct ViewTest : testing::Test {
  ViewTest() {
    Clock::useVirtual({});
    Clock::restart();
    Engine::start(nullptr);
    Screen::resize(1920, 1080);
  }
  ~ViewTest() override { Engine::stop(); }
  static void tap(const SceneObject& object) {
    const Vec2 at = object.screenRect().center();
    Pointer::down(0, at);
    Pointer::up(0, at);
  }
  Canvas& canvas = Canvas::create("Canvas", 0);
  SceneObject& root = SceneObject::create("Screen", &canvas.object());
};

TEST_F(ViewTest, WithoutALayoutEveryOperationHasAButton) {
  FriendScreen& screen = root.add<FriendScreen>();
  tap(*root.child("ClickAdd"));
  tap(*root.child("ClickTab:2"));
  EXPECT_EQ(screen.added, 1);
  EXPECT_EQ(screen.tab, 2);
  screen.rows[1].Text_Name = "청룡";
  screen.Text_Count = screen.rows[1].Text_Name;
  screen.rows[1].Text_Name = 7;
  EXPECT_EQ(screen.Text_Count.text(), "청룡");
}

TEST_F(ViewTest, ALayoutPlacesWidgetsAndBindsOperationsAndWhatItLacksIsHidden) {
  Layouts::buildFrom(R"({"children": [
    {"name": "Text_Count", "kind": "text", "anchor": "top right", "at": [10, 20, 100, 40], "text": "0"},
    {"name": "Tab", "kind": "button", "anchor": "bottom left", "at": [0, 0, 50, 50], "click": "ClickTab:1", "repeat": 2, "step": [60, 0]}]})",
                     root);
  root.setSize({800, 600});
  FriendScreen& screen = root.add<FriendScreen>();
  EXPECT_TRUE(screen.Text_Count.inLayout());
  EXPECT_FALSE(screen.Image_Icon.inLayout());
  EXPECT_FALSE(screen.Image_Icon.shown());
  const Rect count = screen.Text_Count.object().screenRect(), all = root.screenRect();
  EXPECT_FLOAT_EQ(count.x + count.width, all.x + all.width - 10);
  EXPECT_FLOAT_EQ(count.y + count.height, all.y + all.height - 20);
  tap(*root.child("Tab1"));
  EXPECT_EQ(screen.tab, 1);
}

TEST_F(ViewTest, AValueTellsOnlyOfAChangeAndNeverLeavesItsRange) {
  FriendScreen& screen = root.add<FriendScreen>();
  std::vector<float> told;
  screen.Slider_Amount.range(1, 10, true);
  screen.Slider_Amount.onChange([&](float v) { told.push_back(v); });
  screen.Slider_Amount.value(4.4f);
  screen.Slider_Amount.value(4);
  screen.Slider_Amount.setQuietly(6.0f);
  screen.Slider_Amount.value(99);
  screen.Slider_Amount.value(0.0f / 0.0f);
  EXPECT_EQ(told, (std::vector<float>{4, 10, 1}));
}

TEST_F(ViewTest, AFingerOnAListScrollsItAndPressesNothing) {
  root.setSize({400, 400});
  ScrollView& list = root.add<ScrollView>();
  list.setContentSize({0, 2000});
  SceneObject& button = SceneObject::create("row", &list.content());
  button.placement = {{0, 1}, {1, 1}, {0.5f, 1}, {}, {0, 100}};
  int clicked = 0, heard = 0;
  Widget(button.add<Control>()).onClick([&] { ++clicked; });
  list.scrolled.push_back([&](Vec2) { ++heard; });
  Engine::frame(0.02);
  heard = 0;
  const Vec2 at = button.screenRect().center();
  Pointer::down(0, at);
  for (int i = 1; i <= 10; ++i) Pointer::move(0, at + Vec2{0, 10.0f * i});
  Engine::frame(0.02);
  EXPECT_EQ(heard, 1);
  Pointer::up(0, at + Vec2{0, 100});
  EXPECT_NEAR(list.offset().y, 100, 12);  // a finger's first steps may still be a tap
  EXPECT_EQ(clicked, 0);
  for (int i = 0; i < 200; ++i) Engine::frame(0.02);
  EXPECT_GT(list.offset().y, 110);  // it ran on
  list.setNormalizedPosition({0, 0});
  EXPECT_NEAR(list.offset().y, 1600, 0.1f);
}

TEST_F(ViewTest, ACoverTakesTheTapsFromWhatLiesBelow) {
  FriendScreen& screen = root.add<FriendScreen>();
  SceneObject& cover = SceneObject::create("cover", &canvas.object());
  cover.stretch();
  cover.add<Control>().touchable = true;
  tap(*root.child("ClickAdd"));
  EXPECT_EQ(screen.added, 0);
  cover.hide();
  tap(*root.child("ClickAdd"));
  EXPECT_EQ(screen.added, 1);
}
}  // namespace
