#pragma once
#include "features/rankings/UICon_Ranking.h"

// Somebody's place among those who win fights with others.
struct RankData_Kill {
  int iRank = -1, iVar = 0, iJob = 0;  // -1: none; how many places he has risen
  CharId unique;
  std::string strName, strMunapName;
  int iScore = 0;
  std::optional<int> iKill, iDeath;  // none: only he himself knows
};

class ListItem_KillRank : public ListItem_Rank {
 public:
  CLICKS(ClickListItem)
  void SetListItem(const RankData_Kill& one);
  void ClickListItem() override;
  std::string layoutName() const override { return "ListItem_Rank"; }
};

// The ranking of the older book, with what a place brings.
class KillingRankContainer : public View {
 public:
  WIDGETS(Text_Rank, Text_Name, Image_Job, Image_Munpa, Image_MunpaBg, Text_Munpa, Text_Point, Text_Kill, Text_Death,
          Text_InfoBenefit, Text_RankDecisionTime, Obj_NoneList)
  Widgets Text_Benefit{this, "Text_Benefit", 6};
  Rows<ListItem_KillRank> ListItem_Rank{this, "ListItem_Rank"};
  Child<ListItem_KillRank> ListItem_Rank_My{this, "ListItem_Rank_My"};
  static constexpr bool fillsItsPlace = true;
  static constexpr int lastWeek = 5, thisWeek = 6;  // kinds of rankings

  void onBuilt() override;
  void onEnabled() override;
  // `rankinit`: when the places of this week are decided; 0: nobody has said so.
  void GetDataResult(RankData_Kill mine, std::vector<RankData_Kill> ranking, uint32_t rankinit, int rankType);
  void Select(int64_t key);  // 0: himself

 private:
  void fetch();
  RankData_Kill mine_;
  std::vector<RankData_Kill> dic_Rank;
  double fCheckTime = 0;
};
