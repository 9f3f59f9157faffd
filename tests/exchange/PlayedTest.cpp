// The market, played with the client on the local operator's server: what is paid for once comes once.
#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/exchange/ExchangeCon_Control_Enrollment.h"
#include "features/exchange/UICon_Exchange.h"
#include "features/exchange/older/ExchangeUIContainer.h"
#include "features/itemdetail/ItemDetailCon_Button.h"
#include "login/Played.h"
#include "sandbox/game/castle/Siege.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/Gates.h"
#include "ui/framework/OlderWindows.h"

namespace {
constexpr int potion = 301;

class Market : public Played {
 protected:
  void SetUp() override {
    Played::SetUp();
    enum { Item = 1, Diamonds = 13 };
    order(Diamonds, 5000);
    order(Item, potion);
    UIManager::bExchangeCheck = true;  // a later quest opens it
    UIManager::UIOpen(enum_UICon::UICon_Exchange);
    ASSERT_TRUE(until([] { return shown<UICon_Exchange>(); }));
    live(1);
  }
  struct Purse {
    int diamonds = 0;
    size_t things = 0;
    int64_t treasury = 0;  // of the castle
  };
  Purse purse() {  // as the server has it
    return server.with([](GameServer::World& world) {
      const sandbox::Character& me = *world.named("홍길동");
      return Purse{me.rubies, me.bag.size(), sandbox::castleOf(world).diamonds};
    });
  }
};

TEST_F(Market, WhatIsBoughtCostsWhatTheWindowSaid) {
  UICon_Exchange& market = *shown<UICon_Exchange>();
  look("market");
  tap("_Text_MainSearchTap1");
  live(1);
  look("market-swords");
  click("ClickButon", row(0, in<ExchangeCon_ItemList>()));
  live(4);  // lists come at intervals
  look("market-offers");
  const auto& offers = *market._exchangeCon_Sale;
  const uint32_t price = offers.find(uint32_t(offers._infinitScroll.row(0)->DataKey))->m_Price;
  row(0, in<ExchangeCon_SaleList>()).object->control->click();
  live(1);
  look("market-offer");
  click("ClickButton", int(enum_DetailButton::Buy_MarketItem));
  live(0.5);
  look("market-question");
  const Purse before = purse();
  EXPECT_EQ(text("_Text_AfterMoneyIcon"), grouped(price));
  tap("_Text_RightBtn");
  live(1);
  EXPECT_EQ(purse().diamonds, before.diamonds - int(price));
  EXPECT_EQ(purse().things, before.things + 1);
  EXPECT_EQ(GameMain::rubies, purse().diamonds);

  // Two more at once; the one between them has a password.
  for (const int i : {1, 2}) click("ClickMultiBuy", row(i, in<ExchangeCon_SaleList>()));
  tap("Image_MultyBuyButton");
  live(0.5);
  std::string sum = text("Text_NeedMoney");
  std::erase(sum, ',');
  click("ClickBuy");
  live(6);
  look("market-several");
  EXPECT_EQ(purse().diamonds, before.diamonds - int(price) - std::stoi(sum));
  EXPECT_EQ(purse().things, before.things + 3);
}

TEST_F(Market, WhatWasAskedOnALostLineIsBoughtAfterwards) {
  constexpr int town = 1001;
  tap("_Text_MainSearchTap1");
  live(1);
  click("ClickButon", row(0, in<ExchangeCon_ItemList>()));
  live(4);
  const auto product = uint32_t(shown<UICon_Exchange>()->_exchangeCon_Sale->_infinitScroll.row(0)->DataKey);
  const auto buy = [product] { exchange::trade(exchange::buying(product, ZoneTab::Local, "")); };
  const Purse before = purse();
  losesHisLine(town, buy);
  EXPECT_EQ(purse().things, before.things);
  buy();
  live(1);
  EXPECT_EQ(purse().things, before.things + 1);
}

TEST_F(Market, KindsCountTheOffersThatWillBeListed) {
  auto& offers = *shown<UICon_Exchange>()->_exchangeCon_Sale;
  const Scope kind = in<ExchangeCon_ItemList>();
  tap("_Text_MainSearchTap1");
  live(1);
  click("ClickButon", row(0, kind));
  live(4);
  const int all = offers._infinitScroll->GetDataCnt();
  const auto* first = offers.find(uint32_t(offers._infinitScroll.row(0)->DataKey));
  shown<UICon_Exchange>()->_exchangeCon_SarchSetting->SetQulity(first->livedata._iQuelity);
  shown<UICon_Exchange>()->_exchangeCon_SarchSetting->OptionApply();
  live(4);
  const int left = offers._infinitScroll->GetDataCnt();
  EXPECT_LT(left, all);
  click("ClickBeforeList");
  live(1);
  const auto counted = [](int offers) { return fmt::format("{}({})", tr("UI.Exchange.Sale.List"), offers); };
  EXPECT_EQ(text("_text_InButton", row(0, kind)), counted(left));
  click("ClickFavorite", row(0, kind));
  tap("_Text_MainSearchTap0");
  live(1);
  EXPECT_EQ(text("_text_InButton", row(0, kind)), counted(all)) << "each favourite is asked for by itself";
  click("OptionReset");
  click("OptionApply");
  tap("_TradeType_Toggle");
  live(1);
  EXPECT_EQ(text("_text_InButton", row(0, kind)), counted(1)) << "for those who know the password";
}

TEST_F(Market, WhatIsSoldBringsItsPriceOnce) {
  UICon_Exchange& market = *shown<UICon_Exchange>();
  const int held = GameMain::GetItemInvenCnt(potion, false);
  click<UICon_Exchange>("ClickMainTab", UICon_Exchange::MyExchange);
  live(1);
  auto& bag = market._exchangeCon_Register->InfinitScroll;
  for (int i = 0; ListItem_Item_S* const cell = bag.row(i); ++i)
    if (cell->itemIcon->index == potion) {
      cell->ClickListItem();
      break;
    }
  ASSERT_TRUE(until([] { return shown<ExcgangeCon_Control_Enrollment>(); }));
  live(0.5);
  look("market-offering");
  auto& dialog = *shown<ExcgangeCon_Control_Enrollment>();
  for (const int digit : {2, 0, 0}) dialog.ClickNum(digit);
  click<ExcgangeCon_Control_Enrollment>("ClickReadyRegist", 1);
  live(0.3);
  look("market-offering-sure");
  const Purse before = purse();
  click<ExcgangeCon_Control_Enrollment>("ClickRegistConfirm", 1);
  live(1);
  EXPECT_EQ(GameMain::GetItemInvenCnt(potion, false), held - 1);
  look("market-mine");
  live(12);  // somebody buys it
  look("market-sold");
  tap("Image_RewardValue");
  click("ClickGetReward", in<ExchangeCon_Register>());  // a second finger
  live(1);
  EXPECT_EQ(purse().diamonds, before.diamonds + 190) << "less the tax, and once";
  EXPECT_EQ(purse().treasury, before.treasury + 10) << "the castle has the tax";
  EXPECT_EQ(GameMain::rubies, purse().diamonds);

  live(1);
  market.ClickZoneTab();
  market.ClickMainTab(UICon_Exchange::History);
  live(3);
  EXPECT_TRUE(market._exchangeCon_History->_Obj_ListNone.shown()) << "he sold it in the other market";
}

TEST_F(Market, AnOfferWithAPasswordTakesOneOfHisTokensAndWaitsForHisFriend) {
  constexpr int token = 1151;
  const int held = GameMain::GetItemInvenCnt(token, false);
  ASSERT_GT(held, 0);
  CP_Trade_Process secret{.m_iType = int(TradeType::ListWithPassword),
                          .m_iItemIndex = potion,
                          .u64ItemUnique = GameMain::GetItemUnique(potion),
                          .m_itemCount = 1,
                          .m_Price = 100,
                          ._i32TradeType = 1};
  secret.strSpecialPass = "123456";
  exchange::trade(secret);
  live(1);
  EXPECT_EQ(GameMain::GetItemInvenCnt(token, false), held - 1);

  live(12);
  click<UICon_Exchange>("ClickMainTab", UICon_Exchange::MyExchange);
  live(1);
  EXPECT_EQ(text("_TextButton"), tr("UI.EXCHANGE.SELL.CANCLE")) << "nobody else knows it";
}

TEST_F(Market, TheOlderOneFindsByNameAndByKind) {
  ExchangeUIContainer& market = older::window<ExchangeUIContainer>();
  market.Open("청동검");
  live(4);
  const auto& offers = market.ListItem_Exchange_Search;
  ASSERT_TRUE(offers.row(0));
  EXPECT_EQ(market.Text_Page.text(), "1 / 3") << "of one item alone";
  offers.row(0)->ClickListItem();
  const Purse before = purse();
  const std::string price = market.ExchangeDetailUIContainer->Text_TotalDia.text();
  market.ExchangeDetailUIContainer->ClickExchangeBtn();
  live(0.5);
  olderDialog<ConfirmManager>().ClickConfirm();
  live(1);
  EXPECT_EQ(grouped(before.diamonds - purse().diamonds), price);
  EXPECT_EQ(purse().things, before.things + 1);

  market.ClickSearchMainTab(ExchangeUIContainer::Armor);
  market.ClickSearchInnerTab(0);
  live(4);
  ASSERT_TRUE(offers.row(0));
  EXPECT_EQ(offers.row(0)->ItemIcon->itemInfo->iItem_DetailType, 0) << "helmets";

  market.ClickSearchMainTab(ExchangeUIContainer::Accessories);
  market.ClickRefresh();
  live(4);
  ASSERT_TRUE(offers.row(0));
  EXPECT_GE(offers.row(0)->ItemIcon->itemInfo->iItem_DetailType, 11) << "of any kind";

  market.ClickSearchMainTab(ExchangeUIContainer::Consum);
  market.ClickSearchInnerTab(0);
  live(4);
  ASSERT_TRUE(offers.row(0));
  EXPECT_EQ(offers.row(0)->ItemIcon->index, potion) << "what heals";
}
}  // namespace
