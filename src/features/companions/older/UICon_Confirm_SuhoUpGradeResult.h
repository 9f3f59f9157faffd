#pragma once
#include "features/draws/CardIcon.h"
#include "features/upgrade/older/UICon_Confirm_UpgradeResult.h"

class UpgradeCon;

// Stages an attempt, at a beast's next star or an item's next level: the player starts it, sees how it ends, and goes
// on behind the dark. Whoever opens it hears of each of the three.
class UICon_Confirm_SuhoUpGradeResult : public UICon {
 public:
  using Call = Dele_Confirm_SuhoUpGradeResult_CallBack;
  enum class State { Ready, ServerWait, Processing_After_ServerCallBack, Closing, CloseReady };
  enum class ResultType { success, Fail, Destroy, Error };
  static constexpr int ranks = 7, gradesWithGround = 4;
  Child<ItemIcon_New> _itemIcon{this, "_itemIcon"};
  Child<CardIcon> _SuhoIcon{this, "_SuhoIcon"};
  Widgets Effect_GradeBg{this, "Effect_GradeBg", gradesWithGround}, WaitEffect{this, "WaitEffect", ranks};
  WIDGETS(Text_ItemName, Text_Confirm, TryEffect, UpEffect, FaildEffect, GimmickSkeleton, Cherry_BlossomSkeleton)
  CLICKS(ClickConfirm)

  State _CurState = State::Ready;
  void SetConfirm_UpgradeResult(ConfirmUpgradeResult::UpgradeType type, int i32SuhoId, Call Dele_ClickCheck,
                                Call Dele_Processing, Call Dele_ClickConfirm);
  void ItemEnchantSet(const UpgradeCon& CurUpgradeCon, const ItemIcon_New& EquipIcon);
  void ClickConfirm();
  void ResultProcessing(int result) { result_ = result; }  // an EnchantResult, of the item
  void OpenSound() override { Play_Sound("Sound_UI_Open"); }
  void Close() override;

 private:
  void UIReset();
  void OpenReady(int rank, Call check, Call processing, Call closed);
  Routine tries();
  ResultType outcome() const;
  void showOutcome(ResultType how);
  void leave();
  Routine Gimmick();
  Routine Cherry_Blossom();
  int i32_DataKey = 0;  // the beast; 0: it is about an item
  int before_ = 0;      // its stars
  uint64_t item_ = 0;
  std::optional<int> result_;  // none: no answer came
  Call _Dele_ClickCheck, _Dele_Prcessing, _Dele_ClickConfirm_AfterClosing;
};
