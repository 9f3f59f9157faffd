// The player steers his character.
#include "core/Items.h"
#include "core/MainProcess.h"
#include "core/Party.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Taps.h"
#include "engine/world/Camera.h"
#include "features/hunting/AutoManager.h"
#include "net/packets/Combat.h"
#include "net/packets/Inventory.h"
#include "support/Field.h"
#include "support/Toasts.h"
#include "world/auto/AutoPlay.h"
#include "world/auto/TargetSearch.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/AfterImage.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"

namespace {
Cell asked(const CP_Move& move) {
  return {int(NetworkMain::UncombineX(move._position)), int(NetworkMain::UncombineY(move._position))};
}

// The server follows wherever he goes.
struct Control : Field {
  void follow(double seconds) {
    for (double passed = 0; passed < seconds; passed += 0.02) {
      if (sentCount<CP_Move>() > told) ++told, serverMoves(mine, asked(sent<CP_Move>()));
      frame();
    }
  }
  int told = 0;
};

TEST_F(Control, OneTapOnTheGroundLeadsHimThere) {
  tapOn(Cell{14, 10});
  EXPECT_EQ(asked(sent<CP_Move>()), (Cell{11, 10}));
  follow(4);
  EXPECT_EQ(me().finaltilexy, (Cell{14, 10}));
  EXPECT_EQ(sentCount<CP_Move>(), 4);
}

TEST_F(Control, ATapMeansWhoeverIsDrawnThere) {
  const auto tapsAt = [](const Clickable& one, float height) {
    const Vec3 at = Camera::main()->toScreen(one.object().position() + Vec3{0, height, 0});
    PlayerControl::tapped({at.x, at.y});
    return PlayerControl::targetclickable == &one;
  };
  constexpr int herb = 1101;
  EXPECT_TRUE(tapsAt(player(60, "갑돌이", {14, 10}), 1.5f)) << "his head";
  EXPECT_TRUE(tapsAt(monster(50, herb, {10, 14}), 0.2f)) << "it is small";
}

TEST_F(Control, ARefusedStepPutsHimBackAndHeTriesAgain) {
  tapOn(Cell{14, 10});
  receive(SP_Move{.dwFieldUnique = mine, ._poition = NetworkMain::CombineXY(10, 10), ._result = 12});
  EXPECT_EQ(me().curtilexy, (Cell{10, 10}));
  told = sentCount<CP_Move>();
  follow(4);
  EXPECT_EQ(me().finaltilexy, (Cell{14, 10}));
}

TEST_F(Control, OneTapSelectsTheSecondAttacks) {
  NPC& dog = monster(50, 1001, {15, 10});
  tapOn(dog);
  EXPECT_TRUE(PlayerControl::targetclickable == &dog);
  EXPECT_TRUE(dog._ModelSocket->_Model->clicked);
  EXPECT_EQ(sentCount<CP_Move>(), 0);
  tapOn(dog);
  for (int i = 0; i < 200 && sentCount<CP_Attack>() == 0; ++i) follow(0.02);
  EXPECT_EQ(sent<CP_Attack>().dwFieldUnique, FieldId(50));
  EXPECT_EQ(me().finaltilexy, (Cell{13, 10}));  // a sword reaches two tiles

  // A lost answer holds him for a moment only; then he strikes again.
  advance(1);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);
  advance(3);
  EXPECT_EQ(sentCount<CP_Attack>(), 2);
}

TEST_F(Control, WhoRidesStrikesNobodyNotLaterEither) {
  NPC& dog = monster(50, 1001, {11, 10});
  me()._HorseIndex = 1;
  tapOn(dog);
  tapOn(dog);
  EXPECT_EQ(lastToast(), "말을 타고 사용할 수 없습니다.");
  advance(0.5);
  me()._HorseIndex = 0;
  advance(1);
  EXPECT_EQ(sentCount<CP_Attack>(), 0);
  EXPECT_EQ(PlayerControl::HaveWeActTarget(), PlayerControl::Order::None);
  tapOn(dog);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);
}

