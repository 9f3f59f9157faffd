#include <filesystem>

#include "engine/services/Files.h"
#include "sandbox/web/SamplePackages.h"

std::vector<Asset> SamplePackages::sounds() {
  std::vector<Asset> all;
  for (const auto& file : std::filesystem::directory_iterator(PLAYED_SOUNDS))
    all.push_back({file.path().stem(), "sound", Files::read(file.path()).value()});
  std::sort(all.begin(), all.end(), [](const Asset& a, const Asset& b) { return a.name < b.name; });
  return all;
}
