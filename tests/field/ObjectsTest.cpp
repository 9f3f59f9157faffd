// Who stands on the field, comes and goes.
#include "core/GameOption.h"
#include "core/Growth.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "data/characters/TextData_WarpInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/MainThread.h"
#include "net/packets/Beasts.h"
#include "sandbox/http/HttpServer.h"
#include "startup/EndpointUrls.h"
#include "support/Field.h"
#include "ui/services/CanvasManager.h"
#include "ui/services/DirectionArrows.h"
#include "world/characters/FieldBuffs.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/characters/Tasks.h"
#include "world/control/PlayerControl.h"
#include "world/effects/DirectionArrow3D.h"
#include "world/look/Pose.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldMessages.h"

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

TEST_F(Field, ABeastStrollsAtAWalkRunsInAFightAndMovesALittleWhileItStands) {
  const NPC& dog = monster(50, 1001, {12, 12});
  const auto act = [&] {
    const Seen seen = dog._ModelSocket->_Model->seen();
    return actOf(seen.state, seen.way);
  };
  for (const auto& [x, gait, expected] : {std::tuple{13, 0, Act::Walk}, {14, 1, Act::Run}}) {
    receive(SP_NPCMove{.dwFieldUnique = 50,
                       ._NpcIndex = 1001,
                       ._position = NetworkMain::CombineXY(x, 12),
                       ._NpcState = uint32_t(gait)});
    advance(0.1);
    EXPECT_EQ(act(), expected);
    advance(1);
  }
  std::set<Act> seen;
  for (int i = 0; i < 200; ++i) advance(0.5), seen.insert(act());
  EXPECT_EQ(seen, (std::set{Act::Stand, Act::Glance, Act::Fidget, Act::Stretch}));
}

TEST_F(Field, WhoIsDisturbedWhileHeStandsMovesALittleAllTheSame) {
  advance(1);
  PlayerControl::ClearAllAction();
  std::set<std::string, std::less<>> seen;
  for (int i = 0; i < 50; ++i) advance(0.1), seen.emplace(me()._ModelSocket->_Model->seen().state);
  EXPECT_TRUE(seen.contains("Idle"));
}

TEST_F(Field, ABossBearsItsNameAgainWhenThePlayerTurnsFromIt) {
  NPC& boss = monster(50, 1005, {12, 10});
  tapOn(boss);
  EXPECT_FALSE(boss.plate->GridLayoutGroup.shown());  // it stands at the top of the screen
  PlayerControl::ClearAllAction();
  EXPECT_TRUE(boss.plate->GridLayoutGroup.shown());
}

TEST_F(Field, WhoeverIsSlowedWalksUntilHeStands) {
  PC& who = player(60, "갑순이", {12, 10});
  who._fMoveSpeedPer = 50;
  serverMoves(60, {13, 10});
  std::set<Act> seen;
  for (int i = 0; i < 60; ++i) {
    const Seen now = who._ModelSocket->_Model->seen();
    seen.insert(actOf(now.state, now.way));
    frame();
  }
  EXPECT_EQ(seen, (std::set{Act::Stand, Act::Walk}));
}

