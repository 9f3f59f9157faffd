#pragma once
#include "core/Clones.h"
#include "features/clones/PositionButton.h"
#include "ui/items/PresetUI.h"

// How a clone behaves. What is chosen here counts once it is saved.
class Control_Clone_Setting : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<PresetUI> _PresetUI{this, "_PresetUI"};
  Children<PositionButton> _PositionButton{this, "_PositionButton", 3};
  Widgets _Button_Mode{this, "_Button_Mode", 2}, Image_Mode{this, "Image_Mode", 2};
  Widgets _Button_ItemMain{this, "_Button_ItemMain", 2}, Image_ItemMain{this, "Image_ItemMain", 2};
  WIDGETS(_Button_Setting)
  CLICKS(ClickCloneSettingSave, ClickCloneType)
  CLICKS_EACH(2, ClickCloneManner, ClickCloneItemRooting)

  void Open(int slot);
  void SubTabSetting();               // as the server has it
  void ClickClonePreset(int preset);  // from 0
  void ClickCloneType(int type);      // from 1
  void ClickCloneManner(int mode);
  void ClickCloneItemRooting(int mode);
  void ClickCloneSettingSave();
  void onBuilt() override;

 private:
  void draw();
  CloneSetting _CloneSetting;
  int _iSubIndex = 0;
};
