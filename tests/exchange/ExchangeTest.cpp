// Players trade with one another: looking, buying, selling.
#include "core/Account.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/ui/ScrollView.h"
#include "features/exchange/ExchangeCon_Control_Enrollment.h"
#include "features/exchange/UICon_Exchange.h"
#include "features/itemdetail/ItemDetailCon_Button.h"
#include "features/itemdetail/OtherRooms.h"
#include "net/packets/Castles.h"
#include "net/packets/Exchange.h"
#include "net/packets/Inventory.h"
#include "support/Field.h"
#include "ui/framework/Gates.h"
#include "ui/framework/Refresh.h"
#include "ui/items/ItemTexts.h"

namespace {
constexpr uint32_t now = 1'700'000'000;
constexpr int sword = 101, bow = 102, potion = 301, legend = 111;
using T = TradeType;

class Exchange : public Field {
 public:
  Exchange() {
    GameMain::SetServerTime(now);
    GameMain::rubies = 1000;
    GameMain::inventoryCnt = 40;
    GameMain::tradeFavorite.clear();
  }
  static ItemInfo_New thing(int index, uint64_t unique, int count = 1) {
    return {.iIndex = index, ._ui32Count = count, .i64unique = unique};
  }
  void own(int index, uint64_t unique, int count = 1) {
    GameMain::inventoryItems_New.set(unique, ItemLiveData_New::from(thing(index, unique, count)));
  }
  static Trade_Item_New offer(uint32_t number, int item, uint32_t price, uint32_t seconds = 5000, int type = 0) {
    return {.m_ProductID = number,
            .m_dwLimitTime = now + seconds,
            .m_Price = price,
            ._i32TradeType = type,
            .m_ItemInfo = thing(item, 10'000 + number)};
  }
  static SP_Trade_ProductList page(int world, int number, int last, std::vector<Trade_Item_New> offers) {
    SP_Trade_ProductList list{.m_iWorld = world, .m_iCurPage = number, .m_iLastPage = last};
    for (size_t i = 0; i < offers.size(); ++i) list.m_ProductList[i] = offers[i];
    return list;
  }
  UICon_Exchange& market() {
    auto& screen = open<UICon_Exchange>();
    receive(SP_Tax{.uiTax = 5});
    return screen;
  }
  // The offers of swords, numbered from 1.
  UICon_Exchange& swords(int count, int last = 1) {
    auto& screen = market();
    screen.go({UICon_Exchange::Shown::Listings, SearchMainTab_New::Weapon, 4, sword});
    std::vector<Trade_Item_New> offers;
    for (int i = 1; i <= count; ++i) offers.push_back(offer(uint32_t(i), sword, uint32_t(100 + i)));
    receive(page(0, 1, last, offers));
    return screen;
  }
  int asked(T type) {
    const CP_Trade_Process last = sent<CP_Trade_Process>();
    EXPECT_EQ(T(last.m_iType), type);
    return last.m_iRequestPageNum;
  }
  void answer(T type, int result = 0) { receive(SP_Trade_Process{.m_iType = int(type), .m_iResult = result}); }
  void pressYes() {
    frames(4);
    tap("_Text_RightBtn");
  }
};

TEST_F(Exchange, WhoHasNoFavouritesSeesWhatHasJustBeenOffered) {
  auto& screen = market();
  EXPECT_EQ(asked(T::Recent), 1);
  SP_TRADE_Recommandation_ItemIndex told;
  told.m_ProductList[0] = {.m_ProductID = bow, .m_dwLimitTime = 2, .m_Price = 77};
  receive(told);
  ExchangeCon_Recent_Regist& offered = *screen._exchangeCon_ItemList->_exchangeCon_Recent_Regist;
  ASSERT_TRUE(offered.List_ListItem.row(0));
  EXPECT_EQ(offered.List_ListItem.row(0)->_text_Minimum_Price.text(), "77");
  EXPECT_FALSE(offered.List_ListItem.row(1));

  screen.listKinds();  // again: it asks only after a while
  EXPECT_EQ(sentCount<CP_Trade_Process>(), 1);
  offered.List_ListItem.row(0)->ClickFavorite();
  receive(SP_SET_TRADE_FAVORITE{._i32TradeFavoriteList = {bow}});
  EXPECT_FALSE(offered.activeSelf());
  receive(SP_SET_TRADE_FAVORITE{});
  offered.List_ListItem.row(0)->object().control->click();
  EXPECT_EQ(asked(T::LookUp), 1);
  EXPECT_EQ(sent<CP_Trade_Process>().m_iItemIndex, bow);

  told.m_ProductList[0].m_ProductID = sword;
  receive(told);
  auto* named = screen._exchangeCon_ItemList->_exchangeCon_Recommand->List_ListItem.row(0);
  EXPECT_EQ(named->_text_Option.text(), TextDataHolder::GetTextData_ItemInfo().find(sword)->GetExplain());
  EXPECT_FALSE(named->_text_Minimum_Price.shown());
  named->ClickFavorite();
  receive(SP_SET_TRADE_FAVORITE{._i32TradeFavoriteList = {sword}});
  EXPECT_TRUE(named->_image_Favorite.shown());
}

TEST_F(Exchange, KindsUnfoldBelowTheirCategory) {
  auto& screen = market();
  for (const int category : {1, 2, 5, 7, 3}) {
    click("ClickSearchMainTab", category);
    int place = screen._Text_MainSearchTap[size_t(category)].object().siblingIndex();
    for (size_t i = 0; i < screen.Button_Type1_InnerTab.size(); ++i) {
      const SceneObject& kind = screen.Button_Type1_InnerTab[i].object();
      if (!kind.activeSelf()) continue;
      EXPECT_EQ(kind.siblingIndex(), ++place) << category;
    }
    advance(1);
    tap("Button_Type1_InnerTab0");  // in sight
  }
  tap("Button_Type1_InnerTab1");
  click("ClickSearchMainTab", 3);
  EXPECT_FALSE(shows("Button_Type1_InnerTab0"));
  EXPECT_EQ(screen.shown().detailType, 11) << "its first kind is listed again";

  ScrollView& list = screen.Rect_SerchMainTab.object().need<ScrollView>();
  list.setOffset({0, 1000});
  EXPECT_GT(list.offset().y, 0);
  market();
  EXPECT_EQ(list.offset().y, 0) << "it begins with what is chosen";
}

TEST_F(Exchange, KindsWithOffersStandFirstAndAllPagesCome) {
  auto& screen = market();
  tap("_Text_MainSearchTap1");
  EXPECT_EQ(asked(T::Kinds), 1);
  EXPECT_EQ(sent<CP_Trade_Process>().m_wCategorie_2, 5) << "swords come first for a swordsman";
  receive(page(10, 1, 2, {{.m_ProductID = 131, .m_dwLimitTime = 3, .m_Price = 77}}));
  const Scope first = row(0, in<ExchangeCon_ItemList>());
  EXPECT_EQ(text("_text_Minimum_Price", first), "77");
  EXPECT_EQ(text("_text_InButton", first), "판매 목록(3)");
  EXPECT_EQ(text("_text_Minimum_Price", row(1, in<ExchangeCon_ItemList>())), "-");
  EXPECT_EQ(text("_text_InButton", row(1, in<ExchangeCon_ItemList>())), "판매 목록(0)");
  EXPECT_EQ(asked(T::Kinds), 2);
  receive(page(10, 1, 9, {}));  // late, and asked for no more
  EXPECT_EQ(asked(T::Kinds), 2);
  EXPECT_EQ(screen.shown().detailType, 4);
}

TEST_F(Exchange, TheWayBackFromItsOffersLeadsToTheKindThatWasMarked) {
  auto& kinds = market()._exchangeCon_ItemList->_infinitScroll;
  tap("_Text_MainSearchTap1");
  receive(page(10, 1, 1, {{.m_ProductID = 131, .m_dwLimitTime = 3, .m_Price = 77}}));
  kinds.choose(131);
  click("ClickButon", row(0, in<ExchangeCon_ItemList>()));
  click("ClickBeforeList");
  EXPECT_EQ(kinds.chosen(), 131);
  tap("_TradeType_Toggle");
  EXPECT_FALSE(kinds.chosen()) << "those are other offers";
}

TEST_F(Exchange, NoPageIsLostAndNoneComesTwice) {
  auto& screen = swords(20, 3);
  EXPECT_EQ(asked(T::Listings), 1);
  screen._exchangeCon_Sale->_infinitScroll->Go_ScrollView_Align_For_WantDataCount(19);
  frames(3);
  advance(3.1);  // lists come at intervals
  EXPECT_EQ(asked(T::Listings), 2);
  const int soFar = sentCount<CP_Trade_Process>();
  receive(page(0, 2, 3, {offer(20, sword, 1), offer(21, sword, 2)}));  // one has moved to the next page
  EXPECT_EQ(screen._exchangeCon_Sale->_infinitScroll->GetDataCnt(), 21);
  advance(3.1);
  EXPECT_EQ(sentCount<CP_Trade_Process>(), soFar + 1);
  EXPECT_EQ(asked(T::Listings), 3);
}

TEST_F(Exchange, AFlungHistoryRunsOnIntoItsNextPage) {
  auto& screen = market();
  click("ClickMainTab", int(UICon_Exchange::History));
  const auto trades = [](int number) {
    SP_Trade_Sell_List list{.m_iCurPage = number, .m_iLastPage = 2};
    for (uint32_t i = 0; i < 20; ++i)
      list.m_ProductList[i] = {.m_ProductID = uint32_t(number) * 20 + i, .m_ItemInfo = thing(potion, 900 + i)};
    return list;
  };
  receive(trades(1));
  frames(3);
  ScrollView& list = *screen._exchangeCon_History->_infinitScroll->ScrollView;
  list.velocity = {0, 9000};
  frames(60);
  const float end = list.offset().y;
  EXPECT_EQ(list.velocity.y, 0);
  receive(trades(2));
  frames(10);
  EXPECT_GT(list.offset().y, end);
}

TEST_F(Exchange, QuickTapsAskOnlyForTheLastAndLockNothing) {
  auto& screen = swords(1);
  const int soFar = sentCount<CP_Trade_Process>();
  screen.go({UICon_Exchange::Shown::Listings, SearchMainTab_New::Weapon, 4, 121});
  screen.go({UICon_Exchange::Shown::Listings, SearchMainTab_New::Weapon, 5, bow});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  advance(3.1);  // no longer than for one of them
  EXPECT_EQ(sentCount<CP_Trade_Process>(), soFar + 1);
  EXPECT_EQ(sent<CP_Trade_Process>().m_iItemIndex, bow);
  receive(page(0, 1, 1, {offer(5, sword, 1)}));
  EXPECT_EQ(screen._exchangeCon_Sale->_infinitScroll->GetDataCnt(), 0) << "those are of another item";
  receive(page(0, 1, 1, {offer(6, bow, 1)}));
  for (int i = 0; i < 2; ++i) click("ClickChangeShomode");
  EXPECT_EQ(screen.shown().view, UICon_Exchange::Shown::Record) << "the second tap came before the answer";
}

TEST_F(Exchange, TheAnswerToAnEarlierQuestionComesTooLate) {
  auto& screen = market();
  const auto lowest = [this] { return text("_text_Minimum_Price", row(0, in<ExchangeCon_ItemList>())); };
  tap("_Text_MainSearchTap1");
  screen.ClickSearchInnerTab(5);
  receive(page(10, 1, 1, {{.m_ProductID = sword, .m_dwLimitTime = 1, .m_Price = 77}}));
  EXPECT_EQ(lowest(), "-");
  receive(page(10, 1, 1, {{.m_ProductID = bow, .m_dwLimitTime = 1, .m_Price = 60}}));
  EXPECT_EQ(lowest(), "60");

  screen.go({UICon_Exchange::Shown::Listings, SearchMainTab_New::Weapon, 5, bow});
  advance(1.2);
  screen._exchangeCon_SarchSetting->ClickSumPrice();  // in another order
  receive(page(0, 1, 1, {offer(1, bow, 100), offer(2, bow, 60)}));
  EXPECT_EQ(screen._exchangeCon_Sale->find(1), nullptr);
  advance(4);
  receive(page(0, 1, 1, {offer(2, bow, 60), offer(1, bow, 100)}));
  EXPECT_NE(screen._exchangeCon_Sale->find(1), nullptr);

  // The earlier one had more pages.
  screen.ClickSearchInnerTab(5);
  tap("_TradeType_Toggle");
  receive(page(10, 1, 2, {{.m_ProductID = bow, .m_dwLimitTime = 30, .m_Price = 60}}));
  receive(page(10, 1, 1, {{.m_ProductID = bow, .m_dwLimitTime = 1, .m_Price = 90}}));
  EXPECT_EQ(lowest(), "90");
}

TEST_F(Exchange, ThePlayerBuysWhatTheWindowNames) {
  swords(3);
  row(1, in<ExchangeCon_SaleList>()).object->control->click();
  frames(4);
  click("ClickButton", int(enum_DetailButton::Buy_MarketItem));
  frames(4);
  EXPECT_EQ(text("_Text_AfterMoneyIcon"), "102");
  receive(page(0, 1, 1, {offer(9, sword, 1)}));  // whatever is listed meanwhile
  const int soFar = sentCount<CP_Trade_Process>();
  pressYes();
  EXPECT_EQ(T(sent<CP_Trade_Process>().m_iType), T::Buy);
  EXPECT_EQ(sent<CP_Trade_Process>().m_ProductID, 2u);
  EXPECT_EQ(sentCount<CP_Trade_Process>(), soFar + 1);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  answer(T::Buy);
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Exchange, AListWhoseLastOfferHasGoneSaysSo) {
  auto& list = *swords(1)._exchangeCon_Sale;
  EXPECT_FALSE(shows("_Obj_ListNone", in<ExchangeCon_SaleList>()));
  list.remove(1);  // bought, or its time is over
  frames(1);
  EXPECT_TRUE(shows("_Obj_ListNone", in<ExchangeCon_SaleList>()));
}

TEST_F(Exchange, AnOfferSaysWhatItsDetailsSay) {
  const auto item = ItemLiveData_New::from(
      {.iIndex = sword, ._ui32Identity = 3 << 26, ._ui32Count = 1, .dwDetailTwo = 5 << 13, .i64unique = 77});
  ASSERT_EQ(std::pair(item.reinforcement, item._iQuelity), std::pair(5, 3));
  const std::string its = ui::itemEffects(item).at(0).value, listed = exchange::effectOf(sword, 5, 3);
  EXPECT_NE(listed.find("+" + its.substr(0, its.find('<') - 1) + "<"), std::string::npos) << listed << " / " << its;
}

TEST_F(Exchange, TradesStandInLineAndAreAskedForOnce) {
  market();
  forgetSent();
  for (const uint32_t product : {1u, 2u, 1u}) exchange::trade(exchange::buying(product, ZoneTab::Local));
  EXPECT_EQ(sent<CP_Trade_Process>().m_ProductID, 1u);
  receive(SP_Trade_My_ProductList{});  // other answers end no trade
  EXPECT_TRUE(PlayerControl::IsUILocked());
  answer(T::Sold);
  EXPECT_EQ(sentCount<CP_Trade_Process>(), 2) << "the player's offers are asked for anew";
  answer(T::Buy);
  EXPECT_EQ(sent<CP_Trade_Process>().m_ProductID, 2u);
  const int soFar = sentCount<CP_Trade_Process>();
  answer(T::Buy, 280);
  answer(T::Buy);
  EXPECT_EQ(sentCount<CP_Trade_Process>(), soFar);
  EXPECT_FALSE(exchange::busy());
}

TEST_F(Exchange, SeveralAreBoughtOneAfterAnother) {
  auto& screen = swords(12);
  tap("Button_All");
  EXPECT_EQ(text("Text_MultyBuy"), "동시 구매 10 / 10");
  tap("Button_All");
  for (const int i : {0, 1, 2}) click("ClickMultiBuy", row(i, in<ExchangeCon_SaleList>()));
  tap("Image_MultyBuyButton");
  EXPECT_EQ(text("Text_NeedMoney"), "306");
  click("ClickException", row(2, in<ExchangeCon_MultiBuy>()));
  EXPECT_EQ(text("Text_NeedMoney"), "203");
  click("ClickBuy");
  EXPECT_EQ(sent<CP_Trade_Process>().m_ProductID, 1u);
  answer(T::Buy);
  EXPECT_EQ(sent<CP_Trade_Process>().m_ProductID, 2u);
  const auto& bought = *screen._exchangeCon_MultiBuy->_infinitScroll.row(0);
  EXPECT_FALSE(bought.Button_Exception.object().control->touchable) << "none is left out any more";
  answer(T::Buy, 277);
  EXPECT_EQ(text("Text_RightButton"), "구매 완료") << "at least one";
  back();
  EXPECT_FALSE(screen._exchangeCon_MultiBuy->activeSelf());
  advance(3.1);
  EXPECT_EQ(asked(T::Listings), 1) << "somebody else may have bought what was refused";
  receive(page(0, 1, 1, {offer(3, sword, 103)}));
  EXPECT_EQ(screen._exchangeCon_Sale->find(2), nullptr);
}

TEST_F(Exchange, AnOffersDetailsCoverNoPanel) {
  swords(2);
  click("ClickMultiBuy", row(0, in<ExchangeCon_SaleList>()));
  for (const char* const opener : {"ButtonSet_SettiongOpen", "Image_MultyBuyButton"}) {
    row(1, in<ExchangeCon_SaleList>()).object->control->click();
    frames(4);
    EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail));
    tap(opener);
    frames(4);
    EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) << opener;
    back();
  }
  tap("Image_MultyBuyButton");
  tap("itemIcon", row(0, in<ExchangeCon_MultiBuy>()));
  frames(4);
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail));
  click("ClickBuy");
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) << "its answers show below";
}

