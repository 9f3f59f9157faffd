#pragma once
#include "features/rankings/UICon_AnarchyRanking.h"

// How the guilds stand in the battle for the castle.
class UICon_CastleRanking : public UICon {
 public:
  Rows<ListItem_AnarchyRanking> _InfinitScroll{this, "_InfinitScroll"};
  WIDGETS(Obj_None, _Text_Explan)

  void onBuilt() override;
  void fill() override;
  void RefreshRanking();
};
