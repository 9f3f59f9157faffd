#pragma once
#include "features/rankings/UICon_Ranking.h"

class AllRankButton : public View {
 public:
  WIDGETS(Text_AllRank)
  CLICKS(ClickAllRank)
  void ClickAllRank();
  Vec2 ownSize() const override { return {230, 84}; }
};

// The older rankings lead to those of all servers, where the operator has a page of them.
class RankUIContainer : public UICon_Ranking {
 public:
  static constexpr bool coversAll = true;
  Child<AllRankButton> Button_Type1_AllRank{this, "Button_Type1_AllRank"};
  void onBuilt() override;
  void fill() override;
  std::string layoutName() const override { return "UICon_Ranking"; }
};
