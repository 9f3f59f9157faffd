#include "core/Items.h"
#include "features/gathering/UICON_Confirm_GetheringGage.h"
#include "features/inventory/Equipment.h"
#include "login/Played.h"
#include "net/packets/Combat.h"
#include "support/Field.h"
#include "world/control/PlayerControl.h"

namespace {
TEST_F(Field, TheGaugeFillsWhileHeGathersAndEndsWithHisFirstStep) {
  PlayerControl::LifeActionStart(24);
  frames(4);
  EXPECT_EQ(text("Text_Title"), "낚시중");
  advance(5);
  EXPECT_NEAR(control("Img_Gage")->fill, 0.5f, 0.05f);
  advance(5);
  EXPECT_FALSE(shown<UICON_Confirm_GetheringGage>()) << "it has had its time";
  receive(SP_LIFE_ACTION_PROCESS{.i32Type = 5});
  frames(4);
  EXPECT_TRUE(shown<UICON_Confirm_GetheringGage>()) << "the next fish";
  serverMoves(mine, {11, 10});
  EXPECT_FALSE(shown<UICON_Confirm_GetheringGage>());
  receive(SP_LIFE_ACTION_PROCESS{.i32Type = 5});
  frames(4);
  EXPECT_FALSE(shown<UICON_Confirm_GetheringGage>());
}

TEST_F(Field, HeGathersAfterHisLastStep) {
  tapOn(Cell{11, 10});
  frames(2);
  PlayerControl::LifeActionStart(24);
  frames(4);
  serverMoves(mine, {11, 10});
  advance(1);
  EXPECT_TRUE(shown<UICON_Confirm_GetheringGage>());
}

TEST_F(Played, AnAnglerKeepsHisRodAndHisSwordApart) {
  constexpr int rod = 251, town = 1001, dog = 1001, summon = 61;
  goTo(town, {72, 49});  // by the river
  NetworkProcess::SendEquip(GameMain::CheckInvenItemUniuqe(rod));
  live(1);
  tap("Toggle_LifeAction");
  live(0.5);
  const Vec2 gauge = control("Img_Gage")->object().screenRect().center();
  EXPECT_TRUE(Pointer::under(gauge)) << "a tap on it doesn't lead him away";
  tap("Toggle_LifeAction");
  order(summon, dog, 1);
  PlayerControl::SetClickedTarget(*npc(dog));
  PlayerControl::SetActButton(true);
  live(0.2);
  EXPECT_TRUE(control("Toggle_Attack"));
  PlayerControl::ClearAllAction();
  live(0.2);
  EXPECT_TRUE(control("Toggle_LifeAction"));
}
}  // namespace
