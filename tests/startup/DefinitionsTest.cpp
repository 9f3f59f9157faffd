#include <gmock/gmock.h>

#include "core/PlayerState.h"
#include "core/Switches.h"
#include "core/TableHooks.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/combat/TextData_AttackInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "sandbox/content/SampleContent.h"
#include "sandbox/web/SamplePackages.h"
#include "startup/DataHolder.h"
#include "startup/definitions/CharacterManage.h"
#include "startup/definitions/MapManage.h"
#include "startup/definitions/SkillHooks.h"
#include "startup/definitions/SkillManage.h"
#include "support/Client.h"
#include "support/ScriptedServices.h"

namespace {
Package packed(std::vector<Asset> assets) { return ContentPackage::open(ContentPackage::pack(assets)); }

struct Definitions : Client {
  Definitions() { SampleContent::load(); }
  ~Definitions() override {
    delete DataHolder::instance;
    DataHolder::instance = nullptr;
  }
  DataHolder& packages = DataHolder::Instance();
};

TEST_F(Definitions, EveryTableFindsTheDefinitionsItNames) {
  auto all = SamplePackages::all();
  packages.AssetBundle_PCParts = packed(all["pc_info"]);
  packages.AssetBundle_NPCInfo = packed(all["npc_info"]);
  packages.AssetBundle_PetInfo = packed(all["pet_info"]);
  packages.AssetBundle_SkillInfo = packed(all["skill_info"]);
  packages.AssetBundle_MapInfo = packed(all["map_info"]);
  packages.AssetBundle_BuffInfo = packed(all["buff_info"]);
  EXPECT_TRUE(GameMain::pcManage.GetPcInfo("PC_0001", PCSex::Man, Whose::Mine));
  EXPECT_EQ(GameMain::npcManage.GetNpcInfo(1005)->height, 3.45f);
  EXPECT_FALSE(GameMain::npcManage.GetNpcInfo(99));
  EXPECT_TRUE(GameMain::petManage.GetPetInfo(1, Whose::Mine)->IsFlying);
  SceneObject::create("Manager").add<SkillManage>();
  EXPECT_EQ(field::GetSkillInfo(2, 1)->shot, "Eff_Shot_Skill_0002");
  EXPECT_EQ(GameMain::_DataInfoManage.GetBuffInfo("Buff_0004")->levels[0]._TargeteffectData.ShotEff_Obj,
            "Eff_Buff_0004")
      << "each wound of poison shows it";
  EXPECT_EQ(GameMain::_DataInfoManage.GetBuffInfo("Buff_0002")->levels[0]._TargeteffectData.ShotEff_LifeTime, 0)
      << "a shield is seen as long as it lasts";
  EXPECT_EQ(field::GetMapInfo(1003)->WorldMapName, "도깨비 동굴");
  EXPECT_EQ(GameMain::mapManage.GetMapGroupNumber(10, 10, 1002), 0);
  EXPECT_EQ(GameMain::mapManage.GetMapGroupNumber(-1, 10, 1002), -1);
  EXPECT_EQ(GameMain::mapManage.GetMapGroupNumber(1, 1, 77), -1);
}

TEST_F(Definitions, WhatTablesNameCanBeHeard) {
  const Package sounds = packed(SamplePackages::sounds());
  const auto heard = [&](const std::string& name) { EXPECT_TRUE(sounds->find(name, "sound")) << name; };
  for (const auto& [kind, row] : TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo)
    for (const std::string& name : {row._strAttack_SoundName, row._strAttack_CriSoundName, row._strAttack_HitSoundName})
      heard(name);
  const auto& body = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.at(1);
  for (const std::string& name : {body.strSkillSound, body.strDieSound, body.strFlySound, body.strRunSound})
    heard(name);
  for (const char* name : {"BGM_Town", "BGM_Field", "BGM_Cave"}) heard(name);
}

TEST_F(Definitions, ACastlesPotionsWorkOnlyThere) {
  packages.AssetBundle_MapInfo = packed({{"MapInfo_0007", "record", R"({"type":"MapInfo","MapType":3})"},
                                         {"MapInfo_0008", "record", R"({"type":"MapInfo"})"}});
  auto& items = TextDataHolder::GetTextData_ItemInfo();
  items.m_dicTextData_ItemInfo_New[99999].iSpecialIndex = 1;
  GameMain::MyMapIndex = 7;
  EXPECT_TRUE(items.IsCanCastlePotion(99999));
  GameMain::MyMapIndex = 8;
  EXPECT_FALSE(items.IsCanCastlePotion(99999));
}

TEST_F(Definitions, ASmallDeviceKeepsTheBodiesItSawLast) {
  std::vector<Asset> bodies;
  for (int i = 1; i <= 40; ++i) bodies.push_back({fmt::format("PC_{:04}", i), "record", R"({"type":"PCInfo"})"});
  packages.AssetBundle_PCParts = packed(bodies);
  auto* device = new ScriptedDevice;
  device->its.memory = 3999;
  Services::use<Device>(std::unique_ptr<Device>(device));
  const auto see = [](int i) {
    Clock::beginFrame(1);
    return GameMain::pcManage.GetPcInfo(fmt::format("PC_{:04}", i), PCSex::Woman, Whose::Others);
  };
  const auto first = see(1);
  for (int i = 2; i <= 15; ++i) see(i);
  EXPECT_EQ(see(1), first);
  see(16);
  EXPECT_EQ(GameMain::pcManage.size(), 15);
  GameMain::pcManage.liveFieldPcCheck();
  EXPECT_THAT(GameMain::pcManage.pcAnimList, testing::Not(testing::Contains("PC_0002")));
  EXPECT_EQ(see(1), first);

  GameMain::PcInfoLimitedCnt_Total = 0;  // not even one more: others get the standard body
  EXPECT_EQ(see(20), see(2));
  EXPECT_NE(GameMain::pcManage.GetPcInfo("PC_0020", PCSex::Woman, Whose::Mine), see(2));
  Services::use<Device>(nullptr);
}

TEST(Records, ACurveIsAListOfKeysAndKeepsItsDefaultWithoutAny) {
  Curve rise = Curve::linear(0, 0, 1, 1), given = rise, none = rise;
  RecordReader reader(Json::parse(R"({"Rise": [[0, 0, 0, 0], ["2", "4.5"], "x", [3]], "None": "damaged"})"));
  reader("Rise", given);
  reader("None", none);
  reader("Missing", rise);
  EXPECT_EQ(given.length(), 2);
  EXPECT_FLOAT_EQ(given.at(1), 2.25f);  // slow at both ends
  EXPECT_FLOAT_EQ(none.at(0.5f), 0.5f);
  EXPECT_FLOAT_EQ(rise.at(0.25f), 0.25f);
}

TEST(MapInfo, AGroupOfOneInnerMap) {
  MapInfo map;
  map.InnerMapInfo.resize(1);
  map.InnerMapInfo[0].i_Group = 0;
  EXPECT_EQ(map.innerMapNumber(300, 10), 4);
  EXPECT_EQ(map.innerMapNumber(10, 300), 1);
  using Corners = std::array<Vec3, 4>;
  const auto& group = map.Dic_CoordinateData()->at(0);
  EXPECT_EQ(group.QuellixRect_MaxCoordinate, (Corners{Vec3{0, 0}, Vec3{-192, 96}, Vec3{0, 192}, Vec3{192, 96}}));
  EXPECT_EQ(group.MaxCoordinate_Group, (Corners{Vec3{0, 0}, Vec3{0, 256}, Vec3{256, 256}, Vec3{256, 0}}));
  EXPECT_NEAR(group.MiniMapBaseScale, 2048.0f / 384, 1e-3f);
  EXPECT_EQ(group._Vec2IntPerTilePixelSize_MiniMap, (CellXY{8, 4}));
  EXPECT_EQ(group._Vec2IntPerTilePixelSize_WorldMap_Squere, (CellXY{6, 6}));
  EXPECT_EQ(group._Vec2IntMax_TileRange, (CellXY{256, 256}));
  using Type = MapInfo::enum_MapRectType;
  EXPECT_EQ(MapInfo::GetCoordinate(Type::Quellix_Coordinate, Vec3{2, 0}), (Vec3{1.5f, 0.75f}));
  EXPECT_EQ(MapInfo::GetCoordinate(Type::Tile_Coordinate, Vec3{1.5f, 0.75f}), (Vec3{2, 0}));
}

// --- skills: who stands where, and what shows when

std::map<FieldId, skillfx::Figure> figures;
std::vector<std::string> shown;
double began = 0;
void note(const std::string& what) { shown.push_back(fmt::format("{:.1f} {}", Clock::gameTime() - began, what)); }

TEST_F(Definitions, AShotIsSeenLeavingFlyingAndArriving) {
  const Attach seen(skillfx::figure, [](FieldId unique) -> std::optional<skillfx::Figure> {
    return figures.count(unique) ? std::optional(figures[unique]) : std::nullopt;
  });
  const Attach made(skillfx::create, [](const std::string& name, Vec3, Vec3, FieldId, float) {
    note(name);
    return &SceneObject::create(name);
  });
  const Attach shaken(skillfx::shakeCamera, [](float) { note("shake"); });
  figures = {{1, {.isPlayer = true, .isMine = true}}, {2, {.center = {8, 0, 0}}}};
  shown.clear();

  auto bow = std::make_shared<SkillInfo>();
  bow->_CastingEff_Type = SKILL_EFFECT_TYPE2::USE_ATTACH;
  bow->_ShotEff_Type = bow->_TargetEff_Type = SKILL_EFFECT_TYPE2::USE_WORLD;
  bow->_ProjectileEff_Type = SKILL_EFFECT_TYPE1::USE;
  for (int i = 0; i < 3; ++i) {
    const std::string level = std::to_string(i + 1);
    bow->levels[size_t(i)] = {.Casting = {.Obj = "draw" + level},
                              .Projectile = {.Obj = "arrow" + level},
                              .Shot = {.Obj = "hit" + level},
                              .Target = {.Obj = "wound" + level, .DelayTime = 0.2f},
                              ._CameraShake = SKILL_SHAKE::TARGET,
                              ._ShakeDelay = 0.1f};
  }
  SkillManage& skills = SceneObject::create("Manager").add<SkillManage>();
  frame();
  began = Clock::gameTime();
  skills.SkillEff(bow, 10, 9, 0, 1, 2, 0.4f, 1, 8);
  advance(0.9);
  EXPECT_NEAR(Scenes::find("arrow2")->position().x, 4, 0.3f);
  advance(1);
  EXPECT_EQ(shown, (std::vector<std::string>{"0.4 arrow2", "0.4 draw2", "1.4 hit2"}));

  shown.clear();
  began = Clock::gameTime();
  skills.SkillEff(bow, 9, 10, 1, 1, 2, 0.4f, 0, 0);
  advance(1);
  EXPECT_EQ(shown, (std::vector<std::string>{"0.4 draw1", "0.6 wound1", "0.7 shake"}));

  shown.clear();
  skills.SkillEff(bow, 9, 10, 1, 1, 2, 0.4f, 0, 0);
  figures.erase(2);  // gone before it is hit
  advance(0.65);
  EXPECT_EQ(shown.size(), 1u);
}
}  // namespace
