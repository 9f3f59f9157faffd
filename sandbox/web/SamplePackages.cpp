#include "sandbox/web/SamplePackages.h"

#include <filesystem>

#include "engine/Precompiled.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/services/Json.h"
#include "startup/InkLandscape.h"

namespace {
namespace fs = std::filesystem;
const fs::path content = Folders::project() + "/sandbox/content";

// A column of a sample table by its heading, each value once.
std::vector<std::string> column(const std::string& table, const std::string& heading) {
  const auto text = Files::read(content / "tables" / (table + ".txt"));
  std::vector<std::string> values;
  int place = -1;
  for (size_t from = 0; text && from < text->size();) {
    const size_t end = std::min(text->find('\n', from), text->size());
    std::vector<std::string> cells;
    for (size_t at = from; at <= end;) {
      const size_t next = std::min(text->find('\t', at), end);
      cells.push_back(text->substr(at, next - at));
      at = next + 1;
    }
    from = end + 1;
    if (cells[0].starts_with(';')) {
      const auto found = std::find(cells.begin(), cells.end(), heading);
      if (place < 0 && found != cells.end()) place = int(found - cells.begin());
    } else if (place >= 0 && size_t(place) < cells.size()) {
      const std::string& value = cells[size_t(place)];
      if (value != "0" && std::find(values.begin(), values.end(), value) == values.end()) values.push_back(value);
    }
  }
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
  for (const std::string& name : column("Vovadu_PCInfo", "info")) all.push_back(record(name, "PCInfo", pointsOf(1.8f)));
  return all;
}
std::vector<Asset> monsters() {
  std::vector<Asset> all;
  for (const std::string& name : column("Vovadu_NPCInfo", "info")) {
    const bool boss = numberIn(name) == 1005;
    all.push_back(
        record(name, "NPCInfo", pointsOf(boss ? 3.2f : 1.7f).set("height", boss ? 3.2 : 1.7).set("bOutLine", boss)));
  }
  return all;
}
std::vector<Asset> beasts() {
  std::vector<Asset> all;
  for (const std::string& name : column("Vovadu_SinSuInfo", "file"))
    all.push_back(record(name, "PetInfo",
                         Json().set("IsFlying", numberIn(name) != 2).set("centerPos", Json::list({0.0, 0.6, 0.0}))));
  return all;
}

Asset skill(const std::string& name, const char* type) {
  const int number = numberIn(name);
  const bool shoots = number == 2 || number == 3 || number == 6;  // bow, talisman and rifle
  Json fields;
  fields.set("_Skill_Index", number).set("_CastingEff_Type", 2).set("_CastingEff_Pos", 0);
  fields.set("_ProjectileEff_Type", int(shoots)).set("_ShotEff_Type", 1).set("_ShotEff_Pos", 1);
  fields.set("_TargetEff_Type", 1).set("_TargetEff_Pos", 1);
  for (const char* level : {"", "_Level2", "_Level3"}) {
    const auto set = [&](const char* key, const Json& value) { fields.set(std::string(key) + level, value); };
    set("_CastingEff_Obj", "Eff_Cast_" + name), set("_CastingEff_LifeTime", 1.0);
    set("_ProjectileEff_Obj", "Eff_Fly_" + name);
    set("_ShotEff_Obj", "Eff_Shot_" + name), set("_ShotEff_LifeTime", 0.8);
    set("_TargetEff_Obj", "Eff_Hit_" + name), set("_TargetEff_LifeTime", 0.8);
    set("_TargetSound_Clip", "Sound_Skill"), set("_CameraShake", 3), set("_ShakeRange", 0.1);
  }
  return record(name, type, fields);
}
std::vector<Asset> skills() {
  std::vector<Asset> all{skill("BaseAttack", "SkillInfo")};
  for (const std::string& name : column("Vovadu_SkillInfo", "asset")) all.push_back(skill(name, "SkillInfo"));
  for (const std::string& name : column("Vovadu_SpecialSkillInfo", "asset"))
    all.push_back(skill(name, "SpecialSkillInfo"));
  return all;
}
std::vector<Asset> buffs() {
  std::vector<Asset> all;
  for (const std::string& name : column("Vovadu_BuffInfo", "asset")) {
    const Json effect =
        Json().set("ShotEff_Obj", "Eff_" + name).set("bShotEff_Attach", true).set("ShotEff_LifeTime", 1.5);
    all.push_back(
        record(name, "BuffInfo",
               Json().set("_effectData", effect).set("_effectData_Level2", effect).set("_effectData_Level3", effect)));
  }
  return all;
}

// One inner map each: a town, a field and a cave.
struct Place {
  int index;
  const char *name, *music;
  int type, pvp;
  bool village;
};
constexpr Place places[] = {{1, "한양", "BGM_Town", 0, 0, true},
                            {2, "북한산", "BGM_Field", 0, 1, false},
                            {3, "도깨비 동굴", "BGM_Cave", 1, 2, false}};

std::vector<Asset> maps() {
  std::vector<Asset> all;
  for (const Place& place : places) {
    Json inner;
    inner.set("MapName", place.name)
        .set("AudioClipName", place.music)
        .set("PVP", place.pvp)
        .set("bVillage", place.village);
    inner.set("i_Group", 0).set("_b_CanEscapeButton", !place.village);
    Json inners = Json::list({inner});
    Json closed;  // the rest of the map's square
    closed.set("MiniMapUse", 2).set("_bCanWarp", false);
    for (int i = 1; i < 16; ++i) inners.add(closed);
    const std::string picture = fmt::format("Map_{:04}", place.index);
    const Json pictures = Json()
                              .set("WorldMap_Image_Name", "World" + picture)
                              .set("MiniMap_Image_Name", "Mini" + picture)
                              .set("CanZoomInOut", true);
    Json map;
    map.set("WorldMapName", place.name)
        .set("MapType", place.type)
        .set("MapSize", 128)
        .set("MainGroupNum", 0)
        .set("InnerMapInfo", inners);
    map.set("Dic_Group_MiniMapImage", Json().set("0", pictures));
    all.push_back(record(fmt::format("MapInfo_{:04}", place.index), "MapInfo", map));
  }
  return all;
}
std::vector<Asset> mapObjects() {
  std::vector<Asset> all;
  for (const Place& place : places)
    all.push_back({fmt::format("Map_{:04}_Object", place.index), "template",
                   Json().set("type", "MapObject").set("map", place.index).set("size", 128).write()});
  return all;
}

// Loading pictures: a landscape each, with the layout that shows it.
struct LoadingPicture {
  const char* name;
  InkLandscape landscape;
  const char *title, *tip;
};
std::vector<LoadingPicture> pictures() {
  InkLandscape mountains = InkLandscape::dawn;
  mountains.seed = 21.7f;
  mountains.lightAt = {0.36f, 0.40f};
  return {{"Loading_1", InkLandscape::dawn, "강호로 가는 길",
           "길이 멀수록 벗이 힘이 됩니다.\n문파에 들면 함께 싸우고 함께 강해집니다."},
          {"Loading_Hanyang", InkLandscape::autumn, "한양",
           "주모에게서 물약을, 대장장이에게서 무기를 살 수 있습니다.\n길을 떠나기 전에 짐을 살피세요."},
          {"Loading_Bukhansan", mountains, "북한산",
           "산길에는 들개와 산적이 숨어 있습니다.\n혼자 힘들다면 무리를 지어 오르세요."},
          {"Loading_Cave", InkLandscape::cave, "도깨비 동굴",
           "도깨비 대장은 쓰러지기 전에 가장 사납습니다.\n물약을 아껴 두세요."},
          {"Loading_Castle", InkLandscape::night, "공성전",
           "성문, 내성문, 현판의 순서로 나아갑니다.\n함께 움직이는 편이 이깁니다."}};
}
std::vector<Asset> loadingPictures() {
  std::vector<Asset> all;
  for (const LoadingPicture& one : pictures())
    if (const auto drawn = one.landscape.draw(960, 540)) all.push_back({one.name, "sprite", encodePng(*drawn)});
  for (int i = 2; i <= 4; ++i) all.push_back({fmt::format("Loading_{}", i), "sprite", all[size_t(i - 1)].bytes});
  return all;
}
std::vector<Asset> templates() {
  const std::string form = Files::read(Folders::project() + "/assets/layouts/LoadingUISetting.json").value_or("{}");
  std::vector<Asset> all;
  for (const LoadingPicture& one : pictures()) {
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

// An atlas of plain tiles: enough to see that it has come.
std::vector<Asset> atlases() {
  std::vector<uint32_t> pixels(64 * 64, 0xE3BA66FF);
  const std::string picture = encodePng(*makePicture(64, 64, pixels));
  std::vector<Asset> all;
  for (const char* name : {"Bundle_Icon", "Bundle_UI", "Bundle_BaseScreen", "Bundle_Transform", "Bundle_Sinsu",
                           "Bundle_Dogam", "Bundle_Mapae", "Bundle_MunpaMark", "Bundle_Skill", "Bundle_SlotUI",
                           "Vovadu_UI_NonSlice", "Vovadu_UI_Slice", "Bundle_Castle"}) {
    const std::string sheet = std::string(name) + "_Sheet";
    all.push_back({sheet, "sprite", picture});
    const Json sprites = Json().set(std::string(name) + "_Mark", Json::list({0, 0, 64, 64}));
    all.push_back({name, "atlas", Json().set("picture", sheet).set("sprites", sprites).write()});
  }
  return all;
}
// Empty forms: the client draws these characters itself.
std::vector<Asset> figures() {
  std::vector<Asset> all;
  for (const std::string& name : column("Vovadu_PCInfo", "spine")) all.push_back({name, "template", "{}"});
  return all;
}
// The screen darkens while a character enters the world.
std::vector<Asset> screenEffects() {
  std::vector<Asset> all;
  for (const char* job : {"Swordman", "Archer", "Sorcerer", "Monk", "Doctor"})
    for (const char* kind : {"Change", "Create", "Fade"})
      for (const char* sex : {"_M", "_W"})
        all.push_back({std::string("UI_EFF_Screen_") + kind + "_" + job + sex, "template",
                       std::string(kind) == "Fade"
                           ? R"({"children": [{"name": "Dark", "anchor": "stretch", "look": "cover"}]})"
                           : "{}"});
  return all;
}
std::vector<Asset> note(const char* name, const char* kind) { return {{name, kind, "{}"}}; }
}  // namespace

std::map<std::string, std::vector<Asset>> SamplePackages::all() {
  std::map<std::string, std::vector<Asset>> packages{{"pc_info", bodies()},
                                                     {"npc_info", monsters()},
                                                     {"pet_info", beasts()},
                                                     {"skill_info", skills()},
                                                     {"buff_info", buffs()},
                                                     {"map_info", maps()},
                                                     {"map_prefab", mapObjects()},
                                                     {"image", loadingPictures()},
                                                     {"prefabs", templates()},
                                                     {"sprite_atlas", atlases()},
                                                     {"npc_skill_info", {skill("BaseAttack", "SkillInfo")}},
                                                     {"spine_prefab", figures()},
                                                     {"effect_prefab", screenEffects()}};
  packages["login_bg_effects"] = note("LoginBGEffects", "template");
  for (const char* name :
       {"audio_clip", "cashstore_prefab", "mapinfo_control", "model", "horse_model", "item_model", "pooling_object",
        "charbgeffects", "uicon_prefab", "cameraaction_info", "map_prefab_0001", "map_prefab_0002", "map_prefab_0003"})
    packages[name] = note(name, "text");
  return packages;
}
