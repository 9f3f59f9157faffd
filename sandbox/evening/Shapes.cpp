// What he sees at all shapes of display.
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "engine/ui/ScrollView.h"
#include "sandbox/evening/Display.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/evening/Page.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"
#include "ui/hud/MayAct.h"

namespace {
// All that the main screen opens, with its menu.
std::vector<enum_UICon> windows() {
  std::vector<enum_UICon> all;
  for (const Control* button : BaseScreenUI::screen->allBelow<Control>())
    for (const ClickEvent::Listener& one : button->clicks.fixed)
      if (one.operation.starts_with("UIOpen:")) all.push_back(enum_UICon{std::atoi(one.operation.c_str() + 7)});
  return all;
}

using Texts = std::map<std::string, std::vector<Rect>>;
Texts texts() {
  const bool isFull = hud::elsewhere() & hud::FullWindow;  // it has borrowed the player's bars and his money
  Texts all;
  for (const Page::Line& one : Page::read(isFull ? Page::Of::All : Page::Of::Windows).lines)
    all[one.text].push_back(one.letters);
  return all;
}

// A window that he unfolds looks as it does when he opens it anew. Meanwhile he leafs through it, so that others see
// all its pages.
class Unfolded : public Eye {
 public:
  using Eye::Eye;
  void rests() override {
    if (!evening.happens(40)) return;
    evening.did("looks at windows on other displays");
    std::vector<enum_UICon> all = windows();
    for (int left = 3; left > 0; --left) look(evening.oneOf(all));
  }

 private:
  void look(enum_UICon key) {
    const auto open = [&] {
      if (!evening.atHome()) evening.goHome();
      UIManager::UIOpen(key);
      evening.rest(1);
      for (int tries = 0; tries < 10 && hud::elsewhere() & hud::Waits; ++tries) evening.rest(1);
      return UIManager::CheckUIActive(key);
    };
    if (!open()) return;
    evening.did("leafs through " + nameOf(key));
    for (int taps = 6; taps > 0; --taps) {
      leaf();
      for (const std::string& one : Page::read(Page::Of::Windows).distorted)
        evening.fault(fmt::format("{} is distorted in {}", one, nameOf(key)));
    }
    if (!open()) return;
    for (Control* one : Scenes::all<Control>(false))  // the line may be lost, the thumb slip: then it stays closed
      if (one->kind == Control::Kind::DropDown && Finger::free(one->object())) {
        evening.press(*one);
        break;
      }
    display::change(evening);
    evening.rest(2);
    if (!UIManager::CheckUIActive(key) || Page::hasNews()) return;
    static const std::set restless{enum_UICon::UICon_Chat, enum_UICon::UICon_WorldMap, enum_UICon::UICon_Munpa};
    if (restless.contains(key)) return;  // somebody talks or founds a guild, he has moved the map
    const Texts unfolded = texts();
    UIManager::AllUIClose(false);
    evening.rest(0.3);
    if (open() && !Page::hasNews()) compare(nameOf(key), unfolded, texts());
    UIManager::AllUIClose(false);
    evening.rest(0.3);
  }
  void leaf() {
    if (evening.happens(30)) return scroll();
    std::vector<Control*> all;
    for (Control* one : Scenes::all<Control>(false)) {
      const bool isTab = std::ranges::any_of(
          one->clicks.fixed, [](const auto& click) { return click.operation.find("Tab") != std::string::npos; });
      const Ref<ScrollView> list = one->object().getAbove<ScrollView>();
      if ((isTab || list) && one->kind == Control::Kind::Button && Finger::free(one->object())) all.push_back(one);
    }
    if (all.empty()) return;
    evening.press(*evening.oneOf(all));
    evening.rest(0.8);
  }
  void scroll() {  // to the end, if the list isn't long
    std::vector<ScrollView*> all = Scenes::all<ScrollView>(false);
    std::erase_if(all, [](const ScrollView* one) { return !Finger::free(one->object()); });
    if (all.empty()) return;
    const Rect its = evening.oneOf(all)->object().screenRect();
    const Vec2 middle = its.center(), way{0.45f * its.width, 0.45f * its.height};
    for (int flings = 3; flings > 0; --flings) {
      evening.finger.drag({middle.x + way.x, middle.y - way.y}, {middle.x - way.x, middle.y + way.y}, 0.1);
      evening.rest(0.4);
    }
  }
  void compare(const std::string& window, const Texts& unfolded, const Texts& anew) {
    for (const auto& [text, places] : unfolded) {
      if (text.find_first_not_of("0123456789,.%") == text.npos) continue;  // another figure is the same now
      const auto other = anew.find(text);
      if (places.size() != 1 || other == anew.end() || other->second.size() != 1) continue;
      const Rect &one = places[0], &two = other->second[0];
      const auto differ = [](float a, float b) { return std::abs(a - b) > 3; };
      if (!differ(one.x, two.x) && !differ(one.y, two.y) && !differ(one.width, two.width) &&
          !differ(one.height, two.height))
        continue;
      evening.did(fmt::format("\"{}\" was at {:.0f}, {:.0f}, {:.0f} wide, and is at {:.0f}, {:.0f}, {:.0f} wide", text,
                              one.x, one.y, one.width, two.x, two.y, two.width));
      return evening.fault(window + " looks otherwise when it is unfolded");
    }
  }
};
}  // namespace

std::unique_ptr<Eye> eyes::unfolded(Evening& evening) { return std::make_unique<Unfolded>(evening); }
