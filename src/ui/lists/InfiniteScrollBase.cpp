#include "ui/lists/InfiniteScrollBase.h"

#include "engine/base/Clock.h"
#include "engine/ui/Control.h"

void InfiniteScrollBase::onAttached() {
  RecyclingList::onAttached();
  fSpacing = 10;
  ScrollView->keptAfterASecond = 0.077f;  // it loses a twentieth in each fixed step
  ScrollView->give = 0.4f;
  fill = [this](ListItem& item, int slot) {
    const int element = slot < ElementCount ? slot : -1;
    CurrentSelectItem(item, false);
    SetItemData(item, element, true);
    if (element >= 0) CurrentSelectItem(item, true);
  };
  ScrollView->scrolled.push_back([this](Vec2) {
    if (ScrollBar) ScrollBar->SetScrollbar();
  });
}
void InfiniteScrollBase::fit(SceneObject& slot) {
  const bool wide = ScrollView->horizontal;
  const Vec2 size = slot.size(), view = object().size();
  const float own = wide ? size.y : size.x, spare = 2 * BoxPadding + fSpacing * float(ColCount - 1);
  const float room = ((wide ? view.y : view.x) - spare) / float(std::max(ColCount, 1));
  if (room <= 0 || own <= 0) return;
  switch (ItemSizeState) {
    case ITEM_SIZE_STATE::CUSTOM_SIZE: return;
    case ITEM_SIZE_STATE::FIXED_SIZE: return slot.setSize(wide ? Vec2{size.x, room} : Vec2{room, size.y});
    case ITEM_SIZE_STATE::RATIO_SIZE: return slot.setSize(size * (room / own));
    case ITEM_SIZE_STATE::SCALING_SIZE: slot.localScale = Vec3{1, 1, 1} * (room / own); return;
  }
}

int InfiniteScrollBase::RowCount() {
  makeRows();
  const float window = ScrollView->horizontal ? object().width() : object().height();
  return lineLength() > 0 ? int(std::ceil(window / linePitch())) : 0;
}
void InfiniteScrollBase::ComputeDataCount() {
  ElementCount = ItemCount;
  ItemCount = std::max(ItemCount, MinItemCount);
  ScrollView->slowest = AutoFixing ? 60 : 6;
  build(ItemCount, false);
}
void InfiniteScrollBase::SetLine(int line) {
  ScrollView->stop();
  setOffset(linePitch() * float(std::max(line - 1, 0)));
  InfinitScrollOnValueChanged();
  SetData();
}
void InfiniteScrollBase::Resize() {
  for (const Ref<ListItem>& slot : list_ListItem) fit(slot->object());
  fListItemHeight = 0;                                 // measured anew
  if (ItemCount == DataCnt) ItemCount = ElementCount;  // without the empty slots of the former size
  ComputeDataCount();
}
float InfiniteScrollBase::ScrollPos() const {
  const Vec2 at = ScrollView->normalizedPosition();
  return ScrollView->horizontal ? at.x : 1 - at.y;
}
void InfiniteScrollBase::SetScrollPos(float part) {
  ScrollView->stop();
  ScrollView->setNormalizedPosition(ScrollView->horizontal ? Vec2{part, 1} : Vec2{0, 1 - part});
  InfinitScrollOnValueChanged();
}

void InfiniteScrollBase::Controll(bool bControll) {
  controlled_ = bControll;
  if (bControll) ScrollView->stop();
}

void InfiniteScrollBase::onFrame() {
  if (!AutoFixing || controlled_ || fListItemHeight <= 0 || ScrollView->moving() || Pointer::heldCount() > 0) return;
  if (ScrollPos() >= 1) return;  // or the last line would never be seen whole
  const float line = std::round(offset() / linePitch()) * linePitch();
  ScrollView->glideTo(ScrollView->horizontal ? Vec2{line, 0} : Vec2{0, line}, CorrectionTime);
}

void InfiniteScrollBar::onAttached() {
  Control& track = object().need<Control>();
  track.touchable = true;
  if (track.look.empty()) track.look = "bar";
  handle_ = SceneObject::create("Handle", &object());
  handle_->add<Control>().look = "row.selected";
}
void InfiniteScrollBar::SetScrollbar() {
  if (!Scroll) return;
  const ::ScrollView& view = *Scroll->ScrollView;
  const Vec2 all = view.content().size(), window = view.object().size();
  part_ = view.horizontal ? window.x / std::max(all.x, 1.0f) : window.y / std::max(all.y, 1.0f);
  part_ = std::clamp(part_, 0.05f, 1.0f);
  setActive(part_ < 1 || ScrollbarType == STATE::NONE);
  bDrag ? place() : SetPosition(Scroll->ScrollPos());
}
void InfiniteScrollBar::SetPosition(float position) {
  StartPos = Position;
  EndPos = clamp01(position);
  LerpTime = 0;
  bLerp = true;
}
void InfiniteScrollBar::onFrame() {
  if (bLerp) {
    LerpTime += Clock::frameTime();
    bLerp = LerpTime < EndTime;
    Position = bLerp ? lerp(StartPos, EndPos, LerpTime / EndTime) : EndPos;
    place();
  } else if (ScrollbarType == STATE::MOVE_DRAW) {
    hide();
  }
}
void InfiniteScrollBar::place() {
  const float from = Position * (1 - part_);
  handle_->placement = Scroll->ScrollView->horizontal
                           ? Placement{{from, 0}, {from + part_, 1}, {0.5f, 0.5f}, {}, {}}
                           : Placement{{0, 1 - from - part_}, {1, 1 - from}, {0.5f, 0.5f}, {}, {}};
}
void InfiniteScrollBar::ComputePos(Vec2 pointer) {
  const Rect track = object().rect();
  const Vec2 at = object().toLocal(pointer).xy();
  const float place =
      Scroll->ScrollView->horizontal ? (at.x - track.x) / track.width : (track.y + track.height - at.y) / track.height;
  if (part_ >= 1) return;
  bLerp = false;
  Position = clamp01((place - part_ / 2) / (1 - part_));
  this->place();
  Scroll->SetScrollPos(Position);
}
bool InfiniteScrollBar::onPointerDown(PointerEvent& event) {
  if (!Scroll || ScrollbarType == STATE::MOVE_DRAW) return true;
  bDrag = true;
  Scroll->Controll(true);
  ComputePos(event.position);
  return true;
}
bool InfiniteScrollBar::onPointerUp(PointerEvent&) {
  if (std::exchange(bDrag, false) && Scroll) Scroll->Controll(false);
  return true;
}
bool InfiniteScrollBar::onDrag(PointerEvent& event) {
  if (bDrag && Scroll) ComputePos(event.position);
  return true;
}
