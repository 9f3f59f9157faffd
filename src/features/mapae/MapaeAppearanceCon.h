#pragma once
#include "features/companions/FigureStage.h"
#include "features/mapae/Tablets.h"

// Any horse that the player has collected, to look at and to ride by its looks, with his guild's flag or without.
class MapaeAppearanceCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<FigureStage> Image_MapaeAppearance{this, "Image_MapaeAppearance"};
  WIDGETS(Text_CurrentMapaeSkinName, Btn_Equip, Btn_Dequip, Obj_MunpaFlagVisible, Img_CheckMark, FlagHolder,
          Image_FlagMark, Image_FlagMarkBg)
  Widgets FlagFold{this, "FlagFold", 32};
  CLICKS(ClickEquipSkin, ClickDequipSkin, ClickFlagVisible)
  void onBuilt() override;
  void onFrame() override;

  void Open();
  void draw();
  void pick(int tablet);
  int picked() const { return tablet_; }
  void ClickEquipSkin();
  void ClickDequipSkin();
  void ClickFlagVisible();

 private:
  void showFlag();
  int tablet_ = 0, worn_ = 0;
  float wind_ = 0;
};
