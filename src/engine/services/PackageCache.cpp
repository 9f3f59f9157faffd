#include "engine/services/PackageCache.h"

#include <signal.h>
#include <unistd.h>

#include <charconv>
#include <filesystem>

#include "engine/services/Background.h"
#include "engine/services/Files.h"
#include "engine/services/Http.h"

namespace fs = std::filesystem;
using PackageCache::Delivery;

namespace {
struct Order {
  std::string name, address;
  int version;
  std::string path;  // in the cache
  Later<Delivery> later;
};
using OrderPtr = std::shared_ptr<const Order>;
using Key = std::pair<std::string, int>;

struct Cache {
  std::string folder;
  bool tidied = false;  // in this run
  std::map<Key, Later<Delivery>> underway;
  std::map<Key, std::weak_ptr<ContentPackage>> held;
};
Cache& cache() {
  static auto* one = new Cache;
  return *one;
}

fs::path folderOf(const std::string& name) { return fs::path(cache().folder) / name; }

// Names come from outside and become folders here.
bool fits(const std::string& name) {
  return !name.empty() && name.front() != '.' && name.find_first_of(std::string_view("/\\\0", 3)) == std::string::npos;
}

void deliver(const Order& order, Delivery delivery) {
  const Key key(order.name, order.version);
  cache().underway.erase(key);
  if (delivery.package)
    cache().held[key] = delivery.package;
  else
    Log::warning("No package \"{}\": {}", order.name, delivery.error);
  order.later.finish(std::move(delivery));
}

Delivery openFile(const std::string& path) {
  Delivery delivery;
  delivery.package = ContentPackage::openFile(path, &delivery.error);
  delivery.damaged = !delivery.package && fs::exists(path);
  return delivery;
}

// What has come lies beside the cache's file until it has proved to be a package.
void take(const OrderPtr& order, const std::string& fresh) {
  const auto delivery = std::make_shared<Delivery>();
  Background::run(
      [=] {
        *delivery = openFile(fresh);
        if (delivery->package) delivery->error = Files::moveInto(fresh, order->path);
        if (delivery->error.empty()) return;
        delivery->package.reset();
        std::error_code ignored;
        fs::remove(fresh, ignored);
      },
      [=] { deliver(*order, std::move(*delivery)); });
}

// Whose number a file bears that is still being fetched: "1.zip.77.fresh". 0: it is a package.
pid_t writerOf(const fs::path& file) {
  const std::string number = file.extension() == ".zip" ? "" : file.stem().extension().string();
  pid_t writer = 0;
  if (!number.empty()) std::from_chars(number.data() + 1, number.data() + number.size(), writer);
  return writer;
}
// What clients left that were ended while they fetched a package takes the room that others need.
void dropAbandoned() {
  if (std::exchange(cache().tidied, true)) return;
  std::error_code ignored;
  // Not a range, whose steps throw where a folder can't be read or another client has just removed it.
  for (fs::recursive_directory_iterator file(cache().folder, ignored), end; file != end; file.increment(ignored)) {
    const fs::path path = file->path();
    const pid_t writer = writerOf(path);
    if (writer > 0 && ::kill(writer, 0) != 0 && errno == ESRCH) fs::remove(path, ignored);
  }
}

void download(const OrderPtr& order) {
  dropAbandoned();
  Http::Request request{order->address};
  request.intoFile = fmt::format("{}.{}.fresh", order->path, ::getpid());
  request.onProgress = [order](float progress) { order->later.setProgress(progress); };
  request.then = [order, fresh = request.intoFile](const Http::Reply& reply) {
    if (const std::string failure = reply.failure(); !failure.empty()) return deliver(*order, {{}, failure});
    take(order, fresh);
  };
  Http::send(std::move(request));
}

void readFromDevice(const OrderPtr& order, const std::string& path, std::function<void(Delivery&)> then) {
  const auto delivery = std::make_shared<Delivery>();
  Background::run([=] { *delivery = openFile(path); }, [=] { then(*delivery); });
}
}  // namespace

void PackageCache::open(const std::string& folder) { cache() = {folder}; }
bool PackageCache::ready() { return !cache().folder.empty(); }

Later<Delivery> PackageCache::request(const std::string& name, const std::string& address, int version) {
  const Key key(name, version);
  if (const auto underway = cache().underway.find(key); underway != cache().underway.end()) return underway->second;

  const auto order =
      std::make_shared<const Order>(Order{name, address, version, folderOf(name) / (std::to_string(version) + ".zip")});
  if (const Package held = cache().held[key].lock()) {
    order->later.finish({held});
    return order->later;
  }
  cache().underway[key] = order->later;
  if (address.find("://") == std::string::npos) {
    readFromDevice(order, address, [order](Delivery& found) { deliver(*order, std::move(found)); });
  } else if (!ready() || !fits(name)) {
    deliver(*order, {{}, ready() ? "no package can have this name" : "the package cache isn't open"});
  } else if (std::error_code ignored; !fs::exists(order->path, ignored)) {
    download(order);
  } else {
    readFromDevice(order, order->path, [order](Delivery& found) {
      if (found.package) return deliver(*order, std::move(found));
      Log::warning("The package \"{}\" has been damaged on the device and is fetched again", order->name);
      download(order);
    });
  }
  return order->later;
}

bool PackageCache::has(const std::string& name, int version) {
  std::error_code ignored;
  return ready() && fits(name) && fs::exists(folderOf(name) / (std::to_string(version) + ".zip"), ignored);
}

void PackageCache::dropOlder(const std::string& name, int version) {
  if (!ready() || !fits(name)) return;
  std::erase_if(cache().held, [&](auto& held) { return held.first.first == name && held.first.second < version; });
  std::error_code ignored;
  for (const auto& file : fs::directory_iterator(folderOf(name), ignored)) {
    const std::string cached = file.path().stem();
    int its = version;
    std::from_chars(cached.data(), cached.data() + cached.size(), its);
    if (its < version) fs::remove(file.path(), ignored);
  }
}

void PackageCache::clear() {
  cache().held.clear();
  if (!ready()) return;
  std::error_code ignored;
  for (const auto& package : fs::directory_iterator(cache().folder, ignored)) fs::remove_all(package.path(), ignored);
}
