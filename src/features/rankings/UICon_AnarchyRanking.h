#pragma once
#include "ui/Helpers.h"

class ListItem_AnarchyRanking : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Name, Text_Score)
  void Set(int rank, const std::string& name, int score);
};

// The best of the dungeon without laws.
class UICon_AnarchyRanking : public UICon {
 public:
  Rows<ListItem_AnarchyRanking> _InfinitScroll{this, "_InfinitScroll"};
  WIDGETS(_AutoEquipBtnCool, Obj_None)
  CLICKS(ClickRefresh)

  void onBuilt() override;
  void fill() override;
  void RefreshRanking();
  void ClickRefresh();
  void Close() override;
  void onFrame() override;

 private:
  double fRefreshCoolTime = 0;
};
