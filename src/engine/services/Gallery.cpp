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
    if (extension == ".png") return type == "image/png" || type == "image/*";
    return (extension == ".jpg" || extension == ".jpeg") && (type == "image/jpeg" || type == "image/*");
  }
};
}  // namespace

std::unique_ptr<Gallery> Gallery::plain() { return std::make_unique<FolderGallery>(); }
std::string& Gallery::folder() {
  static auto* one = new std::string;
  return *one;
}
