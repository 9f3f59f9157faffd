#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

// What differs from build to build and from operator to operator. The values here are those of a build that nobody has
// set up; a settings file (JSON, one key for each field) fills in the operator's own.
struct BuildSettings {
  // Versions that the operator checks.
  int seasonVersion = 1, clientVersion = 1, storeVersion = 1, sourceVersion = 1, contentVersion = 0;

  // Where everything begins: the one address that the client must know.
  std::string versionAddress = "https://version.invalid:7777/api/version";
  std::string developmentHost = "development.invalid", securityHost = "security.invalid", rankHost = "rank.invalid";
  std::string placeholderPage = "https://store.invalid/";

  std::string packageAddress;             // of the content, while no version reply has named one
  std::string packageFolder;              // content that came with the program
  std::string openingFilm, downloadFilm;  // by name; none while empty
  int contentSource = 2;                  // enum_EditorDataType
  int server = 2;                         // enum_SERVER_IP
  std::array<int32_t, 3> networkKey{};    // the game server's first one
  std::string tableKey, tableIv;          // hexadecimal, for tables that came with the program
  std::string packageKey, packageIv;      // Base64, for packages kept as files

  std::string googleStoreId, galaxyStoreId, oneStoreId, appleStoreId;  // the program's identifier in each store's build

  // What the sign-in and help services know this build by; secrets come with the content.
  std::string googleClientId, appleServiceId, appleTokenAddress;
  std::string supportKey, supportDomain, supportId;

  // Developers' own: empty in what players get.
  std::vector<std::string> developerServers;  // one for each entry of enum_SERVER_IP but the live one
  std::vector<std::string> testTokens;
  int defaultTestToken = 0;
  std::vector<std::string> debugDevices;
  std::string trialStore;  // its address; none: the device's own takes real money

  static BuildSettings& current();
  static bool read(const std::string& path);  // false, and nothing changed, when the file can't be read
  bool write(const std::string& path) const;
  static void use(BuildSettings settings);  // addresses that no reply has changed yet follow
};