TEST_F(Exchange, ALostAnswerEndsTheWait) {
  swords(2);
  tap("Button_All");
  tap("Image_MultyBuyButton");
  click("ClickBuy");
  EXPECT_EQ(sent<CP_Trade_Process>().m_ProductID, 1u);
  advance(25);
  EXPECT_EQ(text("Text_RightButton"), "구매 실패");
  forgetSent();
  answer(T::Buy);  // late
  advance(5);
  EXPECT_EQ(sentCount<CP_Trade_Process>(), 0) << "nothing more is bought unseen";
}

TEST_F(Exchange, ALateAnswerIsCheckedAgainstTheList) {
  swords(2);
  exchange::trade(exchange::buying(1, ZoneTab::Local));
  advance(25);
  exchange::trade(exchange::buying(2, ZoneTab::Local));
  answer(T::Buy);  // to which of them?
  advance(3.1);
  EXPECT_EQ(asked(T::Listings), 1);
}

TEST_F(Exchange, WhatIsOverComesBackWithoutACertifiedDevice) {
  GameMain::_bAccountSMS = false;
  auto& switches = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
  switches["AccountSMS"] = "1";
  auto& screen = market();
  screen.ClickMainTab(UICon_Exchange::MyExchange);
  SP_Trade_My_ProductList list{._i32MaxTradeCount = 10};
  list.m_MyItemList[0] = {.m_ProductID = 8, .m_iState = 2, .m_ItemInfo = thing(sword, 900)};
  receive(list);
  click("ClickButton", row(0, Scope{&screen._exchangeCon_Register->_infinitScroll->object()}));
  EXPECT_EQ(T(sent<CP_Trade_Process>().m_iType), T::Withdraw);
  EXPECT_FALSE(exchange::trade(exchange::buying(1, ZoneTab::Local))) << "but he buys nothing";
  switches.erase("AccountSMS");
}

