#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Math.h"
#include "engine/content/ContentPackage.h"
#include "engine/media/Curve.h"
#include "engine/services/Json.h"

// Reads definitions out of content packages. A definition names its fields once, each as it stands in the package:
//   struct PetInfo { static constexpr const char* type = "PetInfo";  int Index = 0;
//                    void fields(RecordReader& r) { r("Index", Index); } };
// What the record lacks keeps its default.
class RecordReader {
 public:
  explicit RecordReader(Json json, std::string suffix = {}) : json_(std::move(json)), suffix_(std::move(suffix)) {}

  template <class T>
  void operator()(const char* name, T& value) {
    if (const Json field = json_[name + suffix_]) read(field, value);
  }
  // Three levels of the same fields: the names of the second and third end in their level.
  template <class T>
  void levels(std::array<T, 3>& all) {
    static constexpr const char* suffixes[] = {"", "_Level2", "_Level3"};
    for (size_t i = 0; i < all.size(); ++i) {
      RecordReader one(json_, suffixes[i]);
      all[i].fields(one);
    }
  }

 private:
  template <class T>
  static void read(const Json& from, T& to) {
    if constexpr (std::is_same_v<T, bool>)
      to = from.flag();
    else if constexpr (std::is_enum_v<T>)
      to = T(from.number(int(to)));
    else if constexpr (std::is_integral_v<T>)
      to = T(from.number(int(to)));
    else if constexpr (std::is_floating_point_v<T>)
      to = decimal(from, to);
    else if constexpr (std::is_same_v<T, std::string>)
      to = from.text(to);
    else if constexpr (std::is_same_v<T, Vec2>)
      to = {decimal(from.item(0), to.x), decimal(from.item(1), to.y)};
    else if constexpr (std::is_same_v<T, Vec3>)
      to = {decimal(from.item(0), to.x), decimal(from.item(1), to.y), decimal(from.item(2), to.z)};
    else if constexpr (std::is_same_v<T, Curve>)
      to = curve(from, to);
    else if constexpr (std::is_same_v<T, Color>)
      Color::parse(from.text(), to);
    else {
      RecordReader inner(from);
      to.fields(inner);
    }
  }
  template <class T>
  static void read(const Json& from, std::vector<T>& to) {
    to.clear();
    for (const Json& item : from.items()) read(item, to.emplace_back());
  }
  template <class T, size_t N>
  static void read(const Json& from, std::array<T, N>& to) {
    for (size_t i = 0; i < std::min(N, from.size()); ++i) read(from.item(i), to[i]);
  }
  template <class T>
  static void read(const Json& from, OrderedMap<int, T>& to) {
    to.clear();
    for (const std::string& key : from.keys()) read(from[key], to[std::atoi(key.c_str())]);
  }
  static float decimal(const Json& from, float otherwise);
  static Curve curve(const Json& from, const Curve& otherwise);

  Json json_;
  std::string suffix_;
};

const Asset* findRecord(const Package& package, std::string_view name, std::string_view type, Json& json);

// None when the package isn't there, or has no definition of this name and type.
template <class T>
std::shared_ptr<const T> loadRecord(const Package& package, std::string_view name) {
  Json json;
  if (!findRecord(package, name, T::type, json)) return nullptr;
  auto record = std::make_shared<T>();
  RecordReader reader(json);
  record->fields(reader);
  return record;
}

// Definitions that were asked for, by key. All callers get the same one. A missing one is asked for again next time.
template <class Key, class T>
class RecordCache {
 public:
  std::shared_ptr<const T> load(const Key& key, const Package& package, std::string_view name) {
    if (const auto* held = all_.find(key)) return *held;
    const auto record = loadRecord<T>(package, name);
    if (record) all_.set(key, record);
    return record;
  }
  const T* held(const Key& key) const {  // none: it hasn't been asked for
    const auto* record = all_.find(key);
    return record ? record->get() : nullptr;
  }
  void clear() { all_.clear(); }
  size_t size() const { return all_.size(); }

 private:
  OrderedMap<Key, std::shared_ptr<const T>> all_;
};
