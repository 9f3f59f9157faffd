#pragma once
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/QuestionWindow.h"

// Offers a quest: what is to be done, and what it brings.
class UICon_ConfirmWin_QuestAccept : public QuestionWindow {
 public:
  WIDGETS(Text_Title, _RewardItem, Image_RewardCoinCon, Text_RewardCoin, Image_RewardExpCon, Text_Exp, Text_GoalExplain,
          _LockImage)
  Widgets Image_IconBg{this, "Image_IconBg", 5}, ItemIcon{this, "ItemIcon", 5};
  CLICKS(Click_Confirm, Click_Cancel)

  void QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele);
  void Click_Confirm() { answer(Receive, "Sound_UI_Confirm", true); }
  void Click_Cancel() { refuse("Sound_UI_Cancle"); }
  void Close() override { refuse(nullptr); }

 private:
  void showRewards(int quest);
  void refuse(const char* sound);
  Delegate_ConfirmReceive_QuestAccept Receive;
};
