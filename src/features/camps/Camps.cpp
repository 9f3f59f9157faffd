#include "features/camps/Camps.h"

#include "core/Castles.h"
#include "core/Names.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "engine/base/Clock.h"
#include "features/camps/UIcon_Camp.h"
#include "login/character/UICon_ConfirmWin_SelectPartisan.h"
#include "net/Handler.h"
#include "net/packets/Field.h"
#include "ui/dialogs/Questions.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

State<SP_CAMP_LAST_INFO> GameMain::campWeek = fresh;
State<std::string> GameMain::campNotice = fresh;
State<std::array<SP_CAMP_INFO, 3>> GameMain::campRankings = fresh;
State<std::array<double, 3>> GameMain::campRankingsAgain = fresh;

namespace {
using Camp = PCPartisan_4725K;
using Change = CP_DISPOSITION_CHANGE;

State<FieldId> speaker = fresh;  // who was asked last

void changeCamp(Change::enum_Type type) {
  Log::log("CP_DISPOSITION_CHANGE : {} {}", speaker.value, int(type));
  request(UILock::DISPOSITION_CHANGE, Change{._ui32TargetNpcFieldUnique = speaker, ._i32Disposition = type});
}
void offerCamps() {
  withScreen<UICon_ConfirmWin_SelectPartisan>([](UICon_ConfirmWin_SelectPartisan& window) {
    window.Set(false, [](bool chosen, FieldId, Camp camp) {
      if (chosen) NetworkMain::ReQuest_Select_Partisan(speaker, camp);
    });
  });
}

const net::Reply onChange(+[](const SP_DISPOSITION_CHANGE& reply) {
  if (failed(reply._i32Result)) return;
  if (reply._i32Disposition == Change::CheckCoolTime) return offerCamps();
  const auto camp = Camp(reply._i32Disposition);
  if (PC* const me = FieldObjectManage::myPC.get()) me->setPartisan(camp);
  GameMain::campRankings = {}, GameMain::campRankingsAgain = {};  // they list him in the camp that he has left
  toastGood(UIManager::GetPartisanStr(camp) + "에 들었습니다.");
});
const net::Handler onCampOf(+[](const SP_DISPOSITION_APPEAR& news) {
  if (PC* const who = FieldObjectManage::as<PC>(news._ui32Fieldunique)) who->setPartisan(Camp(news._i32Disposition));
});

// Nobody waits for it: it mustn't end the wait for what he has asked for since.
const net::Handler onWeek(+[](const SP_CAMP_LAST_INFO& week) {
  GameMain::campWeek = week;
  GameMain::bCampTimeRemain = week._ui32InitTimestamp > GameMain::GetTImestampNowRealTime();
  if (PC* const me = FieldObjectManage::myPC.get()) me->campgrade_4725K = PCCampGrade_4725K(week._stCampInfo.iMyGrade);
  if (auto* screen = shown<UIcon_Camp>()) screen->InnerCon_CampInfo->draw();
});
const net::Handler onNotice(+[](const SP_CAMP_NOTICE_INFO& news) {
  GameMain::campNotice = std::string(news.strNotice);
  if (auto* screen = shown<UIcon_Camp>()) screen->InnerCon_CampInfo->showNotice();
});
const net::Handler onNews(+[](const SP_CAMP_INFO_CHANGE& news) {
  constexpr int ofMine = 2;
  if (news.iType == ofMine && shown<UIcon_Camp>()) NetworkMain::RequestMyCampInfo(0);
});
const net::Reply onOrder(+[](const SP_CAMP& reply) {
  constexpr int notice = 1;
  if (reply.iType != notice) return;
  reply.iResult == 0 ? tell(tr("UI.CAMP.ALARM.MSG1")) : toast(tr("UI.SIEGE.ERROR.MSG.1"));
});
const net::Reply onRanking(+[](const SP_CAMP_INFO& ranking) {
  if (ranking.iType < 0 || size_t(ranking.iType) >= GameMain::campRankings.size()) return;
  constexpr double interval = 300;
  GameMain::campRankings[size_t(ranking.iType)] = ranking;
  GameMain::campRankingsAgain[size_t(ranking.iType)] = Clock::realTime() + interval;
  if (auto* screen = shown<UIcon_Camp>()) screen->InnerCon_CampRankList->draw();
});
}  // namespace

void NetworkMain::ReQuest_Select_Partisan_CoolCheck(FieldId ui32FieldUnique) {
  speaker = ui32FieldUnique;
  changeCamp(Change::CheckCoolTime);
}
void NetworkMain::ReQuest_Select_Partisan(FieldId ui32FieldUnique, Camp camp) {
  if (player::isHere() && player::camp() == camp) return toast("같은 세력을 선택 할 수 없습니다");
  if (camp != Camp::Jeongpa && camp != Camp::Sapa)
    return Log::error("NetworkMain -  ReQuest_Select_Partisan  Error {}", nameOf(camp));
  speaker = ui32FieldUnique;
  changeCamp(camp == Camp::Jeongpa ? Change::ToJungpa : Change::ToSapa);
}
void NetworkMain::RequestMyCampInfo(int iType) { SendPacket(CP_CAMP_LAST_INFO{.iType = iType}); }
void NetworkMain::RequestCamp(int iType, const std::string& strNotice) {
  Log::log("CM_CAMP : iType : {} strNotice : {}", iType, strNotice);
  request(UILock::Camp_Info, CP_CAMP{.iType = iType, .strNotice = strNotice});
}
void NetworkMain::RequestCampRankList(CampRankType type) {
  Log::log("CM_CAMP_IFNO :  Type : {}", int(type));
  request(UILock::Camp_RankList, CP_CAMP_IFNO{.iPageType = int(type)});
}
