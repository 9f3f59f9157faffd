#include "support/Field.h"

#include "engine/draw/Input.h"
#include "engine/world/Camera.h"
#include "sandbox/content/SampleContent.h"
#include "sandbox/web/SamplePackages.h"
#include "startup/DataHolder.h"
#include "core/PlayerState.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"

namespace {
uint32_t packed(Cell tile) { return NetworkMain::CombineXY(tile.x, tile.y); }

// Made once: a package takes longer than a test.
const Package& package(const char* name) {
  static auto all = SamplePackages::all();
  static std::map<std::string, Package> opened;
  Package& one = opened[name];
  if (!one) one = ContentPackage::open(ContentPackage::pack(all[name]));
  return one;
}
}  // namespace

Field::Field() {
  Layers::define({"Default", "Terrain", "PC", "NPC", "FieldItem"});
  SampleContent::load();
  DataHolder& packages = DataHolder::Instance();
  packages.AssetBundle_PCParts = package("pc_info");
  packages.AssetBundle_NPCInfo = package("npc_info");
  packages.AssetBundle_PetInfo = package("pet_info");
  packages.AssetBundle_SkillInfo = package("skill_info");
  packages.AssetBundle_MapInfo = package("map_info");
  GameMain::MyMapIndex = 1002;
  MapPlan meadow;
  meadow.size = 64;
  meadow.surfaces.resize(64 * 64);
  SceneObject::create("map").add<MapObject>().lay(std::make_shared<MapPlan>(meadow));
  SceneObject::create("ground").add<Ground>().object().layer = Layers::number("Terrain");
  SceneObject::create("camera").add<Camera>().orthographic = false;

  info.dwFieldUnique = mine;
  info.level = 10;
  info.InvenCnt = 40;
  info.balanceInfo._i64PartsArray = {1000, 500};
  info.balanceInfo._i32PartsArray[12] = 100;  // attack speed
  info.balanceInfo._i32PartsArray[52] = 5000;
  info._PC_Info.name = "홍길동";
  info._PC_Info.dwDetail = 1u << 5 | 2u << 25;  // a swordsman of good name
  info._PC_Info.dwDetail2 = 1;
  info._PC_Info._Character_Info = {1000, 500};
  receive(info);
  enter({10, 10});
}
Field::~Field() {
  delete DataHolder::instance;
  DataHolder::instance = nullptr;
}

PC& Field::me() const { return *FieldObjectManage::myPC; }
void Field::setLevel(int level) { me().Level = level; }
void Field::setHp(int64_t points, int64_t shield) { me().currentHP = points, me().currentShield = shield; }
void Field::joinGuild(uint32_t unique, const char* name, int rank) {
  me().setGuild({.munpaUnique = unique, .munpaName = name, .iclass = rank});
}

void Field::enter(Cell tile) {
  NetworkMain::currentOrder = ProcessOrder::regen;
  receive(SP_MyAppear{._mapIndex = GameMain::MyMapIndex, ._position = packed(tile)});
  forgetSent();
}
NPC& Field::monster(FieldId unique, int index, Cell tile) {
  receive(SP_NPCAppear{
      .dwFieldUnique = unique, ._NpcIndex = index, ._position = packed(tile), ._uHPPer = 100, ._AttackSpeed = 100});
  return *FieldObjectManage::as<NPC>(unique);
}
PC& Field::player(FieldId unique, const char* name, Cell tile) {
  SP_Appear who{.dwFieldUnique = unique, ._position = packed(tile), ._detail3 = 100, ._AttakSpeed = 100};
  who._PC_Info = info._PC_Info;
  who._PC_Info.name = name;
  receive(who);
  return *FieldObjectManage::as<PC>(unique);
}

void Field::tapOn(const Clickable& one) {
  Camera& camera = *Camera::main();
  const auto* who = dynamic_cast<const Character*>(&one);
  const Vec3 at = camera.toScreen(who ? who->centerPos->position() : one.object().position() + Vec3{0, 0.3f, 0});
  PlayerControl::tapped({at.x, at.y});
}
void Field::tapOn(Cell tile) {
  const Vec3 at = Camera::main()->toScreen(GameMain::CelltoWorld(tile));
  PlayerControl::tapped({at.x, at.y});
}
void Field::serverMoves(FieldId unique, Cell tile) {
  receive(SP_Move{.dwFieldUnique = unique, ._poition = packed(tile), ._TargetPoition = packed(tile)});
}
