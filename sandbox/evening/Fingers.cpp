#include "sandbox/evening/Fingers.h"

#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"
#include "sandbox/evening/Machine.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/Steering.h"
#include "world/control/PlayerControl.h"

namespace {
enum { First = 1, Steers, Rests };
constexpr const char* talk = "_Button_Next_Talk_BackGround";

Vec2 within(Evening& his, Rect area, float margin = 0.2f) {
  const float x = his.between(margin, 1 - margin), y = his.between(margin, 1 - margin);
  return {area.x + area.width * x, area.y + area.height * y};
}
// Without looking: his thumb lies there already.
void hammer(Evening& his, Vec2 place, double seconds) {
  for (const double end = his.time + seconds; his.time < end;) {
    his.press(place);
    for (int frames = his.below(5); frames > 0; --frames) his.finger.frame();
  }
}
}  // namespace

void fingers::touch(int id, InputPhase phase, Vec2 place) {
  machine::tell(
      {.kind = InputKind::Touch, .phase = phase, .id = id, .position = {place.x, Screen::size().y - place.y}});
}
fingers::Another::Another(Evening& his, int id, Vec2 place) : his_(his), id_(id), place_(place) {
  touch(id, InputPhase::Began, place);
  his.finger.frame();
}
void fingers::Another::lift() {
  if (std::exchange(isDown_, false)) touch(id_, InputPhase::Ended, place_);
}
void fingers::Another::move(Vec2 to, double seconds) {
  const Vec2 from = place_;
  for (double passed = 0; passed < seconds; his_.finger.frame()) {
    passed += OneClock::frameLength;
    place_ = from + (to - from) * float(std::min(passed / seconds, 1.0));
    touch(id_, InputPhase::Moved, place_);
  }
}

bool fingers::canSteer(const Evening& his) {
  const JoystickPanel* const stick = his.atHome() ? BaseScreenUI::panel<JoystickPanel>() : nullptr;
  return stick && stick->activeInScene();
}
void fingers::steer(Evening& his) {
  SceneObject& stick = BaseScreenUI::panel<JoystickPanel>()->object();
  const Rect field = stick.screenRect();
  std::optional<Another> ball;
  if (his.happens(50)) {
    const Vec2 rim{std::max(field.x, 0.0f) + his.between(2, 30), field.y + field.height * his.between(0.1f, 0.9f)};
    if (Pointer::under(rim) != &stick) return;
    his.did("rests the ball of his thumb beside the stick");
    ball.emplace(his, Rests, rim);
    his.rest(his.between(0.1f, 1));
    if (canSteer(his) && PlayerControl::joystick != Vec2{}) his.fault("he runs while a finger only rests");
  }
  const Vec2 begin = within(his, field, 0.4f);
  if (Pointer::under(begin) != &stick || Taps::isUnseen(begin)) return;
  const float angle = his.between(0, 6.28f);
  const Vec2 way{std::cos(angle), std::sin(angle)};
  his.did("steers");
  Another thumb(his, Steers, begin);
  thumb.move(begin + way * (field.width / 4), 0.2);
  his.rest(0.1);
  const Vec2 runs = PlayerControl::joystick;
  if (canSteer(his) && runs.x * way.x + runs.y * way.y < 0.7f) his.fault("he doesn't run where his thumb leads him");
  if (his.happens(50)) return his.rest(his.between(0, 3));

  std::vector<Control*> arms;  // under his other thumb
  for (Control* one : Scenes::all<Control>(false))
    if ((one->object().name.starts_with("Slot") || one->object().name.starts_with("Interact_Button")) &&
        one->touchable && Finger::free(one->object()))
      arms.push_back(one);
  if (arms.empty()) return;
  Control& one = *his.oneOf(arms);
  const Vec2 place = within(his, one.object().screenRect());
  his.did("fights with " + Evening::called(one));
  if (his.happens(30)) {
    Another other(his, First, place);
    other.move(place, his.between(0.5f, 3));
    other.lift();
    return his.finger.frame();
  }
  hammer(his, place, his.between(0.5f, 3));
  if (his.happens(20)) his.did("--- falls"), his.order("사망"), hammer(his, place, 2);
}

