#include "ui/dialogs/Opener.h"

namespace {
Routine fillLater(enum_UICon key, Place place, std::function<void(UICon&)> fill) {
  co_await UIManager::UISet(key);
  co_await nextFrame;
  const Ref<UICon>* known = UIManager::dic_UICon.find(key);
  if (!known || !*known) co_return;
  const Ref<UICon> window = *known;
  if (place == Place::Front) window->object().setLastSibling();
  fill(*window);
}
}  // namespace

RoutineHandle fillWindow(enum_UICon key, Place place, std::function<void(UICon&)> fill) {
  return UIManager::instance->start(fillLater(key, place, std::move(fill)));
}
