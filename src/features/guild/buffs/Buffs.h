#pragma once
#include "features/guild/GuildMessages.h"

// What a guild buys for all its members, with its own money.
namespace NetworkMain {
void MunpaBuffRent(int buffID);
void MunpaBuffUpgrade(int buffID);  // also the first level
void BangPaBuff_Buy(int iIndex, int iDay);
void BangPaBuff_Info();
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveMunpaBuffAppear(const SP_Munpa_Buff_Appear& all);
void ReceiveMunpaBuff(const SP_MUNPA_BUFF_UPGRADE& reply);
void ReceiveBangpaBuff(const SP_BANGPA_BUFF& reply);
void ReceiveBangpaBuffInfo(const SP_BANGPA_BUFF_INFO& all);
}  // namespace NetworkProcess
