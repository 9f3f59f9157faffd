// What isn't right is refused, and costs nothing.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Character.h"
#include "net/packets/Combat.h"
#include "net/packets/Events.h"
#include "net/packets/Inventory.h"
#include "net/packets/Player.h"
#include "net/packets/Quests.h"
#include "net/packets/Rivals.h"
#include "net/packets/Shops.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/World.h"

namespace {
struct Refusals : testing::Test {
  sandbox::Character& mine(GameServer::World& world) { return *world.character(me.unique); }
  GameServer server;
  Visitor me{server, "갑돌이"};
};
}  // namespace

TEST_F(Refusals, WrongRequestsChangeNothing) {
  const auto state = [&] {
    return server.with([&](GameServer::World& world) {
      const sandbox::Character& who = mine(world);
      return std::tuple(who.money, who.bag.size(), who.freePoints, who.x, who.mainQuest, who.storage.size());
    });
  };
  const auto before = state();
  me.ask(CP_Move{._position = sandbox::packed(Cell{me.at.x + 5, me.at.y})});
  EXPECT_NE(me.heard<SP_Move>()._result, 0);
  EXPECT_EQ(sandbox::unpacked(me.heard<SP_Move>()._poition), me.at);
  me.ask(CP_ShopBuy{.iNpcIndex = 2, .ItemShopBuy = {34, 1}});  // the smith's, not the innkeeper's
  EXPECT_EQ(me.heard<SP_ShopBuy>().iResult, 47);
  me.ask(CP_ShopBuy{.iNpcIndex = 3, .ItemShopBuy = {34, 1}});  // 6,000 coins
  EXPECT_EQ(me.heard<SP_ShopBuy>().iResult, 46);
  me.ask(CP_CharStatUp{._iSTR = 30, ._iDEX = 10, ._iINT = 10, ._iCON = 10, ._iWIS = 10, ._iCHA = 10, ._iAddStat = 1});
  EXPECT_NE(me.heard<SP_CharStatUp>().iResult, 0);
  me.ask(CP_Quest_Process{.iType = 3, .iQIDX = 1});
  EXPECT_NE(me.heard<SP_Quest_Process>().iResult, 0);
  me.ask(CP_Attack{.dwFieldUnique = me.nearest(2)});  // the innkeeper
  EXPECT_EQ(me.heard<SP_Attack>()._result & 15, 1u);
  EXPECT_EQ(me.heard<SP_Attack>()._ui32Damage[0], 1u) << "or the client shows a miss and waits";
  me.ask(CP_ItemUse{.u64ItemUnique = 12345});
  EXPECT_NE(me.heard<SP_ItemUse>().iResult, 0);
  EXPECT_EQ(state(), before);
}

TEST_F(Refusals, AFullBagKeepsTheCouponAndIsNamed) {
  enum Order { Give = 1, Empty = 4 };
  constexpr int coupon = 711, sword = 101, noRoom = 45;
  me.ask(CP_GM_Msg{.iType = Empty, .iIndex = -1});
  me.ask(CP_GM_Msg{.iType = Give, .iIndex = coupon, .iCnt = 1});
  const int free = server.with([&](auto& world) { return mine(world).bagSlots - int(mine(world).bag.size()); });
  me.ask(CP_GM_Msg{.iType = Give, .iIndex = sword, .iCnt = free});
  me.ask(CP_USE_CS_COUPON{});
  me.ask(CP_CONTROL_CS_COUPON_PAGE{._i32DType = -1});
  const uint64_t lost = uint64_t(me.heard<SP_CONTROL_CS_COUPON_PAGE>()._List_CSItem[0].i64unique);
  me.ask(CP_RESTORE_CS_ITEM{._ui64Unique = lost});
  EXPECT_EQ(me.heard<SP_RESTORE_CS_ITEM>()._i32Result, noRoom);
}

