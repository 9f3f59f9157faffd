#pragma once
#include "engine/ui/View.h"

class PresetButton : public View {
 public:
  WIDGETS(_PresetIndexText, _PresetText, _LockImage, _SelectObject, _CooltimeImage)
  CLICKS(ClickPresetButton)
  int preset = 0;
  bool locked = false;
  void show(bool open, bool chosen);
  void ClickPresetButton();
  void onFrame() override;
  Vec2 ownSize() const override { return {144, 84}; }
};

// The player's sets of equipment: which one is worn, which are still to be opened. Elsewhere it only shows a set.
class PresetUI : public View {
 public:
  Children<PresetButton> _Buttons{this, "_Buttons", 3};
  std::function<void(int preset)> chosen;  // in place of the change of what the player wears

  void UpdatePreset();               // the player's own
  void SetPreset(int PresetNumber);  // this one
  bool GetLock(int preset) const { return _Buttons[size_t(preset)].locked; }
  void onBuilt() override;
  Vec2 ownSize() const override { return {460, 84}; }
};
