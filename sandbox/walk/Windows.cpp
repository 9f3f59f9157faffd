// What the main screen and its menu offer.
#include "core/Player.h"
#include "engine/ui/Canvas.h"
#include "sandbox/walk/Walk.h"
#include "ui/Reach.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/Menu.h"
#include "world/auto/AutoPlay.h"
#include "world/objects/FieldObjectManage.h"

namespace {
std::string opening(enum_UICon key) {
  return fmt::format("{}:{}", key == enum_UICon::UICon_Siege ? "CastleOpen" : "UIOpen", int(key));
}
std::vector<std::string> offered() {  // by the menu, without what is dimmed
  std::vector<std::string> all;
  for (const Control* button : BaseScreenUI::panel<MenuCon>()->object().allBelow<Control>())
    for (const ClickEvent::Listener& one : button->clicks.fixed)
      if (button->touchable && one.operation.find("Open:") != std::string::npos) all.push_back(one.operation);
  return all;
}
}  // namespace

void Walk::windows() {
  Finger& f = finger_;
  if (AutoPlay::autoPlaytoggle) f.tap("ClickAuto");  // a quest that ends closes all windows
  step("many levels later", [&] {                    // the operator grants it
    constexpr int level = 45;
    say(fmt::format("/GM 레벨 {}", level));
    f.wait("the levels", [] { return player::level() == level; });
    f.rest(2);
  });
  f.back();
  step("the menu", [&] {
    f.tap("Click_MainMenu");
    f.rest(0.5);
  });
  for (const std::string& operation : offered()) {
    const enum_UICon key{std::atoi(operation.c_str() + operation.find(':') + 1)};
    if (key == enum_UICon::UICon_Camp) continue;  // for those who have joined one
    step(nameOf(key), [&] {
      openFromMenu(key);
      f.rest(0.7);
    });
    leave(key);
    f.rest(0.2);
  }
}

void Walk::openFromMenu(enum_UICon key) {
  Finger& f = finger_;
  const std::string operation = opening(key);
  if (!BaseScreenUI::panel<MenuCon>()->activeSelf()) f.tap("Click_MainMenu");
  f.rest(0.2);
  f.wait(operation, [&] {
    if (f.free(operation)) return true;
    const auto all = BaseScreenUI::panel<MenuCon>()->object().allBelow<Control>();
    const auto button = std::ranges::find_if(all, [&](const Control* one) { return ui::isCalled(*one, operation); });
    if (button == all.end()) return false;
    constexpr float aTap = 50;  // a shorter way would be one
    const Vec2 at = (*button)->object().screenRect().center(), middle{at.x, Screen::size().y / 2};
    const float way = std::min(middle.y - at.y, middle.y * 0.8f);  // it lies further down
    if (std::abs(way) > aTap) f.drag(middle, {at.x, middle.y + way}, 0.5);
    return false;
  });
  f.tap(operation);
  f.wait("its window", [key] { return UIManager::CheckUIActive(key); });
}
void Walk::leave(enum_UICon key) {
  finger_.wait("its end", [&] {  // news may have come over it, or an answer is still on its way
    if (!UIManager::CheckUIActive(key)) return true;
    finger_.back();
    finger_.rest(0.3);
    return false;
  });
}
