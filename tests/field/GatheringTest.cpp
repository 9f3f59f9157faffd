#include "core/Items.h"
#include "features/gathering/UICON_Confirm_GetheringGage.h"
#include "features/inventory/Equipment.h"
#include "login/Played.h"
#include "net/packets/Combat.h"
#include "support/Field.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"

namespace {
TEST_F(Field, TheGaugeFillsWhileHeGathersAndEndsWithHisFirstStep) {
  PlayerControl::LifeActionStart(24);
  frames(4);
  EXPECT_EQ(text("Text_Title"), "낚시중");
  EXPECT_TRUE(UIManager::list_EscapeUICon.empty()) << "the back key closes what he has opened meanwhile";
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

TEST_F(Field, AnAnglerHoldsHisRodUntilHeDoesSomethingElse) {
  const auto does = [](const PC& who) { return who._ModelSocket->_Model->seen().state; };
  PC& other = player(60, "갑순이", {12, 10});
  PlayerControl::Unit_LifeActionAnimChange(other, 5);
  PlayerControl::LifeActionStart(24);
  for (int i = 0; i < 12; ++i) {  // also when he would look around
    advance(0.7);
    EXPECT_EQ(does(me()), "Fish");
    EXPECT_EQ(does(other), "Fish");
  }
  serverMoves(60, {13, 10});
  advance(3);
  EXPECT_EQ(does(other), "Stand");
  PlayerControl::SetClickedTarget(monster(50, 1001, {16, 10}));  // with a target his work goes on
  me().Move({11, 10}, {11, 10}, false);
  serverMoves(mine, {11, 10});
  advance(2);
  EXPECT_TRUE(me().bLifeAction);
  EXPECT_EQ(does(me()), "Stand") << "on dry land";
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
  EXPECT_TRUE(shown<UICON_Confirm_GetheringGage>()) << "the server would go on without him";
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
