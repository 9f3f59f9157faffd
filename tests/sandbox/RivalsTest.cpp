// Death, duels and the market of the players, played with the local operator.
#include "net/packets/Character.h"
#include "net/packets/Combat.h"
#include "net/packets/Exchange.h"
#include "net/packets/Field.h"
#include "net/packets/Inventory.h"
#include "net/packets/Rivals.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/World.h"
#include "sandbox/game/death/Death.h"
#include "sandbox/game/duels/Duels.h"

namespace {
class Rivals : public testing::Test {
 protected:
  GameServer server;
  Visitor me{server, "갑돌이"};
  template <class F>
  auto on(F use) {  // his own character, on the server's side
    return server.with([&](GameServer::World& world) { return use(*world.playerOf(me.unique)); });
  }
  int rubies() {
    return on([](sandbox::Player& player) { return player.me().rubies; });
  }
  void rubies(int count) {
    on([&](sandbox::Player& player) { return player.me().rubies = count; });
  }

  CP_Trade_Process about(int type, int item = 0, uint32_t product = 0) {
    return {.m_iType = type, .m_iRequestPageNum = 1, .m_ProductID = product, .m_iItemIndex = item};
  }
  static constexpr int potion = 301;
  CP_Trade_Process fourPotions(uint32_t price) {
    CP_Trade_Process offer = about(0, potion);
    offer.u64ItemUnique = on([](sandbox::Player& player) {
      sandbox::give(player, potion, 10);
      const auto& bag = player.me().bag;
      return std::find_if(bag.begin(), bag.end(), [](const auto& one) { return one.index == potion; })->unique;
    });
    offer.m_itemCount = 4;
    offer.m_Price = price;
    return offer;
  }
  int trade(const CP_Trade_Process& asked) {
    me.ask(asked);
    return me.heard<SP_Trade_Process>().m_iResult;
  }
};

TEST_F(Rivals, WhatADeathTakesCanBeBoughtBack) {
  const auto exp = [this] { return on([](sandbox::Player& player) { return player.me().exp; }); };
  const auto owned = [this] { return on([](sandbox::Player& player) { return player.me().bag.size(); }); };
  on([](sandbox::Player& player) { return sandbox::gainExp(player, 50), 0; });
  const size_t things = owned();
  const int64_t before = exp();
  me.ask(CP_KillingBook_Msg{.strWinMsg = "다음에 또 보자"});
  on([](sandbox::Player& player) { return sandbox::takeToll(player, *player.body()), 0; });
  me.pass(0.1);
  const auto dead = me.heard<SP_DeadInfos>();
  EXPECT_EQ(dead.strKillMsg.str(), "다음에 또 보자");
  ASSERT_GT(dead.iLossExp, 0);
  EXPECT_EQ(exp(), before - dead.iLossExp);
  EXPECT_EQ(owned(), things - 1);
  const int64_t health = on([](sandbox::Player& player) { return maxHp(player.me()); });
  EXPECT_EQ(me.heard<SP_CharStat>().balanceInfo._i64PartsArray[0], health) << "he wore it";
  const auto lost = me.heard<SP_RestoreInfo>();
  rubies(500);
  me.ask(CP_Restore{.iType = 1, .u64ItemUnique = uint64_t(lost.restoreItem[0].ItemInfo.i64unique), .bRuby = true});
  EXPECT_EQ(me.heard<SP_Restore>().iResult, 0);
  EXPECT_EQ(rubies(), 500 - lost.restoreItem[0].CashCost);
  EXPECT_EQ(owned(), things);
  me.ask(CP_Restore{.iType = 0, .u64ItemUnique = lost.restoreExp[0].uUid});
  EXPECT_EQ(exp(), before) << "the first times are free";
  me.ask(CP_Restore{.iType = 0, .u64ItemUnique = lost.restoreExp[0].uUid});
  EXPECT_NE(me.heard<SP_Restore>().iResult, 0) << "but not twice";

  on([](sandbox::Player& player) { return sandbox::takeToll(player, *player.body()), 0; });
  me.pass(0.1);
  ASSERT_GT(me.heard<SP_RestoreInfo>().restoreExp[0].iLossExp, 0);
  me.ask(CP_GM_Msg{.iType = 12, .iIndex = sandbox::highestLevel});
  me.ask(CP_RestoreInfo{});  // as his window does when it opens
  EXPECT_EQ(me.heard<SP_RestoreInfo>().restoreExp[0].iLossExp, 0) << "there it would be nobody's";
}

TEST_F(Rivals, WhoDiesAndLosesHisLineComesBackAlive) {
  constexpr int dies = 89;
  me.ask(CP_GM_Msg{.iType = dies});
  const sandbox::Number who = me.unique;
  me.ask(CP_RETURN_CHARSELECT{});
  me.forget();
  me.ask(CP_CharSelect{.dwSelectUnique = who});
  me.arrive();
  EXPECT_GT(me.heard<SP_MyCharacterInfo_New>()._PC_Info._Character_Info.currentHP, 0);
  EXPECT_GT(me.heard<SP_UpdateMyHP_MP_PC>().iCurHP, 0);
}

TEST_F(Rivals, WhatIsSoldBringsItsPriceLessTheTax) {
  const auto held = [this] { return on([](sandbox::Player& player) { return sandbox::count(player.me(), potion); }); };
  const CP_Trade_Process offer = fourPotions(200);
  const int before = held(), money = rubies();
  EXPECT_EQ(trade(offer), 0);
  EXPECT_EQ(held(), before - 4);
  me.pass(11);
  me.ask(about(10));
  const auto mine = me.heard<SP_Trade_My_ProductList>().m_MyItemList[0];
  EXPECT_EQ(mine.m_iState, 1);
  EXPECT_EQ(mine.m_ReceiveDia, 190u);
  EXPECT_EQ(trade(about(3, 0, mine.m_ProductID)), 0);
  EXPECT_NE(trade(about(3, 0, mine.m_ProductID)), 0) << "once";
  EXPECT_EQ(rubies(), money + 190);
}

TEST_F(Rivals, WhatAnotherPlayerPaysWaitsForTheSeller) {
  Visitor buyer{server, "을순이"};
  server.with([&](GameServer::World& world) { return world.playerOf(buyer.unique)->me().rubies = 200; });
  EXPECT_EQ(trade(fourPotions(200)), 0);
  me.ask(about(10));
  const uint32_t product = me.heard<SP_Trade_My_ProductList>().m_MyItemList[0].m_ProductID;
  buyer.ask(about(2, 0, product));
  EXPECT_EQ(buyer.heard<SP_Trade_Process>().m_iResult, 0);
  const int money = rubies();
  EXPECT_EQ(trade(about(3, 0, product)), 0);
  EXPECT_EQ(rubies(), money + 190);
  constexpr int changed = 1;
  buyer.ask(about(2, 0, product));
  EXPECT_EQ(buyer.heard<SP_Trade_Process>().m_iResult, changed) << "his client reads the list anew";
}

TEST_F(Rivals, OffersComeSortedInPagesAndAreBoughtOnce) {
  CP_Trade_Process cheapest = about(20, 101);
  cheapest.m_bySort = 2;
  me.ask(cheapest);
  const auto page = me.heard<SP_Trade_ProductList>();
  EXPECT_EQ(page.m_iLastPage, 3);
  EXPECT_LE(page.m_ProductList[0].m_Price, page.m_ProductList[19].m_Price);
  const Trade_Item_New* open = nullptr;
  for (const Trade_Item_New& one : page.m_ProductList)
    if (!open && one._i32TradeType == 0) open = &one;
  rubies(int(open->m_Price));
  EXPECT_EQ(trade(about(2, 0, open->m_ProductID)), 0);
  EXPECT_EQ(rubies(), 0);
  EXPECT_NE(trade(about(2, 0, open->m_ProductID)), 0);
}

TEST_F(Rivals, WhoIsAwayForLongFindsGoodsToBuyAndNoLossesThatAreOver) {
  const auto offers = [this] {
    me.ask(about(20, 101));
    return me.heard<SP_Trade_ProductList>().m_ProductList[0].m_ProductID;
  };
  const uint32_t before = offers();
  on([](sandbox::Player& player) { return sandbox::takeToll(player, *player.body()), 0; });
  me.ask(CP_RestoreInfo{});
  EXPECT_NE(me.heard<SP_RestoreInfo>().restoreItem[0].limitTime, 0u);
  server.with([](GameServer::World& world) { return world.time.sleep(90 * 24 * 3600), 0; });
  EXPECT_GT(offers(), before) << "new ones";
  me.ask(CP_RestoreInfo{});
  EXPECT_EQ(me.heard<SP_RestoreInfo>().restoreItem[0].limitTime, 0u);
}

TEST_F(Rivals, WhoFightsAtTheRingIsMetThere) {
  on([](sandbox::Player& player) {
    player.me().unhurt = true;
    player.me().level = 30;
    return player.enterMap(1002, {16, 40}), 0;
  });
  me.pass(0.1);
  me.arrive();
  const sandbox::Number duellist = server.with([](GameServer::World& world) { return world.named("칼바람")->unique; });
  me.pass(5);
  EXPECT_TRUE(me.all<SP_Attack>().empty()) << "he leaves those alone who don't fight";
  const auto money = [this] { return on([](sandbox::Player& player) { return player.me().money; }); };
  const int64_t before = money();
  me.ask(CP_PK_MODE{.i32Mode = 1});
  for (int blow = 0; blow < 100 && me.all<SP_PcKill>().empty(); ++blow) {
    me.ask(CP_Attack{.dwFieldUnique = duellist});
    me.pass(1);
  }
  const auto blows = me.all<SP_Attack>();
  EXPECT_TRUE(std::any_of(blows.begin(), blows.end(), [&](const auto& one) { return one.dwFieldUnique == duellist; }));
  EXPECT_EQ(me.heard<SP_PcKill>().iKillCnt, 1);
  EXPECT_EQ(money() - before, 420'000) << "the price on his head";
  me.ask(CP_KillingBook_List{});
  EXPECT_EQ(me.heard<SP_KillingBook_List>().m_KillingBookList[0]._ui32Unique, duellist);
}

TEST_F(Rivals, PlayersFightWhereTheMapIsNotSafe) {
  Visitor other{server, "을순이"};
  const auto blow = [&](int map, Cell mine, Cell his) {
    server.with([&](GameServer::World& world) {
      world.playerOf(me.unique)->enterMap(map, mine);
      world.playerOf(other.unique)->enterMap(map, his);
      return 0;
    });
    for (Visitor* one : {&other, &me}) one->pass(0.1), one->arrive();
    me.ask(CP_PK_MODE{.i32Mode = 1});
    me.forget();
    me.ask(CP_Attack{.dwFieldUnique = other.unique});
    return int(me.heard<SP_Attack>()._result & 3);
  };
  constexpr int refused = 1;
  EXPECT_NE(blow(1002, {60, 20}, {61, 20}), refused);
  EXPECT_EQ(blow(1002, {19, 20}, {20, 20}), refused) << "a village";
  EXPECT_EQ(blow(1001, {40, 40}, {41, 40}), refused);
  constexpr int found = 0, invite = 2, accept = 12;
  me.ask(CP_Party{.iType = found, .iVar1 = 4});
  me.ask(CP_Party{.strName = "을순이", .iType = invite});
  other.ask(CP_Party{.strName = "갑돌이", .iType = accept});
  EXPECT_EQ(blow(1002, {60, 20}, {61, 20}), refused) << "they belong together";
}

TEST_F(Rivals, ANewcomerFellsAnotherInLessThanAMinute) {
  Visitor other{server, "을순이"};
  for (Visitor* const one : {&other, &me}) {
    server.with([&](GameServer::World& world) { return world.playerOf(one->unique)->enterMap(1002, {60, 20}), 0; });
    one->pass(0.1);
    one->arrive();
  }
  me.ask(CP_PK_MODE{.i32Mode = 1});
  for (int second = 0; second < 60 && other.all<SP_Die>().empty(); ++second) {
    me.ask(CP_Attack{.dwFieldUnique = other.unique});
    other.pass(1);
  }
  EXPECT_FALSE(other.all<SP_Die>().empty());
}

TEST_F(Rivals, WhoFellsSomebodyIsWantedByHimAndMayMockHim) {
  Visitor other{server, "을순이"};
  server.with([&](GameServer::World& world) {
    sandbox::noteDuel(world, *world.character(other.unique), *world.character(me.unique));
    return world.character(other.unique)->money = 5000;
  });
  me.ask(CP_VILLAIN_RANK_LIST{});
  const auto wanted = me.heard<SP_VILLAIN_RANK_LIST>()._aVillainRankList;
  EXPECT_TRUE(std::ranges::any_of(wanted, [](const auto& one) { return one._wUserNickName == "을순이"; }));

  other.ask(CP_KillingBook_Msg{.strMonkeyMsg = "벌써 가오?"});
  other.ask(CP_KillingBook_List{});
  const auto book = other.heard<SP_KillingBook_List>().m_KillingBookList;
  const auto mock = [&](const KillingBookRecord_New& one) {
    other.ask(CP_Revenge{
        ._i32Type = 1, ._ui32RecordTimestamp = one._ui32TimeStamp, ._ui32RecordCharUnique = one._ui32Unique});
    return other.heard<SP_Revenge>().iResult;
  };
  const auto gone = std::ranges::find_if(book, [](const auto& one) { return one.m_TargetName == "곰발바닥"; });
  EXPECT_NE(mock(*gone), 0) << "he'd pay for words that nobody hears";
  EXPECT_EQ(mock(book[0]), 0);
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Chat>().Msg, "벌써 가오?");

  constexpr int dungeon = 1011;
  rubies(100);
  server.with([&](GameServer::World& world) { return world.playerOf(other.unique)->enterMap(dungeon, {17, 16}), 0; });
  me.ask(CP_VILLAIN_WARP{._dwCharunique = other.unique});
  EXPECT_NE(me.heard<SP_VILLAIN_WARP>()._i32Result, 0);
  EXPECT_EQ(rubies(), 100);
}

TEST_F(Rivals, RevengeLeadsToTheDuellist) {
  server.with([](GameServer::World& world) { return world.field(11, 1002).map; });  // he lives there
  me.ask(CP_KillingBook_List{});
  const auto book = me.heard<SP_KillingBook_List>();
  EXPECT_EQ(book.i32PageEnd, 1u);
  const KillingBookRecord_New& last = book.m_KillingBookList[0];
  rubies(100);
  const CP_Revenge asked{._ui32RecordTimestamp = last._ui32TimeStamp, ._ui32RecordCharUnique = last._ui32Unique};
  me.ask(asked);
  EXPECT_EQ(me.heard<SP_Revenge>().iResult, 0);
  me.arrive();
  EXPECT_EQ(me.map, 1002);
  EXPECT_EQ(rubies(), 0);
  me.ask(asked);
  EXPECT_NE(me.heard<SP_Revenge>().iResult, 0) << "once for each record";
}
}  // namespace
