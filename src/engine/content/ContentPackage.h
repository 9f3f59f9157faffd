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
  std::string bytes;  // read() has those of pictures, sounds and films, too
};

class ContentPackage {
 public:
  // None, and `error` filled, when the bytes are no whole package.
  static std::shared_ptr<ContentPackage> open(const std::string& bytes, std::string* error = nullptr);
  // The same from a file. Pictures, sounds and films stay in it until asked for: they are large, and few are needed.
  static std::shared_ptr<ContentPackage> openFile(const std::string& path, std::string* error = nullptr);
  static std::string pack(const std::vector<Asset>& assets);  // what open() reads

  const std::vector<Asset>& assets() const { return assets_; }  // in the package's own order
  // An asset of another kind counts as missing.
  const Asset* find(std::string_view name, std::string_view kind) const;
  std::string read(const Asset& asset) const;

 private:
  void leaveInFile(const std::string& whole);

  std::vector<Asset> assets_;
  struct Place {
    size_t from, size;
  };
  std::map<const Asset*, Place> inFile_;
  std::shared_ptr<const int> file_;  // open, as others may remove it from the cache
  std::map<std::pair<std::string_view, std::string_view>, const Asset*> byNameAndKind_;
};
using Package = std::shared_ptr<ContentPackage>;
