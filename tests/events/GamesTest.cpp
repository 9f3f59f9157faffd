#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/events/TextData_DrawEventInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/settings/TextData_Define.h"
#include "features/events/games/BingoEventCon.h"
#include "features/events/games/DrawEventCon.h"
#include "features/events/games/ExchangeEventCon.h"
#include "features/events/games/SevenDayMissionCon.h"
#include "features/events/games/YutnoriManager.h"
#include "features/inventory/BagMessages.h"
#include "login/Played.h"
#include "sandbox/game/Player.h"
#include "ui/badges/EventBadges.h"
#include "ui/services/SimpleAlarmManager.h"

namespace {
using Event = enum_EventData;

TEST(Board, ThePieceGoesInwardsFromACornerAndRoundOtherwise) {
  struct Walk {
    int from, goal;
    bool back;
    std::vector<int> cells;
  };
  const Walk walks[] = {{1, 4, false, {1, 2, 3, 4}},   {6, 22, false, {21, 22}},  {5, 7, false, {5, 6, 7}},
                        {11, 23, false, {26, 27, 23}}, {23, 29, false, {28, 29}}, {19, 1, false, {19, 20, 1}},
                        {25, 17, false, {25, 16, 17}}, {1, 20, true, {20}},       {9, 3, false, {3}} /* no road */,
                        {29, 1, false, {29, 1}}};
  for (const Walk& one : walks) EXPECT_EQ(yutnori::walk(one.from, one.goal, one.back), one.cells) << one.from;
}

// The operator's games, played in the game.
struct Games : Played {
  template <class Page>
  Page& visit(Event kind) {
    UIManager::UIOpen(enum_UICon::UICon_Event, int(kind));
    EXPECT_TRUE(until([=] { return shown<UICon_Event>() && shown<UICon_Event>()->current() == kind; }));
    live(1);
    return *shown<UICon_Event>()->object().getBelow<Page>();
  }
};

TEST_F(Games, CardsAreTurnedUntilTheFloorIsDone) {
  auto& page = visit<DrawEventCon>(Event::Draw);
  const auto event = [] { return GameMain::dic_Event.at(Event::Draw); };
  page.ClickDraw(0);  // the reward comes first
  live(0.5);
  EXPECT_EQ(GameMain::dic_Event_Draw.at(0), 0);
  page.ClickSelectReward();
  shown<UICon_Event>()->ClickMainTab(int(Event::Exchange));
  shown<UICon_Event>()->ClickMainTab(int(Event::Draw));
  EXPECT_FALSE(page.DrawRewardCon->activeSelf());  // it went with the page
  page.ClickSelectReward();
  live(0.3);
  tap("Button_Select", {&page.DrawRewardCon->Rewards[1].object()});
  live(0.5);
  const int wanted = int(event().dwRewardInfo);
  EXPECT_EQ(TextDataHolder::GetTextData_DrawEventInfo().m_dicTextData_DrawEventInfo.at(wanted).iDrawEvent_Tab, 1);
  const int tickets = event().iVar2;
  constexpr int last = 35, unknown = 99'999;
  GameMain::dic_Event_Draw.at(last) = unknown;  // it looks covered still
  page.ClickDraw(last);
  live(0.4);
  EXPECT_EQ(event().iVar2, tickets);
  int turned = 0;
  while (event().m_byType == 0 && turned < tickets) {
    click("ClickListItem", 0, {&page.list_ListItem_Event_Draw[size_t(turned++)].object()});
    live(0.4);
  }
  EXPECT_EQ(event().iVar2, tickets - turned);
  ASSERT_EQ(event().m_byType, 1);
  const Rect card = page.list_ListItem_Event_Draw[0].object().screenRect(),
             words = SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm")->screenRect();
  EXPECT_GT(words.y, card.y + card.height) << "they hide what a card has brought";
  for (const int state : {2, 0}) {  // taken; on the next floor
    tap("Button_Type1_Reward", {&page.object()});
    live(0.3);
    tap("RightBtn");
    live(0.5);
    EXPECT_EQ(event().m_byType, state);
  }
  EXPECT_EQ(event().dwProgressInfo, 2u);
  EXPECT_EQ(GameMain::dic_Event_Draw.at(0), 0);
}

TEST_F(Games, TheLastFloorOfTheCardsLeadsNoFurther) {
  auto& page = visit<DrawEventCon>(Event::Draw);
  const auto event = [] { return GameMain::dic_Event.at(Event::Draw); };
  const auto agree = [&] {
    page.ClickReward();
    live(0.3);
    tap("RightBtn");
    live(0.5);
  };
  const int last = TextDataHolder::GetTextData_DrawEventInfo().iLastFloor;
  for (int floor = 1; floor <= last; ++floor) {
    ASSERT_EQ(int(event().dwProgressInfo), floor);
    page.ClickSelectReward();
    auto& first = page.DrawRewardCon->Rewards[0];
    EXPECT_EQ(text("Text_Upgrade", {&first.object()}), "") << "one sword, not one of +1";
    first.ClickSelect();
    live(0.5);
    for (int card = 0; event().m_byType == 0; ++card) {
      ASSERT_GT(event().iVar2, 0) << "the tickets last for all floors";
      page.ClickDraw(card);
      live(0.4);
    }
    agree();
    if (floor < last) agree();
  }
  EXPECT_EQ(event().m_byType, 2);
  EXPECT_TRUE(page.Obj_CompleteAllReward.shown());
  EXPECT_FALSE(page.Button_Type1_Reward.shown());
  const int tickets = event().iVar2;
  SceneObject& covered = page.list_ListItem_Event_Draw[35].object();
  tap(covered.name, {&covered});
  live(0.4);
  EXPECT_EQ(event().iVar2, tickets - 1) << "the cards that are left may still be turned";
}

TEST_F(Games, TheOperatorsWordsOnTheCardsHaveAButtonOfTheirOwn) {
  auto& page = visit<DrawEventCon>(Event::Draw);
  EXPECT_FALSE(page.Button_Explain.shown()) << "there are none";
  TextDataHolder::GetTextData_Define().m_dicTextData_Define["DrawEvent_Explain"] = "한 층에|한 번";
  page.fill();
  tap("Button_Explain", {&page.object()});
  live(0.5);
  EXPECT_EQ(text("Text_Explain"), "한 층에\n한 번");
  if (pictureFolder()) snapshot(std::string(pictureFolder()) + "/cards.png");
}

TEST_F(Games, WaresRunOut) {
  auto& page = visit<ExchangeEventCon>(Event::Exchange);
  const EventData_3& scroll = GameMain::dic_Event_Exchange.at(4);
  const int flowers = GameMain::dic_Event.at(Event::Exchange).iVar2;
  for (int i = 0; i < scroll.iRewardVar2; ++i) {
    tap("Button_Type1_Buy", {&page.Wares[3].object()});
    live(0.4);
  }
  EXPECT_EQ(scroll.iRewardVar1, scroll.iRewardVar2);
  EXPECT_EQ(GameMain::dic_Event.at(Event::Exchange).iVar2, flowers - scroll.iRewardVar2 * scroll.iVar3);
  EXPECT_TRUE(page.Wares[3].Obj_Complete.shown());
  page.ClickExchange(4);  // the server refuses, and the page stays usable
  live(0.4);
  EXPECT_EQ(scroll.iRewardVar1, scroll.iRewardVar2);
  shown<UICon_Event>()->ClickMainTab(int(Event::Draw));
  EXPECT_EQ(shown<UICon_Event>()->current(), Event::Draw);
}

TEST_F(Games, FullLinesOfTheBingoCount) {
  auto& page = visit<BingoEventCon>(Event::NewYearBingo);
  for (int cell = 0; cell < 5; ++cell) {
    page.ClickChoice();
    page.ClickBingo(cell);
    live(0.4);
    EXPECT_TRUE(GameMain::dic_Event_NewYearBingoCell.at(cell).bReward);
  }
  EXPECT_EQ(GameMain::event_NewYearBingo.iVar2, 1);
  EXPECT_TRUE(GameMain::dic_Event_NewYearBingoLine.at(0).bReward);
  EXPECT_FALSE(page.btn_Reset.touchable());
  page.ClickRandom();
  live(0.4);
  EXPECT_EQ(std::count_if(GameMain::dic_Event_NewYearBingoCell.begin(), GameMain::dic_Event_NewYearBingoCell.end(),
                          [](const auto& cell) { return cell.second.bReward; }),
            6);
  const int ticket = TextDataHolder::GetTextData_Define().number("BingoRandomID");
  NetworkProcess::SendItemDelete(GameMain::GetItemUnique(ticket), GameMain::GetInvenItemCount(ticket));
  live(0.5);
  EXPECT_FALSE(page.btn_Random.touchable()) << "no ticket is left";
}

TEST_F(Games, TwoFullLinesBringAGiftAndAllowANewBoard) {
  auto& page = visit<BingoEventCon>(Event::NewYearBingo);
  constexpr int twoLines = 10;
  for (int cell = 0; cell < twoLines; ++cell) {
    page.ClickChoice();
    page.ClickBingo(cell);
    live(0.8);
  }
  page.list_Bingo_Accumulate_Reward[0].ClickReceive();
  live(0.8);
  EXPECT_TRUE(GameMain::dic_Event_NewYearBingoCum.at(0).bReward);
  page.reset();
  live(0.8);
  EXPECT_FALSE(GameMain::dic_Event_NewYearBingoCell.at(0).bReward);
  EXPECT_TRUE(GameMain::dic_Event_NewYearBingoCum.at(0).bReward) << "a new board takes no gift back";
  EXPECT_FALSE(page.btn_Reset.touchable());
}

TEST_F(Games, FiveMissionsOfTheFirstDaysOpenAGift) {
  auto& page = visit<SevenDayMissionCon>(Event::SevenDayMission);
  const auto does = [this](GoalType deed, int count) {
    server.with([=](GameServer::World& world) { sandbox::did(*world.players.at(0), deed, 0, count); });
    live(3);
  };
  const auto& gifts = page.ListItem_SevenDayMissionAchieve;
  does(GoalType::Kill, 30);  // two of each open day
  EXPECT_TRUE(BadgeManager_New::NeedEvent_Badge(Event::SevenDayMission));
  EXPECT_TRUE(gifts[0].Image_Filter.shown());
  const int64_t before = GameMain::money;
  tap("Button_Type1_Reward", {&page.ListItem_SevenDayMission[0].object()});
  live(1);
  EXPECT_EQ(GameMain::money, before + 500);
  does(GoalType::Buy, 3);
  EXPECT_FALSE(gifts[0].Image_Filter.shown());
  EXPECT_TRUE(gifts[1].Image_Filter.shown());
}

TEST_F(Games, ThePieceBringsTheChosenRewardHome) {
  auto& page = visit<YutnoriManager>(Event::Yutnori);
  const auto& game = GameMain::YutnoriEventData;
  page.OnClickPlay();  // nothing is chosen yet
  live(0.3);
  EXPECT_EQ(game._i32Progress, 1);
  page.OnClickSelectRewarad();
  live(0.3);
  page._YutnoriRewardCoun->choose(1);
  live(0.3);
  tap("RightBtn");
  live(0.5);
  EXPECT_EQ(game._i32SelectReward, 1);
  const int throws = game._i32BasicChallenge;
  int thrown = 0;
  while (game._i32Completed == 0 && thrown < throws) {
    page.OnClickPlay();
    ++thrown;
    live(0.5);
    page.OnClickPlay();  // the piece still walks
    live(6);
  }
  EXPECT_EQ(game._i32BasicChallenge, throws - thrown);
  EXPECT_EQ(game._i32Completed, 1);
  EXPECT_EQ(game._i32SelectReward, -1);
  EXPECT_TRUE(page._RewardChangeBtn.shown());
}

TEST_F(Games, AThrowWhoseAnswerWasLostHoldsNothingBack) {
  constexpr int aThrow = 217, laps = 218;
  auto& page = visit<YutnoriManager>(Event::Yutnori);
  const std::string first = page.Text_ClearCount.text();
  NetworkMain::lastClaim.iEventType = aThrow;
  receive(SP_Event_Process{.iType = laps, .iVar = 1});
  EXPECT_NE(page.Text_ClearCount.text(), first);
}

TEST_F(Games, ThePieceWaitsForItsCellAndStandsThereWhoeverLooksAway) {
  auto& page = visit<YutnoriManager>(Event::Yutnori);
  const auto standsOn = [&](int cell) {
    return page._Player.object().placement.position == page._PathList[size_t(cell - 1)].object().placement.position;
  };
  page.thrown(1);
  live(1.5);
  receive(SP_Event_Process{.iType = 222, .iVar = 3});
  live(0.4);
  EXPECT_FALSE(standsOn(3));  // it walks there
  live(1.5);
  EXPECT_TRUE(standsOn(3));

  GameMain::YutnoriEventData._i32Progress = 5;
  page.thrown(1);
  live(1.4);
  for (const Event kind : {Event::Draw, Event::Yutnori}) shown<UICon_Event>()->ClickMainTab(int(kind));
  live(1);
  EXPECT_TRUE(standsOn(5));
}
}  // namespace
