#pragma once
#include "core/Guild.h"
#include "net/packets/Guild.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"

// Each week guilds bid for some buffs with their own money.
NAMED_ENUM(BuffBuy_State, int, Bid = 1, Bid_Cancel = 2, Bid_NotUsable = 3)

namespace NetworkMain {
void BangPa_BidList_Request();
void BangPa_BidListInfo_Request(int i32SelectIndex);
void BangPa_Bid_Request(int i32Type, int i32SelectIndex, int64_t ui32Bidbond);  // 1: bids, 2: takes the bid back
}  // namespace NetworkMain

// What the player's guild bids for.
struct GuildAuction_Data {
  enum AuctionErrorType {
    GuildAuction_Error_MasterCheck,
    GuildAuction_Error_TextData_Empty,
    GuildAuction_Error_CostType,
    GuildAuction_Error_OverLap_BidList,
    GuildAuciton_Error_Empty_BidList,
    GuildAuction_Error_MaxBuffList,
    GuildAuction_Error_MaxBidList,
    GuildAuction_Error_MinCoin,
    GuildAuction_Error_GuildCoin_Check,
    None
  };
  static constexpr size_t i32_MaxUse_BuffCount = 10, i32_MaxBid_BuffCount = 5;
  OrderedMap<int, int64_t> dic_BidBuffList;  // the guild's bids
  int i32_SelectBuff_Index = 0;
  BangPaBuff_BidList_Info selected;  // how it stands for that one
  uint32_t until = 0;                // so long, in the server's time

  static int64_t least();                     // that can be bid
  AuctionErrorType mayBid() const;            // before the player says how much
  AuctionErrorType check(int64_t bid) const;  // what keeps him from it
  void AucitonBid(int64_t bid) const;         // or says why not
  void AuctionBid_Cancel() const;
  static void GuildAuction_Error(AuctionErrorType type);
};
namespace GameMain {
extern State<GuildAuction_Data> guildAuction;
}

class ListItem_Auction_Buff : public ListItem {
 public:
  WIDGETS(Image_Buff, Text_BuffName, Text_BuffEff, Text_Holder)
  CLICKS(ClickListItem)
  void show(int buff);
  void ClickListItem() override;
};
// One of them: what it does, what is bid, and how long still.
class Control_Buff_Auction : public UICon {
 public:
  WIDGETS(Image_BuffIcon, Text_BuffName, Text_BuffExpain, Text_MinBidCoin, Text_BidUserCnt, Text_MyBidCoin,
          Text_RemainTimer, Image_Bid, Text_Bid, go_LockObj_1, go_LockObj_2, go_UnLockObj_1, Text_LockRemainTime)
  CLICKS(ClickBid)
  void Open(int buff);
  using UICon::Open;
  void Setting();
  void ClickBid();

 private:
  BuffBuy_State state() const;
};
class Control_Auction : public TabPanel {
 public:
  Rows<ListItem_Auction_Buff> listItem_Munpa_Buffs{this, "listItem_Munpa_Buffs"};
  void onBuilt() override;
  void fill() override { NetworkMain::BangPa_BidList_Request(); }
  void refresh();
  static bool goesOn();  // the server has told of this week's

 private:
  std::vector<int> listed_;
};
