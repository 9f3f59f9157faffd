#include "core/Dungeons.h"
#include "core/HudHooks.h"
#include "core/ServerTime.h"
#include "engine/base/Clock.h"
#include "net/packets/Guild.h"
#include "net/packets/Settings.h"
#include "net/packets/Skills.h"
#include "net/session/Direct.h"
#include "net/session/Notices.h"
#include "net/session/ServerClock.h"
#include "net/session/WorldHooks.h"
#include "support/Client.h"
#include "ui/services/NoticeAlarmManager.h"
#include "ui/services/SimpleAlarmManager.h"

namespace {
class Session : public Client {};

class TimeZone {
 public:
  explicit TimeZone(const char* name) {
    if (const char* before = getenv("TZ")) before_ = before;
    setenv("TZ", name, 1);
    tzset();
  }
  ~TimeZone() {
    before_ ? setenv("TZ", before_->c_str(), 1) : unsetenv("TZ");
    tzset();
  }

 private:
  std::optional<std::string> before_;
};

struct UICon_SessionTest : UICon {};
SCREEN(UICon_Mapae, UICon_SessionTest, Small, UIMiddle, 0)
}  // namespace

TEST_F(Session, TheServerLocksAndUnlocksScreens) {
  open<UICon_SessionTest>();
  constexpr int key = int(enum_UICon::UICon_Mapae);
  receive(SP_UI_LOCK{.i32Type = 0, .i32UINumber = key});
  EXPECT_TRUE(GameMain::_UILock[key]);
  EXPECT_FALSE(shown<UICon_SessionTest>());
  UIManager::UIOpen(enum_UICon::UICon_Mapae);  // as a townsman would
  frames(4);
  EXPECT_FALSE(shown<UICon_SessionTest>());
  receive(SP_UI_LOCK{.i32Type = 1, .i32UINumber = key});
  EXPECT_FALSE(GameMain::_UILock[key]);

  NetworkProcess::SendUI_Open(key);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_UI_OPEN{.i32UINumber = key});
  frames(4);
  EXPECT_TRUE(shown<UICon_SessionTest>());
  receive(SP_UI_OPEN{.i32Result = 1, .i32UINumber = key});
  EXPECT_TRUE(GameMain::_UILock[key]);

  SP_LOGIN_UI_LOCK all;
  all.bUILockArray[key] = true;
  receive(all);
  EXPECT_FALSE(shown<UICon_SessionTest>());
}

TEST_F(Session, ScreensThatCannotBeAreRefused) {
  const auto before = GameMain::_UILock;
  for (int number : {-1, 200, 1 << 30}) {
    receive(SP_UI_LOCK{.i32UINumber = number});
    receive(SP_UI_OPEN{.i32Result = 1, .i32UINumber = number});
    receive(SP_UI_OPEN{.i32UINumber = number});
    EXPECT_TRUE(Log::has(fmt::format("SM_UI_LOCK : refused, there is no screen {}", number)));
  }
  EXPECT_EQ(GameMain::_UILock, before);
}

TEST_F(Session, ANoticeWithoutWordsOnlyFreesTheScreen) {
  UIManager::UILock_On(UILock::Fortune);
  receive(SP_Server_ErrorNotice{.dwBitMsgType = 2 | 8});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_EQ(GameMain::uServerControl_UnderRepair, 10u);
  receive(SP_Server_ErrorNotice{.dwBitMsgType = 8, .ServerMsg = "곧 점검합니다"});
  EXPECT_EQ(NoticeAlarmManager::get()->Text_Notice->text, "곧 점검합니다");
}

// On a device that is ahead of UTC, too.
TEST_F(Session, TheServersTimeStaysRightFromMapToMap) {
  const TimeZone seoul("Asia/Seoul");
  const auto server = [] { return 1'800'000'000 + uint32_t(Clock::realTime()); };
  for (int map = 0; map < 3; ++map) {
    NetworkProcess::SendTimeStampRequest();
    const uint32_t asked = sent<CP_TIMESTAMP_REQUEST>().dwTimestamp_client;
    advance(4);
    receive(SP_TIMESTAMP_REQUEST{.dwTimestamp_client = asked, .dwTimestamp_server = server() - 2});
    EXPECT_NEAR(double(GameMain::GetTImestampNowRealTime()), server(), 1) << "map " << map;
  }
}

TEST_F(Session, SmallMessagesDoTheirOneThing) {
  GameMain::SetServerTime(1'800'000'000);
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  receive(SP_MUNPA_RAID_DUNGEON_TIME{._ui32DungeonTime = 600});
  EXPECT_EQ(GameMain::dungeonEndTimeStamp, now + 600);

  for (auto [result, open] : {std::pair{0, true}, {1, false}, {0, true}, {-1, false}}) {
    receive(SP_CHECK_REVIEW_REWARD{._i32RewardResult = result});
    EXPECT_EQ(GameMain::_IsReviewEvent, open);
  }
}
