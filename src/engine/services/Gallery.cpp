#include "engine/services/Gallery.h"

#include <filesystem>

namespace {
class FolderGallery : public Gallery {
 public:
  Access access() const override { return Access::Granted; }
  bool busy() const override { return false; }
  Later<Picked> pick(const std::string& type, bool several) override {
    std::vector<std::string> paths;
    std::error_code ignored;
    if (!folder().empty())
      for (const auto& file : std::filesystem::directory_iterator(folder(), ignored))
        if (fits(file.path().extension(), type)) paths.push_back(file.path());
    std::sort(paths.begin(), paths.end());
    if (!several && paths.size() > 1) paths.resize(1);
    return inALaterFrame(Picked{Access::Granted, paths});
  }

 private:
  static bool fits(const std::string& extension, const std::string& type) {
    static const std::map<std::string, std::string> kinds{{".png", "image/png"},
                                                          {".jpg", "image/jpeg"},
                                                          {".jpeg", "image/jpeg"},
                                                          {".mp4", "video/mp4"},
                                                          {".ogv", "video/ogg"}};
    const auto kind = kinds.find(extension);
    if (kind == kinds.end()) return false;
    return type == "*/*" || type == kind->second || type == kind->second.substr(0, 6) + "*";
  }
};
}  // namespace

std::unique_ptr<Gallery> Gallery::plain() { return std::make_unique<FolderGallery>(); }
std::string& Gallery::folder() {
  static auto* one = new std::string;
  return *one;
}
