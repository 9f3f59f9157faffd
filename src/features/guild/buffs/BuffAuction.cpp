#include "features/guild/buffs/BuffAuction.h"

#include "core/Icons.h"
#include "core/Buffs.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/guild/TextData_BangpaBuffCoin_Info.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/ui/Taps.h"
#include "features/guild/GuildMessages.h"
#include "features/guild/buffs/MunpaBuffInfoCon.h"
#include "login/TimeStamps.h"
#include "net/Handler.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

State<GuildAuction_Data> GameMain::guildAuction = fresh;

namespace {
using Data = GuildAuction_Data;
Data& mine() { return GameMain::guildAuction; }
const _TextData_BangpaBuffCoin_Info* rowOf(int buff) {
  return TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo.find(buff);
}
TextData_BangpaBuffInfo& applied() { return TextDataHolder::GetTextData_BangpaBuffInfo(); }

void keep(const CoinBangPaBuffI0nfo& one) {
  GameMain::dic_bangpaBuff_Coin.set(
      one._i32BuffIndex, {one._i32BuffIndex, one._i32IsActive, one._i32Rank, one._strBangpaName, one._ui32BangpaBid});
}
const net::Handler onWeek(+[](const SP_BANGPA_AUCTION_BUFF_APPEAR& news) {
  mine().dic_BidBuffList.clear();  // they were for the week that is over
  GameMain::dic_bangpaBuff_Coin.clear();
  applied().m_dicWeekBuffData.clear();
  applied().m_dicLastWeekBuffData.clear();
  for (const CoinBangPaBuffI0nfo& one : news._stWeekCoinBuffList) {
    if (one._i32BuffIndex <= 0) continue;
    keep(one);
    applied().WeekBuff_Setting(one._i32BuffIndex, one._i32IsActive);
  }
  for (const CoinBangPaBuffI0nfo& one : news._stLastWeekCoinBangpaList) {
    if (one._i32BuffIndex <= 0) continue;
    keep(one);
    applied().LastWeekBuff_Setting(one._i32BuffIndex, one._i32IsActive);
  }
  applied().BangpaBuff_StatSet_Coin(true);
  PlayData::buffsChanged.tell();
  redrawGuild();
});
const net::Reply onBids(+[](const SP_BANGPA_BUFF_BIDLIST& list) {
  mine().dic_BidBuffList.clear();
  for (const BangPaBuff_BidList& one : list.st_BidList)
    if (one._i32Buff_Index > 0) mine().dic_BidBuffList.set(one._i32Buff_Index, one._ui32Buff_Bidbond);
  redrawGuild();
});
const net::Reply onState(+[](const SP_BANGPA_BUFF_BIDLIST_INFO& state) {
  mine().selected = state.st_BidListInfo;
  mine().until = GameMain::GetTImestampNowRealTime() + state.st_BidListInfo._ui32RemainTime;
  redrawGuild();
});
const net::Before stateWords(+[](const SP_BANGPA_BUFF_BIDLIST_INFO& state) {
  const BangPaBuff_BidList_Info& its = state.st_BidListInfo;
  Log::log("SM_BANGPA_BUFF_BIDLIST_INFO : [{}] [{}] [{}] [{}] [{}]", its._ui32Buff_Bidbond, its._i32LockState,
           its._i32BidUserCnt, its._i32BidUsable, its._ui32RemainTime);
});
const net::Before bidWords(+[](const SP_BANGPA_BUFF_BID& reply) {
  Log::log("SM_BANGPA_BUFF_BID : [{}] [{}]", reply.iType, reply.iResult);
});
const net::Reply onBid(+[](const SP_BANGPA_BUFF_BID& reply) {
  constexpr int taken = 1;
  if (reply.iResult != taken) return void(failed(reply.iResult));
  NetworkMain::BangPa_BidList_Request();
  NetworkMain::BangPa_BidListInfo_Request(mine().i32_SelectBuff_Index);
});
}  // namespace

