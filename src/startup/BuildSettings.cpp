#include "startup/BuildSettings.h"

#include "engine/Precompiled.h"
#include "engine/base/Each.h"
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
Json told(const std::string& text) { return text; }
Json told(int number) { return number; }
template <class List>
Json told(const List& values) {
  Json list = Json::list();
  for (const auto& value : values) list.add(value);
  return list;
}

// One key of the file for each field.
template <class Settings, class Do>
void eachField(Settings& s, Do do_) {
#define FIELD(name) do_(#name, s.name);
  EACH(FIELD, seasonVersion, clientVersion, storeVersion, sourceVersion, contentVersion, versionAddress,
       developmentHost, securityHost, rankHost, placeholderPage, packageAddress, packageFolder, openingFilm,
       downloadFilm, contentSource, server, networkKey, tableKey, tableIv, packageKey, packageIv, googleStoreId,
       galaxyStoreId, oneStoreId, appleStoreId, googleClientId, appleServiceId, appleTokenAddress, supportKey,
       supportDomain, supportId, developerServers, testTokens, defaultTestToken, debugDevices, trialStore)
#undef FIELD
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
  eachField(s, [&](const char* key, auto& value) { take(file[key], value); });
  use(std::move(s));
  return true;
}

bool BuildSettings::write(const std::string& path) const {
  Json file;
  eachField(*this, [&](const char* key, const auto& value) { file.set(key, told(value)); });
  return Files::replace(path, file.write(), Files::For::OwnerOnly).empty();
}

void BuildSettings::use(BuildSettings settings) {
  current() = std::move(settings);
  resetEndpoints();
}
