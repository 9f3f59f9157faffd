// What his thumb does.
#include "engine/InputState.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "features/saving/SaveModeCon.h"
#include "net/NetworkMain.h"
#include "sandbox/evening/Fingers.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"
#include "ui/hud/Menu.h"

namespace {
void touch(InputPhase phase, Vec2 place) { fingers::touch(1, phase, place); }

// These end the evening.
bool leaves(const Control& one) {
  if (one.object().name == "UILoading") return true;
  const Ref<UICon> window = one.object().getAbove<UICon>();
  const bool asksForOfflinePlay = window && window->_enum_UICon == enum_UICon::UICon_Confirm_OfflineMode;
  return std::ranges::any_of(one.clicks.fixed, [&](const auto& click) {
    return click.operation == "ClickCharacters" || click.operation == "ClickOfflineMode" ||
           click.operation == "ClickOfflinemode" || click.operation == "OkButton" ||
           (asksForOfflinePlay && click.operation == "Click_RightBtn");
  });
}
bool leaves(Vec2 place) {
  for (SceneObject* one = Pointer::under(place).get(); one; one = one->parent())
    if (one->control && leaves(*one->control)) return true;
  return false;
}
std::vector<Control*> takeTaps() {
  std::vector<Control*> all;
  for (Control* one : Scenes::all<Control>(false))
    if (one->touchable && !leaves(*one)) all.push_back(one);
  return all;
}

// --- habits
void goBack(Evening& his) {
  his.did("goes back");
  his.finger.back();
}
// The game asks whether he means to, also on the sleeping screen.
void thinkOfLeaving(Evening& his) {
  if (his.happens(50)) his.did("lets the screen sleep"), UIManager::SetSaveMode(true), his.rest(1);
  for (int times = 1 + his.below(3); times > 0; --times) goBack(his), his.rest(0.3);
  his.rest(4);
}
void drag(Evening& his) {
  const Vec2 all = Screen::size();
  const float x = his.between(0, all.x), y = his.between(0, all.y);
  const float right = his.between(-300, 300), up = his.between(-400, 400);
  if (leaves({x, y})) return;
  his.did("drags");
  his.finger.drag({x, y}, {x + right, y + up}, 0.2);
}
void openSomething(Evening& his) {
  std::vector<enum_UICon> all = Evening::windows();
  const enum_UICon key = his.oneOf(all);
  his.did("opens " + nameOf(key));
  UIManager::UIOpen(key);
  his.rest(0.5);
}
void doNothing(Evening& his) { his.rest(his.between(0, 2)); }

bool always(const Evening&) { return true; }
bool goesOut(const Evening& his) { return his.atHome() && his.device.clock().hears; }  // unless nobody answers
bool inWindow(const Evening&) { return hud::elsewhere() & hud::Window; }

// The first that he can have and feels like: of a hundred times, so often.
struct Habit {
  int often;
  bool (*can)(const Evening&);
  void (*have)(Evening&);
};
constexpr Habit habits[] = {
    {40, [](const Evening&) { return InputState::isTyping(); }, [](Evening& his) { his.write(); }},
    {50, fingers::isSpokenTo, fingers::hurryThroughTalk},
    {3, always, fingers::restOnTheRim},
    {10, fingers::canSteer, fingers::steer},
    {70, always, [](Evening& his) { his.tapSomething(); }},
    {10, inWindow, fingers::fling},
    {27, inWindow, goBack},
    {10, [](const Evening& his) { return his.atHome(); }, thinkOfLeaving},
    {40, always, drag},
    {5, always, [](Evening& his) { his.pressKey(); }},
    {12, goesOut, [](Evening& his) { his.goSomewhere(); }},
    {3, [](const Evening& his) { return his.atHome(); }, fingers::readMap},
    {40, [](const Evening& his) { return his.atHome(); }, openSomething},
    {100, always, doNothing},
};
}  // namespace

void Evening::act() {
  for (const Habit& one : habits)
    if (happens(one.often) && one.can(*this)) return one.have(*this);
}

