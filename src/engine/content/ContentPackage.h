#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// A file of named assets, as the operator publishes them and the device caches them: a zip archive with one file for
// each asset, named "kind/name".
struct Asset {
  std::string name;
  std::string kind;  // "text", "sprite", "atlas", "sound", "template", "record", …
  std::string bytes;
};

class ContentPackage {
 public:
  // None, and `error` filled, when the bytes are no whole package.
  static std::shared_ptr<ContentPackage> open(std::string bytes, std::string* error = nullptr);
  static std::string pack(const std::vector<Asset>& assets);  // what open() reads

  const std::vector<Asset>& assets() const { return assets_; }  // in the package's own order
  // An asset of another kind counts as missing.
  const Asset* find(std::string_view name, std::string_view kind) const;

 private:
  std::vector<Asset> assets_;
  std::map<std::pair<std::string_view, std::string_view>, const Asset*> byNameAndKind_;
};
using Package = std::shared_ptr<ContentPackage>;
