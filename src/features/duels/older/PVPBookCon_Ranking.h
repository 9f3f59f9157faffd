#pragma once
#include "data/PlayerEnums.h"
#include "ui/Helpers.h"

// Somebody's place among those who win fights with others.
struct KillingBook_RankData {
  int iRank = 0, iVar = 0, iJob = 0;  // 0: none; the step since the last count, 1000: he is new
  CharId ui32_CharUniqe;
  std::string strName, strMunapName;
  int iMunpaMark = 0;
  std::optional<int> iKillCount, iDeathCount;  // none: the server keeps them to itself
  int iKillScrore = 0;
  PCPartisan_4725K _E_partisan_4725K{};
};

class ListItem_KillngBook_Rank : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Var, Image_Job, Text_Name, Image_Bangpa, Text_Bangpa, Text_KillCount, Text_DeathCount,
          Text_KillScore, Text_Bouns)
  void Set(const KillingBook_RankData& data);
};

// The ranking with all that is known of each, and what the ranks add to a blow.
class PVPBookCon_Ranking : public UICon {
 public:
  WIDGETS(_Obj_ListNone, _Obj_PVPRankEffectExplain)
  Widgets _Text_PVPRankEffectExplain{this, "_Text_PVPRankEffectExplain", 5};
  Rows<ListItem_KillngBook_Rank> InfinitScroll{this, "InfinitScroll"};
  Child<ListItem_KillngBook_Rank> ListItem_Rank_My{this, "ListItem_Rank_My", {1700, 90}};
  CLICKS(Click_PVP_Effect, Click_PVP_Effect_Close)

  void onBuilt() override;
  void onEnabled() override;
  void Close() override;
  void RankingReceive(std::vector<KillingBook_RankData> killings, std::optional<int> iKill, std::optional<int> iDeath,
                      int iScore);
  void Click_PVP_Effect();
  void Click_PVP_Effect_Close() { _Obj_PVPRankEffectExplain.hide(); }

 private:
  void fetch();
  std::vector<KillingBook_RankData> ranking_;  // who has a place, by it
  double next_ = 0;                            // when it may be asked for again
};
