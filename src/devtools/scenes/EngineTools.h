#pragma once
#include "devtools/scenes/Stage.h"
#include "devtools/scenes/ToolCamera.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/View.h"
#include "ui/Helpers.h"
#include "ui/framework/ListItem.h"

// What the game relies on, one thing at a time: tiles under the mouse, keys, presses, rectangles, records, cool-downs.
class EngineTests : public View, public PointerTarget {
 public:
  WIDGETS(Text_Tile, Image_Cool)
  CLICKS(TestCool, TestCamera, TileTest, LogRectangle, FindKorean, ChangeFont)
  void TestCool();
  void TestCamera();    // the camera's layers, none and all in turn
  void TileTest();      // writes a record and reads it back
  void LogRectangle();  // of this panel
  void FindKorean();    // texts in the code that are never translated
  void ChangeFont();    // of this panel
  void onBuilt() override;
  void onFrame() override;
  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;

 private:
  Routine CoolTime(float fRemain, float fCool);
  RoutineHandle cooling_;
  Ref<SceneObject> player_;  // the arrows move it
};

// The game's lists: rows of one column, and a grid.
struct ListItem_Test : ListItem {
  WIDGETS(Text_Rank)
  Vec2 ownSize() const override { return {0, 72}; }
};
class InfinitScrollTest : public View {
 public:
  Rows<ListItem_Test> List_Rank{this, "List_Rank"};
  Rows<ListItem_Test> List_Grid{this, "List_Grid", {.perLine = 3, .row = {150, 72}}};
  void onBuilt() override;
};

// The player's pictures on their way to a page, and a survey.
class Test : public View {
 public:
  CLICKS(OnClickButton, TakeScreenshotAndSave, PickImage, PickVideo, PickImageOrVideo, PickImages, ClickSurvey)
  void OnClickButton() { Log::log("Button Click!"); }
  void TakeScreenshotAndSave();
  void PickImage() { start(pick("image/*")); }
  void PickVideo() { start(pick("video/*")); }
  void PickImageOrVideo() { start(pick("*/*")); }
  void PickImages();  // for the page that lies on top
  void ClickSurvey();

 private:
  Routine pick(std::string type);
  void play(const std::string& film);  // over everything, until it ends or is tapped
};
