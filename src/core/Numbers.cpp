#include "core/Numbers.h"

#include <fmt/format.h>

#include <cmath>

std::string grouped(int64_t number) {
  std::string digits = std::to_string(number);
  const int first = number < 0 ? 1 : 0;
  for (int at = int(digits.size()) - 3; at > first; at -= 3) digits.insert(size_t(at), 1, ',');
  return digits;
}

std::string formatNumber(double number) {
  if (!std::isfinite(number)) return "0";
  std::string text = fmt::format("{:.3f}", std::abs(number));
  const size_t point = text.find('.');
  std::string whole = text.substr(0, point), decimals = text.substr(point);
  for (int at = int(whole.size()) - 3; at > 0; at -= 3) whole.insert(size_t(at), 1, ',');
  decimals.erase(decimals.find_last_not_of('0') + 1);
  if (decimals == ".") decimals.clear();
  const std::string written = whole + decimals;
  return number < 0 && written != "0" ? "-" + written : written;
}
