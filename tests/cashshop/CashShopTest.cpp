#include "core/HudHooks.h"
#include "core/ItemChecks.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "devtools/Finger.h"
#include "engine/services/Payments.h"
#include "engine/ui/Taps.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/cashshop/UICon_CashShop.h"
#include "features/draws/odds/OddsWindow.h"
#include "features/events/older/EventUIContainer.h"
#include "net/packets/Quests.h"
#include "startup/EndpointUrls.h"
#include "support/Field.h"
#include "support/ScriptedServices.h"
#include "support/Toasts.h"
#include "ui/framework/OlderWindows.h"

namespace {
struct CashShop : Field {
  enum Product {
    Package = 1,
    Stones = 2,
    SecondStones = 3,
    Egg = 4,
    Diamonds = 5,
    Energy = 6,
    Pass = 7,
    Transfer = 8,
    Travel = 9,
    Silver = 10,
    Veteran = 11,
    Merchant = 12
  };
  CashShop() {
    GameMain::rubies = 1000;
    GameMain::money = 4'000'000'000;
  }
  UICon_CashShop& visit(SP_CashShopInfo info = {}) {
    UIManager::UIOpen(enum_UICon::UICon_CashShop);
    frames(4);
    sent<CP_CashShopInfo>();
    receive(info);
    frames(3);
    receive(SP_CashShopLockerList{});
    return *shown<UICon_CashShop>();
  }
  Scope product(int index) {
    for (auto* row : Scenes::all<ListItem_CashShop>(false))
      if (row->DataKey == index) return {&row->object()};
    ADD_FAILURE() << "product " << index << " does not show";
    return {};
  }
  // Taps it; the server agrees.
  void choose(int index) {
    click("ClickListItem", product(index));
    EXPECT_EQ(sent<CP_Cash_Confirm>().CashShopID, index);
    receive(SP_Cash_Confirm{});
    frames(2);
  }
};

TEST_F(CashShop, HowManyHeWantsIsTappedAsFastAsHeLikesWhereTheProductLay) {
  visit();
  choose(Silver);
  SceneObject& more = control("ControlCountBtns1")->object();
  const Vec2 place = more.screenRect().center();
  Taps::tapped(more, place);
  receive(SP_Cash_Confirm{});
  advance(0.3);
  for (int i = 0; i < 3; ++i) {
    advance(0.1);
    Finger([this] { frame(); }, 0.02).tapAt(place);
  }
  EXPECT_EQ(text("Text_Count"), "31");
}

TEST_F(CashShop, WhatIsReducedAndLimitedIsBoughtAndTakenOut) {
  SP_CashShopInfo info{.iMileage = 1240};
  info.CashShopInfo_Sale[0] = {Stones, 20, GameMain::GetTImestampNowRealTime() + 90};
  info.CashShopInfo_Limit[0] = {Stones, 1};
  visit(info);
  EXPECT_EQ(text("_MileageText"), "1,240");
  EXPECT_EQ(text("Text_Price", product(Stones)), "240");
  EXPECT_EQ(product(Stones).object->control->look, "card") << "a list's rows have a plain one";
  EXPECT_EQ(text("Text_LimitCnt", product(Stones)), "계정 월간(1/3)");
  EXPECT_EQ(text("Text_RemainT", product(Stones)), "할인 종료까지 1분 30초");

  choose(Stones);
  const auto touch = [this](const char* button) {
    Finger([this] { frame(); }, 0.02).tapAt(control(button)->object().screenRect().center());
  };
  SceneObject& buy = control("Button_Buy")->object();
  Taps::tapped(buy, buy.screenRect().center());  // there lay the product
  receive(SP_Cash_Confirm{});
  for (int i = 0; i < 4; ++i) advance(0.2), touch("Button_Buy");
  EXPECT_EQ(sentCount<CP_BuyCashShop>(), 0) << "he still taps the product";
  for (int i = 0; i < 2; ++i) click("CountPlus", 1);
  EXPECT_EQ(lastToast(), tr("UI.CASHSHOP.ERROR.MSG.5"));
  EXPECT_EQ(text("Text_Price", in<Control_GoodsDetail>()), "480");
  tap("Button_Buy");
  EXPECT_EQ(sent<CP_BuyCashShop>().iCSIDX, Stones);
  EXPECT_EQ(sent<CP_BuyCashShop>().iBuyCnt, 2);
  forgetSent();
  advance(0.5);
  receive(SP_BuyCashShop{.iCSIDX = Stones});
  EXPECT_EQ(sentCount<CP_CashShopLockerList>(), 1);
  EXPECT_FALSE(shows("_Obj_NoneList")) << "what he has bought is on its way";
  EXPECT_EQ(text("Text_All"), "");
  SP_CashShopLockerList locker;
  locker.cashShopLocker[0] = {501, Stones};
  locker.cashShopLocker[1] = {502, Stones};
  locker.cashShopLocker[2] = {503, 9999};  // a newer client knows it
  receive(locker);
  frames(3);
  EXPECT_EQ(text("Text_All"), "전체 3건");
  touch("Button_Type1_AllGain");
  EXPECT_EQ(sentCount<CP_CashShopLockerOut>(), 0) << "he still taps where he has bought";
  click("ClickItemGain", row(0, {&control("InfinitScroll")->object()}));
  EXPECT_EQ(sent<CP_CashShopLockerOut>().uLockerUnique, 501u);
  receive(SP_CashShopLockerOut{});
  EXPECT_EQ(text("Text_All"), "전체 2건");
  forgetSent();
  tap("Button_Type1_AllGain");
  EXPECT_EQ(sent<CP_CashShopLockerOut>().iType, 1);
  receive(SP_CashShopLockerOut{});
  EXPECT_EQ(sentCount<CP_CashShopLockerList>(), 1) << "what had no room in the bag or on the list is still there";
  EXPECT_TRUE(shows("_Obj_NoneList"));
  click<Control_Storage>("Close");

  EXPECT_EQ(text("Text_LimitLv", product(Stones)), tr("UI.Cashstore.Tag.PurchaseLimit"));
  click("ClickListItem", product(Stones));
  EXPECT_EQ(lastToast(), tr("UI.EXCHANGE.SELL.COUNT"));
  advance(91);
  EXPECT_EQ(text("Text_Price", product(Stones)), "300");
  EXPECT_FALSE(shows("Text_RemainT", product(Stones)));
}

TEST_F(CashShop, ADiscountMayEndWhileThePlayerThinksItOver) {
  SP_CashShopInfo info;
  info.CashShopInfo_Sale[0] = {Stones, 20, GameMain::GetTImestampNowRealTime() + 90};
  visit(info);
  choose(Stones);
  click("CountPlus", 1);
  EXPECT_EQ(text("Text_Price", in<Control_GoodsDetail>()), "480");
  advance(91);
  EXPECT_EQ(text("Text_Price", in<Control_GoodsDetail>()), "600");
  EXPECT_FALSE(shows("Image_Sale", in<Control_GoodsDetail>()));
}

TEST_F(CashShop, PricesGoBeyond32BitsAndAreComparedWithTheirOwnCurrency) {
  visit();
  choose(Merchant);
  click("CountPlus", 99);
  EXPECT_EQ(text("Text_Price", in<Control_GoodsDetail>()), "3,000,000,000");
  tap("Button_Buy");
  EXPECT_EQ(sent<CP_BuyCashShop>().iBuyCnt, 100);
  receive(SP_BuyCashShop{.iResult = 46});
  forgetSent();

  GameMain::money = 2'999'999'999;
  choose(Merchant);
  click("CountPlus", 99);
  tap("Button_Buy");
  EXPECT_EQ(lastToast(), "엽전이 부족합니다.");
  choose(Silver);
  click("CountPlus", 10);
  tap("Button_Buy");
  EXPECT_EQ(lastToast(), tr("UI.CASHSHOP.ERROR.MSG.6"));
  EXPECT_EQ(sentCount<CP_BuyCashShop>(), 0);
}

TEST_F(CashShop, HowManyComeStandsOnTheirSheetToo) {
  visit();
  choose(Stones);
  click("button_Click", row(0, in<Control_GoodsDetail>()));
  frames(4);
  EXPECT_EQ(text("Text_QTX_Value"), "50");
  click<Control_GoodsDetail>("Close");
  EXPECT_FALSE(shows("Text_QTX_Value")) << "it goes with its product";
}

TEST_F(CashShop, WhatThePlayerCannotHaveSaysWhy) {
  visit();
  EXPECT_EQ(text("Text_LimitLv", product(Veteran)), "Lv 60 이상");
  EXPECT_TRUE(shows("Image_InActive", product(Veteran)));
  EXPECT_EQ(text("Text_LimitLv", product(SecondStones)), "강화 꾸러미 구매 후");
  EXPECT_FALSE(shows("Image_InActive", product(SecondStones)));
  for (const auto& [code, text] : {std::pair{379, "UI.CASHSHOP.ERROR.MSG.1"},
                                   {380, "UI.CASHSHOP.ERROR.MSG.2"},
                                   {377, "UI.CASHSHOP.ERROR.MSG.3"}}) {
    click("ClickListItem", product(SecondStones));
    receive(SP_Cash_Confirm{.Result = code});
    EXPECT_EQ(lastToast(), tr(text));
  }
  EXPECT_TRUE(shows("Image_InActive", product(SecondStones))) << "it is sold out";
}

TEST_F(CashShop, OneComesForAProductOrATab) {
  hud::UIInit_FirstTimeOnly();
  frames(2);
  click("CashStroeClick");
  frames(4);
  receive(SP_CashShopInfo{});
  frames(3);
  EXPECT_TRUE(product(Diamonds).object);
  shown<UICon_CashShop>()->Close();
  GameMain::OpenCashShopFromContents(Energy);
  frames(4);
  receive(SP_CashShopInfo{});
  frames(3);
  EXPECT_EQ(text("Text_SubTab"), "재료");
  EXPECT_TRUE(product(Energy).object);
}

TEST_F(CashShop, ItsLimitsBeginAnewWhileItIsOpen) {
  SP_CashShopInfo info;
  info.CashShopInfo_Limit[0] = {Travel, 5};
  visit(info);
  EXPECT_EQ(text("Text_LimitCnt", product(Travel)), "캐릭터 일일(5/5)");
  receive(SP_Quest_Init{.m_byInterval = 1});
  receive(SP_CashShopInfo{});
  EXPECT_EQ(text("Text_LimitCnt", product(Travel)), "캐릭터 일일(0/5)");
  EXPECT_FALSE(shows("Image_InActive", product(Travel)));
}

TEST_F(CashShop, AWishWhoseAnswerWasLostIsForgottenOnTheNextVisit) {
  GameMain::OpenCashShopFromContents(Energy);
  frames(4);  // no answer comes
  visit();
  EXPECT_TRUE(product(Package).object);
}

TEST_F(CashShop, ATapTurnsToASubTabAndADrawTellsItsOdds) {
  visit();
  tap("ListItem_CashShopSubTab1");
  EXPECT_TRUE(product(Pass).object);
  click("ClickMainTab", 1);
  tap("Btn_Detail", product(Egg));
  frames(4);
  EXPECT_EQ(text("Text_Probablity", row(0, in<OddsWindow>())), "2.5000%");
}

TEST_F(CashShop, ATabHasAsManySubTabsAsItNeeds) {
  auto& catalogue = TextDataHolder::GetTextData_CashShop();
  const cashshop::Product& energy = *cashshop::productOf(Energy);
  auto& subTabs = catalogue.dic_SubTabMapping[energy.iCashShop_Tab];
  while (subTabs.size() < 15) subTabs.insert(subTabs.begin(), 100 + int(subTabs.size()));
  GameMain::OpenCashShopFromContents(Energy);
  frames(4);
  receive(SP_CashShopInfo{});
  frames(3);
  EXPECT_TRUE(shows("Go_SubTabImg", row(14, {&shown<UICon_CashShop>()->SubTabs->object()})));
  EXPECT_TRUE(product(Energy).object);
}

TEST_F(CashShop, TheDevicesStoreTakesRealMoney) {
  struct Store : Payments {
    std::string paid;
    Later<Answer> pay(const std::string& code) override {
      paid = code;
      return inALaterFrame(Answer{});
    }
  };
  visit();
  choose(Package);
  EXPECT_FALSE(shows("Count"));
  tap("Button_Buy");
  frames(3);
  EXPECT_EQ(lastToast(), tr("SYSTEM.BASIC.BUY.FAIL")) << "there is none";

  auto store = std::make_unique<Store>();
  Store& there = *store;
  Services::use<Payments>(std::move(store));
  auto& catalogue = TextDataHolder::GetTextData_CashShop();
  catalogue.Store = ::Store::Google;
  uint32_t& saleEnds = catalogue.m_dicTextData_CashShop.find(Package)->uSaleEndTimestamp;
  choose(Package);
  saleEnds = GameMain::GetTImestampNowRealTime();
  tap("Button_Buy");
  frames(3);
  EXPECT_EQ(there.paid, "") << "its sale ended while he thought it over";

  saleEnds = 0;
  choose(Package);
  tap("Button_Buy");
  frames(3);
  EXPECT_EQ(std::exchange(there.paid, ""), "vovadu.play.1");
  EXPECT_EQ(sentCount<CP_BuyCashShop>(), 0);
  int& most = catalogue.m_dicTextData_CashShop.find(Package)->iCashShop_LimitCnt;
  for (const bool mayHaveTwo : {true, false}) {  // the operator hasn't heard of the first yet
    most = mayHaveTwo ? 2 : 1;
    choose(Package);
    tap("Button_Buy");
    frames(3);
    EXPECT_EQ(std::exchange(there.paid, "") != "", mayHaveTwo);
  }
  receive(SP_BuyCashShop{.iCSIDX = Package});
  EXPECT_EQ(text("Text_LimitCnt", product(Package)), "계정(1/1)");

  UIManager::UIClose(enum_UICon::UICon_CashShop);
  const size_t before = toasts().size();
  receive(SP_BuyCashShop{.iCSIDX = Diamonds});
  EXPECT_EQ(toasts().size(), before + 1) << "he has gone on meanwhile, and hears of it";
  most = 3;
  SP_CashShopInfo told;
  for (const uint8_t came : {1, 2}) {  // the second one while his line was down
    told.CashShopInfo_Limit[0] = {Package, came};
    visit(told);
    EXPECT_EQ(cashshop::inStore.count(Package), came == 1) << int(came);
    UIManager::UIClose(enum_UICon::UICon_CashShop);
  }
  cashshop::inStore.emplace(Package, cashshop::Payment{.number = 3, .on = {}});
  int& period = catalogue.m_dicTextData_CashShop.find(Package)->iCashShop_LimitTime_Type;
  for (const bool eachMonth : {false, true}) {  // or once and for all
    period = eachMonth;
    visit(told);
    EXPECT_EQ(cashshop::inStore.empty(), eachMonth) << "what came in a month that is over counts no more";
    UIManager::UIClose(enum_UICon::UICon_CashShop);
  }
  period = 0;
  most = 1;
  Services::use<Payments>({});
}

TEST_F(CashShop, WhoBuysAGrowthPackageIsLedToItsSteps) {
  constexpr int growthPackage = 5;
  int& type = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.at(Stones).iCashShop_GoodsType;
  const int before = std::exchange(type, growthPackage);
  GameMain::dic_EventGrowPackage[Stones] = {.uEUnique = Stones, .uEndTime = UINT32_MAX};
  visit();
  choose(Stones);
  tap("Button_Buy");
  receive(SP_BuyCashShop{.iCSIDX = Stones});
  frames(3);
  tap("RightBtn");
  frames(3);
  type = before;
  ASSERT_TRUE(older::shown<EventUIContainer>());
  EXPECT_TRUE(older::shown<EventUIContainer>()->WelcomePackageCon->activeSelf());
}

TEST_F(CashShop, WhoWantsHisMoneyBackReadsWhatHeAgreedOn) {
  ScriptedServices services;
  services.webPages.safeBrowsing = true;
  DEFINE_URL::cafe_url_cashShopAgree = "https://operator.example/agreement";
  visit();
  click("ClickWithdraw");
  frames(2);
  click("ClickAgreement");
  EXPECT_EQ(services.webPages.browsed, std::vector<std::string>{"https://operator.example/agreement"});
}

TEST_F(CashShop, ACharacterMovesToAnotherServer) {
  visit();
  click("ClickMainTab", 8);
  click("ClickListItem", product(Transfer));
  SP_ServerMoveInfo servers;
  servers.dwServerInfo[0] = 15;            // none
  servers.dwServerInfo[39] = 12 << 4 | 3;  // more of them than flags
  struct Case {
    uint32_t place, money, conditions;
    bool can;
  };
  for (const Case& one :
       {Case{0, 0, 0, false}, {3, 1 << 7, 0, false}, {3, 0, 2, false}, {3, 0, 1 << 9, false}, {3, 0, 0, true}}) {
    servers.dwServerInfo[39] = 12 << 4 | one.place;
    servers.dwServerMoveFlag = one.money;
    servers.dwMoveFlag = one.conditions;
    receive(servers);
    EXPECT_EQ(control("NextButton")->touchable, one.can);
  }
  tap("NextButton");
  EXPECT_EQ(text("CautionText"), "서버를 옮기면\n친구 목록이 비워집니다.");
  click("CautionAgreeButtonClick");
  receive(SP_Cash_Confirm{});
  tap("Button_Buy");
  shown<UICon_CashShop>()->Close();  // he is slain meanwhile
  receive(SP_BuyCashShop{.iCSIDX = Transfer});
  frames(4);
  EXPECT_TRUE(shows("Text_Content1"));
}
}  // namespace