TEST_F(Field, WhomHeMayStrikeBackIsMarkedForThatLongAlone) {
  const PC& villain = player(60, "갑순이", {12, 10});
  receive(SP_Self_Defence_Appear{._uin32FieldUnique = 60, ._uin32ResetSecond = 3000});
  EXPECT_TRUE(villain.plate->SelfDefensemark.shown());
  advance(4);
  EXPECT_FALSE(villain.plate->SelfDefensemark.shown());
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
  const auto at = [](int x, int y) { return NetworkMain::CombineXY(x, y); };
  monster(50, 1001, {12, 12});
  const struct {
    const char* log;
    std::function<void()> happens;
  } cases[] = {{"Unknown NPC index : 99999", [&] { receive(SP_NPCAppear{.dwFieldUnique = 51, ._NpcIndex = 99999}); }},
               {"item without a row", [&] { receive(SP_FieldItem_Appear{.itemIndex = 987654, .uFieldUnique = 51}); }},
               {"outside the map",
                [&] { receive(SP_NPCAppear{.dwFieldUnique = 51, ._NpcIndex = 1001, ._position = at(64, 3)}); }},
               {"outside the map", [&] { receive(SP_FieldItem_Appear{._position = at(9, 900), .itemIndex = 601}); }},
               {"outside the map",
                [&] {
                  serverMoves(50, {60000, 12});
                }},
               {"already exist", [&] { receive(SP_NPCAppear{.dwFieldUnique = 50, ._NpcIndex = 1002}); }},
               {"Exist PC Unique", [&] { receive(SP_Appear{.dwFieldUnique = mine}); }},
               {"Unknown Type : 9", [&] { receive(SP_Move{.dwFieldUnique = 50, ._i32Type = 9}); }},
               {"Unknown move character",
                [&] {
                  serverMoves(53, {12, 12});
                }},
               {"Unknown Die", [&] { receive(SP_Die{.dwFieldUnique_die = 54}); }}};
  for (const auto& one : cases) {
    Log::forget();
    one.happens();
    EXPECT_TRUE(Log::has(one.log)) << one.log;
    EXPECT_EQ(FieldObjectManage::liveFieldDic.size(), 2u) << one.log;
  }
  EXPECT_EQ(FieldObjectManage::as<NPC>(50)->Index(), 1001);
  EXPECT_EQ(FieldObjectManage::as<NPC>(50)->finaltilexy, (Cell{12, 12}));

  // A guild's picture is one plain part of an address.
  HttpServer marks;
  DEFINE_URL::munpa_download_url = marks.address("/marks");
  info._PC_Info._Munpa_Info.munpaUnique = 3;
  info._PC_Info._Munpa_Info._stMunpaSYMBOLInfo._i32SymbolIndex = 7;
  info._PC_Info._Munpa_Info._stMunpaSYMBOLInfo._wMunpaCustum = "../../me?";
  EXPECT_EQ(player(60, "갑순이", {12, 10}).plate->MunpaMark.spriteName(), "MunpaMark_In_007");
  for (int i = 0; i < 500 && marks.requests().empty(); ++i) MainThread::wait(20);
  ASSERT_FALSE(marks.requests().empty());
  EXPECT_EQ(marks.requests()[0].path, "/marks/../../me?.png");  // as one name, not as a way to another page
}

TEST_F(Field, ANumberThatIsUsedAgainMeansTheNewOne) {
  player(60, "갑순이", {12, 10});
  receive(SP_DisAppear{.dwFieldUnique = 60, ._detail = 0x10});
  monster(60, 1001, {13, 10});  // while he still fades
  advance(3);
  EXPECT_TRUE(FieldObjectManage::as<NPC>(60));
}

TEST_F(Field, WhoHidesHisBeastIsSeenWithoutIt) {
  PC& other = player(60, "갑순이", {12, 10});
  receive(SP_SinSu_Appear_New{.dwOwnerFieldunique = 60, .iRealIndex = 1});
  ASSERT_EQ(other.list_myPet.size(), 1u);
  receive(SP_DisAppear{.dwFieldUnique = 60, ._detail = 0x10});
  info._PC_Info.dwDetail |= 1u << 29;
  player(60, "갑순이", {12, 10});  // shown anew, while he still fades
  EXPECT_TRUE(other.list_myPet.empty());
}

// Steps are told when somebody begins them; on the way to the player some wait, and some come twice.
TEST_F(Field, StepsThatComeUnevenlyLookEven) {
  PC& other = player(60, "갑순이", {12, 10});
  const float usual = other.GetMovementSpeed() * GameMain::gameOption.TileSize;  // a second
  const auto place = [&] { return other._ModelSocket->_Model->seen().foot; };
  Vec3 before = place();
  float fastest = 0;
  for (int x = 13; x < 21; ++x) {
    const uint32_t tile = NetworkMain::CombineXY(x, 10);
    for (int twice = 0; twice < 2; ++twice)
      NetworkProcess::ReceiveMove(SP_Move{.dwFieldUnique = 60, ._poition = tile, ._TargetPoition = tile});
    for (double wait = x % 2 ? 0.22 : 0.36; wait > 0; wait -= Clock::frameTime()) {
      frame();
      fastest = std::max(fastest, distance(place(), before) / Clock::frameTime());
      before = place();
    }
  }
  advance(1);
  EXPECT_LT(fastest, usual * 2.5f);
  EXPECT_LT(distance(place(), GameMain::CelltoWorld({20, 10})), 0.01f);
}

