#include "features/training/Training.h"

#include <numeric>

#include "core/Dungeons.h"
#include "core/ServerTime.h"
#include "data/settings/TextData_Define.h"
#include "features/guild/GuildMessages.h"
#include "features/training/UICon_Training_Enter.h"
#include "features/training/UICon_Training_List.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

Listeners<> training::timeChanged;

namespace {
using namespace NetworkProcess;
const net::Handler onAct(&ReceiveTraining);  // some are news: they end no request
const net::Reply onList(&ReceiveTrainingList), onDetail(&ReceiveTrainingDetail), onAuction(&ReceiveTrainingAuction),
    onSetting(&ReceiveTrainingSetting), onIntro(&ReceiveTrainingSettingIntro);

TextData_TrainingCenter& table() { return TextDataHolder::GetTextData_TrainingCenter(); }

// --- the player's time: the server keeps it, and counts it only while he trains

struct Visit {  // that was asked for
  int ground = 0, hours = 0;
  uint32_t held = 0;  // seconds that he had there already
};
State<Visit> asked = fresh;

void trainUntil(int ground, uint32_t end) {
  GameMain::trainingMapIndex = ground;
  GameMain::uTrainingEndTimeStamp = end;
  training::timeChanged.tell();
}
void begin(int ground) {
  constexpr uint32_t hour = 3600;
  const Visit visit = std::exchange(asked, Visit{});
  if (visit.ground != ground) return training::askTime(ground);
  const uint32_t now = GameMain::GetTImestampNowRealTime(), end = GameMain::uTrainingEndTimeStamp;
  const bool trains = GameMain::trainingMapIndex == ground && end > now;
  trainUntil(ground, (trains ? end : now + visit.held) + uint32_t(visit.hours) * hour);
}
void end() { trainUntil(0, 0); }

// --- words full of bits

struct Bits {
  uint32_t word;
  int place = 0;
  uint32_t next(int width) {
    const uint32_t value = width < 1 ? 0 : word >> place & ((1u << width) - 1);
    place += std::max(width, 0);
    return value;
  }
};
void readState(training::Listed& ground, Bits bits) {
  ground.UInt32_Training_Grade = bits.next(8);
  ground.Boolean_Training_Empty = bits.next(1);
  ground.Boolean_Training_Camp = bits.next(1);
  ground.UInt32_Training_AuctionState = bits.next(2);
  ground.Boolean_Training_AuctionParticipate = bits.next(1);
  ground.Boolean_Training_Owners = bits.next(1);
  ground.Boolean_Training_Inuse = bits.next(1);
}
void readStats(training::Detail& ground, Bits bits) {
  constexpr int free = 4, switches = 1;
  const TranningDetailBit& set = TextDataHolder::GetTextData_Define()._STranningDetailBit;
  std::array<int, 4> widths{4, 4, 4, 4};
  int remain = 4;
  if (training::renewed()) {
    const std::array<int, 4> given{set._i32HimBit, set._i32ConBit, set._i32MinBit, set._i32MasteryBit};
    remain = 5;
    const bool negative = std::any_of(given.begin(), given.end(), [](int width) { return width < 0 || width > 22; });
    if (negative || std::accumulate(given.begin(), given.end(), 0) + free + remain + switches > 32)
      Log::error("Tranning_AddStat_Bit: these widths leave no room for the rest");
    else
      widths = given;
  }
  ground.UInt32_Stat_Pow = bits.next(widths[0]);
  ground.UInt32_Stat_Con = bits.next(widths[1]);
  ground.UInt32_Stat_Agility = bits.next(widths[2]);
  ground.UInt32_Stat_Technic = bits.next(widths[3]);
  ground.UInt32_FreeTime = bits.next(free);
  ground.UInt32_Stat_Remain = bits.next(remain);
  ground.Boolean_AutoDefence = bits.next(switches);
}

void askAnew() {  // what the holder has changed
  if (auto* screen = shown<UICon_Training_Enter>()) screen->Control_Training_Manage->ManageInfoUpdate();
}
}  // namespace

const training::Row* training::rowOf(int ground) { return table().m_dicTextData_TrainingCenter.find(ground); }
const training::Detail& training::detail() { return table().m_Data_TrainingCenterDetail; }
const _Data_TrainingCenterAution& training::auction() { return table().m_Data_TrainingCenterAution; }
bool training::isListed(int ground) { return rowOf(ground) && table().m_dicData_TrainingCenterList.contains(ground); }
bool training::renewed() { return TextDataHolder::GetTextData_Define()._bUseTranningReNewAll; }
bool training::mayManage() { return detail().Boolean_Training_Owners && guild::master(); }
int64_t training::twice(int64_t bid, int64_t otherwise) {
  constexpr int64_t half = int64_t(1) << 62;
  return bid >= half || bid <= -half ? otherwise : bid * 2;
}

