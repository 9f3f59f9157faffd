#pragma once
#include "core/Settings.h"
#include "ui/hud/HudPanel.h"

// The two potions under the thumb. A tap lets them be drunk by themselves, or takes the one that the player has just
// picked in his bag.
class Potions : public HudPanel {
 public:
  struct Place {
    Place(View* owner, const std::array<const char*, 8>& names, const SettingField& byItself, const int& item);
    Widget picture, forbidden, automatic, cool, offered, count, seconds, glow;
    const SettingField& byItself;
    const int& item;  // 0: none
    float whole = 0;  // length of the cool-down that runs
  } Hp, Mp;
  Potions();
  CLICKS(ClickHpPotion, ClickMpPotion)

  void onBuilt() override;
  void OnMapEntered() override;
  void OnItemsChanged() override;
  void onFrame() override;
  void moveTo(SceneObject& parent) { object().setParent(&parent, false); }  // the sleeping screen shows them too
  void ClickHpPotion() { tapped(Hp); }
  void ClickMpPotion() { tapped(Mp); }

 private:
  void draw(Place& place);
  void tapped(Place& place);
};

namespace BaseScreenUI {
void UseHpPotion();  // one was drunk, of whatever kind: its place flashes
void UseMpPotion();
}  // namespace BaseScreenUI