TEST_F(Field, ARiderEntersOnHorseback) {
  GameMain::listMapae_RegistData = {1};
  const auto rideIn = [&] {
    receive(SP_MyAppear{._mapIndex = 1002, ._position = NetworkMain::CombineXY(20, 20), ._i32Detail3 = 1});
  };
  const float onFoot = me().topPos->localPosition().y;
  rideIn();
  const float mounted = me().topPos->localPosition().y;
  EXPECT_TRUE(me().IsHorse());
  EXPECT_EQ(me()._ModelSocket->_Model->horse, "Horse_01");
  EXPECT_EQ(me()._ModelSocket->_Model->seen().foot.y, 0) << "his horse floats";
  EXPECT_GT(mounted, onFoot);
  rideIn();
  EXPECT_EQ(me().topPos->localPosition().y, mounted);
  enter({10, 10});
  EXPECT_EQ(me().topPos->localPosition().y, onFoot);
}

TEST_F(Field, ARidersFlagShowsHisGuild) {
  info._PC_Info._Munpa_Info.munpaUnique = 3;
  info._PC_Info._Munpa_Info._stMunpaSYMBOLInfo._i32SymbolIndex = 7;
  PC& other = player(60, "갑순이", {12, 10});
  receive(SP_Ride{.uFieldUnique = 60, .iIndex = 1, .i32HorseIndex = 2, .iSkinIndex = 2, .i32HorseFlag = 1});
  advance(0.1);
  ASSERT_TRUE(other._FlagModelSocket->_Model);
  EXPECT_EQ(other._FlagModelSocket->_Model->mark.inner, "MunpaMark_In_007");
  EXPECT_EQ(other._FlagModelSocket->_Model->seen().foot.y, 0) << "it stands in his horse, not on its back";
  receive(SP_HORSE_FLAG_APPEAR{._dwFieldUnique = 60});
  EXPECT_FALSE(other._FlagModelSocket->_Model);
}

TEST_F(Field, TheDeadLieFadeAndGo) {
  NPC& dog = monster(50, 1001, {12, 10});
  receive(SP_Die{.dwFieldUnique_kill = mine, .dwFieldUnique_die = 50});
  advance(1.8);
  EXPECT_EQ(dog.deadOrAlive, DeadOrAlive::DEAD);
  EXPECT_EQ(dog._ModelSocket->_Model->seen().state, "Die");
  EXPECT_TRUE(GameMain::IsTileAvailable(12, 10));
  receive(SP_Die{.dwFieldUnique_die = 50});  // told twice: it has fallen long since
  advance(7);
  EXPECT_FALSE(FieldObjectManage::find(50));

  constexpr uint32_t dead = 1u << 17;  // whoever comes as a corpse lies as long
  receive(SP_NPCAppear{
      .dwFieldUnique = 51, ._NpcIndex = 1001, ._position = NetworkMain::CombineXY(12, 10), ._detail = dead});
  advance(2.8);
  EXPECT_EQ(FieldObjectManage::as<NPC>(51)->_ModelSocket->_Model->seen().tint.a, 1);
  advance(1.5);
  EXPECT_LT(FieldObjectManage::as<NPC>(51)->_ModelSocket->_Model->seen().tint.r, 0.6f) << "it turns black as it goes";
  advance(1.5);
  EXPECT_FALSE(FieldObjectManage::find(51));
}

TEST_F(Field, FallenPlayersLieInWhicheverBody) {
  SP_Appear fallen{.dwFieldUnique = 60, ._position = NetworkMain::CombineXY(12, 10), ._detail = 1u << 17};
  fallen._PC_Info.dwDetail = 1u << 5;
  receive(fallen);
  const auto& body = FieldObjectManage::as<PC>(60)->_ModelSocket->_Model;
  EXPECT_EQ(body->seen().state, "Die");
  FieldObjectManage::RevertCharTransform(60, 1);
  EXPECT_EQ(body->seen().state, "Die");
  FieldObjectManage::as<PC>(60)->SetModel();  // the player wants to see all as they are
  EXPECT_EQ(body->seen().state, "Die");
}

