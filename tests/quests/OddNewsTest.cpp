// What comes late, twice, in the middle of something else, or about what nobody knows.
#include "Story.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "features/quests/QuestRules.h"
#include "net/packets/Settings.h"
#include "ui/framework/UIManager.h"
#include "world/RoomHooks.h"

TEST_F(Story, TheTutorialCanBeSkipped) {
  begin({.iQIDX = 1, .bProgress = true});
  NetworkMain::SendTutorialSKip();
  receive(SP_TUTORIAL_SKIP{._i32Result = 1, ._iQuestIndex = 3});
  EXPECT_EQ(main.iQuestIndex, 1);
  receive(SP_TUTORIAL_SKIP{._iQuestIndex = 3});
  EXPECT_EQ(main.iQuestIndex, 3);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  accept(row(3).strQuest_Name.c_str());
  EXPECT_EQ(asked(QUEST_MSG_MAIN_ACCEPT), 3);
}

TEST_F(Story, AllRewardsAreClaimedAtOnce) {
  constexpr int ofMissions = 2;
  begin({.iQIDX = 1});
  NetworkMain::ReceiveAllMissionReward(ofMissions);
  EXPECT_EQ(sent<CP_ALL_PROCESS_REWARD>()._i32RewardProcessType, ofMissions);
  receive(SP_ALL_PROCESS_REWARD{._i32Result = 224});
  frames(8);
  EXPECT_FALSE(shows("Text_ConfirmTitle"));
  EXPECT_FALSE(PlayerControl::IsUILocked());
  receive(SP_ALL_PROCESS_REWARD{._stRewardItemInfo = {{301 | 5u << 16}},
                                ._i32RewardProcessType = ofMissions,
                                ._i64RewardValue = {{1LL << 40, 0, 0, 70}}});
  frames(8);
  EXPECT_EQ(text("Text_ConfirmTitle"), tr("UI.REWARD.MISSION_ALL_REWARD"));
  EXPECT_TRUE(shows("Button_Confirm"));
}

TEST_F(Story, ADrawIsSeenToItsEndBeforeAQuestIsComplete) {
  begin({.iQIDX = 2, .bProgress = true}, {.quest_Sub = {{{.iQIDX = 102, .iCur1 = 8}}}});
  const Ref<UICon> draw = SceneObject::create("Draw", UIManager::UIParent[1].get()).add<UICon>();
  UIManager::dic_UICon[enum_UICon::UICon_Gacha] = draw;
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  tell(QUEST_MSG_MAIN_COMPLETE, 102);
  advance(3);
  EXPECT_TRUE(draw->activeSelf());
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0);
  draw->hide();
  advance(0.6);
  hearOut();
  EXPECT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);
  answer(3);
  frames(8);
  tap("Button_Confirm");
  advance(2);
  hearOut();
  EXPECT_TRUE(GameMain::dic_RegistSubQuestData.get(102).IsClear);
}

TEST_F(Story, PeopleSpeakWhereAQuestWantsIt) {
  constexpr int scene = 2, talk = 103;  // the server wants to hear of its end
  row(5).Dic_Exception_TalkList[scene] = {0, {talk}};
  begin({.iQIDX = 5, .bProgress = true});
  tell(QUEST_MSG_QuestActionOn, 5, 0, scene + 1);  // nobody wrote it
  frames(8);
  EXPECT_FALSE(shows("_Button_Skip"));
  tell(QUEST_MSG_QuestActionOn, 5, 0, scene);
  hearOut();
  EXPECT_EQ(sent<CP_Quest_Process>().iType, QUEST_MSG_TALK_ORDER);
  EXPECT_EQ(sent<CP_Quest_Process>().iSelectNum, talk);
}

TEST_F(Story, WhatNobodyKnowsChangesNothing) {
  constexpr int unknown = 9999;
  begin({.iQIDX = 5, .bProgress = true, .iCur1 = 3});
  for (int type = QUEST_MSG_MAIN_ACCEPT + 1; type <= QUEST_MSG_ESCAPE; ++type) tell(type, unknown, unknown, 1);
  receive(SP_Request_List{._i32Arr_RequestIndex = {{{unknown, 4}}}});
  world::talk(unknown, mine);
  world::talk(2, unknown);
  frames(8);
  EXPECT_EQ(main.iQuestIndex, 5);
  EXPECT_EQ(main.iGoalCnt1, 3);
  EXPECT_TRUE(GameMain::dic_RegistSubQuestData.empty());
  EXPECT_TRUE(GameMain::dic_RegistRequestData.empty());
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0);
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Story, MoreThanAskedForIsDoneTooAndNewsOfWhatIsOverIsOld) {
  begin({.iQIDX = 5, .bProgress = true}, {.quest_Sub = {{{.iQIDX = 102, .iCur1 = 99}}}});
  tell(QUEST_MSG_GOAL, 5, 4711, 1);
  tell(QUEST_MSG_GOAL, 5, 3, 6);  // there are five
  EXPECT_EQ(main.iGoalCnt1, 4711);
  EXPECT_EQ(quests::GetQuestState(5), QuestState::GoalReached);
  EXPECT_EQ(quests::GetQuestState(102), QuestState::GoalReached);

  tell(QUEST_MSG_AREA_DECLINE, 102);
  for (const int type : {QUEST_MSG_GOAL, QUEST_MSG_MAIN_COMPLETE, QUEST_MSG_ELSE_REWARD, QUEST_MSG_AREA_DECLINE,
                         QUEST_MSG_RELAY_SETTING})
    tell(type, 102, 103, 1);
  advance(2);
  EXPECT_TRUE(GameMain::dic_RegistSubQuestData.empty());
  EXPECT_EQ(sentCount<CP_Quest_Process>(), 0);
  EXPECT_FALSE(shows("Text_ConfirmTitle"));
}
