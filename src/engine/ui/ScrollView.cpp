#include "engine/ui/ScrollView.h"

#include "engine/base/Clock.h"
#include "engine/ui/Control.h"
#include "engine/ui/Taps.h"

constexpr float backInside = 0.35f;  // seconds

void ScrollView::onAttached() {
  Control& window = object().need<Control>();
  window.clips = true;
  window.touchable = true;
  content_ = object().child("Content");
  if (!content_) content_ = SceneObject::create("Content", &object());
  content_->placement = {{0, 1}, {0, 1}, {0, 1}, {}, object().size()};
}
void ScrollView::onEnabled() { toldOffset_ = {-1, -1}; }
void ScrollView::onDisabled() {
  dragging_ = false;
  stop();
}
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
Vec2 ScrollView::inside(Vec2 offset) const {
  const Vec2 most = room();
  return {std::clamp(finite(offset.x), 0.0f, most.x), std::clamp(finite(offset.y), 0.0f, most.y)};
}
void ScrollView::place(Vec2 then) {
  const Vec2 now = offset();
  content_->placement.position += {now.x - then.x, then.y - now.y};
}
void ScrollView::setOffset(Vec2 offset) {
  glide_ = {};
  place(inside(offset));
}
void ScrollView::move(Vec2 way) {
  const Vec2 now = offset();
  if (give <= 0) return place(inside(now + way));
  place(now + way * (now == inside(now) ? 1 : give));
}
void ScrollView::glideTo(Vec2 offset, float seconds) {
  const Vec2 now = this->offset(), to = inside(offset);
  if ((to - now).length() > 0.1f) glide_ = {now, to, 0, seconds};
}
void ScrollView::glide(float seconds) {
  if (glide_.length <= 0) return;
  glide_.time += seconds;
  const float part = clamp01(glide_.time / glide_.length);
  place(lerp(glide_.from, glide_.to, part));
  if (part >= 1) glide_ = {};
}
Vec2 ScrollView::normalizedPosition() const {
  const Vec2 most = room(), now = offset();
  return {most.x > 0 ? clamp01(now.x / most.x) : 0, most.y > 0 ? 1 - clamp01(now.y / most.y) : 1};
}
void ScrollView::setNormalizedPosition(Vec2 position) {
  const Vec2 most = room();
  setOffset({position.x * most.x, (1 - position.y) * most.y});
}

bool ScrollView::onPotentialDrag(PointerEvent& event) {
  constexpr float runs = 200;  // units a second: nobody aims at what passes by faster
  if (velocity.length() > runs) Pointer::dropClick(event.id);
  stop();
  if (give <= 0) place(inside(offset()));  // it may have become shorter, and been on its way to its end
  return false;                            // the list around it stops too
}
bool ScrollView::onBeginDrag(PointerEvent& event) {
  const Vec2 way = event.position - event.pressPosition, most = room();
  const bool aside = std::fabs(way.x) > std::fabs(way.y);
  if ((aside ? most.x : most.y) <= 0 && !Taps::isSwipe(event)) return false;  // nothing scrolls: he taps
  return dragging_ = aside ? horizontal : vertical;
}
bool ScrollView::onDrag(PointerEvent& event) {
  if (!dragging_) return false;
  const Vec3 scale = object().scale();
  const Vec2 way{horizontal ? -event.delta.x / scale.x : 0, vertical ? event.delta.y / scale.y : 0};
  move(way);
  const float frame = std::max(Clock::realFrameTime(), 0.001f);
  velocity = lerp(velocity, way / frame, 0.6f);
  moved_ = true;
  return true;
}
bool ScrollView::onEndDrag(PointerEvent&) { return std::exchange(dragging_, false); }
// The list around goes on where this one is at its end, and where only that one runs the wheel's way.
bool ScrollView::onWheel(PointerEvent& event) {
  const Ref<ScrollView> around = object().parent()->getAbove<ScrollView>();
  if (!vertical && around && around->vertical && around->room().y > 0) return false;
  const Vec2 before = offset();
  const float way = event.wheel * sensitivity;
  setOffset(before - (vertical ? Vec2{0, way} : Vec2{way, 0}));
  return (offset() - before).length() > 0.1f;
}

void ScrollView::settleAll(float seconds) {
  const auto all = Listed<ScrollView>::all();
  for (ScrollView* view : all) {
    if (!view->enabledInScene() || !view->content_) continue;
    if (view->dragging_ && !std::exchange(view->moved_, false))
      view->velocity = view->velocity * 0.5f;  // the finger rests
    if (!view->dragging_ && view->velocity != Vec2{}) {
      const Vec2 before = view->offset();
      view->move(view->velocity * seconds);
      if (view->offset() == before) view->velocity = {};  // it has come to its end
      const bool beyond = view->give > 0 && view->offset() != view->inside(view->offset());
      view->velocity = view->velocity * (beyond ? std::pow(view->give, seconds / Clock::fixedStep())
                                                : std::pow(view->keptAfterASecond, seconds));
      if (view->velocity.length() < view->slowest) view->velocity = {};
    }
    if (view->give > 0 && !view->moving()) view->glideTo(view->offset(), backInside);
    view->glide(seconds);
    const Vec2 offset = view->offset(), size = view->content_->size(), window = view->object().size();
    if (offset == view->toldOffset_ && size == view->toldSize_ && window == view->toldWindow_) continue;
    const bool resized = size != view->toldSize_ || window != view->toldWindow_;
    view->toldOffset_ = offset;
    view->toldSize_ = size;
    view->toldWindow_ = window;
    const auto listeners = view->scrolled;
    for (auto& call : listeners) guarded("a scrolled list", [&] { call(view->normalizedPosition()); });
    if (resized) view->place(view->inside(view->offset()));  // its end stands at the window's, not above
  }
}
