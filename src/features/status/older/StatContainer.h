#pragma once
#include <array>

#include "engine/ui/View.h"

// The older page of stats: the player tries out how points on four of them would change the others. Points are spent on
// the character's page.
class StatContainer : public View {
 public:
  WIDGETS(Text_Bonus, Image_Badge_StatText, Text_StatVolume, Button_StatInit, Button_StatDecision,
          StatDetailUIContainer, Image_Char)
  Widgets Text_Stat{this, "Text_Stat", 4}, Text_BalanceStats{this, "Text_BalanceStats", 17},
      Text_BalanceStats_2{this, "Text_BalanceStats_2", 14}, Button_StatUp{this, "Button_StatUp", 4},
      Button_StatMax{this, "Button_StatMax", 4};
  CLICKS(StatVolumeChange, StatInit, StatDecision)
  CLICKS_EACH(4, StatUp, StatUp_Max)

  void StatOpen();          // with nothing placed
  void StatVolumeChange();  // 1, 10 or 100 points at a time
  void StatUp(int StatKind) { place(StatKind, StatVolume); }
  void StatUp_Max(int StatKind) { place(StatKind, remainBonus); }
  void StatInit();
  void StatDecision();
  void DetailOpen();
  void DetailClose() { StatDetailUIContainer.hide(); }
  void StatUpdate();  // what he is, and would be
  void onBuilt() override;
  static constexpr bool fillsItsPlace = true;

 private:
  void place(int stat, int points);
  void draw();
  void balanceChanged();
  int AllAddedStat() const;
  std::array<int, 4> ChangeStats{};
  int remainBonus = 0, StatVolume = 1;
};
