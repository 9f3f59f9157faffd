#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

// A guild that has declared war on a castle.
class ListItem_CastleChallenge : public ListItem {
 public:
  WIDGETS(Text_Rank, Image_MunpaMark, Text_MunpaName, Text_MunpaMaster, Text_Point)
  void show(const class_CastleChallengeInfo& guild, int points);  // without a guild: empty
  void ClickListItem() override;
};

// How a castle stands: its owner, its taxes, who wants it, and the player's own declaration.
class CastleInfoContainer : public UICon {
 public:
  WIDGETS(Text_CastleName, Text_DefenseSucCnt, Image_MunpaMark, Text_MunpaName, Text_MunpaMasterName, Text_TaxtRate,
          Text_TaxtRate_Tribute, Text_AccumTax_Dia, Text_AccumTax_Coin, Text_DefenseSucCnt_Dia, Text_DefenseSucCnt_Coin,
          Text_DecisionTime)
  Widget Button_Type1_Challenge{this, "Button_Challenge"};
  Rows<ListItem_CastleChallenge> list_ListItem_CastleChallenge{this, "list_ListItem_CastleChallenge"};  // the best ten
  Child<ListItem_CastleChallenge> ListItem_CastleChallenge_My{this, "ListItem_CastleChallenge_My", {1700, 90}};
  CLICKS(ClickChallenge)

  void onBuilt() override;
  void Open(int castleID);
  void SetChallengeList();
  void ClickChallenge();
  void OpenPointInfo(uint32_t guild) const;
  static int GetChallengePoint(int castle, uint32_t guild);
  static std::string phaseText(uint32_t left);  // until the war has ended

 private:
  using UICon::Open;
  int CastleID = 0;
  std::vector<uint32_t> ranked_;
};

class ListItem_CastleReward_M : public ListItem {
 public:
  WIDGETS(Text_Class, Text_Name, Text_Contribution, Text_ShareOut_Dia, Text_ShareOut_Coin)
};
// The owner's guild sets its taxes and shares out what came in.
class CastleManageContainer : public UICon {
 public:
  enum DistributeType { ToMaster = 0, Equally = 1, ByContribution = 2 };
  WIDGETS(Text_TaxRate, Text_TaxRateTribute, Text_Tax_Dia, Text_Tax_Coin)
  Widget Button_Type1_TaxRate{this, "Button_ChangeTaxRate0"},
      Button_Type1_TaxRateTribute{this, "Button_ChangeTaxRate1"}, Button_Type1_ShareOut{this, "Button_ShareOut"};
  Widgets Text_Distribution{this, "Text_Distribute", 3};
  Rows<ListItem_CastleReward_M> list_ListItem_CastleReward_M{this, "list_ListItem_CastleReward_M"};
  Child<ListItem_CastleReward_M> ListItem_CastleReward_M_My{this, "ListItem_CastleReward_M_My", {1700, 90}};
  CLICKS(ClickShareOut)
  CLICKS_EACH(2, ClickChangeTaxRate)
  CLICKS_EACH(3, ClickDistribute)

  void onBuilt() override;
  void Open(int castleID);
  void SetManageUI();  // the members have come
  void ClickDistribute(int distributeType);
  void ClickChangeTaxRate(int tribute);
  void ClickShareOut();
  static int share(int tax, const MunpaMemberData& member, int rule);

 private:
  using UICon::Open;
  void showShare(ListItem_CastleReward_M& row, const MunpaMemberData& member) const;
  int CastleID = 0;
  Tabs rules_{Text_Distribution};
};
