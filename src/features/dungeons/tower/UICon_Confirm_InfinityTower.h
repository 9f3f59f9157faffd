#pragma once
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"

// A floor's end with all that can follow. Who wants to keep going is taken on by itself after ten seconds.
class UICon_Confirm_InfinityTower : public UICon {
 public:
  enum Result { Won = 0, Lost = 1 };
  WIDGETS(_Text_EXP, _Text_Confirm, _Btn_Next, _Btn_Quit, _Btn_Accept, _Btn_Retry)
  Widgets _Arr_Reward_Item_Parents{this, "_Arr_Reward_Item_Parents", 4};
  Children<ItemIcon_New> _Arr_Reward_Item{this, "_Arr_Reward_Item", 4, {124, 124}};
  CLICKS(ClickNext, ClickQuit, ClickAccept, ClickRetry)

  void Confirm_InfinityTower(int iResult, const std::vector<int>& itemID, const std::vector<int>& itemCount,
                             const std::vector<bool>& ItemRoundType, int64_t iEXP);
  void onDisabled() override;  // whoever closes it, or has left, isn't taken on; whoever sleeps is
  void ClickNext();
  void ClickQuit();
  void ClickAccept();
  void ClickRetry();

 private:
  static bool isOver(int result);  // nothing more to climb or to try
  void go(int entry);
  void countDown(int result);
  int left_ = 0;  // seconds
};
