#include "devtools/TextTools.h"

#include <filesystem>

#include "engine/base/TextUnits.h"
#include "engine/services/Files.h"
#include "engine/ui/Control.h"

namespace {
bool isKorean(std::string_view text) {
  const std::u32string letters = toU32(text);
  return std::any_of(letters.begin(), letters.end(), [](char32_t c) { return c >= U'가' && c <= U'힣'; });
}
// Does the code in front of a text hand it to the log?
bool isForTheLog(std::string_view before) {
  before = before.substr(0, before.find_last_not_of(" \n") + 1);
  static constexpr std::string_view calls[] = {"Log::log(", "Log::warning(", "Log::error("};
  return std::any_of(std::begin(calls), std::end(calls), [&](std::string_view call) { return before.ends_with(call); });
}
}  // namespace

std::vector<std::string> FindKoreanStrings(std::string_view code) {
  std::vector<std::string> found;
  size_t at = 0;
  auto skipTo = [&](std::string_view end) { at = std::min(code.find(end, at), code.size() - end.size()) + end.size(); };
  while (at < code.size()) {
    const std::string_view rest = code.substr(at);
    if (rest.starts_with("//")) {
      skipTo("\n");
    } else if (rest.starts_with("/*")) {
      skipTo("*/");
    } else if (rest.starts_with("'\"'")) {
      at += 3;
    } else if (rest[0] == '\\') {
      at += 2;
    } else if (rest[0] == '"') {
      const size_t start = at++;
      while (at < code.size() && code[at] != '"') at += code[at] == '\\' ? 2 : 1;
      at = std::min(at + 1, code.size());
      const std::string_view text = code.substr(start, at - start);
      if (isKorean(text) && !isForTheLog(code.substr(0, start))) found.emplace_back(text);
    } else {
      ++at;
    }
  }
  return found;
}

void FindKoreanStringsBelow(const std::string& folder) {
  for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
    const std::filesystem::path& path = file.path();
    if (path.extension() != ".cpp" && path.extension() != ".h") continue;
    const std::vector<std::string> found = FindKoreanStrings(Files::read(path.string()).value_or(""));
    if (!found.empty()) Log::log("[파일] {}", path.string());
    for (const std::string& text : found) Log::log("  - {}", text);
  }
}

void FontChange(SceneObject& ChangeObject, Typeface _ChangeFont, bool _ChildChange) {
  if (ChangeObject.control) ChangeObject.control->style.face = _ChangeFont;
  if (!_ChildChange) return;
  for (auto& child : ChangeObject.children()) FontChange(*child, _ChangeFont);
}
