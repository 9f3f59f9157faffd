#include "ui/lists/InfiniteScrollBase.h"

#include "engine/base/Clock.h"
#include "engine/ui/Control.h"

void InfiniteScrollBase::onAttached() {
  RecyclingList::onAttached();
  fSpacing = 10;
  ScrollView->keptAfterASecond = 0.077f;  // it loses a twentieth in each fixed step
  fill = [this](ListItem& item, int slot) {
    const int element = slot < ElementCount ? slot : -1;
    CurrentSelectItem(item, false);
    SetItemData(item, element, true);
    if (element >= 0) CurrentSelectItem(item, true);
  };
  ScrollView->scrolled.push_back([this](Vec2) {
    if (ScrollBar) ScrollBar->follow();
  });
}
int InfiniteScrollBase::RowCount() {
  makeRows();
  const float window = ScrollView->horizontal ? object().width() : object().height();
  return lineLength() > 0 ? int(std::ceil(window / linePitch())) : 0;
}
void InfiniteScrollBase::ComputeDataCount() {
  ElementCount = ItemCount;
  ItemCount = std::max(ItemCount, MinItemCount);
  build(ItemCount, false);
}
void InfiniteScrollBase::SetLine(int line) {
  ScrollView->stop();
  setOffset(linePitch() * float(std::max(line - 1, 0)));
  InfinitScrollOnValueChanged();
  SetData();
}
void InfiniteScrollBase::Resize() { build(ItemCount, false); }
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

// Once nothing moves it any more, it glides to the nearest line.
void InfiniteScrollBase::onFrame() {
  if (!AutoFixing || controlled_ || fListItemHeight <= 0) return;
  const float now = offset();
  const bool moving = ScrollView->velocity != Vec2{} || Pointer::heldCount() > 0 || now != lastOffset_;
  lastOffset_ = now;
  if (moving) return;
  const float line = std::round(now / linePitch()) * linePitch(), step = linePitch() * Clock::frameTime() / 0.35f;
  if (std::fabs(line - now) < 0.5f) return;
  setOffset(now + std::clamp(line - now, -step, step));
  lastOffset_ = offset();
}

void InfiniteScrollBar::onAttached() {
  Control& track = object().need<Control>();
  track.touchable = true;
  if (track.look.empty()) track.look = "bar";
  handle_ = SceneObject::create("Handle", &object());
  handle_->add<Control>().look = "row.selected";
}
void InfiniteScrollBar::follow() {
  if (!Scroll) return;
  const ::ScrollView& view = *Scroll->ScrollView;
  const bool wide = view.horizontal;
  const float all = wide ? view.content().width() : view.content().height(),
              window = wide ? view.object().width() : view.object().height();
  const float part = all > 0 ? std::clamp(window / all, 0.05f, 1.0f) : 1, from = Scroll->ScrollPos() * (1 - part);
  cancelCalls("hide");
  setActive(part < 1 || ScrollbarType == STATE::NONE);
  if (ScrollbarType == STATE::MOVE_DRAW) callLater("hide", EndTime, [this] { hide(); });
  handle_->placement = wide ? Placement{{from, 0}, {from + part, 1}, {0.5f, 0.5f}, {}, {}}
                            : Placement{{0, 1 - from - part}, {1, 1 - from}, {0.5f, 0.5f}, {}, {}};
}
void InfiniteScrollBar::moveTo(Vec2 pointer) {
  const Rect track = object().rect();
  const Vec2 at = object().toLocal(pointer).xy();
  const bool wide = Scroll->ScrollView->horizontal;
  const float part = wide ? handle_->width() / track.width : handle_->height() / track.height;
  const float place = wide ? (at.x - track.x) / track.width : (track.y + track.height - at.y) / track.height;
  if (part < 1) Scroll->SetScrollPos(clamp01((place - part / 2) / (1 - part)));
}
bool InfiniteScrollBar::onPointerDown(PointerEvent& event) {
  if (!Scroll || ScrollbarType == STATE::MOVE_DRAW) return true;
  Scroll->Controll(true);
  moveTo(event.position);
  return true;
}
bool InfiniteScrollBar::onPointerUp(PointerEvent&) {
  if (Scroll) Scroll->Controll(false);
  return true;
}
bool InfiniteScrollBar::onDrag(PointerEvent& event) {
  if (Scroll && ScrollbarType != STATE::MOVE_DRAW) moveTo(event.position);
  return true;
}
