// Packages kept as files of their own, enciphered where they hold the game's definitions.
#include "engine/services/Background.h"
#include "engine/services/Cipher.h"
#include "engine/services/Files.h"
#include "startup/SceneProcess.h"

namespace {
struct Secret {
  std::string key, iv;
};
std::optional<Secret> secretFor(std::string_view name, const std::string& key, const std::string& iv) {
  if (!SceneProcess::CheckEncrypt(name) || key.empty() || iv.empty()) return {};
  const auto plainKey = Cipher::fromBase64(key), plainIv = Cipher::fromBase64(iv);
  if (!plainKey || !plainIv) throw Failure("the key of the package files can't be read");
  return Secret{*plainKey, *plainIv};
}
}  // namespace

std::string SceneProcess::GetHashBundleName(std::string_view name) { return Cipher::hex(Cipher::sha256(name)); }
std::string SceneProcess::GetHashBundlePath(const std::string& folder, std::string_view name) const {
  return folder + "/" + GetHashBundleName(name);
}

bool SceneProcess::CheckEncrypt(std::string_view name) {
  static constexpr std::string_view secret[] = {
      "skill_info", "assetbundleVersion", "cameraaction_info", "map_info", "assetbundlelist",
      "buff_info",  "npc_info",           "en_textdata",       "pet_info", "pc_info"};
  return std::find(std::begin(secret), std::end(secret), name) != std::end(secret);
}

std::string SceneProcess::CheckAndEncrypt(std::string bytes, std::string_view name) const {
  const auto secret = secretFor(name, bundleBase64Key, bundleBase64Iv);
  if (!secret) return bytes;
  if (auto out = Cipher::encryptAes(bytes, secret->key, secret->iv)) return *std::move(out);
  throw Failure("the package can't be enciphered");
}
std::string SceneProcess::Decrypt(std::string bytes, std::string_view name) const {
  const auto secret = secretFor(name, bundleBase64Key, bundleBase64Iv);
  if (!secret) return bytes;
  if (auto out = Cipher::decryptAes(bytes, secret->key, secret->iv)) return *std::move(out);
  throw Failure("the package was enciphered with another key");
}

void SceneProcess::SaveToFile(const std::string& folder, std::string bytes, const std::string& name) const {
  try {
    const std::string path = GetHashBundlePath(folder, name);
    const std::string error = Files::replace(path, CheckAndEncrypt(std::move(bytes), name));
    if (!error.empty()) throw Failure(error);
    Log::log("AssetBundle saved to {}", path);
  } catch (const std::exception& e) {
    Log::error("Failed to save file: {}", e.what());
  }
}

void SceneProcess::SaveToFileAsync(const std::string& folder, std::string bytes, const std::string& name) const {
  // Enciphered here: the key belongs to the main thread.
  const auto ready = std::make_shared<std::string>();
  if (!guarded("enciphering a package", [&] { *ready = CheckAndEncrypt(std::move(bytes), name); })) return;
  const std::string path = GetHashBundlePath(folder, name);
  Background::run([ready, path] {
    const std::string error = Files::replace(path, *ready);
    error.empty() ? Log::log("AssetBundle saved to {}", path) : Log::error("Failed to save file: {}", error);
  });
}

Package SceneProcess::GetAssetBundleFromPCBundle(const std::string& folder, const std::string& name) const {
  std::string error;
  auto bytes = Files::read(GetHashBundlePath(folder, name), &error);
  if (!bytes) throw Failure("no package file: " + error);
  if (Package package = ContentPackage::open(Decrypt(*std::move(bytes), name), &error)) return package;
  throw Failure(error);
}

std::string SceneProcess::StringToByteArray(std::string_view text) {
  if (const auto bytes = Cipher::fromHex(text)) return *bytes;
  throw Failure("no hexadecimal text");
}
