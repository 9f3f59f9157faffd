#pragma once
#include "core/TableHooks.h"
#include "support/Toasts.h"

// What the world would answer, for as long as this lives.
class PretendWorld {
 public:
  inline static MyCharacter me;
  inline static std::map<int, MapNames> maps;

  PretendWorld() {
    me = {.job = JOB_TYPE::SWORDMAN, .level = 1};
    maps.clear();
    Log::forget();
  }

 private:
  Attach<std::optional<MyCharacter>()> character_{field::MyCharacterNow, [] { return std::optional(me); }};
  Attach<std::optional<MapNames>(int)> map_{field::GetMapInfo, [](int map) {
                                              const auto it = maps.find(map);
                                              return it == maps.end() ? std::nullopt : std::optional(it->second);
                                            }};
};
