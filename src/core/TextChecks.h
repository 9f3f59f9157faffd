#pragma once
#include <string>
#include <string_view>

// What players type is checked before it is sent: names, notices, mail, chat.
namespace GameMain {
// True when the text is refused. A name must also keep to the letters and the common syllables.
bool CheckProhibitWords(std::string_view text, bool makingName);
bool CheckCommercialHangul(std::string_view text);  // is every Hangul syllable a common one?
std::string ExtractKorean(std::string_view text);

std::string ProhibitWordsChange(std::string_view text);  // masks prohibited words with asterisks
std::string ReturnProhibitWords(std::string_view word);  // as many asterisks as the word is long
std::string RichTextChange(std::string_view text);       // defuses typed mark-up
}  // namespace GameMain
