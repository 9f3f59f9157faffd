#pragma once
#include "features/camps/CampGradeBoon.h"
#include "features/camps/Camps.h"
#include "ui/Helpers.h"

class ListItem_Camp_WeeklyUserRank : public ListItem {
 public:
  WIDGETS(Rank_Text, Char_Img, Myungho_Text, CampGrade_Text, UserName_Text, UserCampPoint_Text)
  void Set(int rank, const stCampRankerInfo& ranker);
};
class ListItem_Camp_WeeklyMunpaRank : public ListItem {
 public:
  WIDGETS(MunpaRank_Text, Disposition_Img, MunpaName_Text, MunpaLord_Text, MunpaCampPoint_Text)
  void Set(int rank, PCPartisan_4725K camp, const stCampRankerBangpaInfo& guild);
};
class Listitem_Camp_RealTimeUserRank : public ListItem {
 public:
  WIDGETS(AfterRank_Text, BeforeRank_Text, Job_Image, UserName_Text, Disposition_Img, MunpaName_Text, CampGrade_Text,
          CampGradePoint_Text)
  void Set(const stCampRankInfoRealTime& place);
};

// The week of the player's camp: who leads it, where he stands, and who has done the most.
class CampInfoCon : public View {
 public:
  WIDGETS(Munpa_Img, Munpa_Text, CampLordName_Text, CampGrade_Text, CampRank_Text, CampContribution_Text,
          TimeRemaining_Text)
  WIDGETS(Text_CampNotice, input_CampNotice, Button_CampNotice, Obj_NoRankers, Obj_NoGuilds)
  Widgets Munpa_Tab{this, "Munpa_Tab", 2}, Munpa_Selected{this, "Munpa_Selected", 2};
  Rows<ListItem_Camp_WeeklyUserRank> list_WeeklyUserRank{this, "list_WeeklyUserRank"};
  Rows<ListItem_Camp_WeeklyMunpaRank> list_WeeklyMunpaRank{this, "list_WeeklyMunpaRank"};
  Child<CampGradeBoon> InnerCon_CampGradeBoon{this, "InnerCon_CampGradeBoon"};
  CLICKS(CampNotice, GetCampGradeBoon)
  CLICKS_EACH(2, CampChanage)

  void onBuilt() override;
  void draw();  // with the guilds of the player's own camp
  void showNotice();
  void CampChanage(int camp);  // whose guilds
  void CampNotice();
  void GetCampGradeBoon() { InnerCon_CampGradeBoon->Open(); }

 private:
  std::vector<stCampRankerInfo> rankers_;
  std::vector<std::pair<int, stCampRankerBangpaInfo>> guilds_;  // by rank
  std::string notice_;                                          // as it came last
  Tabs camps_{Munpa_Tab, Munpa_Selected};
};

// How everybody stands now: in both camps, or in one.
class CampRankList : public View {
 public:
  WIDGETS(Obj_NoPlaces)
  Widgets Tab_Text{this, "Rank_Tab", 3}, Tab_Selected{this, "Rank_Selected", 3};
  Rows<Listitem_Camp_RealTimeUserRank> infinitScroll{this, "infinitScroll"};
  Child<Listitem_Camp_RealTimeUserRank> RealTimeMyRank{this, "RealTimeMyRank"};
  CLICKS_EACH(3, OnClickTab)

  void onBuilt() override;
  void Open();  // with both camps, the player's own beside them
  void draw();
  void OnClickTab(int type);

 private:
  std::vector<stCampRankInfoRealTime> places_;
  Tabs tabs_{Tab_Text, Tab_Selected};
};

class UIcon_Camp : public UICon {
 public:
  Widgets Tab_Text{this, "Tab_Text", 2}, Img_selected{this, "Img_selected", 2};
  Child<CampInfoCon> InnerCon_CampInfo{this, "InnerCon_CampInfo"};
  Child<CampRankList> InnerCon_CampRankList{this, "InnerCon_CampRankList"};
  CLICKS_EACH(2, ClickMainTab)

  void Open() override;
  void fill() override;
  void ClickMainTab(int tab);

 private:
  Tabs tabs_{Tab_Text, Img_selected};
};