TEST_F(Exchange, EachMarketShowsItsOwn) {
  GameMain::tradeFavorite = {sword};
  auto& screen = market();
  screen.ClickMainTab(UICon_Exchange::MyExchange);
  SP_Trade_My_ProductList list{._i32MaxTradeCount = 10};
  list.m_MyItemList[0] = {.m_ProductID = 8, .m_iState = 1, .m_ReceiveDia = 95, .m_ItemInfo = thing(sword, 900)};
  receive(list);
  forgetSent();
  advance(1.5);
  screen.ClickZoneTab();
  EXPECT_EQ(sent<CP_TRADE_FAVORITE_INFO>()._i32World, 1);
  screen.ClickMainTab(UICon_Exchange::MyExchange);
  EXPECT_EQ(screen._exchangeCon_Register->find(8), nullptr) << "that one is at home";
}

TEST_F(Exchange, SecretOffersNeedTheirPassword) {
  market();
  exchange::trade(exchange::buying(7, ZoneTab::World, "123456"));
  const auto asked = sent<CP_Trade_Process>();
  EXPECT_EQ(T(asked.m_iType), T::BuyWithPassword);
  EXPECT_EQ(asked.strSpecialPass.str(), "123456");
  EXPECT_EQ(asked.m_iWorld, 1);
  answer(T::BuyWithPassword);
  EXPECT_FALSE(exchange::busy());
}

