#pragma once
#include "engine/content/ContentPackage.h"

// A package with these maps: name and fields.
inline Package maps(const std::vector<std::pair<std::string, std::string>>& records) {
  std::vector<Asset> assets;
  for (const auto& [name, fields] : records)
    assets.push_back({name, "record", "{\"type\": \"MapInfo\", " + fields + "}"});
  return ContentPackage::open(ContentPackage::pack(assets));
}
