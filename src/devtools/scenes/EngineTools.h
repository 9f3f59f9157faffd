#pragma once
#include "devtools/scenes/Stage.h"
#include "devtools/scenes/ToolCamera.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/View.h"
#include "ui/Helpers.h"
#include "ui/framework/ListItem.h"

namespace devtools {
class GroundMarks;
}

// What the game relies on, one thing at a time: tiles under the mouse, keys, presses, rectangles, records, cool-downs.
class EngineTests : public View, public PointerTarget {
 public:
  WIDGETS(Text_Tile, Image_Cool)
  CLICKS(TestCool, TestCamera, TileTest, LogRectangle, FindKorean, ChangeFont)
  void TestCool();
  void TestCamera();    // the camera's layers, none and all in turn
  void TileTest();      // writes a record and reads it back
  void LogRectangle();  // where this panel lies
  void FindKorean();    // texts in the code that are never translated
  void ChangeFont();    // of this panel
  void onBuilt() override;
  void onFrame() override;
  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;

 private:
  Routine CoolTime(float fRemain, float fCool);
  RoutineHandle cooling_;
  Ref<SceneObject> player_, trigger_;  // the arrows move the first; the log tells when it comes into the second
  Ref<devtools::GroundMarks> tileIndicator;
  Cell tile_;
  bool inside_ = false;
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
