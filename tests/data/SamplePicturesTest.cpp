#include <gtest/gtest.h>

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
