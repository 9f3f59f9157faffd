#include "engine/services/Address.h"

#include "engine/base/TextUnits.h"
#include "engine/services/Cipher.h"

std::string Address::unescaped(std::string_view text) {
  std::string result;
  for (size_t i = 0; i < text.size(); ++i) {
    const auto byte = text[i] == '%' && i + 2 < text.size() ? Cipher::fromHex(text.substr(i + 1, 2)) : std::nullopt;
    result += byte ? (*byte)[0] : text[i] == '+' ? ' ' : text[i];
    if (byte) i += 2;
  }
  return result;
}

std::vector<std::pair<std::string, std::string>> Address::fields(std::string_view form) {
  std::vector<std::pair<std::string, std::string>> all;
  for (const std::string_view field : split(form, "&")) {
    if (field.empty()) continue;
    const size_t equals = std::min(field.find('='), field.size());
    all.emplace_back(unescaped(field.substr(0, equals)), unescaped(field.substr(std::min(equals + 1, field.size()))));
  }
  return all;
}
