#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// Text is UTF-8 in memory, but the server, the tables and the players' limits count UTF-16 units.
size_t u16len(std::string_view text);
std::string u16cut(std::string_view text, size_t first, size_t count = std::string::npos);  // never splits a character
std::string u16insert(std::string_view text, size_t at, std::string_view piece);
std::u16string toU16(std::string_view text);  // damaged bytes become U+FFFD
std::string fromU16(std::u16string_view units);
std::u32string toU32(std::string_view text);
std::string fromU32(std::u32string_view characters);
bool isUtf8(std::string_view text);

std::string_view trimmed(std::string_view text);
std::vector<std::string_view> split(std::string_view text, std::string_view separator);  // keeps empty pieces
std::string replaced(std::string_view text, std::string_view old, std::string_view fresh);
bool startsWith(std::string_view text, std::string_view part);
