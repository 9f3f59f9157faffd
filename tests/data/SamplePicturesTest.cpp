#include <gtest/gtest.h>

#include "engine/draw/Picture.h"
#include "engine/services/Json.h"
#include "sandbox/content/SampleRows.h"
#include "sandbox/web/SamplePackages.h"

// The sample content draws a picture for whatever its tables name: nobody has to remember it for a new row.
TEST(SamplePictures, EachRowOfTheTablesHasOne) {
  const auto packages = SamplePackages::all();
  std::set<std::string> drawn;
  for (const Asset& asset : packages.at("sprite_atlas"))
    if (asset.kind == "atlas")
      for (const std::string& name : Json::parse(asset.bytes)["sprites"].keys()) drawn.insert(name);
  for (const auto& [table, column] : {std::pair{"Vovadu_ItemInfo", "sprite"},
                                      {"Vovadu_CashStoreInfo", "sprite"},
                                      {"Vovadu_SkillInfo", "icon"},
                                      {"Vovadu_BuffInfo", "icon"},
                                      {"Vovadu_MunpaBuffInfo", "icon"},
                                      {"Vovadu_NPCInfo", "icon"},
                                      {"Vovadu_NPCInfo", "idle"},
                                      {"Vovadu_SinSuInfo", "icon"},
                                      {"Vovadu_TransformInfo", "icon"},
                                      {"Vovadu_ZodiacStoneinfo", "icon"},
                                      {"Vovadu_BossRaidInfo", "image"},
                                      {"Vovadu_SpecialDungeonInfo", "background"},
                                      {"Vovadu_CastleInfo", "image"},
                                      {"Vovadu_StationInfo", "icon"}}) {
    ASSERT_FALSE(sampleRows(table).empty()) << table;
    for (const SampleRow& row : sampleRows(table))
      EXPECT_TRUE(row.text(column) == "0" || drawn.count(row.text(column))) << table << " " << row.text(column);
  }
  std::set<std::string> figures;
  for (const char* package : {"spine_prefab", "image"})
    for (const Asset& asset : packages.at(package)) figures.insert(asset.name);
  for (const SampleRow& row : sampleRows("Vovadu_NPCTalkInfo"))
    EXPECT_TRUE(row.text("portrait") == "0" || figures.count(row.text("portrait"))) << row.text("portrait");
}

TEST(SamplePictures, TheSkillsOfOneJobDifferByMoreThanTheirRing) {
  const auto packages = SamplePackages::all();
  const auto find = [&](const std::string& name, const char* kind) {
    for (const Asset& asset : packages.at("sprite_atlas"))
      if (asset.name == name && asset.kind == kind) return asset.bytes;
    return decltype(Asset::bytes)();
  };
  const Json atlas = Json::parse(find("Bundle_Skill", "atlas"));
  const auto sheet = decodePicture(find(atlas["picture"].text(), "sprite"));
  ASSERT_TRUE(sheet);
  std::set<std::pair<int, std::string>> seen;
  for (const SampleRow& row : sampleRows("Vovadu_SkillInfo")) {
    if (row.number("level") != 1) continue;
    const Json its = atlas["sprites"][row.text("icon")];
    const auto at = [&](size_t i) { return float(its.item(i).number()); };
    const float side = at(2);
    const Rect middle{at(0) + side / 4, at(1) + side / 4, side / 2, side / 2};
    EXPECT_TRUE(seen.emplace(row.number("job"), encodePng(*sheet->part(middle))).second) << row.text("name");
  }
}