TEST_F(Refusals, AFullBagKeepsAllRewardsOfTheBoardAndIsNamed) {
  constexpr int accepts = 2, dogs = 3, dog = 1001, potion = 301, missionBrings = 303, ofRequests = 1, ofMissions = 21,
                noRoom = 45;
  const auto roomFor = [&](int more) {
    server.with([&](GameServer::World& world) { mine(world).bagSlots = int(mine(world).bag.size()) + more; });
  };
  me.ask(CP_Request_Process{._i32Type = accepts, ._i32QIDX = dogs});
  server.with([&](GameServer::World& world) {
    sandbox::did(*world.playerOf(me.unique), GoalType::Kill, dog, 10);
    sandbox::did(*world.playerOf(me.unique), GoalType::Use, potion, 5);
    std::erase_if(mine(world).bag, [](const sandbox::Item& one) { return one.index == missionBrings; });
  });
  roomFor(0);
  me.ask(CP_ALL_PROCESS_REWARD{._i32RewardProcessType = ofRequests});
  EXPECT_EQ(me.heard<SP_ALL_PROCESS_REWARD>()._i32Result, noRoom);
  for (int i = 0; i < 2; ++i) me.ask(CP_Quest_Process{.iType = ofMissions});  // the first brings what takes no room
  EXPECT_EQ(me.heard<SP_Quest_Process>().iResult, noRoom) << "the older book has a request of its own";
  roomFor(1);
  me.ask(CP_ALL_PROCESS_REWARD{._i32RewardProcessType = ofRequests});
  EXPECT_EQ(me.heard<SP_ALL_PROCESS_REWARD>()._i32Result, 0);
  EXPECT_GT(me.heard<SP_ALL_PROCESS_REWARD>()._i64RewardValue[0], 0);
}

TEST_F(Refusals, WhoMayTakeNoMoreOfTheBoardPaysForNoOther) {
  constexpr int redraws = 1, accepts = 2, ofRequests = 1, region = 0, most = 6, enough = 687;
  for (int request = 1; request <= most; ++request)
    me.ask(CP_Request_Process{._i32Type = accepts, ._i32QIDX = request});
  me.ask(CP_Request_Process{._i32Type = accepts, ._i32QIDX = most + 1});
  EXPECT_EQ(me.heard<SP_Request_Process>()._i32Result, enough);
  server.with([&](GameServer::World& world) {
    sandbox::Player& his = *world.playerOf(me.unique);
    for (const int beast : {1001, 1003, 1006, 1007}) sandbox::did(his, GoalType::Kill, beast, 15);
    for (const int find : {602, 607}) sandbox::did(his, GoalType::Get, find, 15);
  });
  me.ask(CP_Request_Process{._i32Type = accepts, ._i32QIDX = most + 1});
  EXPECT_EQ(me.heard<SP_Request_Process>()._i32Result, 0) << "what is done leaves room";
  me.ask(CP_ALL_PROCESS_REWARD{._i32RewardProcessType = ofRequests});
  const int64_t coins = me.heard<SP_Money>().i64Money;
  EXPECT_GT(coins, 1000);
  me.ask(CP_Request_Process{._i32Type = redraws, ._i32QIDX = region});
  EXPECT_EQ(me.heard<SP_Request_Process>()._i32Result, enough);
  EXPECT_EQ(me.heard<SP_Money>().i64Money, coins);
}

TEST_F(Refusals, ThingsMoveBetweenBagAndStorageAndNoneIsLost) {
  const auto held = [&](int item) {
    return server.with([&](GameServer::World& world) {
      int bag = 0, storage = 0;
      for (const sandbox::Item& one : mine(world).bag) bag += one.index == item ? one.count : 0;
      for (const sandbox::Item& one : mine(world).storage) storage += one.index == item ? one.count : 0;
      return std::pair(bag, storage);
    });
  };
  const ItemInfo_New potions = [&] {
    for (const ItemInfo_New& item : me.heard<SP_MyCharacterInfo_New>().ItemLiveData)
      if (item.iIndex == 301) return item;
    return ItemInfo_New{};
  }();
  ASSERT_EQ(held(301), std::pair(20, 50));
  me.ask(CP_Storage_Trade{.iType = 0, .ItemStorageSlot = {301, 5, potions.i64unique}});
  EXPECT_EQ(me.heard<SP_Storage_Trade>().ItemInfo._ui32Count, 55);
  EXPECT_EQ(held(301), std::pair(15, 55));
  me.ask(CP_Storage_Trade{.iType = 0, .ItemStorageSlot = {301, 16, potions.i64unique}});
  EXPECT_NE(me.heard<SP_Storage_Trade>().iResult, 0);
  me.ask(CP_Item_Lock{.u64ItemUnique = potions.i64unique});
  me.ask(CP_Item_Del{.iItemIndex = 301, .u64ItemUnique = potions.i64unique, .i32Item_Count = 15});
  EXPECT_EQ(me.heard<SP_Item_Del>().i32Count, 15) << "it's locked, and the client takes the count over";
  EXPECT_EQ(held(301), std::pair(15, 55));
  me.ask(CP_Item_Sort{});
  const auto order = me.heard<SP_Item_Sort>();
  EXPECT_TRUE(std::count(order.u64ItemUnique.begin(), order.u64ItemUnique.end(), potions.i64unique));
}