TEST_F(Exchange, WhatIsOfferedIsWhatThePlayerSaw) {
  own(potion, 500, 30);
  auto& screen = market();
  screen.ClickMainTab(UICon_Exchange::MyExchange);  // and needn't wait for the list of his offers
  row(0, Scope{&screen._exchangeCon_Register->InfinitScroll->object()}).object->need<ListItem_Item_S>().ClickListItem();
  frames(4);
  auto& dialog = *known<ExcgangeCon_Control_Enrollment>();
  ASSERT_TRUE(dialog.activeSelf());
  for (const int digit : {2, 0, 0, 0, 0, 0, 0, 1, 5}) dialog.ClickNum(digit);
  EXPECT_EQ(text("Input_CurPrice"), "200000015") << "exact to the last diamond";
  for (const int digit : {1, 2}) dialog.ClickNum(digit);
  EXPECT_EQ(text("Input_CurPrice"), "2000000000");
  dialog.ClickZero();
  dialog.ClickNum(9);
  dialog.ClickReadyRegist(true);
  EXPECT_FALSE(shows("_control_Confirm")) << "that is too little";
  dialog.ClickNum(0);
  dialog.ClickType(ExcgangeCon_Control_Enrollment::ClickMode::Count);
  for (const int digit : {4, 5}) dialog.ClickNum(digit);
  EXPECT_EQ(text("Input_CurCount"), "30") << "he has no more";
  dialog.ClickReadyRegist(true);
  control("Input_CurPrice")->focus();
  control("Input_CurPrice")->type("0");
  GameMain::inventoryItems_New.at(500).qtx = 25;
  UIManager::UpdateItem();
  frames(2);
  EXPECT_FALSE(shows("_control_Confirm")) << "some were drunk meanwhile";
  EXPECT_EQ(text("Input_CurCount"), "25");
  EXPECT_EQ(text("Input_CurPrice"), "900") << "he was typing it";
  control("Input_CurPrice")->unfocus();
  dialog.ClickType(ExcgangeCon_Control_Enrollment::ClickMode::Price);
  dialog.ClickReadyRegist(true);
  EXPECT_EQ(text("_Text_EachPrice", in<ExcgangeCon_Control_Enrollment>()), "36");
  receive(SP_Tax{});
  dialog.ClickRegistConfirm(false);  // he thinks again
  EXPECT_FALSE(shows("_control_Confirm"));
  EXPECT_TRUE(dialog.activeSelf());
  dialog.ClickItem();
  frames(4);
  dialog.ClickReadyRegist(true);
  Input::feed({.kind = InputKind::Key, .key = Key('7')});  // too late
  frames(2);
  dialog.ClickRegistConfirm(true);
  const auto asked = sent<CP_Trade_Process>();
  EXPECT_EQ(T(asked.m_iType), T::List);
  EXPECT_EQ(asked.m_itemCount, 25);
  EXPECT_EQ(asked.m_Price, 900u);
  EXPECT_EQ(asked.u64ItemUnique, 500u);
  frames(2);
  EXPECT_FALSE(dialog.activeSelf());
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) << "the item's details go with it";
}

