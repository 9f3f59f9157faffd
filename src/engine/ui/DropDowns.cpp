#include "engine/ui/DropDowns.h"

#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"

namespace {
// The list that was opened or closed last: there is never more than one.
struct List {
  Ref<Control> owner;
  double since = 0;
  Ref<Control> veil;  // around it while it is open: a tap there closes it
};
List& last = *new List;
}  // namespace

float turnedArrow(const Control& dropDown) {
  constexpr double turns = 0.3;
  if (last.owner.get() != &dropDown) return 0;
  const float part = eased(Ease::InOutSine, clamp01(float((Clock::realTime() - last.since) / turns)));
  return last.veil ? part : 1 - part;
}
bool closeOpenList() {
  const Ref<Control> veil = last.veil;
  if (veil) veil->click();
  return bool(veil);
}

void Control::openOptions() {
  Canvas* canvas = Canvas::above(object());
  if (!canvas || options.empty()) return;
  SceneObject& blocker = SceneObject::create("Blocker", &canvas->object());  // a tap elsewhere closes the list
  blocker.stretch();
  Control& veil = blocker.add<Control>();
  veil.touchable = true;
  veil.clicks.added.push_back([self = Ref<Control>(this)] { self->closeOptions(); });
  optionList_ = blocker;
  last = {this, Clock::realTime(), veil};

  SceneObject& list = SceneObject::create("Dropdown List", &blocker);
  const float line = std::max(object().height(), 40.0f), height = line * float(std::min<size_t>(options.size(), 8));
  const float scale = object().scale().x / canvas->pixelsPerUnit();  // a window may be drawn smaller
  const Rect button = object().rect(), room = canvas->object().rect();
  const auto onCanvas = [&](float y) { return canvas->object().toLocal(object().toWorld({button.x, y})).xy(); };
  list.placement = {.pivot = {0, 1}, .position = onCanvas(button.y), .size = {object().width(), height}};
  list.localScale = {scale, scale, 1};
  float& top = list.placement.position.y;
  if (top - height * scale < room.y)  // above the button then
    top = std::min(onCanvas(button.y + button.height).y + height * scale, room.y + room.height);
  list.add<Control>().look = "input";
  ScrollView& scroll = list.add<ScrollView>();
  for (size_t i = 0; i < options.size(); ++i) {
    SceneObject& row = SceneObject::create("Item " + std::to_string(i), &scroll.content());
    row.placement = {{0, 1}, {1, 1}, {0.5f, 1}, {0, -line * float(i)}, {0, line}};
    Control& item = row.add<Control>();
    item.kind = Kind::Button;
    item.touchable = true;
    item.text = options[i];
    item.style = style;
    item.look = int(i) == int(value) ? "row.selected" : "row";
    item.clicks.added.push_back([self = Ref<Control>(this), i] {
      self->closeOptions();
      self->setValue(float(i), true);
    });
  }
  scroll.setContentSize({0, line * float(options.size())});
  scroll.setOffset({0, line * (value - 3)});  // the chosen line is among those that show
  Taps::changes(list);                        // without room it lies over the button
  if (const auto opened = who(&Hearers::listOpened)) guarded("an opened list", [&] { opened(list); });
}

void Control::closeOptions() {
  if (!optionList_) return;
  const Ref<SceneObject> list = std::exchange(optionList_, nullptr);
  last = {this, Clock::realTime(), {}};
  list->hide();
  list->destroy();
  if (const auto closed = who(&Hearers::listClosed)) guarded("a closed list", [&] { closed(*list); });
}
