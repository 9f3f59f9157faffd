#include "features/castle/CastleProcess.h"

#include "core/Castles.h"
#include "core/Hub.h"
#include "core/PlayerState.h"
#include "features/castle/CastleNotices.h"
#include "net/Handler.h"
#include "ui/hud/Siege.h"
#include "ui/services/NoticeAlarmManager.h"
#include "world/RoomHooks.h"

using Kind = enum_CastleType;
using Phase = enum_CastleState;

State<CastleProcess> GameMain::CastleProcess = starts(::CastleProcess{Kind::MainCastle}),
                     GameMain::CastleProcess_StrongPoint = starts(::CastleProcess{Kind::StrongPoint}),
                     GameMain::CastleProcess_World = starts(::CastleProcess{Kind::WorldCastle});

namespace {
void notice(const std::string& text, float each = 1) {
  if (NoticeAlarmManager* banner = NoticeAlarmManager::get()) banner->SetAlarm(text, each, each, false, "drum1");
}
std::string countedDown(const std::string& battle) {
  std::string text;
  for (int left = 5; left > 0; --left) text += fmt::format("{} {}초후 시작됩니다.|", battle, left);
  return text + battle + " 시작되었습니다.";
}
void tellWayOut() {
  if (!castle::onCastleMap()) return;
  std::string text;
  for (int left = 5; left > 0; --left)
    text += fmt::format("{}{}초후 한밭마을로 이동합니다.", left < 5 ? "|" : "", left);
  notice(text);
}

// What the castles are worth and who fights for them is different in the next war.
void forgetCastles() {
  using namespace GameMain;
  dic_Castle.clear(), dic_CastleChallenge.clear(), dic_CastleUpgradeInfo.clear();
  dic_MercenaryRecruit.clear(), dic_Mercenary.clear(), dic_MercenaryReward.clear();
}

const net::Handler onSchedule(+[](const SP_CastleSchedules& news) {
  // The lowest bits name a kind whose phase changes, the whole word one that has something to say.
  switch (news.uVar & 15) {
    case 0: return GameMain::CastleProcess_StrongPoint.SetCastleState(news.uVar, news.uVarT);
    case 1: return GameMain::CastleProcess.SetCastleState(news.uVar, news.uVarT);
    case 4: return GameMain::CastleProcess_World.SetCastleState(news.uVar, news.uVarT);
  }
  switch (news.uVar) {
    case 2: return GameMain::CastleProcess_StrongPoint.CastleBroadCast(news.uVarT);
    case 3: return GameMain::CastleProcess.CastleBroadCast(news.uVarT);
    case 5: return GameMain::CastleProcess_World.CastleBroadCast(news.uVarT);
  }
});
}  // namespace

void CastleProcess::SetCastleState(uint32_t var, uint32_t varT) {
  const Phase before = std::exchange(CastleState, Phase(var >> 4 & 15));
  uCastleWarEnd_TimeStamp = varT;
  const auto from = [before](Phase first, Phase second) { return before == first || before == second; };
  switch (CastleState) {
    case Phase::Peace:
      if (before == Phase::War) forgetCastles();
      return;
    case Phase::ChallengeWait:
      if (from(Phase::ChallengeRequest, Phase::ChallengeSelect)) forgetCastles();
      return;
    case Phase::MercenaryRecruit:
      if (from(Phase::ChallengeSelect, Phase::ChallengeWait)) notice("지금부터 45분간 의용대를 모집합니다.", 5);
      return;
    case Phase::WarWait:
      if (before == Phase::MercenaryRecruit) notice("의용대 모집이 마감되었습니다.", 5);
      return;
    default: return;
  }
}

void CastleProcess::CastleBroadCast(uint32_t uType) const {
  enum News { Soon = 1, Defend = 2, Attack = 3, NobodyHolds = 4, WayOut = 5 };
  if (uType < Soon || uType > WayOut) return;
  if (uType == WayOut) return tellWayOut();
  const bool world = CastleType == Kind::WorldCastle, main = CastleType == Kind::MainCastle;
  const std::string battle = (world ? GameMain::GetGroupCastleName() : main ? "도성" : "지역") + " 점령전이";
  if (uType == Soon) return notice(battle + " 곧 시작됩니다.", 5);
  notice(countedDown(battle));
  const char* const mission = world                  ? "제한시간동안 수호탑을 모두 차지하세요."
                              : uType == NobodyHolds ? "제한시간안에 수호탑을 파괴하세요."
                              : !main ? "아군의 수호탑을 보호하며, 상대의 수호탑을 파괴하세요."
                              : uType == Defend ? "제한시간동안 아군의 수호탑을 보호하세요."
                                                : "제한시간안에 상대의 수호탑을 파괴하세요.";
  GameMain::instance->callLater("siege's mission", 10, [mission] { notice(mission); });
}

bool world::siegeIsFought() {
  if (BaseScreenUI::Base_SiegeState == Siege_State::Ing) return true;
  for (const CastleProcess* one :
       {&GameMain::CastleProcess, &GameMain::CastleProcess_StrongPoint, &GameMain::CastleProcess_World})
    if (one->CastleState == Phase::War) return true;
  return false;
}

std::string GameMain::GetGroupCastleName() {
  constexpr const char* names[] = {"한양성", "양주성", "강릉성", "원주성", "상주성",
                                   "나주성", "충주성", "진주성", "공주성"};
  const int group = igroupServerID / 10 - 1, server = igroupServerID % 10;
  return igroupServerID > 0 && server >= 1 && server <= 3 && size_t(group) < std::size(names) ? names[group] : "월드성";
}
