#pragma once
#include <map>
#include <string>
#include <string_view>
#include <type_traits>

// An enumeration whose names are data: text keys, sprite names and log lines are built from them.
//   NAMED_ENUM(PCSex, int, Man = 0, Woman)     nameOf(PCSex::Man) == "Man"
#define NAMED_ENUM(Type, Base, ...)                              \
  enum class Type : Base { __VA_ARGS__ };                        \
  inline const std::map<long long, std::string>& namesOf(Type) { \
    static const auto names = namesInList(#__VA_ARGS__);         \
    return names;                                                \
  }

std::map<long long, std::string> namesInList(std::string_view list);

// Empty for a value without a name.
template <class E>
requires std::is_enum_v<E> std::string nameOf(E value) {
  const auto& names = namesOf(value);
  auto it = names.find(static_cast<long long>(value));
  return it == names.end() ? std::string() : it->second;
}
template <class E>
requires std::is_enum_v<E> std::string nameOrNumber(E value) {
  const std::string name = nameOf(value);
  return name.empty() ? std::to_string(static_cast<long long>(value)) : name;
}
