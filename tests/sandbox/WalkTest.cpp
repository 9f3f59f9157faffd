// A newcomer's first half an hour, played through a client's real messages.
#include "net/packets/Character.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "net/packets/Inventory.h"
#include "net/packets/Quests.h"
#include "net/packets/Shops.h"
#include "net/packets/Skills.h"
#include "net/packets/Social.h"
#include "net/packets/Travel.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/World.h"

namespace {
class Walk : public testing::Test {
 protected:
  int quest(int type, int index, sandbox::Number person = 0) {
    me.ask(CP_Quest_Process{.iType = type, .iQIDX = index, .uUnique = person});
    SP_Quest_Process answer;
    for (const SP_Quest_Process& told : me.all<SP_Quest_Process>())
      if (told.bAnswer) answer = told;  // news may follow it
    EXPECT_EQ(answer.iQIDX, index);
    me.pass(0.1);
    return answer.iResult;
  }
  bool isDone(int index) const {
    const auto told = me.all<SP_Quest_Process>();
    return std::any_of(told.begin(), told.end(), [&](auto& one) { return one.iType == 2 && one.iQIDX == index; });
  }
  uint64_t owned(int item) const {
    uint64_t unique = 0;
    for (const SP_Item& one : me.all<SP_Item>())
      if (one.item.iIndex == item) unique = one.item.i64unique;
    for (const ItemInfo_New& one : me.heard<SP_MyCharacterInfo_New>().ItemLiveData)
      if (one.iIndex == item && !unique) unique = one.i64unique;
    return unique;
  }
  // Goes there and strikes until it falls.
  void hunt(int kind) {
    const sandbox::Number prey = me.nearest(kind);
    ASSERT_TRUE(prey) << "no " << kind << " in sight";
    for (int blow = 0; blow < 200; ++blow) {
      me.walkTo(me.places[prey], 1);
      me.ask(CP_Attack{.dwFieldUnique = prey});
      me.pass(1);
      for (const SP_Die& death : me.all<SP_Die>())
        if (death.dwFieldUnique_die == prey) return;
    }
    FAIL() << "it doesn't die";
  }

  GameServer server;
  Visitor me{server, "갑돌이"};
};
}  // namespace

TEST_F(Walk, AStoryBeginsAndAHeroGrows) {
  constexpr int accept = 1, reward = 3, talk = 100;
  const sandbox::Number innkeeper = me.nearest(2);
  EXPECT_EQ(quest(accept, 1), 0);
  EXPECT_FALSE(isDone(1));
  EXPECT_EQ(quest(talk, 1, innkeeper), 0);
  EXPECT_TRUE(isDone(1));
  const int64_t purse = me.heard<SP_MyCharacterInfo_New>().money;
  EXPECT_EQ(quest(reward, 1), 0);
  EXPECT_EQ(me.heard<SP_Money>().i64Money, purse + 100);

  // buys three potions, and gets a weapon for it
  EXPECT_EQ(quest(accept, 2), 0);
  me.ask(CP_ShopBuy{.iNpcIndex = 2, .uNpcFieldUnique = innkeeper, .ItemShopBuy = {1, 3}});
  EXPECT_EQ(me.heard<SP_ShopBuy>().ItemInfo._ui32Count, 23);  // on the stack of twenty
  EXPECT_EQ(me.heard<SP_Money>().i64Money, purse + 100 - 3 * 20);
  EXPECT_TRUE(isDone(2));
  EXPECT_EQ(quest(reward, 2), 0);
  const uint64_t sword = owned(101);
  EXPECT_EQ(quest(accept, 3), 0);
  me.ask(CP_Equip{.iIndex = 101, .u64ItemUnique = sword});
  EXPECT_EQ(me.heard<SP_myEquip>().u64ItemUnique, sword);
  EXPECT_EQ(me.heard<SP_myEquip>().iEquipPos, 4);
  EXPECT_TRUE(isDone(3));
  EXPECT_EQ(quest(reward, 3), 0);

  // out to the mountain, where hares live
  me.ask(CP_Warp{.iWarpIndex = 2});
  EXPECT_EQ(me.heard<SP_Warp>().iResult, 0);
  me.pass(0.1);
  EXPECT_EQ(me.heard<SP_MapLoad>().mapIndex, 1002);
  me.arrive();
  for (int kill = 0; kill < 12 && me.all<SP_FieldItem_Create>().empty(); ++kill) hunt(1006);
  const auto drop = me.heard<SP_FieldItem_Create>();
  me.walkTo(sandbox::unpacked(drop._position), 1);
  me.ask(CP_FieldItem_Pickup{.uFieldUnique = drop.uFieldUnique});
  EXPECT_EQ(me.heard<SP_FieldItem_Pickup>().iResult, 0);
  EXPECT_EQ(me.heard<SP_FieldItem_DisAppear>().uFieldUnique, drop.uFieldUnique);
  EXPECT_EQ(me.heard<SP_Item>().item.iIndex, drop.itemIndex);

  // a level, its points, and a better skill
  while (me.all<SP_LevelUp>().empty()) ASSERT_NO_FATAL_FAILURE(hunt(1006));
  const BalanceInfo before = me.heard<SP_CharStat>().balanceInfo;
  const int points = before._i32PartsArray[13];
  EXPECT_GT(points, 5);
  me.ask(CP_CharStatUp{
      ._iSTR = 10 + points, ._iDEX = 10, ._iINT = 10, ._iCON = 10, ._iWIS = 10, ._iCHA = 10, ._iAddStat = points});
  const auto grown = me.heard<SP_CharStatUp>();
  EXPECT_EQ(grown.iResult, 0);
  EXPECT_EQ(grown.balanceInfo._i32PartsArray[13], 0);
  EXPECT_GT(grown.balanceInfo._i32PartsArray[0], before._i32PartsArray[0]);
  me.ask(CP_Skill_Upgrade2{.iSkillID = 1, .iUpgradeSkillLevel = 3});
  EXPECT_EQ(me.heard<SP_Skill_Upgrade>().iResultSkillLevel, 3);

  // wounded, he drinks; and his mail has waited for him
  const auto potions = [&] {
    return server.with([&](GameServer::World& world) {
      const auto& bag = world.character(me.unique)->bag;
      return std::find_if(bag.begin(), bag.end(), [](const sandbox::Item& one) { return one.index == 301; })->count;
    });
  };
  const int left = potions() - 1;
  me.ask(CP_ItemUse{.ItemIndex = 301, .u64ItemUnique = owned(301), .ItemCount = 1});
  EXPECT_EQ(me.heard<SP_ItemUse>().iResult, 0);
  EXPECT_EQ(me.heard<SP_ItemUse>().itemInfo._ui32Count, left);
  EXPECT_EQ(potions(), left);
  me.ask(CP_ItemUse{.ItemIndex = 301, .u64ItemUnique = owned(301), .ItemCount = 1});
  EXPECT_EQ(me.heard<SP_ItemUse>().iResult, 77) << "too early for another";
  me.ask(CP_Mail_List{});
  const uint32_t letter = me.heard<SP_Mail_List>().m_MailList[0].m_MailUnique;
  me.ask(CP_Mail{.m_iType = 1, .m_NoteUnique = letter});
  EXPECT_EQ(me.heard<SP_Mail>().m_iResult, 0);
  me.ask(CP_Mail_List{});
  EXPECT_NE(me.heard<SP_Mail_List>().m_MailList[0].m_MailUnique, letter);
}