// --- requests

void training::askTime(int ground) {
  NetworkMain::SendPacket(CP_Training_Detail{.Int32TID = ground});
  UIManager::UILock_Hold(UILock::Training_Detail);
}
void NetworkMain::Training(TrainingAct type, int ground, int64_t buyCost, int buyTime) {
  Log::log("CP_TRAINING : {} / {} / {} / {}", int(type), ground, buyCost, buyTime);
  if (type == TrainingAct::Enter) {
    const training::Detail& its = training::detail();
    asked = {ground, buyTime, its.Int32_Training_Index == ground ? its.UInt32_UseRemainSec : 0};
  }
  request(UILock::Training,
          CP_Training{.Int32Type = int(type), .Int32TID = ground, .Int64BuyCost = buyCost, .Int32BuyTime = buyTime});
}
void NetworkMain::Training_List() {
  Log::log("CP_TRAINING_LIST : ");
  request(UILock::Training_List, CP_Training_List{});
}
void NetworkMain::Training_Detail(int ground) {
  Log::log("CP_TRAINING_DETAIL : {}", ground);
  request(UILock::Training_Detail, CP_Training_Detail{.Int32TID = ground});
}
void NetworkMain::Training_Auction(int ground) {
  Log::log("CP_TRAINING_AUCTION : {}", ground);
  request(UILock::Training_Auction, CP_Training_Auction{.Int32TID = ground});
}
void NetworkMain::Training_Setting(TrainingSetting type, int64_t value, int ground) {
  Log::log("CP_TRAINING_SETTING : {} / {} / {}", int(type), value, ground);
  request(UILock::Training_Setting,
          CP_Training_Setting{.Int32Type = int(type), .Int64Value = value, .Int32TID = ground});
}
void NetworkMain::Training_Setting_Intro(const std::string& intro) {
  Log::log("CP_TRAINING_SETTING_INTRO : {}", intro);
  request(UILock::Training_Setting_Intro, CP_Training_Setting_Intro{.StringIntro = intro});
}

// --- replies

void NetworkProcess::ReceiveTraining(const SP_Training& reply) {
  using enum TrainingAct;
  const TrainingAct act{reply.Int32Type};
  if (act != SoonOver && act != Over) UIManager::UILock_Off(UILock::Training);
  auto* const list = shown<UICon_Training_List>();
  const bool aboutAuction = reply.Int32Type >= int(Bid);
  if (reply.Int32Result != 0) {
    if (aboutAuction && list) list->Control_Training_Detail->Control_Training_Auction->Close();
    asked = {};
    failed(reply.Int32Result);
    return;
  }
  const auto closeEntry = [] {
    if (auto* screen = shown<UICon_Training_Enter>()) screen->Close();
  };
  switch (act) {
    case Enter:
    case MoreTime:
      begin(reply.Int32TID);
      toastGood(tr(act == Enter ? "UI.REDRAW.ERROR.MSG.4" : "UI.REDRAW.ERROR.MSG.5"));
      return closeEntry();
    case Leave:
      toastGood(tr("UI.REDRAW.ERROR.MSG.6"));
      closeEntry();
      return end();
    case SoonOver: return toast(tr("UI.REDRAW.ERROR.MSG.7"));
    case Over:
      toast(tr("UI.REDRAW.ERROR.MSG.8"));
      if (shown<UICon_Training_Enter>()) training::askTime(training::detail().Int32_Training_Index);
      return end();
    case Bid: toastGood(tr("UI.REDRAW.ERROR.MSG.1")); break;
    case Withdraw: toastGood(tr("UI.REDRAW.ERROR.MSG.2")); break;
    case Defend: toastGood(tr("UI.REDRAW.ERROR.MSG.3")); break;
    case Warp: break;
  }
  if (aboutAuction && list) list->Control_Training_Detail->ClickAuctionInfo();
}

void NetworkProcess::ReceiveTrainingList(const SP_Training_List& list) {
  auto& grounds = table().m_dicData_TrainingCenterList;
  grounds.clear();
  for (const stTrainingCenterInfo& one : list._stTrainingCenterInfo) {
    if (!training::rowOf(one.Int32TID)) continue;
    training::Listed ground{.Int32_Training_Index = one.Int32TID,
                            .String_OwnerBangpaName = one.StringOwnerBangpaName,
                            .Int32_BangpaMarkID = one.Int32BangpaMarkID._i32SymbolIndex,
                            .UInt32_Cost = one.UInt32Cost,
                            .UInt32_AuctionDate = one.UInt32AuctionDate};
    readState(ground, {one.UInt32Detail});
    grounds.set(one.Int32TID, ground);
  }
  if (auto* screen = shown<UICon_Training_List>()) screen->GetListResult();
}

