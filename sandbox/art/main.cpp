// Draws the sample content's pictures into packages, once for each build:   draw_content FOLDER
#include <filesystem>
#include <fstream>

#include "engine/draw/Picture.h"
#include "engine/services/Json.h"
#include "sandbox/art/Atlases.h"
#include "sandbox/content/LoadingPictures.h"

namespace {
// Items, abilities, money and the main screen's buttons; the others hold a plain tile, enough to see that they have
// come.
std::vector<Asset> atlases() {
  std::vector<Asset> all;
  const auto add = [&](const std::vector<Asset>& assets) { all.insert(all.end(), assets.begin(), assets.end()); };
  add(drawAtlas("Bundle_Icon", itemPictures()));
  add(drawAtlas("Bundle_Skill", abilityPictures()));
  add(drawAtlas("Bundle_UI", signPictures()));
  add(drawAtlas("Bundle_BaseScreen", screenPictures()));
  const std::string picture = encodePng(*makePicture(64, 64, std::vector<uint32_t>(64 * 64, 0xE3BA66FF)));
  for (const char* name : {"Bundle_Transform", "Bundle_Sinsu", "Bundle_Dogam", "Bundle_Mapae", "Bundle_MunpaMark",
                           "Bundle_SlotUI", "Vovadu_UI_NonSlice", "Vovadu_UI_Slice", "Bundle_Castle"}) {
    const std::string sheet = std::string(name) + "_Sheet";
    const Json sprites = Json().set(std::string(name) + "_Mark", Json::list({0, 0, 64, 64}));
    add({{sheet, "sprite", picture}, {name, "atlas", Json().set("picture", sheet).set("sprites", sprites).write()}});
  }
  return all;
}

std::vector<Asset> landscapes() {
  std::vector<Asset> all;
  for (const LoadingPicture& one : loadingPictures())
    if (const auto drawn = one.landscape.draw(960, 540)) all.push_back({one.name, "sprite", encodeJpg(*drawn)});
  for (int i = 2; i <= 4; ++i) all.push_back({fmt::format("Loading_{}", i), "sprite", all[size_t(i - 1)].bytes});
  return all;
}
}  // namespace

int main(int argc, char** argv) {
  if (argc != 2) return 2;
  const std::filesystem::path folder = argv[1];
  std::filesystem::create_directories(folder);
  for (const auto& [name, assets] : {std::pair{"sprite_atlas", atlases()}, {"image", landscapes()}}) {
    std::ofstream file(folder / name, std::ios::binary);
    if (!(file << ContentPackage::pack(assets)).flush()) return 1;
  }
}
