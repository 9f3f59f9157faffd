#include "core/Hook.h"

void noteMissing(const char* hook) {
  static std::set<std::string> noted;
  if (noted.insert(hook).second) Log::log("nobody does this yet: {}", hook);
}
