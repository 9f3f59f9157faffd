#include "engine/content/Localization.h"

#include "engine/base/Listeners.h"
#include "engine/base/TextUnits.h"

namespace {
struct Language {
  std::string name;
  std::unordered_map<std::string, std::string> texts;
};
struct Texts {
  std::deque<Language> languages;
  Language* shown = nullptr;
  std::string wanted;
  Listeners<> changed;
};
Texts& texts() {
  static Texts one;
  return one;
}

using Row = std::vector<std::string>;

// One row of a CSV text; `at` moves behind it.
Row readRow(std::string_view csv, char separator, size_t& at) {
  Row row(1);
  bool quoted = false;
  while (at < csv.size()) {
    const char c = csv[at++];
    if (quoted) {
      if (c != '"')
        row.back() += c;
      else if (at < csv.size() && csv[at] == '"')
        row.back() += csv[at++];
      else
        quoted = false;
    } else if (c == '"' && row.back().empty()) {
      quoted = true;
    } else if (c == separator) {
      row.emplace_back();
    } else if (c == '\n') {
      break;
    } else if (c != '\r' || (at < csv.size() && csv[at] != '\n')) {
      row.back() += c;
    }
  }
  return row;
}

Language& languageNamed(std::string_view name) {
  for (Language& language : texts().languages)
    if (language.name == name) return language;
  return texts().languages.emplace_back(Language{std::string(name), {}});
}

void importCell(Language& language, const std::string& key, const std::string& text) {
  const bool first = &language == &texts().languages.front();
  if (first || !text.empty())
    language.texts[key] = text;
  else
    language.texts.erase(key);
}

void showWantedLanguage() {
  Texts& all = texts();
  all.shown = all.languages.empty() ? nullptr : &all.languages.front();
  for (Language& language : all.languages)
    if (language.name == all.wanted) all.shown = &language;
  all.changed.tell();
}
}  // namespace

const std::string* Localization::find(std::string_view key) {
  if (!texts().shown) return nullptr;
  const std::string wanted(key);
  for (Language* language : {texts().shown, &texts().languages.front()})
    if (const auto text = language->texts.find(wanted); text != language->texts.end()) return &text->second;
  return nullptr;
}

void Localization::import(std::string_view csv, char separator) {
  if (csv.starts_with("\xef\xbb\xbf")) csv.remove_prefix(3);
  size_t at = 0;
  const Row headings = readRow(csv, separator, at);
  std::vector<std::pair<size_t, Language*>> columns;
  for (size_t i = 1; i < headings.size(); ++i) {
    const std::string_view name = trimmed(headings[i]);
    if (!name.empty() && name != "Type" && name != "Desc") columns.emplace_back(i, &languageNamed(name));
  }
  if (columns.empty()) return Log::error("The localization text names no language in its first row");

  while (at < csv.size()) {
    const Row row = readRow(csv, separator, at);
    if (row[0].empty()) continue;
    for (const auto& [column, language] : columns)
      if (column < row.size()) importCell(*language, row[0], row[column]);
  }
  showWantedLanguage();
}

void Localization::setLanguage(std::string_view language) {
  texts().wanted = language;
  showWantedLanguage();
}

const std::string& Localization::language() {
  static const std::string none;
  return texts().shown ? texts().shown->name : none;
}

void Localization::clear() {
  texts().languages.clear();
  texts().wanted.clear();
  showWantedLanguage();
}

int Localization::onChange(std::function<void()> refresh) { return texts().changed.add(std::move(refresh)); }
void Localization::stop(int number) { texts().changed.stop(number); }
