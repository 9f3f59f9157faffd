#include "startup/BuildSettings.h"

#include "engine/Precompiled.h"
#include "engine/services/Files.h"
#include "engine/services/Json.h"
#include "startup/EndpointUrls.h"

namespace {
void take(const Json& from, std::string& to) { to = from.text(to); }
void take(const Json& from, int& to) { to = from.number(to); }
void take(const Json& from, std::vector<std::string>& to) {
  if (!from.isList()) return;
  to.clear();
  for (const Json& one : from.items()) to.push_back(one.text());
}
void take(const Json& from, std::array<int32_t, 3>& to) {
  for (size_t i = 0; i < std::min(from.size(), to.size()); ++i) to[i] = from.item(i).number();
}
}  // namespace

BuildSettings& BuildSettings::current() {
  static auto* one = new BuildSettings;
  return *one;
}

bool BuildSettings::read(const std::string& path) {
  std::string error;
  const auto text = Files::read(path, &error);
  const Json file = text ? Json::parse(*text) : Json();
  if (!file.isObject()) {
    Log::error("The settings {} can't be read. {}", path, error);
    return false;
  }
  BuildSettings s = current();
#define TAKE(name) take(file[#name], s.name);
  TAKE(seasonVersion) TAKE(clientVersion) TAKE(storeVersion) TAKE(sourceVersion) TAKE(contentVersion)
  TAKE(versionAddress) TAKE(developmentHost) TAKE(securityHost) TAKE(rankHost) TAKE(placeholderPage)
  TAKE(packageAddress) TAKE(packageFolder) TAKE(openingFilm) TAKE(downloadFilm) TAKE(contentSource) TAKE(server) TAKE(networkKey)
  TAKE(tableKey) TAKE(tableIv) TAKE(packageKey) TAKE(packageIv)
  TAKE(googleStoreId) TAKE(galaxyStoreId) TAKE(oneStoreId) TAKE(appleStoreId)
  TAKE(developerServers) TAKE(testTokens) TAKE(debugDevices)
#undef TAKE
  use(std::move(s));
  return true;
}

void BuildSettings::use(BuildSettings settings) {
  current() = std::move(settings);
  resetEndpoints();
}
