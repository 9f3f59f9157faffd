#pragma once
#include "features/training/Training.h"
#include "ui/framework/UICon.h"

// First the masters bid with their guilds' funds, then the holder can keep the ground for the highest bid.
class Control_Training_Auction : public UICon {
 public:
  WIDGETS(Window, BidLimiteInfo, Image_MinimumBid_CostType, Text_MinimumBid, Image_MaximumBid_CostType, Text_MaximumBid,
          Not_In_ProgressCon, Text_AuctionDate, In_ProgressCon, Text_AuctionBiddersCnt, Image_MyBangPaBid_CostType,
          Test_MyBangPaBid, Text_BidTime, Button_MaxBid, Button_Bid, Button_BidCancel, BidDefenceCon,
          Text_DefenceRemainTime, Image_HighestBid_CostType, Text_HighestBid, Button_BidDefence)
  CLICKS(ClickHelp, ClickBidCancel, ClickDefence)
  CLICKS_EACH(2, ClickBid)

  using UICon::Open;
  void Open(int ground);
  void Close() override;  // what it says of the ground may be old
  static bool BidCheck();
  static bool DefenceCheck();
  void ClickHelp();
  void ClickBid(int kind);  // 1: as much as is allowed
  void Bid_ConfirmRecive(int64_t bid);
  void ClickBidCancel();
  void ClickDefence();

 private:
  void countTo(Widget& label, uint32_t seconds, const char* hours, const char* minutes, const char* over);
  int Int32_AuctionTID = 0;
};
