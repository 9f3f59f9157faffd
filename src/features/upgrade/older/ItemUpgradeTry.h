#pragma once
#include "engine/media/AnimationController.h"
#include "engine/scene/Tween.h"
#include "features/inventory/older/ItemIcon.h"
#include "features/upgrade/older/StatInfoListItem.h"

class ItemUpgradeUIContainer;

// The older smith at work. Until his last blow, which sends the request, the player can take it back; then the display
// goes dark, and in its light again he reads how it ended.
class ItemUpgradeTry : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Image_ResultBg, Text_ItemName, Text_Result, StatContainer, Button_Confirm, Text_Button_Confirm, Text_UpBefore,
          Text_UpAfter, FadeInOutImage, SucEffObj, Shards)
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  StatInfoList StatInfoListItem{this, "StatInfoListItem", 8};
  CLICKS(ButtonClick)

  void Open_New(bool test);                        // test: with any item, and a result of its own
  void ItemNetworkResult(int result, int detail);  // the reply has come, and the bag has it
  void ButtonClick();                              // takes it back, or goes on

  void onBuilt() override;
  void onDisabled() override;
  void onFrame() override;

 private:
  ItemUpgradeUIContainer& smith() const;
  void OnAnimationEvent(int etype);
  void BarReached_New();
  void ApplyUpgradeResult();
  void StartFadeOut();
  void StartFadeIn();

  Ref<AnimationController> MyAnimator;
  Tween fading_;  // what was destroyed
  std::optional<ItemLiveData_New> before_;
  std::optional<int> iUpgradeResult;  // none: it isn't known yet
  int iUpgradeResultDetail = 0;
  bool bCancelable = true, asked_ = false, bTest = false;
};
