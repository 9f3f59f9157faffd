#pragma once
#include "ui/dialogs/HeldRewards.h"

// What makes the character stronger from now on, and what it comes from. Results of one kind that follow each other
// while it is open add up.
class UICon_Confirm_StatReward : public UICon {
 public:
  using Stats = std::vector<std::pair<int, int>>;  // stat and value

  WIDGETS(_IconImage, _Text_Title, _Text_SubTitle, Obj_StatsLast, Text_StatLast)
  Widgets Obj_Stats{this, "Obj_Stats", 6}, Text_StatName{this, "Text_StatName", 6},
      Text_StatCount{this, "Text_StatCount", 6};
  CLICKS(CilckClose)

  using UICon::Open;
  void Open(enum_StatRewardType source, int iIndex, int iResult);
  void Open(enum_StatRewardType source, const std::vector<int>& iStatIndex, const std::vector<int>& iStatValue);
  void CilckClose() { Close(); }
  void OpenSound() override {}  // its own comes once, however many results follow

 private:
  void show(enum_StatRewardType source, const Stats& stats);
  enum_StatRewardType source_ = enum_StatRewardType::None;
  OrderedMap<int, int> sums_;
};
