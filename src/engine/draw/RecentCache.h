#pragma once
#include <functional>
#include <unordered_map>
#include <utility>

// Keeps what was used lately. Two halves: when the young one is full it becomes the old one, and what nobody asked for
// since then goes, one with each further use: all at once would hold up a frame. No other bookkeeping.
template <class Key, class Value, class Hash = std::hash<Key>>
class RecentCache {
 public:
  explicit RecentCache(size_t most) : half_(most / 2) {}

  // None when it isn't there. Stays valid until the next add() of something that weighs anything.
  Value* find(const Key& key) {
    if (!gone_.empty()) gone_.erase(gone_.begin());
    if (auto it = young_.find(key); it != young_.end()) return &it->second.value;
    auto it = old_.find(key);
    if (it == old_.end()) return nullptr;
    auto node = old_.extract(it);
    oldWeight_ -= node.mapped().weight;
    youngWeight_ += node.mapped().weight;
    return &young_.insert(std::move(node)).position->second.value;
  }

  Value& add(const Key& key, Value value, size_t weight = 1) {
    if (weight > 0 && youngWeight_ + weight > half_ && !young_.empty()) age();
    youngWeight_ += weight;
    return young_.insert_or_assign(key, Weighed{std::move(value), weight}).first->second.value;
  }

  void age() {  // what nobody asks for until the next call goes
    gone_ = std::exchange(old_, std::exchange(young_, {}));
    young_.reserve(old_.size());
    oldWeight_ = std::exchange(youngWeight_, 0);
  }

  void clear() {
    young_.clear();
    old_.clear();
    gone_.clear();
    youngWeight_ = oldWeight_ = 0;
  }
  size_t size() const { return young_.size() + old_.size(); }
  size_t weight() const { return youngWeight_ + oldWeight_; }

 private:
  struct Weighed {
    Value value;
    size_t weight;
  };
  using Half = std::unordered_map<Key, Weighed, Hash>;
  Half young_, old_, gone_;
  size_t half_, youngWeight_ = 0, oldWeight_ = 0;
};
