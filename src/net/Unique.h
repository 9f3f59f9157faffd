#pragma once
#include <fmt/format.h>

#include <compare>
#include <concepts>
#include <cstdint>
#include <functional>

template <class T>
concept Told = std::integral<T> && std::copyable<T>;  // goes before what is merely integral

// The numbers that the server gives are alike on the line, not in the code: who stands on the map and whose character
// it is don't mix. One written in the code is taken as it stands, any other says what it is: FieldId(message.detail).
template <class Of>
struct Unique {
  uint32_t value = 0;  // 0: nobody

  constexpr Unique() = default;
  consteval Unique(std::integral auto written) : value(uint32_t(written)) {}
  constexpr explicit Unique(Told auto told) : value(uint32_t(told)) {}
  constexpr explicit operator bool() const { return value != 0; }
  constexpr bool operator==(const Unique&) const = default;
  constexpr auto operator<=>(const Unique&) const = default;
};

using FieldId = Unique<struct OnTheField>;         // who or what stands on the map, as long as it stands there
using CharId = Unique<struct SomebodysCharacter>;  // of a player, also of one who is far away or signed out

template <class Of>
struct std::hash<Unique<Of>> {
  size_t operator()(Unique<Of> number) const noexcept { return number.value; }
};
template <class Of>
struct fmt::formatter<Unique<Of>> : fmt::formatter<uint32_t> {
  auto format(Unique<Of> number, format_context& out) const { return formatter<uint32_t>::format(number.value, out); }
};
