#pragma once
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"

namespace ConfirmUpgradeResult {
enum class UpgradeType : int { ItemEnchant = 0, RingEnchant, FiveStorn, SinSu };
}
namespace older {
// Goes on when the loading screen has darkened all, or at once while it does something else. What comes then clears it.
void behindTheDark(std::function<void()> then);
void clearTheDark();
}  // namespace older

// An item before its enchantment, in a light of its grade. The player starts it here, sees how it ends, and goes on
// behind the dark.
class UICon_Confirm_UpgradeResult : public UICon {
 public:
  enum class State { Ready, ServerWait, Processing, Processing_After_ServerCallBack, Closing, CloseReady };
  WIDGETS(Text_Confirm, Image_ItemImage, Text_ItemName, TryEffect, GimmickSkeleton, Cherry_BlossomSkeleton)
  Child<ItemIcon_New> _itemIcon{this, "_itemIcon"};
  Widgets WaitEffect{this, "WaitEffect", 7}, UpEffect{this, "UpEffect", 1}, FaildEffect{this, "FaildEffect", 1};
  CLICKS(ClickConfirm)

  void SetConfirm_UpgradeResult(ConfirmUpgradeResult::UpgradeType type, uint64_t item);
  // One that has ended already: 0 well, 1 not, 4 with the item's end.
  void SetConfirm_UpgradeResult(int BeforeUp, int result, int detail, int index, bool boundType,
                                Delegate__Confirm_UpgradeResult dele);
  void ClickConfirm();
  void ResultProcessing(int result);  // the reply has come, and the bag has it
  void OpenSound() override { Play_Sound("Sound_UI_Open"); }
  void onFrame() override;
  void Close() override;

 private:
  void begin(int light, int grade);  // there is one for each
  Routine ends(bool success, bool destroyed);
  void SetItemName();
  Routine PlayItemDisappear();
  Routine Gimmick();
  Routine Cherry_Blossom();
  State _CurState = State::Ready;
  uint64_t item_ = 0;  // 0: it is known by its kind alone
  Delegate__Confirm_UpgradeResult seen_;
};
