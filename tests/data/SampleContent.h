#pragma once
#include <filesystem>
#include <fstream>
#include <sstream>

#include "core/HudHooks.h"
#include "core/TableHooks.h"
#include "data/TableRegistry.h"
#include "engine/content/Localization.h"
#include "engine/services/Folders.h"

inline std::string fileText(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary);
  std::stringstream text;
  text << file.rdbuf();
  return text.str();
}

// The sandbox's tables and texts, as the client has them after its start.
inline void readSampleContent() {
  const std::filesystem::path content = std::filesystem::path(Folders::project()) / "sandbox/content";
  resetStates(Life::Run);
  Localization::clear();
  tables::clearAll();
  for (const auto& file : std::filesystem::directory_iterator(content / "texts")) Localization::import(fileText(file));
  std::vector<std::filesystem::path> files;
  for (const auto& file : std::filesystem::directory_iterator(content / "tables")) files.push_back(file);
  std::sort(files.begin(), files.end());
  for (const char* first : {"Vovadu_Define", ""})
    for (const auto& file : files)
      if (const std::string name = file.stem(); (name == "Vovadu_Define") == (*first != 0))
        tables::read({name, "text", fileText(file)});
}

// What the world and the screen would answer, for as long as this lives.
class PretendWorld {
 public:
  inline static MyCharacter me;
  inline static std::map<int, MapNames> maps;
  inline static std::vector<std::string> toasts;

  PretendWorld() {
    me = {.job = JOB_TYPE::SWORDMAN, .level = 1};
    maps.clear();
    toasts.clear();
  }

 private:
  Attach<std::optional<MyCharacter>()> character_{field::MyCharacterNow, [] { return std::optional(me); }};
  Attach<std::optional<MapNames>(int)> map_{field::GetMapInfo, [](int map) {
                                              const auto it = maps.find(map);
                                              return it == maps.end() ? std::nullopt : std::optional(it->second);
                                            }};
  Attach<void(const std::string&)> toast_{hud::Toast, [](const std::string& text) { toasts.push_back(text); }};
};
