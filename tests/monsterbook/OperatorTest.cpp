#include "net/packets/Collections.h"
#include "net/packets/Inventory.h"
#include "net/packets/Combat.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"

namespace {
constexpr int rabbit = 1006, rabbitEntry = 1, group = 0, herb = 603;

struct Hunter : testing::Test {
  void order(int type, int index, int count = 0) { me.ask(CP_GM_Msg{.iType = type, .iIndex = index, .iCnt = count}); }
  void kill(int beast) {
    constexpr int summon = 61;
    order(summon, beast, 1);
    const sandbox::Number prey = me.nearest(beast);
    ASSERT_TRUE(prey);
    for (int blow = 0; blow < 60 && me.kinds.count(prey); ++blow) {
      me.walkTo(me.places[prey], 1);
      me.ask(CP_Attack{.dwFieldUnique = prey});
      me.pass(1);
    }
    ASSERT_FALSE(me.kinds.count(prey));
  }
  GameServer server;
  Visitor me{server, "갑돌이"};
};

TEST_F(Hunter, KillsRaiseAMonstersGradeAndTheBookIsKept) {
  constexpr int level = 12, item = 1;
  order(level, 30);
  const auto reached = [&] { return me.heard<SP_SEASON_MONSTER_COLLECTION>()._stSeasonMonsterCollection[group]; };
  for (int kills = 1; kills <= 5; ++kills) {
    me.forget();
    kill(rabbit);
    EXPECT_EQ(reached()._ui32Count, uint32_t(kills));
    EXPECT_EQ(reached()._ui16Step, kills == 5);
  }
  EXPECT_EQ(me.heard<SP_Item>().item.iIndex, 301) << "the first grade's reward";

  order(item, herb, 3);
  me.ask(CP_MONSTER_DOGAM_REWARD{.i32DogamIndex = rabbitEntry});
  EXPECT_NE(me.heard<SP_MONSTER_DOGAM_REWARD>().i32Result, 0) << "nothing has been given yet";
  me.ask(CP_MONSTER_DOGAM_INPUT{.iDogamIndex = rabbitEntry});
  EXPECT_EQ(me.heard<SP_MONSTER_DOGAM_INPUT>().i32Count, 3);
  for (const bool again : {false, true}) {
    me.forget();
    me.ask(CP_MONSTER_DOGAM_REWARD{.i32DogamIndex = rabbitEntry});
    EXPECT_EQ(me.heard<SP_MONSTER_DOGAM_REWARD>().i32Result != 0, again);
  }
  me.ask(CP_MONSTER_DOGAM_REWARD{.i32Type = 1, .i32DogamIndex = 1});
  EXPECT_NE(me.heard<SP_MONSTER_DOGAM_REWARD>().i32Result, 0) << "others of the group are missing";

  const Visitor later(server, "갑돌이");
  const auto& book = later.heard<SP_MyCharacterInfo_New>();
  EXPECT_EQ(book._ui32MonsterCollection[0], uint32_t(rabbitEntry << 16 | 1 << 8 | 3));
  EXPECT_EQ(book._i32MonsterCollectionGroupReward[0], 1 << 16);
}
}  // namespace
