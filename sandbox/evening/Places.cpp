// Where things stand.
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Looks.h"
#include "engine/ui/ScrollView.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/evening/Page.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"

namespace {
// What stands wrong, and where: told once it has stayed there for some looks, as much moves.
class Still {
 public:
  using Places = std::map<std::string, Rect>;
  void look(Evening& evening, const Places& now) {
    constexpr int looks = 4;
    std::map<std::string, std::pair<Rect, int>> seen;
    for (const auto& [what, place] : now) {
      const auto known = seen_.find(what);
      const int before = known != seen_.end() && known->second.first == place ? known->second.second : 0;
      seen[what] = {place, before + 1};
      if (before + 1 == looks) evening.fault(what);
    }
    seen_ = std::move(seen);
  }

 private:
  std::map<std::string, std::pair<Rect, int>> seen_;
};

bool isBelow(const SceneObject& one, const SceneObject& other) {  // or itself
  for (const SceneObject* above = &one; above; above = above->parent())
    if (above == &other) return true;
  return false;
}
bool isPutAside(const SceneObject& one) {  // with its whole layer, or with whom it follows on the field
  if (const Ref<SceneObject> field = UIManager::headUpLayer(); field && isBelow(one, *field)) return true;
  const auto isAside = [&](const SceneObject& part) { return part.placement.position.x != 0 && isBelow(one, part); };
  const auto* const olderMain = older::shown<MainUIContainer>();
  return (olderMain && isAside(olderMain->object())) ||
         std::ranges::any_of(UIManager::UIParent, [&](const Ref<SceneObject>& layer) { return isAside(*layer); });
}
const Control* clipping(const SceneObject& one) {
  for (const SceneObject* above = one.parent(); above; above = above->parent())
    if (above->control && above->control->clips) return above->control;
  return nullptr;
}
bool acts(const Control& one) { return one.touchable && (one.kind != Control::Kind::Plain || !one.clicks.empty()); }

// Nothing that takes taps lies beside the display.
class Beside : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (++frames_ % 40 != 0) return;
    constexpr float rim = 12;
    const Vec2 all = Screen::size();
    Still::Places now;
    for (const Control* one : Scenes::all<Control>(false)) {
      if (!acts(*one) || !one->interactable || clipping(one->object()) || isPutAside(one->object())) continue;
      const Rect its = one->object().screenRect();
      const bool isGround = its.width * its.height > all.x * all.y / 2;
      if (!isGround &&
          (its.x < -rim || its.y < -rim || its.x + its.width > all.x + rim || its.y + its.height > all.y + rim))
        now["beside the display lies " + Evening::called(*one)] = its;
    }
    still_.look(evening, now);
  }

 private:
  int frames_ = 0;
  Still still_;
};

// On the main screen no panel lies half over a button: what he has opened may, and signs on a button's rim.
class Covered : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (++frames_ % 40 != 0 || !evening.atHome()) return;
    std::vector<const Control*> drawn;
    for (const Control* one : BaseScreenUI::screen->allBelow<Control>(false)) {
      const Look* const look = one->look.empty() ? nullptr : Looks::find(one->look);
      if (look && look->radius < Look::round && !isOpened(one->object())) drawn.push_back(one);
    }
    Still::Places now;
    for (size_t i = 0; i < drawn.size(); ++i)
      for (size_t later = i + 1; acts(*drawn[i]) && later < drawn.size(); ++later)
        if (liesHalfOver(drawn[later]->object(), drawn[i]->object()))
          now[fmt::format("{} lies half over {}", nameOf(drawn[later]->object()), Evening::called(*drawn[i]))] =
              drawn[i]->object().screenRect();
    still_.look(evening, now);
  }

 private:
  static std::string nameOf(const SceneObject& one) {
    return one.name.empty() && one.parent() ? nameOf(*one.parent()) : one.name;
  }
  static bool isOpened(const SceneObject& one) {
    for (const SceneObject* above = &one; above; above = above->parent())
      if ((above->control && above->control->look == "window") || above->name == "_baseScreenCon_Awake") return true;
    return clipping(one);
  }
  static bool liesHalfOver(const SceneObject& one, const SceneObject& button) {
    constexpr float rim = 6;
    const Rect its = one.screenRect(), below = button.screenRect(), both = Page::shared(its, below);
    const bool isSign = its.width < below.width && its.height < 0.6f * below.height;
    return !isSign && both.width > rim && both.height > rim && !isBelow(one, button) && !below.contains(its.center()) &&
           !its.contains(below.center());
  }
  int frames_ = 0;
  Still still_;
};

// An open list of choices stands at its control.
class Choices : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (++frames_ % 20 != 0) return;
    Still::Places now;
    if (const Ref<SceneObject> list = Scenes::find("Dropdown List"); list && !standsAtItsControl(*list))
      now["an open list of choices stands beside its control"] = list->screenRect();
    still_.look(evening, now);
  }

 private:
  static bool standsAtItsControl(const SceneObject& list) {
    const Rect its = list.screenRect();
    return std::ranges::any_of(Scenes::all<Control>(false), [&](const Control* one) {
      const Rect area = one->object().screenRect();
      return one->kind == Control::Kind::DropDown && std::abs(area.x - its.x) < 3 &&
             std::abs(area.width - its.width) < 3 && its.y <= area.y + area.height && area.y <= its.y + its.height + 3;
    });
  }
  int frames_ = 0;
  Still still_;
};

// Whoever opens a window sees which tab is chosen.
class Chosen : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    constexpr double settles = 0.4;
    std::map<const ScrollView*, double> now;
    std::string hidden;
    for (const ScrollView* const list : Listed<ScrollView>::all()) {
      if (!list->enabledInScene()) continue;
      const auto known = since_.find(list);
      const double since = known == since_.end() ? evening.time : known->second;
      now[list] = since;
      if (list->moving()) now[list] = -1;  // by his finger
      if (evening.time < since + settles || now[list] < 0) continue;
      now[list] = -1;  // from now on he may scroll it away
      if (!isInSight(*list)) hidden = list->object().name;
    }
    since_ = std::move(now);
    if (!hidden.empty()) evening.fault("the chosen tab is out of sight in " + hidden);
  }

 private:
  static bool isInSight(const ScrollView& list) {
    static constexpr std::string_view marks[] = {"gold", "row.selected", "choice.on"};
    const Rect all = list.object().screenRect();
    std::vector<Rect> chosen;
    for (const Control* one : list.content().allBelow<Control>(false))  // a row may be his own
      if (std::ranges::count(marks, one->look) && !one->object().getAbove<ListItem>())
        chosen.push_back(one->object().screenRect());
    if (chosen.size() != 1) return true;
    const Rect shows = Page::shared(chosen[0], all);
    return shows.width > chosen[0].width / 2 && shows.height > chosen[0].height / 2;
  }
  std::map<const ScrollView*, double> since_;  // they show; negative: they have been looked at
};
}  // namespace

std::unique_ptr<Eye> eyes::beside(Evening& evening) { return std::make_unique<Beside>(evening); }
std::unique_ptr<Eye> eyes::covered(Evening& evening) { return std::make_unique<Covered>(evening); }
std::unique_ptr<Eye> eyes::choices(Evening& evening) { return std::make_unique<Choices>(evening); }
std::unique_ptr<Eye> eyes::chosen(Evening& evening) { return std::make_unique<Chosen>(evening); }
