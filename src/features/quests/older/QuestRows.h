#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "features/quests/older/OlderQuests.h"
#include "ui/Helpers.h"

// A part of the story, somebody's wish or an achievement, told of beside the list.
class ListItem_QuestType1 : public ListItem {
 public:
  WIDGETS(Image_Badge, Text_QuestName, Button_Type1_Quest, Text_Btn)
  CLICKS(ClickListItem, ClickQuestBtn)
  void show(older::QuestType type, int quest);
  void ClickListItem() override;
  void ClickQuestBtn();
};

// What a quest brings: money, experience, and as many items as there are places.
class QuestRewards {
 public:
  QuestRewards(View* owner, int items);
  void show(const older::QuestFacts& quest);

 private:
  Widget Image_RewardCoinCon, Text_RewardCoin, Image_RewardExpCon, Text_Exp;
  Children<::ItemIcon> ItemIcon;
};

// An area quest, a mission or one of the guild's: all of it stands in its row.
class ListItem_QuestType2 : public ListItem {
 public:
  WIDGETS(Image_Badge, Text_QuestName, Text_QuestGoal, Image_QuestProgressBar, Button_Type1_Quest, Text_Btn)
  QuestRewards Rewards{this, 2};
  CLICKS(ClickQuestBtn)
  void show(older::QuestType type, int quest);
  void ClickQuestBtn();
  Vec2 ownSize() const override { return {1500, 148}; }
};

// An area quest that the player is at.
class ProgressAreaQuestCon : public View {
 public:
  WIDGETS(Text_QuestName, Text_QuestGoal, Image_AreaProgressBar, Button_Type1_Reward, Text_BtnReward)
  CLICKS(ClickProgressAreaBtn)
  void show(int slot);
  void ClickProgressAreaBtn();

 private:
  int slot_ = 0;
};

// All about the picked one.
class QuestDetailContainer : public View {
 public:
  static constexpr int goals = 3;
  WIDGETS(Text_GoalTitle, Text_GoalExplain, Button_QuickMove)
  Widgets MakeItemSliderCon{this, "MakeItemSliderCon", goals}, Text_GoalCnt{this, "Text_GoalCnt", goals},
      Image_GoalProgressBar{this, "Image_GoalProgressBar", goals};
  QuestRewards Rewards{this, 5};
  CLICKS(ClickQuickMove)
  void show(older::QuestType type, int quest);  // 0: none
  void ClickQuickMove();                        // the server brings him to what his story asks for
};
