#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string_view>

// Finds what is mistyped in a layout: a field that neither the engine nor any piece knows, a word that its field
// doesn't take. Each costs a line in the log.
namespace LayoutWords {
void learn(const nlohmann::json& kit);  // the fields that its pieces ask their users for
void check(std::string_view layout, const nlohmann::json& file);
}  // namespace LayoutWords
