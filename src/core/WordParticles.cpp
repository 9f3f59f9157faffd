#include "core/WordParticles.h"

#include "engine/Precompiled.h"
#include "engine/base/TextUnits.h"

namespace {
// The place of the last sound's final consonant among the 27 there are; 0: it ends with a vowel. Tags and quotes have
// no sound.
std::optional<int> finalConsonant(std::u32string_view word) {
  while (!word.empty() && (word.back() == U'>' || word.back() == U')' || word.back() == U'"')) {
    const size_t start = word.back() == U'>' ? word.rfind(U'<') : word.size() - 1;
    word = word.substr(0, start == word.npos ? 0 : start);
  }
  if (word.empty()) return {};
  const char32_t last = word.back();
  constexpr int digits[] = {21, 8, 0, 16, 0, 0, 1, 8, 8, 0};
  if (last >= U'0' && last <= U'9') return digits[last - U'0'];
  if (last >= U'가' && last <= U'힣') return int(last - U'가') % 28;
  return {};
}
}  // namespace

std::string withParticles(std::string text) {
  if (text.find('(') == text.npos) return text;
  static constexpr std::u32string_view particles[][3] = {{U"을(를)", U"을", U"를"},
                                                         {U"이(가)", U"이", U"가"},
                                                         {U"은(는)", U"은", U"는"},
                                                         {U"와(과)", U"과", U"와"},
                                                         {U"(으)로", U"으로", U"로"}};
  constexpr int rieul = 8;  // "서울로"
  std::u32string all = toU32(text);
  for (const auto& [both, closed, open] : particles)
    for (size_t at = all.find(both); at != all.npos; at = all.find(both, at + 1)) {
      const size_t end = all.find_last_not_of(U' ', at - 1) + 1;  // some texts leave a space before it
      const auto final = at > 0 ? finalConsonant(std::u32string_view(all).substr(0, end)) : std::nullopt;
      if (!final) continue;
      all.replace(end, at - end + both.size(), *final == 0 || (*final == rieul && both[0] == U'(') ? open : closed);
      at = end;
    }
  return fromU32(all);
}
