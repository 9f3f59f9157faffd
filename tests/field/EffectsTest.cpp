// What is seen and heard of blows, skills and what they leave.
#include <gmock/gmock.h>

#include "core/FieldHooks.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "engine/media/Sound.h"
#include "net/packets/Beasts.h"
#include "net/packets/Field.h"
#include "net/packets/Settings.h"
#include "startup/definitions/SkillManage.h"
#include "support/Field.h"
#include "support/Sounds.h"
#include "ui/framework/Hooks.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/combat/Shots.h"
#include "world/effects/Effects.h"
#include "world/effects/EffectsOnField.h"
#include "world/effects/SimpleShaker.h"
#include "world/effects/Strokes.h"
#include "world/map/BasicCameraFollow.h"
#include "world/map/MapObject.h"
#include "world/sound/SoundComponents.h"
#include "world/sound/SoundService.h"

namespace {
bool seen(const char* effect) {
  const Ref<SceneObject> one = Scenes::find(effect);
  return one && one->activeInScene();
}

TEST_F(Field, ABlowIsSeenWhenItLands) {
  NPC& dog = monster(50, 1001, {12, 10});
  frames(2);
  const Vec3 rest = dog._ModelSocket->object().localPosition();
  Sounds::forgetPlayed();
  dog.shaker->ShakeMe({.wait = 0.3f, .hitSound = "Sound_Hit", .damage = 0x80000064, .attacker = mine});
  advance(0.2);
  EXPECT_TRUE(Sounds::played().empty());
  EXPECT_EQ(dog._ModelSocket->object().localPosition(), rest);
  advance(0.2);
  EXPECT_THAT(Sounds::played(), testing::Contains("Sound_Hit"));
  EXPECT_NE(dog._ModelSocket->object().localPosition(), rest);
  dog.shaker->StopAllAct();
  EXPECT_EQ(dog._ModelSocket->object().localPosition(), rest);
}

TEST_F(Field, WhoeverSilencesOthersHearsTheirDeedsNoMoreButHisOwn) {
  NPC &dog = monster(50, 1001, {12, 10}), &second = monster(51, 1001, {12, 9});
  const std::string howl = dog.row()->strNPC_DieSound;
  Sounds::addPackage(soundPackage({{"HIT_1", 5}, {howl, 5}}));
  SP_Setting settings;
  settings.dwSettings[5] = 0x00C9C9C9;
  settings.dwSettings[7] = 0x0001C9C8;
  receive(settings);
  player(60, "임꺽정", {12, 11});
  SkillManage& skills = SceneObject::create("Manager").add<SkillManage>();
  constexpr int thrust = 1, lands = 1;
  skills.SkillEff(thrust, 1, 0, lands, 60, 50, 0, 0, 0);
  advance(0.5);
  EXPECT_TRUE(seen("Eff_Hit_Skill_0001"));
  EXPECT_EQ(loudness("HIT_1"), 0);
  skills.SkillEff(thrust, 1, 0, lands, mine, 50, 0, 0, 0);
  advance(0.5);
  EXPECT_GT(loudness("HIT_1"), 0);

  receive(SP_Die{.dwFieldUnique_kill = 60, .dwFieldUnique_die = dog.unique});
  advance(1);
  EXPECT_EQ(loudness(howl), 0);
  receive(SP_Die{.dwFieldUnique_kill = mine, .dwFieldUnique_die = second.unique});
  advance(1);
  EXPECT_GT(loudness(howl), 0);
  Sounds::forgetAll();
}

TEST_F(Field, WhomASkillHealsOrStunsShowsIt) {
  monster(50, 1001, {12, 10});
  SkillManage& skills = SceneObject::create("Manager").add<SkillManage>();
  constexpr int needle = 5;
  for (const int phase : {0, 1}) skills.SkillEff(needle, 1, 0, phase, mine, mine, 0, 0, 0);
  advance(0.5);
  EXPECT_TRUE(seen("Eff_Skill_0005"));
  receive(SP_DEBUFF{.i32Debuff = 1, .uFieldUnique = 50, .uRemainTime = 2000});
  advance(1.8);
  EXPECT_TRUE(seen("Eff_State_1")) << "for as long as it lasts";
  advance(0.5);
  field::CheckRemeveApplyBuff();
  EXPECT_FALSE(seen("Eff_State_1"));
}

TEST_F(Field, ASkillsLevelMakesItsEffectGreaterAndNoOther) {
  const auto width = [](const char* name) {
    return GameMain::OutPoolEffect(nullptr, name, {})->get<Strokes>()->strokes[0].to;
  };
  EXPECT_GT(width("Eff_Hit_Skill_0001_Level3"), width("Eff_Hit_Skill_0001"));
  EXPECT_EQ(width("UI_EFF_LevelUp"), width("UI_EFF_Other")) << "it would cover the whole screen";
}

TEST_F(Field, AnEffectThatComesTooLateFindsNobody) {
  monster(50, 1001, {12, 10});
  const EffectData burns{
      .ShotEff_Obj = "Eff_Burning", .bShotEff_Attach = true, .ShotEfff_DelayTime = 0.5f, .ShotEff_LifeTime = 1};
  GameMain::MakeEffect(burns, mine, 50);
  advance(0.6);
  EXPECT_TRUE(seen("Eff_Burning"));
  advance(1.1);
  EXPECT_FALSE(seen("Eff_Burning"));
  GameMain::MakeEffect(burns, mine, 50);
  FieldObjectManage::RemoveFieldObject(50);
  advance(0.6);
  EXPECT_FALSE(seen("Eff_Burning"));
}

TEST_F(Field, WhoLeavesTakesNobodyElsesEffectAlong) {
  NPC &dog = monster(50, 1001, {12, 10}), &other = monster(51, 1001, {12, 12});
  dog.show("Eff_Burning")->giveBack();
  other.show("Eff_Burning");  // the same one
  FieldObjectManage::RemoveFieldObject(50);
  EXPECT_TRUE(seen("Eff_Burning"));
}

TEST_F(Field, AShotFliesAllTheWay) {
  NPC& dog = monster(50, 1001, {18, 10});
  GameMain::Shot(me(), dog, 0, 0.19f, "Eff_Fly_Anything");
  advance(0.3);
  EXPECT_LT(distance(Scenes::find("Eff_Fly_Anything")->position(), dog.centerPos->position()), 0.01f);
}

TEST_F(Field, WhoComesBackBeforeHeHasFadedChangesNoBody) {
  player(60, "갑순이", {12, 10});
  receive(SP_DisAppear{.dwFieldUnique = 60, ._detail = 0x10});
  player(60, "갑순이", {12, 10});
  EXPECT_FALSE(seen("EFF_Form_Change_Cancle"));
}

TEST_F(Field, ThePlayerSeesHisOwnComing) {
  static bool loads;
  loads = true;
  const Attach loadingScreen(view::loadingScreenShown, [] { return loads; });
  advance(2);
  enter({20, 20});
  advance(0.5);
  EXPECT_FALSE(seen("EFF_Warp_In"));
  loads = false;
  advance(0.1);
  EXPECT_TRUE(seen("EFF_Warp_In"));
}

TEST_F(Field, HoovesStirUpDustOnTheGround) {
  player(60, "갑순이", {12, 10}).SetHorse(1, 1, 1, 0);
  advance(3);
  serverMoves(60, {13, 10});
  ASSERT_TRUE(seen("EFF_Horse_Move_Dust"));
  EXPECT_EQ(Scenes::find("EFF_Horse_Move_Dust")->position().y, 0);
}

TEST_F(Field, WhoHidesHisTransformationSeesNothingOfIt) {
  const SP_SinSu_Appear tiger{.dwOwnerFieldunique = mine, .iSinSuID = 1, .iType = 2};
  Setting::HidesOwnTransform.set(1);
  receive(tiger);
  EXPECT_FALSE(seen("EFF_Form_Change_Cancle"));
  Setting::HidesOwnTransform.set(0);
  receive(tiger);
  EXPECT_TRUE(seen("EFF_Form_Change"));
}

TEST_F(Field, WhoIsPushedWhileHeStrikesTakesHisOtherBodyAllTheSame) {
  PC& other = player(60, "갑순이", {12, 10});
  other.Attack({.tile = {10, 10}});
  receive(SP_SinSu_Appear{.dwOwnerFieldunique = 60, .iSinSuID = 1, .iType = 2});
  EXPECT_FALSE(seen("EFF_Form_Change"));
  receive(SP_Move{.dwFieldUnique = 60, ._poition = NetworkMain::CombineXY(15, 10), ._i32Type = 1});
  EXPECT_TRUE(seen("EFF_Form_Change"));
}

TEST_F(Field, WhatLiesOverTheMapIsThereNearThePlayer) {
  MapObject& map = *MapObject::now();
  GameMain::MyPosition = NetworkMain::CombineXY(12, 10);
  const Ref<PC> he = std::exchange(FieldObjectManage::myPC, nullptr);  // his first map stands before he has come
  map.lay(MapPlan::read(R"({"effects": [["GodRay_01", 12, 10], ["GodRay_01", 60, 10]]})"));
  EXPECT_TRUE(map.effects[0] && !map.effects[1]);
  FieldObjectManage::myPC = he;
  enter({55, 10});
  frames(2);
  EXPECT_TRUE(!map.effects[0] && map.effects[1]);
}

TEST_F(Field, WhoComesIntoACaveBringsHisLight) {
  GameMain::MyMapIndex = 1003;
  GameMain::MyPosition = NetworkMain::CombineXY(20, 20);
  me().object().hide();
  GameMain::followWithCamera(nullptr);  // the map stands before he has come
  frames(2);
  enter({20, 20});
  frames(2);
  const Ref<SceneObject> light = MapObject::now()->object().child("My light");
  EXPECT_TRUE(light && light->activeInScene());
}

TEST_F(Field, WhatADashLeavesFadesUntilNothingIsSeen) {
  Model& left = *me()._ModelSocket->_Model;
  left.afterimage = {0.6f, 0.8f, 1, 0};
  EXPECT_EQ(left.seen().tint.a, 0);
}

TEST_F(Field, APartOfTheMapHasMusicOfItsOwn) {
  Sounds::addPackage(soundPackage({{"town", 9}, {"pavilion", 9}}));
  GameMain::BGMProcess("town", true);
  SceneObject& pavilion = SceneObject::create("Pavilion");
  pavilion.setPosition(me().object().position());
  SoundTrigger& zone = pavilion.add<SoundTrigger>();
  zone._str_BGMName = "town", zone._str_PlayClipName = "pavilion";
  frames(2);
  EXPECT_GT(loudness("pavilion"), 0) << "at once";
  pavilion.setPosition({90, 0, 90});
  frames(2);
  EXPECT_EQ(loudness("pavilion") + loudness("town"), 0);
  advance(1.5);
  EXPECT_GT(loudness("town"), 0) << "it comes softly";
}

TEST_F(Field, FogGoesAlongWithThePlayerAndEnds) {
  GameMain::Set_WeatherEff("EFF_Map_Weather_Fog", enum_Weather::Fog, *FieldObjectManage::me<Character>());
  GameMain::Set_WeatherEff("EFF_Map_Weather_Fog", enum_Weather::Fog, *FieldObjectManage::me<Character>());
  FieldObjectManage::me()->object().setPosition({20, 0, 20});
  const auto fog = [this] { return FieldObjectManage::me()->object().descendant("EFF_Map_Weather_Fog"); };
  ASSERT_TRUE(fog());
  EXPECT_NEAR(distance(fog()->position(), {20, 0, 20}), 0, 0.1f);
  GameMain::Set_WeatherEff("EFF_Map_Weather_Fog", enum_Weather::None, *FieldObjectManage::me<Character>());
  advance(4);
  EXPECT_FALSE(fog());
}
}  // namespace
