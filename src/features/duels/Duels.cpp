#include "features/duels/Duels.h"

#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Buffs.h"
#include "core/ScreenHooks.h"
#include "core/Wallet.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "features/duels/UICon_PVPBook.h"
#include "features/duels/older/KillingBookUIContainer.h"
#include "features/warps/Warps.h"
#include "net/Handler.h"
#include "net/packets/Rivals.h"
#include "ui/Helpers.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using NetworkMain::RevengeType;
struct Asked {  // the answer names neither
  RevengeType type{};
  int64_t record = 0;
};
State<Asked> asked = fresh;
State<CP_KillingBook_Msg> messages = fresh;  // sent last

// What others don't read. Today's book knows all or nothing, the older one has a switch for each message.
enum Off : uint32_t { AllMsg = 1, WinMsg = 2, LoseMsg = 4 };

PVPBookCon_Record* records() {
  auto* today = known<UICon_PVPBook>();
  return today ? today->_pVPBookCon_Record.get() : nullptr;
}
KillingBookUIContainer* olderBook() { return older::held<KillingBookUIContainer>().get(); }

template <class Packet>
void showMessages(const Packet& from) {
  messages.strMonkeyMsg = from.strMonkeyMsg;
  if (auto* today = records())
    today->_Message->SetMessages(from.m_dwMsgOnOff == 0, {std::string(from.strWinMsg), std::string(from.strLoseMsg),
                                                          std::string(from.strMonkeyMsg)});
  if (auto* older = olderBook())
    older->SetKillingMsgCon->own = {{{!(from.m_dwMsgOnOff & (AllMsg | WinMsg)), from.strWinMsg},
                                     {!(from.m_dwMsgOnOff & (AllMsg | LoseMsg)), from.strLoseMsg}}};
}

UICon_PVPBook* book() { return shown<UICon_PVPBook>(); }

void tellPoints(int points) {
  PlayData::Tendency = points;
  screen::updateCharinfo(false);
  hud::UpdateInfo();
}
// How long a killer's grade still counts.
void tellGrade(bool present, int grade, uint32_t milliseconds) {
  GameMain::Buff_PKGrade_MYRemainTime.Set(present, grade, float(milliseconds));
  PlayData::buffsChanged.tell();
}

using net::Handler;
using net::Reply;
const Handler onKill(+[](const SP_PcKill& news) {
  PlayData::KillCnt = news.iKillCnt;
  if (auto* older = olderBook()) older->outdated();
  tellPoints(news.iTendency);
});
const Handler onPoints(+[](const SP_PK_POINT& news) { tellPoints(news._i32_Pk_Point); });
const Handler onLimit(+[](const SP_MY_PK_LIMIT_APPEAR& news) {
  GameMain::tendency_remaintime = news._ui32LimitTick;
  tellGrade(true, GameMain::Tendency, news._ui32LimitTick);
});
const Handler onGrace(+[](const SP_MY_PK_GRACE_APPEAR& news) {
  tellGrade(false, int(news._i32PKGradeGrace), news._i32PKGraceInfo);
});

const Reply onRecords(+[](const SP_KillingBook_List& page) {
  if (auto* today = records()) today->SetKillingBookData(page);
  if (auto* older = olderBook(); older && page.i32CurrentPage == 0) older->ReceiveList(page);
  showMessages(page);
});
const Reply onMessages(+[](const SP_KillingBook_Msg& reply) {
  if (!failed(reply.iResult)) showMessages(messages);
});
const Reply onRevenge(&NetworkProcess::ReceiveRevenge);

const Reply onVillains(&NetworkProcess::ReceiveVillainList);
const Handler onVillain(&NetworkProcess::ReceiveVillainAppear);
const Handler onVillainPoints(+[](const SP_VILLAIN_POINT_CHANGE& news) {
  if (news._i32UpPoint > 0) hud::systemChat("살수 수치가 증가했습니다.", int(enum_ChatType::Notice_ManageMent));
});
const Reply onVillainWarp(+[](const SP_VILLAIN_WARP& reply) { failed(reply._i32Result); });

const Handler onWorldKillers(+[](const SP_WORLD_HAKSALLIST& page) {
  if (auto* screen = book()) screen->_pVPBookCon_MadChase->GetServerData(page);
});
const Reply onKillerWarp(+[](const SP_MAP_KWANGSAL_WARP& reply) {
  TextDataHolder::GetTextData_ErrorMsg().UseMsg(reply._32Result);  // success has its words, too
});
}  // namespace