TEST_F(Exchange, SomeItemsCantBeOffered) {
  auto& screen = market();
  screen.ClickMainTab(UICon_Exchange::MyExchange);
  struct Case {
    const char* what;
    int limit;
    bool locked;
  };
  const Scope bag{&screen._exchangeCon_Register->InfinitScroll->object()};
  for (const Case& one : {Case{"locked", 10, true}, {"no place left", 0, false}}) {
    GameMain::inventoryItems_New.clear();
    own(potion, 500, 3);
    if (one.locked) GameMain::inventoryItems_New.at(500).itemLock = ItemLock::Lock;
    screen._exchangeCon_Register->UpdateItem();
    receive(SP_Trade_My_ProductList{._i32MaxTradeCount = one.limit});
    auto& cell = row(0, bag).object->need<ListItem_Item_S>();
    EXPECT_EQ(cell._image_Blur.shown(), one.locked) << one.what;
    cell.ClickListItem();
    frames(4);
    EXPECT_FALSE(shown<ExcgangeCon_Control_Enrollment>()) << one.what;
  }
}

TEST_F(Exchange, TheSellersBagCanGrow) {
  market().ClickMainTab(UICon_Exchange::MyExchange);
  click("ClickInvenPlus");
  frames(4);
  EXPECT_EQ(text("_Text_CurSlot"), "40");
  receive(SP_Increace_Inventory{.iInvenCnt = 45});
  EXPECT_EQ(text("Text_SlotNum"), "0 / 45");
}

