#pragma once
#include "features/rankings/UICon_Ranking.h"

class ListItem_MyRank : public ListItem_Rank {
 public:
  WIDGETS(Image_Munpa, Image_MunpaBg)
  void showGuild();
};

// The older rankings: who is best of each kind and of which guild, and the way to the list of all servers where the
// operator has one.
class RankUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  Widgets Text_Tab{this, "Text_Tab", 4}, Image_TabActive{this, "Image_TabActive", 4}, FieldName{this, "FieldName", 4};
  WIDGETS(Button_Type1_AllRank, Obj_NoneList)
  Rows<::ListItem_Rank> list_ListItem_Rank{this, "list_ListItem_Rank"};
  Child<ListItem_MyRank> ListItem_Rank_My{this, "ListItem_Rank_My"};
  CLICKS(ClickAllRank)
  CLICKS_EACH(4, ClickTab)

  void onBuilt() override;
  void fill() override { ClickTab(RankType::POWER); }
  void ClickTab(RankType tab);
  void ClickAllRank();

 private:
  void ScrollListSet();
  RankType rankType{};
  Tabs tabs_{Text_Tab, Image_TabActive, {&FieldName[0], &FieldName[1], &FieldName[2], &FieldName[3]}};
  std::array<double, 4> next_{};  // when each may be asked for again
};
