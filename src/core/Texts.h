#pragma once
#include <chrono>

#include "engine/Precompiled.h"

// Every text that a player sees is looked up here by its key. A key without a text is shown itself.
namespace GameMain {
using Words = std::vector<std::string>;

std::string GetTranslationFile(std::string_view key);
std::string GetTranslationFile(std::string_view key, bool& found);

// These put words in place of others and then drop every <...> that labels don't understand.
std::string GetTranslationFile(std::string_view key, std::string_view before, std::string_view after);
std::string GetTranslationFile(std::string_view key, const Words& before, const Words& after);
std::string GetTranslationFile(std::string_view key, bool& found, const Words& before, const Words& after);

// The text's own duration marks, such as <Hours=%dh>, tell how far the two spans lie apart.
std::string GetTranslationFile(std::string_view key, bool& found, bool showZeroUnits, std::chrono::seconds span,
                               std::chrono::seconds other = {});
std::string GetDate_From_TransRichText(std::string_view key, bool showZeroUnits, std::chrono::seconds span);
std::string GetDate_From_TransRichText2(std::string_view key, bool showZeroUnits, std::chrono::seconds span,
                                        std::chrono::seconds other);

bool IsQuellixRichTextTag(std::string_view tag);  // do labels understand this tag?

// Replaces each <key=value> by what `replace` makes of it. The key is a pattern.
struct TagMatch {
  std::string whole, value;
};
std::string RegaxReplace(const std::string& origin, const std::string& key,
                         const std::function<std::string(const TagMatch&)>& replace);
std::string ReplaceMatch(const TagMatch& match, std::string_view before, std::string_view after, bool remove);

void CustomRichText(std::string_view input);  // prints the text with its year, author and title marks filled
std::string GetAutoTranslate(std::string_view autoKey, std::string_view originStr);
}  // namespace GameMain

// The short form: tr("SYSTEM.UP.LEVEL"), tr("SYSTEM.USE.UI.LEVEL.LIMIT", {{"<LEVEL>", "30"}}).
std::string tr(std::string_view key);
std::string tr(std::string_view key, std::initializer_list<std::pair<std::string, std::string>> replacements);
