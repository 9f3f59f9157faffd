#pragma once
#include "features/quests/book/UICon_Quest.h"

class ListItem_QuestType1 : public ListItem_Quest {
 public:
  void ClickListItem() override;
  std::string layoutName() const override { return "ListItem_Quest"; }
};

// The picked one, and what the player can do about it now.
class QuestDetailCon : public View {
 public:
  static constexpr int goals = 3, rewards = 5;
  WIDGETS(Text_GoalTitle, Text_GoalExplain, Text_RewardCoin, Text_Exp)
  Widgets Text_GoalCnt{this, "Text_GoalCnt", goals};
  Children<ItemIcon_New> ItemIcon_Type1Reward{this, "ItemIcon_Type1Reward", rewards, {124, 124}};
  Widget Button_Type1_Quest{this, "Button_QuestBtn"};
  CLICKS(ClickQuestBtn)
  void tell(int qidx);  // 0: none
  void ClickQuestBtn();

 private:
  int DisplayedQidx = 0;
};

// The older quest book: the player's story and what he does for people, beside what is told of the picked one; missions
// and achievements as the newer book lists them.
class QuestUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  enum QuestType { Main = 0, Area = 1, Mission = 2, Achieve = 3, Munpa = 4, Sub = 7 };
  static constexpr int innerTabs = 9;
  WIDGETS(Text_Title)
  Widgets Text_MainTab{this, "Text_MainTab", 4}, Text_InnerTab{this, "Text_InnerTab", innerTabs},
      Image_Badge_QuestTab{this, "Image_Badge_QuestTab", 4},
      Image_Badge_QuestInnerTab{this, "Image_Badge_QuestInnerTab", innerTabs};
  Child<QuestDetailCon> DetailContainer{this, "DetailContainer", {1850, 320}};
  Rows<ListItem_QuestType1> ScrollRect_QuestType1{this, "ScrollRect_QuestType1"};
  Child<MissionCon_Mission> UIType2Container{this, "UIType2Container"};
  Child<MissionCon_Achievement> UIType3Container{this, "UIType3Container"};
  CLICKS(AllMissionReward)
  CLICKS_EACH(4, ClickMainTab)
  CLICKS_EACH(innerTabs, ClickInnerTab)

  using UICon::Open;
  void Open(QuestType type);  // the story's pages, or those of the missions
  void onBuilt() override;
  void fill() override;
  void OnBadges() override;    // where a reward waits
  void ClickMainTab(int tab);  // main, sub, missions, achievements
  void ClickInnerTab(int tab);
  void SetUIType1Detail(int qidx);       // 0: none
  void ClickListItemBtnType1(int qidx);  // accepts it, claims its reward, gives it up or hears its talks again
  void AllMissionReward();               // the page of missions has a button of its own
  static void QuestNpcTalk(int qid);

 private:
  bool listsSub() const { return main_.picked() == 1; }
  QuestType opened_ = Main;
  std::vector<int> listed_;
  Tabs main_{Text_MainTab}, inner_{Text_InnerTab};
};
