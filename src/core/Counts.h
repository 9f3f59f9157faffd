#pragma once
#include <algorithm>

// How many there are, as a message tells it: not so many that a damaged one overflows what is reckoned with it.
constexpr int countOf(int told) {
  constexpr int most = 1'000'000'000;
  return std::clamp(told, 0, most);
}
