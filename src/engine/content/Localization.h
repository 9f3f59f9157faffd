#pragma once
#include <functional>
#include <string>
#include <string_view>

// Text keys and what they say in the player's language.
namespace Localization {
const std::string* find(std::string_view key);  // none: no such key. An empty text is a text

// Takes the keys and texts of a CSV text: first row the headings (Key, Type, Desc, then the languages), quoted cells
// may hold line breaks. Texts already there are replaced, others stay. A text that a language leaves empty is shown in
// the first language.
void import(std::string_view csv, char separator = ',');
void setLanguage(std::string_view language);  // a heading of the CSV; the first language when there is none of it
const std::string& language();                // the one that is shown; empty before the first import
void clear();

int onChange(std::function<void()> refresh);  // after an import or another language: labels redraw their texts
void stop(int number);
}  // namespace Localization
