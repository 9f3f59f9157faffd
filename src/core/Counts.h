#pragma once
#include <algorithm>

// How many there are, as a message tells it: not so many that a damaged one overflows what is reckoned with it.
constexpr int mostToReckon = 1'000'000'000;
constexpr int countOf(int told) { return std::clamp(told, 0, mostToReckon); }
constexpr int amountOf(int told) { return std::clamp(told, -mostToReckon, mostToReckon); }  // may be below 0