void NetworkMain::BangPa_BidList_Request() { request(UILock::None, CP_BANGPA_BUFF_BIDLIST{}); }
void NetworkMain::BangPa_BidListInfo_Request(int i32SelectIndex) {
  request(UILock::None, CP_BANGPA_BUFF_BIDLIST_INFO{._i32BuffIndex = i32SelectIndex});
}
void NetworkMain::BangPa_Bid_Request(int i32Type, int i32SelectIndex, int64_t ui32Bidbond) {
  Log::log("CM_BANGPA_BUFF_BID : {} / {} / {}", i32Type, i32SelectIndex, ui32Bidbond);
  request(UILock::None,
          CP_BANGPA_BUFF_BID{._i32Type = i32Type, ._i32BuffIndex = i32SelectIndex, ._ui32Bidbond = ui32Bidbond});
}

// --- what a guild may do

int64_t Data::least() { return TextDataHolder::GetTextData_Define().number<int64_t>("AuctionCoin_Min", 50'000'000); }
Data::AuctionErrorType Data::mayBid() const {
  const auto* const row = rowOf(i32_SelectBuff_Index);
  return !guild::master()                                          ? GuildAuction_Error_MasterCheck
         : !row                                                    ? GuildAuction_Error_TextData_Empty
         : row->iGoodsTypes != 0                                   ? GuildAuction_Error_CostType
         : dic_BidBuffList.contains(i32_SelectBuff_Index)          ? GuildAuction_Error_OverLap_BidList
         : dic_BidBuffList.size() >= i32_MaxBid_BuffCount          ? GuildAuction_Error_MaxBidList
         : applied().m_dicApplyBuff.size() >= i32_MaxUse_BuffCount ? GuildAuction_Error_MaxBuffList
                                                                   : None;
}
Data::AuctionErrorType Data::check(int64_t bid) const {
  const AuctionErrorType error = mayBid();
  return error != None                ? error
         : bid < least()              ? GuildAuction_Error_MinCoin
         : bid > GameMain::munpa_Coin ? GuildAuction_Error_GuildCoin_Check
                                      : None;
}
void Data::AucitonBid(int64_t bid) const {
  if (const auto error = check(bid); error != None) return GuildAuction_Error(error);
  NetworkMain::BangPa_Bid_Request(1, i32_SelectBuff_Index, bid);
}
void Data::AuctionBid_Cancel() const {
  if (!guild::master()) return GuildAuction_Error(GuildAuction_Error_MasterCheck);
  if (!dic_BidBuffList.contains(i32_SelectBuff_Index)) return GuildAuction_Error(GuildAuciton_Error_Empty_BidList);
  NetworkMain::BangPa_Bid_Request(2, i32_SelectBuff_Index, 0);
}
void Data::GuildAuction_Error(AuctionErrorType type) {
  constexpr const char* keys[] = {
      "GuildAuction_Error_MasterCheck",     "GuildAuction_Error_TextData_Empty", "GuildAuction_Error_CostType",
      "GuildAuction_Error_OverLap_BidList", "GuildAuciton_Error_Empty_BidList",  "GuildAuction_Error_MaxBuffList",
      "GuildAuction_Error_MaxBidList",      "GuildAuction_Error_MinCoin",        "GuildAuction_Error_GuildCoin_Check"};
  toast(tr(keys[type], {{"<MAX_BUFF>", std::to_string(i32_MaxUse_BuffCount)},
                        {"<MAX_BID>", std::to_string(i32_MaxBid_BuffCount)},
                        {"<MIN_VALUE>", grouped(least())}}));
}

// --- the window

void ListItem_Auction_Buff::show(int buff) {
  const auto& row = *rowOf(buff);
  const BangpaBuffInfo_Coin& won = GameMain::dic_bangpaBuff_Coin.at(buff);
  DataKey = buff;
  Image_Buff.sprite(UIManager::GetSprite(row.strIcon, AtlasType::BundleIconAtlas).name);
  Text_BuffName = row.strName;
  Text_BuffEff = row.strSimple;
  Text_Holder = fmt::format("소유 문파 {} ({})", won.strBangpaName, grouped(won.ui32BangpaBid));
}
void ListItem_Auction_Buff::ClickListItem() { above<MunpaBuffInfoCon>(*this).Control_Buff_Auction->Open(int(DataKey)); }

