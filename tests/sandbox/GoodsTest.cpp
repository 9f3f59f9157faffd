// What is bought, sent out, saved and comes back.
#include "net/packets/Character.h"
#include "net/packets/Combat.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Inventory.h"
#include "net/packets/Quests.h"
#include "net/packets/Shops.h"
#include "net/packets/Skills.h"
#include "net/packets/Social.h"
#include "net/packets/Travel.h"
#include "sandbox/Visitor.h"

namespace {
struct Goods : testing::Test {
  GameServer server;
  Visitor me{server, "갑돌이"};
};
}  // namespace

TEST_F(Goods, DiamondsBuyWhatTheLockerThenHolds) {
  constexpr int stones = 2, secondStones = 3;
  me.ask(CP_BuyCashShop{.iCSIDX = secondStones, .iBuyCnt = 1});
  EXPECT_EQ(me.heard<SP_BuyCashShop>().iResult, 378) << "the first step comes first";
  const int diamonds = me.heard<SP_Ruby>().iRuby;
  me.ask(CP_BuyCashShop{.iCSIDX = stones, .iBuyCnt = 1});
  EXPECT_EQ(me.heard<SP_BuyCashShop>().iResult, 0);
  EXPECT_EQ(me.heard<SP_Ruby>().iRuby, diamonds - 240) << "20% off";
  me.ask(CP_CashShopLockerList{});
  const CashShopLocker order = me.heard<SP_CashShopLockerList>().cashShopLocker[0];
  EXPECT_EQ(order.CSIDX, stones);
  me.ask(CP_CashShopLockerOut{.uLockerUnique = order.uLockerUnique});
  EXPECT_EQ(me.heard<SP_CashShopLockerOut>().iResult, 0);
  EXPECT_EQ(me.heard<SP_Item>().item.iIndex, 503);
}

TEST_F(Goods, MoneyAndSmallThingsComeAtOnceButOnlyWhereThereIsRoom) {
  constexpr int silver = 10, merchant = 12;
  const int before = me.heard<SP_Silver>().iSilver;
  me.ask(CP_BuyCashShop{.iCSIDX = silver, .iBuyCnt = 2});
  EXPECT_EQ(me.heard<SP_Silver>().iSilver, before + 400);
  EXPECT_EQ(me.heard<SP_MILEAGE>().m_iMileage, 2);
  EXPECT_EQ(me.heard<SP_BuyCashShop>().iLocker, 0);
  me.ask(CP_BuyCashShop{.iCSIDX = merchant, .iBuyCnt = 100});
  EXPECT_EQ(me.heard<SP_BuyCashShop>().iResult, 46) << "three billions, that nobody has";
}

