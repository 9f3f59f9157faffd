#include "engine/services/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>
#include <system_error>

namespace {
std::string why(int code = errno) { return std::generic_category().message(code); }

// A descriptor that closes itself. Closing can still report that the disk was full.
struct Descriptor {
  int number;
  ~Descriptor() {
    if (number >= 0) ::close(number);
  }
  bool close() { return ::close(std::exchange(number, -1)) == 0; }
};

bool writeAll(int file, std::string_view bytes) {
  while (!bytes.empty()) {
    const ssize_t written = ::write(file, bytes.data(), bytes.size());
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) return false;
    bytes.remove_prefix(size_t(written));
  }
  return true;
}

// Another client may be writing the same file: one after the other, and never into one that has got its place already.
bool openAlone(Descriptor& file, const std::string& path, mode_t mode) {
  struct stat own {};
  struct stat there {};
  do {
    if (file.number >= 0) file.close();
    file.number = ::open(path.c_str(), O_WRONLY | O_CREAT | O_CLOEXEC, mode);
    if (file.number < 0 || ::flock(file.number, LOCK_EX) || ::fstat(file.number, &own)) return false;
  } while (::stat(path.c_str(), &there) || own.st_ino != there.st_ino);
  return ::ftruncate(file.number, 0) == 0 && ::fchmod(file.number, mode) == 0;
}

bool sync(const std::string& path) {
  const Descriptor file{::open(path.c_str(), O_RDONLY | O_CLOEXEC)};
  return file.number >= 0 && ::fsync(file.number) == 0;
}

std::string folderOf(const std::string& path) {
  const std::string folder = std::filesystem::path(path).parent_path();
  return folder.empty() ? "." : folder;
}
}  // namespace

std::optional<std::string> Files::read(const std::string& path, std::string* error) {
  const Descriptor file{::open(path.c_str(), O_RDONLY | O_CLOEXEC)};
  std::string bytes;
  ssize_t got = -1;
  if (file.number >= 0) {
    struct stat facts {};
    if (::fstat(file.number, &facts) == 0) bytes.reserve(size_t(facts.st_size) + 1);
    char buffer[65536];
    while ((got = ::read(file.number, buffer, sizeof buffer)) > 0 || (got < 0 && errno == EINTR))
      if (got > 0) bytes.append(buffer, size_t(got));
  }
  if (got == 0) return bytes;
  if (error) *error = why();
  return {};
}

std::string Files::replace(const std::string& path, std::string_view bytes, For readers) {
  std::error_code failed;
  std::filesystem::create_directories(folderOf(path), failed);
  if (failed) return failed.message();

  const std::string beside = path + ".new";
  const mode_t mode = readers == For::OwnerOnly ? 0600 : 0644;
  Descriptor file{-1};
  if (!openAlone(file, beside, mode)) return why();
  if (!writeAll(file.number, bytes) || ::fsync(file.number)) {
    const std::string error = why();
    ::unlink(beside.c_str());
    return error;
  }
  return moveInto(beside, path);
}

std::string Files::moveInto(const std::string& from, const std::string& path) {
  if (!sync(from) || ::rename(from.c_str(), path.c_str())) {
    const std::string error = why();
    ::unlink(from.c_str());
    return error;
  }
  sync(folderOf(path));  // the new name itself; where a disk can't do that, the file is whole all the same
  return {};
}
