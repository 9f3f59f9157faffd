#pragma once
#include "features/events/UICon_Event.h"
#include "features/events/pass/Passes.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

// What a step gives to one grade.
class SeasonPassStepReward : public View {
 public:
  Child<ItemIcon_New> RewardIcon{this, "RewardIcon"};
  WIDGETS(Img_Btn, Obj_Filter, Obj_Lock, Obj_Completed, EFF_Stamp)
  CLICKS(ClickRewardReceive)
  void ClickRewardReceive();
  void show(int pass, const _TextData_SeasonPass_Reward& step, int grade);

 private:
  int passIdx = 0, passStep = 0, passGrade = 0;
  std::optional<passes::Slot> before_;
};
class ListItem_PassStep : public View {
 public:
  Children<SeasonPassStepReward> List_Rewards{this, "List_Rewards", passes::grades};
  WIDGETS(Text_Step0)
};

// A grade that is on sale.
class ListItem_PassCostInfo : public View {
 public:
  WIDGETS(Text_PassName, Img_Cost, Text_CostValue, Img_Btn, Text_BtnCondition)
  CLICKS(ClickBuy)
  void ClickBuy();
  void show(int product, bool bought);

 private:
  int _cashShopIdx = 0;
};

class ListItem_PassReward : public View {
 public:
  Child<ItemIcon_New> RewardItem{this, "RewardItem"};
  WIDGETS(Text_RewardStep, Text_RewardName)
};
class Control_PassRewardList : public EventPopUp {
 public:
  Children<ListItem_PassReward> List_PassRewards{this, "List_PassRewards", 30};
  void show(int pass, int grade);
};

class ListItem_PassMission : public View {
 public:
  WIDGETS(Text_MissionExplain, Img_ProgressBar, Text_Point, Text_MissionState)
  void show(const stSeasonPassQuestSendInfo& mission);
};
class Control_PassMissionList : public EventPopUp {
 public:
  static constexpr int tabs = 3;
  Widgets Text_SubTabs{this, "Text_SubTabs", tabs}, List_SubTabSelected{this, "List_SubTabSelected", tabs};
  Children<ListItem_PassMission> List_Missions{this, "List_Missions", 25};
  WIDGETS(Obj_NoneList)
  CLICKS_EACH(tabs, ClickMainTab)
  void fill() override;
  void ClickMainTab(int tab);

 private:
  Tabs tabs_{Text_SubTabs, List_SubTabSelected};
};

class UICon_SeasonPass : public UICon {
 public:
  static constexpr int tabs = 5, steps = 30;
  Widgets Obj_MainTabs{this, "Obj_MainTabs", tabs}, Obj_MainTabSelected{this, "Obj_MainTabSelected", tabs},
      Text_MainTabs{this, "Text_MainTabs", tabs}, Obj_MainTabBadge{this, "Obj_MainTabBadge", tabs},
      List_PassRewardItems{this, "List_PassRewardItems", passes::grades},
      List_PassRewardItemsImg{this, "List_PassRewardItemsImg", passes::grades};
  Children<ListItem_PassStep> List_PassSteps{this, "List_PassSteps", steps};
  Children<ListItem_PassCostInfo> List_PassItems{this, "List_PassItems", passes::grades};
  Child<Control_PassRewardList> _control_Rewards{this, "_control_Rewards"};
  Child<Control_PassMissionList> _control_Missions{this, "_control_Missions"};
  WIDGETS(Text_PassName, Text_PassLevel, Text_PassExp, Img_PassExp, Text_SeasonPassPeriod, Text_RewardPeriod)
  WIDGETS(Pass, Text_NoPass, Button_AllReward)
  CLICKS(ClickMissionList, ClickAllRewardReceive)
  CLICKS_EACH(tabs, ClickMainTab)
  CLICKS_EACH(passes::grades, ClickPassRewardList)

  void fill() override;
  virtual void refresh();  // the state has changed
  void Close() override;
  void OnBadges() override;
  void ClickMainTab(int tab);
  void ClickPassRewardList(int grade);
  void ClickMissionList();
  void ClickAllRewardReceive();
  int pass() const;    // that is chosen; 0: none
  bool stamps = true;  // fall onto what is taken

 protected:
  int ahead = 0;  // the bar counts to the next step, or to the one behind it

 private:
  void refuse();  // it has ended before the player's eyes
  void showProgress();
  Tabs tabs_{Text_MainTabs, Obj_MainTabSelected};
  std::vector<int> passes_;
};
