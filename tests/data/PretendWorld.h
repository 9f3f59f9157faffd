#pragma once
#include "core/HudHooks.h"
#include "core/TableHooks.h"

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
