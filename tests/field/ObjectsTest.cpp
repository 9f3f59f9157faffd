// Who stands on the field, comes and goes.
#include "support/Field.h"
#include "world/characters/Tasks.h"
#include "world/map/Tiles.h"

namespace {
TEST_F(Field, ThePlayerStandsWhereTheServerPutsHim) {
  EXPECT_EQ(me().GetName(), "홍길동");
  EXPECT_EQ(me().finaltilexy, (Cell{10, 10}));
  EXPECT_EQ(me().object().position(), GameMain::CelltoWorld({10, 10}));
  EXPECT_EQ(me().currentHP, 1000);
  EXPECT_TRUE(me()._ModelSocket->_Model);

  PC& same = me();
  receive(info);  // another map: he stays the same one
  enter({20, 20});
  EXPECT_EQ(&me(), &same);
  EXPECT_EQ(FieldObjectManage::liveFieldDic.size(), 1u);
}

TEST_F(Field, OthersComeWalkAndGo) {
  NPC& dog = monster(50, 1001, {14, 10});
  PC& friendly = player(60, "갑순이", {12, 10});
  EXPECT_EQ(dog.plate->Text_Name.text(), dog.row()->strNPC_Name);
  EXPECT_EQ(friendly.plate->Text_Name.text(), "갑순이");
  EXPECT_FALSE(GameMain::IsTileAvailable(14, 10));

  serverMoves(60, {13, 10});
  advance(1);
  EXPECT_LT(distance(friendly.object().position(), GameMain::CelltoWorld({13, 10})), 0.01f);
  EXPECT_TRUE(GameMain::IsTileAvailable(12, 10));

  receive(SP_DisAppear{.dwFieldUnique = 60, ._detail = 0x10});
  EXPECT_TRUE(FieldObjectManage::find(60));  // he fades first
  advance(2);
  EXPECT_FALSE(FieldObjectManage::find(60));
  enter({40, 40});
  EXPECT_FALSE(FieldObjectManage::find(50));
}

TEST_F(Field, WhoLeavesTheSightIsForgotten) {
  monster(50, 1001, {20, 14});
  for (int x = 11; x < 16; ++x) serverMoves(mine, {10, x});
  EXPECT_TRUE(FieldObjectManage::find(50));
  for (int x = 10; x > 3; --x) serverMoves(mine, {x, x});
  EXPECT_FALSE(FieldObjectManage::find(50));
  EXPECT_TRUE(GameMain::IsTileAvailable(20, 14));
}

TEST_F(Field, NonsenseLeavesOutThatOneThing) {
  receive(SP_NPCAppear{.dwFieldUnique = 51, ._NpcIndex = 99999});
  receive(SP_FieldItem_Appear{.itemIndex = 987654, .uFieldUnique = 52});
  receive(SP_Move{.dwFieldUnique = 53});
  receive(SP_Die{.dwFieldUnique_die = 54});
  EXPECT_EQ(FieldObjectManage::liveFieldDic.size(), 1u);
  monster(50, 1001, {12, 12});
  receive(SP_NPCAppear{.dwFieldUnique = 50, ._NpcIndex = 1002});  // a second one with this number
  EXPECT_EQ(FieldObjectManage::as<NPC>(50)->Index(), 1001);
}

TEST_F(Field, TheDeadLieFadeAndGo) {
  NPC& dog = monster(50, 1001, {12, 10});
  receive(SP_Die{.dwFieldUnique_kill = mine, .dwFieldUnique_die = 50});
  advance(1.8);
  EXPECT_EQ(dog.deadOrAlive, DeadOrAlive::DEAD);
  EXPECT_EQ(dog._ModelSocket->_Model->seen().state, "Die");
  EXPECT_TRUE(GameMain::IsTileAvailable(12, 10));
  advance(7);
  EXPECT_FALSE(FieldObjectManage::find(50));
}

TEST_F(Field, AThousandComingsAndGoingsLeaveNothingBehind) {
  const auto all = [] {
    size_t count = 0;
    for (const auto& root : Scenes::roots()) count += root->allBelow<Component>().size();
    return count;
  };
  monster(50, 1001, {12, 12});
  receive(SP_DisAppear{.dwFieldUnique = 50});
  frames(3);
  const size_t before = all();
  for (uint32_t i = 0; i < 1000; ++i) {
    monster(100 + i, 1001, {12, 12});
    receive(SP_DisAppear{.dwFieldUnique = 100 + i});
  }
  frames(3);
  EXPECT_EQ(all(), before);
}

// --- what somebody does, one after the other

TEST_F(Field, OnlyTheNewestStepIsPlayed) {
  PC& other = player(60, "갑순이", {12, 10});
  serverMoves(60, {13, 10});
  frames(3);
  serverMoves(60, {14, 10});
  EXPECT_EQ(other.curtilexy, (Cell{13, 10}));
  EXPECT_EQ(other.taskQueue.size(), 1u);
  advance(1.2);
  EXPECT_EQ(other.curtilexy, (Cell{14, 10}));
  EXPECT_TRUE(other.IsStandby());
  EXPECT_EQ(other._ModelSocket->_Model->seen().state, "Stand");
}

TEST_F(Field, ABlowCutsStiffnessShortAndIsNotCutByIt) {
  NPC& dog = monster(50, 1001, {12, 10});
  dog.Character::Stiffness();
  EXPECT_TRUE(dog.IsStiffen());
  dog.Attack({.tile = {10, 10}});
  EXPECT_TRUE(dog.IsActing());
  dog.Character::Stiffness();
  EXPECT_EQ(dog.taskQueue.size(), 1u);
  advance(1.1);
  EXPECT_TRUE(dog.taskQueue.empty());
}

TEST_F(Field, WhoIsPushedForgetsAllElseButHisRide) {
  PC& other = player(60, "갑순이", {12, 10});
  other.Attack({.tile = {10, 10}});
  other.SetHorse(1, 0, 0, 0);
  receive(SP_Move{.dwFieldUnique = 60, ._poition = NetworkMain::CombineXY(15, 10), ._i32Type = 1});
  EXPECT_TRUE(other.IsHorse());
  EXPECT_TRUE(other.plays(TaskType::Push));
  advance(3);
  EXPECT_EQ(other.curtilexy, (Cell{15, 10}));
}
}  // namespace
