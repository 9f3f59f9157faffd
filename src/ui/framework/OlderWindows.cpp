#include "ui/framework/OlderWindows.h"

#include "engine/base/State.h"
#include "engine/ui/LayoutGroup.h"
#include "ui/framework/UIManager.h"

namespace {
struct Window {
  Ref<SceneObject> object;
  bool staysOpen;
};
std::vector<Window>& all() {
  static auto& windows = *new std::vector<Window>;
  return windows;
}
const bool goWithTheCharacter = (onReset(Life::Character,
                                         [] {
                                           for (const Window& window : std::exchange(all(), {}))
                                             if (window.object) window.object->destroy();
                                         }),
                                 true);

class StandIn : public Component {
 public:
  Ref<UICon> window;
  void onEnabled() override {
    const enum_UICon key = window->_enum_UICon;
    if (const Ref<UICon> before = UIManager::dic_UICon.get(key); before && before != window) {
      before->hide();
      std::erase(UIManager::list_EscapeUICon, before);
      before->object().destroy();  // it is loaded anew when it is wanted
    }
    UIManager::dic_UICon[key] = window;
  }
  void onDisabled() override {
    if (window && UIManager::dic_UICon.get(window->_enum_UICon) == window)
      UIManager::dic_UICon.erase(window->_enum_UICon);
  }
};
}  // namespace

SceneObject& older::place(const std::string& name, enum_WindowType type, bool staysOpen) {
  constexpr auto layer = enum_SortingLayer::UIMiddle;
  SceneObject& object = SceneObject::create(name, UIManager::UIParent.at(size_t(layer)).get());
  object.hide();
  object.stretch();
  UICon::beingLoaded = {type, layer, 0};
  all().push_back({&object, staysOpen});
  return object;
}
void older::standIn(UICon& window, enum_UICon today) {
  const std::string layout = window.layoutName();
  for (const enum_UICon key : UIManager::definedScreens())
    if (nameOf(key) == layout) today = key;
  if (today == enum_UICon::UICon_None) return;
  window._enum_UICon = today;
  window.object().add<StandIn>().window = window;
}
void older::stand(View& part, Vec2 corner, Vec2 from) {
  part.object().tag = LayoutGroup::overlay;
  part.object().setLastSibling();
  part.object().need<Control>().look = "window";
  Placement& place = part.object().placement;
  place.anchorMin = place.anchorMax = place.pivot = corner;
  place.position = from;
}
void older::pin(SceneObject& mark, SceneObject& button) {
  mark.setParent(&button);
  mark.tag = LayoutGroup::overlay;
  mark.need<Control>().look = "badge";
  mark.placement.anchorMin = mark.placement.anchorMax = mark.placement.pivot = {1, 1};
  mark.placement.position = {};
  mark.setSize({24, 24});
}
SceneObject& older::badge(SceneObject& button) {
  SceneObject& mark = SceneObject::create("Image_Badge", &button);
  pin(mark, button);
  return mark;
}

bool older::isOne(const UICon& window) {
  return std::ranges::any_of(all(), [&](const Window& one) { return one.object == &window.object(); });
}

// Those that stand in for today's screens hear it as these do.
static void tell(const std::string& what, const std::function<void(UICon&)>& news, bool tellsAll = true) {
  for (const auto& [window, staysOpen] : std::vector(all()))
    if (window && window->activeSelf() && !window->get<StandIn>() && (tellsAll || !staysOpen))
      guarded(what + " " + window->name, [&] { news(*window->get<UICon>()); });
}
void older::closeAll() { tell("closing", &UICon::Close, false); }
void older::tellItemsChanged() {
  tell("refreshing", [](UICon& window) { window.OnItemsChanged(); });
}
void older::tellBadgesChanged() {
  tell("refreshing", [](UICon& window) { window.OnBadges(); });
}
void older::tellSkillsChanged(bool listToo) {
  tell("refreshing", [listToo](UICon& window) { window.OnSkillsChanged(listToo); });
}
