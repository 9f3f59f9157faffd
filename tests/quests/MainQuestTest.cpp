#include "Story.h"
#include "core/PlayerState.h"
#include "startup/FlowHooks.h"
#include "support/Toasts.h"
#include "ui/dialogs/HeldRewards.h"
#include "world/auto/AutoPlay.h"

TEST_F(Story, LeadsFromAnOfferToItsRewardAndOnToTheNextQuest) {
  begin({.iQIDX = 1});
  flow::MainQuestAutoStart();
  advance(1);
  EXPECT_EQ(text("_Text_EpisodeTitle"), "첫째 마당 · 북소리 없는 아침");
  advance(4);
  accept("북소리 없는 아침");
  EXPECT_EQ(asked(QUEST_MSG_MAIN_ACCEPT), 1);
  EXPECT_FALSE(main.bProgress);  // the server decides
  answer();
  EXPECT_TRUE(main.bProgress);
  EXPECT_FALSE(PlayerControl::IsUILocked());

  forgetSent();
  tell(QUEST_MSG_GOAL, 1, 1, 1);
  tell(QUEST_MSG_MAIN_COMPLETE, 1);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 1);
  answer(2);
  EXPECT_EQ(main.iQuestIndex, 2);
  EXPECT_FALSE(main.bProgress);

  frames(8);
  EXPECT_EQ(text("Text_ConfirmTitle"), "◈ 북소리 없는 아침");
  tap("Button_Confirm");
  accept("빈 가방으로는 못 오르는 산");
  EXPECT_EQ(asked(QUEST_MSG_MAIN_ACCEPT), 2);
}

TEST_F(Story, IsOfferedOnceThoughHeAsksForItUnderItsTitle) {
  begin({.iQIDX = 1});
  flow::MainQuestAutoStart();
  advance(1);
  QuestTapCon::ClickMainQuest(false);
  advance(4);
  tap("_Button_Skip");
  advance(1);
  EXPECT_FALSE(shows("_Button_Skip")) << "all of it again";
  EXPECT_EQ(text("Text_Title"), "북소리 없는 아침");
}

TEST_F(Story, GoesOnThoughAnotherQuestsEndClosesItsReward) {
  begin({.iQIDX = 2, .bProgress = true}, {.quest_Sub = {{{.iQIDX = 102, .iCur1 = 8}}}});
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  hearOut();
  answer(3);
  tell(QUEST_MSG_MAIN_COMPLETE, 102);
  advance(1.7);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_ELSE_REWARD), 102);
  answer();
  frames(8);
  tap("Button_Confirm");
  advance(1);
  accept("잠든 무기");
}

TEST_F(Story, IsOfferedBeforeItsLevelAndTheServerSaysWhyNot) {
  constexpr int lowLevel = 237;
  begin({.iQIDX = 10});
  QuestTapCon::ClickMainQuest(false);
  accept("새벽을 훔친 도깨비");
  EXPECT_EQ(asked(QUEST_MSG_MAIN_ACCEPT), 10);
  answer(0, lowLevel);
  EXPECT_EQ(lastToast(), "레벨이 부족합니다.");
  EXPECT_FALSE(main.bProgress);
}

TEST_F(Story, GoesOnWhereATalkIsMissing) {
  constexpr int nobodyWroteIt = 987654;
  row(2).List_Quest_OfferNpcTalkIdx = row(2).List_Quest_RewardNpcTalkIdx = {nobodyWroteIt};
  begin({.iQIDX = 2});
  QuestTapCon::MainQuestAutoStart();
  accept("빈 가방으로는 못 오르는 산");
  answer();
  forgetSent();
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);
}

TEST_F(Story, WaitsUntilTheCardsAreDrawn) {
  begin({.iQIDX = 2});
  UIManager::_bGachaUIOpen = true;
  QuestTapCon::MainQuestAutoStart();
  advance(2);
  EXPECT_FALSE(shows("_Button_Skip"));
  UIManager::drawScreenClosed();
  accept("빈 가방으로는 못 오르는 산");
}