// Whatever the server makes of a blow, he goes on with what the player has ordered.
TEST_F(Control, NoAnswerLeavesHimFrozen) {
  NPC& dog = monster(50, 1001, {11, 10});
  const auto strikesAgain = [&](const char* after) {
    const int before = sentCount<CP_Attack>();
    for (int i = 0; i < 150 && sentCount<CP_Attack>() == before; ++i) frame();
    EXPECT_EQ(sentCount<CP_Attack>(), before + 1) << after;
    EXPECT_EQ(sent<CP_Attack>().dwFieldUnique, dog.unique);
  };
  tapOn(dog);
  tapOn(dog);
  ASSERT_EQ(sentCount<CP_Attack>(), 1);
  constexpr uint32_t refused = 1, whole = 100 << 4;
  receive(SP_Attack{.dwFieldUnique = mine, .dwFieldUnique_Target = 50, ._result = refused});
  strikesAgain("a refusal");
  receive(SP_Attack{.dwFieldUnique = mine, .dwFieldUnique_Target = 50, ._result = whole, ._i32AttackCount = 0x11});
  strikesAgain("a miss");
  receive(SP_Attack{.dwFieldUnique = mine, .dwFieldUnique_Target = 999, ._result = whole, ._i32AttackCount = 0x11});
  strikesAgain("an answer about somebody who is gone");
  receive(SP_Skill{._result = 0, .iSkillIndex = 987654, .iSkillLv = 1, .dwFieldUnique1 = mine, .dwFieldUnique2 = 50});
  strikesAgain("a skill that no table knows");

  receive(SP_Die{.dwFieldUnique_kill = mine, .dwFieldUnique_die = 50});
  receive(SP_Attack{.dwFieldUnique = mine, .dwFieldUnique_Target = 50, ._result = 0, ._i32AttackCount = 0x11});
  EXPECT_FALSE(PlayerControl::targetclickable);
  tapOn(Cell{13, 10});
  follow(3);
  EXPECT_EQ(me().finaltilexy, (Cell{13, 10}));  // and he is free
}

TEST_F(Control, AReservedSkillWhoseAnswerIsLostHoldsNobody) {
  GameMain::holdSkill[1] = {.iSkillIndex = 1, .iSkillLevel = 1};
  me().currentMP = 500;
  NPC& dog = monster(50, 1001, {11, 10});
  GameMain::i32_ToBeUsedAtkSID = 1;
  tapOn(dog);
  tapOn(dog);
  EXPECT_EQ(sentCount<CP_Skill>(), 1);
  advance(3.5);
  EXPECT_EQ(sentCount<CP_Skill>(), 2);
  receive(SP_Skill{.iSkillIndex = 1, .iSkillLv = 1, .dwFieldUnique1 = mine, .dwFieldUnique2 = 50});
  advance(2.5);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);  // while it cools down his sword will do
}

TEST_F(Control, AReservedSkillIsntLostWhenSomebodyElseUsesTheSameOrHeAnother) {
  constexpr int steps = 41;
  for (const int skill : {1, steps}) GameMain::holdSkill[skill] = {.iSkillIndex = skill, .iSkillLevel = 1};
  me().currentMP = 500;
  NPC& dog = monster(50, 1001, {11, 10});
  player(60, "갑돌이", {12, 10});
  GameMain::i32_ToBeUsedAtkSID = 1;
  receive(SP_Skill{.iSkillIndex = 1, .iSkillLv = 1, .dwFieldUnique1 = 60, .dwFieldUnique2 = 50});
  receive(SP_Skill{.iSkillIndex = steps, .iSkillLv = 1, .dwFieldUnique1 = mine, .dwFieldUnique2 = mine});
  tapOn(dog);
  tapOn(dog);
  EXPECT_EQ(sentCount<CP_Skill>(), 1);
}

TEST_F(Control, ASkillThatIsUsedByItselfWaitsForTheBlow) {
  GameMain::holdSkill[1] = {.iSkillIndex = 1, .iSkillLevel = 1};
  GameMain::quickSlotItem[20] = {.iType = 2, .iIndex = 1, .iAutoUse = 1};
  me().currentMP = 500;
  NPC& dog = monster(50, 1001, {15, 10});
  tapOn(dog);  // only chosen
  for (int i = 0; i < 8; ++i) AutoManager::QuickSlotAuto(), advance(0.25);
  EXPECT_EQ(sentCount<CP_Skill>(), 0);
  tapOn(dog);
  for (int i = 0; i < 200 && sentCount<CP_Skill>() == 0; ++i) follow(0.02);
  EXPECT_EQ(sent<CP_Skill>().dwFieldUnique, dog.unique);
  EXPECT_NE(me().finaltilexy, (Cell{10, 10}));
}

