#pragma once
#include "features/keys/Keys.h"
#include "ui/hud/HudPanel.h"

// Lets the keyboard play: a key presses the button of its slot, or steers. And shows on these buttons which key it is.
class BaseScreenKeyGuide : public HudPanel {
 public:
  static constexpr int slots = int(SHORTCUT_KEY::KEY_COUNT);
  Widgets GUI_Elems{this, "GUI_Elems", slots};

  void onBuilt() override;
  void onFrame() override;
  void onLateFrame() override;
  void Refresh();  // other keys, or shown no more
  bool GetKeyGuideEnable() const;
  void SetKeyGuideEnable(bool enable);

 private:
  void steer(bool may);
  void OnClickKey(SHORTCUT_KEY slot);
  std::array<Ref<SceneObject>, size_t(slots)> buttons_;
  bool steers_ = false, wasHere_ = true, mayTap_ = false;
  SHORTCUT_KEY opener_ = SHORTCUT_KEY::KEY_COUNT;  // whose key has opened a window
};
