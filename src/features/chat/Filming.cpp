// Operators film the world without what lies over it.
#include "core/Filming.h"

#include "engine/ui/Widget.h"
#include "features/chat/MiniChattingUIContainer.h"
#include "features/chat/UICon_Chat.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"

namespace {
// Stands faintly in a corner while the screens are away, and brings them back.
class Button_MainUIOn : public Component {
 public:
  void onEnabled() override { UIManager::UIInvisibleInut(object()); }
  void onFrame() override {
    if (!GameMain::films(Film::NoScreens)) object().destroy();
  }
  void onDisabled() override { UIManager::UIInvisibleRemove(object()); }
};

// The next character hears everybody, and finds everything in its place.
class FilmingEnds : public HudPanel {
 public:
  void onDestroyed() override { GameMain::endFilming(); }
};
HUD_PANEL(FilmingEnds, "", 34)

void takeScreensAway() {
  static State<Ref<Button_MainUIOn>> there = freshPerRun;
  if (there) return;
  UIManager::AllUIClose(false);
  SceneObject& object = SceneObject::create("Button_MainUIOn", &UIManager::mainCanvas()->object());
  object.placement = {
      .anchorMin = {1, 0}, .anchorMax = {1, 0}, .pivot = {1, 0}, .position = {-16, 16}, .size = {96, 56}};
  Widget button(object.add<Control>());
  button = "UI";
  button.style().align = Align::Center;
  button.look("button.plain");
  button.alpha(0.3f);
  button.touchable(true);
  button.onClick(GameMain::endFilming);
  there = object.add<Button_MainUIOn>();
}
}  // namespace

void chat::film(size_t without) {
  auto& away = GameMain::bOperator;
  if (without < away.size())
    away[without] = !away[without];
  else
    std::fill(away.begin() + 1, away.end(), true);
  if (auto* strip = BaseScreenUI::panel<MiniChattingUIContainer>(); strip && GameMain::films(Film::NoWords))
    strip->hide();
  if (GameMain::films(Film::NoScreens)) takeScreensAway();
}
