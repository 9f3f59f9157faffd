#pragma once
#include "features/training/GroundFace.h"
#include "ui/Helpers.h"

// How the ground is used: its words to visitors, and what an hour costs.
class ManageCon_Use : public GroundStats<GroundFace<View>> {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(InputField_Intro, Text_TrainingCenter_CostChangeRemainTime, Button_CostChange, Button_Intro)
  CLICKS(ClickCostChange, SetIntro)
  void SetManage_Use(int ground);
  void ClickCostChange();
  void CostChange_ConfirmRecive(int64_t price);
  void SetIntro();
  void IntroResultFail() { InputField_Intro = intro_; }

 private:
  int Int32_ManageTID = 0;
  std::string intro_;  // as visitors read it
};

// Its grade, and the points that each grade brings.
class ManageCon_Level : public GroundStats<View> {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_Training_Grade, Image_Training_Exp, Text_Training_Exp, Image_Training_GradeUpCostType,
          Text_Training_GradeUpCost, Button_GradeUp, Text_GradeMaintainTime, Text_GradeMaintainExp,
          Image_GradeMaintainExp, Text_Training_RemainStat, Button_Reset, Button_pluse_Pow, Button_plus_Con,
          Button_plus_Agility, Button_plus_Technic, _Text_BottomExplain)
  CLICKS(ClickGradeUp, ClickStatInit)
  CLICKS_EACH(5, ClickStatUp)
  static int64_t GetMaxExp(int scale);  // what the next grade takes
  void SetManage_Level(int ground);
  void ClickGradeUp();
  void ClickStatInit();
  void ClickStatUp(int stat);  // from 1

 private:
  int Int32_ManageTID = 0;
};

// What visitors have paid, and what the ground is defended with.
class ManageCon_Storage : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Image_HoldMoney_CostType, Text_HoldMoney, Image_PreviousAuctionWinningBid_CostType,
          Text_PreviousAuctionWinningBid, Image_MaximumBidAmount_CostType, Text_MaximumBidAmount, Button_Keep,
          Button_TakeOut, Image_AutoDefenceCheck, Button_AutoDefence, _Obj_Button_To_Tranning,
          _Obj_Button_To_BangPaMaseter, _Obj_Button_To_BangPaStorage, _Obj_Button_To_BangPaStorage_Old,
          _Obj_Button_To_AllBangPaMembers, _Text_Bottom_Explain)
  CLICKS(ClickAutoDefence, ClickKeep, ClickTakeOut, ClickTakeOut_To_BangPaMaster, ClickTakeOut_To_BangPaMembers)
  void SetManage_Storage(int ground);
  void ClickAutoDefence();
  void ClickKeep();
  void ClickTakeOut() { takeOut(TrainingSetting::ToGuild); }
  void ClickTakeOut_To_BangPaMaster() { takeOut(TrainingSetting::ToMaster); }
  void ClickTakeOut_To_BangPaMembers() { takeOut(TrainingSetting::ToMembers); }

 private:
  void ButtonSet();
  void takeOut(TrainingSetting where);
  int Int32_ManageTID = 0;
};

// The holder's side of a ground. All members may look, their master decides.
class Control_Training_Manage : public UICon {
 public:
  Widgets Text_MainTab{this, "Text_MainTab", 3}, MainTabSelected{this, "MainTabSelected", 3};
  Child<::ManageCon_Use> ManageCon_Use{this, "ManageCon_Use"};
  Child<::ManageCon_Level> ManageCon_Level{this, "ManageCon_Level"};
  Child<::ManageCon_Storage> ManageCon_Storage{this, "ManageCon_Storage"};
  CLICKS_EACH(3, ClickTab)
  using UICon::Open;
  void Open(int ground);
  void ClickTab(int tab);
  void UpdateManage() { ClickTab(Int32_CurTab); }
  void ManageInfoUpdate();

 private:
  int Int32_ManageTID = 0, Int32_CurTab = 0;
  Tabs tabs_{Text_MainTab, MainTabSelected};
};
