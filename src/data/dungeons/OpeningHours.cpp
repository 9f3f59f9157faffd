#include "data/dungeons/OpeningHours.h"

#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"

using std::chrono::seconds;

namespace {
int minutesOf(seconds time) { return int(time.count() / 60 % 60); }

std::string text(seconds time) {
  const std::string hours = fmt::format("{}{}", time.count() / 3600 % 24, translation("UI.TEXT_HOUR_TIME"));
  const int minutes = minutesOf(time);
  return minutes == 0 ? hours : fmt::format("{} {}{}", hours, minutes, translation("UI.TEXT_MIN"));
}
}  // namespace

seconds OpeningHours::GetDungeonLocalTime(int iHourTime, int iMinTime) {
  constexpr int serverAhead = 9 * 3600, day = 24 * 3600;
  int64_t time = int64_t(iHourTime) * 3600 + int64_t(iMinTime) * 60;
  if (TextDataHolder::GetTextData_Define().has("LocalTime")) time += int(Clock::utcOffset()) - serverAhead;
  return seconds(time < 0 ? time + day : time);  // west of the server it may still be the day before
}

std::string OpeningHours::GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins,
                                                  bool bLineChange) {
  const seconds start = GetDungeonLocalTime(iStartHours, iStartMins);
  const char* to = minutesOf(start) == 0 ? " ~ " : bLineChange ? " ~\n" : " ~";
  return text(start) + to + text(GetDungeonLocalTime(iEndHours, iEndMins));
}

std::string OpeningHours::GetStr_LocalDungeonStartTime(int iStartHours, int iStartMins) {
  return text(GetDungeonLocalTime(iStartHours, iStartMins));
}

bool OpeningHours::isOpen(const std::vector<int>& days, int from, int to, uint32_t stamp) {
  constexpr uint32_t ahead = 9 * 3600, day = 24 * 3600;
  const int minute = int((stamp + ahead) % day / 60), weekday = int(((stamp + ahead) / day + 4) % 7);  // 0: Sunday
  const auto on = [&](int which) { return std::count(days.begin(), days.end(), which % 7 + 1) != 0; };
  if (from == to) return true;
  if (from < to) return on(weekday) && minute >= from && minute < to;
  return minute >= from ? on(weekday) : minute < to && on(weekday + 6);
}
