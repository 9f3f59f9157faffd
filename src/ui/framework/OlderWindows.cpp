#include "ui/framework/OlderWindows.h"

#include "engine/base/State.h"
#include "engine/ui/LayoutGroup.h"
#include "ui/framework/UIManager.h"

namespace {
std::vector<Ref<SceneObject>>& all() {
  static auto& windows = *new std::vector<Ref<SceneObject>>;
  return windows;
}
const bool goWithTheCharacter = (onReset(Life::Character,
                                         [] {
                                           for (const Ref<SceneObject>& window : std::exchange(all(), {}))
                                             if (window) window->destroy();
                                         }),
                                 true);
}  // namespace

SceneObject& older::place(const std::string& name, enum_WindowType type) {
  constexpr auto layer = enum_SortingLayer::UIMiddle;
  SceneObject& object = SceneObject::create(name, UIManager::UIParent.at(size_t(layer)).get());
  object.hide();
  object.stretch();
  UICon::beingLoaded = {type, layer, 0};
  all().push_back(&object);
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
static void tell(const std::function<void(UICon&)>& news) {
  for (const Ref<SceneObject>& window : std::vector(all()))
    if (window && window->activeSelf()) guarded("refreshing " + window->name, [&] { news(*window->get<UICon>()); });
}
void older::tellItemsChanged() {
  tell([](UICon& window) { window.OnItemsChanged(); });
}
void older::tellBadgesChanged() {
  tell([](UICon& window) { window.OnBadges(); });
}
void older::tellSkillsChanged(bool listToo) {
  tell([listToo](UICon& window) { window.OnSkillsChanged(listToo); });
}
