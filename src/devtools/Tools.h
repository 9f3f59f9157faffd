#pragma once
#include <cmath>
#include <optional>

#include "engine/base/FromChars.h"
#include "engine/ui/Widget.h"

// Tools for those who build the game. Players' builds know no developers' server, and show none of them.
namespace devtools {
bool allowed();
void install();  // into the running client; does nothing where they aren't allowed

// What somebody has written into a field; none: it is no such number.
template <class Number>
std::optional<Number> written(const Widget& field) {
  const std::string& text = field.text();
  Number value{};
  const auto [end, failure] = fromChars(text.data(), text.data() + text.size(), value);
  if (failure != std::errc() || end != text.data() + text.size() || !std::isfinite(double(value))) return {};
  return value;
}
}  // namespace devtools
