#include "features/castle/SiegeActions.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "features/castle/UICon_Tax.h"
#include "features/castle/Uicon_Siege.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/guild/GuildMessages.h"
#include "net/Handler.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

State<SP_CastleInfo> castle::besieged = fresh;

DeclaerState castle::standing() {
  const auto told = DeclaerState(besieged._CastleInfo._ui32DeclareInfo & 7);
  const bool mayAttack = told == DeclaerState::Attack || told == DeclaerState::All;
  const bool declared = guild::mine() && GameMain::dic_DeclareInfo.contains(guild::myUnique());
  return mayAttack && declared ? DeclaerState::Cancel : told;
}
bool castle::mayDecide() {
  const auto told = DeclaerState(besieged._CastleInfo._ui32DeclareInfo & 7);
  return told == DeclaerState::Defence || told == DeclaerState::Attack || told == DeclaerState::All;
}

void NetworkMain::GetCastleInfo() {
  Log::log("CM_CASTLE_INFO : ");
  request(UILock::CP_CastleInfo, CP_CastleInfo{});
}
void NetworkMain::GetCastleInfo_Declare(int castle) {
  Log::log("CM_CASTLE_DECLARE_INFO : ");
  request(UILock::CP_CastleInfo, CP_CastleInfo_Declare_Info{._i32CastleIndex = castle});
}
void NetworkMain::CastleProcess_4725kD(SiegeAct act, int64_t value1, int value2, uint32_t value3) {
  request(UILock::CP_CastleProcess, CP_CastleProcess{._i32Type = int(act),
                                                     ._i32CastleIndex = GameMain::curCastleIndex,
                                                     ._i64Value1 = value1,
                                                     ._i32Value2 = value2,
                                                     ._i32Value3 = value3});
}

namespace {
// --- what is known of it

// As the older screens and the guild's rules know it. Who challenges its owner isn't told.
void keep(const CastleInfo_4725kD& told) {
  if (told._iCastleIndex == 0) return;
  class_CastleInfo& castle = GameMain::dic_Castle[told._iCastleIndex];
  castle.iCastleID = told._iCastleIndex;
  castle.iDefenseSucCnt = told._ui32GuildUnique ? told._iContinueConquer : -1;
  castle.iTaxRate = told._iTradeTax;
  castle.iTaxRate_Tribute = told._iRegionTax;
  castle.m_MunpaSimpleInfo = {told._ui32GuildUnique, told._strGuildName, told._strOwnerCharName,
                              told._iGuildSymbolindex._i32SymbolIndex};
}
const net::Reply onCastle(+[](const SP_CastleInfo& reply) {
  if (reply.iResult != 0) return;
  keep(reply._CastleInfo);
  castle::besieged = reply;
  GameMain::curCastleIndex = reply._CastleInfo._iCastleIndex;
  GameMain::ui32_OwnerGuildUnique = reply._CastleInfo._ui32GuildUnique;
  GameMain::MaxDeclareCnt = reply._CastleInfo._i32DeclareCount;
  if (auto* screen = shown<Uicon_Siege>()) screen->control_Declare->Receive_SiegeInfo();
});
const net::Reply onDeclaration(+[](const SP_CASTLE_DECLARE_INFO& one) {
  if (one._ui32BangPaUnique == 0) return;
  const stMunpaSymbolInfo& mark = one._i32SymbolsIndex;
  GameMain::dic_DeclareInfo.set(one._ui32BangPaUnique,
                                {one._ui32BangPaUnique, mark._i32SymbolIndex, mark._i32borderIndex, mark._i32Color,
                                 mark._i32borderColor, one._i32TradeTax, one._i32RegionTax, one._i32TraningTax,
                                 one._i32Disposition, one._i64DeclareCost, one._stMasterName, one._stGuildName});
  if (auto* screen = shown<Uicon_Siege>()) screen->control_Declare->Receive_SiegeInfo_Declare();
});
const net::Reply onAllies(+[](const SP_CASTLE_ALLIANCE_LIST& list) {
  GameMain::dic_AllianceInfo.clear();
  for (const CastleAllianceInfo& one : list._stCastleAllanceInfo)
    if (one._ui32GuildUnique != 0)
      GameMain::dic_AllianceInfo.set(one._ui32GuildUnique, {one._ui32GuildUnique, one._stGuildName, one._stMasterName,
                                                            one._i32SYMBOL, one._i32AliianceAleady});
  if (auto* screen = shown<Uicon_Siege>()) screen->control_Alliance->Receive_AllianceInfo();
});
const net::Reply onAllyMembers(+[](const SP_CASTLE_ALLIANCE_DETAIL& guild) {
  if (auto* screen = shown<Uicon_Siege>())
    screen->control_Alliance->Receive_AllianceInfo_Detail(guild._ui32GuildUnique, guild.MunpaMemberList);
});

// --- what came of it

std::string leftText(int64_t until) {
  return durationText(uint32_t(std::clamp<int64_t>(until - GameMain::GetTImestampNowRealTime(), 0, UINT32_MAX)));
}

// Some refusals have words of their own, others none.
void refuse(SiegeAct act, const SP_CastleProcess& reply) {
  const int why = reply._i32Result;
  switch (act) {
    case SiegeAct::SetRates:
      // Until then they can't be changed again.
      if (reply._i64Value1 > 0 && (shown<Uicon_Siege>() || older::shown<CastleUIContainer>()))
        tell({.text = tr("UI.TAXCHANGE.COOLTIME", {{"<COOL_TIME>", leftText(reply._i64Value1)}})});
      return;
    case SiegeAct::AskSupport:
      if (why == 1 || why == 2) toast(tr(fmt::format("UI.SIEGE.ERROR.MSG.{}", 12 + why)));
      return;
    case SiegeAct::Warp:
      if (why >= 1 && why <= 4) toast(tr(fmt::format("UI.SIEGE.ERROR.MSG.{}", 14 + why)));
      if (why == 1004) toast(tr("UI.SIEGE.ERROR.MSG.19"));
      return;
    case SiegeAct::Allies:
    case SiegeAct::AllyMembers:
    case SiegeAct::WarpInside: return;
    default: failed(why);
  }
}

const net::Reply onAct(+[](const SP_CastleProcess& reply) {
  const SiegeAct act{reply._i32Type};
  if (reply._i32Result != 0) return refuse(act, reply);
  auto* const screen = shown<Uicon_Siege>();
  auto* const taxes = shown<UICon_Tax>();
  switch (act) {
    case SiegeAct::Declare:
    case SiegeAct::CancelDeclaration:
      if (screen) screen->control_Declare->changed();
      return;
    case SiegeAct::SetRates:
      toastGood("세율을 바꾸었습니다.");
      if (screen) screen->control_Declare->changed();
      if (taxes) taxes->TaxConRequest();
      return;
    case SiegeAct::PayOut:
    case SiegeAct::PayMembers:
      if (taxes) taxes->TaxConRequest();
      return;
    case SiegeAct::AskSupport:
    case SiegeAct::WithdrawSupport:
      if (!screen) return;
      screen->control_Alliance->OnClickCanCel();
      return screen->control_Alliance->Request_AllianceInfo();
    default: return;  // who has gone somewhere sees it
  }
});
}  // namespace
