#include "core/TextChecks.h"

#include "core/CommonHangul.h"
#include "data/interface/TextData_ProhibitedWordsList.h"
#include "engine/base/TextUnits.h"

namespace {
bool isHangul(char32_t c) { return c >= 0xAC00 && c <= 0xD7A3; }

bool isNameLetter(char32_t c) {
  return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || isHangul(c) ||
         (c >= 0x4E00 && c <= 0x9FAF) ||  // Chinese characters
         (c >= 0x3041 && c <= 0x3093) ||  // Hiragana
         (c >= 0x30A1 && c <= 0x30F3);    // Katakana
}

bool isName(std::string_view text) {
  const std::u32string letters = toU32(text);
  return std::all_of(letters.begin(), letters.end(), isNameLetter);
}

// The list's words as they are looked for, without the line breaks that the table leaves behind them.
std::vector<std::string_view> prohibitedWords() {
  std::vector<std::string_view> words;
  for (std::string_view word : TextDataHolder::GetTextData_ProhibitedWordsList().m_listTextData_ProhibitedWords) {
    word = word.substr(0, word.find_last_not_of("\r\n") + 1);
    if (!word.empty()) words.push_back(word);
  }
  return words;
}
}  // namespace

bool GameMain::CheckProhibitWords(std::string_view text, bool makingName) {
  if (makingName && (!isName(text) || !CheckCommercialHangul(text))) return true;
  const auto words = prohibitedWords();
  return std::any_of(words.begin(), words.end(), [&](std::string_view word) { return text.find(word) != text.npos; });
}

bool GameMain::CheckCommercialHangul(std::string_view text) {
  const std::u32string letters = toU32(text);
  return std::all_of(letters.begin(), letters.end(), [](char32_t c) { return !isHangul(c) || isCommonHangul(c); });
}

std::string GameMain::ExtractKorean(std::string_view text) {
  std::u32string letters = toU32(text);
  std::erase_if(letters, [](char32_t c) { return !isHangul(c); });
  return fromU32(letters);
}

std::string GameMain::ProhibitWordsChange(std::string_view text) {
  std::string clean(text);
  for (std::string_view word : prohibitedWords()) clean = replaced(clean, word, ReturnProhibitWords(word));
  return clean;
}

std::string GameMain::ReturnProhibitWords(std::string_view word) { return std::string(u16len(word), '*'); }

std::string GameMain::RichTextChange(std::string_view text) {
  static constexpr std::string_view fragments[] = {"<color", "</color>", "<b>",   "</b>",      "<i>",        "</i>",
                                                   "<size",  "</size>",  "<quad", "<material", "</material>"};
  // Until nothing changes: a tag written inside another would come together when the inner one goes.
  std::string clean(text), before;
  do {
    before = clean;
    for (std::string_view fragment : fragments) clean = replaced(clean, fragment, "");
  } while (clean != before);
  return clean;
}
