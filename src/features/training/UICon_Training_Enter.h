#pragma once
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/training/Control_Training_Manage.h"

// The keeper of a ground sells hours there, lets the player in and out, and members of its guild to its books.
class UICon_Training_Enter : public GroundStats<GroundFace<UICon>> {
 public:
  Child<::Control_Training_Manage> Control_Training_Manage{this, "Control_Training_Manage"};
  WIDGETS(CenterCon, Image_TrainingCenter_Inuse, Text_TrainingCenter_Intro, Text_TrainingCenter_RemainInuseTime,
          Text_TrainingCenter_FreeTimeExplain, Text_TrainingCenter_AddTime, Image_TrainingCenter_UseCostType,
          Text_TrainingCenter_UseCost, Text_Btn_Enter, AddTimeCon, Bot_Btn)
  CLICKS(ClickManage, ClickCancel, ClickEnter)
  CLICKS_EACH(4, ClickTimeControl)

  void OpenBy(uint64_t, int ground, bool) override { Open(ground); }
  void Open() override { Open(Int32_DetailTID); }
  void Open(int ground);  // there is nothing to show without one
  void onBuilt() override {
    follow(*this, GameMain::purseChanged, [this] { drawChoice(); });
  }
  void Close() override;
  void GetDataResult(int ground);
  void ClickManage();
  void ClickTimeControl(int control);  // none, one less, one more, as many as he may have
  void ClickCancel() { Close(); }
  void ClickEnter();

 private:
  void showRemainTime();
  void drawChoice();
  int64_t price() const;
  void askToPay(bool mayStandThere);
  void askToGiveUp(int other);
  int Int32_DetailTID = 0;
  int UInt32_AddTime = 0;  // hours
};
