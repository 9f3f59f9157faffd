#pragma once
#include <fmt/format.h>

#include <algorithm>
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <iosfwd>
#include <span>
#include <string>
#include <string_view>

#include "engine/base/Failure.h"

// The pieces that messages are made of. They lie in memory as they travel.

// Texts are UTF-8 everywhere else; these keep at most N-1 units when filled, never half a character, and always end.
namespace net {
void putUnits(char16_t* units, size_t room, std::string_view text);
std::string textOf(const char16_t* units, size_t room);
std::string lineOf(const char16_t* units, size_t room);
void putBytes(char* bytes, size_t room, std::string_view text);
std::string textOf(const char* bytes, size_t room);
void print(std::ostream& out, std::string_view text);
}  // namespace net

template <class Unit, size_t N, bool line = false>
struct WireText {
  Unit units[N] = {};

  WireText() = default;
  WireText(std::string_view text) { set(text); }
  WireText(const std::string& text) { set(text); }
  WireText(const char* text) { set(text); }

  std::string str() const {  // up to the first zero, or all of it
    if constexpr (line)
      return net::lineOf(units, N);
    else
      return net::textOf(units, N);
  }
  operator std::string() const { return str(); }
  bool empty() const { return units[0] == 0; }

  friend bool operator==(const WireText& a, const WireText& b) { return a.str() == b.str(); }
  template <std::convertible_to<std::string_view> Text>
  friend bool operator==(const WireText& a, const Text& b) {
    return a.str() == std::string_view(b);
  }
  friend void PrintTo(const WireText& text, std::ostream* out) { net::print(*out, text.str()); }

 private:
  void set(std::string_view text) {
    if constexpr (sizeof(Unit) == 2)
      net::putUnits(units, N, text);
    else
      net::putBytes(units, N, text);
  }
};
template <size_t N>
using Str16 = WireText<char16_t, N>;
template <size_t N>
using Str8 = WireText<char, N>;
// What players write on one line, names above all. It stands among other texts, so it reads as plain letters: no
// mark-up, no breaks, no accents in towers.
template <size_t N>
using Line16 = WireText<char16_t, N, true>;

template <class Unit, size_t N, bool line>
struct fmt::formatter<WireText<Unit, N, line>> : fmt::formatter<std::string_view> {
  template <class Context>
  auto format(const WireText<Unit, N, line>& text, Context& context) const {
    return fmt::formatter<std::string_view>::format(text.str(), context);
  }
};

// Sent as 1 or 0; whatever else comes in is true.
struct Bool32 {
  int32_t value = 0;
  Bool32() = default;
  Bool32(bool on) : value(on) {}
  operator bool() const { return value != 0; }
};

// A fixed list. An index that the server made up throws instead of reading what lies behind.
template <class T, size_t N>
struct Array {
  T items[N] = {};

  T& operator[](size_t at) { return items[checked(at)]; }
  const T& operator[](size_t at) const { return items[checked(at)]; }
  static constexpr size_t size() { return N; }
  T* data() { return items; }
  const T* data() const { return items; }
  T* begin() { return items; }
  T* end() { return items + N; }
  const T* begin() const { return items; }
  const T* end() const { return items + N; }

 private:
  static size_t checked(size_t at) {
    if (at >= N) throw Failure(fmt::format("index {} in a list of {} of a message", int64_t(at), N));
    return at;
  }
};

// The filled part of a list whose length travels in a field of its own.
template <class T, size_t N, class Count>
std::span<T> firstN(Array<T, N>& list, Count count) {
  return {list.items, count > 0 ? std::min(size_t(count), N) : 0};
}
template <class T, size_t N, class Count>
std::span<const T> firstN(const Array<T, N>& list, Count count) {
  return {list.items, count > 0 ? std::min(size_t(count), N) : 0};
}
