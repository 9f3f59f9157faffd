#include "core/ServerTime.h"

#include <date/tz.h>

#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"

using namespace std::chrono;

State<int> GameMain::differTimeStamp = freshPerRun;
State<uint32_t> GameMain::realTimeSinceGameStart = freshPerRun;
State<uint32_t> GameMain::uServerTime = freshPerRun;
State<float> GameMain::realtimeSinceStartup_when_connected = freshPerRun;

namespace {
constexpr int koreaAhead = 9 * 60 * 60;

uint32_t secondsSinceStart() { return uint32_t(Clock::realTime()); }
GameMain::DateTime localNow() { return Clock::now() + seconds(Clock::utcOffset()); }

// Added as 32 bits, so that a zone west of Greenwich needs no case of its own.
uint32_t displayOffset() {
  return uint32_t(TextDataHolder::GetTextData_Define().has("LocalTime") ? Clock::utcOffset() : koreaAhead);
}

std::string clockText(GameMain::DateTime time) {
  const hh_mm_ss clock(floor<minutes>(time) - floor<days>(time));
  return fmt::format("{:02}:{:02}", clock.hours().count(), clock.minutes().count());
}

const date::time_zone* findZone(const std::string& name) {
  const auto find = [](const std::string& id) -> const date::time_zone* {
    try {
      return date::locate_zone(id);
    } catch (const std::runtime_error&) {
      return nullptr;
    }
  };
  if (const auto* zone = find(name)) return zone;
  return date::locate_zone("Asia/Seoul");
}
}  // namespace

void GameMain::SetServerTime(uint32_t server, int age) {
  const uint32_t now = server + uint32_t(age);
  differTimeStamp = int(now - GetTimestampNow());
  realTimeSinceGameStart = now - secondsSinceStart();
  uServerTime = now;
  realtimeSinceStartup_when_connected = float(Clock::realTime());
}

uint32_t GameMain::GetTimestamp(DateTime time) {
  const auto stamp = round<seconds>(time).time_since_epoch().count();
  if (stamp < 0 || stamp > std::numeric_limits<uint32_t>::max()) throw Failure("a time that no stamp can hold");
  return uint32_t(stamp);
}
uint32_t GameMain::GetTimestampNow() { return GetTimestamp(localNow()); }
// The characters are listed before the server has told its time: the device's has to do, without its zone.
uint32_t GameMain::GetTimestampNow_ByServer() {
  return GetTimestampNow() + uint32_t(realTimeSinceGameStart ? int(differTimeStamp) : -Clock::utcOffset());
}
uint32_t GameMain::GetTImestampNowRealTime() {
  return realTimeSinceGameStart ? realTimeSinceGameStart + secondsSinceStart() : GetTimestampNow_ByServer();
}
double GameMain::GetTimestampM(DateTime time) {
  return duration<double, std::milli>(time.time_since_epoch() - seconds(Clock::utcOffset())).count();
}
double GameMain::GetTimestampNowM() { return GetTimestampM(localNow()); }

GameMain::DateTime GameMain::GetDateTime(uint32_t stamp) { return DateTime(seconds(stamp)); }
GameMain::DateTime GameMain::GetDateTime_ByKor() { return GetDateTime_ByKor(GetTimestampNow_ByServer()); }
GameMain::DateTime GameMain::GetDateTime_ByKor(uint32_t stamp) { return GetDateTime(stamp) + seconds(koreaAhead); }
GameMain::DateTime GameMain::GetDateTime_ByLocal(uint32_t stamp) { return GetDateTime(GetTime_ByLocal(stamp)); }

GameMain::DateTime GameMain::GetDateTime_ByTimeZone(uint32_t stamp, const std::string& zone) {
  try {
    const DateTime utc = GetDateTime(stamp);
    return utc + findZone(zone)->get_info(utc).offset;
  } catch (const std::exception& error) {
    Log::error("Error in GetDateTime_ByTimeZone: {}", error.what());
    return DateTime::min();
  }
}

uint32_t GameMain::GetTime_ByLocal(uint32_t stamp) { return stamp + displayOffset(); }
uint32_t GameMain::GetTime_BaseByKorToLocal(uint32_t stamp) {
  return GetTime_BaseByKorToLocal_YesterDay(stamp) ? 0 : GetTime_ByLocal(stamp) - koreaAhead;
}
bool GameMain::GetTime_BaseByKorToLocal_YesterDay(uint32_t stamp) { return GetTime_ByLocal(stamp) < koreaAhead; }

std::string GameMain::GetTime() {
  return clockText(
      GetDateTime_ByLocal(uServerTime + uint32_t(Clock::realTime() - realtimeSinceStartup_when_connected)));
}
std::string GameMain::GetTime(uint32_t stamp) { return clockText(GetDateTime(stamp)); }
