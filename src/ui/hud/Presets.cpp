// The sets of equipment, with their quick slots: a button tells which one is worn and unfolds the row of them.
#include "core/PlayData.h"
#include "engine/ui/Taps.h"
#include "features/awakening/BaseScreenCon_Awake.h"
#include "ui/hud/HudPanel.h"
#include "ui/items/PresetUI.h"

namespace {
class Presets : public HudPanel {
 public:
  WIDGETS(Text_Preset)
  Child<PresetUI> _PresetUI{this, "_PresetUI"};
  CLICKS(ClickPresets)

  void OnMapEntered() override { _PresetUI->hide(); }
  void OnItemsChanged() override {
    const int worn = PlayData::_iPresetNumber;
    if (std::exchange(worn_, worn) != worn) _PresetUI->hide();
    Text_Preset = fmt::format("세트 {}", worn_ + 1);
    _PresetUI->UpdatePreset();
  }
  void ClickPresets() {
    auto& looks = *BaseScreenUI::panel<BaseScreenCon_Awake>();
    const bool covered = looks.activeSelf();
    looks.Close();
    _PresetUI->setActive(covered || !_PresetUI->activeSelf());
    Taps::changes(object());  // a second tap would fold it again, or wear the set that begins at the button's rim
    _PresetUI->UpdatePreset();
  }

 private:
  int worn_ = 0;
};
}  // namespace

HUD_PANEL(Presets, "", 64)