void NetworkMain::GetKillingBookList(uint32_t iPage) {
  request(UILock::GetKillingBookList, CP_KillingBook_List{.i32Page = iPage});
}
void NetworkMain::KillingRevenge(RevengeType type, const KillRecord& record) {
  asked = {type, record.key()};
  request(UILock::KillingRevenge, CP_Revenge{._i32Type = int(type),
                                             ._ui32RecordTimestamp = record.uPKTime,
                                             ._ui32RecordCharUnique = record.TargetUnique});
}
void NetworkMain::SetPKMsg(bool bOnOff_Msg, const std::string& strWinMsg, const std::string& strLoseMsg,
                           const std::string& strMonkeyMsg) {
  messages = {.m_dwMsgOnOff = bOnOff_Msg ? 0u : 1u};
  messages.strWinMsg = strWinMsg;
  messages.strLoseMsg = strLoseMsg;
  messages.strMonkeyMsg = strMonkeyMsg;
  request(UILock::SetPKMsg, messages);
}
void NetworkMain::SetPKMsg(bool bOnOff_Win, bool bOnOff_Lose, const std::string& strWinMsg,
                           const std::string& strLoseMsg) {
  const uint32_t off = uint32_t(!bOnOff_Win) * WinMsg | uint32_t(!bOnOff_Lose) * LoseMsg;
  messages.m_dwMsgOnOff = off == (WinMsg | LoseMsg) ? uint32_t(AllMsg) : off;
  messages.strWinMsg = strWinMsg;
  messages.strLoseMsg = strLoseMsg;  // the one for mockery stays
  request(UILock::SetPKMsg, messages);
}
void NetworkMain::GetWorldChaosList(int Page) { SendPacket(CP_WORLD_HAKSALLIST{._i32Page = Page}); }
void NetworkMain::WarpToChaos(CharId unique) {
  request(UILock::UIWarp, CP_MAP_KWANGSAL_WARP{._i32TargetUnique = unique});
}
void NetworkProcess::SendVillainList() {  // long, and not worth a wait
  NetworkMain::SendPacket(CP_VILLAIN_RANK_LIST{});
  UIManager::UILock_Hold(UILock::VillainList);
}
void NetworkProcess::SendVillainWarp(CharId VillainCharunique) {
  request(UILock::VillainWarp, CP_VILLAIN_WARP{._dwCharunique = VillainCharunique});
}

void duels::offerWay(const Component& owner, int diamonds, const std::string& question, const std::string& warning,
                     std::function<void()> yes) {
  if (const int refusal = GameMain::TryWarp(-1)) return GameMain::TryWarpErrorMsg(refusal);
  constexpr auto money = enum_CostType::Gold;
  UIManager::ConfirmWin_Cost_Ex("이동 비용", diamonds, "보유 다이아", GameMain::rubies,
                                Asker(owner).hears([yes](bool confirmed) {
                                  if (confirmed) yes();
                                }),
                                "알림", question, warning, money, money);
}

void duels::chase(const Component& owner, CharId killer) {
  if (killer == PlayData::_CharUnique) return toast(tr("UI.PVPBOOK.CANT.WARP.SELF"));
  if (const int refusal = GameMain::TryWarp(-1)) return GameMain::TryWarpErrorMsg(refusal);
  const Question question{.text = tr("UI.PVPBOOK.WARP.CONFIRM"),
                          .title = tr("UI.BloodGuest.KillLog.GwangsaljaTrack.Button")};
  ask(owner, question, [killer] { NetworkMain::WarpToChaos(killer); });
}

void NetworkProcess::ReceiveRevenge(const SP_Revenge& reply) {
  if (failed(reply.iResult)) return;
  if (asked.type == RevengeType::Mockery) toastGood(tr("UI.RANKING.RECORD.MSG.3"));
  if (auto* today = records()) today->used(asked.record);
  if (auto* older = olderBook(); older && asked.type == RevengeType::Revenge) older->RevengeResult(asked.record);
}

void NetworkProcess::ReceiveVillainList(const SP_VILLAIN_RANK_LIST& list) {
  PlayData::_MyVillainRank = list._i32MyRank;
  PlayData::_VillainList.clear();
  int rank = 0;
  for (const stVillainInfo_Client& one : list._aVillainRankList) {
    ++rank;  // empty places count
    if (one._dwCharunique == 0) continue;
    PlayData::_VillainList.push_back({rank, one._dwCharunique, one._ui32MunpaUnique, one._i32JobCode,
                                      one._stMunpaSimbolinfo, one._wUserNickName, one._wMunpaName,
                                      one._dwLastLoginTimeStamp, one._bIsPlay});
  }
  if (auto* screen = book()) screen->_pVPBookCon_Villain->ReceiveList();
}

void NetworkProcess::ReceiveVillainAppear(const SP_VILLAIN_APPEAR& news) {
  enum Type { Appears = 1, Becomes = 2, IsNoLonger = 3 };
  const std::string name = news._wUserNickName;
  if (news._i32Type == Appears) toastGood("[" + name + "]이 나타났습니다.");
  if (news._i32Type == Becomes) {
    const std::string text = "[" + name + "]이 살수가 되었습니다.";
    toastGood(text);
    if (FieldObjectManage::isMe(news._dwFieldUnique)) hud::systemChat(text, int(enum_ChatType::Notice_ManageMent));
  }
  if (news._i32Type != Appears) FieldObjectManage::SetVillain(news._dwFieldUnique, news._i32Type == Becomes);
  if (auto* screen = known<UICon_PVPBook>()) screen->_pVPBookCon_Villain->outdated();
}