TEST_F(Goods, WhatIsLimitedByTheDayCanBeBoughtAnewOnTheNext) {
  constexpr int aDay = 9, aMonth = 2, tooOften = 379;
  me.ask(CP_GM_Msg{.iType = 10, .iIndex = 100'000});
  const auto buys = [&](int product, int count) {
    me.ask(CP_BuyCashShop{.iCSIDX = product, .iBuyCnt = count});
    return me.heard<SP_BuyCashShop>().iResult;
  };
  EXPECT_EQ(buys(aDay, 5), 0);
  EXPECT_EQ(buys(aDay, 1), tooOften);
  server.with([](sandbox::World& world) { return world.time.sleep(24 * 3600), 0; });
  EXPECT_EQ(buys(aDay, 5), 0);
  EXPECT_EQ(buys(aMonth, 3), 0);
  EXPECT_EQ(buys(aMonth, 1), tooOften);
  server.with([](sandbox::World& world) { return world.time.sleep(31 * 24 * 3600), 0; });
  EXPECT_EQ(buys(aMonth, 1), 0);
}

TEST_F(Goods, AnAccountsLimitCountsForAllItsCharacters) {
  constexpr int ofAccount = 2, ofCharacter = 9;
  for (const int product : {ofAccount, ofCharacter}) me.ask(CP_BuyCashShop{.iCSIDX = product, .iBuyCnt = 1});
  me.ask(CP_RETURN_CHARSELECT{});
  me.ask(CP_CharCreate{.Job = 2, .Name = "나루"});
  me.ask(CP_CharSelect{.dwSelectUnique = me.heard<SP_CharCreate>().iCharUnique});
  me.ask(CP_CashShopInfo{});
  const auto bought = me.heard<SP_CashShopInfo>().CashShopInfo_Limit;
  EXPECT_EQ(bought[0].CSIDX, ofAccount);
  EXPECT_EQ(bought[0].byVar, 1);
  EXPECT_EQ(bought[1].CSIDX, 0);
}

TEST_F(Goods, WhoPaysForAnotherServerIsFoundThere) {
  constexpr int transfer = 8, there = 12;
  me.ask(CP_BuyCashShop{.iCSIDX = transfer, .iBuyCnt = 1});
  EXPECT_NE(me.heard<SP_BuyCashShop>().iResult, 0) << "a newcomer's mail waits for him here";
  me.ask(CP_Mail{});  // he takes it all
  me.ask(CP_BuyCashShop{.iCSIDX = transfer, .iBuyCnt = 1});
  EXPECT_EQ(me.heard<SP_BuyCashShop>().iResult, 0);
  for (const auto& [server, characters] : {std::pair{11, 0}, {there, 1}}) {
    me.ask(CP_ChannelSelect{.channelSelect = server});
    me.ask(CP_CharToken{.token = me.heard<SP_JWT>().szJWT.str()});
    EXPECT_EQ(me.heard<SP_CharINFO>().CharCnt, characters) << server;
  }
}

TEST_F(Goods, EachTraderRemembersWhatToTopUp) {
  for (const int product : {1, 68}) {
    CP_SET_SHOPAUTOLIST list;
    list.iProductID[0] = product;
    list.iProductCnt[0] = 20;
    me.ask(list);
  }
  me.ask(CP_RequestShopAutoList{});
  const auto kept = me.heard<SP_RequestShopAutoList>();
  EXPECT_EQ(kept.iProductID[0], 1);
  EXPECT_EQ(kept.iProductID[1], 68);
  EXPECT_EQ(kept.iProductCnt[1], 20);
}

TEST_F(Goods, AScrollIsReadOnce) {
  constexpr int recipe = 811, request = 407, another = 4;
  for (const int scroll : {recipe, request}) {
    me.ask(CP_GM_Msg{.iType = 1, .iIndex = scroll, .iCnt = 2});
    const CP_ItemUse wish{.ItemIndex = scroll, .u64ItemUnique = me.heard<SP_Item>().item.i64unique, .ItemCount = 1};
    me.ask(wish);
    EXPECT_EQ(me.heard<SP_ItemUse>().iResult, 0);
    me.ask(wish);
    EXPECT_NE(me.heard<SP_ItemUse>().iResult, 0);
  }
  EXPECT_EQ(me.heard<SP_Request_Process>()._i32QIDX, another);
}

TEST_F(Goods, WhoWearsLessHasNoMoreHealthThanFits) {
  me.forget();
  me.ask(CP_Equip_Set{.iSetNum = 1});  // with nothing in it
  const int64_t most = me.heard<SP_Equip_Set>().balanceInfo._i64PartsArray[0];
  EXPECT_EQ(me.heard<SP_UpdateMyHP_MP_PC>().iCurHP, most);
}

TEST_F(Goods, OtherClothesLeaveHisQuickSlotsAsTheyAre) {
  me.ask(CP_Equip_Set{.iSetNum = 2});
  const Visitor again(server, "갑돌이");
  const auto back = again.heard<SP_MyCharacterInfo_New>();
  EXPECT_LT(back.applyingItemSet, back.i32PresetCount) << "of presets he has two";
  EXPECT_NE(back.myQuickSlot[0].iType, 0);
}

TEST_F(Goods, TheWayToSomebodyOnTheSameMapIsFree) {
  constexpr int hostess = 12, mountain = 2;
  me.forget();
  me.ask(CP_Warp{.iWarpIndex = hostess});
  EXPECT_EQ(me.heard<SP_Warp>().iResult, 0);
  EXPECT_TRUE(me.all<SP_Money>().empty());
  me.pass(0.1);
  me.arrive();
  me.ask(CP_Warp{.iWarpIndex = mountain});
  EXPECT_FALSE(me.all<SP_Money>().empty());
}

TEST_F(Goods, ABoxHoldsWhatItsOddsTell) {
  constexpr int box = 701, times = 12;
  me.ask(CP_GM_Msg{.iType = 1, .iIndex = box, .iCnt = times});
  const uint64_t unique = me.heard<SP_Item>().item.i64unique;
  me.forget();
  for (int i = 0; i < times; ++i) me.ask(CP_ItemUse{.ItemIndex = box, .u64ItemUnique = unique, .ItemCount = 1});
  std::set<int> came;
  for (const SP_Item& news : me.all<SP_Item>()) came.insert(news.item.iIndex);
  came.erase(box);
  EXPECT_FALSE(came.empty());
  for (const int item : came) EXPECT_TRUE(item == 301 || item == 303 || item == 501) << item;
}

TEST_F(Goods, TimeAddedToADungeonIsToldInSeconds) {
  constexpr int candle = 409, each = 600;
  me.ask(CP_GM_Msg{.iType = 1, .iIndex = candle, .iCnt = 2});
  me.ask(CP_ItemUse{.ItemIndex = candle, .u64ItemUnique = me.heard<SP_Item>().item.i64unique, .ItemCount = 2});
  EXPECT_EQ(me.heard<SP_ItemUse>().uBuffEndTimeStamp, 2u * each);
}

TEST_F(Goods, ATicketLeadsToTheBossesThatTheMapShows) {
  constexpr int bandit = 1003, leader = 1005, area = 1020;
  me.ask(CP_BossArea{._i32Type = CP_BossArea::Buy_Ticket_Request});
  me.pass(10);
  me.ask(CP_BossArea{._i32Type = CP_BossArea::EnterRequest, ._i32Data = 1});
  me.pass(0.1);
  me.arrive();
  for (const auto& [boss, place] : {std::pair{bandit, Cell{42, 32}}, {leader, Cell{98, 58}}}) {
    me.ask(CP_GM_Msg{.iType = 2, .iIndex = area, .iCnt = place.x - 6, .iCnt2 = place.y});
    me.arrive();
    ASSERT_NE(me.nearest(boss), 0);
    EXPECT_LE(distance(me.places[me.nearest(boss)], place), 4);
  }
}

TEST_F(Goods, AFullBagCostsNobodyWhatIsHis) {
  constexpr int package = 703, potion = 301, mailWaits = 2;
  me.ask(CP_GM_Msg{.iType = 1, .iIndex = package, .iCnt = 5});
  const uint64_t unique = me.heard<SP_Item>().item.i64unique;
  const auto leave = [&](int free) {
    server.with([free](sandbox::World& world) {
      sandbox::Character& who = *world.named("갑돌이");
      std::erase_if(who.bag, [](const sandbox::Item& one) { return one.index == potion; });
      return who.bagSlots = int(who.bag.size()) + free;
    });
    me.forget();
  };
  leave(1);
  me.ask(CP_ItemUse{.ItemIndex = package, .u64ItemUnique = unique, .ItemCount = 1});
  EXPECT_NE(me.heard<SP_ItemUse>().iResult, 0) << "a weapon and potions need two places";
  EXPECT_TRUE(me.all<SP_Item>().empty()) << "all of it or nothing";
  leave(2);
  me.ask(CP_ItemUse{.ItemIndex = package, .u64ItemUnique = unique, .ItemCount = 1});
  ASSERT_EQ(me.all<SP_Item>().size(), 2u);
  EXPECT_EQ(me.all<SP_Item>()[0].item.iIndex, 101) << "as its contents are told";

  leave(0);
  CP_Item_Scrap_Bundle scrap;
  scrap.u64ItemUnique[0] = unique;
  scrap.i32ItemCount[0] = 1;
  me.ask(scrap);
  EXPECT_EQ(me.heard<SP_New_Sync>().iType, mailWaits) << "what comes of it finds no place";
}

TEST_F(Goods, WhatLastsAWeekIsGoneThen) {  // newcomers have one
  me.pass(20);
  EXPECT_TRUE(me.all<SP_Item_Del>().empty());
  server.with([](sandbox::World& world) { return world.time.sleep(7 * 24 * 3600), 0; });
  me.pass(20);
  EXPECT_EQ(me.heard<SP_Item_Del>().iItemIndex, 313);
}

TEST_F(Goods, AClonesHuntBringsSomethingHome) {
  me.ask(CP_CLONE_INFO_LIST{});
  EXPECT_EQ(me.heard<SP_CLONE_INFO_LIST>().stCloneList[1].i32CloneArrayToUser, -1);
  me.ask(CP_CLONE_SUMMON_PROCESS{.i32RequestType = 1});
  EXPECT_EQ(me.heard<SP_CLONE_SUMMON_PROCESS>().i32Result, 0);
  me.ask(CP_CLONE_INFO_LIST{});
  EXPECT_EQ(me.heard<SP_CLONE_INFO_LIST>().stCloneList[0].i32SummonCoolTimestamp, 0) << "it tells how long it stays";
  me.pass(600);
  EXPECT_EQ(me.heard<SP_UPDATE_CLONE_EXPCOIN>().i32Coin, 10 * 5) << "he sees it come in";
  me.ask(CP_UPDATE_CLONE_INVEN{});
  EXPECT_EQ(me.heard<SP_UPDATE_CLONE_INVEN>().i32Coin, 10 * 5);
  me.ask(CP_CLONE_INVEN_TRADE_ITEM{});
  me.ask(CP_UPDATE_CLONE_INVEN{});
  EXPECT_EQ(me.heard<SP_UPDATE_CLONE_INVEN>().i32Coin, 0);
  me.pass(1200);
  EXPECT_EQ(me.heard<SP_CLONE_SUMMON_PROCESS>().i32Type, 2) << "it tells that it is back";

  constexpr int slot = 6302;
  me.ask(CP_GM_Msg{.iType = 1, .iIndex = slot, .iCnt = 1});
  me.forget();
  me.ask(CP_OPEN_CLONE_COUNT{});
  EXPECT_EQ(me.heard<SP_CLONE_INFO_LIST>().stCloneList[1].i32CloneArrayToUser, 1) << "the screen waits for it";
}

TEST_F(Goods, WhoIsAwayGoesOnHunting) {
  EXPECT_GT(me.heard<SP_Auto_Info>()._i32RemainSecond, 0) << "he may go from the beginning";
  constexpr int night = 8 * 3600;
  me.ask(CP_GM_Msg{.iType = 12, .iIndex = 13});
  me.ask(CP_Auto_Client{});
  server.advance(night);
  Visitor back(server, "갑돌이");
  back.pass(1);
  EXPECT_EQ(back.heard<SP_Auto_Info>()._i32PlaySec, night);
  EXPECT_EQ(back.heard<SP_LevelUp>().iLevel, 15) << "a good start into the day, but no more";
  EXPECT_EQ(back.heard<SP_Auto_Info>()._i32RemainSecond, 0);
  server.with([](GameServer::World& world) { world.time.sleep(2 * night); });
  EXPECT_EQ(Visitor(server, "갑돌이").heard<SP_Auto_Info>()._i32RemainSecond, night) << "another day, another night";
}

TEST_F(Goods, ASkillStrikesAndADrinkStrengthensForItsTime) {
  me.ask(CP_Skill{.iSkillIndex = 51, .dwFieldUnique = me.unique});
  EXPECT_EQ(me.heard<SP_Skill>()._result & 15, 1u) << "not learnt";
  const int blow = me.heard<SP_MyCharacterInfo_New>().balanceInfo._i32PartsArray[0];
  me.ask(CP_ShopBuy{.iNpcIndex = 37, .ItemShopBuy = {71, 1}});
  me.ask(CP_ItemUse{.ItemIndex = 311, .u64ItemUnique = me.heard<SP_ShopBuy>().ItemInfo.i64unique, .ItemCount = 1});
  EXPECT_EQ(me.heard<SP_CharStat>().balanceInfo._i32PartsArray[0], blow + 20);
  EXPECT_EQ(me.heard<SP_BUFF_APPEAR>().uRemainTime, 600'000u);
  me.pass(601);
  EXPECT_EQ(me.heard<SP_CharStat>().balanceInfo._i32PartsArray[0], blow);
  EXPECT_EQ(me.heard<SP_BUFF_OFF>().iBuffIndex, me.heard<SP_BUFF_APPEAR>().iBuffIndex);
}

TEST_F(Goods, TheRoadNorthLeadsToTheMountain) {
  for (int y = me.at.y; y > 2 && me.all<SP_MapLoad>().size() < 2; y -= 10) me.walkTo({64, std::max(1, y - 10)});
  EXPECT_EQ(me.heard<SP_MapLoad>().mapIndex, 1002);
  me.arrive();
  EXPECT_EQ(me.map, 1002);
  EXPECT_EQ(sandbox::Ground::of(1002).area(me.at), "") << "not back through the gate at once";
  EXPECT_LT(sandbox::Ground::of(1002).gate(1003).x, 126) << "behind the cave's gate the mountain has ended";
}

TEST_F(Goods, NobodyWalksOutOfACastleOrADungeon) {
  for (const auto& [map, gate] : {std::pair{1004, Cell{64, 1}}, {1011, Cell{1, 16}}}) {
    me.ask(CP_GM_Msg{.iType = 2, .iIndex = map, .iCnt = gate.x + 2, .iCnt2 = gate.y + 2});
    me.arrive();
    me.forget();
    me.walkTo(gate);
    EXPECT_EQ(me.at, gate);
    EXPECT_EQ(me.all<SP_MapLoad>().size(), 0) << map;
  }
}
