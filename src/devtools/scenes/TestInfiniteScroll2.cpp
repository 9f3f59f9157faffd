#include "devtools/scenes/TestInfiniteScroll2.h"

#include "devtools/Tools.h"
#include "devtools/scenes/Stage.h"
#include "engine/base/Clock.h"

TOOL("Tool_Grid", "격자 목록", Engine) {
  SceneObject& canvas = devtools::stage(devtools::meadow);
  SceneObject& grid = SceneObject::create("TestInfiniteScroll2", &canvas);
  grid.setSize({620, 420});
  devtools::panel<GridOptions>(canvas).grid = grid.add<TestInfiniteScroll2>();
}

void GridOptions::ClickAutoFixing() {
  grid->AutoFixing = !grid->AutoFixing;
  Text_AutoFixing = grid->AutoFixing ? "줄에 맞춤" : "그대로 멈춤";
}
void GridOptions::ClickInit() {
  if (const auto count = devtools::written<int>(Input_Count)) grid->TestDataCount = std::max(*count, 0);
  grid->Init(devtools::written<int>(Input_Line).value_or(1) - 1);
}

namespace {
constexpr int NumberOfRows = 4, NumberOfCols = 3;
constexpr float Padding = 8, ItemWidth = 200, ItemHeight = 97, ItemSize = ItemHeight + Padding;
}  // namespace

int TestInfiniteScroll2::MaxLine() const {
  return std::max((TestDataCount + NumberOfCols - 1) / NumberOfCols - NumberOfRows - 1, 0);
}

void TestInfiniteScroll2::onAttached() {
  Control& window = object().need<Control>();
  window.touchable = window.clips = true;
  window.look = "card";
  for (int i = 0; i < NumberOfCols * (NumberOfRows + 1); ++i) {
    SceneObject& cell = SceneObject::create("TestItem", &object());
    cell.placement = {{0, 1}, {0, 1}, {0, 1}, {}, {ItemWidth, ItemHeight}};
    Control& item = cell.add<Control>();
    item.look = "row";
    item.style = {.size = 32, .align = Align::Center};
    ItemList.push_back(item);
  }
  place();
}
void TestInfiniteScroll2::Init(int _iLine) {
  state = SCROLL_STATE::SCROLL_STOP;
  Speed = 0;
  y_ = float(std::clamp(_iLine, 0, MaxLine() + 1)) * ItemSize;
  place();
}
void TestInfiniteScroll2::place() {
  line_ = std::clamp(int(y_ / ItemSize), 0, MaxLine());
  for (int i = 0; i < int(ItemList.size()); ++i) {
    const int number = line_ * NumberOfCols + i, row = number / NumberOfCols;
    SceneObject& cell = ItemList[size_t(i)]->object();
    cell.setActive(number < TestDataCount);
    cell.placement.position = {float(number % NumberOfCols) * (ItemWidth + Padding), y_ - float(row) * ItemSize};
    ItemList[size_t(i)]->text = std::to_string(number + 1);
  }
}

bool TestInfiniteScroll2::onBeginDrag(PointerEvent&) {
  if (MaxLine() > 0) state = SCROLL_STATE::SCROLL_DRAG;
  return true;
}
bool TestInfiniteScroll2::onDrag(PointerEvent& event) {
  if (state != SCROLL_STATE::SCROLL_DRAG) return true;
  Speed = std::clamp(event.delta.y / Canvas::above(object())->pixelsPerUnit(), -ItemSize, ItemSize);
  moved_ = true;
  MoveContent();
  return true;
}
bool TestInfiniteScroll2::onEndDrag(PointerEvent&) {
  if (state == SCROLL_STATE::SCROLL_DRAG) state = SCROLL_STATE::SCROLL_SLIDE;
  return true;
}

void TestInfiniteScroll2::MoveContent() {
  const float first = -0.49f * ItemSize, last = (float(MaxLine()) + 1.49f) * ItemSize;
  y_ += Speed;
  if (y_ >= last) Log::log("마지막줄");
  if (y_ <= first || y_ >= last) Speed = 0;
  y_ = std::clamp(y_, first, last);
  place();
}
void TestInfiniteScroll2::CheckStop() {
  if (std::abs(Speed) >= (AutoFixing ? 1 : 0.1f)) return;
  const float top = float(line_) * ItemSize;
  CorrectionTime = 0;
  CorrectionStartPos = y_;
  CorrectionEndPos = y_ < top + ItemSize / 2 ? top : top + ItemSize;
  const bool beyond = y_ < 0 || y_ > float(MaxLine() + 1) * ItemSize;
  state = AutoFixing || beyond ? SCROLL_STATE::SCROLL_CORRECTION : SCROLL_STATE::SCROLL_STOP;
}
void TestInfiniteScroll2::onFrame() {
  if (state == SCROLL_STATE::SCROLL_DRAG && !std::exchange(moved_, false))
    Speed = 0;  // a finger that rests throws none
  if (state == SCROLL_STATE::SCROLL_SLIDE) {
    MoveContent();
    CheckStop();
  } else if (state == SCROLL_STATE::SCROLL_CORRECTION) {
    CorrectionTime += Clock::frameTime() * 2.5f;
    y_ = lerp(CorrectionStartPos, CorrectionEndPos, clamp01(CorrectionTime));
    if (CorrectionTime >= 1) state = SCROLL_STATE::SCROLL_STOP;
    place();
  }
}
void TestInfiniteScroll2::onFixedStep() {
  if (state == SCROLL_STATE::SCROLL_SLIDE) Speed *= 0.95f;
}
