#pragma once
#include "features/companions/CompanionKind.h"
#include "features/companions/FigureStage.h"

// How the chosen beast or transformation looks. The player can give its looks to the one that he uses.
class Control_AppearanceCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<FigureStage> Image_appearance{this, "Image_appearance"};
  WIDGETS(Image_SuhoGrade, Image_HighLight, Button_Wear, CurrentSkinBtn, Text_CurrentTransformSkinName,
          Text_SelectedTransformSkinName)
  CLICKS(ClickEquipSkin, ClickDequipSkin)
  void Open(const CompanionKind& kind);
  void select(int piece);
  void showWorn();
  void ClickEquipSkin();
  void ClickDequipSkin();

 private:
  const CompanionKind* kind_ = nullptr;
  int selected_ = 0;
};

namespace NetworkMain {
void SendSkinEquip(int iType, int iSkinIndex);  // 0: its own looks again
}
