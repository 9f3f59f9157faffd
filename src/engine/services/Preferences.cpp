#include "engine/services/Preferences.h"

#include <filesystem>
#include <mutex>
#include <nlohmann/json.hpp>

#include "engine/Engine.h"
#include "engine/base/MainThread.h"
#include "engine/services/Background.h"
#include "engine/services/Files.h"

namespace {
using Value = std::variant<int, std::string>;
struct Store {
  std::map<std::string, Value, std::less<>> values;
  std::string path;
  bool changed = false;
};
Store& store() {
  static auto* one = new Store;
  return *one;
}

// The newest state that waits for the disk. Writers take it in turn, so an older one never comes last.
struct Letter {
  std::string path, bytes;
};
struct Outbox {
  std::mutex taking, writing;
  std::optional<Letter> letter;
};
Outbox& outbox() {
  static auto* one = new Outbox;
  return *one;
}

void writeOutbox() {
  std::lock_guard writing(outbox().writing);
  std::optional<Letter> letter;
  {
    std::lock_guard taking(outbox().taking);
    letter.swap(outbox().letter);
  }
  if (!letter) return;
  const std::string error = Files::replace(letter->path, letter->bytes, Files::For::OwnerOnly);
  if (error.empty()) return;
  Log::error("The preferences can't be saved: {}", error);
  std::lock_guard taking(outbox().taking);
  if (!outbox().letter) outbox().letter.swap(letter);  // the next save tries again
}

void fillOutbox() {
  if (!std::exchange(store().changed, false) || store().path.empty()) return;
  nlohmann::json all = nlohmann::json::object();
  for (const auto& entry : store().values)
    std::visit([&](const auto& value) { all[entry.first] = value; }, entry.second);
  std::lock_guard taking(outbox().taking);
  outbox().letter = {store().path, all.dump(1, ' ', false, nlohmann::json::error_handler_t::replace)};
}

void saveWithTheNextFrame() {
  if (std::exchange(store().changed, true)) return;
  MainThread::post([] {
    fillOutbox();
    Background::run(writeOutbox);
  });
}

void put(std::string_view key, Value value) {
  const auto found = store().values.find(key);
  if (found != store().values.end() && found->second == value) return;
  store().values.insert_or_assign(std::string(key), std::move(value));
  saveWithTheNextFrame();
}

template <class T>
const T* get(std::string_view key) {
  const auto found = store().values.find(key);
  return found == store().values.end() ? nullptr : std::get_if<T>(&found->second);
}

// The reasons are our own words: the parser's would quote the file, and tokens stand in it.
void readFile(const std::string& bytes) {
  const nlohmann::json all = nlohmann::json::parse(bytes, nullptr, false);
  if (!all.is_object()) throw Failure("no list of preferences");
  for (const auto& [key, value] : all.items()) {
    if (value.is_string()) store().values[key] = value.get<std::string>();
    if (value.is_number_integer()) store().values[key] = int(value.get<int64_t>());
  }
}
}  // namespace

void Preferences::open(const std::string& folder) {
  close();
  Engine::onQuit(save);
  store().path = (std::filesystem::path(folder) / "preferences.json").string();
  std::error_code ignored;
  if (!std::filesystem::exists(store().path, ignored)) return;
  std::string error;
  const auto bytes = Files::read(store().path, &error);
  try {
    if (!bytes) throw Failure(error);
    readFile(*bytes);
  } catch (const std::exception& e) {
    store().values.clear();
    const std::string aside = store().path + ".damaged";
    std::filesystem::rename(store().path, aside, ignored);
    Log::error("The preferences can't be read and were set aside as {}: {}", aside, e.what());
  }
}

void Preferences::close() {
  save();
  store() = {};
  std::lock_guard taking(outbox().taking);
  outbox().letter.reset();
}

bool Preferences::has(std::string_view key) { return store().values.find(key) != store().values.end(); }
int Preferences::number(std::string_view key, int missing) {
  const int* value = get<int>(key);
  return value ? *value : missing;
}
std::string Preferences::text(std::string_view key, std::string_view missing) {
  const std::string* value = get<std::string>(key);
  return value ? *value : std::string(missing);
}
void Preferences::set(std::string_view key, int value) { put(key, value); }
void Preferences::set(std::string_view key, std::string_view value) { put(key, std::string(value)); }

void Preferences::remove(std::string_view key) {
  const auto found = store().values.find(key);
  if (found == store().values.end()) return;
  store().values.erase(found);
  saveWithTheNextFrame();
}
void Preferences::clear() {
  store().values.clear();
  saveWithTheNextFrame();
}

void Preferences::save() {
  fillOutbox();
  writeOutbox();
}
