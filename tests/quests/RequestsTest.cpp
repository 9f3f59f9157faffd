#include "Story.h"
#include "core/HudHooks.h"
#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "devtools/Finger.h"
#include "features/quests/Requests.h"
#include "features/quests/board/UICon_Request.h"
#include "features/quests/book/UICon_Quest.h"
#include "net/packets/Session.h"

namespace {
class Requests : public Story {
 protected:
  // The offers of a region, each with what is done of it; -1: not accepted.
  void offer(int region, std::initializer_list<std::pair<int, int>> offers, int redrawn = 0, int cleared = 0,
             int rewarded = 0) {
    SP_Request_List list{._i32Local = region,
                         ._i32RefleshCount = redrawn,
                         ._bReflesh = true,
                         ._i32ClearCount = cleared,
                         ._iClearIndex = {rewarded}};
    size_t place = 0;
    for (const auto& [index, count] : offers) list._i32Arr_RequestIndex[place++] = {index, count};
    receive(list);
  }
  void answers(enum_RequestProcess kind, int request, int value = 0, int result = 0) {
    receive(SP_Request_Process{
        ._i32Result = result, ._i32QIDX = request, ._i32Type = int(kind), ._i32Var = value, ._bAnswer = true});
  }
  std::string asks() const {  // "2 1": kind and request
    if (sentCount<CP_Request_Process>() == 0) return "";
    const auto last = sent<CP_Request_Process>();
    return fmt::format("{} {}", int(last._i32Type), int(last._i32QIDX));
  }
  void pick(int place) { Client::row(place).object->control->click(); }
  static RequestData known(int request) { return GameMain::dic_RegistRequestData.get(request); }
};

TEST_F(Requests, ARequestIsTakenHuntedForAndRewarded) {
  open<UICon_Request>();
  EXPECT_FALSE(shows("List_Obj_NoneNeedObj0")) << "nobody knows yet";
  offer(0, {{1, -1}, {2, -1}, {3, -1}});
  EXPECT_EQ(text("_Text_Title", Client::row(0)), "들개 의뢰") << "the easiest comes first";
  pick(2);
  EXPECT_EQ(text("_Text_ReQuest_Goal"), "산적 처치( 0 / 15 )");
  tap("_Obj_Confirm");
  EXPECT_EQ(asks(), "2 1");
  answers(REQUEST_MSG_ACCEPT, 1);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_EQ(text("_Text_Title", Client::row(0)), "산적 의뢰");  // what runs stands above
  EXPECT_EQ(text("_Text_ReQuest_Goal"), "산적 처치( 0 / 15 )");
  answers(REQUEST_MSG_GOAL, 1, 15);
  answers(REQUEST_MSG_Complete, 1);
  EXPECT_EQ(text("_Text_Confirm"), "보상 받기");
  tap("_Obj_Confirm");
  EXPECT_EQ(asks(), "6 1");
  answers(REQUEST_MSG_REWARD, 1, 0, 224);  // the bag is full
  EXPECT_TRUE(known(1)._bClear);
  answers(REQUEST_MSG_REWARD, 1);
  EXPECT_EQ(asks(), "0 0");
  EXPECT_FALSE(GameMain::dic_RegistRequestData.contains(1));
  frames(8);
  EXPECT_EQ(text("Text_ConfirmTitle"), "◈ 산적 의뢰");
}

TEST_F(Requests, TwoQuickTapsAcceptOneAndDoNoMore) {
  receive(SP_Money{.i64Money = 100});
  open<UICon_Request>();
  offer(0, {{1, -1}});
  advance(1);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 place = control("_Obj_Confirm")->object().screenRect().center();
  finger.tapAt(place);
  answers(REQUEST_MSG_ACCEPT, 1);
  finger.tapAt(place);
  frames(8);
  EXPECT_FALSE(shows("Text_Cost")) << "the button leads to the prey now";
  advance(1);
  finger.tapAt(place);
  frames(8);
  EXPECT_TRUE(shows("Text_Cost"));
}

TEST_F(Requests, AskingForListsForgetsNothing) {
  offer(0, {{1, 4}});
  offer(1, {{4, 12}, {1, 0}});  // the first region keeps its own
  open<UICon_Quest>();
  click("ClickMainTab", 2);
  EXPECT_EQ(known(1)._i32ProcessValue, 4);
  EXPECT_TRUE(known(4)._bClear);
  offer(0, {{2, -1}});
  EXPECT_FALSE(GameMain::dic_RegistRequestData.contains(1));
  EXPECT_TRUE(GameMain::dic_RegistRequestData.contains(4));
  EXPECT_EQ(text("_Text_Title", Client::row(0, in<RegionQuestCon>())), "멧돼지 의뢰");
  UIManager::UILock_Off();
  tap("_Button_RewardAll");  // the other region's is done
  EXPECT_EQ(sent<CP_ALL_PROCESS_REWARD>()._i32RewardProcessType, 1);
  forgetSent();
  receive(SP_New_Sync{.iType = 6});  // the boards have changed meanwhile
  EXPECT_GT(sentCount<CP_Request_Process>(), 0);
}

TEST_F(Requests, ListsThatCameWithTheBookLeaveTheCoverOverAReward) {
  begin({.iQIDX = 2, .bProgress = true});
  open<UICon_Quest>();
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  hearOut();
  ASSERT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);
  offer(0, {{1, -1}});
  EXPECT_TRUE(PlayerControl::IsUILocked()) << "he could ask for it again";
  answer(3);
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Requests, AListThatWasLostWithTheLineIsAwaitedNoMore) {
  hud::UIInit_FirstTimeOnly();
  begin({.iQIDX = 2, .bProgress = true});
  open<UICon_Request>();
  net::releaseLocks();  // the line is lost
  hud::UIInit_FirstTimeOnly();
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  hearOut();
  ASSERT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);
  offer(0, {{1, -1}});
  EXPECT_TRUE(PlayerControl::IsUILocked()) << "he could ask for it again";
}