std::vector<enum_UICon> Evening::windows() {
  std::vector<enum_UICon> all;
  const auto* const menu = BaseScreenUI::panel<MenuCon>();
  if (!menu) return all;  // he isn't in the world
  for (const Control* button : menu->object().allBelow<Control>())
    for (const ClickEvent::Listener& one : button->clicks.fixed)
      if (one.operation.starts_with("UIOpen:")) all.push_back(enum_UICon{std::atoi(one.operation.c_str() + 7)});
  return all;
}
std::string Evening::called(const Control& one) {
  std::string name = one.object().name;
  for (const ClickEvent::Listener& click : one.clicks.fixed) name += " " + click.operation;
  if (!one.text.empty()) name += " \"" + one.text + "\"";
  if (one.object().name == "RightBtn") name += Finger::whatTheGameSays();
  return name;
}
void Evening::press(Vec2 place) {
  if (leaves(place)) return;
  for (const auto& eye : eyes_) eye->touches(place);
  touch(InputPhase::Began, place);
  const bool isSlow = happens(8);
  for (int frames = isSlow ? 18 + below(12) : below(8); frames >= 0; --frames) finger.frame();
  const float rolls = (happens(20) ? 12 : 4) * Screen::size().x / 1920;  // to each side
  const float right = between(-rolls, rolls), up = between(-rolls, rolls);
  const Vec2 rolled{place.x + right, place.y + up};
  if (happens(50)) touch(InputPhase::Moved, rolled);
  for (const auto& eye : eyes_) eye->lifts();
  touch(InputPhase::Ended, rolled);
  finger.frame();
}
void Evening::press(Control& one) {
  const Ref<Control> same = one;
  const Rect its = one.object().screenRect();
  const float rim = happens(20) ? 0.49f : 0.4f, right = between(-rim, rim), up = between(-rim, rim);
  const Vec2 place = its.center() + Vec2{its.width * right, its.height * up};
  did("taps " + called(one));
  for (const auto& eye : eyes_) eye->sees(place);
  rest(between(0.1f, 0.4f));  // until his thumb is there
  press(place);
  for (int more = happens(20) ? 1 + below(2) * below(7) : 0; more > 0; --more) {
    did("and again");
    for (int frames = below(7); frames > 0; --frames) finger.frame();
    press(place);
    putCaret();
  }
  // Nothing has come of it yet?
  for (int more = late > 0 && happens(30) ? 1 + below(5) : 0; more > 0; --more) {
    rest(between(0.2f, 1));
    if (!same || !Finger::free(same->object())) continue;
    did("insists");
    press(place);
  }
}
void Evening::tapSomething() {
  std::vector<Control*> all = takeTaps();
  if (happens(50))  // what a button says is what tempts him
    std::erase_if(all, [](const Control* one) { return one->kind != Control::Kind::Button || one->text.empty(); });
  // Of a few that he sees, the one that he has tapped least tempts him: else he would seldom come far.
  const auto times = [this](const Control& one) -> int& {
    std::string its = one.object().name;
    for (const ClickEvent::Listener& click : one.clicks.fixed) its += " " + click.operation;
    return tapped_[its];
  };
  Control* tempts = nullptr;
  for (int tries = 0, seen = 0; tries < 40 && seen < 5 && !all.empty(); ++tries)
    if (Control& one = *oneOf(all); Finger::free(one.object()) && ++seen)
      if (!tempts || times(one) < times(*tempts)) tempts = &one;
  if (!tempts) return rest(0.3);
  ++times(*tempts);
  press(*tempts);
}

void Evening::goHome() {
  static const char* const ways[] = {"CloseButtonClick",  // a page of the web lies over all else
                                     "_Button_Next_Talk_BackGround",
                                     "Click_Resurrection",
                                     "ClickResurrection",
                                     "OpeningVideoSkipBtn",
                                     "Button_Agree",
                                     "Button_Social0",
                                     "Button_Type1_Connect",
                                     "Touch",
                                     "ClickLater",
                                     "RightBtn",
                                     "Button_Confirm",
                                     "_AutoGachaCancle_Button"};
  did("goes home");
  constexpr double patience = 300;  // whoever has ordered many draws opens each rare card
  const double begin = time;
  std::map<std::string, int> tried;
  const auto tryWhateverThereIs = [&] {
    std::vector<Control*> all = takeTaps();
    std::erase_if(all, [](const Control* one) { return !Finger::free(one->object()); });
    const auto times = [&](const Control* one) -> int& {
      const Vec2 place = one->object().screenRect().center();
      return tried[fmt::format("{} {:.0f} {:.0f}", one->object().name, place.x, place.y)];
    };
    const auto least = std::ranges::min_element(all, {}, times);
    if (least != all.end()) ++times(*least), press(**least);
  };
  while (!atHome()) {
    if (time - begin > patience)
      throw Finger::Stuck(fmt::format("there is no way home: elsewhere {:#b}, order {}, menu free {}{}",
                                      hud::elsewhere(), int(NetworkMain::currentOrder), finger.free("Click_MainMenu"),
                                      Finger::whatTheGameSays()));
    const char* const* const way = std::ranges::find_if(ways, [&](const char* name) { return finger.free(name); });
    if (SceneObject* const lock = finger.find("DragUnlockObj"); lock && Finger::free(*lock)) {  // the screen sleeps
      did("wakes the screen");
      finger.drag(lock->screenRect().center(), lock->screenRect().center() + Vec2{500, 0}, 0.4);
    } else if (onMap() && hud::elsewhere() & hud::Window && !hud::keepsWindows() && happens(70)) {
      goBack(*this);
    } else if (finger.find("Image_BG_Off") && finger.free("Button_Agree")) {  // he hasn't agreed to all that he must
      tapSomething();
    } else if (way != std::end(ways)) {
      did(fmt::format("taps {}{}", *way, Finger::whatTheGameSays()));
      const Vec2 place = finger.find(*way)->screenRect().center();
      for (const auto& eye : eyes_) eye->sees(place);
      rest(0.3);
      press(place);
    } else if (finger.free("Button_Create") && finger.free("InputBg") &&
               finger.find("InputBg")->control->text.empty()) {
      did("names somebody new, as this account has nobody");
      finger.type("InputBg", fmt::format("홍길{}", below(1000)));
      finger.tap("Button_Create");
    } else if (time - begin > patience / 8) {
      tryWhateverThereIs();
    }
    rest(0.5);
  }
}
