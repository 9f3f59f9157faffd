#include "core/Numbers.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace {
// Sets the commas of what stands before the point.
std::string withCommas(std::string digits) {
  const size_t first = digits[0] == '-' ? 1 : 0;
  for (size_t at = std::min(digits.find('.'), digits.size()); at > first + 3;) digits.insert(at -= 3, 1, ',');
  return digits;
}

// Halves round away from 0, also those that a double holds a little too small.
std::string rounded(double number, int decimals) {
  return fmt::format("{:.{}f}", number + std::copysign(1e-9, number), decimals);
}
}  // namespace

std::string grouped(int64_t number) { return withCommas(std::to_string(number)); }

std::string formatNumber(double number) {
  if (!std::isfinite(number)) return "0";
  std::string text = rounded(number, 3);
  text.erase(text.find_last_not_of('0') + 1);
  if (text.back() == '.') text.pop_back();
  return text == "-0" ? "0" : withCommas(text);
}

std::string withDecimals(double number, int decimals) { return withCommas(rounded(number, decimals)); }
