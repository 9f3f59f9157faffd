// The older market of the players: what it asks for, lists, buys and sells.
#include "OlderScreens.h"
#include "core/Quests.h"
#include "features/exchange/older/ExchangeUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
class OlderMarket : public OlderScreens {
 protected:
  static constexpr uint32_t dear = 11, cheap = 12;
  OlderMarket() {
    GameMain::rubies = 1000;
    market.Open("검");
    frames(4);
  }
  TradeType asked() { return TradeType(sent<CP_Trade_Process>().m_iType); }
  void receivePage(int page = 1, int last = 1) {
    SP_Trade_ProductList list{.m_iCurPage = page, .m_iLastPage = last};
    list.m_ProductList[0] = {.m_ProductID = dear,
                             .m_dwLimitTime = now + 90,
                             .m_Price = 70,
                             .m_ItemInfo = {.iIndex = HeroSword, ._ui32Count = 1}};
    list.m_ProductList[1] = {.m_ProductID = cheap,
                             .m_dwLimitTime = now + 5,
                             .m_Price = 5,
                             .m_ItemInfo = {.iIndex = Potion, ._ui32Count = 10}};
    receive(list);
    frames(2);
  }
  Scope offers() { return {&market.ListItem_Exchange_Search->object()}; }
  ExchangeUIContainer& market = older::window<ExchangeUIContainer>();
};

TEST_F(OlderMarket, WhatIsOfferedComesByCategoryPageAndName) {
  EXPECT_EQ(sent<CP_Trade_Process>().strSearch, "검");
  EXPECT_EQ(sent<CP_Trade_Process>().m_iItemIndex, 0);
  receivePage(1, 2);
  EXPECT_EQ(text("Text_EachDia", row(1, offers())), "(개당 : 0.500)");
  market.ClickPage(-1);
  market.ClickSearchMainTab(ExchangeUIContainer::All);
  EXPECT_EQ(sentCount<CP_Trade_Process>(), 1) << "there is no page 0, and these are shown";
  advance(10);
  EXPECT_FALSE(market.ListItem_Exchange_Search.row(1) && market.ListItem_Exchange_Search.row(1)->activeSelf())
      << "its time is over";
  market.ClickPage(1);
  advance(10);
  EXPECT_EQ(sent<CP_Trade_Process>().m_iRequestPageNum, 2);
  market.ClickSearchMainTab(ExchangeUIContainer::Weapon);
  market.ClickRefresh();
  advance(10);
  EXPECT_EQ(sent<CP_Trade_Process>().m_wCategorie_1, 1) << "all weapons";
  EXPECT_EQ(sent<CP_Trade_Process>().m_wCategorie_2, 0);
  EXPECT_EQ(sent<CP_Trade_Process>().m_iRequestPageNum, 1);
  receivePage(1, 3);
  market.ClickSearchInnerTab(0);
  market.ClickPage(1);
  market.ClickSearchMainTab(ExchangeUIContainer::Weapon);
  market.ClickPage(1);
  advance(10);
  EXPECT_EQ(sent<CP_Trade_Process>().m_iRequestPageNum, 1) << "of all weapons he has seen none yet";
  market.ClickSearchMainTab(ExchangeUIContainer::Armor);
  market.ClickSearchInnerTab(4);
  advance(10);
  EXPECT_EQ(sent<CP_Trade_Process>().m_wCategorie_1, 2);
  EXPECT_EQ(sent<CP_Trade_Process>().m_wCategorie_2, 10) << "shields";
  EXPECT_EQ(sent<CP_Trade_Process>().m_iRequestPageNum, 1);
  EXPECT_TRUE(sent<CP_Trade_Process>().strSearch.empty());
  EXPECT_EQ(market.Text_SearchTab[2].text(), "방패");
}

TEST_F(OlderMarket, OpensForAnItemsNameNoEarlierThanFromTheMenu) {
  market.Close();
  setLevel(50);
  for (const int quest : {20, 21}) {
    forgetSent();
    GameMain::mainQuest.iQuestIndex = quest;
    PlayUIManager::ExchangeUIOpen("방패");
    advance(10);
    EXPECT_EQ(sentCount<CP_Trade_Process>(), quest == 21);
    EXPECT_EQ(market.activeSelf(), quest == 21);
  }
  EXPECT_EQ(sent<CP_Trade_Process>().strSearch, "방패");
}

