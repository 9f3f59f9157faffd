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

static void tell(const std::string& what, const std::function<void(UICon&)>& news, bool tellsAll = true) {
  for (const auto& [window, staysOpen] : std::vector(all()))
    if (window && window->activeSelf() && (tellsAll || !staysOpen))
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
