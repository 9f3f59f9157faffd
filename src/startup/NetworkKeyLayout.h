#pragma once
#include <cstddef>

// Where the pieces of the packets' key lie in the text that carries it. The operator's service scrambles by the same
// layout.
namespace networkkey {
struct Group {
  size_t place;  // four characters from here
  int part;      // belong to this of the three numbers
  bool infront;  // before the characters that it has already, not behind them
};
inline constexpr Group groups[] = {{3, 1, false}, {7, 0, true},  {11, 2, false},
                                   {15, 0, true}, {19, 1, true}, {23, 2, false}};
// Three lengths, six groups, three turns; and a digit at either end.
inline constexpr size_t mixedLength = 30, shortestCarrier = mixedLength + 2;
}  // namespace networkkey
