#pragma once
#include "features/rankings/UICon_Ranking.h"

// The older rankings lead to those of all servers, where the operator has a page of them.
class RankUIContainer : public UICon_Ranking {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Button_Type1_AllRank)
  CLICKS(ClickAllRank)
  void fill() override;
  void ClickAllRank();
};