TEST_F(Control, WhoSpeaksToSomebodyHearsNothingOfTheSkillsThatAreUsedByThemselves) {
  constexpr int innkeeper = 2, herb = 1101;
  GameMain::holdSkill[1] = {.iSkillIndex = 1, .iSkillLevel = 1};
  GameMain::quickSlotItem[20] = {.iType = 2, .iIndex = 1, .iAutoUse = 1};
  GameMain::inventoryCnt = 0;
  me().currentMP = 500;
  PlayerControl::SetClickedTarget(monster(50, innkeeper, {11, 10}));
  AutoManager::QuickSlotAuto();
  PlayerControl::SetClickedTarget(monster(52, herb, {12, 10}));
  AutoManager::QuickSlotAuto();
  EXPECT_EQ(lastToast(), "");
  PlayerControl::SetClickedTarget(monster(51, 1001, {11, 11}));
  AutoManager::QuickSlotAuto();
  EXPECT_NE(lastToast(), "") << "he can't fight";
}

TEST_F(Control, TheStickLeadsHimAsideAndWhatWasOrderedGoesOn) {
  NPC& dog = monster(50, 1001, {18, 10});
  tapOn(dog);
  tapOn(dog);
  follow(0.3);
  PlayerControl::joystick = {0, -1};
  follow(1.5);
  EXPECT_LT(me().finaltilexy.y, 10);
  EXPECT_EQ(sentCount<CP_Attack>(), 0);
  PlayerControl::joystick = {};
  follow(1);
  EXPECT_GT(me().finaltilexy.x, 9) << "on his way again";
  tapOn(Cell{10, 12});
  follow(4);
  EXPECT_EQ(me().finaltilexy, (Cell{10, 12})) << "the stick no longer leads him";
  tapOn(dog);
  tapOn(dog);
  for (int i = 0; i < 400 && sentCount<CP_Attack>() == 0; ++i) follow(0.02);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);
}

// However fast he strikes, and whoever runs after him and hits him.
TEST_F(Control, TheStickLeadsHimOutOfAFight) {
  me().setAtkSpeed(3);
  NPC& dog = monster(50, 1001, {11, 10});
  tapOn(dog);
  tapOn(dog);
  receive(SP_Attack{.dwFieldUnique = mine, .dwFieldUnique_Target = 50, ._result = 100 << 4, ._i32AttackCount = 0x11});
  PlayerControl::joystick = {0, -1};
  for (int i = 0; i < 6; ++i) {
    follow(0.4);
    serverMoves(50, {me().finaltilexy.x + 1, me().finaltilexy.y});
    receive(SP_STIFFNESS{._dwFieldUnique = mine, ._dwAttackerFieldUnique = 50});
  }
  EXPECT_LT(me().finaltilexy.y, 9);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);
}

TEST_F(Control, NonsenseMovesNobody) {
  for (const Cell far : {Cell{-3, 5}, Cell{64, 64}, Cell{900, 2}, Cell{0, 0}}) {
    PlayerControl::ProcessTileClick(far);
    frame();
    const Cell step = PlayerControl::RequestedTile;
    EXPECT_LE(std::max(std::abs(step.x - 10), std::abs(step.y - 10)), 1);
    PlayerControl::Init();
    enter({10, 10});
  }
  monster(50, 1001, {16, 10});
  tapOn(*FieldObjectManage::find(50));
  tapOn(*FieldObjectManage::find(50));
  follow(0.3);
  FieldObjectManage::RemoveFieldObject(50);  // it is gone while he is on his way
  follow(2);
  EXPECT_EQ(PlayerControl::HaveWeActTarget(), PlayerControl::Order::None);
  EXPECT_EQ(sentCount<CP_Attack>(), 0);
}

