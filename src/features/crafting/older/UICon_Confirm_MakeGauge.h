#pragma once
#include "features/crafting/Recipes.h"
#include "ui/dialogs/Opener.h"
#include "ui/framework/PopUp.h"

// How far an order is. It waits full until what came of it is known.
class UICon_Confirm_MakeGauge : public PopUp {
 public:
  WIDGETS(Text_Title, Slider_Gage)
  void Open(int makeindex, int makecnt, MakeType type);
  void ItemMakeNetworkResult(int makeindex, int successcnt, int failcnt, int perpectCount);
  void onFrame() override;

 private:
  using UICon::Open;
  double began_ = 0;
};
namespace UIManager {
inline Opener<void(int index, int cnt, MakeType MakeType)> Confirm_MakeGage{enum_UICon::UICon_Confirm_MakeGauge,
                                                                            "Confirm_MakeGage"};
}
