#pragma once
#include "core/Hook.h"
#include "engine/Precompiled.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/QuestionWindow.h"

struct _TextData_ItemInfo_New;

// How an item came out of its reinforcement. The back key closes it without an answer.
class UICon_ConfirmWin_UpgradeReward : public QuestionWindow {
 public:
  WIDGETS(_BgImage, _Text_Title, _ItemIcon, _Text_ItemName, _Text_OldStep, _Text_NewStep, _UpgradeStepCon,
          _UpgradeStatCon, _DistroyTextCon, _SuccessEffs, _FailEffs)
  Widgets _List_LineImage{this, "_List_LineImage", 2}, _ListItem_ItemStat{this, "_ListItem_ItemStat", 8};
  CLICKS(ClickConfirm)

  // No item: it is destroyed. `iResult`: 0 success, 107 failure, 108 a step down, 109 back to the start, 110 destroyed,
  // 116 protected.
  void SetConfirm(Delegate_ConfirmReceive_UpgradeReward _receive, const ItemLiveData_New* ItemData,
                  const _TextData_ItemInfo_New& ItemInfo, int iOldStep, int iResult);
  void ClickConfirm();

 private:
  void tint(Color lines, Color background);
  void outcome(bool success);
  Delegate_ConfirmReceive_UpgradeReward Receive;
};

// A line of the result: what one of the item's stats was before, and how many steps it has moved.
void plainStatLine(SceneObject& row, int item, int stat, int oldStep, int difference);
namespace ui {
inline Hook<void(SceneObject& row, int item, int stat, int oldStep, int difference)> showUpgradeStat{
    "ListItem_UpgradeStat.Set", plainStatLine};
}