TEST_F(Control, StatesTakeHisOrdersAway) {
  using enum e_StateModifiers;
  const auto put = [this](e_StateModifiers state) {
    _TextData_SpecialSkill& skill = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill[900];
    skill._eSpecialSkill_Effect = state;
    receive(SP_DEBUFF{.i32Debuff = 900, .uFieldUnique = mine, .uRemainTime = 5000});
  };
  monster(50, 1001, {14, 10});
  for (const e_StateModifiers state : {Stun, Freeze, Stone, Sleep}) {
    NPC& dog = *FieldObjectManage::as<NPC>(50);
    tapOn(dog);
    ASSERT_TRUE(PlayerControl::targetclickable == &dog);
    put(state);
    EXPECT_FALSE(PlayerControl::targetclickable) << int(state);
    tapOn(dog);
    tapOn(dog);
    advance(0.5);
    EXPECT_EQ(sentCount<CP_Move>(), 0) << int(state);
    me().DicRemoveSpecialSkillBuff(900);
    frames(2);
    EXPECT_EQ(sentCount<CP_Move>(), 1) << "what was ordered meanwhile begins now: " << int(state);
    PlayerControl::ClearAllAction();
    enter({10, 10});
    monster(50, 1001, {14, 10});
  }
  tapOn(Cell{14, 12});
  put(Freeze);
  EXPECT_EQ(PlayerControl::HaveWeActTarget(), PlayerControl::Order::Walk);
  for (const bool frozen : {true, false}) {
    follow(4.8);
    GameMain::GameMainLoop();
    EXPECT_EQ(me().HasDebuff(Freeze), frozen);
  }
  follow(4);  // thawed, he walks on
  EXPECT_EQ(me().finaltilexy, (Cell{14, 12}));
}

TEST_F(Control, WhoeverIsSlowedStillWalks) {
  _TextData_SpecialSkill& skill = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill[900];
  skill._eSpecialSkill_Effect = e_StateModifiers::Slow, skill._i32ArrValue = {50};
  NPC& dog = monster(50, 1001, {14, 10});
  for (const FieldId who : {FieldId(mine), dog.unique})
    receive(SP_DEBUFF{.i32Debuff = 900, .uFieldUnique = who, .uRemainTime = 60000});
  tapOn(Cell{12, 10});
  serverMoves(50, {15, 10});
  follow(4);
  EXPECT_EQ(me().curtilexy, (Cell{12, 10}));
  EXPECT_EQ(dog.curtilexy, (Cell{15, 10}));
}

TEST_F(Control, AHuntPassesByTreesAndStaysInItsArea) {
  GameMain::uSettings[0] = 1 << 1;
  PlayerControl::vecSavePos = Cell{10, 10};
  NPC& dog = monster(50, 1001, {13, 10});
  AutoPlay::StartAutoPlay();
  follow(0.1);
  ASSERT_TRUE(PlayerControl::targetclickable == &dog);
  dog.finaltilexy = {10 + AutoPlay::area() + 20, 10};  // it runs away
  follow(1);
  EXPECT_FALSE(PlayerControl::targetclickable == &dog);
}

TEST_F(Control, TheStickStepsAndSlidesAlongWalls) {
  PlayerControl::joystick = {0.4f, 0.4f};
  frame();
  EXPECT_EQ(sentCount<CP_Move>(), 0);
  PlayerControl::joystick = {0, 1};  // up the screen is both ways
  frame();
  EXPECT_EQ(asked(sent<CP_Move>()), (Cell{11, 11}));
  follow(1);
  const Cell at = PlayerControl::RequestedTile;
  monster(50, 1001, {at.x + 1, at.y + 1});
  follow(0.8);
  EXPECT_NE(PlayerControl::RequestedTile, at);
}

TEST_F(Control, HeHuntsByItself) {
  monster(50, 1001, {30, 10});
  NPC& near = monster(51, 1001, {15, 10});
  NPC& others = monster(52, 1001, {13, 10});
  others.ownerUnique = 77;  // somebody else fights with it
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 200 && sentCount<CP_Attack>() == 0; ++i) follow(0.02);
  EXPECT_EQ(sent<CP_Attack>().dwFieldUnique, near.unique);

  enter({20, 20});  // on another map the player begins it anew
  EXPECT_FALSE(AutoPlay::autoPlaytoggle);
  EXPECT_EQ(PlayerControl::HaveWeActTarget(), PlayerControl::Order::None);
}

TEST_F(Control, ACasterMayLeaveTheHuntToHisSkills) {
  me()._Job = JOB_TYPE::MAGICIAN;
  Setting::NormalAttack_Off.set(1);
  monster(50, 1001, {12, 10});
  AutoPlay::StartAutoPlay();
  follow(5);
  EXPECT_EQ(sentCount<CP_Attack>(), 0);
  Setting::NormalAttack_Off.set(0);
  follow(1);
  EXPECT_EQ(sentCount<CP_Attack>(), 1) << "he was only waiting for one";
}

