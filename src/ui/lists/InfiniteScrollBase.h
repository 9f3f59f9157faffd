#pragma once
#include "ui/lists/RecyclingList.h"

class InfiniteScrollBar;

// The grid of pickers: shows empty slots up to a least number, and can come to rest on whole lines. A picker derives
// from it:
//   ItemCount = …;  ComputeDataCount();  SetLine(1);   // later SetData() to fill the slots anew
class InfiniteScrollBase : public RecyclingList {
 public:
  // How the slots fit the view: each as wide as there is room, the same with its height, or wholly scaled.
  enum class ITEM_SIZE_STATE { CUSTOM_SIZE, FIXED_SIZE, RATIO_SIZE, SCALING_SIZE };

  explicit InfiniteScrollBase(bool horizontal = false) : RecyclingList(horizontal, ColCount) {}
  ITEM_SIZE_STATE ItemSizeState = ITEM_SIZE_STATE::FIXED_SIZE;
  float BoxPadding = 10;         // around all slots; fSpacing between them
  float CorrectionTime = 0.35f;  // seconds to the nearest line
  int ColCount = 1;              // items a line
  int ItemCount = 0, MinItemCount = 0;
  int ElementCount = 0;     // real entries
  bool AutoFixing = false;  // comes to rest on whole lines
  Ref<InfiniteScrollBar> ScrollBar;

  int RowCount();  // lines that fill the view; MinItemCount = ColCount * RowCount() leaves no gap
  virtual void ComputeDataCount();
  void SetLine(int line);  // the first one in sight, from 1
  void SetData() { refill(false); }
  void Resize();                  // after the screen has changed
  void SetScrollPos(float part);  // 0 to 1
  void Controll(bool bControll);  // another moves it: it doesn't come to rest on a line by itself
  float ScrollPos() const;

  // `element` -1: an empty slot, or, not visible, none.
  virtual void SetItemData(ListItem& item, int element, bool visible) { item.setActive(visible); }
  virtual void CurrentSelectItem(ListItem& item, bool selected) {}  // false first, for each slot that is filled anew

  void onAttached() override;
  void onFrame() override;

 protected:
  Margins margins() const override { return {BoxPadding, BoxPadding, BoxPadding}; }
  void fit(SceneObject& slot) override;
  void emptied(ListItem& slot) override { SetItemData(slot, -1, false); }

 private:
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
  float EndTime = 0.1f;  // seconds in which the handle follows the grid
  float Position = 0;    // of the handle, 0 to 1
  Ref<InfiniteScrollBase> Scroll;
  void SetScrollbar();
  void SetPosition(float position);
  void onFrame() override;
  void onAttached() override;
  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override { return true; }
  bool onDrag(PointerEvent&) override;

 private:
  void ComputePos(Vec2 pointer);
  void place();
  Ref<SceneObject> handle_;
  float part_ = 1;  // of the grid that is in sight
  float StartPos = 0, EndPos = 0, LerpTime = 0;
  bool bLerp = false, bDrag = false;
};
