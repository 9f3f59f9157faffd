#pragma once
#include "features/guild/UICon_Munpa.h"
#include "features/guild/marks/Control_MunpaMarkChange.h"
#include "features/guild/stations/StationCon.h"

class ListItem_MunpaJoinRequest : public ListItem {
 public:
  WIDGETS(Img_UserJob, Text_UserLevel, Text_Member_Name, Text_Member_JoinMsg)
  CLICKS_EACH(2, ClickConfirmOrCancel)
  void ClickConfirmOrCancel(int refuses);
};
class ListItem_MunpaCastle : public ListItem {
 public:
  WIDGETS(Image_MunpaMark, Image_MunpaMarkBg, Text_CastleName, Text_MunpaName, Text_MasterName, Text_Coin, Text_Dia)
};

// Stations, who wants to join, and the castle that the guild holds.
class MunpaManagementCon : public GuildPanel {
 public:
  enum SubTab { Stations, Requests, Castle };
  WIDGETS(Image_MunpaMark, Image_MunpaMarkBg, Text_MunpaName, Button_NameChange, Button_MarkChange, Obj_SubTabBadge1,
          Obj_JoinRequest, Obj_NoneList, Obj_Castle, Obj_NoneCastle, Obj_CastleInfo)
  WIDGETS(Image_CastleMark, Image_CastleMarkBg, Text_CastleName, Text_BattleTime, Text_MunpaNameT, Text_MasterNameT,
          Text_TariffT, Text_CumulativeT, Text_OwnerMunpaName, Text_OwnerMasterName, Text_TariffCoin, Text_TariffDia,
          Text_CumulativeCoin, Text_CumulativeDia, Text_UsableCoin, Text_UsableDia)
  Widgets Text_SubTab{this, "Text_SubTab", 3}, Image_SubTab{this, "Image_SubTab", 3};
  Rows<ListItem_MunpaJoinRequest> InfinitScroll{this, "InfinitScroll"};
  Rows<ListItem_MunpaCastle> _List_MunpaCastle{this, "_List_MunpaCastle"};
  Child<::StationCon> StationCon{this, "StationCon"};
  Child<::Control_MunpaMarkChange> Control_MunpaMarkChange{this, "Control_MunpaMarkChange"};
  CLICKS(ClickNameChange, ClickChangeMark, ClickCastleTariff, ClickCastleDistribution)
  CLICKS_EACH(3, ClickSubTab)

  void onBuilt() override;
  void fill() override;
  void askServer() override;
  void refresh() override;
  void ClickSubTab(int tab);
  void ClickNameChange();
  void ClickChangeMark() { Control_MunpaMarkChange->Open(); }
  void ClickCastleTariff();
  void ClickCastleDistribution();

 private:
  void showCastle();
  std::vector<CharId> list_Key;
  Tabs tabs_{Text_SubTab, Image_SubTab};
};