void laySafeGround(const std::string& area = "8, 8, 5, 5", const std::string& scenery = "") {
  const std::string row = '"' + std::string(24, '.') + '"';
  std::string rows = row;
  for (int i = 1; i < 24; ++i) rows += ", " + row;
  MapObject::now()->lay(MapPlan::read(R"({"areas": [["Safe_TILE", )" + area + R"(]], "scenery": [)" + scenery +
                                      R"(], "ground": [)" + rows + "]}"));
}
TEST_F(Control, AHuntLeavesSafeGroundToStrike) {
  laySafeGround();
  monster(50, 1001, {14, 10});
  receive(SP_FieldItem_Appear{._position = NetworkMain::CombineXY(11, 10), .itemIndex = 301, .uFieldUnique = 70});
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 60 && sentCount<CP_Attack>() == 0; ++i) follow(1);
  EXPECT_EQ(sent<CP_Attack>().dwFieldUnique, FieldId(50));
}

TEST_F(Control, AnArchersHuntLeavesItAtOnceThoughHisBowReachesOut) {
  laySafeGround();
  me()._Job = JOB_TYPE::ARCHER;
  monster(50, 1001, {14, 10});
  Random::seed(3);
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 30 && sentCount<CP_Attack>() == 0; ++i) follow(0.1);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);
  EXPECT_EQ(lastToast(), "") << "he hears of nothing that he didn't do";
}

TEST_F(Control, AnArchersHuntLeavesWhatStandsBehindAWall) {
  laySafeGround("6, 6, 7, 9", R"(["wall", 13, 4, 1, 13])");
  me()._Job = JOB_TYPE::ARCHER;
  monster(50, 1001, {15, 10});
  for (int i = 1; i <= 3; ++i) monster(FieldId(50 + i), 1001, {2, 6 + 2 * i});
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 20 && sentCount<CP_Attack>() == 0; ++i) follow(1);
  EXPECT_GE(sentCount<CP_Attack>(), 1);
}

TEST_F(Control, WhoHasSteppedOffSafeGroundStrikesBeforeTheServerSaysSo) {
  laySafeGround();
  enter({12, 10});
  NPC& dog = monster(50, 1001, {15, 10});
  tapOn(dog), tapOn(dog);
  advance(0.7);
  EXPECT_EQ(sentCount<CP_Attack>(), 1);
}

TEST_F(Control, AFallenGateTellsNobodyThatOthersAreOnSafeGround) {
  laySafeGround();
  constexpr int blessing = 1201;  // its carrier mayn't go there
  FieldObjectManage::myPC->dicApplyBuff[blessing] = {};
  monster(50, 1001, {12, 10});
  const std::string before = lastToast();
  FieldObjectManage::RefreshOccupiedBlocks();
  EXPECT_EQ(lastToast(), before);
  EXPECT_FALSE(FieldObjectManage::_OccupiedManage.isOccupied({12, 10})) << "the ground is shut to him anyway";
}

TEST_F(Control, WhoHasTappedAnAllyInPlaceOfHisFoeTapsAgainAtOnce) {
  NPC& ally = monster(50, 1001, {12, 10});
  ally.isOurSide = true;
  tapOn(ally);
  ASSERT_TRUE(PlayerControl::targetclickable == &ally);
  const Vec3 at = Camera::main()->toScreen(ally.centerPos->position());
  EXPECT_FALSE(Taps::isUnseen({at.x, at.y}));
}

TEST_F(Control, AHuntLeavesWhomHeLastSpokeTo) {
  tapOn(monster(50, 2, {11, 10}));
  ASSERT_TRUE(PlayerControl::targetclickable);
  monster(51, 1001, {15, 10});
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 200 && sentCount<CP_Attack>() == 0; ++i) follow(0.02);
  EXPECT_EQ(sent<CP_Attack>().dwFieldUnique, FieldId(51));
}

TEST_F(Control, AHuntGoesOnAfterHeHasChosenAPartner) {
  AutoPlay::StartAutoPlay();
  const PC& partner = player(60, "갑순이", {12, 10});
  tapOn(partner), tapOn(partner);  // by habit: the second one would strike
  follow(1);
  EXPECT_TRUE(PlayerControl::targetclickable == &partner) << "he can still heal him";
  monster(50, 1001, {15, 10});
  for (int i = 0; i < 300 && sentCount<CP_Attack>() == 0; ++i) follow(0.02);
  EXPECT_EQ(sent<CP_Attack>().dwFieldUnique, FieldId(50));
}