void fingers::readMap(Evening& his) {
  his.did("reads the map with two fingers");
  UIManager::UIOpen(enum_UICon::UICon_WorldMap);
  his.rest(1);
  const Ref<UICon> map = UIManager::dic_UICon.get(enum_UICon::UICon_WorldMap);
  for (int times = 1 + his.below(4); times > 0 && map && map->activeInScene(); --times) {
    std::vector<Control*> places;
    for (Control* one : map->object().allBelow<Control>(false))
      if (one->touchable && Finger::free(one->object())) places.push_back(one);
    if (places.empty()) return;
    const Vec2 rests = within(his, his.oneOf(places)->object().screenRect());
    const Vec2 near = rests + Vec2{his.between(-150, 150), his.between(-150, 150)};
    const Vec2 far = rests + (near - rests) * his.between(3, 5);
    const bool in = his.happens(50);
    {
      Another thumb(his, First, rests), finger(his, Steers, in ? near : far);
      finger.move(in ? far : near, 0.4);
    }
    his.finger.frame();  // they are lifted: a tap may have closed the map
  }
  his.rest(0.3);  // until he has seen what they have opened
}

void fingers::fling(Evening& his) {
  std::vector<ScrollView*> lists;
  for (ScrollView* one : Listed<ScrollView>::all())
    if (one->enabledInScene() && one->vertical && one->content().height() > one->object().height() + 100 &&
        Finger::free(one->object()))
      lists.push_back(one);
  if (lists.empty()) return;
  const Rect area = his.oneOf(lists)->object().screenRect();
  const Vec2 begin = within(his, area);
  const float up = his.happens(70) ? his.between(100, 300) : his.between(-300, -100);
  his.did("flings a list");
  Another(his, First, begin).move(begin + Vec2{his.between(-20, 20), up}, 0.1);
  his.rest(his.between(0.05f, 0.5f));
  his.did("and stops it");
  his.press(within(his, area));
}

// Up and down he means the list, wherever his finger begins.
void fingers::scrollOverSliders(Evening& his) {
  UIManager::UIOpen(enum_UICon::UICon_Setting);
  his.rest(1);
  for (int times = 1 + his.below(6); times > 0; --times) {
    std::vector<Control*> sliders;
    for (Control* one : Scenes::all<Control>(false))
      if (one->kind == Control::Kind::Slider && one->object().getAbove<ScrollView>() && Finger::free(one->object()))
        sliders.push_back(one);
    if (sliders.empty()) return;
    const Ref<Control> slider = *his.oneOf(sliders);
    const float value = slider->value;
    const Vec2 from = within(his, slider->object().screenRect());
    his.did("scrolls from " + Evening::called(*slider));
    his.finger.drag(from, from + Vec2{his.between(-20, 20), his.happens(50) ? 200.0f : -200.0f}, 0.2);
    if (slider && slider->value != value) his.fault("who scrolls changes " + Evening::called(*slider));
  }
}

bool fingers::isSpokenTo(const Evening& his) { return his.finger.free(talk); }
void fingers::hurryThroughTalk(Evening& his) {
  his.did("hurries through a talk");
  std::vector<Vec2> usual;  // where he answers questions
  for (const float x : {0.58f, 0.42f}) usual.push_back({Screen::size().x * x, Screen::size().y * 0.2f});
  const Vec2 place = his.happens(70) ? his.oneOf(usual) : within(his, {{}, {}, Screen::size().x, Screen::size().y});
  while (isSpokenTo(his)) hammer(his, place, 0.2);
  hammer(his, place, 0.5);
}

void fingers::restOnTheRim(Evening& his) {
  his.did("rests a finger on the rim");
  const Vec2 all = Screen::size();
  constexpr float corner = 0.88f;  // where windows are closed
  const Another ball(his, Rests, {his.happens(50) ? 3 : all.x - 3, all.y * his.between(0, corner)});
  for (int acts = 1 + his.below(5); acts > 0; --acts) his.act();
}
