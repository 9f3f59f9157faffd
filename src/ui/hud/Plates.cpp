// Names over people's heads, and what they say, give way where the main screen has its own words and buttons: one over
// the other, neither could be read.
#include "core/Filming.h"
#include "core/components/SpeechBubble.h"
#include "engine/base/Clock.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"
#include "ui/services/CanvasManager.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
// A button's picture and letters lie on its ground.
bool covers(const Rect& a, const Rect& b) {
  return a.x <= b.x && b.x + b.width <= a.x + a.width && a.y <= b.y && b.y + b.height <= a.y + a.height;
}

class Plates : public HudPanel {
 public:
  void onBuilt() override {
    callEvery("look", 0, 0.25, [this] {
      taken_.clear();
      if (activeInScene()) findTaken(object(), placeRoot(object()));
    });
  }
  void onLateFrame() override {
    const Ref<SceneObject> layer = UIManager::headUpLayer(), mine = myPlate();
    if (!layer) return;
    if (mine) mine->need<Control>().groupAlpha = GameMain::films(Film::NoWords) ? 0 : 1;
    for (const FollowCanvas* it : Listed<FollowCanvas>::all()) {
      SceneObject& plate = it->object();
      if (plate.parent() != layer.get() || &plate == mine.get()) continue;
      Rect names = plate.screenRect();
      names.height *= 0.75f;
      giveWay(plate.need<Control>().groupAlpha, names);
    }
    for (SpeechBubble* it : Listed<SpeechBubble>::all()) {
      if (!it->activeInScene() || it->object().parent() == mine.get()) continue;
      Rect words = it->object().screenRect();
      const float edge = words.width / 8;  // without a letter or two they are still understood
      words.x += edge, words.width -= 2 * edge;
      giveWay(it->clear, words);
    }
  }

 private:
  void giveWay(float& alpha, const Rect& words) const {
    const bool covered = std::ranges::any_of(taken_, [&](const Rect& one) { return one.overlaps(words); });
    const float step = Clock::frameTime() * 6;
    alpha = covered ? std::max(alpha - step, 0.0f) : std::min(alpha + step, 1.0f);
  }
  static Ref<SceneObject> myPlate() {  // it comes and goes with the camera
    const PC* me = FieldObjectManage::myPC.get();
    return me && me->plate ? Ref<SceneObject>(me->plate->object()) : nullptr;
  }
  // `window`: beyond it nothing shows, such as a list's further rows.
  void findTaken(const SceneObject& from, const Placed& place, const Rect* window = nullptr) {
    const Control* one = from.control;
    const Rect whole = place.turn == 0 ? place.area() : from.screenRect(),
               seen = window ? common(whole, *window) : whole;
    if (one && !(one->text.empty() && one->spriteName.empty() && one->look.empty())) take(seen);
    if (one && one->clips) window = &seen;
    for (const auto& child : from.children())
      if (child->activeSelf()) findTaken(*child, placeChild(*child, place), window);
  }
  void take(const Rect& area) {
    const bool shade = area.width > Screen::size().x / 2;
    if (shade || area.width <= 0 || area.height <= 0) return;
    if (std::none_of(taken_.rbegin(), taken_.rend(), [&](const Rect& one) { return covers(one, area); }))
      taken_.push_back(area);
  }
  std::vector<Rect> taken_;  // pixels
};
HUD_PANEL(Plates, "", 95)
}  // namespace
