// Every screen of the game opens at every shape of display, before a player who stands in the sample world, and closes
// again. With LOGIN_PICTURES=folder each leaves a picture.
#include <regex>

#include "core/Quests.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Looks.h"
#include "login/Login.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/Gates.h"

namespace {
class EveryScreen : public Login {
 protected:
  EveryScreen() {
    Log::echo(false);
    listener_ = Log::listen([this](const Log::Line& line) {
      if (line.type == LogType::Exception) failures.push_back(line.text);
    });
  }
  ~EveryScreen() override {
    Log::stopListening(listener_);
    Log::echo(true);
  }

  void rest(double seconds) {
    for (double passed = 0; passed < seconds; passed += OneClock::frameLength) clock.frame();
  }
  bool opens(enum_UICon key) {
    UIManager::UIOpen(key);
    for (int i = 0; i < 60 && !UIManager::CheckUIActive(key); ++i) {
      if (i == 20)
        withScreen(key, [](UICon& screen) { screen.Open(); });  // usually it opens only with what it is to show
      clock.frame();
    }
    return UIManager::CheckUIActive(key);
  }

  // Places and words that a player can't do anything with.
  static std::string faultsOf(const SceneObject& screen) {
    static const std::regex textKey("[A-Z][A-Z0-9_]+(\\.[A-Za-z0-9_]+)+");
    const Rect display{-2, -2, Screen::size().x + 4, Screen::size().y + 4};
    std::string faults;
    for (Control* one : screen.allBelow<Control>(false)) {
      if (std::regex_search(one->text, textKey))
        faults += fmt::format(" {} reads \"{}\";", one->object().name, one->text);
      if (const std::string& look = one->spriteName;
          look.find('.') != look.npos && !look.starts_with("glyph.") && !Looks::find(look))
        faults += fmt::format(" {} lacks its look {};", one->object().name, look);
      if (!one->look.empty() && !Looks::find(one->look))
        faults += fmt::format(" {} lacks its look {};", one->object().name, one->look);
      for (const ClickEvent::Listener& tap : one->clicks.fixed)
        if (const std::string call = tap.operation.substr(0, tap.operation.find(':'));
            one->interactable && !call.empty() && !viewAbove(one->object(), call))
          faults += fmt::format(" nobody knows what a tap on {} calls: {};", one->object().name, call);
      if (!one->touchable || one->clicks.empty() || scrolls(one->object())) continue;
      const Rect place = one->object().screenRect();
      const Vec2 first{place.x, place.y}, last{place.x + place.width, place.y + place.height};
      const bool isGround = first.x <= 0 && first.y <= 0 && last.x >= Screen::size().x && last.y >= Screen::size().y;
      if (!isGround && (!display.contains(first) || !display.contains(last)))
        faults += fmt::format(" {} takes taps outside the display;", one->object().name);
    }
    return faults;
  }
  static bool scrolls(const SceneObject& object) {
    for (const SceneObject* one = &object; one; one = one->parent())
      if (one->control && one->control->clips) return true;
    return false;
  }

  OneClock clock{server};
  std::vector<std::string> failures;

 private:
  int listener_ = 0;
};
}  // namespace

TEST_F(EveryScreen, OpensAtEveryShapeOfDisplay) {
  Walk walk([&] { clock.frame(); }, OneClock::frameLength, {});
  ASSERT_EQ(walk.play({&Walk::arrive, &Walk::begin}), 0);
  GameMain::mainQuest.iQuestIndex = 100;  // the story holds nothing back
  UIManager::BaseUIActiveController();
  constexpr std::pair<int, int> shapes[] = {{1600, 900}, {2340, 1080}, {2520, 1080}, {2316, 904}, {2048, 1536}};
  size_t opened = 0;
  for (const enum_UICon key : UIManager::definedScreens()) {
    SCOPED_TRACE(nameOf(key));
    failures.clear();
    if (!opens(key)) continue;  // it has nothing to show
    ++opened;
    for (const auto& [width, height] : shapes) {
      const std::string name = fmt::format("{} at {}x{}", nameOf(key), width, height);
      if (Engine::painter()) Engine::painter()->resize(width, height);
      Screen::resize(width, height);
      rest(0.1);
      if (!UIManager::CheckUIActive(key)) break;  // some go by themselves
      const UICon& screen = *UIManager::dic_UICon.at(key);
      if (!Layouts::has(screen.layoutName())) break;  // an older one, laid out by itself: no player comes there
      EXPECT_EQ(faultsOf(screen.object()), "") << name;
      look(name);
    }
    UIManager::UIClose(key);
    UIManager::AllUIClose(false);
    clock.frame();
    EXPECT_FALSE(UIManager::CheckUIActive(key)) << "it stays";
    for (const std::string& one : failures) ADD_FAILURE() << one;
  }
  EXPECT_GT(opened, 30u);
}
