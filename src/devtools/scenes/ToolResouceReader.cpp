#include "devtools/scenes/ToolResouceReader.h"

#include <filesystem>

#include "data/TableRegistry.h"
#include "engine/content/Localization.h"
#include "engine/draw/Sprites.h"
#include "engine/media/Sound.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "startup/BuildSettings.h"
#include "startup/DataHolder.h"
#include "startup/TablePackage.h"

namespace {
constexpr const char* tablePackage = "en_textdata";
}

void ToolResouceReader::onAttached() {
  const BuildSettings& build = BuildSettings::current();
  const std::string& folder = build.packageFolder.empty() ? Folders::content : build.packageFolder;
  std::error_code none;
  for (const auto& file : std::filesystem::directory_iterator(folder, none)) {
    const auto bytes = file.is_regular_file() ? Files::read(file.path().string()) : std::nullopt;
    Package package = bytes ? ContentPackage::open(*bytes) : nullptr;
    if (package && file.path().filename() == tablePackage)
      package = openTablePackage(package, build.tableKey, build.tableIv);
    if (package) _AssetBundles[file.path().filename().string()] = package;
  }
  read();
}

void ToolResouceReader::read() const {
  DataHolder& holder = DataHolder::Instance();
  for (const auto& [name, package] : _AssetBundles) {
    if (Package* const held = holder.package(name)) *held = package;
    if (name == "audio_clip") Sounds::addPackage(package);
    for (const Asset& asset : package->assets()) {
      std::string* const atlas = asset.kind == "atlas" ? holder.atlas(asset.name) : nullptr;
      if (atlas) Sprites::addAtlas(*atlas = asset.name, package);
      if (asset.kind == "text" && asset.name == "Localization") Localization::import(asset.bytes);
    }
  }
  const auto text = _AssetBundles.find(tablePackage);
  if (text == _AssetBundles.end()) return;
  for (const Asset& asset : text->second->assets())
    if (asset.kind == "text") tables::read(asset);
}
