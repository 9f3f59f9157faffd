#include "engine/content/ContentPackage.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>
#include <zip.h>

#include <cstring>

namespace {
// A few bytes can claim to fill all memory.
constexpr zip_uint64_t mostThatPackingSaves = 100, alwaysAllowed = 16 * 1024 * 1024;

struct Discard {
  void operator()(zip_t* archive) const { zip_discard(archive); }
  void operator()(zip_source_t* source) const { zip_source_free(source); }
  void operator()(zip_file_t* file) const { zip_fclose(file); }
};
template <class T>
using Owned = std::unique_ptr<T, Discard>;

// So large that they stay in the file, and so dense that packing them again would save nothing.
bool isLarge(std::string_view kind) { return kind == "sprite" || kind == "sound" || kind == "film"; }

[[noreturn]] void fail(std::string_view what, zip_error_t* why = nullptr) {
  throw Failure(why ? fmt::format("{}: {}", what, zip_error_strerror(why)) : std::string(what));
}

// The archive takes the source over only when it opens.
Owned<zip_t> openArchive(Owned<zip_source_t>& source, int flags) {
  zip_error_t error;
  zip_error_init(&error);
  Owned<zip_t> archive(zip_open_from_source(source.get(), flags, &error));
  if (!archive) fail("no content package", &error);
  source.release();
  return archive;
}

std::string readFile(zip_t* archive, zip_uint64_t index, const zip_stat_t& facts, zip_uint64_t& room) {
  if (facts.size > room) fail("the package claims to hold too much");
  room -= facts.size;
  Owned<zip_file_t> file(zip_fopen_index(archive, index, 0));
  if (!file) fail(facts.name, zip_get_error(archive));
  std::string bytes(facts.size, '\0');
  const zip_int64_t got = zip_fread(file.get(), bytes.data(), bytes.size());
  char beyond;
  if (got != zip_int64_t(bytes.size()) || zip_fread(file.get(), &beyond, 1) != 0)  // the last read checks the sum
    fail(facts.name, zip_file_get_error(file.get()));
  return bytes;
}

std::vector<Asset> readAssets(const std::string& bytes) {
  if (bytes.empty()) fail("an empty file is no content package");
  Owned<zip_source_t> source(zip_source_buffer_create(bytes.data(), bytes.size(), 0, nullptr));
  if (!source) fail("no memory for the package");
  const Owned<zip_t> archive = openArchive(source, ZIP_RDONLY | ZIP_CHECKCONS);
  std::vector<Asset> assets;
  zip_uint64_t room = bytes.size() * mostThatPackingSaves + alwaysAllowed;
  for (zip_int64_t i = 0; i < zip_get_num_entries(archive.get(), 0); ++i) {
    zip_stat_t facts;
    if (zip_stat_index(archive.get(), zip_uint64_t(i), 0, &facts)) fail("damaged entry", zip_get_error(archive.get()));
    const std::string_view path = facts.name;
    const size_t slash = path.find('/');
    if (slash == std::string_view::npos) fail(fmt::format("{} has no kind", path));
    if (path.ends_with('/')) continue;  // archivers list folders too
    assets.push_back({std::string(path.substr(slash + 1)), std::string(path.substr(0, slash)),
                      readFile(archive.get(), zip_uint64_t(i), facts, room)});
  }
  return assets;
}

void add(zip_t* archive, const Asset& asset) {
  const std::string path = asset.kind + "/" + asset.name;
  Owned<zip_source_t> bytes(zip_source_buffer(archive, asset.bytes.data(), asset.bytes.size(), 0));
  if (!bytes) fail(path, zip_get_error(archive));
  const zip_int64_t index = zip_file_add(archive, path.c_str(), bytes.get(), ZIP_FL_ENC_UTF_8);
  if (index < 0) fail(path, zip_get_error(archive));
  bytes.release();
  if (isLarge(asset.kind)) zip_set_file_compression(archive, zip_uint64_t(index), ZIP_CM_STORE, 0);
  const zip_uint16_t firstDay = 1 << 5 | 1;  // the same assets always give the same package
  zip_file_set_dostime(archive, zip_uint64_t(index), 0, firstDay, 0);
}

std::string readAt(int file, size_t from, size_t size) {  // empty when it is no longer whole
  std::string bytes(size, '\0');
  for (size_t got = 0; got < size;) {
    const ssize_t more = ::pread(file, bytes.data() + got, size - got, off_t(from + got));
    if (more <= 0) return {};
    got += size_t(more);
  }
  return bytes;
}

std::string readAll(zip_source_t* source) {
  zip_stat_t facts;
  if (zip_source_stat(source, &facts) || zip_source_open(source)) fail("the package", zip_source_error(source));
  std::string bytes(facts.size, '\0');
  const zip_int64_t got = zip_source_read(source, bytes.data(), bytes.size());
  zip_source_close(source);
  if (got != zip_int64_t(bytes.size())) fail("the package was cut");
  return bytes;
}
}  // namespace

