#pragma once
#include "features/crafting/Recipes.h"
#include "ui/dialogs/Opener.h"
#include "ui/framework/PopUp.h"

// Makes something: when the gauge is full the order leaves under a white sheet, which clears over what came of it.
class UICon_Confirm_MakeGauge : public PopUp {
 public:
  WIDGETS(Text_Title, Slider_Gage, _Food_Make, _Item_Make)
  void Open(int makeindex, int makecnt, int makematerial_1, int makematerial_2, int makematerial_3, int makematerial_4,
            int makematerial_5, int makematerial_6, MakeType _Type);
  void ItemMakeNetworkResult(int makeindex, int successcnt, int failcnt, int perpectCount);
  void onDisabled() override;  // the sheet never stays behind

 private:
  using UICon::Open;
  Routine make(int recipe, int count, std::vector<int> materials);
  void clear();  // the sheet, and then the gauge
  RoutineHandle making_;
  bool covered_ = false;
};
namespace UIManager {
inline Opener<void(int index, int cnt, int val_1, int val_2, int val_3, int val_4, int val_5, int val_6,
                   MakeType MakeType)>
    Confirm_MakeGage{enum_UICon::UICon_Confirm_MakeGauge, "Confirm_MakeGage"};
}
