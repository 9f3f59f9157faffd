#include "sandbox/web/SamplePackages.h"

#include "engine/Precompiled.h"
#include "engine/base/Lists.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/services/Json.h"
#include "sandbox/content/LoadingPictures.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/content/SampleRows.h"
#include "sandbox/content/SampleTutorials.h"

namespace {
// A column of a sample table by its heading, each value once.
std::vector<std::string> column(const std::string& table, const std::string& heading) {
  std::vector<std::string> values;
  for (const SampleRow& row : sampleRows(table))
    if (const std::string value = row.text(heading); !value.empty() && value != "0" && !holds(values, value))
      values.push_back(value);
  return values;
}

int numberIn(const std::string& name) {  // "PC_0007": 7
  const size_t digit = name.find_first_of("0123456789");
  return digit == std::string::npos ? 0 : std::atoi(name.c_str() + digit);
}

Json pointsOf(float height) {
  return Json()
      .set("topPos", Json::list({0.0, height, 0.0}))
      .set("centerPos", Json::list({0.0, height / 2, 0.0}))
      .set("botPos", Json::list({0.0, 0.0, 0.0}));
}
Asset record(const std::string& name, const char* type, Json fields) {
  return {name, "record", fields.set("type", type).set("Index", numberIn(name)).write()};
}

std::vector<Asset> bodies() {
  std::vector<Asset> all;
  constexpr int tall = 204;  // who has turned into a beast or a goblins' chief
  for (const std::string& name : column("Vovadu_PCInfo", "info"))
    all.push_back(record(name, "PCInfo", pointsOf(numberIn(name) == tall ? 2.4f : 2)));
  return all;
}
// Who isn't as tall as a person.
const std::map<int, float> heights{
    {9, 1.1f},     {32, 1.8f},   {1001, 1.35f}, {1002, 1.5f},  {1005, 3.45f}, {1006, 0.5f}, {1007, 1.5f},
    {1008, 2.05f}, {1009, 1.3f}, {1010, 2.4f},  {1011, 1.35f}, {1012, 2.2f},  {1013, 1.9f}, {1101, 0.5f},
    {991, 3.4f},   {992, 3.4f},  {993, 3.4f},   {1201, 3.8f},  {1202, 3.8f},  {1203, 3.8f}, {1204, 4.4f}};
const std::set<int> gates{991, 992, 993};  // three tiles wide
std::vector<Asset> monsters() {
  std::vector<Asset> all;
  for (const std::string& name : column("Vovadu_NPCInfo", "info")) {
    const auto own = heights.find(numberIn(name));
    const float height = own == heights.end() ? 1.7f : own->second;
    const double radius = std::max(0.5, height * 0.35);
    const int around = int(gates.count(numberIn(name)));  // tiles that it takes on each side, and is struck from
    all.push_back(record(name, "NPCInfo",
                         pointsOf(own == heights.end() ? 2 : height)  // above hair and hats
                             .set("center", Json::list({0.0, height / 2, 0.0}))
                             .set("height", height)
                             .set("respawnEffectSize", height / 1.7)
                             .set("dieEffectSize", height / 1.7)
                             .set("radius", radius)
                             .set("TileSize", around)
                             .set("BodySize", around)));
  }
  return all;
}
std::vector<Asset> beasts() {
  std::vector<Asset> all;
  const std::set<int> flying{1, 3, 8, 9};  // dragons, and a bird
  for (const std::string& name : column("Vovadu_SinSuInfo", "file"))
    all.push_back(record(
        name, "PetInfo",
        Json().set("IsFlying", flying.count(numberIn(name)) != 0).set("centerPos", Json::list({0.0, 0.6, 0.0}))));
  return all;
}

enum class Use { Strikes, Shoots, Blesses };
Asset skill(const std::string& name, Use use = Use::Strikes) {
  constexpr double lands = 0.4;  // into the motion: the blade strikes, the arrow leaves the string
  const int number = numberIn(name), job = number % 10;
  const bool blesses = use == Use::Blesses;
  const bool armed = job >= 1 && job <= 7;
  Json fields;
  fields.set("_SkillAnimation", number / 10 % 2);  // a job's skills come in turn
  fields.set("_Skill_Index", number).set("_CastingEff_Type", 2).set("_CastingEff_Pos", 0);
  fields.set("_ProjectileEff_Type", int(use == Use::Shoots));
  fields.set("_ShotEff_Type", blesses ? 2 : 1).set("_ShotEff_Pos", int(!blesses));
  fields.set("_TargetEff_Type", 1).set("_TargetEff_Pos", 1);
  for (const std::string level : {"", "_Level2", "_Level3"}) {  // the client draws what has grown larger
    const auto set = [&](const char* key, const Json& value) { fields.set(key + level, value); };
    set("_CastingEff_Obj", "Eff_Cast_" + name + level), set("_CastingEff_LifeTime", 1.0);
    set("_CastingSound_Clip", "Sound_Skill");
    if (blesses) {  // all at once: what comes to the target later stays only with a buff that keeps it
      set("_ShotEff_Obj", "Eff_" + name + level), set("_ShotEff_LifeTime", 1.2), set("_ShotSound_Clip", "Sound_Heal");
      continue;
    }
    set("_ProjectileEff_Obj", "Eff_Fly_" + name + level);
    if (use == Use::Shoots && armed) set("_ProjectileSound_Clip", fmt::format("ATT_{}", job));
    set("_ShotEff_Obj", "Eff_Shot_" + name + level), set("_ShotEff_LifeTime", 0.8);
    set("_TargetEff_Obj", "Eff_Hit_" + name + level), set("_TargetEff_LifeTime", 0.8);
    set("_TargetSound_Clip", fmt::format("HIT_{}", armed ? job : 7));
    set("_CameraShake", 3), set("_ShakeRange", 0.1);
    for (const char* part : {"_ProjectileEff_DelayTime", "_ShotEff_DelayTime", "_TargetEff_DelayTime"})
      set(part, lands);
  }
  return record(name, "SkillInfo", fields);
}
// Stunned, slowed, poisoned: it is seen about his body until it is over.
Asset state(const std::string& name) {
  constexpr int attached = 2, middle = 1;
  Json fields;
  fields.set("_Skill_Index", numberIn(name)).set("_ShotEff_Type", 1);
  fields.set("_TargetEff_Type", attached).set("_TargetEff_Pos", middle);
  fields.set("_TargetEff_Obj", "Eff_" + name).set("_TargetSound_Clip", "HIT_7");
  return record(name, "SpecialSkillInfo", fields);
}
std::vector<Asset> skills() {
  constexpr int enemies = 3;
  std::vector<Asset> all{skill("BaseAttack")};
  for (const SampleRow& row : sampleRows("Vovadu_SkillInfo"))
    if (row.number("level") == 1 && row.text("asset") != "0")
      all.push_back(skill(row.text("asset"), row.number("target") != enemies ? Use::Blesses
                                             : row.number("range") > 1       ? Use::Shoots
                                                                             : Use::Strikes));
  for (const std::string& name : column("Vovadu_SpecialSkillInfo", "asset")) all.push_back(state(name));
  return all;
}
std::vector<Asset> buffs() {
  constexpr int slowness = 26;
  std::map<std::string, double> harmful;  // and how long it shows: wounds do so again each time
  for (const SampleRow& row : sampleRows("Vovadu_BuffInfo"))
    if (row.number("harmful") != 0)
      harmful[row.text("asset")] = row.number("ability1") == slowness ? row.number("time") / 1000.0 : 1;
  const std::set<std::string> shields{"Buff_0002", "Buff_0006"};
  std::vector<Asset> all;
  for (const std::string& name : column("Vovadu_BuffInfo", "asset")) {
    const auto harms = harmful.find(name);
    Json looks;
    for (const std::string level : {"", "_Level2", "_Level3"}) {
      const auto set = [&](const char* key, const std::string& effect, int place, double lasts) {
        looks.set(key + level, Json()
                                   .set("ShotEff_Obj", effect + name + level)
                                   .set("ShotEff_Pos", place)
                                   .set("bShotEff_Attach", true)
                                   .set("ShotEff_LifeTime", lasts));
      };
      if (harms != harmful.end()) {
        set("_TargeteffectData", "Eff_", 1, harms->second);
      } else {
        set("_effectData", "Eff_", 0, 1.5);
        if (shields.contains(name)) set("_TargeteffectData", "Eff_Aura_", 0, 0);  // until it is over
        // Who casts a high one feels it; what wounds has shaken the picture with its blow.
        if (!level.empty()) looks.set("_IsShake" + level, true).set("_ShakeRange" + level, 0.05);
      }
    }
    all.push_back(record(name, "BuffInfo", looks));
  }
  return all;
}

std::string pictureOf(const SamplePlace& place, int part) {
  return fmt::format("Map_{:04}{}", groundOf(place.index), part == 0 ? "" : fmt::format("_{}", part));
}

std::vector<Asset> maps() {
  std::vector<Asset> all;
  for (const SamplePlace& place : samplePlaces()) {
    Json inners = Json::list({}), pictures, cuts = Json::list({});
    for (size_t i = 0; i < place.parts.size(); ++i) {
      Json inner;
      inner.set("MapName", place.parts[i])
          .set("AudioClipName", place.music)
          .set("PVP", place.pvp)
          .set("CharLight", int(groundOf(place.index) == 1003))          // it is dark in caves
          .set("Weather", int(groundOf(place.index) == 1002 && i == 1))  // fog lies in the valley
          .set("bVillage", place.village);
      inners.add(inner.set("i_Group", int(i)));
      const std::string picture = pictureOf(place, int(i));
      pictures.set(
          std::to_string(i),
          Json().set("WorldMap_Image_Name", picture).set("MiniMap_Image_Name", picture).set("CanZoomInOut", true));
      const int at = int(i);  // pictures would show four by four parts: cut to this one
      cuts.add(Json().set("LeftCut", 3 - at).set("RightCut", 3 + at).set("BottomCut", at).set("TopCut", 6 - at));
    }
    Json closed;  // the rest of the map's square
    closed.set("MiniMapUse", 2).set("_bCanWarp", false);
    for (size_t i = place.parts.size(); i < 16; ++i) inners.add(closed);
    Json map;
    map.set("WorldMapName", place.name)
        .set("MapType", place.type)
        .set("CameraSetting", int(isSeenFromAfar(place.index)))
        .set("MapSize", 128)
        .set("MainGroupNum", 0)
        .set("InnerMapInfo", inners)
        .set("MarginInfo", cuts);
    map.set("Dic_Group_MiniMapImage", pictures);
    all.push_back(record(fmt::format("MapInfo_{:04}", place.index), "MapInfo", map));
  }
  return all;
}
std::vector<Asset> mapObjects() {  // the ground and what stands on it
  std::vector<Asset> all;
  for (const SamplePlace& place : samplePlaces())
    all.push_back({fmt::format("Map_{:04}_Object", place.index), "template", planOf(place.index)});
  return all;
}

std::vector<Asset> templates() {
  const std::string form = Files::read(Folders::project() + "/assets/layouts/LoadingUISetting.json").value_or("{}");
  std::vector<Asset> all;
  for (const LoadingPicture& one : loadingPictures()) {
    std::string layout = form;
    const auto put = [&](std::string_view old, std::string_view fresh) {
      if (const size_t at = layout.find(old); at != std::string::npos) layout.replace(at, old.size(), fresh);
    };
    std::string tip = one.tip;
    tip.replace(tip.find('\n'), 1, "\\n");
    put("Ink_Night", one.name);
    put("강호로 가는 길", one.title);
    put("길이 멀수록 벗이 힘이 됩니다.\\n문파에 들면 함께 싸우고 함께 강해집니다.", tip);
    all.push_back({one.name, "template", layout});
  }
  return all;
}

// It looks at whoever is spoken to and comes closer; the field is drawn for where it stands, so there it stays.
std::vector<Asset> cameraActions() {
  const auto closer = [](int number, double time, int degrees) {
    return record(fmt::format("CameraActionInfo_{}", number), "CameraActionInfo",
                  Json()
                      .set("fZoom_Speed", time)
                      .set("fZoom_Move", degrees)
                      .set("fCamera_Speed", -1)
                      .set("iCamera_LookAt", 1)
                      .set("fBlur_Focusing", -1)
                      .set("fBlur_Amount", 3)
                      .set("fBlur_Radius", 0.6)
                      .set("fNPCTalk_Time", 0.9)
                      .set("bShadow", true)
                      .set("Zoom_Curve", Json::list({Json::list({0, 0, 0, 0}), Json::list({1, 1, 0, 0})})));
  };
  return {closer(3, 1.2, 11), closer(4, 2, 14)};  // to a talk; before a part of the story
}
std::vector<Asset> note(const char* name, const char* kind) { return {{name, kind, "{}"}}; }
// Drawn when the program was built: that takes longer than all of the rest.
std::vector<Asset> drawn(const std::string& package) {
  std::string why;
  const auto file = Files::read(std::string(DRAWN_CONTENT) + "/" + package);
  const Package content = file ? ContentPackage::open(*file, &why) : nullptr;
  if (!content) throw Failure("the drawn package " + package + " is missing or damaged: " + why);
  return content->assets();
}
// Who speaks has a picture; at the login and in the field the client draws its characters itself.
std::vector<Asset> figures() {
  std::vector<Asset> all = drawn("spine_prefab");
  for (const std::string& name : column("Vovadu_PCInfo", "spine")) all.push_back({name, "template", "{}"});
  return all;
}
}  // namespace

