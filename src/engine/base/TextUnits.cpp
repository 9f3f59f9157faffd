#include "engine/base/TextUnits.h"

namespace {
constexpr char32_t damaged = 0xFFFD;

// Takes one character off the front; a damaged byte counts as one U+FFFD.
char32_t next(std::string_view& text) {
  const auto first = static_cast<unsigned char>(text[0]);
  const int length = first < 0x80                    ? 1
                     : first >= 0xC2 && first < 0xE0 ? 2
                     : (first & 0xF0) == 0xE0        ? 3
                     : first >= 0xF0 && first < 0xF5 ? 4
                                                     : 0;
  char32_t character = length == 1 ? first : length == 2 ? first & 0x1F : length == 3 ? first & 0x0F : first & 0x07;
  bool whole = length > 0 && text.size() >= size_t(length);
  for (int i = 1; whole && i < length; ++i) {
    whole = (text[i] & 0xC0) == 0x80;
    character = character << 6 | (text[i] & 0x3F);
  }
  if (whole && ((length == 3 && character < 0x800) || (length == 4 && (character < 0x10000 || character > 0x10FFFF)) ||
                (character >= 0xD800 && character < 0xE000)))
    whole = false;
  text.remove_prefix(whole ? length : 1);
  return whole ? character : damaged;
}

void append(std::string& text, char32_t c) {
  if (c < 0x80) {
    text += char(c);
  } else if (c < 0x800) {
    text += {char(0xC0 | c >> 6), char(0x80 | (c & 0x3F))};
  } else if (c < 0x10000) {
    text += {char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 0x3F)), char(0x80 | (c & 0x3F))};
  } else {
    text +=
        {char(0xF0 | c >> 18), char(0x80 | (c >> 12 & 0x3F)), char(0x80 | (c >> 6 & 0x3F)), char(0x80 | (c & 0x3F))};
  }
}

size_t units(char32_t c) { return c < 0x10000 ? 1 : 2; }
}  // namespace

size_t u16len(std::string_view text) {
  size_t length = 0;
  while (!text.empty()) length += units(next(text));
  return length;
}

std::string u16cut(std::string_view text, size_t first, size_t count) {
  size_t at = 0;
  while (!text.empty() && at < first) at += units(next(text));
  std::string_view rest = text;
  size_t taken = 0;
  while (!rest.empty()) {
    std::string_view after = rest;
    const size_t more = units(next(after));
    if (count != std::string::npos && taken + more > count) break;
    taken += more;
    rest = after;
  }
  return std::string(text.substr(0, text.size() - rest.size()));
}

std::string u16insert(std::string_view text, size_t at, std::string_view piece) {
  const std::string before = u16cut(text, 0, at);
  return before + std::string(piece) + std::string(text.substr(before.size()));
}

std::u16string toU16(std::string_view text) {
  std::u16string result;
  while (!text.empty()) {
    const char32_t c = next(text);
    if (c < 0x10000) {
      result += char16_t(c);
    } else {
      result += char16_t(0xD800 + ((c - 0x10000) >> 10));
      result += char16_t(0xDC00 + ((c - 0x10000) & 0x3FF));
    }
  }
  return result;
}

std::string fromU16(std::u16string_view units) {
  std::string result;
  for (size_t i = 0; i < units.size(); ++i) {
    char32_t c = units[i];
    if (c >= 0xD800 && c < 0xDC00 && i + 1 < units.size() && units[i + 1] >= 0xDC00 && units[i + 1] < 0xE000)
      c = 0x10000 + ((c - 0xD800) << 10) + (units[++i] - 0xDC00);
    else if (c >= 0xD800 && c < 0xE000)
      c = damaged;
    append(result, c);
  }
  return result;
}

std::u32string toU32(std::string_view text) {
  std::u32string result;
  while (!text.empty()) result += next(text);
  return result;
}

std::string fromU32(std::u32string_view characters) {
  std::string result;
  for (char32_t c : characters) append(result, c);
  return result;
}

bool isUtf8(std::string_view text) {
  while (!text.empty()) {
    const std::string_view before = text;
    if (next(text) == damaged && before.substr(0, 3) != "\xEF\xBF\xBD") return false;
  }
  return true;
}

std::string_view trimmed(std::string_view text) {
  const char* blanks = " \t\r\n\v\f";
  const size_t first = text.find_first_not_of(blanks);
  return first == std::string_view::npos ? std::string_view{}
                                         : text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

std::vector<std::string_view> split(std::string_view text, std::string_view separator) {
  std::vector<std::string_view> pieces;
  for (size_t end; (end = text.find(separator)) != std::string_view::npos; text.remove_prefix(end + separator.size()))
    pieces.push_back(text.substr(0, end));
  pieces.push_back(text);
  return pieces;
}

std::string replaced(std::string_view text, std::string_view old, std::string_view fresh) {
  if (old.empty()) return std::string(text);
  std::string result;
  for (size_t at; (at = text.find(old)) != std::string_view::npos; text.remove_prefix(at + old.size()))
    result.append(text.substr(0, at)).append(fresh);
  return result.append(text);
}

bool startsWith(std::string_view text, std::string_view part) { return text.substr(0, part.size()) == part; }
