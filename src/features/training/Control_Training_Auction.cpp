#include "features/training/Control_Training_Auction.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/settings/TextData_Define.h"
#include "features/guild/GuildMessages.h"
#include "features/training/GroundFace.h"
#include "features/training/UICon_Training_List.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

using training::auction;
using training::detail;

bool Control_Training_Auction::BidCheck() {
  return training::phaseOf(detail()) == TrainingAuction::Bidding && guild::master();
}
bool Control_Training_Auction::DefenceCheck() {
  return training::phaseOf(detail()) == TrainingAuction::Defence && training::mayManage();
}

void Control_Training_Auction::Open(int ground) {
  const training::Row* row = training::rowOf(ground);
  if (!row || auction().Int32_Training_Index != ground) return;
  UICon::Open();
  Int32_AuctionTID = ground;
  for (Widget* label : {&Text_BidTime, &Text_DefenceRemainTime}) stopCountdown(*label);
  for (Widget* icon : {&Image_MinimumBid_CostType, &Image_MaximumBid_CostType, &Image_MyBangPaBid_CostType,
                       &Image_HighestBid_CostType})
    icon->sprite(training::currencySprite(*row));

  const TrainingAuction phase = training::phaseOf(detail());
  const bool bidding = phase == TrainingAuction::Bidding, held = training::isHeld(detail());
  BidLimiteInfo.shown(phase == TrainingAuction::None || bidding);
  Not_In_ProgressCon.shown(phase == TrainingAuction::None);
  In_ProgressCon.shown(bidding);
  BidDefenceCon.shown(phase == TrainingAuction::Defence);
  Window.object().setSize({Window.object().width(), phase == TrainingAuction::Defence ? 480.0f : 700.0f});
  Text_MinimumBid = grouped(auction().Int64_PreviousAuctionWinningBid);
  Text_MaximumBid = held ? grouped(auction().Int64_MaximumBidLimit) : "-";
  Text_AuctionDate = tr("UI.TRANING.AUCTION.DAY") + training::auctionDay(detail());
  Text_AuctionBiddersCnt = std::to_string(auction().Int32_AuctionBiddersCnt) + tr("UI.ConfirmWin.Party.Person");
  Text_HighestBid = grouped(auction().Int64_HighestBidAuctionBid);

  const bool hasBid = auction().Int64_MyAuctionBid != 0;
  Test_MyBangPaBid = hasBid ? grouped(auction().Int64_MyAuctionBid) : "-";
  Button_MaxBid.shown(!hasBid && held);
  Button_Bid.shown(!hasBid);
  Button_BidCancel.shown(hasBid);
  Button_BidDefence.shown(DefenceCheck());
  const uint32_t left = auction().UInt32_RemainSec;
  if (bidding)
    countTo(Text_BidTime, left, "UI.TRANING.AUCTION.MSG.1", "UI.TRANING.AUCTION.MSG.2", "UI.TRANING.AUCTION.MSG.5");
  if (phase == TrainingAuction::Defence)
    countTo(Text_DefenceRemainTime, left, "UI.TRANING.AUCTION.MSG.3", "UI.TRANING.AUCTION.MSG.4",
            "UI.TRANING.AUCTION.MSG.6");
}
void Control_Training_Auction::countTo(Widget& label, uint32_t seconds, const char* hours, const char* minutes,
                                       const char* over) {
  constexpr uint32_t hour = 3600;
  const auto ended = [this, &label, over] {
    for (Widget* button : {&Button_MaxBid, &Button_Bid, &Button_BidCancel, &Button_BidDefence}) button->hide();
    label = tr(over);
    if (auto* list = shown<UICon_Training_List>()) list->outdate();
  };
  countdown(label, GameMain::GetTImestampNowRealTime() + seconds, ended,
            [=](uint32_t left) { return timeSpanText(tr(left >= hour ? hours : minutes), left); });
}
void Control_Training_Auction::Close() {
  const bool wasShown = activeSelf();
  UICon::Close();
  for (Widget* label : {&Text_BidTime, &Text_DefenceRemainTime}) stopCountdown(*label);
  if (auto* list = shown<UICon_Training_List>(); list && wasShown) list->ClickDetail(Int32_AuctionTID);
}

