// Whether he can read what is written.
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "features/castle/SiegeMap.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/evening/Page.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"

namespace {
// Who drags it reads the rest.
bool scrollsAside(Rect cut) {
  return std::ranges::any_of(Scenes::all<ScrollView>(false), [&](const ScrollView* one) {
    const Rect area = one->object().screenRect();
    const bool isAtRim = std::abs(area.x - cut.x) < 2 || std::abs(area.x + area.width - cut.x - cut.width) < 2;
    return one->horizontal && isAtRim &&
           cut.y + cut.height < Screen::size().y - area.y + 2;  // a list in it may cut it, too
  });
}
// A field holds more than it shows.
bool isTyped(std::string text) {
  std::erase(text, '|');  // the caret
  return std::ranges::any_of(Scenes::all<Control>(false), [&](const Control* one) {
    return one->kind == Control::Kind::Input && one->text == text;
  });
}
std::string withoutNumbers(std::string text) {
  std::erase_if(text, [](char one) { return one >= '0' && one <= '9'; });
  return text;
}

class Legible : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (++frames_ % 20 != 0) return;
    const bool onMap = UIManager::CheckUIActive(enum_UICon::UICon_WorldMap) ||  // signs lie as near as their places
                       UIManager::CheckUIActive(enum_UICon::UICon_BossArea_Develop) ||
                       !Scenes::all<SiegeMap>(false).empty();
    const int elsewhere = hud::elsewhere();
    if (onMap || elsewhere & hud::Waits) return;
    if (Scenes::find("Dropdown List")) return;     // it may lie over anything until he has chosen
    if (Page::hasNews() || web::IsOpen()) return;  // a page of the web isn't drawn, and lies over the rest
    const bool isHome = evening.atHome() || older::shown<MainUIContainer>();
    if (elsewhere & hud::Window || !isHome) return look(Page::Of::Windows, windows_, 2);
    if (frames_ % 60 == 0) look(Page::Of::All, main_, 3);  // much passes there over other things
  }

 private:
  using Seen = std::map<std::string, std::pair<Rect, int>>;  // what is wrong, where, and for how many looks
  void look(Page::Of what, Seen& before, int times) {
    std::map<std::string, Rect> now;
    Page page = Page::read(what);
    const bool isSpokenTo = hud::elsewhere() & hud::Watches;  // what comes up meanwhile lies under the talk
    constexpr size_t sign = 3;                                // a count on a picture, a key's letter
    const bool onMain = what == Page::Of::All;                // the little map shows whom it can
    std::erase_if(page.lines, [&](const Page::Line& one) {
      return one.text.size() <= sign || (onMain && one.cut.height < Screen::size().y);
    });
    for (const Page::Line& one : page.lines) {
      const Rect shows = one.shows();
      const std::string text = withoutNumbers(one.text);
      if (shows.width < one.letters.width - 3 && !scrollsAside(one.cut) && !isTyped(one.text))
        now["is cut off: " + text] = shows;
      const bool isFree = one.cut.height >= Screen::size().y;  // no list brings the rest
      if (isFree && shows.height < one.letters.height - 3) now["lies beside the display: " + text] = shows;
      for (const Page::Line* other = &one + 1; other <= &page.lines.back(); ++other) {
        const Rect both = Page::shared(shows, other->shows());
        if (!isSpokenTo && Page::isThere(both) && other->text != one.text &&
            !page.covers(both, one.under, other->under))
          now["lies under another: " + text + " | " + withoutNumbers(other->text)] = shows;
      }
      for (size_t over = one.under; over < page.panels.size(); ++over) {
        const auto& [area, kind] = page.panels[over];
        if (kind == Page::Panel::Window) break;
        const Rect hidden = Page::shared(shows, area);
        const bool isWait = one.under > 0 && runsDownOn(area, page.panels[one.under - 1].area);
        if (kind == Page::Panel::Plain && Page::isThere(hidden) && !isSpokenTo && !isWait)
          now["lies under a panel: " + text] = hidden;
      }
      if (one.letters.width > one.box.width + 3 && leavesItsPanel(page, one))
        now["runs out of its panel: " + text] = shows;
    }
    // What moves or is just coming up isn't meant to be read yet.
    Seen seen;
    for (const auto& [what, place] : now) {
      const auto known = before.find(what);
      const int looks = known != before.end() && known->second.first == place ? known->second.second + 1 : 1;
      seen[what] = {place, looks};
      if (looks == times) evening.fault("a text " + what);
    }
    before = std::move(seen);
  }
  // A bar, up to what it counts.
  static bool fills(const Rect& part, const Rect& bar) {
    constexpr float rim = 3;
    return std::abs(part.x - bar.x) < rim && std::abs(part.y - bar.y) < rim &&
           std::abs(part.height - bar.height) < 2 * rim && part.width < bar.width;
  }
  // The shade on a button runs down until it can be tapped again.
  static bool runsDownOn(const Rect& shade, const Rect& button) {
    constexpr float rim = 3;
    return std::abs(shade.x - button.x) < rim && std::abs(shade.width - button.width) < 2 * rim &&
           shade.height < button.height && shade.y > button.y - rim &&
           shade.y + shade.height < button.y + button.height + rim;
  }
  static bool leavesItsPanel(const Page& page, const Page::Line& one) {
    const Rect shows = one.shows();
    for (size_t panel = one.under; panel-- > 0;) {
      const Rect& area = page.panels[panel].area;
      const bool isFill = panel > 0 && fills(area, page.panels[panel - 1].area);
      if (!isFill && area.height >= shows.height && Page::isThere(Page::shared(shows, area)))
        return shows.x < area.x - 3 || shows.x + shows.width > area.x + area.width + 3;
    }
    return false;
  }
  int frames_ = 0;
  Seen windows_, main_;
};
}  // namespace

std::unique_ptr<Eye> eyes::legible(Evening& evening) { return std::make_unique<Legible>(evening); }
