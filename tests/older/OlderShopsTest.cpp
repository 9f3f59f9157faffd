// The older traders and the older cash shop: what is listed, what it costs, and what goes out for it.
#include "OlderScreens.h"
#include "core/Castles.h"
#include "core/CharacterMessages.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "data/quests/TextData_Tutorial.h"
#include "engine/ui/Taps.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/inventory/older/WarehouseUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "features/skills/older/SkillShopUIContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "net/packets/Castles.h"
#include "net/packets/Session.h"
#include "net/packets/Shops.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ResultDialogs.h"
#include "world/RoomHooks.h"

namespace {
class OlderTrader : public OlderScreens {
 protected:
  static constexpr int innkeeper = 2, smith = 3, clerk = 8;  // the clerk takes no money
  NpcShopUIContainer& visit(int npc) {
    GameMain::dic_Castle[1].iTaxRate = 3;  // as he has heard before
    NpcShopUIContainer& shop = older::window<NpcShopUIContainer>();
    shop.Open(npc, 50);
    receive(SP_CastleInfo{._CastleInfo = {._iCastleIndex = 1, ._iTradeTax = tax}});
    frames(4);
    return shop;
  }
  void tapProduct(NpcShopUIContainer& shop, int place) {
    shop.ScrollRect_Shop_List.row(place)->ClickListItem();
    frames(1);
  }
  void tapItem(NpcShopUIContainer& shop, uint64_t unique) {
    for (int i = 0; InvenListItem* const cell = shop.ScrollRect.row(i); ++i)
      if (cell->KeyUnique == unique) {
        cell->ClickListItem();
        return frames(1);
      }
    ADD_FAILURE() << "it isn't in the bag";
  }
  int tax = 10;
};

TEST_F(OlderTrader, ASecondTapListsOneMoreAndTheCastleTakesItsPart) {
  NpcShopUIContainer& shop = visit(innkeeper);
  EXPECT_NE(shop.Text_TaxRate.text().find("10%"), std::string::npos);
  EXPECT_EQ(shop.ScrollRect_Shop_List.row(0)->Text_Price.text(), "22");
  shop.BuyOrSell();
  answer(true);
  tapProduct(shop, 0);
  EXPECT_EQ(shop.Text_Coin.text(), "0") << "the first tap only chooses";
  tapProduct(shop, 0);
  shop.DealAdd(2);
  EXPECT_EQ(shop.NpcShopDealListItem[0].Text_Cnt.text(), "3");
  EXPECT_EQ(shop.Text_Coin.text(), "66");
  GameMain::money = 65;
  shop.BuyOrSell();
  EXPECT_EQ(sentCount<CP_SHOPBUY_ALL>(), 0);
  GameMain::money = 1'000;
  shop.DealAdd(NpcShopUIContainer::asManyAsPossible);
  EXPECT_EQ(shop.Text_Coin.text(), "990") << "as many as his money lasts";
  shop.BuyOrSell();
  answer(true);
  EXPECT_EQ(sent<CP_SHOPBUY_ALL>().itemShopBuy[0].iProductCnt, 45);
  receive(SP_SHOPBUY_ALL{.iResult = 7});
  frames(3);
  EXPECT_EQ(text("Text_Content1"), tr("SYSTEM.ERROR.BuyError") + " (7)");
  EXPECT_EQ(shop.Text_Coin.text(), "990") << "he may change his list";
}

TEST_F(OlderTrader, StandsBehindTheOlderMainScreen) {
  constexpr int keeper = 4, officer = 60;  // of the storage; he teaches
  const auto visit = [this](int npc) {
    monster(FieldId(60 + npc), npc, {12, 10});
    world::talk(npc, FieldId(60 + npc));
    frames(4);
  };
  GameMain::mainQuest = {};
  PlayUIManager::ClickMainUIOn();
  visit(smith);
  EXPECT_TRUE(older::shown<NpcShopUIContainer>());
  visit(keeper);
  EXPECT_TRUE(older::shown<WarehouseUIContainer>());
  EXPECT_FALSE(older::shown<NpcShopUIContainer>());
  visit(officer);
  EXPECT_TRUE(older::shown<SkillShopUIContainer>());
}

TEST_F(OlderTrader, WhatHeIsKnownForHasAPageOfItsOwn) {
  constexpr int stone = 501;
  NpcShopUIContainer& shop = visit(smith);
  EXPECT_EQ(shop.Text_Tab[1].text(), "장비");
  click("SetShopList", 1);
  EXPECT_EQ(shop.ScrollRect_Shop_List.row(0)->ItemIcon->index, Sword);
  click("SetShopList", 2);
  EXPECT_EQ(shop.ScrollRect_Shop_List.row(0)->ItemIcon->index, stone);
}

TEST_F(OlderTrader, ANewLevelLeavesTheStripAsItIs) {
  NpcShopUIContainer& shop = visit(innkeeper);
  tapProduct(shop, 0);
  tapProduct(shop, 0);
  NetworkProcess::LevelUp_New(99);  // his party fights on
  frames(2);
  EXPECT_EQ(shop.Text_Coin.text(), "22");
}

TEST_F(OlderTrader, TheOtherSideEmptiesTheStripAndWhatIsListedWhollyTakesNoTaps) {
  give(Potion, 1, 5);
  give(Sword, 2);
  NpcShopUIContainer& shop = visit(innkeeper);
  tapProduct(shop, 0);
  tapProduct(shop, 0);
  tapItem(shop, 1);
  EXPECT_EQ(shop.NpcShopDealListItem[0].ItemIcon->index, 0) << "he sells now";
  EXPECT_TRUE(shop.Button_Type1_Sell.shown());
  tapItem(shop, 1);
  shop.DealAdd(NpcShopUIContainer::asManyAsPossible);
  EXPECT_EQ(shop.NpcShopDealListItem[0].Text_Cnt.text(), "5");
  tapItem(shop, 1);
  tapItem(shop, 2);
  tapItem(shop, 2);
  shop.ClickDealItem(0);
  shop.ClickDealItem(0);  // a second tap takes it back
  EXPECT_EQ(shop.NpcShopDealListItem[0].ItemIcon->index, Sword);
  shop.BuyOrSell();
  answer(true);
  const auto sold = sent<CP_ShopSell>().ItemShopSell;
  EXPECT_EQ(sold[0].u64ItemUnique, 2u);
  EXPECT_EQ(sold[1].iItemCnt, 0);
  receive(SP_ShopSell{});
  EXPECT_FALSE(GameMain::inventoryItems_New.contains(2));

  visit(clerk);
  tapItem(shop, 1);
  EXPECT_TRUE(shop.Button_Type1_Buy.shown()) << "who takes marks buys nothing";
}

TEST_F(OlderTrader, WhatIsLimitedIsMarkedAsSoonAsItsLastOneIsListed) {
  auto& product = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.at(1);
  const auto before = product;
  product.iCashShop_LimitType1 = product.iCashShop_LimitType2 = 1;
  product.iCashShop_LimitCnt = 5;
  GameMain::dic_NpcShopInfo_Limit[1] = 3;
  NpcShopUIContainer& shop = visit(innkeeper);
  tapProduct(shop, 0);
  shop.DealAdd(NpcShopUIContainer::asManyAsPossible);
  const NpcShopListItem& row = *shop.ScrollRect_Shop_List.row(0);
  EXPECT_EQ(shop.NpcShopDealListItem[0].Text_Cnt.text(), "2");
  EXPECT_TRUE(row.Image_Limit.shown());
  EXPECT_NE(row.Text_Name.text().find(" (5/5)"), std::string::npos);
  shop.ClickShopMode();
  frames(2);
  EXPECT_TRUE(shop.ScrollRect_Shop_Inven.row(0)->Image_Limit.shown()) << "among the pictures, too";
  product = before;
}

TEST_F(OlderTrader, MuchIsSoldAtOnceInWholePilesAndWhatIsPreciousIsAskedAboutTwice) {
  give(Potion, 1, 5);
  give(Sword, 2, 1, 3);
  give(HeroSword, 3);
  NpcShopUIContainer& shop = visit(smith);
  tapItem(shop, 1);
  click("ClickBundleDeleteState");
  shop.ClickBundleDelete();
  answer(true);
  click("ClickBundleDeleteGrade", 1);
  EXPECT_EQ(shop.Text_BundleDelete_Grade[1].text(), tr("Data.Grade.1") + "(1)");
  click("ClickBundleDeleteGrade", 1);
  EXPECT_EQ(shop.Text_BundleDelete_Grade[1].text(), tr("Data.Grade.1"));
  tapItem(shop, 1);
  tapItem(shop, 2);
  shop.ClickBundleDelete();
  answer(true);
  EXPECT_EQ(sentCount<CP_ShopSell>(), 0);
  answer(true);
  const auto sold = sent<CP_ShopSell>().ItemShopSell;
  EXPECT_EQ(sold[0].iItemCnt, 5) << "as the price was told";
  EXPECT_EQ(sold[1].u64ItemUnique, 2u);
  EXPECT_EQ(sold[2].u64ItemUnique, 0u);
}

TEST_F(OlderTrader, ANewcomerIsShownWhatToSellAndToBuyFirst) {
  constexpr int trinket = 70026, product = 20001;
  auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  auto& products = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
  items.set(trinket, items.at(Potion));
  products.set(product, products.at(1));
  products.at(product).iNPCShop_Index = product;
  give(Sword, 1);
  give(trinket, 2, 3);
  auto& guide = older::window<TutorialUIContainer>();
  for (const auto& [quest, step] :
       {std::pair{1007, enum_TutorialProcess::ItemSell1}, {1008, enum_TutorialProcess::ItemBuy1}}) {
    TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial[int(step)] = {};
    GameMain::mainQuest.iQuestIndex = quest;
    GameMain::mainQuest.bProgress = true;
    visit(innkeeper);
    frames(3);
    EXPECT_EQ(guide.process(), step);
    EXPECT_TRUE(guide.Light->target().control);
    guide.Close();
  }
  TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial.clear();
  items.erase(trinket);
  products.erase(product);
}

// --- the cash shop

class OlderCashShop : public OlderScreens {
 protected:
  enum Product { Package = 1, Stones = 2, Transfer = 8 };
  OlderCashShop() { GameMain::rubies = 1'000; }
  CashShopUIContainer& visit(const SP_CashShopInfo& info = {}) {
    CashShopUIContainer& shop = opened<CashShopUIContainer>();
    receive(info);
    receive(SP_CashShopLockerList{});
    receive(SP_Reply_StoreInfo{.iReplyStoreInfo = 1});
    frames(2);
    forgetSent();
    return shop;
  }
};

TEST_F(OlderCashShop, WhatIsBoughtAtADiscountWaitsInTheStorage) {
  SP_CashShopInfo info;
  info.CashShopInfo_Sale[0] = {Stones, 15, now + 90};
  CashShopUIContainer& shop = visit(info);
  EXPECT_EQ(shop.Foverite_ListItem_CashShop[0].DataKey, Package);
  EXPECT_EQ(shop.Foverite_ListItem_CashShop[1].Text_Price.text(), "255");
  shop.Foverite_ListItem_CashShop[1].ClickListItem();
  EXPECT_EQ(sent<CP_Cash_Confirm>().CashShopID, Stones);
  receive(SP_Cash_Confirm{});
  frames(2);
  click("ClickAddCnt", 1);
  EXPECT_EQ(text("Text_PriceGoods"), "510");
  tap("Button_Type1_Confirm");
  EXPECT_EQ(sent<CP_BuyCashShop>().iBuyCnt, 2);
  receive(SP_BuyCashShop{.iCSIDX = Stones});
  EXPECT_TRUE(shop.CashShopLockerUIContainer->activeSelf());
  EXPECT_TRUE(Taps::isUnseen(control("Button_Type1_AllGain")->object().screenRect().center())) << "it comes by itself";
  SP_CashShopLockerList locker;
  locker.cashShopLocker[0] = {501, Stones};
  receive(locker);
  frames(2);
  EXPECT_TRUE(shop.Badge_Storage.shown());
  click("ClickItemGain");
  EXPECT_EQ(sent<CP_CashShopLockerOut>().uLockerUnique, 501u);
  receive(SP_CashShopLockerOut{});
  EXPECT_FALSE(shop.Badge_Storage.shown());
}

TEST_F(OlderCashShop, WhatIsSoldOutStaysGrey) {
  CashShopUIContainer& shop = visit();
  ListItem_CashShopGroup& row = shop.Foverite_ListItem_CashShop[1];
  row.ClickListItem();
  receive(SP_Cash_Confirm{.Result = 3});
  answer(true);
  shop.CashShopTab(1);
  EXPECT_TRUE(row.Image_InActive.shown());
  forgetSent();
  row.ClickListItem();
  EXPECT_EQ(sentCount<CP_Cash_Confirm>(), 0);
}

TEST_F(OlderCashShop, ACharacterMovesWhereThereIsRoomAndNoConditionForbidsIt) {
  CashShopUIContainer& shop = visit();
  EXPECT_TRUE(shop.Text_Tab[CashShopUIContainer::transfers].shown());
  EXPECT_FALSE(shop.Button_Reload.shown()) << "the servers would stand under the tab of the goods";
  const int server =
      TextDataHolder::GetTextData_CashShop().m_ServerMapping.at(Transfer)->dicCashShop_Product.begin()->first;
  for (const int condition : {1, 0}) {
    shop.CashShopTab(CashShopUIContainer::transfers);
    EXPECT_EQ(sentCount<CP_ServerMoveInfo>(), 1);
    SP_ServerMoveInfo list{.dwMoveFlag = uint32_t(condition)};
    list.dwServerInfo[0] = uint32_t(server) << 4 | 3;
    receive(list);
    frames(2);
    shop.ListItem_CashShopGroup.row(0)->ClickListItem();
    EXPECT_EQ(shop.ServerChangeUI->NextButton.touchable(), condition == 0);
    forgetSent();
  }
  click("NextButtonClick");
  click("CautionAgreeButtonClick");
  EXPECT_EQ(sent<CP_Cash_Confirm>().CashShopID, Transfer);
  shop.SetServerTab(false);
  EXPECT_FALSE(shop.Text_Tab[CashShopUIContainer::transfers].shown());
}
}  // namespace