TEST_F(Story, SurvivesALostAnswerAndOneThatComesTwice) {
  begin({.iQIDX = 2, .bProgress = true});
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);
  UIManager::UILock_Off();  // patience has its end
  forgetSent();
  QuestTapCon::ClickMainQuest(false);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);

  answer(3);
  const SP_Quest_Process again{.iQIDX = 2, .iType = QUEST_MSG_MAIN_REWARD, .iVar = 3, .bAnswer = true};
  tell(QUEST_MSG_MAIN_ACCEPT, 3);
  tell(QUEST_MSG_GOAL, 3, 1, 1);
  receive(again);
  EXPECT_EQ(main.iQuestIndex, 3);
  EXPECT_TRUE(main.bProgress);
  EXPECT_EQ(main.iGoalCnt1, 1);
}

TEST_F(Story, IsCompleteAMomentAfterTheLastBlowOrAsSoonAsThePlayerLikes) {
  begin({.iQIDX = 5, .bProgress = true, .iCur1 = 9});
  tell(QUEST_MSG_GOAL, 5, 10, 1);
  tell(QUEST_MSG_MAIN_COMPLETE, 5);
  advance(1);
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 0);
  QuestTapCon::ClickMainQuest(false);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 5);
  answer(6);
  forgetSent();
  advance(2);
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0);  // neither again for this one, nor for the next

  tell(QUEST_MSG_MAIN_ACCEPT, 6);
  begin({.iQIDX = 5, .bProgress = true, .iCur1 = 10});
  tell(QUEST_MSG_MAIN_COMPLETE, 5);
  advance(1.7);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 5);
}

TEST_F(Story, ARefusedRewardStaysToBeClaimed) {
  begin({.iQIDX = 2, .bProgress = true});
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  hearOut();
  constexpr int bagIsFull = 224;
  answer(0, bagIsFull);
  EXPECT_EQ(main.iQuestIndex, 2);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  forgetSent();
  QuestTapCon::ClickMainQuest(false);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);
}

TEST_F(Story, LeadsToAFarGoalForMoneyAndHuntsThere) {
  GameMain::MyMapIndex = 1001;
  receive(SP_Money{.i64Money = 50});
  begin({.iQIDX = 5, .bProgress = true});
  QuestTapCon::ClickMainQuest(false);
  frames(8);
  EXPECT_EQ(text("Text_Cost"), "20");
  EXPECT_EQ(asked(QUEST_MSG_MAIN_MOVE), 0);
  tap("Button_Confirm");
  EXPECT_EQ(asked(QUEST_MSG_MAIN_MOVE), 5);
  answer();
  EXPECT_FALSE(AutoPlay::autoPlaytoggle);
  GameMain::MyMapIndex = 1002;
  enter({35, 40});
  EXPECT_TRUE(AutoPlay::autoPlaytoggle);
  enter({30, 40});  // another way to the same map has nothing to do with it
  EXPECT_FALSE(QuestTapCon::bMapLoadWait);
}

TEST_F(Story, HuntsNotWhereSomebodyIsToBeHeardFirst) {
  auto& goals = row(5).List_QuestTarget;
  goals.insert(goals.begin(), {.iQuest_Goal_Type = int(GoalType::Talk)});
  begin({.iQIDX = 5, .bProgress = true});
  tell(QUEST_MSG_MAIN_MOVE, 5);
  EXPECT_TRUE(QuestTapCon::bMapLoadWait);
  GameMain::MyMapIndex = 1002;
  enter({35, 40});
  EXPECT_FALSE(AutoPlay::autoPlaytoggle);
}

TEST_F(Story, GoesThereByItselfOnlyWhereTheGoalIsFar) {
  const auto offersTheWay = [&] {
    forgetSent();
    tell(QUEST_MSG_MAIN_ACCEPT, 5);
    frames(8);
    const bool offered = shows("Text_Cost");
    UIManager::AllUIClose(false);
    return offered;
  };
  begin({.iQIDX = 5});
  enter({35 - 10, 40 + 10});
  EXPECT_FALSE(offersTheWay());
  enter({35 - 11, 40 + 10});
  EXPECT_TRUE(offersTheWay());
  enter({35, 40});
  GameMain::MyMapIndex = 1001;  // the same tile of another map is far
  EXPECT_TRUE(offersTheWay());
}
