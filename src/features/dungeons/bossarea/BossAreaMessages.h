#pragma once
#include "net/packets/Dungeons.h"

// Open maps where bosses come back again and again. A ticket leads there, some time after it was bought.
namespace NetworkMain {
void BossArea_Request_GroupData(int i32GroupIndex, bool bLoading);  // `bLoading`: the player waits for it
void BossArea_Request_Enter(int i32GroupIndex);
void BossArea_Request_Out();
void BossArea_Request_UserState();
void BossArea_Request_BuyTicket();
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveBossArea(const SP_BossArea& reply);
void ReceiveBossAreaBossData(const SP_BOSSAREA_BOSSDATA& news);
}  // namespace NetworkProcess