TEST_F(Control, WhoStrikesAPartnerHearsWhyNotThoughASkillWouldTakeTheBlowsPlace) {
  GameMain::holdSkill[1] = {.iSkillIndex = 1, .iSkillLevel = 1};
  GameMain::quickSlotItem[20] = {.iType = 2, .iIndex = 1, .iAutoUse = 1};
  GameMain::bPkMode = true;
  me().currentMP = 500;
  const PC& partner = player(60, "갑순이", {11, 10});
  GameMain::dicPartyMember[1] = {.uFieldUnique = 60};
  tapOn(partner), tapOn(partner);
  for (int i = 0; i < 8; ++i) AutoManager::QuickSlotAuto(), follow(0.25);
  EXPECT_EQ(lastToast(), tr("SYSTEM.CANT.ATTACK.PARTY"));
  EXPECT_EQ(sentCount<CP_Skill>(), 0);
  EXPECT_FALSE(PlayerControl::acts);
}

TEST_F(Control, WhoStrikesSomebodyOnSafeGroundHearsWhyNotAndHuntsOnWithoutHim) {
  laySafeGround();
  enter({14, 10});
  GameMain::bPkMode = true;
  const PC& thief = player(60, "갑돌이", {12, 10});
  FieldObjectManage::SetAttackerList(60);
  tapOn(thief), tapOn(thief);
  follow(2);
  EXPECT_EQ(lastToast(), tr("SYSTEM.PK.SAFETILE"));
  EXPECT_EQ(sentCount<CP_Attack>(), 0);
  EXPECT_FALSE(AutoPlay::AppointNextTarget(nullptr, false));
}

TEST_F(Control, AHuntGoesOnWhenAGuildMateStrikesHim) {
  joinGuild(3, "새벽문");
  player(60, "갑돌이", {11, 10}).setGuild({.munpaUnique = 3});
  monster(50, 1001, {10, 11});
  FieldObjectManage::SetAttackerList(60);
  GameMain::bPkMode = true;
  GameMain::holdSkill[1].iSkillLevel = 1;
  GameMain::i32_ToBeUsedAtkSID = 1;  // no skill hurts one's own guild
  AutoPlay::StartAutoPlay();
  follow(1);
  EXPECT_EQ(sent<CP_Skill>().dwFieldUnique, FieldId(50));
}

TEST_F(Control, AHuntWaitsQuietlyWhileTheLineIsClosed) {
  monster(50, 1001, {15, 10});
  AutoPlay::StartAutoPlay();
  follow(0.5);
  net::tapSending({});
  NetworkMain::on_disconnected();
  advance(400);
  EXPECT_FALSE(Log::has("took Too Long"));
  EXPECT_TRUE(PlayerControl::targetclickable);

  enter({10, 10});  // where he arrives, it ends
  EXPECT_FALSE(AutoPlay::autoPlaytoggle);
}

TEST_F(Control, WhereNothingIsHeWalksAboutInHisArea) {
  GameMain::uSettings[0] = 1 << 1;
  const int area = AutoPlay::area();
  PlayerControl::vecSavePos = Cell{10, 10};
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 5; ++i) {
    follow(3);
    EXPECT_LE(std::abs(me().finaltilexy.x - 10), area);
    EXPECT_LE(std::abs(me().finaltilexy.y - 10), area);
  }
  EXPECT_GT(sentCount<CP_Move>(), 5);
}

TEST_F(Control, WhatLiesThereIsPickedUp) {
  receive(SP_FieldItem_Appear{._position = NetworkMain::CombineXY(13, 10), .itemIndex = 301, .uFieldUnique = 70});
  Clickable& item = *FieldObjectManage::find(70);
  tapOn(item);
  tapOn(item);
  follow(2);
  EXPECT_EQ(sent<CP_FieldItem_Pickup>().uFieldUnique, FieldId(70));
  tapOn(item);
  follow(5);
  EXPECT_EQ(sentCount<CP_FieldItem_Pickup>(), 1) << "the answer is late";
  receive(SP_FieldItem_Pickup{.iResult = 67, .uFieldUnique = 70});
  tapOn(item);
  tapOn(item);
  follow(2);
  EXPECT_EQ(sentCount<CP_FieldItem_Pickup>(), 2) << "refused, he may try again";
  receive(SP_FieldItem_DisAppear{.uFieldUnique = 70});
  EXPECT_FALSE(PlayerControl::targetclickable);
  EXPECT_TRUE(Scenes::findComponent<AfterImage>()) << "it fades";
  advance(0.6);
  EXPECT_FALSE(Scenes::findComponent<AfterImage>());
}

