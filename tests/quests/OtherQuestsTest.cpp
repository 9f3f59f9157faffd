#include "Story.h"
#include "core/PlayerState.h"
#include "data/quests/TextData_Mission.h"
#include "features/quests/OtherRooms.h"

TEST_F(Story, PeopleAskForHelpAndRewardIt) {
  begin({.iQIDX = 8});
  QuestTapCon::ClickQuest(102, true);
  accept("토끼가 물어 간 콩");
  EXPECT_EQ(asked(QUEST_MSG_AREA_ACCEPT), 102);
  answer();
  tell(QUEST_MSG_GOAL, 102, 8, 1);
  tell(QUEST_MSG_MAIN_COMPLETE, 102);
  forgetSent();
  advance(1.7);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_ELSE_REWARD), 102);
  answer();
  EXPECT_FALSE(GameMain::dic_RegistSubQuestData.contains(102));
  EXPECT_EQ(std::vector<int>(GameMain::listCompleteSubQIDX), std::vector{102});
  frames(8);
  EXPECT_EQ(text("Text_ConfirmTitle"), "◈ 토끼가 물어 간 콩");
}

TEST_F(Story, ARelayGoesOnWithoutAWord) {
  begin({.iQIDX = 8}, {.quest_Sub = {{{.iQIDX = 104}}}});
  tell(QUEST_MSG_RELAY_SETTING, 104, 105);
  EXPECT_FALSE(GameMain::dic_RegistSubQuestData.contains(104));
  EXPECT_TRUE(GameMain::dic_RegistSubQuestData.get(105).bProgress);
  EXPECT_EQ(std::vector<int>(GameMain::listCompleteSubQIDX), std::vector{104});
}

TEST_F(Story, AYesMeansTheQuestThatItWasAskedAbout) {
  begin({.iQIDX = 8}, {.quest_Sub = {{{.iQIDX = 102, .iCur1 = 8}}}});
  QuestTapCon::ClickQuest(301, false);
  hearOut();
  ASSERT_EQ(text("Text_Title"), "남이 불러 주는 이름");
  QuestTapCon::QuestReward(0, 102, 0);  // meanwhile another one comes to its end
  tap("RightBtn");
  EXPECT_EQ(asked(QUEST_MSG_SPECIAL_QUEST_ACCEPT), 301);
}

TEST_F(Story, ASpecialQuestOpensWithTheLevelAndIsDoneOnce) {
  begin({.iQIDX = 1});
  EXPECT_EQ(GameMain::specialQuest.iQuestIndex, 301);
  QuestTapCon::ClickSpecialQuest(301, false);
  accept("남이 불러 주는 이름");
  answer();
  EXPECT_TRUE(GameMain::specialQuest.bProgress);
  tell(QUEST_MSG_SPECIAL_QUEST_COMP, 301);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_SPECIAL_QUEST_REWARD), 301);
  answer();
  answer();
  EXPECT_EQ(GameMain::specialQuest.iQuestIndex, 0);
  QuestTapCon::CheckSpecialQuest();
  EXPECT_EQ(GameMain::specialQuest.iQuestIndex, 0);
  EXPECT_EQ(std::vector<int>(GameMain::listCompleteSpecialQIDX), std::vector{301});
}

TEST_F(Story, ANewcomerIsOfferedNothingForTheLevelOfThePlayersLastCharacter) {
  setLevel(30);
  resetStates(Life::Character);  // he chooses the newcomer
  begin({.iQIDX = 1});
  EXPECT_EQ(GameMain::specialQuest.iQuestIndex, 0);
}

TEST_F(Story, ASnapshotReplacesWhatWasThere) {
  begin({.iQIDX = 3, .bProgress = true, .iCur1 = 1},
        {.quest_Mission_Day = {{{.iQIDX = 1, .iCur = 20}, {.iQIDX = 2, .bReward = true, .iCur = 5}}},
         .quest_Achieve = {{{.iQIDX = 5, .iCur = 9}}},
         .special_Quest = {.iQIDX = 1},
         .quest_Sub = {{{.iQIDX = 103, .iCur1 = 4}, {}, {.iQIDX = 103}}},
         .CompleteSubQuest = {{0, 1u << 1 | 1u << 2}}});  // 101 can be done again each day, 102 can't
  EXPECT_EQ(main.iGoalCnt1, 1);
  EXPECT_EQ(GameMain::specialQuest.iQuestIndex, 301);  // 1 means none, and 301 is open to him
  EXPECT_EQ(GameMain::dic_RegistSubQuestData.get(103).iGoalCnt1, 4);
  EXPECT_EQ(std::vector<int>(GameMain::listCompleteSubQIDX), std::vector{102});
  const auto mission = [](int index) { return GameMain::dicQuest_Achieve.get(index); };
  EXPECT_TRUE(mission(1).IsClear && !mission(1).bReward);
  EXPECT_TRUE(mission(2).IsClear && mission(2).bReward);
  EXPECT_FALSE(mission(5).IsClear);

  constexpr uint8_t aDay = 1;
  receive(SP_Quest_Init{.m_byInterval = aDay, .iMunpaQidx = {{201, 9999, 201}}});
  EXPECT_EQ(mission(1).iGoalCnt + mission(2).iGoalCnt, 0);
  EXPECT_EQ(mission(5).iGoalCnt, 9);
  EXPECT_EQ(std::vector<int>(GameMain::listReceivedMunpaQIDX), std::vector{201});
}

TEST_F(Story, AnAchievementGivesWayToTheNextOfItsChain) {
  begin({.iQIDX = 1}, {.quest_Achieve = {{{.iQIDX = 5, .iCur = 9}}}});
  tell(Miision_Clear, 5, 10);
  EXPECT_TRUE(GameMain::dicQuest_Achieve.get(5).IsClear);
  receive(SP_Quest_Process{.iResult = 225, .iQIDX = 5, .iType = Mission_Reward, .bAnswer = true});
  EXPECT_TRUE(GameMain::dicQuest_Achieve.contains(5));
  tell(Mission_Reward, 5, 10);
  EXPECT_FALSE(GameMain::dicQuest_Achieve.contains(5));
  EXPECT_EQ(GameMain::dicQuest_Achieve.get(6).iGoalCnt, 10);
  tell(Mission_Reward, 6, 10);
  tell(Mission_Reward, 7, 30);  // the last one stays
  EXPECT_TRUE(GameMain::dicQuest_Achieve.get(7).bReward);
}
