#pragma once
#include "engine/Precompiled.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/QuestionWindow.h"
#include "ui/items/ListItem_UpgradeStat.h"

struct _TextData_ItemInfo_New;

// How an item came out of its reinforcement. However it closes, the asker hears that it was seen.
class UICon_ConfirmWin_UpgradeReward : public QuestionWindow {
 public:
  WIDGETS(_BgImage, _Text_Title, _ItemIcon, _Text_ItemName, _Text_OldStep, _Text_NewStep, _UpgradeStepCon,
          _UpgradeStatCon, _DistroyTextCon, _SuccessEffs, _FailEffs)
  Widgets _List_LineImage{this, "_List_LineImage", 2};
  Children<ListItem_UpgradeStat> _ListItem_ItemStat{this, "_ListItem_ItemStat", 8};
  CLICKS(ClickConfirm)

  // No item: it is destroyed. `iResult`: 0 success, 107 failure, 108 a step down, 109 back to the start, 110 destroyed,
  // 116 protected.
  void SetConfirm(Delegate_ConfirmReceive_UpgradeReward _receive, const ItemLiveData_New* ItemData,
                  const _TextData_ItemInfo_New& ItemInfo, int iOldStep, int iResult);
  void ClickConfirm() { Close(); }
  void Close() override;

 private:
  void tint(Color lines, Color background);
  void outcome(bool success);
  Delegate_ConfirmReceive_UpgradeReward Receive;
};