TEST_F(Exchange, AllProceedsAreCollectedOneByOne) {
  auto& screen = market();
  screen.ClickMainTab(UICon_Exchange::MyExchange);
  SP_Trade_My_ProductList list{._i32MaxTradeCount = 10};
  for (uint32_t i = 0; i < 4; ++i)
    list.m_MyItemList[i] = {.m_ProductID = i + 1,
                            .m_iState = i < 3,
                            .m_dwLimitTime = now + 90,
                            .m_Price = 100,
                            .m_ReceiveDia = i < 3 ? 95u : 0u,
                            .m_ItemInfo = thing(sword, 900 + i)};
  receive(list);
  EXPECT_EQ(text("Text_RewardValue"), "285");
  tap("Image_RewardValue");
  answer(T::Collect);
  answer(T::Collect, 999);  // refused: the others go on
  answer(T::Collect);
  EXPECT_FALSE(exchange::busy());
  EXPECT_EQ(text("Text_RewardValue"), "95") << "the one that was refused";
  EXPECT_EQ(screen._exchangeCon_Register->find(1), nullptr);
  screen._exchangeCon_Register->act(4);  // still on sale: he is asked first
  frames(4);
  EXPECT_EQ(asked(T::MyListings), 0) << "after the last one";
  pressYes();
  EXPECT_EQ(T(sent<CP_Trade_Process>().m_iType), T::Withdraw);
}

