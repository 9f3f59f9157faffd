#include "engine/base/FromChars.h"

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <string>

std::from_chars_result fromChars(const char* first, const char* last, float& value) {
  // The C library takes more for a number: blanks and a plus in front, hexadecimal ones, words.
  const std::string_view signs = "0123456789.eE+-";
  const std::string digits(first, std::find_if(first, last, [&](char c) { return signs.find(c) == signs.npos; }));
  char* end = nullptr;
  errno = 0;
  const float read = std::strtof(digits.c_str(), &end);
  if (end == digits.c_str() || digits[0] == '+') return {first, std::errc::invalid_argument};
  const char* const rest = first + (end - digits.c_str());
  if (errno == ERANGE) return {rest, std::errc::result_out_of_range};
  value = read;
  return {rest, {}};
}
