#pragma once
#include "net/packets/Rivals.h"
#include "ui/Helpers.h"

class ListItem_DPSRankList : public ListItem {
 public:
  WIDGETS(_Text_Rank, _Text_NickName, _Text_Score)
  void SetList(int rank, const std::string& name, int score);
  Vec2 ownSize() const override { return {1030, 88}; }
};

// Who has dealt the most damage in the score dungeon, by job.
class UICon_Confirm_DPSDungeonRankingList : public UICon {
 public:
  Widgets _TabNameText{this, "_TabNameText", 5}, _SelectedObejct{this, "_SelectedObejct", 5};
  Rows<ListItem_DPSRankList> infiniteScroll{this, "infiniteScroll"};
  Child<ListItem_DPSRankList> Listitem_myDPSRankList{this, "Listitem_myDPSRankList"};
  CLICKS_EACH(5, ClickMainTab)

  void onBuilt() override;
  void fill() override;  // the player's own job
  void ClickMainTab(int tab);
  void SetRanking(const SP_RANKING& ranking);

 private:
  std::vector<stRankingInfo> ranked_;
  Tabs tabs_{_TabNameText, _SelectedObejct};
};
