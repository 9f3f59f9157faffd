#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/TempFolder.h"
#include "engine/services/Folders.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Looks.h"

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