std::map<std::string, std::vector<Asset>> SamplePackages::all() {
  std::map<std::string, std::vector<Asset>> packages{{"pc_info", bodies()},
                                                     {"npc_info", monsters()},
                                                     {"pet_info", beasts()},
                                                     {"skill_info", skills()},
                                                     {"buff_info", buffs()},
                                                     {"map_info", maps()},
                                                     {"map_prefab", mapObjects()},
                                                     {"image", drawn("image")},
                                                     {"prefabs", templates()},
                                                     {"sprite_atlas", drawn("sprite_atlas")},
                                                     {"npc_skill_info", {skill("BaseAttack")}},
                                                     {"spine_prefab", figures()}};
  packages["login_bg_effects"] = note("LoginBGEffects", "template");
  packages["cameraaction_info"] = cameraActions();
  packages["audio_clip"] = sounds();
  packages["uicon_prefab"] = sampleTutorials();
  // Whoever fishes has time to listen.
  packages["effect_prefab"] = {{"Music_Fishing", "template", R"({"components": {"SoundTrigger": {
    "_str_BGMName": "BGM_Town", "_str_PlayClipName": "BGM_Login", "size": [14, 9]}}})"}};
  for (const char* name : {"cashstore_prefab", "mapinfo_control", "model", "horse_model", "item_model",
                           "pooling_object", "charbgeffects", "map_prefab_1001", "map_prefab_1002", "map_prefab_1003"})
    packages[name] = note(name, "text");
  return packages;
}
