#pragma once
#include <charconv>
#include <concepts>

// std::from_chars, also for fractions: the library of many a phone reads whole numbers alone.
template <std::integral Whole>
std::from_chars_result fromChars(const char* first, const char* last, Whole& value) {
  return std::from_chars(first, last, value);
}
std::from_chars_result fromChars(const char* first, const char* last, float& value);