void Control_Auction::onBuilt() {
  listItem_Munpa_Buffs.fill([this](ListItem_Auction_Buff& row, int i) { row.show(listed_[size_t(i)]); });
}
bool Control_Auction::goesOn() { return !applied().m_dicWeekBuffData.empty(); }
void Control_Auction::refresh() {
  listed_.clear();
  for (const auto& [buff, row] : TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo)
    if (GameMain::dic_bangpaBuff_Coin.contains(buff) && applied().m_dicWeekBuffData.contains(buff))
      listed_.push_back(buff);
  listItem_Munpa_Buffs.keep(listed_.size());
}

BuffBuy_State Control_Buff_Auction::state() const {
  return mine().until > GameMain::GetTImestampNowRealTime() ? BuffBuy_State(mine().selected._i32BidUsable)
                                                            : BuffBuy_State::Bid_NotUsable;
}
void Control_Buff_Auction::Open(int buff) {
  mine().i32_SelectBuff_Index = buff;
  mine().selected = {};
  mine().until = 0;
  UICon::Open();
  Setting();
  NetworkMain::BangPa_BidListInfo_Request(buff);
}
void Control_Buff_Auction::Setting() {
  const Data& now = mine();
  const auto* const its = rowOf(now.i32_SelectBuff_Index);
  if (!its) return hide();
  const auto& row = *its;
  Image_BuffIcon.sprite(UIManager::GetSprite(row.strIcon, AtlasType::BundleIconAtlas).name);
  Text_BuffName = row.strName;
  Text_BuffExpain = row.strDetail;
  Text_MinBidCoin = grouped(Data::least());
  Text_BidUserCnt = tr("UI.BANGPA.AuctionUser", {{"<USERCNT>", std::to_string(now.selected._i32BidUserCnt)}});
  Text_MyBidCoin = grouped(now.dic_BidBuffList.get(now.i32_SelectBuff_Index));
  Taps::relabel(Text_Bid, tr(state() == BuffBuy_State::Bid          ? "UI.Training.List.Bid"
                             : state() == BuffBuy_State::Bid_Cancel ? "UI.Training.List.Bid.Cancel"
                                                                    : "UI.Training.List.Bid.NotUsable"));
  Image_Bid.look(state() == BuffBuy_State::Bid ? "button" : "button.plain");
  usable(Image_Bid, state() == BuffBuy_State::Bid || state() == BuffBuy_State::Bid_Cancel);
  enum LockState { closed = 1, open = 2 };
  const bool runs = now.until > GameMain::GetTImestampNowRealTime(), locked = now.selected._i32LockState != open;
  for (Widget* part : {&go_LockObj_1, &go_LockObj_2}) part->shown(!locked);
  go_UnLockObj_1.shown(locked);
  const std::string over = now.until ? tr("UI.TRANING.ERROR.MSG.2") : "";  // else nobody has told him yet
  Text_LockRemainTime =
      runs ? tr("UI.TRANING.AUCTION.DAY") + withDate(tr("UI.TRAINING.LIST.EXCHANGEING.TYPE3"), now.until) : over;
  stopCountdown(Text_RemainTimer);
  Text_RemainTimer = over;
  if (!runs) return;
  countdown(
      Text_RemainTimer, now.until,
      [this] {
        mine().selected._i32LockState = closed;
        Setting();
      },
      [](uint32_t left) {
        return tr("UI.BANGPA.Auction_RemainTime", {{"<REMAINTIME>", UIManager::GetTimeStr_Remain(left, true)}});
      });
}
void Control_Buff_Auction::ClickBid() {
  if (state() == BuffBuy_State::Bid_Cancel) return mine().AuctionBid_Cancel();
  if (state() != BuffBuy_State::Bid) return;
  if (const auto error = mine().mayBid(); error != Data::None) return Data::GuildAuction_Error(error);
  UIManager::ConfirmWin_CostInput(Asker(*this).hears([](int64_t bid) { mine().AucitonBid(bid); }),
                                  tr("UI.Training.List.Bid"), "문파 엽전", int64_t(GameMain::munpa_Coin), "",
                                  Text_BuffName.text(), Data::least(), enum_CostType::Coin);
}
