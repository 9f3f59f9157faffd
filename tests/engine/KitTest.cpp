#include <gtest/gtest.h>

#include <filesystem>

#include "engine/Engine.h"
#include "engine/TempFolder.h"
#include "engine/services/Folders.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Looks.h"
#include "engine/ui/Widget.h"

// Pieces that layouts share.
class KitTest : public testing::Test {
 protected:
  KitTest() { Engine::start(nullptr); }
  SceneObject& show(const std::string& kit, const std::string& layout) {
    folder_.write("Kit.json", kit);
    folder_.write("Screen.json", layout);
    Layouts::setFolder(folder_ / "");
    SceneObject& screen = SceneObject::create("Screen", &Canvas::create("Canvas", 0).object());
    EXPECT_TRUE(Layouts::build("Screen", screen));
    return screen;
  }
  ~KitTest() override {
    Engine::stop();
    Layouts::setFolder(Folders::project() + "/assets/layouts");
  }

 private:
  TempFolder folder_;
};

TEST_F(KitTest, APieceHandsItsUsersWordsToItsParts) {
  SceneObject& screen = show(R"({
    "pane": {"wide": 700, "children": [{"name": "Window", "at": [0, 0, "{wide}", 90], "children": "{children}"}]},
    "side": {"use": "pane", "children": [{"name": "Head", "text": "{title}"},
                                         {"name": "Body", "children": "{children}"}]}})",
                             R"({"use": "side", "title": "가방", "wide": 500, "children": [{"name": "Text_Count"}]})");
  EXPECT_EQ(screen.child("Window")->width(), 500);
  EXPECT_EQ(screen.descendant("Head")->control->text, "가방");
  EXPECT_EQ(screen.descendant("Text_Count")->parent()->name, "Body");
  EXPECT_FALSE(screen.control);  // the title is its head's, not its own
}

TEST_F(KitTest, AMistypedWordIsNamedInTheLog) {
  Log::forget();
  show(
      R"({"tab": {"kind": "button", "children": [{"name": "Dot", "if": "badge"}]}})",
      R"({"children": [{"use": "tab", "name": "Tab", "badge": 1}, {"name": "Text", "colour": "gold", "align": "centre"}]})");
  EXPECT_TRUE(Log::has("colour"));
  EXPECT_TRUE(Log::has("centre"));
  EXPECT_EQ(Log::recent().size(), 2u);
}

TEST(Layouts, AllOfThemSpeakOnlyWordsThatAreKnown) {
  Log::forget();
  const std::string folder = Folders::project() + "/assets/layouts";
  Layouts::setFolder(folder);
  for (const auto& file : std::filesystem::directory_iterator(folder)) Layouts::has(file.path().stem().string());
  for (const auto& line : Log::recent()) ADD_FAILURE() << line.text;
}

TEST_F(KitTest, WhatRepeatsIsNumberedDownToItsParts) {
  SceneObject& screen = show(R"({"tab": {"kind": "button", "children": [{"name": "{mark}{i}"}]}})",
                             R"({"children": [{"use": "tab", "name": "Text_Tab", "mark": "Image_Chosen",
                               "click": "ClickTab:{i}", "at": [0, 0, 90, 50], "step": [100, 0], "repeat": ["전체", "장비"]}]})");
  SceneObject& second = *screen.child("Text_Tab1");
  EXPECT_EQ(second.control->text, "장비");
  EXPECT_EQ(second.control->clicks.fixed.at(0).operation, "ClickTab:1");
  EXPECT_EQ(second.placement.position, Vec2(100, 0));
  EXPECT_TRUE(second.child("Image_Chosen1"));
}

TEST_F(KitTest, WhatRepeatsInsideAPieceSpeaksForItself) {
  SceneObject& screen = show(R"({"option": {"children": [{"name": "Caption", "text": "{text}"},
      {"kind": "button", "name": "{id}", "click": "{click}:{i}", "repeat": "{values}",
       "children": [{"name": "Label{i}", "text": "{text}"}]}]}})",
                             R"({"children": [{"use": "option", "name": "Row", "text": "거리", "id": "Button_Range",
                               "click": "ClickRange", "values": ["5m", "10m", "20m"], "repeat": 2}]})");
  SceneObject& row = *screen.child("Row1");
  EXPECT_EQ(row.child("Caption")->control->text, "거리");
  EXPECT_EQ(row.child("Button_Range2")->control->clicks.fixed.at(0).operation, "ClickRange:2");
  EXPECT_EQ(row.descendant("Label2")->control->text, "20m");
  EXPECT_EQ(row.child("Button_Range2")->control->text, "");  // its label shows it
}

TEST_F(KitTest, CopiesMayStandInAnotherOrderThanTheirNumbers) {
  SceneObject& screen = show("{}", R"({"children": [{"name": "Button_Pace", "kind": "button", "click": "ClickPace:{i}",
                               "repeat": [{"i": 1, "text": "끔"}, {"i": 0, "text": "켬"}]}]})");
  SceneObject& first = *screen.children().at(0);
  EXPECT_EQ(first.name, "Button_Pace1");
  EXPECT_EQ(first.control->text, "끔");
  EXPECT_EQ(first.control->clicks.fixed.at(0).operation, "ClickPace:1");
}

TEST_F(KitTest, APartThatNeedsAFieldIsThereOnlyWithIt) {
  SceneObject& screen =
      show(R"({"tab": {"kind": "button", "children": [{"if": "id", "name": "{id}", "text": "{text}"}]}})",
           R"({"pieces": {"pair": {"children": [{"use": "tab", "name": "{one}", "text": "하나"},
                                                                 {"use": "tab", "name": "{two}", "id": "Label", "text": "둘"}]}},
                               "children": [{"use": "pair", "one": "A", "two": "B"}]})");
  EXPECT_EQ(screen.descendant("A")->control->text, "하나");
  EXPECT_TRUE(screen.descendant("A")->children().empty());
  EXPECT_EQ(screen.descendant("B")->control->text, "");
  EXPECT_EQ(screen.descendant("Label")->control->text, "둘");
}

TEST_F(KitTest, AButtonKeepsItsLookWhetherItCanBeUsedOrNot) {
  Looks::defineState("Button_Grey", false);
  Looks::defineState("Button_Red", true);
  SceneObject& screen = show("{}", R"({"children": [{"name": "Buy", "kind": "button", "look": "card"}]})");
  Widget buy(*screen.child("Buy")->control);
  const struct {
    const char* sprite;
    bool dimmed;
  } cases[] = {{"Button_Grey", true}, {"Button_Red", false}};
  for (auto& c : cases) {
    buy.sprite(c.sprite);
    EXPECT_EQ(buy.control().dimmed, c.dimmed);
    EXPECT_EQ(buy.control().look, "card");
    EXPECT_EQ(buy.spriteName(), "");
  }
}

TEST_F(KitTest, ColoursAndLooksGoByTheNamesOfTheKit) {
  SceneObject& screen =
      show(R"({"colors": {"gold": "#FF8000"}, "looks": {"coin": {"inside": "gold"}, "Money": "coin"}})",
           R"({"children": [{"name": "Text", "text": "1", "color": "gold"}]})");
  EXPECT_EQ(screen.child("Text")->control->style.color, Looks::find("Money")->inside);
}

TEST_F(KitTest, AViewStandsWhereItsUserPutsIt) {
  SceneObject& screen = show("{}", R"({"at": [0, 0, 120, 120], "children": []})");
  EXPECT_EQ(screen.width(), 120);
  screen.setSize({64, 64});
  Layouts::build("Screen", screen);
  EXPECT_EQ(screen.width(), 64);
}
