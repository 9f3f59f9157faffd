#pragma once
#include "engine/base/Clock.h"
#include "startup/definitions/RecordReader.h"

// Definitions that a small device can't keep all of: those asked for longest ago go first.
template <class T>
class RecentRecords {
 public:
  std::shared_ptr<const T> use(const std::string& name) {  // notes the time
    Entry* entry = all_.find(name);
    if (!entry) return nullptr;
    entry->useTime = float(Clock::realTime());
    return entry->record;
  }
  bool load(const std::string& name, const Package& package) {
    auto record = loadRecord<T>(package, name);
    if (!record) return false;
    all_.set(name, {std::move(record), float(Clock::realTime())});
    return true;
  }
  // Down to `limit`, but never the one of this name.
  void cut(int limit, const std::string& kept) {
    std::vector<std::pair<float, std::string>> byAge;
    for (auto& [name, entry] : all_) byAge.emplace_back(entry.useTime, name);
    std::stable_sort(byAge.begin(), byAge.end(), [](auto& a, auto& b) { return a.first < b.first; });
    for (auto& [time, name] : byAge) {
      if (int(all_.size()) <= limit) return;
      if (name != kept) all_.erase(name);
    }
  }
  int size() const { return int(all_.size()); }
  std::vector<std::string> names() const { return all_.keys(); }
  void clear() { all_.clear(); }

 private:
  struct Entry {
    std::shared_ptr<const T> record;
    float useTime = 0;
  };
  OrderedMap<std::string, Entry> all_;
};
