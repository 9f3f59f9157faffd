#pragma once
#include "data/PlayerEnums.h"
#include "features/duels/PVPBookCon_Record.h"
#include "ui/Helpers.h"

// Somebody's place among those who win fights with others. No message brings it.
struct KillingBook_RankData {
  int iRank = 0, iVar = 0, iJob = 0;  // 0: none; the step since the last count, 1000: he is new
  CharId ui32_CharUniqe;
  std::string strName, strMunapName;
  int iMunpaMark = 0, iKillCount = 0, iDeathCount = 0, iKillScrore = 0;
  PCPartisan_4725K _E_partisan_4725K{};
};

class ListItem_KillngBook_Rank : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Var, Image_Job, Text_Name, Image_Bangpa, Text_Bangpa, Text_KillCount, Text_DeathCount,
          Text_KillScore, Text_Bouns)
  void Set(const KillingBook_RankData& data);
  void ClickListItem() override { above<UICon>(*this).ClickListItem(object()); }
};

class PVPBookCon_Ranking : public UICon {
 public:
  WIDGETS(_Obj_ListNone, Text_RankDecisionTime, Text_InfoBenefit)
  Widgets _Text_PVPRankEffectExplain{this, "_Text_PVPRankEffectExplain", 5};
  Rows<ListItem_KillngBook_Rank> InfinitScroll{this, "InfinitScroll"};
  Child<ListItem_KillngBook_Rank> ListItem_Rank_My{this, "ListItem_Rank_My", {1700, 90}};
  CLICKS(Click_PVP_Effect, Click_PVP_Effect_Close)

  void onBuilt() override;
  void fill() override;
  void RankingReceive(std::vector<KillingBook_RankData> killings, int iKill, int iDeath, int iScore,
                      uint32_t decided = 0);  // when the places were counted; 0: not yet
  void ClickListItem(SceneObject& row) override;
  void Click_PVP_Effect();  // what the ranks add
  void Click_PVP_Effect_Close();

 private:
  std::vector<KillingBook_RankData> ranking_;  // who has a place, by it
};

// The older book of fights: the player's own, and the ranking.
class KillingBookUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  Widgets Main_Tab{this, "Text_MainTab", 2};
  Child<PVPBookCon_Record> KillingBookContainer{this, "KillingBookContainer"};
  Child<PVPBookCon_Ranking> KillingRankContainer{this, "KillingRankContainer"};
  CLICKS_EACH(2, ClickMainTab)
  CLICKS(ClickSetMsg)

  void onBuilt() override;
  void fill() override { ClickMainTab(0); }
  void ClickMainTab(int tab);
  void ClickSetMsg();

 private:
  Tabs tabs_{Main_Tab};
};
