#include "ui/services/PurseNews.h"

#include "core/ScreenHooks.h"
#include "engine/base/Listeners.h"
#include "ui/items/ItemIcon_New.h"

namespace {
Listeners<> purse, level;

struct NewsListener : Component {
  NewsListener(Listeners<>& hears, std::function<void()> draws) : news(hears), draw(std::move(draws)) {}
  void onEnabled() override { number = news.add(draw); }
  void onDisabled() override { news.stop(number); }
  Listeners<>& news;
  const std::function<void()> draw;
  int number = 0;
};
}  // namespace

void redrawWithPurse(View& view, std::function<void()> draw) {
  view.object().add<NewsListener>(purse, std::move(draw));
}
void tellPurseChanged() { purse.tell(); }

void redrawWithLevel(View& view, std::function<void()> draw) {
  view.object().add<NewsListener>(level, std::move(draw));
}
void screen::updateWithLevel() {
  for (ItemIcon_New* icon : Listed<ItemIcon_New>::all()) icon->levelRose();
  level.tell();
}
