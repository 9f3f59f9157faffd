#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// The pieces of web addresses and forms.
namespace Address {
std::string unescaped(std::string_view text);                                    // "%41+b" is "A b"
std::vector<std::pair<std::string, std::string>> fields(std::string_view form);  // "name=value&…", in their order
}  // namespace Address
