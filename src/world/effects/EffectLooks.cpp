#include "world/effects/EffectLooks.h"

namespace {
std::map<std::string, BuildEffect, std::less<>>& looks() {
  static auto* all = new std::map<std::string, BuildEffect, std::less<>>;
  return *all;
}
}  // namespace

EffectDefinition::EffectDefinition(const char* name, BuildEffect build) { looks()[name] = build; }

BuildEffect effectLook(std::string_view name) {
  for (size_t length = name.size(); length > 0; --length)
    if (const auto known = looks().find(name.substr(0, length)); known != looks().end()) return known->second;
  return nullptr;
}

std::vector<std::string> effectNames() {
  std::vector<std::string> names;
  for (const auto& [name, build] : looks()) names.push_back(name);
  return names;
}
