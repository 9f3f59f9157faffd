#include "features/guild/stations/Stations.h"

#include "engine/base/Clock.h"
#include "features/guild/UICon_Munpa.h"
#include "features/guild/stations/StationCon.h"
#include "net/Handler.h"

State<SP_STATION_INFO> guild::season = fresh;
State<SP_STATION_OBLATION_RANK> guild::offerings = fresh;
State<double> guild::stationsAgain = fresh;
Listeners<> guild::stationsCame;

namespace {
State<bool> actsThere = fresh;  // the guild's master: his station stays chosen, or he would give more to another one

const net::Reply onList(+[](const SP_STATION_LIST& list) {
  guild::stationsAgain = Clock::realTime() + guild::stationsPause;
  auto& stations = GameMain::dicStation_Data;
  stations.clear();
  int own = 0;
  for (const stStationInfo_Client& one : list._stStationInfoList) {
    if (one._i32StationIndex == 0) break;
    stations.set(one._i32StationIndex, one);
    if (one._dwMunpaUnique != 0 && one._dwMunpaUnique == guild::myUnique()) own = one._i32StationIndex;
  }
  GameMain::MyMunpa.iMunpaStation = own;
  guild::stationsCame.tell();
  if (StationCon* panel = StationCon::showing(); !std::exchange(actsThere, false) && panel) panel->select(0);
  redrawGuild();
});
const net::Reply onSeason(+[](const SP_STATION_INFO& news) {
  guild::season = news;
  redrawGuild();
});
const net::Reply onRank(+[](const SP_STATION_OBLATION_RANK& reply) {
  if (failed(reply._i32Result)) return;
  guild::offerings = reply;
  if (StationCon* stations = StationCon::showing()) stations->_Control_ContributeRank->Open();
});
const net::Reply onOffering(+[](const SP_STATION_OBLATION& reply) {
  if (StationCon* stations = StationCon::showing()) stations->_Control_Pay->Close();
  if (failed(reply._i32Result)) return;
  toastGood(fmt::format("헌납을 통해 기여도가 {} 상승했습니다.", reply._i32AddPoint));
  actsThere = true;
  NetworkMain::Station_RequestList();
  NetworkMain::GetMunpaInfo(1);
});
const net::Reply onDistribution(+[](const SP_STATION_DISTRIBUTION& reply) {
  if (failed(reply._i32Result)) return;
  const PrepareSet type{reply._i32Type};
  if (type == PrepareSet::Master || type == PrepareSet::Equality)
    toastGood(fmt::format("{} 엽전 {}개와 다이아 {}개를 획득했습니다.",
                          type == PrepareSet::Equality ? "균등 분배로" : "문주 독식으로", grouped(reply._i64Yepjeon),
                          grouped(reply._i32Diamond)));
  else
    Log::error("알 수 없는 타입으로 분배 시도. 타입: {}", reply._i32Type);
  if (StationCon* stations = StationCon::showing()) stations->_Control_ManagePrepare->Close();
  actsThere = true;
  NetworkMain::Station_RequestList();
  NetworkMain::Station_RequestSeasonRevenue();
});
}  // namespace

void NetworkMain::Station_RequestList() { request(UILock::Station, CP_STATION_LIST{}); }
void NetworkMain::Station_RequestSeasonRevenue() { request(UILock::Station, CP_STATION_INFO{}); }
void NetworkMain::Station_RequestRank(int index) {
  request(UILock::Station, CP_STATION_OBLATION_RANK{._i32StationIndex = index});
}
void NetworkMain::Station_RequestOblation(int stationIdx, PayType costType, int64_t costValue) {
  Log::log("CM_STATION_OBLATION : {} / {} / {}", stationIdx, int(costType), costValue);
  request(UILock::Station,
          CP_STATION_OBLATION{._i32StationIndex = stationIdx, ._i32CostType = int(costType), ._i64Cost = costValue});
}
void NetworkMain::Station_Requestprepare(PrepareSet type, int64_t coin, int diamond) {
  Log::log("CM_STATION_DISTRIBUTION : {} / {} / {}", int(type), coin, diamond);
  request(UILock::Station,
          CP_STATION_DISTRIBUTION{._i32DistributionType = int(type), ._i32Diamond = diamond, ._i64Yepjeon = coin});
}
