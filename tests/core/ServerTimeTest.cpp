#include <cstdlib>

#include "core/ServerTime.h"
#include "engine/base/Clock.h"

using namespace std::chrono_literals;
using namespace std::chrono;

namespace {
// The same on a device anywhere on earth.
class ServerTimeTest : public testing::TestWithParam<const char*> {
 protected:
  void SetUp() override {
    if (const char* zone = getenv("TZ")) before_ = zone;
    setenv("TZ", GetParam(), 1);
    tzset();
    resetStates(Life::Run);
    Clock::useVirtual(system_clock::time_point(1'700'000'000s));
    Clock::restart();
  }
  void TearDown() override {
    before_ ? setenv("TZ", before_->c_str(), 1) : unsetenv("TZ");
    tzset();
    Clock::useReal();
  }
  std::optional<std::string> before_;
};

TEST_P(ServerTimeTest, ServersClockIsFollowedWhateverTheDeviceShows) {
  EXPECT_EQ(GameMain::GetTImestampNowRealTime(), 1'700'000'000u) << "before the server has told its time";
  GameMain::SetServerTime(1'700'000'500, 2);
  EXPECT_EQ(GameMain::GetTimestampNow_ByServer(), 1'700'000'502u);
  EXPECT_EQ(GameMain::GetTImestampNowRealTime(), 1'700'000'502u);

  Clock::beginFrame(90);
  EXPECT_EQ(GameMain::GetTimestampNow_ByServer(), 1'700'000'592u);
  Clock::setWall(Clock::now() + 1h);
  EXPECT_EQ(GameMain::GetTImestampNowRealTime(), 1'700'000'592u) << "the player turned the clock";
  EXPECT_EQ(GameMain::GetTimestampNow_ByServer(), 1'700'004'192u);
}

TEST_P(ServerTimeTest, PlayersReadKoreanTime) {
  GameMain::SetServerTime(3661);
  Clock::beginFrame(60);
  EXPECT_EQ(GameMain::GetTime(), "10:02");
  EXPECT_EQ(GameMain::GetTime(3661), "01:01");
  EXPECT_EQ(GameMain::GetTime_ByLocal(1000), 33400u);
  EXPECT_EQ(GameMain::GetTime_BaseByKorToLocal(1000), 1000u);
  EXPECT_TRUE(GameMain::GetTime_BaseByKorToLocal_YesterDay(4'294'934'896u));
}

TEST_P(ServerTimeTest, ThePlayerMayFlyToAnotherZone) {
  setenv("TZ", "Asia/Tokyo", 1);
  EXPECT_EQ(Clock::utcOffset(), 9 * 3600);
}

TEST_P(ServerTimeTest, StampsRoundToTheNearestSecond) {
  EXPECT_EQ(GameMain::GetTimestamp(GameMain::DateTime(2500ms)), 2u);
  EXPECT_EQ(GameMain::GetTimestamp(GameMain::DateTime(2501ms)), 3u);
  EXPECT_THROW(GameMain::GetTimestamp(GameMain::DateTime(-5s)), Failure);
  EXPECT_DOUBLE_EQ(GameMain::GetTimestampNowM(), 1'700'000'000'000.0);
}

TEST_P(ServerTimeTest, OtherZonesByName) {
  const auto at = [](const char* zone) { return GameMain::GetDateTime_ByTimeZone(0, zone).time_since_epoch(); };
  EXPECT_EQ(at("Europe/Berlin"), 1h);
  EXPECT_EQ(at("Korea Standard Time"), 9h);
  EXPECT_EQ(at("no such place"), 9h);
}

INSTANTIATE_TEST_SUITE_P(Devices, ServerTimeTest, testing::Values("UTC", "Asia/Seoul", "America/New_York"));
}  // namespace
