// What the server tells of by itself, while he looks around: beasts that will come, what is closed for a while,
// notices.
#include "core/ServerTime.h"
#include "features/quests/QuestMessages.h"
#include "net/packets/Events.h"
#include "net/packets/Quests.h"
#include "net/packets/Rivals.h"
#include "net/packets/Session.h"
#include "net/packets/Social.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Player.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::hears, ways::Way;

void schedule(Evening& his) {
  constexpr int pastTheBeginning = 22, boss = 1101;
  his.order(fmt::format("메인퀘스트 {}", pastTheBeginning + his.below(5)));
  his.rest(0.5);
  for (int times = 1 + his.below(3); times > 0; --times) {
    const uint32_t comes = GameMain::GetTImestampNowRealTime() + uint32_t(his.below(2) * 600);
    hears(his, SP_Schedule{.npcID = his.below(3) ? boss : 0, .dwScheduleTS = comes});
    if (his.happens(50)) ways::tap(his, {"ClickPush"});
  }
  his.rest(9);
}

void notices(Evening& his) {
  constexpr uint32_t good = 1, rolls = 8, celebrates = 16;
  constexpr const char* words = "잠시 후 서버 점검이 시작되니 모든 분께서는 안전한 곳에서 접속을 종료해 주십시오!";
  for (const uint32_t kind : {0u, good, rolls, rolls | celebrates})
    hears(his, SP_Server_ErrorNotice{.dwBitMsgType = kind, .ServerMsg = words});
  hears(his, SP_ERROR_MSG{._i32ErrorNum = 1});
  his.rest(6);
  hears(his, SP_Chat_Notice{.Msg = words});
  if (his.happens(30))
    hears(his, SP_Chat_Lock{.iChatLockType = 1, .u32ChatReleaseTime = GameMain::GetTImestampNowRealTime() + 600});
  for (int acts = 10; acts > 0; --acts) his.act();
}

// What is closed for a while opens again, whatever he does meanwhile.
void closed(Evening& his) {
  using enum enum_UICon;
  struct Closed {
    SP_UI_HIDE_FLAG::enum_UI_HIDE feature;
    enum_UICon window;
  };
  static constexpr Closed all[] = {{SP_UI_HIDE_FLAG::CashShop, UICon_CashShop}, {SP_UI_HIDE_FLAG::Suho, UICon_Suho}};
  const Closed& one = his.oneOf(all);
  const bool isUrgent = his.happens(50);
  const auto tell = [&](int isOpen) {
    if (isUrgent) return hears(his, SP_UI_HIDE_FLAG{._ui32UIType = one.feature, ._ui32Flag = uint32_t(isOpen)});
    hears(his, SP_UI_LOCK{.i32Type = isOpen, .i32UINumber = int(one.window)});
  };
  if (his.happens(50)) ways::open(his, one.window, {});
  tell(false);
  his.goHome();
  ways::open(his, one.window, {});
  tell(true);
  ways::open(his, one.window, {});
}

// Each makes the game look for something new, or mark where it is.
void marks(Evening& his) {
  static constexpr int all[] = {1, 2, 3, 4, 6, 7, 11, 12, 13, 14, 15, 16, 17, 20, 30, 31};
  for (const int one : all) hears(his, SP_New_Sync{.iType = one});
  for (int windows = 4; windows > 0; --windows) {
    ways::open(his, his.oneOf(all) % 2 ? enum_UICon::UICon_Munpa : enum_UICon::UICon_Event, {"ClickMainTab"});
    his.goHome();
  }
}

void hurry(Evening& his) {
  hears(his, SP_PKCool_Appear{._ui32TimeTick = 20'000, ._ui32OriginTimeTick = 30'000});
  const auto limit = [&](int milliseconds) {
    hears(his,
          SP_Quest_Process{
              .iQIDX = GameMain::mainQuest.iQuestIndex, .iType = QUEST_MSG_KILLTIMEATTACK, .iGoalNum = milliseconds});
  };
  limit(1000 * (5 + his.below(20)));
  ways::tap(his, {"ClickPK"});
  his.rest(his.between(2, 12));
  limit(0);
}

const Way whereTo[] = {{"the server's schedule", schedule},
                       {"the server's notices", notices},
                       {"something closed", closed},
                       {"the server's marks", marks},
                       {"a hurry", hurry}};
}  // namespace
