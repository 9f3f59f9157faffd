#include "sandbox/content/SampleContent.h"

#include <filesystem>
#include <fstream>

#include "data/TableRegistry.h"
#include "data/growth/TextData_EngraveTransform.h"
#include "engine/content/Localization.h"
#include "engine/services/Cipher.h"
#include "engine/services/Folders.h"

namespace {
namespace fs = std::filesystem;

std::string readFile(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) throw Failure("can't read " + path.filename().string());
  return {std::istreambuf_iterator<char>(file), {}};
}

std::vector<fs::path> filesOf(const char* folder) {
  std::vector<fs::path> files;
  for (const auto& entry : fs::directory_iterator(fs::path(Folders::project()) / "sandbox/content" / folder))
    files.push_back(entry.path());
  std::sort(files.begin(), files.end());  // the same package on every machine
  return files;
}

// All files have the same headings, so the first one's serve for all.
std::string mergedTexts() {
  std::string merged, headings;
  for (const fs::path& path : filesOf("texts")) {
    const std::string text = readFile(path);
    const size_t end = text.find('\n') + 1;
    if (merged.empty()) merged = headings = text.substr(0, end);
    if (text.substr(0, end) != headings) throw Failure(path.filename().string() + " has other headings");
    merged += text.substr(end);
    if (merged.back() != '\n') merged += '\n';
  }
  return merged;
}
}  // namespace

std::vector<Asset> SampleContent::tables() {
  std::vector<Asset> assets{{"Localization", "text", mergedTexts()}};
  for (const fs::path& path : filesOf("tables")) assets.push_back({path.stem().string(), "text", readFile(path)});
  return assets;
}

std::string SampleContent::textDataPackage(std::string_view key, std::string_view iv) {
  const auto keyBytes = Cipher::fromHex(key), ivBytes = Cipher::fromHex(iv);
  if (!keyBytes || !ivBytes) throw Failure("the key of the tables is no hexadecimal number");
  const auto secret = Cipher::encryptRc2(ContentPackage::pack(tables()), *keyBytes, *ivBytes);
  if (!secret) throw Failure("the tables can't be enciphered with this key");
  return ContentPackage::pack({{"en_textdata", "text", Cipher::base64(*secret)}});
}

void SampleContent::load() {
  ::tables::clearAll();
  const std::vector<Asset> assets = tables();
  Localization::clear();
  Localization::import(assets.front().bytes);
  for (const Asset& asset : assets) ::tables::read(asset);
  TextDataHolder::GetTextData_EngraveTransform().AfterReadTextdata();
}
