#include "net/WireTypes.h"

#include <ostream>

#include "engine/base/TextUnits.h"

namespace {
bool breaksLine(char16_t unit) {
  return unit < 0x20 || (unit >= 0x7F && unit < 0xA0) || (unit >= 0x2028 && unit <= 0x202E) ||
         (unit >= 0x2066 && unit <= 0x2069);  // the last ones turn the rest of the line round
}

// Signs that stand above or below the letter before them.
bool isAccent(char16_t unit) {
  static constexpr std::pair<char16_t, char16_t> ranges[] = {
      {0x0300, 0x036F}, {0x0483, 0x0489}, {0x0591, 0x05BD}, {0x0610, 0x061A}, {0x064B, 0x065F}, {0x0E34, 0x0E3A},
      {0x0E47, 0x0E4E}, {0x1AB0, 0x1AFF}, {0x1DC0, 0x1DFF}, {0x20D0, 0x20FF}, {0xFE20, 0xFE2F}};
  return std::any_of(std::begin(ranges), std::end(ranges),
                     [unit](const auto& range) { return unit >= range.first && unit <= range.second; });
}
constexpr int mostAccents = 2;  // on one letter, as some languages write
}  // namespace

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

std::string net::lineOf(const char16_t* units, size_t room) {
  std::u16string line(units, std::find(units, units + room, u'\0'));
  int accents = 0;
  std::erase_if(line, [&accents](char16_t unit) {
    accents = isAccent(unit) ? accents + 1 : 0;
    return breaksLine(unit) || accents > mostAccents;
  });
  std::replace(line.begin(), line.end(), u'<', u'‹');  // no tag begins with that
  return fromU16(line);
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
