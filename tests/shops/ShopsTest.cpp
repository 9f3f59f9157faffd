#include "core/Castles.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "features/inventory/BagMessages.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/shop/ShopMessages.h"
#include "features/shop/UICon_Store.h"
#include "support/Toasts.h"
#include "talks/Talks.h"
#include "ui/framework/Refresh.h"

namespace {
struct Shops : Talks {
  enum Product { Potion = 1, LargePotion = 2, Limited = 7, Sword = 12 };
  static constexpr int smith = 3, potion = 301, sword = 101;
  Shops() {
    GameMain::money = 10'000;
    GameMain::inventoryCnt = 120;
    GameMain::inventoryLimitWeight = 1000;
    GameMain::inventoryItems_New.clear();
  }
  UICon_Store& visit(int npc) {
    UIManager::UIOpen_Store(unique, npc);
    frames(5);
    receive(SP_Tax{.uiTax = 10u << 8});
    receive(SP_RequestShopAutoList{});
    return *shown<UICon_Store>();
  }
  static ItemInfo_New wire(int index, uint64_t unique, int count = 1, uint32_t detail = 0) {
    return {.iIndex = index, ._ui32Count = count, .dwDetailTwo = detail, .i64unique = unique};
  }
  static void give(int index, uint64_t unique, int count = 1, uint32_t detail = 0) {
    GameMain::inventoryItems_New.set(unique, ItemLiveData_New::from(wire(index, unique, count, detail)));
  }
  Scope inList(const char* list, int place) { return row(place, {&control(list)->object()}); }
  void confirm() {
    click("BuyOrSell");
    frames(5);
    tap("RightBtn");
    frames(3);
  }
};

TEST_F(Shops, TheInnkeeperSellsPotions) {
  receive(SP_MyQuestInfo{.quest_Main = {.iQIDX = 2}});
  tapOn(person(innkeeper));
  frames(4);
  ASSERT_EQ(text("Text_Select3"), "상점");
  tap("Button_Select3");
  frames(8);
  ASSERT_TRUE(shown<UICon_Store>());
  receive(SP_Tax{.uiTax = 10u << 8});
  EXPECT_EQ(text("_Text_Tax"), "세금 : 10%");
  EXPECT_EQ(text("Text_Price", inList("_infinitScroll_Shop", 0)), "22");

  give(potion, 1, 7);
  give(sword, 2);
  UIManager::UpdateItem();
  click("ClickShotListItem", inList("_infinitScroll_Shop", 0));
  frames(5);
  click("ClickMax");
  click("ClickConfirm");
  frames(3);
  shown<UICon_Store>()->DealContainerInit();
  EXPECT_TRUE(control("Button_Deal")->dimmed);
  shown<UICon_Store>()->listToBuy(Potion, 3);
  EXPECT_FALSE(control("Button_Deal")->dimmed);
  EXPECT_EQ(text("Text_Coin"), "66");
  confirm();
  const auto asked = sent<CP_SHOPBUY_ALL>();
  EXPECT_EQ(asked.iNpcIndex, innkeeper);
  EXPECT_EQ(asked.npcFieldUnique, FieldId(unique));
  EXPECT_EQ(asked.itemShopBuy[0].iProductID, Potion);
  EXPECT_EQ(asked.itemShopBuy[0].iProductCnt, 3);

  receive(SP_SHOPBUY_ALL{.iResult = 1});
  EXPECT_EQ(text("Text_Coin"), "66") << "after a refusal the list stays";
  SP_SHOPBUY_ALL bought;
  bought.itemInfo[0] = wire(potion, 1, 10);
  receive(bought);
  EXPECT_EQ(GameMain::inventoryItems_New.at(1).qtx, 10);
  EXPECT_EQ(text("Text_Coin"), "0");
}

TEST_F(Shops, EachTradeHasItsOwnTax) {
  receive(SP_Tax{.uiTax = 2 | 3 << 8 | 5 << 16 | 0xEAu << 24});
  EXPECT_EQ(GameMain::iTax_Local, 2);
  EXPECT_EQ(GameMain::iTax_NpcShop, 3);
  EXPECT_EQ(GameMain::iTax_Tranning, 5);
  EXPECT_EQ(GameMain::iTax_WorldExchange, 10) << "the upper bits are none of the rate's";
}

TEST_F(Shops, OneBuysAsMuchAsLimitMoneyWeightAndSlotsAllow) {
  UICon_Store& store = visit(smith);
  for (int i = 0; i < 21; ++i) store.listToBuy(Sword, 1);
  EXPECT_EQ(text("Text_Coin"), "6,600") << "20 places of one sword each";
  EXPECT_EQ(lastToast(), tr("SYSTEM.ERROR.CANT_REGISTER"));

  struct Case {
    const char* refusal;
    int64_t money;
    int weight, slots;
  };
  for (const Case& one : {Case{"SYSTEM.ERROR.NeedMoney", 329, 1000, 120}, Case{"SYSTEM.ERROR.Heavy", 10'000, 10, 120},
                          Case{"SYSTEM.INVENTORY.ERROR.MSG.1", 10'000, 1000, 0}}) {
    store.DealContainerInit();
    GameMain::money = one.money;
    GameMain::inventoryLimitWeight = one.weight;
    GameMain::inventoryCnt = one.slots;
    shop::buy(Sword);
    EXPECT_EQ(lastToast(), tr(one.refusal));
    EXPECT_EQ(text("Text_Coin"), "0");
  }
}

TEST_F(Shops, ASecondTapListsWhatTheFirstHasShown) {
  give(sword, 1);
  visit(smith);
  const auto tapTwice = [&](const char* list) {
    click("ClickListItem", inList(list, 0));
    frames(3);
    EXPECT_TRUE(shows("Lst_itemDetailCon_Base0"));
    EXPECT_EQ(text("Text_Coin"), "0");
    click("ClickListItem", inList(list, 0));
    frames(3);
    EXPECT_NE(text("Text_Coin"), "0") << list;
    EXPECT_FALSE(shows("Lst_itemDetailCon_Base0")) << "the list can be seen";
    click("DealContainerInit");
  };
  tapTwice("_infinitScroll_Shop");
  EXPECT_FALSE(shown<UICon_Store>()->_infinitScroll_Shop.chosen()) << "he may buy another one by its own button";
  tapTwice("_InvenScroll");
}

TEST_F(Shops, WhatIsLimitedIsCountedAndPaidInItsOwnCurrency) {
  GameMain::rubies = 1000;
  UICon_Store& store = visit(innkeeper);
  SP_PURCHASE_LIST limits;
  limits._stNPCShopLimitList[0] = {Limited, 1};
  limits._stNPCShopLimitList[1] = {Potion, 5};  // has no limit
  receive(limits);
  EXPECT_EQ(GameMain::GetMaxNum_BaseOnLimit(Potion), GameMain::unbounded);
  store.listToBuy(Potion, 1);
  store.listToBuy(Limited, 5);
  EXPECT_EQ(text("Text_Coin"), "10") << "2 are left, and coins aren't added to gold";
  limits._stNPCShopLimitList[0] = {Limited, 2};
  receive(limits);
  EXPECT_EQ(text("Text_Coin"), "5");

  confirm();
  SP_SHOPBUY_ALL bought;
  bought.ItemShopBuyLimit[0] = {Limited, 3};
  receive(bought);
  EXPECT_EQ(GameMain::GetMaxNum_BaseOnLimit(Limited), 0);
  EXPECT_FALSE(shop::buy(Limited));
  EXPECT_EQ(lastToast(), tr("UI.SHOP.ERROR.MSG.4"));
}

TEST_F(Shops, WhoPaysInItemsSeesHowManyHeHas) {
  constexpr int hermit = 6, orb = 608;
  give(orb, 1, 20);
  visit(hermit);
  EXPECT_EQ(text("Text_SpecialCoin"), "20");
  give(orb, 1, 15);
  UIManager::UpdateItem();
  frames(2);
  EXPECT_EQ(text("Text_SpecialCoin"), "15");
}

TEST_F(Shops, WhatIsSoldBringsCoinsWhateverTheTradersGoodsCost) {
  constexpr int merits = 8, elixir = 80;
  UICon_Store& store = visit(merits);
  EXPECT_EQ(control("_Image_Coin")->spriteName, "Goods_00");
  store.listToBuy(elixir, 1);
  EXPECT_NE(control("_Image_Coin")->spriteName, "Goods_00");
}

TEST_F(Shops, SoldItemsLeaveTheBagEvenWhenTheStoreHasClosed) {
  constexpr uint32_t locked = 1;
  give(potion, 1, 7);
  give(potion, 2, 2, locked);
  give(sword, 3);
  give(potion, 4, 15'000);
  UICon_Store& store = visit(innkeeper);
  store.listToSell(4, 15'000);
  EXPECT_EQ(text("Text_Cnt", in<NpcShopDealListItem>()), "15000") << "\"1만\" hides a third of it";
  store.ClickDealItem(0);
  store.listToSell(1, 3);
  store.listToSell(1, 99);
  store.listToSell(2, 1);
  store.listToSell(3, 1);  // the smith buys such things
  EXPECT_EQ(text("Text_Coin"), "35");
  EXPECT_TRUE(shows("_image_Blur", inList("_InvenScroll", 0))) << "all of it is listed";
  store.ClickDealItem(0);
  store.listToSell(1, 3);
  confirm();
  EXPECT_EQ(sent<CP_ShopSell>().ItemShopSell[0].iItemCnt, 3);
  EXPECT_EQ(sent<CP_ShopSell>().ItemShopSell[1].u64ItemUnique, 0u);
  store.Close();
  receive(SP_ShopSell{});
  EXPECT_EQ(GameMain::inventoryItems_New.at(1).qtx, 4);
}

TEST_F(Shops, WholeStacksAreSoldTogether) {
  constexpr int largePotion = 302;
  give(potion, 1, 7);
  give(largePotion, 2, 4);
  give(sword, 3);
  visit(innkeeper);
  tap("_Button_AllSellBundle");
  for (int place : {0, 1, 2}) click("ClickListItem", inList("_InvenScroll", place));
  EXPECT_EQ(lastToast(), tr("UI.SHOP.ERROR.MSG.6"));
  click("ClickListItem", inList("_InvenScroll", 1));  // rather not
  confirm();
  receive(SP_ShopSell{});
  EXPECT_EQ(GameMain::inventoryItems_New.keys(), (std::vector<uint64_t>{2, 3}));
  EXPECT_TRUE(shows("_Button_AllSellBundle"));
}

TEST_F(Shops, WhatOneWantsToHaveIsToppedUp) {
  constexpr int goldBox = 11;  // for gold
  give(potion, 1, 30);
  UICon_Store& store = visit(innkeeper);
  EXPECT_FALSE(control("_Button_AutoBuy")->touchable);
  tap("_Button_AutoSetting");
  frames(3);
  const Scope potions = inList("_infinitScroll_AutoShop", 0);
  click("ClickMax", potions);
  EXPECT_EQ(text("Text_CurValue", potions), "9999");
  click("showTargets");  // he has thought better of it
  EXPECT_TRUE(shows("_infinitScroll_Shop"));
  tap("_Button_AutoSetting");
  frames(3);
  EXPECT_EQ(text("Text_CurValue", potions), "0");
  click("ClickMax", potions);
  click("AutoBuyReset");
  for (int i = 0; i < 10; ++i) click("ClickValue", 10, potions);
  store.AutoShopValueChange(LargePotion, 5);
  store.AutoShopValueChange(Limited, 2);
  store.AutoShopValueChange(goldBox, 1);
  click("SetAutoShopList");
  const auto asked = sent<CP_SET_SHOPAUTOLIST>();
  EXPECT_EQ(asked._i32TargetFieldunique, FieldId(unique));
  EXPECT_EQ(asked.iProductID[0], Potion);
  EXPECT_EQ(asked.iProductCnt[0], 100);
  EXPECT_EQ(asked.iProductCnt[4], 0);
  receive(SP_SET_SHOPAUTOLIST{.iResult = 1});
  EXPECT_TRUE(shows("_infinitScroll_AutoShop")) << "after a refusal the player may try again";
  receive(SP_SET_SHOPAUTOLIST{});

  tap("_Button_AutoBuy");
  EXPECT_EQ(text("Text_Coin"), "1,980") << "70 potions and 5 large ones; what costs gold is another purchase";
  give(potion, 1, 120);
  give(LargePotion + potion - 1, 2, 5);
  tap("_Button_AutoBuy");
  EXPECT_EQ(text("Text_Coin"), "40") << "2 boxes for 5 gold each, and one for 30";
  EXPECT_EQ(lastToast(), tr("UI.NPC_SHOP.AUTO_BUY.OVER"));
}

TEST_F(Shops, ATraderWithMoreProductsThanTheListHasPlaces) {
  UICon_Store& store = visit(innkeeper);
  auto& products = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
  for (int i = 0; i < 25; ++i) {
    _TextData_NPCShopInfo_New more = products.at(Potion);
    more.iNPCShop_Index = 1000 + i;
    products.set(1000 + i, more);
  }
  store.Close();
  visit(innkeeper);
  store.AutoShopValueChange(1024, 7);
  store.SetAutoShopList();
  EXPECT_EQ(sent<CP_SET_SHOPAUTOLIST>().iProductID[0], 1024);
  receive(SP_SET_SHOPAUTOLIST{});
  forgetSent();
  for (int i = 0; i < 21; ++i) store.AutoShopValueChange(1000 + i, 1);
  store.SetAutoShopList();
  EXPECT_EQ(sentCount<CP_SET_SHOPAUTOLIST>(), 0) << "none of them would be lost in silence";
  EXPECT_EQ(lastToast(), tr("SYSTEM.ERROR.CANT_REGISTER"));
}
}  // namespace