void NetworkProcess::ReceiveTrainingDetail(const SP_Training_Detail& reply) {
  const int ground = reply.Int32TID;
  if (!training::rowOf(ground)) return;
  training::Detail its;
  readState(its, {reply.UInt32Detail1});
  readStats(its, {reply.UInt32Detail2});
  its.Boolean_UseTraining = reply.UInt32Detail1 >> 15 & 1;
  its.Int32_Training_Index = ground;
  its.String_OwnerBangpaName = reply.StringOwnerBangpaName;
  its.Int32_BangpaMarkID = reply.Int32BangpaMarkID._i32SymbolIndex;
  its.UInt32_Cost = reply.UInt32Cost;
  its.UInt32_AuctionDate = reply.UInt32AuctionDate;
  its.UInt32_UseRemainSec = reply.UInt32UseRemainSec;
  its.UInt32_Exp = reply.UInt32Exp;
  its.UInt32_LvDownExp = reply.UInt32LvDownExp;
  its.Int64_Money = reply.Int64Money;
  its.String_Intro = reply.StringIntro;
  its.UInt32_UpgradeCost = reply.UInt32UpgradeCost;
  its.UInt32_CostChangeTimeStamp = reply.UInt32CostChangeTimeStamp;
  its.Int64_PreviousAuctionWinningBid = reply.Int64PreviousAuctionWinningBid;
  its.Int32_UseTrainingID = reply.Int32UseTrainingID;
  its.UInt32_UseTrainingRemainT = reply.UInt32UseTrainingRemainT;
  table().m_Data_TrainingCenterDetail = its;

  // Looking at another ground leaves the player's time as it is.
  if (its.Boolean_UseTraining)
    trainUntil(ground, GameMain::GetTImestampNowRealTime() + its.UInt32_UseRemainSec);
  else if (GameMain::trainingMapIndex == ground)
    end();
  if (auto* list = shown<UICon_Training_List>())
    list->GetDetailResult(ground);
  else if (auto* screen = shown<UICon_Training_Enter>())
    screen->GetDataResult(ground);
}

void NetworkProcess::ReceiveTrainingAuction(const SP_Training_Auction& reply) {
  if (!training::rowOf(reply.Int32TID)) return;
  const int64_t least = reply.Int64PreviousAuctionWinningBid;
  table().m_Data_TrainingCenterAution = {
      .Int32_Training_Index = reply.Int32TID,
      .Int64_PreviousAuctionWinningBid = least,
      .Int64_MaximumBidLimit = training::twice(least, std::numeric_limits<int64_t>::max()),
      .Int64_MyAuctionBid = reply.Int64MyAuctionBid,
      .Int64_HighestBidAuctionBid = reply.Int64HighestBidAuctionBid,
      .Int32_AuctionBiddersCnt = reply.Int32AuctionBiddersCnt,
      .UInt32_RemainSec = reply.UInt32RemainSec,
      .Int64_HoldBangPaCoin = reply.Int64HoldBangPaCoin};
  if (auto* list = shown<UICon_Training_List>()) list->Control_Training_Detail->GetAuctionInfoResult(reply.Int32TID);
}

void NetworkProcess::ReceiveTrainingSetting(const SP_Training_Setting& reply) {
  using enum TrainingSetting;
  if (failed(reply.Int32Result)) return;
  static const std::map<TrainingSetting, const char*> words{
      {Price, "UI.REDRAW.ERROR.MSG.9"},  {Keep, "UI.REDRAW.ERROR.MSG.10"},       {ToGuild, "UI.REDRAW.ERROR.MSG.11"},
      {Grade, "UI.REDRAW.ERROR.MSG.12"}, {ResetStats, "UI.REDRAW.ERROR.MSG.13"}, {Stat, "UI.REDRAW.ERROR.MSG.14"}};
  const auto done = words.find(TrainingSetting(reply.Int32Type));  // of the others the panel tells
  if (done != words.end()) toastGood(tr(done->second));
  askAnew();
}

void NetworkProcess::ReceiveTrainingSettingIntro(const SP_Training_Setting_Intro& reply) {
  if (reply.Int32Result == 0) {
    toastGood(tr("UI.REDRAW.ERROR.MSG.15"));
    return askAnew();
  }
  if (auto* screen = shown<UICon_Training_Enter>()) screen->Control_Training_Manage->ManageCon_Use->IntroResultFail();
  failed(reply.Int32Result);
}