std::shared_ptr<ContentPackage> ContentPackage::open(const std::string& bytes, std::string* error) {
  try {
    auto package = std::make_shared<ContentPackage>();
    package->assets_ = readAssets(bytes);
    for (const Asset& asset : package->assets_) package->byNameAndKind_.try_emplace({asset.name, asset.kind}, &asset);
    return package;
  } catch (const std::exception& e) {
    if (error) *error = e.what();
    return {};
  }
}

std::shared_ptr<ContentPackage> ContentPackage::openFile(const std::string& path, std::string* error) {
  const std::shared_ptr<const int> file(new int(::open(path.c_str(), O_RDONLY | O_CLOEXEC)), [](const int* one) {
    if (*one >= 0) ::close(*one);
    delete one;
  });
  struct stat facts {};
  if (*file < 0 || ::fstat(*file, &facts) != 0) {
    if (error) *error = std::strerror(errno);
    return {};
  }
  const std::string whole = readAt(*file, 0, size_t(facts.st_size));
  auto package = open(whole, error);
  if (!package) return {};
  package->file_ = file;
  package->leaveInFile(whole);
  return package;
}
// They aren't packed: their bytes stand in the file as they are. One entry follows the other, each behind its head.
void ContentPackage::leaveInFile(const std::string& file) {
  const std::string_view whole = file;
  constexpr size_t head = 30;
  const auto number = [&](size_t at, size_t size) {
    size_t value = 0;
    std::memcpy(&value, &whole[at], size);
    return value;
  };
  for (size_t at = 0; at + head <= whole.size() && whole.substr(at).starts_with("PK\3\4");) {
    const std::string_view path = whole.substr(at + head, number(at + 26, 2));
    const size_t from = at + head + path.size() + number(at + 28, 2), slash = path.find('/');
    at = from + number(at + 18, 4);
    if (slash == path.npos || at > whole.size()) continue;
    const std::string_view kind = path.substr(0, slash);
    const Asset* const found = isLarge(kind) ? find(path.substr(slash + 1), kind) : nullptr;
    if (!found || whole.substr(from, at - from) != found->bytes) continue;  // another archiver has packed it
    Asset& asset = assets_[size_t(found - assets_.data())];
    inFile_[&asset] = {from, asset.bytes.size()};
    std::string().swap(asset.bytes);
  }
}
std::string ContentPackage::read(const Asset& asset) const {
  const auto place = inFile_.find(&asset);
  return place == inFile_.end() ? asset.bytes : readAt(*file_, place->second.from, place->second.size);
}

std::string ContentPackage::pack(const std::vector<Asset>& assets) {
  if (assets.empty()) return std::string("PK\5\6") + std::string(18, '\0');  // the library writes no empty archive
  Owned<zip_source_t> source(zip_source_buffer_create(nullptr, 0, 0, nullptr));
  zip_source_t* const kept = source.get();
  zip_source_keep(kept);
  const Owned<zip_source_t> written(kept);
  Owned<zip_t> archive = openArchive(source, ZIP_CREATE | ZIP_TRUNCATE);
  for (const Asset& asset : assets) add(archive.get(), asset);
  if (zip_close(archive.get())) fail("packing", zip_get_error(archive.get()));
  archive.release();
  return readAll(kept);
}

const Asset* ContentPackage::find(std::string_view name, std::string_view kind) const {
  const auto found = byNameAndKind_.find({name, kind});
  return found == byNameAndKind_.end() ? nullptr : found->second;
}
