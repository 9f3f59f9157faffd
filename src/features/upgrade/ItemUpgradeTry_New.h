#pragma once
#include "engine/media/AnimationController.h"
#include "features/upgrade/Upgrades.h"
#include "ui/items/ItemIcon_New.h"

// The attempt to enchant an item, over everything: hammering, whose last blow sends the request, then how it ends. All
// other sounds and the map's music are silent meanwhile, however it closes.
class ItemUpgradeTry_New : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(_TryCanvas, Text_Button_Confirm, Glow, Hammer, Sparks, Shards)
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  CLICKS(Close)

  void Open(uint64_t uItemUnique, uint64_t uMatterUnique, bool Protected);
  void showResult(int result);  // the reply has come, and the bag has it
  void OnAnimationEvent(int etype);
  void Close();

  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;
  void onFrame() override;

 private:
  void swing(double seconds);  // the hammer goes up, and comes down after them
  void EnchantResult();        // opens the window that tells all
  uint64_t targetUnique = 0, materialUnique = 0;
  bool _iProtected = false;
  std::optional<int> _iResult;  // none: it isn't known yet
  std::optional<ItemLiveData_New> before_;
  bool asked_ = false;
  Ref<AnimationController> MyAnimator;
};