void Control_Training_Auction::ClickHelp() {
  const training::Row* row = training::rowOf(Int32_AuctionTID);
  if (!row) return;
  const char* key = training::ofCoins(*row) ? "Traning_Auction_Help_Money" : "Traning_Auction_Help_Gold";
  UIManager::ConfirmWin_Explain(brokenLines(TextDataHolder::GetTextData_Define().text(key)),
                                tr("UI.Training.List.Auction"));
}

void Control_Training_Auction::ClickBid(int kind) {
  constexpr int most = 1;
  const training::Row* row = training::rowOf(Int32_AuctionTID);
  if (!row || !training::isListed(Int32_AuctionTID)) return;
  if (!BidCheck()) {
    toast(tr("UI.TRANING.AUCTION.MSG.7"));
    return Close();
  }
  const bool coins = training::ofCoins(*row);
  UIManager::ConfirmWin_CostInput(Asker(*this).hears([this](int64_t bid) { Bid_ConfirmRecive(bid); }),
                                  tr("UI.Confirm.Tra.Auction.Cost.Bid"),
                                  tr(coins ? "UI.Confirm.CostInput.Bangpa.Money" : "UI.Confirm.CostInput.Bangpa.Gold"),
                                  auction().Int64_HoldBangPaCoin, tr("UI.Confirm.CostInput.Bid.Money"), "",
                                  kind == most ? auction().Int64_MaximumBidLimit : 0, training::currencyOf(*row));
}
void Control_Training_Auction::Bid_ConfirmRecive(int64_t bid) {
  const _Data_TrainingCenterAution& its = auction();
  if (bid < 1 || bid < its.Int64_PreviousAuctionWinningBid) return toast(tr("UI.TRANING.AUCTION.MSG.8"));
  if (training::isHeld(detail()) && bid > its.Int64_MaximumBidLimit) return toast(tr("UI.TRANING.AUCTION.MSG.9"));
  if (bid > its.Int64_HoldBangPaCoin) return toast(tr("UI.TRANING.AUCTION.MSG.10"));
  NetworkMain::Training(TrainingAct::Bid, Int32_AuctionTID, bid);
}
void Control_Training_Auction::ClickBidCancel() {
  if (!training::isListed(Int32_AuctionTID)) return;
  if (!BidCheck() || auction().Int64_MyAuctionBid == 0) return Close();
  ask(*this, tr("UI.TRANING.AUCTION.MSG.11"),
      [ground = Int32_AuctionTID] { NetworkMain::Training(TrainingAct::Withdraw, ground); });
}
void Control_Training_Auction::ClickDefence() {
  const training::Row* row = training::rowOf(Int32_AuctionTID);
  const int64_t highest = auction().Int64_HighestBidAuctionBid;
  if (!row || highest == 0 || !DefenceCheck()) return Close();
  const bool coins = training::ofCoins(*row);
  const char* const held = training::renewed()
                               ? coins ? "UI.Confirm.CostInput.Bangpa.Money" : "UI.Confirm.CostInput.Bangpa.Gold"
                           : coins ? "UI.TRANING.COSTINPUT.COIN"
                                   : "UI.TRANING.COSTINPUT.GOLD";
  const auto answer = [ground = Int32_AuctionTID](bool yes) {
    if (yes) NetworkMain::Training(TrainingAct::Defend, ground);
  };
  UIManager::ConfirmWin_Cost(tr("UI.TRANING.AUCTION.HIGHEST.BID.AMOUNT"), highest, tr(held), detail().Int64_Money,
                             Asker(*this).hears(answer), tr("UI.TRANING.AUCTION.DEFENSE"), training::currencyOf(*row),
                             enum_CostType::Coin);
}
