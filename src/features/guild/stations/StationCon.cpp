#include "features/guild/stations/StationCon.h"

#include "core/Countdown.h"
#include "core/ServerTime.h"
#include "data/guild/TextData_StationInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Scenes.h"
#include "login/TimeStamps.h"
#include "ui/dialogs/Questions.h"
#include "ui/widgets/GuildMark.h"

namespace {
const _TextData_StationInfo* row(int station, int level) {
  const auto* levels = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.find(station);
  return levels ? levels->find(level) : nullptr;
}
std::string nameOr(std::string_view name, const char* none) {  // nobody is written as a blank
  const std::string_view plain = trimmed(name);
  return plain.empty() ? none : std::string(plain);
}
std::string momentOf(uint32_t stamp) {
  const uint32_t hour = GameMain::GetTime_ByLocal(stamp) / 3600 % 24;
  return fmt::format("{} {}{}", dayText(stamp), tr(hour < 12 ? "TEXT.TIME_MORNING" : "TEXT.TIME_AFTERNOON"),
                     dateText(" hh:mm", GameMain::GetDateTime_ByLocal(stamp)));
}

struct Goods {  // what one step of an offering is
  const char *name, *sprite;
  int amount, points;
};
const Goods& goodsOf(PayType type) {
  static constexpr Goods coins{"엽전", "Goods_00", 100'000, 10}, diamonds{"다이아", "Goods_02", 100, 150};
  return type == PayType::Diamond ? diamonds : coins;
}
}  // namespace

void ListItem_Station::ClickStation() { above<StationCon>(*this).select(int(DataKey)); }

StationCon* StationCon::showing() {
  const auto open = Scenes::all<StationCon>(false);
  return open.empty() ? nullptr : open.front();
}

void StationCon::onBuilt() {
  _InfinitScroll.fill([this](ListItem_Station& line, int i) {
    const stStationInfo_Client& its = GameMain::dicStation_Data.at(listed_[size_t(i)]);
    const _TextData_StationInfo& info = *row(its._i32StationIndex, its._i32StationGrade);
    line.DataKey = its._i32StationIndex;
    line.Text_Name = info.strStationName;
    line.Text_Grade = its._i32StationGrade;
    const std::string holder = nameOr(std::string(its._wMunpaName), "-");
    for (Widget* mark : {&line.Img_MunpaMark, &line.Img_MunpaMarkBg}) mark->shown(holder != "-");
    if (holder != "-") GameMain::SetMunpaIcon(its._i32StationIcon, line.Img_MunpaMark, line.Img_MunpaMarkBg);
    line.Text_MunpaName = holder;
    line.Text_Exp = fmt::format("{}/\n{}", its._i32StationExp, info.iExpToLevelUp);
    line.Text_AccumulateCoin = its._i64StationYepjeon;
    line.Text_AccumulateDiamond = its._i32StationDiamond;
  });
}
void StationCon::askServer() {
  if (GameMain::dicStation_Data.empty()) NetworkMain::Station_RequestList();
  const bool over = secondsUntil(guild::season.dwEndDate) == 0;  // or not known yet
  if (over) NetworkMain::Station_RequestSeasonRevenue();
}
void StationCon::onFrame() {
  const double left = guild::stationsAgain - Clock::realTime();
  _AutoEquipBtnCool.shown(left > 0);
  _AutoEquipBtnCool.fill(float(left / guild::stationsPause));
}
void StationCon::refresh() {
  listed_.clear();
  for (const auto& [station, its] : GameMain::dicStation_Data)
    if (row(station, its._i32StationGrade)) listed_.push_back(station);
  _InfinitScroll.keep(listed_.size());
  Obj_NoneList.shown(listed_.empty());
  if (std::ranges::find(listed_, currentStationIdx) == listed_.end()) {
    currentStationIdx = listed_.empty() ? 0 : listed_.front();
    _InfinitScroll->ResetLine();
  }
  _InfinitScroll.choose(currentStationIdx);
  showDetail();

  constexpr uint32_t closes = 36'000;  // before the season ends
  const uint32_t end = guild::season.dwEndDate;
  setOrHide(Text_DueDate, end ? tr("UI.STATION_DUEDATE") + momentOf(end) : "");
  setOrHide(Text_DonateDueDate, end ? tr("UI.STATION_DONATEDUEDATE") + momentOf(end - closes) : "");
  const stStationDetailInfo& revenue = guild::season._stStationDetailInfo;
  Text_RevenueCoin = grouped(revenue._i64Money);
  Text_RevenueDiamond = grouped(revenue._i32Diamond);
  Obj_PrepareBtn.shown(guild::master());
  Obj_PrepareBtn.dimmed(revenue._i64Money < 1 && revenue._i32Diamond < 1);  // a tap leads to why
  Obj_RevenueBtn.shown(guild::master());
}
void StationCon::select(int station) {
  currentStationIdx = station;
  refresh();
}
void StationCon::showDetail() {
  const stStationInfo_Client* its = GameMain::dicStation_Data.find(currentStationIdx);
  const auto* info = its ? row(currentStationIdx, its->_i32StationGrade) : nullptr;
  Obj_ContributionListButton.shown(info);
  if (!info) {
    currentStationIdx = 0;
    Text_StationName = "역참명";
    Text_OwnMunpa = "없음";
    for (Widget* text : {&Text_Grade, &Text_Percent, &Text_AbleToEvolution, &Text_AccumulateDiamond,
                         &Text_AccumulateCoin, &Text_ContributeMunpa})
      *text = "-";
    return;
  }
  constexpr int percent = 10'000'000;
  Text_StationName = info->strStationName;
  Text_Grade = info->iLevel;
  Text_OwnMunpa = nameOr(std::string(its->_wMunpaName), "없음");
  Text_ContributeMunpa = nameOr(std::string(its->_wTopMunpaName), "-");
  Text_Percent = fmt::format("{}%", info->iAbilityRate / percent);
  Text_AbleToEvolution = info->iEvolution == 1 ? "가능" : "불가";
  Text_AccumulateCoin = its->_i64StationYepjeon;
  Text_AccumulateDiamond = its->_i32StationDiamond;
}
void StationCon::ClickRefresh() {
  if (Clock::realTime() < guild::stationsAgain) {
    toast("새로고침 쿨타임 중입니다.");
    return select(0);
  }
  NetworkMain::Station_RequestList();
}
void StationCon::ClickContribute() {
  if (currentStationIdx != 0) NetworkMain::Station_RequestRank(currentStationIdx);
}
void StationCon::ClickPay() {
  if (!guild::master()) return toast("문파장만 역참에 헌납할 수 있습니다.");
  if (currentStationIdx == 0) return toast("역참 선택 후 헌납 가능합니다.");
  _Control_Pay->Open(currentStationIdx);
}

// --- what was offered, what was earned

void Control_ContributeRank::onBuilt() {
  ListItem_Rank.fill([this](ListItem_Munpa_StationRank& line, int i) {
    const int place = places_[size_t(i)];
    const stStationBidRank& its = guild::offerings._stStationBidRank[size_t(place)];
    line.Text_Rank = fmt::format("{}위", place + 1);
    line.Text_Name = std::string(its._wMunpaName);
    line.Text_Contribute = grouped(its._dwPoint);
  });
}
void Control_ContributeRank::fill() {
  places_.clear();
  for (int i = 0; i < int(guild::offerings._stStationBidRank.size()); ++i)
    if (guild::offerings._stStationBidRank[size_t(i)]._dwPoint != 0) places_.push_back(i);
  ListItem_Rank.count(places_.size());
  Obj_NoneList.shown(places_.empty());
}

void Control_SeasonRevenue::onBuilt() {
  list_SeasonRevenue.fill([this](ListItem_Munpa_SeasonRevenue& line, int i) {
    const stStationHistory& its = seasons_[size_t(i)];
    line.Text_Season = dayText(its._dwSaveTimeStamp);
    line.Text_StationName = row(its._i32StationIndex, 1)->strStationName;
    line.Text_Contribute = grouped(its._i32BidCost);
    line.Text_Coin = grouped(its._i64Coin);
    line.Text_Diamond = grouped(its._i32Diamond);
  });
}
void Control_SeasonRevenue::fill() {
  seasons_.clear();
  for (const stStationHistory& its : guild::season._stStationHistory) {
    if (its._dwSaveTimeStamp == 0 || its._i32StationIndex <= 0) continue;
    if (row(its._i32StationIndex, 1))
      seasons_.push_back(its);
    else
      Log::warning("없는 역참입니다. 인덱스 : {}", int(its._i32StationIndex));
  }
  list_SeasonRevenue.count(seasons_.size());
  Obj_NoneList.shown(seasons_.empty());
}

// --- the master's part

void Control_ManagePrepare::fill() {
  for (int i = 0; i < 2; ++i) Obj_checkMark[size_t(i)].shown(i == int(currentSet));
}
void Control_ManagePrepare::ClickCheckBox(PrepareSet type) {
  currentSet = type;
  fill();
}
void Control_ManagePrepare::ClickConfirm() {
  if (currentSet == PrepareSet::None) return toast("분배 방식을 설정해주세요.");
  ask(*this, "해당 방식으로 분배하시겠습니까?\n 분배 이후에는 회수할 수 없습니다.",
      [this, type = currentSet](bool yes) {
        const stStationDetailInfo& revenue = guild::season._stStationDetailInfo;
        const bool any = revenue._i64Money > 0 || revenue._i32Diamond > 0;
        if (yes && any) return NetworkMain::Station_Requestprepare(type, revenue._i64Money, revenue._i32Diamond);
        if (yes) toast("분배할 수입이 없습니다.");
        Close();
      });
}

void Control_Pay::fill() {
  _Control_PayCount->object().hide();
  ClickPayGoods(currentType);
}
void Control_Pay::ClickPayGoods(PayType type) {
  currentType = type;
  for (int i = 0; i < 2; ++i) Obj_Goods[size_t(i)].look(i == int(type) ? "choice.on" : "choice");
}

void Control_PayCount::Open(int station, PayType type) {
  stationIdx = station;
  costType = type;
  UICon::Open();
  const Goods& goods = goodsOf(type);
  const int64_t held = type == PayType::Diamond ? int64_t(GameMain::munpa_Dia) : int64_t(GameMain::munpa_Coin);
  most_ = std::min<int64_t>(held, std::numeric_limits<int32_t>::max()) / goods.amount;
  Text_Name = goods.name;
  image_Icon.sprite(goods.sprite);
  Text_GoodsCount = "보유 수량 : " + grouped(held);
  Text_1Plus = "+" + grouped(goods.amount);
  Text_10Plus = "+" + grouped(goods.amount * 10);
  askUpTo(most_);
}
void Control_PayCount::changed(int steps) {
  const Goods& goods = goodsOf(costType);
  const int given = most_ < 1 ? 0 : steps;
  Text_CurValue = grouped(int64_t(given) * goods.amount);
  Text_CurPoint = fmt::format("획득 기여도 : {}", given * goods.points);
}
void Control_PayCount::ClickConfirm() {
  const Goods& goods = goodsOf(costType);
  if (most_ < 1)
    return toast("문파 " + std::string(goods.name) + (costType == PayType::Coin ? "이" : "가") + " 부족합니다.");
  const int64_t amount = int64_t(steps()) * goods.amount;
  ask(*this,
      grouped(amount) + goods.name + "을(를) 헌납하시겠습니까?\n헌납한 재화는 역참 획득 실패 시 문파에 귀속됩니다.",
      [this, amount, station = stationIdx, type = costType](bool yes) {
        yes ? NetworkMain::Station_RequestOblation(station, type, amount) : Close();
      });
}
