#include "engine/services/Folders.h"

#include <cstdlib>
#include <filesystem>

std::string Folders::project() { return PROJECT_FOLDER; }

std::string Folders::data, Folders::cache, Folders::content;

namespace {
std::filesystem::path systems(const char* setting, const char* belowHome) {
  const char* set = std::getenv(setting);
  if (set && *set == '/') return set;
  const char* home = std::getenv("HOME");
  return std::filesystem::path(home ? home : "") / belowHome;
}
}  // namespace

void Folders::useSystems(const std::string& program) {
  data = systems("XDG_DATA_HOME", ".local/share") / program;
  cache = systems("XDG_CACHE_HOME", ".cache") / program;
  std::error_code ignored;
  content = std::filesystem::read_symlink("/proc/self/exe", ignored).parent_path() / "content";
}