TEST_F(Exchange, FavoritesAreAskedForAnewWhenTheyChange) {
  SP_SET_TRADE_FAVORITE list;
  list._i32TradeFavoriteList = {{sword, 0, 999'999, bow}};
  receive(list);
  EXPECT_EQ(GameMain::tradeFavorite, (std::vector{sword, bow}));
  market();
  EXPECT_EQ(sentCount<CP_TRADE_FAVORITE_INFO>(), 2);
  list._i32TradeFavoriteList[1] = potion;
  receive(list);
  EXPECT_EQ(sentCount<CP_TRADE_FAVORITE_INFO>(), 5);
  receive(SP_TRADE_PRODUCT_ITEMINDEX{.m_iType = 1,
                                     .m_ProductList = {.m_ProductID = sword, .m_dwLimitTime = 4, .m_Price = 50}});
  EXPECT_EQ(text("_text_Minimum_Price", row(0, in<ExchangeCon_ItemList>())), "50");
  GameMain::tradeFavorite.assign(20, sword);
  exchange::markFavorite(potion);
  EXPECT_EQ(sentCount<CP_SET_TRADE_FAVORITE>(), 0);
}

TEST_F(Exchange, WhoCameFromTheItemBookGoesBackToIt) {
  UIManager::PreviousUI = enum_UICon::UICon_New_ItemBook;
  UIManager::dic_HideUI.set(enum_UICon::UICon_Exchange, true);
  UIManager::searchInExchange(bow);
  frames(4);
  EXPECT_FALSE(shown<UICon_Exchange>()) << "the operator has closed it";
  UIManager::dic_HideUI.clear();
  market();
  back();
  frames(4);
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_New_ItemBook)) << "he was never led to the market";

  UIManager::PreviousUI = enum_UICon::UICon_New_ItemBook;
  UIManager::searchInExchange(bow);
  frames(4);
  receive(SP_Tax{});
  EXPECT_EQ(sent<CP_Trade_Process>().m_iItemIndex, bow);
  back();
  frames(4);
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_New_ItemBook));
  market();
  back();
  frames(4);
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_New_ItemBook)) << "not from the menu";
}

