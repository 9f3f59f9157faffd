#pragma once
#include "features/guild/stations/Stations.h"
#include "features/guild/UICon_Munpa.h"
#include "ui/items/AmountPanel.h"

class ListItem_Station : public ListItem {
 public:
  WIDGETS(Text_Name, Text_Grade, Img_MunpaMark, Img_MunpaMarkBg, Text_MunpaName, Text_Exp, Text_AccumulateCoin,
          Text_AccumulateDiamond)
  CLICKS(ClickStation)
  void ClickStation();
};
class ListItem_Munpa_StationRank : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Name, Text_Contribute)
};
class ListItem_Munpa_SeasonRevenue : public ListItem {
 public:
  WIDGETS(Text_Season, Text_StationName, Text_Contribute, Text_Coin, Text_Diamond)
};

// What the guilds have offered to a station.
class Control_ContributeRank : public UICon {
 public:
  WIDGETS(Obj_NoneList)
  Rows<ListItem_Munpa_StationRank> ListItem_Rank{this, "ListItem_Rank"};
  void onBuilt() override;
  void fill() override;

 private:
  std::vector<int> places_;
};
// What the guild has earned in former seasons.
class Control_SeasonRevenue : public UICon {
 public:
  WIDGETS(Obj_NoneList)
  Rows<ListItem_Munpa_SeasonRevenue> list_SeasonRevenue{this, "list_SeasonRevenue"};
  void onBuilt() override;
  void fill() override;

 private:
  std::vector<stStationHistory> seasons_;
};
// How the master shares out what the stations have earned.
class Control_ManagePrepare : public UICon {
 public:
  Widgets Obj_checkMark{this, "Obj_checkMark", 2};
  CLICKS(ClickConfirm)
  CLICKS_EACH(2, ClickCheckBox)
  void fill() override;
  void ClickCheckBox(PrepareSet type);
  void ClickConfirm();

 private:
  PrepareSet currentSet = PrepareSet::None;
};
class Control_PayCount : public AmountPanel {
 public:
  WIDGETS(image_Icon, Text_Name, Text_GoodsCount, Text_CurPoint, Text_1Plus, Text_10Plus)
  CLICKS(ClickConfirm)
  void Open(int station, PayType type);
  using UICon::Open;
  void ClickConfirm();

 protected:
  void changed(int steps) override;

 private:
  int stationIdx = 0;
  PayType costType = PayType::Coin;
  int64_t most_ = 0;
};
// The master offers some of the guild's money.
class Control_Pay : public UICon {
 public:
  Widgets Obj_Goods{this, "Obj_Goods", 2};
  Child<Control_PayCount> _Control_PayCount{this, "_Control_PayCount"};
  CLICKS(ClickPay)
  CLICKS_EACH(2, ClickPayGoods)
  void Open(int station) { stationIdx = station, UICon::Open(); }
  using UICon::Open;
  void fill() override;
  void ClickPayGoods(PayType type);
  void ClickPay() { _Control_PayCount->Open(stationIdx, currentType); }

 private:
  int stationIdx = 0;
  PayType currentType = PayType::Coin;
};

class StationCon : public GuildPanel {
 public:
  WIDGETS(Text_DueDate, Text_DonateDueDate, _AutoEquipBtnCool, Obj_NoneList, Text_StationName,
          Obj_ContributionListButton, Text_Grade, Text_OwnMunpa, Text_ContributeMunpa, Text_Percent,
          Text_AbleToEvolution, Text_AccumulateCoin, Text_AccumulateDiamond, Text_RevenueCoin, Text_RevenueDiamond,
          Obj_PrepareBtn, Obj_RevenueBtn)
  Rows<ListItem_Station> _InfinitScroll{this, "_InfinitScroll"};
  Child<Control_SeasonRevenue> _Control_SeasonRevenue{this, "_Control_SeasonRevenue"};
  Child<Control_ContributeRank> _Control_ContributeRank{this, "_Control_ContributeRank"};
  Child<Control_ManagePrepare> _Control_ManagePrepare{this, "_Control_ManagePrepare"};
  Child<Control_Pay> _Control_Pay{this, "_Control_Pay"};
  CLICKS(ClickSeasonRevenue, ClickRefresh, ClickContribute, ClickPrepareSet, ClickPay)

  static StationCon* showing();
  void onBuilt() override;
  void onFrame() override;
  void askServer() override;
  void refresh() override;
  void onEnabled() override { currentStationIdx = 0; }  // it begins with the first
  void select(int station);                             // 0: the first
  void ClickSeasonRevenue() { _Control_SeasonRevenue->Open(); }
  void ClickRefresh();
  void ClickContribute();
  void ClickPrepareSet() { _Control_ManagePrepare->Open(); }
  void ClickPay();

 private:
  void showDetail();
  std::vector<int> listed_;
  int currentStationIdx = 0;
};