TEST_F(Control, AHuntGoesOnWithoutADropThatTheServerRefuses) {
  monster(50, 1001, {15, 10});
  receive(SP_FieldItem_Appear{._position = NetworkMain::CombineXY(11, 10), .itemIndex = 301, .uFieldUnique = 70});
  GameMain::inventoryLimitWeight = 1000;
  AutoPlay::pickUpItem = true;
  GameMain::uSettings[3] = 0x3F20;  // first of all, and whatever lies there
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 100 && sentCount<CP_FieldItem_Pickup>() == 0; ++i) follow(0.02);
  receive(SP_FieldItem_Pickup{.iResult = 67, .uFieldUnique = 70});
  for (int i = 0; i < 200 && sentCount<CP_Attack>() == 0; ++i) follow(0.02);
  EXPECT_EQ(sent<CP_Attack>().dwFieldUnique, FieldId(50));
  EXPECT_EQ(sentCount<CP_FieldItem_Pickup>(), 1);
}

TEST_F(Control, AHuntTurnsFromWhomHeMayNotStrike) {
  monster(50, 1001, {12, 10});
  monster(51, 1001, {15, 10});
  AutoPlay::StartAutoPlay();
  for (int i = 0; i < 250; ++i) {
    follow(1);
    if (sentCount<CP_Attack>() != 0 && sent<CP_Attack>().dwFieldUnique == FieldId(51)) return;
    receive(SP_Attack{.dwFieldUnique = mine, .dwFieldUnique_Target = 50, ._result = 1});
  }
  ADD_FAILURE() << sentCount<CP_Attack>() << " blows at the same one";
}

TEST_F(Control, WhoGathersStopsWhenHeWalksOrDressesAnew) {
  PlayerControl::LifeActionStart(24);
  EXPECT_EQ(sent<CP_LIFE_ACTION>()._i32Type, 5);
  EXPECT_TRUE(me().bLifeAction);
  serverMoves(mine, {11, 10});
  EXPECT_FALSE(me().bLifeAction);
  PlayerControl::LifeActionStart(24);
  receive(SP_Equip_Set{.iSetNum = 1});
  EXPECT_FALSE(me().bLifeAction) << "with other things on";
}

TEST_F(Control, TheSearchListsTheEightNearestOfWhatIsTicked) {
  GameMain::uSettings[1] = 1u << 13 | 0xF << 14 | 3u << 18;  // all normal monsters, however far
  for (int i = 0; i < 12; ++i) monster(FieldId(61 - i), 1001, {12 + i, 12});
  player(70, "아무개", {10, 11});
  Npc_Reserch::ClickReserch(false);
  ASSERT_EQ(FieldObjectManage::list_Research.size(), 8u);
  EXPECT_EQ(FieldObjectManage::list_Research[0]->unique, FieldId(61));
  EXPECT_EQ(FieldObjectManage::list_Research[7]->unique, FieldId(54));

  _TextData_SpecialSkill& petrifies = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill[900];
  petrifies._eSpecialSkill_Effect = e_StateModifiers::Stone;
  receive(SP_DEBUFF{.i32Debuff = 900, .uFieldUnique = 61, .uRemainTime = 5000});
  EXPECT_EQ(FieldObjectManage::list_Research[0]->unique, FieldId(60)) << "nobody can choose a stone";
  EXPECT_FALSE(FieldObjectManage::as<NPC>(61)->plate->Text_Order.shown());

  GameMain::uSettings[1] = 0;
  Npc_Reserch::ClickReserch(false);  // too soon
  EXPECT_EQ(FieldObjectManage::list_Research.size(), 7u);
  advance(3.1);
  Npc_Reserch::ClickReserch(false);
  EXPECT_TRUE(FieldObjectManage::list_Research.empty());
}
}  // namespace
