#include "Story.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestRules.h"
#include "features/quests/book/UICon_Quest.h"

namespace {
class Book : public Story {
 protected:
  static std::string states(std::initializer_list<int> all) {  // a digit for each
    std::string digits;
    for (int quest : all) digits += std::to_string(int(quests::GetQuestState(quest)));
    return digits;
  }
  std::vector<std::string> titles() const {
    std::vector<std::string> all;
    for (ListItem_Quest* row : Scenes::all<ListItem_Quest>(false))
      all.push_back(row->Text_QuestTitle.text() + "|" + row->Text_Complete.text());
    return all;
  }
  using Titles = std::vector<std::string>;
};

TEST_F(Book, HowAQuestStandsFollowsFromWhatThePlayerHas) {
  begin({.iQIDX = 5});
  EXPECT_EQ(states({4, 5, 6}), "410");
  main.bProgress = true;
  EXPECT_EQ(states({5}), "2");
  main.iGoalCnt1 = 10;
  EXPECT_EQ(states({5}), "3");

  EXPECT_EQ(states({102, 105, 106, 201}), "1005");  // 105 follows 104, 106 asks for level 13
  auto& accepted = GameMain::dic_RegistSubQuestData;
  for (int quest : {101, 103, 107}) accepted[quest].QuestStart(quest, true, 0, 0, 0, 0, 0);
  bool full = false;
  EXPECT_EQ(quests::GetQuestState(102, full), QuestState::NotYet);
  EXPECT_TRUE(full);
  accepted.at(107).iGoalCnt1 = 5;
  EXPECT_EQ(states({101, 107}), "23");
  accepted.erase(107);
  GameMain::listCompleteSubQIDX = {104};
  EXPECT_EQ(states({104, 105}), "41");

  row(102).List_QuestOffer = {{int(QuestOfferConditionType::UseItem), 301}};  // begins with the item alone
  GameMain::inventoryItems_New[1].index = 301;
  EXPECT_EQ(states({102}), "0");
}

TEST_F(Book, ARelayCountsAsOne) {
  begin({.iQIDX = 5});
  const auto state = [](int quest) { return int(quests::GetQuestState_LinkedNew(quest)); };
  EXPECT_EQ(state(105), 1);  // as its first one
  auto& accepted = GameMain::dic_RegistSubQuestData;
  accepted[104].QuestStart(104, true, 1, 0, 0, 0, 0);
  EXPECT_EQ(state(104), 2);  // the reward comes with the last one
  accepted.erase(104);
  GameMain::listCompleteSubQIDX = {104};
  accepted[105].QuestStart(105, true, 1, 0, 0, 0, 0);
  EXPECT_EQ(state(105), 3);
  GameMain::listCompleteSubQIDX = {104, 105};
  EXPECT_EQ(state(104), 4);
}

TEST_F(Book, WhatIsToBeDoneStandsAbove) {
  begin({.iQIDX = 3, .bProgress = true}, {.quest_Sub = {{{.iQIDX = 102, .iCur1 = 8}, {.iQIDX = 103}}}});
  hud::UIInit_FirstTimeOnly();  // looks for what is new
  open<UICon_Quest>();
  EXPECT_EQ(titles(), (Titles{"잠든 무기|진행 중", "북소리 없는 아침|완료", "빈 가방으로는 못 오르는 산|완료"}));
  EXPECT_EQ(text("Text_FuntionButton"), "이동");
  EXPECT_FALSE(shows("QuestCancle_Button"));
  tap("Text_MainTab1");
  EXPECT_EQ(titles(),
            (Titles{"빈 약장|진행 중", "토끼가 물어 간 콩|보상 받기", "주막 일손|수락 가능", "아리의 방울|수락 가능"}));
  EXPECT_TRUE(shows("_obj_Badge_mainTap1"));
  EXPECT_TRUE(shows("_obj_Badge", Client::row(1)));

  tap("Text_MainTab3");
  EXPECT_TRUE(shows("_Obj_NoneList"));
  EXPECT_TRUE(titles().empty());
  tap("Text_MainTab1");

  tap("QuestCancle_Button");
  EXPECT_EQ(asked(QUEST_MSG_AREA_DECLINE), 103);
  answer();
  EXPECT_EQ(titles()[0], "빈 약장|수락 가능");
  EXPECT_EQ(text("Text_FuntionButton"), "수락");
  Client::row(1).object->control->click();
  tap("FuntionButton");
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_ELSE_REWARD), 102);
}

TEST_F(Book, OffersOneSpecialQuestAtATime) {
  begin({.iQIDX = 10}, {.special_Quest = {.iQIDX = 301, .bProgress = true}});
  receive(SP_LevelUp{.iLevel = 15});
  open<UICon_Quest>();
  tap("Text_MainTab5");
  EXPECT_EQ(titles()[1], "뜬눈으로 새는 밤|수락 불가");
}

TEST_F(Book, ANewSpecialQuestIsMarkedUntilItWasSeen) {
  begin({.iQIDX = 3});
  open<UICon_Quest>();
  EXPECT_TRUE(shows("_obj_Badge_mainTap5"));
  EXPECT_FALSE(shows("_obj_Badge_mainTap2"));
  tap("Text_MainTab5");
  EXPECT_EQ(titles()[0], "남이 불러 주는 이름|수락 가능");
  back();
  open<UICon_Quest>();
  EXPECT_FALSE(shows("_obj_Badge_mainTap5"));
}

TEST_F(Book, MoneyAloneIsShownToo) {
  receive(SP_ALL_PROCESS_REWARD{._i32RewardProcessType = 2, ._i64RewardValue = {{0, 0, 30}}});
  frames(8);
  EXPECT_EQ(text("Text_ConfirmTitle"), "한꺼번에 받은 보상");
}
}  // namespace
