#pragma once
#include "features/fortune/Fortune.h"
#include "ui/Helpers.h"

class EquipAndFortunePresetTab : public View {
 public:
  WIDGETS(_TabNameText, _SelectedObejct)
  void SetActive(bool on);
  Vec2 ownSize() const override { return {200, 76}; }
};

// Which page of fortune cards comes with each set of equipment.
class UICon_Confirm_FortunePreset : public UICon {
 public:
  static constexpr int sets = 3;  // of equipment
  Children<EquipAndFortunePresetTab> _MainTab{this, "_MainTab", sets};
  Widgets _Text_Fortune{this, "_Text_Fortune", fortune::tabs},
      _DropDown_FortunePreset{this, "_DropDown_FortunePreset", fortune::tabs};
  CLICKS_EACH(3, ClickMainTab)
  CLICKS(Click_PresetApplyButton)

  void onBuilt() override;
  void fill() override;
  void take();  // what the server has
  void ClickMainTab(int set);
  void Click_PresetApplyButton();
  Vec2 ownSize() const override { return {860, 560}; }

 private:
  int& chosen(int tab) { return pages_[size_t(tab * sets + set_)]; }
  std::array<int, 6> pages_{};
  int set_ = 0;
};
