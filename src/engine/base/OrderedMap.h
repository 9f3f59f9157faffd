#pragma once
#include <cstdint>
#include <deque>
#include <initializer_list>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/base/Failure.h"

// A map that is walked in the order of insertion, because lists on the screen show that order. Rows keep their
// address. A removed row's place is taken by the next new one, the place freed last first; an emptied map begins anew.
template <class Key, class Value, class Hash = std::hash<Key>>
class OrderedMap {
 public:
  using Row = std::pair<const Key, Value>;
  using value_type = Row;

  OrderedMap() = default;
  OrderedMap(std::initializer_list<Row> rows) {
    for (const Row& row : rows) add(row.first, row.second);
  }
  OrderedMap(const OrderedMap& other) : places_(other.places_), free_(other.free_), index_(other.index_) {}
  OrderedMap(OrderedMap&& other) noexcept { swap(other); }
  OrderedMap& operator=(OrderedMap other) noexcept {
    swap(other);
    return *this;
  }
  void swap(OrderedMap& other) noexcept {
    places_.swap(other.places_);
    free_.swap(other.free_);
    index_.swap(other.index_);
  }

  size_t size() const { return index_.size(); }
  bool empty() const { return index_.empty(); }
  bool contains(const Key& key) const { return index_.count(key) != 0; }

  Value* find(const Key& key) {
    auto it = index_.find(key);
    return it == index_.end() ? nullptr : &places_[it->second]->second;
  }
  const Value* find(const Key& key) const { return const_cast<OrderedMap*>(this)->find(key); }

  // Throws when the key is missing: only what asked for it is given up.
  Value& at(const Key& key) {
    if (Value* value = find(key)) return *value;
    throw Failure("no such key in the map");
  }
  const Value& at(const Key& key) const { return const_cast<OrderedMap*>(this)->at(key); }
  Value get(const Key& key, Value otherwise = {}) const {
    const Value* value = find(key);
    return value ? *value : otherwise;
  }

  Value& operator[](const Key& key) {
    if (Value* value = find(key)) return *value;
    return insert(key, Value{});
  }

  // False, and nothing changed, when the key is there already.
  bool add(const Key& key, Value value) {
    if (contains(key)) return false;
    insert(key, std::move(value));
    return true;
  }
  // Replaces in place: the row keeps its position.
  Value& set(const Key& key, Value value) {
    if (Value* old = find(key)) return *old = std::move(value);
    return insert(key, std::move(value));
  }

  bool erase(const Key& key) {
    auto it = index_.find(key);
    if (it == index_.end()) return false;
    places_[it->second].reset();
    free_.push_back(it->second);
    index_.erase(it);
    if (index_.empty()) clear();
    return true;
  }
  template <class Test>
  size_t eraseIf(Test test) {
    size_t erased = 0;
    for (const Key& key : keys())
      if (Value* value = find(key); value && test(key, *value)) erased += erase(key);
    return erased;
  }
  void clear() {
    places_.clear();
    free_.clear();
    index_.clear();
  }
  void reserve(size_t count) { index_.reserve(count); }

  // For walks whose body may add or remove rows.
  std::vector<Key> keys() const {
    std::vector<Key> all;
    all.reserve(size());
    for (const Row& row : *this) all.push_back(row.first);
    return all;
  }

  template <class Places, class R>
  class Walk {
   public:
    using iterator_category = std::forward_iterator_tag;
    using value_type = Row;
    using difference_type = std::ptrdiff_t;
    using pointer = R*;
    using reference = R&;
    Walk() = default;
    Walk(Places* places, size_t at) : places_(places), at_(at) { skipFree(); }
    R& operator*() const { return *(*places_)[at_]; }
    R* operator->() const { return &**this; }
    Walk& operator++() {
      ++at_;
      skipFree();
      return *this;
    }
    Walk operator++(int) {
      Walk old = *this;
      ++*this;
      return old;
    }
    // Past the end is past the end, however much the map has grown or shrunk during the walk.
    bool operator==(const Walk& other) const { return done() ? other.done() : !other.done() && at_ == other.at_; }

   private:
    bool done() const { return !places_ || at_ >= places_->size(); }
    void skipFree() {
      while (at_ < places_->size() && !(*places_)[at_]) ++at_;
    }
    Places* places_ = nullptr;
    size_t at_ = 0;
  };
  using iterator = Walk<std::deque<std::optional<Row>>, Row>;
  using const_iterator = Walk<const std::deque<std::optional<Row>>, const Row>;
  iterator begin() { return {&places_, 0}; }
  iterator end() { return {&places_, places_.size()}; }
  const_iterator begin() const { return {&places_, 0}; }
  const_iterator end() const { return {&places_, places_.size()}; }

 private:
  Value& insert(const Key& key, Value value) {
    uint32_t place;
    if (free_.empty()) {
      place = uint32_t(places_.size());
      places_.emplace_back(std::in_place, key, std::move(value));
    } else {
      place = free_.back();
      free_.pop_back();
      places_[place].emplace(key, std::move(value));
    }
    index_.emplace(key, place);
    return places_[place]->second;
  }

  std::deque<std::optional<Row>> places_;
  std::vector<uint32_t> free_;
  std::unordered_map<Key, uint32_t, Hash> index_;
};
