// Draws the sample content's pictures into packages, once for each build:   draw_content FOLDER
#include <filesystem>
#include <fstream>

#include "engine/draw/Picture.h"
#include "engine/services/Json.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "sandbox/art/Atlases.h"
#include "sandbox/art/MapDrawing.h"
#include "sandbox/art/Png.h"
#include "sandbox/content/LoadingPictures.h"

namespace {
// Large pictures belong to a single window each: who only walks about shouldn't hold them in memory.
void takeLarge(NamedPictures& from, NamedPictures& to) {
  const auto large = std::stable_partition(from.begin(), from.end(), [](const auto& one) { return one.size < 128; });
  std::move(large, from.end(), std::back_inserter(to));
  from.erase(large, from.end());
}

// The last ones hold a plain tile, enough to see that they have come.
std::vector<Asset> atlases() {
  std::vector<Asset> all;
  const auto add = [&](const std::vector<Asset>& assets) { all.insert(all.end(), assets.begin(), assets.end()); };
  add(drawAtlas("Bundle_Icon", itemPictures()));
  add(drawAtlas("Bundle_Skill", abilityPictures()));
  NamedPictures signs = signPictures(), frames = framePictures(), large;
  for (NamedPictures* pictures : {&signs, &frames}) takeLarge(*pictures, large);
  add(drawAtlas("Bundle_UI", signs));
  add(drawAtlas("Bundle_BaseScreen", screenPictures()));
  add(drawAtlas("Bundle_Dogam", facePictures()));
  add(drawAtlas("Bundle_Sinsu", beastPictures()));
  add(drawAtlas("Bundle_Transform", transformPictures()));
  NamedPictures scenes = placePictures();
  for (NamedPicture& scene : encounterPictures()) scenes.push_back(std::move(scene));
  add(drawAtlas("Bundle_Castle", scenes, true));
  add(drawAtlas("Bundle_MunpaMark", guildPictures()));
  add(drawAtlas("Bundle_SlotUI", frames));
  add(drawAtlas("Bundle_Mapae", large));
  const std::string picture = packPng(64, 64, std::vector<uint32_t>(64 * 64, 0xE3BA66FF));
  for (const char* name : {"Vovadu_UI_NonSlice", "Vovadu_UI_Slice"}) {
    const std::string sheet = std::string(name) + "_Sheet";
    const Json sprites = Json().set(std::string(name) + "_Mark", Json::list({0, 0, 64, 64}));
    add({{sheet, "sprite", picture}, {name, "atlas", Json().set("picture", sheet).set("sprites", sprites).write()}});
  }
  return all;
}

// Who speaks: a picture, and the forms that show it.
std::vector<Asset> figures() {
  std::vector<Asset> all;
  const NamedPictures pictures = talkPictures();
  const std::vector<InkSheet> painted = paintAll(pictures);
  for (size_t i = 0; i < pictures.size(); ++i) {
    const NamedPicture& figure = pictures[i];
    const auto layer = [](const char* name, const std::string& sprite) {
      return Json().set("name", name).set("anchor", "stretch").set("keepShape", true).set("sprite", sprite);
    };
    std::vector<Json> layers{layer("Figure", figure.name)};
    if (const std::string open = figure.name + "_Speaks"; i + 1 < pictures.size() && pictures[i + 1].name == open)
      layers.push_back(layer("Speaks", open).set("shown", false));
    const std::string form = Json().set("children", Json::list(layers)).write();
    for (const std::string& name : figure.alsoNamed) all.push_back({name, "template", form});
    all.push_back({figure.name, "sprite", encodeThrifty(painted[i])});
  }
  return all;
}

// A picture for each part of a map; the parts follow along y.
NamedPictures mapPictures() {
  constexpr int part = 128;
  NamedPictures all;
  for (const auto& file : std::filesystem::directory_iterator(Folders::project() + "/sandbox/content/maps")) {
    const std::string text = Files::read(file.path()).value_or("");
    const int map = Json::parse(text)["map"].number();
    const std::shared_ptr<const MapPlan> plan = MapPlan::read(text);
    for (int i = 0; i * part < plan->size; ++i) {
      const std::string name = fmt::format("Map_{:04}{}", map, i == 0 ? "" : fmt::format("_{}", i));
      all.push_back({name, 768, [plan, i](int size) { return drawMap(*plan, {0, float(i * part)}, part, size); }});
    }
  }
  return all;
}

std::vector<Asset> landscapes() {
  std::vector<Asset> all;
  for (const LoadingPicture& one : loadingPictures())
    if (const auto drawn = one.landscape.draw(960, 540)) all.push_back({one.name, "sprite", encodeJpg(*drawn)});
  const NamedPictures maps = mapPictures();
  const std::vector<InkSheet> painted = paintAll(maps);
  for (size_t i = 0; i < maps.size(); ++i) all.push_back({maps[i].name, "sprite", encodeJpg(*painted[i].picture())});
  return all;
}
}  // namespace

int main(int argc, char** argv) {
  if (argc != 2) return 2;
  const std::filesystem::path folder = argv[1];
  std::filesystem::create_directories(folder);
  for (const auto& [name, assets] :
       {std::pair{"sprite_atlas", atlases()}, {"image", landscapes()}, {"spine_prefab", figures()}}) {
    std::ofstream file(folder / name, std::ios::binary);
    if (!(file << ContentPackage::pack(assets)).flush()) return 1;
  }
}
