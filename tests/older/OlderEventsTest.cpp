// The older screens of events: each opens, tells what it must, and does what it says.
#include "OlderScreens.h"
#include "data/events/TextData_AttendInfo.h"
#include "data/events/TextData_AuctionEventInfo.h"
#include "data/events/TextData_GrowPackage.h"
#include "engine/ui/ScrollView.h"
#include "features/cashshop/Products.h"
#include "features/events/older/AttendUIContainer.h"
#include "features/events/older/BingoPopUps.h"
#include "features/events/older/EventUIContainer.h"
#include "features/events/older/RestoreEventUIContainer.h"
#include "ui/framework/Refresh.h"

namespace {
struct OlderEvents : OlderScreens {
  ~OlderEvents() override {  // no content fills them, so nothing else empties them
    TextDataHolder::GetTextData_AuctionEventInfo() = {};
    TextDataHolder::GetTextData_GrowPackage() = {};
    TextDataHolder::GetTextData_AttendInfo() = {};
  }
  static bool told(const std::string& what) { return logged("toast: " + what) > 0; }
};

TEST_F(OlderEvents, TheRewardsForLevelsBeginAtThePlayersOwn) {
  setLevel(200);
  GameMain::dic_Event.set(enum_EventData::LevelUp, {.uEUnique = 1, .uStartTime = 1});
  for (int i = 0; i < 16; ++i)
    GameMain::dic_Event_Level.set(i, {.m_byType = 5, .iVar1 = Potion, .iVar2 = 1, .iVar3 = 25 * (i + 1)});
  EventUIContainer& screen = opened<EventUIContainer>();
  screen.ClickTab(int(enum_EventTab::LevelUp));
  frames(2);
  EXPECT_NEAR(screen.LevelAttainCon->Steps.object().need<ScrollView>().normalizedPosition().y, 0.5, 0.01);
  screen.LevelAttainCon->claim(2);
  answer(true);
  EXPECT_EQ(sent<CP_Event>().iRewardOrder, 2);
  receive(SP_Event{.iType = 212});
  EXPECT_TRUE(screen.LevelAttainCon->_List_LevelAttain[2]._Obj_Complete.shown()) << "he has it";
}

TEST_F(OlderEvents, LostEquipmentComesBackForATicket) {
  RestoreEventUIContainer& screen = older::window<RestoreEventUIContainer>();
  screen.Open(RestoreType::Normal);
  frames(4);
  EXPECT_EQ(sent<CP_RestoreEvent_Process>().m_iRequestPageNum, 1);
  SP_RestoreEvent_List list{.m_iCurPage = 1, .m_iLastPage = 2};
  list.ItemLiveData[0] = {.index = Sword, .reinforcement = 7, .u64ItemUnique = 40};
  list.ItemLiveData[1] = {.index = Potion, .u64ItemUnique = 41};  // is none
  list.ItemLiveData[2] = {.index = Sword, .u64ItemUnique = 40};   // twice
  list.ItemLiveData[3] = {.index = 999'999, .u64ItemUnique = 42};
  receive(list);
  frames(2);
  EXPECT_FALSE(screen.ScrollRect_Restore.row(1));
  EXPECT_NE(text("Text_Name", row(0)).find("+7 "), std::string::npos);
  EXPECT_FALSE(screen.Button_Type1_Restore.shown());

  // Only the last of several quick requests goes out.
  forgetSent();
  screen.ClickPage(1);
  screen.ClickPage(5);
  screen.ClickRestoreMainTab(1);
  screen.ClickRestoreInnerTab(1);
  screen.ClickRestoreInnerTab(1);
  EXPECT_EQ(sentCount<CP_RestoreEvent_Process>(), 0);
  advance(7);
  EXPECT_EQ(sentCount<CP_RestoreEvent_Process>(), 1);
  EXPECT_EQ(sent<CP_RestoreEvent_Process>().m_wCategorie_2, 6);
  EXPECT_EQ(text("Text_Tab1"), "활");
  receive(list);
  frames(2);
  click("ClickListItem", row(0));
  screen.ClickRestore();
  answer(true);
  EXPECT_EQ(sent<CP_RestoreEvent_Process>().u64ItemUnique, 40u);
  EXPECT_EQ(sent<CP_RestoreEvent_Process>().m_iRequestPageNum, 17513);
  EXPECT_FALSE(screen.activeSelf());
  receive(SP_RestoreEvent_Process{.m_iType = 2});
  EXPECT_TRUE(told("복구 아이템이 우편으로 지급되었습니다."));

  screen.Open(RestoreType::Cash);
  frames(3);
  EXPECT_EQ(screen.Text_Title.text(), "상점 장비 복구");
  EXPECT_FALSE(screen.Button_Type1_Tab[1].shown());
  screen.ClickRestoreMainTab(3);
  EXPECT_TRUE(screen.Button_Type1_InnerTab[6].shown());
  EXPECT_FALSE(screen.Button_Type1_InnerTab[7].shown());
}

TEST_F(OlderEvents, WhoHasTheTicketsJoinsTheLuckyKing) {
  TextDataHolder::GetTextData_AuctionEventInfo().m_dicTextData_AuctionEventInfo[5] = {Potion, 3, 2, 10};
  GameMain::AuctionData = {.uEUnique = 5, .iCurrentBuyer = 4, .dwEndTimestamp = now + 3661, .iCurrentState = 2};
  GameMain::AuctionData.stBuyerInfo = {{now, "홍길동"}, {}};
  give(AuctionEventCon::ticket, 1, 1);
  EventUIContainer& screen = opened<EventUIContainer>();
  screen.GoTab(enum_EventTab::Auction);
  frames(3);
  AuctionEventCon& king = *screen.auctionEventCon;
  EXPECT_EQ(king.TimeText.text(), "남은 시간\n01:01:01");
  EXPECT_FALSE(king.AttendButton.touchable()) << "one ticket lacks";
  EXPECT_NE(king.RequiredTicketText.text().find("<color=#FF0000>2"), std::string::npos);
  EXPECT_EQ(king.LogText[1].text(), "-");
  king.Attend();
  EXPECT_TRUE(told("참가권이 부족합니다."));
  give(AuctionEventCon::ticket, 2, 1);
  UIManager::UpdateItemProcess();
  EXPECT_TRUE(king.AttendButton.touchable());
  king.AttendButtonClick();
  answer(true);
  EXPECT_EQ(sent<CP_AUCTION>().iAuctionIndex, 5);
  receive(SP_AUCTION{});
  EXPECT_EQ(GameMain::AuctionData.iCurrentBuyer, 5);
  EXPECT_EQ(king.AttendButton.text(), "이벤트 참여 완료");
  receive(SP_AUCTION{.iResult = 2});
  EXPECT_EQ(GameMain::AuctionData.iCurrentBuyer, 5);
  forgetSent();
  receive(SP_AUCTION_STATE{.iState = 4});
  EXPECT_EQ(sentCount<CP_EventList>(), 1);
  GameMain::AuctionData.iCurrentState = AuctionEventData::Won;
  king.SetData();
  EXPECT_EQ(king.NoticeText.text(), "축하합니다![홍길동]님께서 행운왕 이벤트에 당첨되셨습니다.");
  GameMain::AuctionData = {};
  king.SetData();
  EXPECT_FALSE(screen.activeSelf());
}

TEST_F(OlderEvents, AGrowthPackagePaysEachStepOnce) {
  auto& table = TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage;
  table[1] = {.iGrowPackage_CashStoreIDX = 70, .iGrowPackage_Dia = 9999, .iGrowPackage_Coin = 25000};
  table[2] = {.iGrowPackage_CashStoreIDX = 70, .iGrowPackage_CheckLv = 900, .iGrowPackage_Dia = 5};
  GameMain::dic_EventGrowPackage[70] = {.uEUnique = 70, .uStartTime = now - 10, .uEndTime = now + 10};
  EventUIContainer& screen = older::window<EventUIContainer>();
  screen.Open(70);
  frames(3);
  WelcomePackageCon& page = *screen.WelcomePackageCon;
  auto& first = *page.ScrollRect_Package.row(0);
  EXPECT_EQ(first.Text_Title.text(), "즉시 지급");
  EXPECT_EQ(first.ItemIcon[0].Text_Up.text(), "9,999");
  EXPECT_EQ(first.ItemIcon[1].Text_Up.text(), "2만");
  EXPECT_EQ(page.ScrollRect_Package.row(1)->Text_Progress.text(), "미완료");
  EXPECT_FALSE(page.ScrollRect_Package.row(2));
  setLevel(900);
  screen.OnBadges();
  EXPECT_TRUE(page.ScrollRect_Package.row(1)->Button_Type1_Reward.shown());
  first.ClickReward();
  EXPECT_EQ(sentCount<CP_Event>(), 0) << "it isn't bought";
  GameMain::dic_EventGrowPackage[70].dwProgressInfo = 1;
  first.ClickReward();
  EXPECT_EQ(sent<CP_Event>().iRewardOrder, 1);
  receive(SP_Event{.iType = 101});
  EXPECT_EQ(GameMain::dic_EventGrowPackage[70].dwRewardInfo, 1u);
  EXPECT_EQ(first.Text_Progress.text(), "획득 완료");
  GameMain::dic_EventGrowPackage[70].uEndTime = now - 1;
  screen.GoTab(enum_EventTab::WelcomePackage);
  frames(3);
  EXPECT_FALSE(page.activeSelf());
  EXPECT_TRUE(screen.FirstPaymentCon->activeSelf()) << "the first tab that is left";
}

TEST_F(OlderEvents, TheBingosWindowsShowAGiftAndClearTheBoard) {
  auto& gift = older::window<UICon_Confirm_BingoDetail>();
  gift.Open(Potion, true);
  EXPECT_NE(gift.text_Explain.text(), "");
  older::window<UICon_Confirm_ResetCheck>().Open();
  older::window<UICon_Confirm_ResetCheck>().Accept();
  EXPECT_EQ(sent<CP_Event>().iEventType, 52);
}

TEST_F(OlderEvents, SalesEndBeforeThePlayersEyes) {
  std::vector<int> products;
  for (const auto& [index, product] : TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop)
    if (!cashshop::isForMoney(product)) products.push_back(index);
  const int price = cashshop::productOf(products.at(1))->iCashShop_Price_PlayStore;
  cashshop::takeDiscounts(std::array{CashShopInfo{products[0], 15, now - 1}, CashShopInfo{products[1], 15, now + 5},
                                     CashShopInfo{products.at(2), 15, now + 50}});
  EventUIContainer& screen = opened<EventUIContainer>();
  screen.GoTab(enum_EventTab::DiscountSales);
  frames(3);
  auto& rows = screen.DiscountSalesCon->ListItem_Event_DiscountSales;
  EXPECT_EQ(rows.row(0)->Text_Price.text(), grouped(85 * int64_t(price) / 100));
  EXPECT_FALSE(rows.row(2));
  advance(7);
  EXPECT_EQ(rows.row(0)->DataKey, products[2]);
  EXPECT_FALSE(rows.row(1));
  screen.GoTab(enum_EventTab::ComebackMemberAttend);
  frames(2);
  click("RegistEvent", {&screen.m_CAContainer->object()});
  EXPECT_EQ(sent<CP_Event>().iEventType, 102);
  EventLockObject& lock = *screen.m_CAContainer->m_LockObject;
  advance(1.2);
  receive(SP_Event{.iResult = 1});
  advance(5);
  EXPECT_TRUE(lock.m_BackImage.shown()) << "refused, it stays shut";
  click("RegistEvent", {&screen.m_CAContainer->object()});
  advance(3.5);
  EXPECT_TRUE(lock.m_BackImage.shown());
  advance(1);
  EXPECT_FALSE(lock.m_BackImage.shown());
  advance(1);
  EXPECT_FALSE(lock.activeSelf());
}

TEST_F(OlderEvents, TheOlderCardStampsToday) {
  auto& rows = TextDataHolder::GetTextData_AttendInfo().m_dicTextData_AttendInfo;
  for (int day = 1; day <= 5; ++day) rows[day] = {.iAttend_Index = day, .iAttend_Day = day, .iAttend_Var = 10 * day};
  rows[100] = {.iAttend_Index = 100, .iAttend_Type = 1, .iAttend_Day = 7, .iAttend_RewardType = 1, .iAttend_Var = 1};
  AttendUIContainer& card = opened<AttendUIContainer>();
  EXPECT_EQ(sentCount<CP_Attend>(), 1);
  const auto marks = [&] {
    std::string all;
    for (size_t i = 0; i < 5; ++i) all += card.ListItem_Attend[i].Image_AttendBg.shown() ? 'x' : '.';
    return all;
  };
  receive(SP_Attend{.m_iAttend = 3, .m_iAttend_Continuous = 3});
  EXPECT_EQ(marks(), "xx...") << "the third is being stamped";
  advance(3);
  EXPECT_EQ(marks(), "xxx..");
  EXPECT_EQ(card.ListItem_Attend_C[0].Text_Day.text(), "7일");
  EXPECT_TRUE(card.Text_TodayAttend.shown());
  tap("ItemIcon", {&card.ListItem_Attend[4].object()});
  frames(3);
  EXPECT_EQ(text("Text_SimpleExplain"), "다이아 50");
  card.ChangeDay();
  frames(2);
  EXPECT_EQ(sentCount<CP_Attend>(), 2);
  receive(SP_Attend{.m_iResult = 1, .m_iAttend = 4});
  EXPECT_EQ(marks(), "xxxx.");
}

TEST_F(OlderEvents, WithoutRowsOfItsOwnTheOlderCardIsTodays) {
  SP_EventList list;
  list.m_AttendInfo = {.uEUnique = 1, .uStartTime = now - 9, .uEndTime = now + 9};
  list.m_AttendRewardInfo[0] = {.m_byType = int(enum_CoinType::Item), .iVar1 = Potion, .iVar2 = 4};
  receive(list);
  AttendUIContainer& card = opened<AttendUIContainer>();
  receive(SP_Attend{.m_iResult = 1, .m_iAttend = 1});
  EXPECT_EQ(card.ListItem_Attend[0].ItemIcon->index, Potion);
  EXPECT_FALSE(card.ListItem_Attend[1].activeSelf());
}

TEST_F(OlderEvents, WhoReturnsIsInvitedWhileTheEventIsOnAndHeHasntJoined) {
  SP_EventList list;
  list.m_AccumulatePaymentEvent = {.uStartTime = 1, .iVar1 = 1};  // he has paid before
  list.m_AttendanceEvent = {.uStartTime = now + 10, .uEndTime = now + 99};
  EventUIContainer& screen = opened<EventUIContainer>();
  receive(list);
  EXPECT_TRUE(screen.Text_NoEvent.shown());
  advance(12);
  older::tellBadgesChanged();
  EXPECT_FALSE(screen.Text_NoEvent.shown()) << "it has begun";
  EXPECT_TRUE(screen.m_CAContainer->activeSelf());
  screen.Open();
  list.m_AttendanceEvent.dwProgressInfo = 1;
  receive(list);
  EXPECT_FALSE(screen.m_CAContainer->activeSelf()) << "he has joined";
  EXPECT_TRUE(screen.Text_NoEvent.shown());
}
}  // namespace
