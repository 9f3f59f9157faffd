#include "core/TimeTexts.h"

#include <fmt/chrono.h>

#include "core/ServerTime.h"
#include "core/Texts.h"

namespace {
constexpr uint32_t minute = 60, hour = 60 * minute, day = 24 * hour;

std::string inLargestUnit(uint32_t time, bool useDays, std::string_view ending) {
  const char* unit = useDays && time >= day ? "Days" : time >= hour ? "Hour" : time >= minute ? "Min" : "Second";
  bool found;
  return GameMain::GetTranslationFile(fmt::format("SYSTEM.TIME.DateTime_{}{}", unit, ending), found, true,
                                      std::chrono::seconds(time));
}

std::string inTwoUnits(uint32_t time, int digits) {
  if (time >= hour) return fmt::format("{:0{}} : {:0{}}", time / hour, digits, time / minute % 60, digits);
  if (time >= minute) return fmt::format("{:0{}} : {:0{}}", time / minute, digits, time % 60, digits);
  return fmt::format("{:0{}}", time, digits);
}
}  // namespace

std::string UIManager::GetTimeStr_Remain(uint32_t uTime, bool bUseDays) { return inLargestUnit(uTime, bUseDays, ""); }
std::string UIManager::GetTimeStr_Remain_WithStr(uint32_t uTime, bool bUseDays) {
  return inLargestUnit(uTime, bUseDays, "_Remain");
}
std::string UIManager::GetTimeStr_Remain_SiegeTab(uint32_t uTime) { return inTwoUnits(uTime, 1); }
std::string UIManager::GetTimeStr_Remain_RaidRemain(uint32_t uTime) { return inTwoUnits(uTime, 2); }
std::string UIManager::GetTimeStr_RemainTime_DoubleUnit(uint32_t uTime, const std::string&) {
  return fmt::format("{}:{:02}", uTime / minute, uTime % minute);
}

std::string UIManager::GetTimeStr(uint32_t uTime) {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  if (uTime == 0 || uTime > now) return "<color=#00FF00>(접속중)</color>";
  const uint32_t ago = now - uTime;
  if (ago < hour) return "(1시간이내)";
  if (ago < day) return fmt::format("({}시간전)", ago / hour);
  if (ago < 14 * day) return fmt::format("({}일전)", ago / day);
  return "(오래됨)";
}

std::string timeSpanText(std::string_view text, uint32_t seconds) {
  const std::map<char, uint32_t> parts = {
      {'d', seconds / day}, {'h', seconds / hour % 24}, {'m', seconds / minute % 60}, {'s', seconds % 60}};
  std::string filled;
  for (size_t mark, end; (end = text.find('}', mark = text.find("{0:"))) != text.npos; text.remove_prefix(end + 1)) {
    filled += text.substr(0, mark);
    for (size_t i = mark + 3, next; i < end; i = next) {
      next = std::min(text.find_first_not_of(text[i], i), end);
      if (const auto part = parts.find(text[i]); part != parts.end())
        filled += fmt::format("{:0{}}", part->second, next - i);
      else if (text[i] != '%' && text[i] != '\\')
        filled += text.substr(i, next - i);
    }
  }
  return filled += text;
}

std::string GetLogoutPassedTime(uint32_t uLogoutTime) {
  const uint32_t now = GameMain::GetTImestampNowRealTime(), passed = now - std::min(now, uLogoutTime);
  if (passed < hour) return tr("UI.ListItem.Friend.Before");
  return timeSpanText(tr(passed < day ? "UI.ListItem.Friend.Past.Hour" : "UI.ListItem.Friend.Past.Day"), passed);
}

std::string dateText(uint32_t stamp) {
  const std::time_t shown = std::chrono::system_clock::to_time_t(GameMain::GetDateTime_ByLocal(stamp));
  return fmt::format("{:%Y/%m/%d %H:%M:%S}", fmt::gmtime(shown));
}

static std::string inWords(uint32_t seconds, const char* days, const char* hours, const char* minutes) {
  return timeSpanText(tr(seconds >= day ? days : seconds >= hour ? hours : minutes), seconds);
}
std::string durationText(uint32_t seconds) {
  return inWords(seconds, "SYSTEM.TIME.Day.Hour", "SYSTEM.TIME.Hour.Minute", "SYSTEM.TIME.Minute.Second");
}
std::string timeAgoText(uint32_t seconds) {
  return inWords(seconds, "SYSTEM.TIME.Day.Hour.Before", "SYSTEM.TIME.Hour.Minute.Before",
                 "SYSTEM.TIME.Minute.Second.Before");
}
std::string timeLeftText(uint32_t seconds) {
  return inWords(seconds, "UI.LIMITTIME.DAY.HOUR", "UI.LIMITTIME.HOUR.MINIUTE", "UI.LIMITTIME.MINIUTE.SECOND");
}