TEST_F(Requests, AListThatComesTooLateLeavesTheCoverOverAReward) {
  begin({.iQIDX = 2, .bProgress = true});
  open<UICon_Request>();
  advance(25);  // he waits no longer
  ASSERT_FALSE(PlayerControl::IsUILocked());
  tell(QUEST_MSG_MAIN_COMPLETE, 2);
  hearOut();
  ASSERT_EQ(asked(QUEST_MSG_MAIN_REWARD), 2);
  offer(0, {{1, -1}});
  EXPECT_TRUE(PlayerControl::IsUILocked()) << "he could ask for it again";
}

TEST_F(Requests, NobodyIsAskedWhereThereAreNone) {
  offer(0, {{1, 4}});
  std::string& hidden = TextDataHolder::GetTextData_Define().m_dicTextData_Define["RequestIcon"];
  hidden = "1";
  forgetSent();
  open<UICon_Quest>();
  click("ClickMainTab", 2);
  EXPECT_EQ(asks(), "");
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_FALSE(shows("_Obj_OnLoadingObj"));
  EXPECT_TRUE(GameMain::dic_RegistRequestData.empty());
  hidden = "0";
}

TEST_F(Requests, OnlySixRunOrAreFinishedInAPeriod) {
  offer(1, {{4, 1}, {5, 0}});
  open<UICon_Request>();
  offer(0, {{1, -1}, {2, 5}}, 0, 2);
  EXPECT_EQ(text("Text_Currunt_RequestState"), "의뢰 현황 : 5 / 6");
  pick(1);
  EXPECT_TRUE(shows("_Obj_Confirm"));
  offer(0, {{1, -1}, {2, 5}}, 0, 3);
  EXPECT_FALSE(shows("_Obj_Confirm"));
  forgetSent();
  click("ClickConfirm", in<UICon_Request>());
  EXPECT_EQ(asks(), "");
  offer(0, {{1, -1}, {2, 5}}, 0, 3, 2);
  EXPECT_EQ(text("Text_Currunt_RequestState"), "의뢰 현황 : 5 / 6") << "a rewarded one counts once";
  offer(0, {{1, -1}, {2, 5}}, 0, 3);

  UIManager::AllUIClose(false);
  open<UICon_Quest>();
  click("ClickMainTab", 2);  // the book doesn't count what only waits for its reward
  EXPECT_EQ(text("Text_Currunt_RequestState"), "의뢰 현황 : 5 / 6");
}

TEST_F(Requests, ARefreshCostsWhatTheServerTakes) {
  receive(SP_Money{.i64Money = 99});
  open<UICon_Quest>();
  click("ClickMainTab", 2);
  offer(0, {{1, -1}});
  forgetSent();
  const auto offered = [&] {
    frames(5);
    tap("_Button_Reflash");
    frames(8);
    return shows("Text_Cost") ? text("Text_Cost") : "";
  };
  EXPECT_EQ(offered(), "");
  receive(SP_Money{.i64Money = 100});
  EXPECT_EQ(offered(), "100");
  tap("Button_Confirm");
  EXPECT_EQ(asks(), "1 0");
  offer(0, {{1, -1}}, 2);
  EXPECT_EQ(text("Text_Currunt_RemainRefleshCount"), "남은 새로고침 : 0/2");
  EXPECT_EQ(offered(), "");
}

TEST_F(Requests, WhatHeCanPayForFollowsHisPurse) {
  open<UICon_Request>();
  offer(0, {{1, 4}});
  for (const int coins : {19, 20, 19}) {
    receive(SP_Money{.i64Money = coins});
    EXPECT_EQ(text("_Text_Confirm"), coins == 20 ? "이동" : "진행 중");
  }
}

TEST_F(Requests, GivingUpIsAskedFirst) {
  open<UICon_Request>();
  offer(0, {{1, 4}});
  forgetSent();
  tap("_Obj_Cancle");
  frames(8);
  EXPECT_EQ(asks(), "");
  tap("RightBtn");
  EXPECT_EQ(asks(), "3 1");
  answers(REQUEST_MSG_DECLINE, 1);
  EXPECT_FALSE(known(1)._bProgress);
  EXPECT_EQ(text("_Text_ReQuest_Goal"), "산적 처치( 0 / 15 )");
}

TEST_F(Requests, ItsPreyIsReachedForMoney) {
  offer(0, {{1, 4}});
  receive(SP_Money{.i64Money = 19});
  forgetSent();
  quests::ClickRequestWarp(1);
  frames(8);
  EXPECT_FALSE(shows("Text_Cost"));
  receive(SP_Money{.i64Money = 20});
  quests::ClickRequestWarp(1);
  frames(8);
  tap("Button_Confirm");
  EXPECT_EQ(asks(), "4 1");
  answers(REQUEST_MSG_WARP, 1);
  EXPECT_TRUE(QuestTapCon::bMapLoadWait);
}
}  // namespace
