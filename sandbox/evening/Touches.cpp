// What becomes of his touches, whichever finger it is.
#include "engine/InputState.h"
#include "engine/ui/Control.h"
#include "engine/ui/LongPress.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"
#include "sandbox/evening/Eyes.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/Interactions.h"
#include "ui/widgets/Display.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

namespace {
// Lies beside a control and hears whether it is tapped.
struct Witness : Component, PointerTarget {
  bool tapped = false;
  bool onPointerClick(PointerEvent&) override { return tapped = true, false; }
};

using Windows = std::set<enum_UICon>;
Windows windows() {  // that the back key closes: others come and go by themselves
  Windows all;
  for (const Ref<UICon>& one : UIManager::list_EscapeUICon)
    if (one && one->activeInScene()) all.insert(one->_enum_UICon);
  return all;
}
Control* pressedAt(Vec2 place) {
  for (SceneObject* one = Pointer::under(place).get(); one; one = one->parent())
    if (one->control && one->control->pressed) return one->control;
  return nullptr;
}
bool liesAt(Vec2 place, const Control& button) {
  for (SceneObject* one = Pointer::under(place).get(); one; one = one->parent())
    if (one == &button.object()) return true;
  return false;
}

// The button in which this one lies, though nobody can see that it is another.
const Control* rowAround(const Control& one) {
  if (one.kind != Control::Kind::Plain || !one.look.empty() || !one.object().getAbove<ScrollView>()) return nullptr;
  for (const SceneObject* above = one.object().parent(); above; above = above->parent())
    if (above->control && above->control->kind == Control::Kind::Button && !above->control->clicks.empty())
      return above->control;
  return nullptr;
}

class Touches : public Eye {
 public:
  using Eye::Eye;
  void sees(Vec2) override {
    lifted_ = -10;                                      // his next touch is no habit
    for (auto& [id, one] : down_) one.isAlone = false;  // what lies there meanwhile taps nothing
  }
  void touches(Vec2 place) override { held_ = pressedAt(place); }
  void frame() override {
    for (const Touch& touch : InputState::touches()) {
      if (touch.phase == InputPhase::Began) begins(touch);
      const auto one = down_.find(touch.id);
      if (one == down_.end()) continue;
      if (touch.phase != InputPhase::Ended) {
        follow(one->second, touch);
      } else {
        ends(one->second, touch.position);
        down_.erase(one);
      }
    }
    if (InputState::touches().empty()) down_.clear();
    lookAtWindows();
    running_.clear();
    for (const ScrollView* one : Listed<ScrollView>::all())
      if (one->moving()) running_[&one->object()] = one->velocity.length();
  }

 private:
  static constexpr float fast = 400, rolls = 18, sameSpot = 40;  // units a second; pixels of 1920
  static constexpr double byHabit = 0.25;                        // seconds between two taps that mean one button
  struct One {
    Ref<Control> button;
    Ref<Witness> ear, onButton;
    Ref<UICon> window;
    std::string name;
    double since = 0;
    Vec2 began, now;
    Rect area;
    Windows windows;
    float ran = -1;     // how fast the list did in which it lies; below 0: it stood still
    float pinched = 0;  // pixels by which two fingers that came down together have moved to or from each other
    bool isDoubled = false, isElse = false, isFree = false, isStill = true, isAlone = true;
  };

