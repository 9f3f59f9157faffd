#pragma once
#include "data/CostType.h"
#include "ui/hud/HudPanel.h"

// The player's money at the upper edge. Screens choose which two currencies they want to see; full windows borrow the
// bar while they are open.
class Currencies : public HudPanel {
 public:
  WIDGETS(Text_LeftCoin, Image_LeftCoin, Text_RightCoin, Image_RightCoin, Icon_Down, ListCon, Text_MoneyPlus_Anim,
          _SpecialCoinCon, Image_SpecialCoin, Text_SpecialCoin)
  Widgets Money{this, "Money", 15}, Image_Money{this, "Image_Money", 15}, Text_MoneyName{this, "Text_MoneyName", 15},
      Text_Money{this, "Text_Money", 15};
  CLICKS(ShowGoldIcon)

  void OnPurseChanged() override;
  void OnItemsChanged() override { OnPurseChanged(); }  // some money is an item
  void ShowGoldIcon() { ShowobjETCGoldCon(!ListCon.shown()); }
  void ShowobjETCGoldCon(bool bIsOn);  // all currencies
  void MoneyAdd(int64_t gain);
  void SetSpecialCoin(int item);
  void moveTo(SceneObject& parent, float size);

 private:
  void fillList();
  int64_t gain_ = 0;
  uint64_t gainFrame_ = 0;
};

namespace BaseScreenUI {
// What the bar was asked to show; what it can't show is left out.
extern State<enum_CostType> leftMoneyType, rightCashType;
void SetShowCoin(enum_CostType right, enum_CostType left);
inline enum_CostType CurrentRightCoinType() { return rightCashType; }
void SetSpecialCoin(int item);  // beside the bar, until it moves; 0: nothing changes
}  // namespace BaseScreenUI
