#pragma once
#include "engine/ui/Pointer.h"
#include "engine/ui/Taps.h"
#include "ui/hud/HudPanel.h"

// One place for an item or a skill: a tap uses it, a swipe down lets it be used by itself.
class QuickSlotBtn : public View {
 public:
  WIDGETS(Body, Text_Order, Image_GradeBg, ItemIcon, Image_Empty, Image_Eff, Image_Auto_Possible, Image_Auto_OnBar,
          Image_OwnCool, _Text_Time, _Text_RemainTime, Text_Count, Image_Equip, Image_Lock, Image_NotWearable)
  CLICKS(ClickSlot)
  int SlotNum = 0;

  void draw();       // what the slot holds now
  void showTimes();  // until it can be used again, and until it is gone; whether it can be used here at all
  void ClickSlot();
  void AutoOn();  // these two ask the server
  void AutoOff();
  Vec2 ownSize() const override { return {100, 100}; }

 private:
  float wholeCool_ = 0;
};

// --- swipes
void slideIn(SceneObject& page, bool ahead);                 // a sideways one has turned to it
bool turnSet(const PointerEvent& swipe, int set, int kind);  // a sideways one asks for the next set of skills
bool swipeSlot(const PointerEvent& swipe);  // up or down: what lies there is used by itself no longer, or from now on

// A row of four slots, and as many pages of them as there are. Sideways swipes turn the pages.
class QuickSlotRow : public HudPanel, public PointerTarget {
 public:
  static constexpr int columns = 4, pages = 5;
  QuickSlotRow(const char* slots, int first, int itsPages = pages);
  Children<QuickSlotBtn> Slots;
  Widgets Dot;

  void onBuilt() override { go(0); }
  void go(int page);
  int page() const { return page_; }
  void OnItemsChanged() override;
  void onFrame() override;
  bool onBeginDrag(PointerEvent& event) override { return Taps::isSwipe(event); }
  bool onEndDrag(PointerEvent& event) override;

  // --- for layouts that have a button for it
  CLICKS(AllBuffAutoStop, Remove_SameType_AnotherSkill)
  void AllBuffAutoStop(int type);                // no item of this kind that replaces others is used by itself
  void Remove_SameType_AnotherSkill(int skill);  // no other skill

 private:
  const int first_;
  int page_ = 0;
};
class QuickSlotRow_Left : public QuickSlotRow {
 public:
  QuickSlotRow_Left() : QuickSlotRow("Slot", 0) {}
};
class QuickSlotRow_Right : public QuickSlotRow {
 public:
  QuickSlotRow_Right() : QuickSlotRow("Skill", columns * pages) {}
};
// Both rows in one, for windows that cover the main screen's.
class QuickSlotRow_All : public QuickSlotRow {
 public:
  QuickSlotRow_All() : QuickSlotRow("Slot", 0, 2 * pages) {}
};

namespace BaseScreenUI {
// False: it can't be used now. By itself it waits for the next blow, and says nothing.
bool castFromSlot(int skill, bool byHand = true);
}  // namespace BaseScreenUI
