#include "core/Texts.h"

#include <regex>

#include "core/WordParticles.h"
#include "engine/base/TextUnits.h"
#include "engine/content/Localization.h"

using std::chrono::seconds;

namespace {
// <unit=format>, as a text's author writes a duration. The last "=" splits.
template <class Fill>
std::string fillMarks(std::string_view text, Fill fill) {
  std::string result;
  while (!text.empty()) {
    const size_t start = text.find('<');
    const size_t end = start == text.npos ? text.npos : text.find('>', start);
    if (end == text.npos) break;
    const std::string_view whole = text.substr(start, end + 1 - start);
    const std::string_view inner = whole.substr(1, whole.size() - 2);
    const size_t equals = inner.size() < 3 ? inner.npos : inner.rfind('=', inner.size() - 2);
    if (equals == inner.npos || equals == 0) {
      result += text.substr(0, start + 1);
      text.remove_prefix(start + 1);
      continue;
    }
    result += text.substr(0, start);
    result += fill(whole, inner.substr(0, equals), inner.substr(equals + 1));
    text.remove_prefix(end + 1);
  }
  return result += text;
}

std::string dropUnknownTags(std::string_view text) {
  std::string result;
  while (!text.empty()) {
    const size_t start = text.find('<');
    if (start == text.npos) break;
    result += text.substr(0, start);
    text.remove_prefix(start);
    const size_t end = text.size() > 2 && text[1] != '<' ? text.find_first_of(">\n", 2) : text.npos;
    const bool isTag = end != text.npos && text[end] == '>';
    if (!isTag || GameMain::IsQuellixRichTextTag(text.substr(0, end + 1)))
      result += text.substr(0, isTag ? end + 1 : 1);
    text.remove_prefix(isTag ? end + 1 : 1);
  }
  return result += text;
}

std::string replaceWord(std::string_view text, std::string_view before, std::string_view after) {
  return before.empty() ? std::string(text) : replaced(text, before, after);
}

// A year has 365.25 days and a month its twelfth.
std::optional<int64_t> amount(std::string_view unit, seconds span) {
  const double days = double(span / std::chrono::days(1));
  if (unit == "Years") return int64_t(days / 365.25);
  if (unit == "Months") return int64_t(std::fmod(days, 365.25) / 30.4375);
  if (unit == "Dates") return int64_t(std::fmod(days, 30.4375));
  if (unit == "Hours") return span / std::chrono::hours(1);
  if (unit == "Minutes") return span / std::chrono::minutes(1) % 60;
  if (unit == "Seconds") return span.count() % 60;
  return {};
}

std::string durationText(std::string_view text, bool showZeroUnits, seconds span) {
  return fillMarks(text, [&](std::string_view whole, std::string_view unit, std::string_view format) {
    const auto number = amount(unit, span);
    if (!number) return std::string(whole);
    return *number > 0 || showZeroUnits ? replaced(format, "%d", std::to_string(*number)) : std::string();
  });
}
}  // namespace

std::string GameMain::GetTranslationFile(std::string_view key) {
  bool found;
  return GetTranslationFile(key, found);
}

std::string GameMain::GetTranslationFile(std::string_view key, bool& found) {
  const std::string* text = Localization::find(key);
  found = text != nullptr;
  return text ? *text : std::string(key);
}

std::string GameMain::GetTranslationFile(std::string_view key, std::string_view before, std::string_view after) {
  return dropUnknownTags(replaceWord(GetTranslationFile(key), before, after));
}

std::string GameMain::GetTranslationFile(std::string_view key, const Words& before, const Words& after) {
  bool found;
  return GetTranslationFile(key, found, before, after);
}

std::string GameMain::GetTranslationFile(std::string_view key, bool& found, const Words& before, const Words& after) {
  if (before.size() != after.size())
    Log::error("GetTranslationFile ReplaceError ReplaceStr_Length Not Matched Key : {}\n Count : {} / {}", key,
               before.size(), after.size());
  std::string text = GetTranslationFile(key, found);
  for (size_t i = 0; i < before.size(); ++i) text = replaceWord(text, before[i], i < after.size() ? after[i] : "");
  return dropUnknownTags(text);
}

std::string GameMain::GetTranslationFile(std::string_view key, bool& found, bool showZeroUnits, seconds span,
                                         seconds other) {
  found = Localization::find(key) != nullptr;
  return found ? GetDate_From_TransRichText2(key, showZeroUnits, span, other) : std::string(key);
}

std::string GameMain::GetDate_From_TransRichText(std::string_view key, bool showZeroUnits, seconds span) {
  return GetDate_From_TransRichText2(key, showZeroUnits, span, {});
}

std::string GameMain::GetDate_From_TransRichText2(std::string_view key, bool showZeroUnits, seconds span,
                                                  seconds other) {
  const seconds apart = std::chrono::abs(span - other);
  const std::string* text = Localization::find(key);
  if (text && !text->empty()) return durationText(*text, showZeroUnits, apart);
  // Better a bare clock than nothing.
  return fmt::format("{}:{:02}:{:02}", apart.count() / 3600, apart.count() / 60 % 60, apart.count() % 60);
}

bool GameMain::IsQuellixRichTextTag(std::string_view tag) {
  static constexpr std::string_view understood[] = {"<color=", "</color>", "<size=", "</size>",
                                                    "<b>",     "</b>",     "<i>",    "</i>"};
  return std::any_of(std::begin(understood), std::end(understood),
                     [&](std::string_view start) { return tag.starts_with(start); });
}

std::string GameMain::RegaxReplace(const std::string& origin, const std::string& key,
                                   const std::function<std::string(const TagMatch&)>& replace) {
  const std::regex mark("<" + key + "=(.*?)>");
  std::string result;
  auto rest = origin.cbegin();
  for (std::sregex_iterator match(origin.begin(), origin.end(), mark), last; match != last; ++match) {
    result.append(rest, (*match)[0].first);
    result += replace({match->str(), match->str(match->size() - 1)});
    rest = (*match)[0].second;
  }
  return result.append(rest, origin.cend());
}

std::string GameMain::ReplaceMatch(const TagMatch& match, std::string_view before, std::string_view after,
                                   bool remove) {
  return remove ? std::string() : replaceWord(match.value, before, after);
}

void GameMain::CustomRichText(std::string_view input) {
  fmt::print("{}\n", fillMarks(input, [](std::string_view whole, std::string_view name, std::string_view value) {
               const bool known = name == "year" || name == "author" || name == "title";
               return known ? "치환될값" + std::string(value) : std::string(whole);
             }));
}

std::string GameMain::GetAutoTranslate(std::string_view, std::string_view) { return {}; }

std::string tr(std::string_view key) { return GameMain::GetTranslationFile(key); }

std::string tr(std::string_view key, std::initializer_list<std::pair<std::string, std::string>> replacements) {
  GameMain::Words before, after;
  for (const auto& [old, fresh] : replacements) {
    before.push_back(old);
    after.push_back(fresh);
  }
  return withParticles(GameMain::GetTranslationFile(key, before, after));
}