TEST_F(Refusals, ANameBelongsToOne) {
  for (const char* taken : {"갑돌이", "갑순이"}) {
    me.ask(CP_CharCreate{.Job = 1, .Name = taken});
    EXPECT_EQ(me.heard<SP_CharCreate>().iResult, 1) << taken;
  }
  me.ask(CP_CharCreate{.Job = 1, .Name = "을순이"});
  EXPECT_EQ(me.heard<SP_CharCreate>().iResult, 0);
}

// The client takes all that it asked for out of its storage.
TEST_F(Refusals, WhatDoesntFitTogetherStaysWhereItIs) {
  const auto things = [&] {
    return server.with(
        [&](GameServer::World& world) { return std::pair(mine(world).bag.size(), mine(world).storage.size()); });
  };
  CP_STORAGE_TRADE_MANY wish{.iType = 1};
  server.with([&](GameServer::World& world) {
    sandbox::Character& who = mine(world);
    for (int i = 0; i < 2; ++i) {
      who.storage.push_back({.unique = world.nextUnique(), .index = 101});
      wish.itemStorageSlot[size_t(i)] = {101, 1, who.storage.back().unique};
    }
    who.bagSlots = int(who.bag.size()) + 1;
    return 0;
  });
  const auto before = things();
  me.ask(wish);
  EXPECT_NE(me.heard<SP_STORAGE_TRADE_MANY>().iResult, 0);
  EXPECT_EQ(things(), before);
  wish.itemStorageSlot[1] = {};
  me.ask(wish);
  EXPECT_EQ(me.heard<SP_STORAGE_TRADE_MANY>().iResult, 0);
  EXPECT_EQ(things(), std::pair(before.first + 1, before.second - 1));

  server.with([&](GameServer::World& world) {
    sandbox::Character& who = mine(world);
    for (int i = 0; i < 2; ++i) {
      who.bag.push_back({.unique = world.nextUnique(), .index = 101});
      wish.itemStorageSlot[size_t(i)] = {101, 1, who.bag.back().unique};
    }
    return who.storageSlots = int(who.storage.size()) + 1;
  });
  wish.iType = 0;
  const auto carried = things();
  me.ask(wish);
  EXPECT_NE(me.heard<SP_STORAGE_TRADE_MANY>().iResult, 0);
  EXPECT_EQ(things(), carried);
  me.ask(CP_STORAGE_TRADE_MANY{});
  EXPECT_EQ(me.heard<SP_STORAGE_TRADE_MANY>().iResult, 0) << "there was nothing to be stored by itself";
}

TEST_F(Refusals, WhoFallsStandsUpAgainAndMonstersComeBack) {
  server.with([&](GameServer::World& world) {
    mine(world).map = 1002;
    mine(world).x = 37;
    mine(world).y = 44;
    mine(world).hp = 5;
    return 0;
  });
  Visitor again(server, "갑돌이");  // his other line ends
  const sandbox::Number dog = again.nearest(1001);
  ASSERT_TRUE(dog);
  for (int blow = 0; blow < 40 && again.all<SP_Die>().empty(); ++blow) {
    again.walkTo(again.places[dog], 1);
    again.ask(CP_Attack{.dwFieldUnique = dog});
    again.pass(1);
  }
  EXPECT_EQ(again.heard<SP_Die>().dwFieldUnique_die, again.unique);
  constexpr int experience = 32;  // what he has poisoned may fall after him
  again.ask(CP_GM_Msg{.iType = experience, .iIndex = 1000});
  EXPECT_GT(again.heard<SP_LevelUp>().iLevel, 1);
  EXPECT_EQ(again.heard<SP_UpdateMyHP_MP_PC>().iCurHP, 0);
  again.ask(CP_Resurrection{});
  EXPECT_GT(again.heard<SP_UpdateMyHP_MP_PC>().iCurHP, 100);
  again.arrive();
  EXPECT_EQ(again.map, 1002);
}
