#pragma once
#include "engine/Precompiled.h"

// The few entries that a table's row carries, in the order of their cells. Offers what OrderedMap offers for reading
// and filling, without its cost for each of a hundred thousand rows; a new entry may move the others.
template <class Key, class Value>
class SmallMap {
 public:
  using Entry = std::pair<Key, Value>;
  SmallMap() = default;
  SmallMap(std::initializer_list<Entry> entries) : entries_(entries) {}

  size_t size() const { return entries_.size(); }
  bool empty() const { return entries_.empty(); }
  auto begin() { return entries_.begin(); }
  auto end() { return entries_.end(); }
  auto begin() const { return entries_.begin(); }
  auto end() const { return entries_.end(); }
  void clear() { entries_.clear(); }
  void reserve(size_t count) { entries_.reserve(count); }

  const Value* find(const Key& key) const {
    for (const Entry& entry : entries_)
      if (entry.first == key) return &entry.second;
    return nullptr;
  }
  Value* find(const Key& key) { return const_cast<Value*>(std::as_const(*this).find(key)); }
  bool contains(const Key& key) const { return find(key) != nullptr; }
  const Value& at(const Key& key) const {
    if (const Value* value = find(key)) return *value;
    throw Failure("no such key in the row");
  }
  Value& at(const Key& key) { return const_cast<Value&>(std::as_const(*this).at(key)); }
  Value get(const Key& key, Value otherwise = {}) const {
    const Value* value = find(key);
    return value ? *value : otherwise;
  }

  Value& operator[](const Key& key) {
    if (Value* value = find(key)) return *value;
    return entries_.emplace_back(key, Value{}).second;
  }
  // False, and nothing changed, when the key is there already.
  bool add(const Key& key, Value value) {
    if (contains(key)) return false;
    entries_.emplace_back(key, std::move(value));
    return true;
  }
  Value& set(const Key& key, Value value) { return (*this)[key] = std::move(value); }

  std::vector<Key> keys() const {
    std::vector<Key> all;
    for (const Entry& entry : entries_) all.push_back(entry.first);
    return all;
  }

 private:
  std::vector<Entry> entries_;
};