TEST_F(Field, WhatTurnsIntoAnotherTakesItsRoomAndStaysChosen) {
  constexpr int gate = 991, dog = 1001;
  NPC& one = monster(50, gate, {14, 10});
  PlayerControl::SetClickedTarget(one);
  EXPECT_FALSE(GameMain::IsTileAvailable(15, 10));
  receive(SP_NPC_CHANGE{.dwFieldUnique = 50, ._NpcIndex = dog});
  EXPECT_TRUE(GameMain::IsTileAvailable(15, 10));
  EXPECT_FALSE(GameMain::IsTileAvailable(14, 10));
  EXPECT_TRUE(one._ModelSocket->_Model->clicked);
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
    monster(FieldId(100 + i), 1001, {12, 12});
    receive(SP_DisAppear{.dwFieldUnique = FieldId(100 + i)});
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

TEST_F(Field, WhoLeapsOrIsPushedStaysWhereHeLands) {
  NPC& slow = monster(50, 1003, {12, 10});
  constexpr int walks = 0, pushed = 1, leaps = 3;
  const auto moves = [this](int x, int how) {
    receive(SP_NPCMove{.dwFieldUnique = 50, ._position = NetworkMain::CombineXY(x, 10), ._i32Type = how});
  };
  for (const int before : {walks, pushed})
    for (const int then : {pushed, leaps}) {
      moves(13, before);
      advance(0.1);
      moves(17, then);
      advance(1.5);
      EXPECT_EQ(Clickable::WorldToCell(slow.object().position()), (Cell{17, 10})) << before << then;
      EXPECT_EQ(slow._ModelSocket->_Model->seen().state, "Stand") << before << then;
    }
}

TEST_F(Field, ANamePlateFollowsItsOwnerAndGoesHomeWithIt) {
  NPC& dog = monster(50, 1001, {12, 10});
  SceneObject& plate = dog.plate->object();
  frame();
  const float before = plate.placement.position.x;
  dog.object().setPosition(dog.object().position() + Vec3{2, 0, 0});
  frame();
  EXPECT_GT(plate.placement.position.x, before + 50);
  CanvasManager::CanvasOut(50);
  CanvasManager::CanvasOut(50);
  EXPECT_EQ(plate.parent(), &dog.object());
  CanvasManager::CanvasIn(8);
  EXPECT_FALSE(CanvasManager::CanvasCheck(8)) << "nobody has this number";
}

TEST_F(Field, TheArrowPointsToPlacesOfThisMapUnlessThePlayerHidesIt) {
  auto& places = TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo;
  places[900'001].iWarp_MapID = GameMain::MyMapIndex;
  places[900'001].WarpPoint = {12, 34, 0};
  UIManager::SetFindPosArrow_Transform(900'001);
  const DirectionArrow3D& arrow = *GameMain::Dir_Arrow();
  EXPECT_TRUE(arrow.activeSelf());
  EXPECT_EQ(arrow.object().parent(), me().bottomPos.get());
  EXPECT_EQ(Scenes::find("FindTarget_Obj")->position(), GameMain::CelltoWorld({12, 34}));
  places[900'001].iWarp_MapID = GameMain::MyMapIndex + 1;
  UIManager::SetFindPosArrow_Transform(900'001);
  EXPECT_FALSE(arrow.activeSelf());
  EXPECT_FALSE(arrow.HasTarget());
  GameMain::uSettings[6] = 1u << 10;
  UIManager::SetFindPosArrow_Only_Transform({5, 6, 0}, false);
  EXPECT_FALSE(arrow.activeSelf());
  EXPECT_TRUE(arrow.HasTarget());
  UIManager::ClearDirectionArrow();
  EXPECT_FALSE(arrow.HasTarget()) << "it would point there again once it is shown";
  places.erase(900'001);
}
}  // namespace