TEST_F(Exchange, TheBackKeyClosesWhatIsOpenInItThenTheMarket) {
  using Shown = UICon_Exchange::Shown;
  auto& screen = swords(2);
  const SceneObject* const within[] = {&screen._exchangeCon_Search->object(),
                                       &screen._exchangeCon_SarchSetting->Panel.object()};
  const char* const openers[] = {"SearchInputBg", "ButtonSet_SettiongOpen"};
  for (size_t i = 0; i < std::size(openers); ++i) {
    tap(openers[i]);
    frames(2);
    EXPECT_TRUE(within[i]->activeInScene()) << openers[i];
    back();
    frames(2);
    EXPECT_FALSE(within[i]->activeInScene()) << openers[i];
    EXPECT_EQ(screen.shown().view, Shown::Listings);
  }
  back();
  EXPECT_FALSE(screen.activeSelf());
}

TEST_F(Exchange, NamesFindItemsAndTheWayLeadsBack) {
  auto& screen = market();
  tap("SearchInputBg");
  write("_inputField", TextDataHolder::GetTextData_ItemInfo().find(bow)->GetName(false));
  row(0, in<ExchangeCon_Search>()).object->control->click();
  EXPECT_EQ(T(sent<CP_Trade_Process>().m_iType), T::LookUp);
  EXPECT_EQ(sent<CP_Trade_Process>().m_iItemIndex, bow);
  receive(SP_TRADE_PRODUCT_ITEMINDEX{.m_ProductList = {.m_ProductID = bow, .m_dwLimitTime = 2, .m_Price = 60}});
  click("ClickButon", row(0, in<ExchangeCon_ItemList>()));
  EXPECT_EQ(screen.shown().view, UICon_Exchange::Shown::Listings);
  receive(page(0, 1, 1, {offer(20, bow, 1)}));
  click("ClickChangeShomode");
  click("ClickBeforeList");
  EXPECT_EQ(screen.shown().view, UICon_Exchange::Shown::Listings) << "from what was sold before";
  click("ClickBeforeList");
  EXPECT_EQ(screen.shown().view, UICon_Exchange::Shown::OneKind);
  EXPECT_EQ(text("SearchInputBg"), TextDataHolder::GetTextData_ItemInfo().find(bow)->GetName(false));
}
}  // namespace
