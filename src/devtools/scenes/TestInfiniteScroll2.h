#pragma once
#include "engine/ui/Pointer.h"
#include "engine/ui/View.h"

// A grid that slides on when it is let go and comes to rest on a whole line. A few cells show all numbers.
class TestInfiniteScroll2 : public Component, public PointerTarget {
 public:
  bool AutoFixing = true;  // else it stops where it is
  int TestDataCount = 100;
  void Init(int _iLine);  // begins anew there
  int CurrentLine() const { return line_; }
  int MaxLine() const;
  bool rests() const { return state == SCROLL_STATE::SCROLL_STOP; }

  void onAttached() override;
  void onFrame() override;
  void onFixedStep() override;
  bool onBeginDrag(PointerEvent&) override;
  bool onDrag(PointerEvent& event) override;
  bool onEndDrag(PointerEvent&) override;

 private:
  enum class SCROLL_STATE { SCROLL_STOP, SCROLL_DRAG, SCROLL_SLIDE, SCROLL_CORRECTION };
  void MoveContent();
  void CheckStop();
  void place();  // the cells, by how far it has scrolled
  SCROLL_STATE state{};
  std::vector<Ref<Control>> ItemList;
  int line_ = 0;            // the one at the top
  float y_ = 0, Speed = 0;  // units; in a frame
  bool moved_ = false;      // since the last one
  float CorrectionTime = 0, CorrectionStartPos = 0, CorrectionEndPos = 0;
};

class GridOptions : public View {
 public:
  WIDGETS(Input_Count, Input_Line, Text_AutoFixing)
  CLICKS(ClickAutoFixing, ClickInit)
  Ref<TestInfiniteScroll2> grid;
  void ClickAutoFixing();
  void ClickInit();  // with so many numbers, from this line on
};
