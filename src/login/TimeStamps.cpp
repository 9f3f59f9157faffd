#include "login/TimeStamps.h"

std::string dateText(std::string_view pattern, GameMain::DateTime time) {
  using namespace std::chrono;
  const auto day = floor<days>(time);
  const year_month_day date{day};
  const hh_mm_ss clock{floor<seconds>(time - day)};
  const int hour = int(clock.hours().count());
  std::string text;
  while (!pattern.empty()) {
    const char sign = pattern.front();
    if (sign == '\'') {
      const size_t end = std::min(pattern.find('\'', 1), pattern.size());
      text += pattern.substr(1, end - 1);
      pattern.remove_prefix(std::min(end + 1, pattern.size()));
      continue;
    }
    const size_t count = std::min(pattern.find_first_not_of(sign), pattern.size());
    const auto number = [&](int value) { text += fmt::format("{:0{}}", value, std::min<size_t>(count, 4)); };
    switch (sign) {
      case 'y': number(count == 2 ? int(date.year()) % 100 : int(date.year())); break;
      case 'M': number(int(unsigned(date.month()))); break;
      case 'd': number(int(unsigned(date.day()))); break;
      case 'H': number(hour); break;
      case 'h': number(hour % 12 == 0 ? 12 : hour % 12); break;
      case 'm': number(int(clock.minutes().count())); break;
      case 's': number(int(clock.seconds().count())); break;
      case 't': text += hour < 12 ? "오전" : "오후"; break;
      default: text += pattern.substr(0, count);
    }
    pattern.remove_prefix(count);
  }
  return text;
}

std::string dayText(uint32_t stamp) { return dateText("yyyy-M-d", GameMain::GetDateTime_ByLocal(stamp)); }
std::string dayAndMinute(uint32_t stamp) { return dateText("yyyy-M-d HH:mm", GameMain::GetDateTime_ByLocal(stamp)); }
std::string withDate(const std::string& text, uint32_t stamp) {
  constexpr std::string_view begins = "{0:";
  const size_t mark = text.find(begins), end = text.find('}', mark);
  if (mark == text.npos || end == text.npos) return text;
  const std::string_view pattern = std::string_view(text).substr(mark + begins.size(), end - mark - begins.size());
  return text.substr(0, mark) + dateText(pattern, GameMain::GetDateTime_ByLocal(stamp)) + text.substr(end + 1);
}
