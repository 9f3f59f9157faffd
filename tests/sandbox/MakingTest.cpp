// Crafting, alchemy and the books, as the operator answers them.
#include "net/packets/Character.h"
#include "net/packets/Collections.h"
#include "net/packets/Crafting.h"
#include "net/packets/Inventory.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Goods.h"

namespace {
constexpr int herb = 603, brewing = 3, essence = 541, shoes = 224, helmet = 231, hat = 201;

class Maker : public Visitor {
 public:
  using Visitor::Visitor;
  uint64_t get(int item, int count = 1) {  // as operators do
    ask(CP_GM_Msg{.iType = 1, .iIndex = item, .iCnt = count});
    return heard<SP_Item>().item.i64unique;
  }
};

TEST(GameServerMaking, MaterialsBecomeWhatTheRecipeSaysOrAreKept) {
  GameServer server;
  Maker me(server, "갑돌이");
  CP_Make_Item order{.iIndex = brewing, .iCount = 5};
  order._i32MaterialIndex[0] = herb;
  me.ask(order);
  EXPECT_EQ(me.heard<SP_Make_Item>().iResult, 138);
  const uint64_t herbs = me.get(herb, 12);
  me.ask(order);
  const auto made = me.heard<SP_Make_Item>();
  EXPECT_EQ(made.iResult, 0);
  EXPECT_EQ(made._i32SuccessCount + made._i32PerpectCount + made._i32FailCount, 5);
  EXPECT_EQ(me.heard<SP_Item_Del>().u64ItemUnique, herbs);
  EXPECT_EQ(me.heard<SP_Item_Del>().i32Count, 2);
}

TEST(GameServerMaking, TheJarHoldsItsMaterialsUntilOneThingComesOut) {
  GameServer server;
  Maker me(server, "갑돌이");
  CP_ALCHEMY_ITEM order{.i32RequestType = 3, .i64UseItemUnique = me.get(essence)};
  size_t place = 0;
  for (const int item : {shoes, shoes, hat, hat}) order.i64ItemUnique[place++] = me.get(item);
  order.i64ItemUnique[4] = me.get(hat);
  me.ask(order);
  EXPECT_EQ(me.heard<SP_ALCHEMY_ITEM_LIST>().i32Result, 509);  // a piece of grade 3 is wanted
  order.i64ItemUnique[4] = me.get(helmet);
  me.ask(order);
  EXPECT_EQ(me.heard<SP_ALCHEMY_ITEM_LIST>().i32Result, 0);
  me.ask(CP_ALCHEMY_ITEM{});
  const auto jar = me.heard<SP_ALCHEMY_ITEM_LIST>();
  EXPECT_EQ(jar.MatterItemList[4].iIndex, helmet);
  me.ask(CP_ALCHEMY_ITEM{.i32RequestType = 2});
  const int result = me.heard<SP_ALCHEMY_ITEM>().i32ItemIndex;
  EXPECT_NE(std::find(jar.i32ItemList.begin(), jar.i32ItemList.end(), result), jar.i32ItemList.end());
  me.ask(CP_ALCHEMY_ITEM{.i32RequestType = 2});
  EXPECT_EQ(me.heard<SP_ALCHEMY_ITEM>().i32Result, 515);
}

TEST(GameServerMaking, BooksKeepWhatWasRegistered) {
  constexpr int swordEntry = 1, sword = 101, hatPlace = 4;
  GameServer server;
  Maker me(server, "갑돌이");
  const uint64_t given = me.get(sword);
  me.ask(CP_DogamRegist{.iDogamID = swordEntry, .ui64ItemUnique = uint32_t(given)});
  EXPECT_EQ(me.heard<SP_DogamRegist>().iResult, 0);
  EXPECT_EQ(me.heard<SP_Item_Del>().u64ItemUnique, given);
  EXPECT_GT(me.heard<SP_USER_CONTENTS_POWER>().i32ContentsPower[5], 0);
  me.ask(CP_Dogam_List{});
  EXPECT_EQ(me.heard<SP_Dogam_List>().dwAttainDogam[1], 1u);
  me.ask(CP_SuJibRegist{.iSuJibID = hatPlace, .iSujibUnique = int64_t(me.get(hat))});
  EXPECT_EQ(me.heard<SP_SuJibRegist>().iResult, 0);
  me.ask(CP_SuJib_List{});
  EXPECT_EQ(me.heard<SP_SuJib_List>().dwAttainSuJib[0], 1u << 3);

  constexpr int heroSword = 111, all = 1;  // he has one at +7
  const uint64_t plain = me.get(heroSword);
  me.ask(CP_DogamRegist{.iType = all});
  const auto gone = me.all<SP_Item_Del>();
  EXPECT_TRUE(std::any_of(gone.begin(), gone.end(), [&](const auto& one) { return one.u64ItemUnique == plain; }));
}

TEST(GameServerMaking, AWholeCollectionGivesWhatItPromisesOnce) {
  constexpr int ornaments = 3, ofCollection = 1, charm = 503;
  GameServer server;
  Maker me(server, "갑돌이");
  const auto charms = [&] {
    return server.with([&](GameServer::World& world) { return sandbox::count(*world.character(me.unique), charm); });
  };
  const int before = charms();
  for (const int ornament : {215, 211}) me.get(ornament);
  for (int time = 0; time < 2; ++time) {
    me.ask(CP_SuJibRegist{.iType = ofCollection, .iSuJibID = ornaments});
    EXPECT_EQ(charms(), before + 2);
  }
}
}  // namespace
