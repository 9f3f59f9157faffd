// Fortune cards as the operator keeps them.
#include "net/packets/Character.h"
#include "net/packets/Fortune.h"
#include "net/packets/Inventory.h"
#include "sandbox/Visitor.h"

namespace {
TEST(GameServerFortune, DrawsKeepWhatIsLockedAndConfirmedCardsMakeStronger) {
  constexpr int stone = 30058;
  GameServer server;
  Visitor me(server, "갑돌이");
  uint64_t stones = 0;
  for (const ItemInfo_New& item : me.heard<SP_MyCharacterInfo_New>().ItemLiveData)
    if (item.iIndex == stone) stones = item.i64unique;
  const auto cards = [&] { return me.heard<SP_FORTUNE>().stFortuneList[0].stTab[0].stStep[0]; };
  const auto draw = [&] { me.ask(CP_FORTUNE{.i64UseItemUnique = int64_t(stones)}); };
  const auto blow = [&] { return me.heard<SP_CharStat>().balanceInfo._i32PartsArray[0]; };

  me.ask(CP_FORTUNE{.i32RequestType = 1});
  EXPECT_NE(me.heard<SP_FORTUNE>().i32Result, 0) << "there is nothing to confirm";
  draw();
  ASSERT_NE(cards()._i32DataIndex[0], 0);
  const int wanted = cards()._i32TypeIndex[0];
  me.ask(CP_FORTUNE_LOCK{});
  int left = me.heard<SP_Item_Del>().i32Count;
  for (int i = 0; i < 40 && !(cards()._i32TypeIndex[1] == wanted && cards()._i32TypeIndex[2] == wanted); ++i) {
    for (int slot : {1, 2})
      if ((cards()._i32TypeIndex[size_t(slot)] == wanted) != bool(cards()._i32OptionLock[size_t(slot)])) {
        me.ask(CP_FORTUNE_LOCK{.i32OptionIndex = slot});
        me.ask(CP_FORTUNE{.i32RequestType = 5});
      }
    const int kept = cards()._i32DataIndex[0];
    draw();
    if (me.heard<SP_FORTUNE>().i32Result != 0) break;
    EXPECT_EQ(cards()._i32DataIndex[0], kept);
    EXPECT_LT(me.heard<SP_Item_Del>().i32Count, left);
    left = me.heard<SP_Item_Del>().i32Count;
  }
  ASSERT_EQ(cards()._i32TypeIndex[1], wanted);
  ASSERT_EQ(cards()._i32TypeIndex[2], wanted);
  me.ask(CP_FORTUNE{.i32RequestType = 1});
  EXPECT_TRUE(cards()._bIsActive);
  const int stronger = blow();
  me.ask(CP_FORTUNE{.i32RequestType = 4});
  EXPECT_FALSE(cards()._bIsActive);
  EXPECT_LE(blow(), stronger);
}

TEST(GameServerFortune, RefusesWhatIsWrong) {
  GameServer server;
  Visitor me(server, "을순이");
  const CP_FORTUNE wrong[] = {{},
                              {.i32RequestType = 3, .i32PageIndex = 1},
                              {.i32RequestType = 3},
                              {.i32PageIndex = -1},
                              {.i32RequestType = 2, .i32PageIndex = 7},
                              {.i32TabIndex = 5},
                              {.i32RequestType = 4},
                              {.i32RequestType = 77}};
  for (const CP_FORTUNE& asked : wrong) {
    me.ask(asked);
    EXPECT_NE(me.heard<SP_FORTUNE>().i32Result, 0) << asked.i32RequestType;
  }
  me.ask(CP_FORTUNE_LOCK{.i32StepIndex = -3});
  EXPECT_NE(me.heard<SP_FORTUNE_LOCK>().i32Result, 0);
  me.ask(CP_FORTUNE_PRESET{._i32FortunePreset = {{2, 0, 0, 0, 0, 0}}});
  EXPECT_NE(me.heard<SP_FORTUNE_PRESET>()._i32Result, 0);
}
}  // namespace
