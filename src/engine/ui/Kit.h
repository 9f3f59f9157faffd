#pragma once
#include <nlohmann/json.hpp>
#include <string>

// What all layouts share, out of Kit.json: colours and looks by name, and pieces. {"use": "tab", "text": "장비"} is the
// piece of that name; the user's fields take the place of its own. Inside a piece "{text}" is what the user says in
// that field, "{children}" where his children go, and a part with "if": "badge" is there only when he says "badge".
// Pieces that one layout alone needs stand in it, under "pieces".
namespace Kit {
void take(const nlohmann::json& file);          // defines its looks
nlohmann::json written(nlohmann::json layout);  // with all pieces in their places and each copy of what repeats
std::string colorOf(const std::string& name);   // the name itself when the kit has no such colour
// What players read in place of a name, in a view without a layout: its "words". Empty: it has none for it.
std::string wordsFor(std::string_view name);
}  // namespace Kit
