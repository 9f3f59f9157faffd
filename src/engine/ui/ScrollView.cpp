#include "engine/ui/ScrollView.h"

#include "engine/base/Clock.h"
#include "engine/ui/Control.h"

namespace {}  // namespace

void ScrollView::onAttached() {
  Control& window = object().need<Control>();
  window.clips = true;
  window.touchable = true;
  content_ = object().child("Content");
  if (!content_) content_ = SceneObject::create("Content", &object());
  content_->placement = {{0, 1}, {0, 1}, {0, 1}, {}, object().size()};
}
void ScrollView::onEnabled() { toldOffset_ = {-1, -1}; }
void ScrollView::onDisabled() { dragging_ = false, velocity = {}; }
void ScrollView::onCopied(const Component& original) {
  const auto& other = static_cast<const ScrollView&>(original);
  horizontal = other.horizontal;
  vertical = other.vertical;
  sensitivity = other.sensitivity;
  if (other.content_) content_->placement = other.content_->placement;
}

void ScrollView::setContentSize(Vec2 size) {
  content_->setSize({size.x > 0 ? size.x : object().width(), size.y > 0 ? size.y : object().height()});
}

Vec2 ScrollView::room() const {
  const Vec2 all = content_->size(), window = object().size();
  return {std::max(all.x - window.x, 0.0f), std::max(all.y - window.y, 0.0f)};
}
Vec2 ScrollView::offset() const {
  const Rect window = object().rect(), all = content_->rect();
  const Vec3 at = content_->localPosition();
  return {window.x - (at.x + all.x * content_->localScale.x),
          at.y + (all.y + all.height) * content_->localScale.y - (window.y + window.height)};
}
void ScrollView::setOffset(Vec2 wanted) {
  const Vec2 most = room(), now = offset();
  const Vec2 then{std::clamp(finite(wanted.x), 0.0f, most.x), std::clamp(finite(wanted.y), 0.0f, most.y)};
  content_->placement.position += {now.x - then.x, then.y - now.y};
}
Vec2 ScrollView::normalizedPosition() const {
  const Vec2 most = room(), now = offset();
  return {most.x > 0 ? clamp01(now.x / most.x) : 0, most.y > 0 ? 1 - clamp01(now.y / most.y) : 1};
}
void ScrollView::setNormalizedPosition(Vec2 position) {
  const Vec2 most = room();
  setOffset({position.x * most.x, (1 - position.y) * most.y});
}

bool ScrollView::onPointerDown(PointerEvent&) {
  velocity = {};
  return false;
}
bool ScrollView::onPotentialDrag(PointerEvent&) {
  velocity = {};
  return true;
}
bool ScrollView::onBeginDrag(PointerEvent& event) {
  const Vec2 way = event.position - event.pressPosition;
  const bool along = std::fabs(way.x) > std::fabs(way.y) ? horizontal : vertical;
  return dragging_ = along;
}
bool ScrollView::onDrag(PointerEvent& event) {
  if (!dragging_) return false;
  const Vec3 scale = object().scale();
  const Vec2 way{horizontal ? -event.delta.x / scale.x : 0, vertical ? event.delta.y / scale.y : 0};
  setOffset(offset() + way);
  const float frame = std::max(Clock::realFrameTime(), 0.001f);
  velocity = lerp(velocity, way / frame, 0.6f);
  moved_ = true;
  return true;
}
bool ScrollView::onEndDrag(PointerEvent&) { return std::exchange(dragging_, false); }
bool ScrollView::onWheel(PointerEvent& event) {
  if (vertical)
    setOffset(offset() - Vec2{0, event.wheel * sensitivity});
  else
    setOffset(offset() - Vec2{event.wheel * sensitivity, 0});
  return true;
}

void ScrollView::settleAll(float seconds) {
  const auto all = Listed<ScrollView>::all();
  for (ScrollView* view : all) {
    if (!view->enabledInScene() || !view->content_) continue;
    if (view->dragging_ && !std::exchange(view->moved_, false))
      view->velocity = view->velocity * 0.5f;  // the finger rests
    if (!view->dragging_ && view->velocity != Vec2{}) {
      view->setOffset(view->offset() + view->velocity * seconds);
      view->velocity = view->velocity * std::pow(view->keptAfterASecond, seconds);
      if (view->velocity.length() < 5) view->velocity = {};
    }
    const Vec2 offset = view->offset(), size = view->content_->size(), window = view->object().size();
    if (offset == view->toldOffset_ && size == view->toldSize_ && window == view->toldWindow_) continue;
    view->toldOffset_ = offset;
    view->toldSize_ = size;
    view->toldWindow_ = window;
    const auto listeners = view->scrolled;
    for (auto& call : listeners) guarded("a scrolled list", [&] { call(view->normalizedPosition()); });
  }
}