TEST_F(OlderMarket, AnOfferIsBoughtForWhatItSays) {
  receivePage();
  click("ClickListItem", row(0, offers()));
  EXPECT_EQ(text("Text_ExchangeBtn"), "구매");
  click("ClickExchangeBtn");
  frames(2);
  EXPECT_EQ(olderDialog<ConfirmManager>().Text_CostCoin.text(), "70");
  EXPECT_EQ(asked(), TradeType::Listings);
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_EQ(asked(), TradeType::Buy);
  EXPECT_EQ(sent<CP_Trade_Process>().m_ProductID, dear);
  receive(SP_Trade_Process{.m_iType = int(TradeType::Buy)});
  frames(2);
  EXPECT_FALSE(market.ExchangeDetailUIContainer->activeSelf());
  EXPECT_EQ(market.ListItem_Exchange_Search.row(0)->DataKey, int64_t(cheap));
}

TEST_F(OlderMarket, AfterALostAnswerTheServerTellsWhatIsGone) {
  receivePage();
  exchange::trade(exchange::buying(dear, {}));
  advance(25);
  exchange::trade(exchange::buying(cheap, {}));
  receive(SP_Trade_Process{.m_iType = int(TradeType::Buy)});  // for either of them
  advance(5);
  EXPECT_EQ(asked(), TradeType::Listings);
}

TEST_F(OlderMarket, HisOwnOffersAreSettledByTheirState) {
  give(Potion, 500, 30);
  market.ClickMainTab(ExchangeUIContainer::MyExchange);
  EXPECT_EQ(asked(), TradeType::MyListings);
  enum : uint32_t { OnSale = 7, Sold = 8, Over = 9 };
  SP_Trade_My_ProductList own;
  for (const uint32_t product : {OnSale, Sold, Over})
    own.m_MyItemList[product - OnSale] = {.m_ProductID = product,
                                          .m_iState = int(product - OnSale),
                                          .m_dwLimitTime = now + 50,
                                          .m_Price = 100,
                                          .m_ReceiveDia = 95,
                                          .m_Tax = 3,
                                          .m_ItemInfo = {.iIndex = Sword, ._ui32Count = 1}};
  receive(own);
  EXPECT_EQ(market.Text_MyExchangeCount.text(), "판매등록 : 3 / 10");
  market.ClickMyListItem(Over);
  EXPECT_EQ(asked(), TradeType::Withdraw) << "without a question";
  receive(SP_Trade_Process{.m_iType = int(TradeType::Withdraw)});
  EXPECT_FALSE(market.mine(Over));

  market.ClickMyListItem(Sold);
  auto& bill = olderDialog<ConfirmManager>();
  EXPECT_EQ(bill.Text_Receive.text(), "95");
  EXPECT_EQ(bill.Text_CastleTax.text(), "3%");
  bill.ClickConfirm();
  EXPECT_EQ(asked(), TradeType::Collect);
  receive(SP_Trade_Process{.m_iType = int(TradeType::Collect)});

  market.ClickMyListItem(OnSale);
  olderDialog<ConfirmManager>().ClickCancel();
  EXPECT_EQ(asked(), TradeType::Collect) << "it stays on sale";

  click("ClickListItem", row(0, Scope{&market.ExchangeInvenContainer->object()}));
  EXPECT_EQ(text("Text_ExchangeBtn"), "판매등록");
  GameMain::inventoryItems_New.erase(500);
  click("ClickExchangeBtn");
  EXPECT_TRUE(Scenes::all<ConfirmManager2>(false).empty()) << "he has none left";
  give(Potion, 500, 30);
  click("ClickExchangeBtn");
  auto& sale = olderDialog<ConfirmManager2>();
  sale.EachPriceInput = "100";
  sale.ExchangeEachPriceInput();
  sale.ClickConfirm();
  EXPECT_EQ(olderDialog<ConfirmManager>().Text_CostCoin.text(), "5,000");
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_EQ(asked(), TradeType::List);
  EXPECT_EQ(sent<CP_Trade_Process>().u64ItemUnique, 500u);
  EXPECT_EQ(sent<CP_Trade_Process>().m_iItemIndex, Potion);
}
}  // namespace
