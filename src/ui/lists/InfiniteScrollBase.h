#pragma once
#include "ui/lists/RecyclingList.h"

class InfiniteScrollBar;

// The grid of pickers: shows empty slots up to a least number, and can come to rest on whole lines. A picker derives
// from it:
//   ItemCount = …;  ComputeDataCount();  SetLine(1);   // later SetData() to fill the slots anew
class InfiniteScrollBase : public RecyclingList {
 public:
  explicit InfiniteScrollBase(bool horizontal = false) : RecyclingList(horizontal, ColCount) {}
  int ColCount = 1;  // items a line
  int ItemCount = 0, MinItemCount = 0;
  int ElementCount = 0;  // real entries
  bool AutoFixing = false;
  Ref<InfiniteScrollBar> ScrollBar;

  int RowCount();  // lines that fill the view; MinItemCount = ColCount * RowCount() leaves no gap
  virtual void ComputeDataCount();
  void SetLine(int line);  // the first one in sight, from 1
  void SetData() { refill(false); }
  void Resize();                  // after the screen has changed
  void SetScrollPos(float part);  // 0 to 1
  void Controll(bool bControll);  // another moves it: it doesn't come to rest on a line by itself
  float ScrollPos() const;

  // `element` -1: an empty slot.
  virtual void SetItemData(ListItem& item, int element, bool visible) { item.setActive(visible); }
  virtual void CurrentSelectItem(ListItem& item, bool selected) {}  // false first, for each slot that is filled anew

  void onAttached() override;
  void onFrame() override;

 private:
  float lastOffset_ = 0;
  bool controlled_ = false;
};

// Shows where in the grid the player is, and moves it.
class InfiniteScrollBar : public Component, public PointerTarget {
 public:
  enum class STATE {
    NONE,
    AUTO_HIDE,
    MOVE_DRAW
  };  // always there; hidden when all fits; there only while the grid moves
  STATE ScrollbarType = STATE::AUTO_HIDE;
  float EndTime = 0.1f;  // seconds that it stays after the last movement
  Ref<InfiniteScrollBase> Scroll;
  void follow();
  void onAttached() override;
  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override { return true; }
  bool onDrag(PointerEvent&) override;

 private:
  void moveTo(Vec2 pointer);
  Ref<SceneObject> handle_;
};