  bool isLong(const One& one) const {  // who rests there doesn't tap
    constexpr double longest = 0.99;
    if (evening.time - one.since > longest) return true;
    const Ref<LongPress> press = one.button->object().get<LongPress>();
    return press && evening.time - one.since > press->doneAfter - 0.1;
  }
  void begins(const Touch& touch) {
    One& one = down_[touch.id] = {.began = touch.position, .now = touch.position, .windows = windows()};
    const bool isAgain = evening.time < lifted_ + byHabit && Taps::within(sameSpot, touch.position, lastPlace_);
    one.since = evening.time;
    if (const Ref<SceneObject> there = Pointer::under(touch.position)) one.window = there->getAbove<UICon>();
    Control* button = pressedAt(touch.position);
    if (button == held_) button = nullptr;
    one.isDoubled = isAgain && last_ != button;  // a list may want two taps on a row
    if (!button) return;
    one.isElse = isAgain && last_ != button && hasGone();
    one.button = *button;
    one.ear = Pointer::under(touch.position)->need<Witness>();  // a link in its text may take the tap
    one.onButton = button->object().need<Witness>();            // something else may lie on it since this frame
    one.ear->tapped = one.onButton->tapped = false;
    one.name = Evening::called(*button);
    one.area = button->object().screenRect();
    for (const SceneObject* above = &button->object(); above; above = above->parent())
      if (const auto list = running_.find(above); list != running_.end()) one.ran = std::max(one.ran, list->second);
  }
  void follow(One& one, const Touch& touch) {
    one.now = touch.position;
    one.isStill &= Taps::within(rolls, one.now, one.began) && !Taps::isUnseen(one.began);  // it means something else
    one.isFree =
        one.button && pressedAt(one.began) == one.button.get() && one.button->object().screenRect() == one.area;
    for (const auto& [id, other] : down_) {
      const float grown = (other.now - one.now).length() - (other.began - one.began).length();
      if (one.window && (other.now - other.began).length() > 50) one.isAlone = false;
      const bool zooms = one.window && one.window->object().get<PinchZoom>() && down_.size() == 2;
      if (zooms && other.window == one.window && std::abs(other.since - one.since) < 0.3)
        one.pinched = std::max(one.pinched, std::abs(grown));
    }
  }
  void ends(const One& one, Vec2 place) {
    const bool isTapped = (one.ear && one.ear->tapped) || (one.onButton && one.onButton->tapped);
    if (isTapped) {
      if (one.ran > fast) evening.fault("a tap that stops a list chooses " + one.name);
      if (one.pinched > 250) evening.fault("two fingers choose " + one.name);
      if (one.isElse) evening.fault(fmt::format("a second touch on {} means {}", lastName_, one.name));
      if (const Control* const row = rowAround(*one.button))
        evening.fault(fmt::format("a picture takes the tap on {} for itself: {}", Evening::called(*row), one.name));
      last_ = one.button, lastName_ = one.name, lastArea_ = one.area;
    } else if (one.ear && one.isFree && one.isStill && Taps::within(rolls, place, one.began) && one.ran < 0 &&
               one.isAlone && one.windows == windows() && !isLong(one) && liesAt(one.began, *one.button)) {
      evening.fault("a tap is lost on " + one.name);
    }
    if (!isTapped) lastName_.clear();
    lifted_ = evening.time, lastPlace_ = place;
    touched_ = one.since, isDoubled_ = one.isDoubled;
  }

  // What he has tapped just before: another thing lies there now.
  bool hasGone() const {
    return !lastName_.empty() && (!last_ || !last_->activeInScene() || !(last_->object().screenRect() == lastArea_));
  }

  // What his first touch opens doesn't close before he has seen it, however often he taps.
  void lookAtWindows() {
    constexpr double seesAfter = 0.2;
    const Windows now = windows();
    const bool isHis = isDoubled_ && !lastName_.empty() && lifted_ == evening.time;
    const bool hasNew = std::ranges::any_of(now, [&](auto one) { return !since_.contains(one); });
    for (const auto& [one, since] : since_)
      if (isHis && !hasNew && !UIManager::CheckUIActive(one) && touched_ < since + seesAfter)
        evening.fault("a second touch closes " + nameOf(one));
    std::erase_if(since_, [&](const auto& one) { return !now.contains(one.first); });
    for (const enum_UICon one : now) since_.emplace(one, evening.time);
  }
  std::map<int64_t, One> down_;
  std::map<const SceneObject*, float> running_;
  const Control* held_ = nullptr;  // by another finger, before this one came down
  Ref<Control> last_;              // that was tapped
  std::string lastName_;
  Rect lastArea_;
  Vec2 lastPlace_;
  double lifted_ = -10;
  std::map<enum_UICon, double> since_;  // when each window has come
  double touched_ = 0;                  // when the touch began that was lifted last, and whether it was a second one
  bool isDoubled_ = false;
};
// Who offers himself under his thumb stands beside him.
class Reach : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    const auto* const people = ++frames_ % 15 == 0 ? BaseScreenUI::panel<Interact_Button_ManageMent>() : nullptr;
    if (!people) return;
    std::string far;
    for (const auto& one : people->Interact_Button)
      if (one->activeInScene() && !isNear(one->_Bottom_Text.text())) far = one->_Bottom_Text.text();
    if (!far.empty() && far == far_) evening.fault(far + " offers himself from afar");
    far_ = far;
  }

 private:
  static bool isNear(const std::string& name) {
    constexpr float reach = 5;  // one step more than the game's
    return std::ranges::any_of(FieldObjectManage::liveFieldDic, [&](const auto& one) {
      return one.second && one.second->GetName() == name &&
             (Clickable::CelltoWorld(one.second->finaltilexy) - Clickable::CelltoWorld(GameMain::myTile())).length() <
                 reach;
    });
  }
  int frames_ = 0;
  std::string far_;  // half a second ago
};
}  // namespace

std::unique_ptr<Eye> eyes::reach(Evening& evening) { return std::make_unique<Reach>(evening); }
std::unique_ptr<Eye> eyes::touches(Evening& evening) { return std::make_unique<Touches>(evening); }
