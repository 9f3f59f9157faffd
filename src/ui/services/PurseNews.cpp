#include "ui/services/PurseNews.h"

#include "engine/base/Listeners.h"

namespace {
Listeners<> changed;

struct PurseListener : Component {
  explicit PurseListener(std::function<void()> draws) : draw(std::move(draws)) {}
  void onEnabled() override { number = changed.add(draw); }
  void onDisabled() override { changed.stop(number); }
  const std::function<void()> draw;
  int number = 0;
};
}  // namespace

void redrawWithPurse(View& view, std::function<void()> draw) { view.object().add<PurseListener>(std::move(draw)); }
void tellPurseChanged() { changed.tell(); }
