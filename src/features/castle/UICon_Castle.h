#pragma once
#include "net/packets/Castles.h"
#include "ui/Helpers.h"
#include "ui/framework/UICon.h"

// A castle: who holds it, and what it brings.
class ListItem_CastleInfo : public View {
 public:
  WIDGETS(_Text_CastleName, _Image_CastleImage, _Text_CastleCount, _Text_MunpaInfo, _Text_MunpaName,
          _Image_MunpaMarkOut, _Image_MunpaMarkIn, _Text_DayTitle, _Text_Day, _Image_OccuopCoin, _Text_OccupyTitle,
          _Text_OccupyDia, _Text_OccupyCoin, _Text_OccupyValueTitle, _Text_OccupyValueDia, _Text_OccupyValueCoin)
  CLICKS(ClickCastleInfo)
  void SetListItem(const SP_VOVADU_CASTLE_INFO& castle);
  void ClickCastleInfo();

 private:
  int castle_ = 0;
};

// A guild that has declared war on it.
class ListItem_CastleRanking : public ListItem {
 public:
  WIDGETS(_Text_Ranking, _Text_MunpaName, _Text_MunpaMaster, _Text_Proclamation, _Image_Coin)
  void SetListItem(int rank, const stDeclareInfo& guild);  // without a guild: empty
};

class UICon_Castle : public UICon {
 public:
  Widgets _Text_MainTab{this, "_Text_MainTab", 2}, _MainTabSelect{this, "_MainTabSelect", 2};
  WIDGETS(_Text_NonList, _Text_CastleName, _Text_Day, _Button_Proclamation, _Text_Proclamation)
  Child<ListItem_CastleInfo> _ListItem_Castles0{this, "_ListItem_Castles0"};
  Child<ListItem_CastleRanking> _ListItem_MyMunpaRanking{this, "_ListItem_MyMunpaRanking"};
  Rows<ListItem_CastleRanking> _CastleRankingScroll{this, "_CastleRankingScroll"};
  CLICKS(ClickMainTab, ClickProclamation)
  void onBuilt() override;
  void fill() override;
  void Close() override;
  void ClickMainTab(int tab);
  void ClickProclamation();
  void SettingCastleInfo();
  void SettingDeClareList();
  int castle() const;

 private:
  Tabs tabs_{_Text_MainTab, _MainTabSelect};
};
