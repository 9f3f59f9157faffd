#include "net/WireTypes.h"

#include <ostream>

#include "engine/base/TextUnits.h"

void net::putUnits(char16_t* units, size_t room, std::string_view text) {
  std::u16string all = toU16(text);
  if (all.size() >= room) {
    all.resize(room - 1);
    if (!all.empty() && (all.back() & 0xFC00) == 0xD800) all.pop_back();
  }
  std::fill_n(std::copy(all.begin(), all.end(), units), room - all.size(), u'\0');
}

std::string net::textOf(const char16_t* units, size_t room) {
  return fromU16({units, size_t(std::find(units, units + room, u'\0') - units)});
}

void net::putBytes(char* bytes, size_t room, std::string_view text) {
  size_t length = std::min(text.size(), room - 1);
  while (length > 0 && length < text.size() && (text[length] & 0xC0) == 0x80) --length;
  std::fill_n(std::copy_n(text.data(), length, bytes), room - length, '\0');
}

std::string net::textOf(const char* bytes, size_t room) {
  const std::string text(bytes, size_t(std::find(bytes, bytes + room, '\0') - bytes));
  return isUtf8(text) ? text : fromU16(toU16(text));
}

void net::print(std::ostream& out, std::string_view text) { out << text; }
