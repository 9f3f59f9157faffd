#include "features/dungeons/bossarea/BossAreaMessages.h"

#include "core/GameOption.h"
#include "core/ServerTime.h"
#include "data/dungeons/TextData_BossArea.h"
#include "features/dungeons/bossarea/UICon_BossArea.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/badges/Hooks.h"

namespace {
const net::Reply onReply(&NetworkProcess::ReceiveBossArea);
const net::Handler onBoss(&NetworkProcess::ReceiveBossAreaBossData);

using Kind = CP_BossArea::enum_BossAreaType;
void rehearse(Kind kind) {
  auto* screen = shown<UICon_BossArea>();
  if (!screen || kind == Kind::EnterRequest || kind == Kind::OutRequest) return;
  BossArea_BossMap& map = *screen->_BossArea_BossMap;
  kind == Kind::UserState_Request ? map.callLater("ticket", 0, [&map] { map.TicketStateTest(); })
                                  : map.callLater("bosses", 0, [&map] { map.RandomBossData(); });
}
void wish(Kind kind, const char* name, int data, UILock reason, void (*wait)(UILock) = &UIManager::UILock_On) {
  if (GameMain::gameOption._b_BossArea_ClientTest) return rehearse(kind);
  Log::log("CP_BossArea : {}", name);
  NetworkMain::SendPacket(CP_BossArea{._i32Type = kind, ._i32Data = data});
  if (wait) wait(reason);
}
uint32_t in(uint32_t milliseconds) { return GameMain::GetTImestampNowRealTime() + milliseconds / 1000; }
}  // namespace

void NetworkMain::BossArea_Request_GroupData(int i32GroupIndex, bool bLoading) {
  wish(Kind::AreaGroupDataRequest, "AreaGroupDataRequest", i32GroupIndex, UILock::BossArea_Request_BossInfo,
       bLoading ? &UIManager::UILock_On : nullptr);
}
void NetworkMain::BossArea_Request_Enter(int i32GroupIndex) {
  wish(Kind::EnterRequest, "EnterRequest", i32GroupIndex, UILock::BossArea_Request_Enter);
}
void NetworkMain::BossArea_Request_Out() { wish(Kind::OutRequest, "OutRequest", 0, UILock::BossArea_Request_Out); }
void NetworkMain::BossArea_Request_UserState() {
  wish(Kind::UserState_Request, "UserState_Request", 0, UILock::BossArea_Request_PlayerInfo);
}
void badges::BossArea_Request_UserState() {  // he goes on meanwhile
  wish(Kind::UserState_Request, "UserState_Request", 0, UILock::BossArea_Request_PlayerInfo, &UIManager::UILock_Hold);
}
void NetworkMain::BossArea_Request_BuyTicket() {
  wish(Kind::Buy_Ticket_Request, "Buy_Ticket_Request", 0, UILock::BossArea_Request_BuyTicket);
}

void NetworkProcess::ReceiveBossArea(const SP_BossArea& reply) {
  TextDataHolder::GetTextData_BossArea()._bossAreaUserData = {reply._i32Data1 != 0, in(reply._ui32Remaintime)};
  if (auto* screen = shown<UICon_BossArea>()) screen->_BossArea_BossMap->showTicket();
}

void NetworkProcess::ReceiveBossAreaBossData(const SP_BOSSAREA_BOSSDATA& news) {
  TextData_BossArea& table = TextDataHolder::GetTextData_BossArea();
  BossAreaInfo boss = news.bossAreaInfo;
  if (!table.m_dicTextData_BossArea.contains(boss.i32StateIndex()))
    return Log::error("BossArea_GroupBossData - NonTextData Index : {} / {} / {} / {} / {} / {}",
                      boss.i32State_ArrayNum, boss.i32RegenTime, boss.charName, boss.charName, boss.i32StateIndex(),
                      boss.i32NextIndex());
  // From here on it is when, not how long. Asked for within its last second, the boss would still be missing.
  if (boss.i32RegenTime != 0) boss.i32RegenTime = in(boss.i32RegenTime + 999);
  table.SetBossAreaInfo(boss);
  if (auto* screen = shown<UICon_BossArea>()) screen->_BossArea_BossMap->bossChanged(boss);
}
