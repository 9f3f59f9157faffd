#include "features/events/older/AuctionEventCon.h"

#include "core/Items.h"
#include "core/ServerTime.h"
#include "data/events/TextData_AuctionEventInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/events/Claims.h"
#include "features/events/older/EventUIContainer.h"
#include "login/TimeStamps.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

State<AuctionEventData> GameMain::AuctionData = fresh;

namespace {
constexpr const char *closed = "이미 입찰이 마감된 행운왕 이벤트입니다.", *tooFew = "참가권이 부족합니다.";

const _TextData_AuctionEventInfo* rules() {
  return TextDataHolder::GetTextData_AuctionEventInfo().m_dicTextData_AuctionEventInfo.find(
      int(GameMain::AuctionData.uEUnique));
}
std::string explanation() {
  const std::string text = TextDataHolder::GetTextData_Define().text("Auction_Explain");
  return text == "0" ? "" : text;
}
int tickets() { return GameMain::GetInvenItemCount(AuctionEventCon::ticket); }
std::string time(const char* pattern, uint32_t stamp) { return dateText(pattern, GameMain::GetDateTime_ByKor(stamp)); }
AuctionEventCon* panel() {
  auto* screen = older::shown<EventUIContainer>();
  return screen && screen->auctionEventCon->activeSelf() ? screen->auctionEventCon.get() : nullptr;
}

const net::Reply onJoined(+[](const SP_AUCTION& reply) {
  enum { Joined = 0, Closed = 1, JoinedBefore = 2, TooFewTickets = 3 };
  switch (reply.iResult) {
    case Joined: ++GameMain::AuctionData.iCurrentBuyer; break;
    case Closed: toast(closed); break;
    case JoinedBefore: toast("이미 행운왕 이벤트에 참여했습니다."); break;
    case TooFewTickets: return toast(tooFew);
    default: return toast(fmt::format("행운왕 이벤트 에러 {}", reply.iResult));
  }
  if (reply.iResult != Closed) GameMain::AuctionData.iParticipate = 1;
  if (AuctionEventCon* shows = panel()) reply.iResult == Closed ? shows->EventReload() : shows->SetData();
});
const net::After onPhase(+[](const SP_AUCTION_STATE& news) {
  enum { Begins = 2, Ends = 4, LastEnds = 5 };
  if (AuctionEventCon* shows = panel())
    if (news.iState == Begins || news.iState == Ends || news.iState == LastEnds) shows->EventReload();
});
}  // namespace

void NetworkMain::SendAuction(uint32_t _AuctionIndex) {
  Log::log("CM_AUCTION : ");
  request(UILock::AuctionEvent, CP_AUCTION{.iAuctionIndex = int32_t(_AuctionIndex)});
}

void AuctionEventCon::onBuilt() {
  Background.sprite("ExchangeEvent_Bg01");
  DataText = TextDataHolder::GetTextData_Define().text("Auction_Title");
  Button_Explain.shown(!explanation().empty());
}

void AuctionEventCon::SetData() {
  using Data = AuctionEventData;
  const Data& auction = GameMain::AuctionData;
  if (auction.uEUnique == 0) return above<EventUIContainer>(*this).Close();
  countdown(TimeText, auction.dwEndTimestamp, {}, [](uint32_t left) {
    return fmt::format("남은 시간\n{:02}:{:02}:{:02}", left / 3600, left / 60 % 60, left % 60);
  });
  const bool over = auction.iCurrentState == Data::Won || auction.iCurrentState == Data::Failed;
  ProductObject.shown(!over);
  NoticeObject.shown(over);
  if (over) showResult();

  for (size_t i = 0; i < LogText.size(); ++i) {
    const AuctionBuyerInfo one = i < auction.stBuyerInfo.size() ? auction.stBuyerInfo[i] : AuctionBuyerInfo{};
    LogText[i] = one.dwPrizeTime ? time("MM/dd HH:mm", one.dwPrizeTime) + " " + one.wcName : "-";
    LogText[i].style().align = one.dwPrizeTime ? Align::Left : Align::Center;
  }

  const _TextData_AuctionEventInfo* const row = rules();
  const int held = tickets();
  const bool enough = row && held >= row->iTicket_Count, joined = auction.isOpen() && auction.iParticipate != 0;
  AttendButton = joined ? "이벤트 참여 완료" : "이벤트 참여하기";
  usable(AttendButton, auction.isOpen() && !joined && enough);
  AuctionInfoText = fmt::format("■ 최소 참여자 : {}\n■ 현재 참여자 : {}\n■ 소유한 참가권 : {}", row ? row->iMinimum : 0,
                                row ? auction.iCurrentBuyer : 0, held);
  if (!row) return;
  const std::string needed = std::to_string(row->iTicket_Count);
  RequiredTicketText = fmt::format("이번 행운왕 이벤트 전체 참가권 개수 : {}장",
                                   enough ? needed : "<color=#FF0000>" + needed + "</color>");
  const auto* const reward = items().find(row->iItem_Index);
  if (!reward) return;
  RewardItem->SetItemIcon(row->iItem_Index, ui::numberOn(Reward::item(row->iItem_Index, row->iItem_Count)), false);
  RewardNameText = reward->strItem_Name;
}
void AuctionEventCon::showResult() {
  const AuctionEventData& auction = GameMain::AuctionData;
  const bool failed = auction.iCurrentState == AuctionEventData::Failed;
  NoticeText.textColor(failed ? Color{1, 0, 0, 1} : Color{1, 0.92156863f, 0.015686275f, 1});
  if (failed) NoticeText = "참가 인원이 부족하여 행운왕 이벤트가 유찰되었습니다.";
  for (const AuctionBuyerInfo& winner : auction.stBuyerInfo)  // the last one
    if (!failed && winner.dwPrizeTime != 0)
      NoticeText = "축하합니다![" + winner.wcName + "]님께서 행운왕 이벤트에 당첨되셨습니다.";
  NextTimeText =
      auction.dwEndTimestamp ? "다음 행운왕 이벤트 시작 시간 : " + time("HH:mm:ss", auction.dwEndTimestamp) : "";
}
void AuctionEventCon::EventReload() { NetworkMain::GetEventList(); }

void AuctionEventCon::AttendButtonClick() {
  ask(*this,
      "행운왕 이벤트에 참가하시겠습니까?\n\n<color=#FF0000>(행운왕 이벤트 참여시 취소는 불가능하며, 참가권사용시 "
      "반환은 "
      "되지않습니다.)</color>",
      [this] { Attend(); });
}
void AuctionEventCon::Attend() {
  if (!GameMain::AuctionData.isOpen()) {
    toast(closed);
    return EventReload();
  }
  const _TextData_AuctionEventInfo* const row = rules();
  if (!row) return;
  tickets() < row->iTicket_Count ? toast(tooFew) : NetworkMain::SendAuction(GameMain::AuctionData.uEUnique);
}
void AuctionEventCon::TicketBuyButtonClick() { NetworkMain::GetCashShopInfo(1); }
void AuctionEventCon::ExplanationButtonClick() {
  above<EventUIContainer>(*this).EventExplainOpen(explanation());
}
