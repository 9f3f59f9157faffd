// What the server tells of events that have no page of their own.
#include "features/events/Claims.h"
#include "net/Handler.h"
#include "net/packets/Events.h"
#include "ui/Helpers.h"
#include "ui/hud/Toggles.h"
#include "ui/services/NoticeAlarmManager.h"

namespace {
const net::Handler onLuckyKing(+[](const SP_AUCTION_STATE& news) {
  constexpr const char* notices[] = {"10분뒤 행운왕 이벤트가 시작됩니다.", "행운왕 이벤트가 시작되었습니다.",
                                     "행운왕 이벤트 종료 10분전 입니다.", "행운왕 이벤트가 종료되었습니다.",
                                     "금일 모든 행운왕 이벤트가 종료되었습니다."};
  const size_t notice = size_t(news.iState) - 1;
  if (notice < std::size(notices)) NoticeAlarmManager::get()->SetAlarm(notices[notice], 5, 5, false, "drum1");
});
const net::Words attendanceWords(+[](const SP_Attend& reply) {
  Log::log("SM_ATTEND  : {} / {} / {} / {}", reply.m_iResult, reply.m_iAttend, reply.m_iAttend_Continuous,
           reply.m_iAttend_Continuous_Reward);
});
const net::Reply onAttendance(+[](const SP_Attend&) {});  // the card comes with the list of events
const net::Reply onTreasure(+[](const SP_DAILY_NPC_CLICK& reply) { failed(reply.i32Result); });
const net::Reply onQuizMap(+[](const SP_Quiz_Move&) {});  // the player's way there arrives as a new map
}  // namespace

void NetworkMain::SendQuizMove(int _Type) {
  if (BaseScreenUI::IsPKCool()) return toast("PK 쿨타임 동안은 워프를 사용할 수 없습니다.");
  Log::log("CM_QUIZ_MOVE : ");
  request(UILock::Quiz_InOut, CP_Quiz_Move{.m_iType = _Type});
}
