#include "features/guild/buffs/Buffs.h"

#include "core/Buffs.h"
#include "core/Countdown.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/guild/TextData_MunpaSpecialBuffInfo.h"
#include "features/guild/UICon_Munpa.h"
#include "net/Handler.h"
#include "net/Once.h"

namespace {
using namespace NetworkProcess;
const net::Handler onAppear(&ReceiveMunpaBuffAppear);
const net::Reply onUpgrade(&ReceiveMunpaBuff), onBought(&ReceiveBangpaBuff), onInfo(&ReceiveBangpaBuffInfo);

void applied() {
  TextDataHolder::GetTextData_BangpaBuffInfo().BangpaBuff_StatSet(true);
  PlayData::buffsChanged.tell();
  redrawGuild();
}
}  // namespace

void NetworkMain::MunpaBuffRent(int buffID) {
  constexpr int days = 30;
  if (net::sendOnce(CP_BANGPA_BUFF{.iIndex = buffID, .iDay = days})) Log::log("CM_MUNPA_BUFF : {}", buffID);
}
void NetworkMain::MunpaBuffUpgrade(int buffID) {
  Log::log("CM_MUNPA_BUFF_UPGRADE : {}", buffID);
  request(UILock::MunpaBuffUpgrade, CP_MUNPA_BUFF_UPGRADE{._i32BuffIndex = buffID});
}
void NetworkMain::BangPaBuff_Buy(int iIndex, int iDay) {
  request(UILock::None, CP_BANGPA_BUFF{.iIndex = iIndex, .iDay = iDay});
}
void NetworkMain::BangPaBuff_Info() { request(UILock::None, CP_BANGPA_BUFF_INFO{}); }

void NetworkProcess::ReceiveMunpaBuffAppear(const SP_Munpa_Buff_Appear& all) {
  GameMain::dic_bangpaBuff.clear();
  GameMain::dicMunpaBuff.clear();
  GameMain::_Dic_MunpaBuffActive.clear();
  for (size_t i = 0; i < all.BangPaBuffInfo.size(); ++i) {
    const MunpaBuffInfo& one = all.BangPaBuffInfo[i];
    if (one.iIndex == 0) continue;
    const BangpaBuffInfo buff{one.iIndex, one.i32BuffLevel, one.i32BuffType, secondsUntil(one.ui32_BuffTime)};
    GameMain::dic_bangpaBuff.add(one.iIndex, buff);
    GameMain::dicMunpaBuff.add(one.iIndex, buff);
    GameMain::_Dic_MunpaBuffActive.set(one.iIndex, all.iBuffActive[i]);
  }
  applied();
}

void NetworkProcess::ReceiveMunpaBuff(const SP_MUNPA_BUFF_UPGRADE& reply) {
  if (reply._i32Result != 0) return MunpaError(reply._i32Result);
  toastGood(tr("UI.MUNPA.BUFF.UPGRADE"));
  const auto& table = TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo;
  const auto* levels = table.find(reply._i32BuffIndex);
  if (levels && levels->contains(1)) {
    BangpaBuffInfo& buff = GameMain::dicMunpaBuff[reply._i32BuffIndex];
    buff.iIndex = reply._i32BuffIndex;
    buff.i32BuffLevel = reply._i32BuffLevel;
    buff.i32BuffType = levels->at(1).iTab;
  }
  NetworkMain::GetMunpaInfo(1);
  applied();
}

void NetworkProcess::ReceiveBangpaBuff(const SP_BANGPA_BUFF& reply) {
  if (failed(reply.iResult)) return;
  if (reply.iIndex == 0) return Log::warning("Index 잘못 들어왔음");
  const uint32_t left = secondsUntil(reply.ui32_BuffTime);
  BangpaBuffInfo& bought = GameMain::dic_bangpaBuff[reply.iIndex];
  bought.iIndex = reply.iIndex;
  bought.ui32_BuffTime = left;
  if (TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo.contains(reply.iIndex)) {
    BangpaBuffInfo& rented = GameMain::dicMunpaBuff[reply.iIndex];
    rented.iIndex = reply.iIndex;
    rented.i32BuffLevel = std::max(rented.i32BuffLevel, 1);
    rented.ui32_BuffTime = left;
  }
  toastGood(tr("SYSTEM.SUCCESS.BUY"));
  applied();
}
void NetworkProcess::ReceiveBangpaBuffInfo(const SP_BANGPA_BUFF_INFO& all) {
  for (const MunpaBuffInfo& one : all.bangPaBuffInfo) {
    if (one.iIndex == 0) continue;
    const uint32_t left = secondsUntil(one.ui32_BuffTime);
    GameMain::dic_bangpaBuff.set(one.iIndex, {.iIndex = one.iIndex, .ui32_BuffTime = left});
    if (BangpaBuffInfo* rented = GameMain::dicMunpaBuff.find(one.iIndex)) rented->ui32_BuffTime = left;
  }
  applied();
}
