#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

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
  Widgets Text_Distribution{this, "Text_Distribute", 3}, Image_Distribution{this, "Image_Distribute", 3};
  WIDGETS(Text_RankDecisionTime)
  Rows<ListItem_CastleReward_M> list_ListItem_CastleReward_M{this, "list_ListItem_CastleReward_M"};
  Child<ListItem_CastleReward_M> ListItem_CastleReward_M_My{this, "ListItem_CastleReward_M_My"};
  CLICKS(ClickShareOut)
  CLICKS_EACH(2, ClickChangeTaxRate)
  CLICKS_EACH(3, ClickDistribute)

  void onBuilt() override;
  void Open(int castleID);
  void SetManageUI();  // with what is known now
  void ClickDistribute(int distributeType);
  void ClickChangeTaxRate(int tribute);
  void ClickShareOut();
  static int share(int tax, const MunpaMemberData& member, int rule);

 private:
  using UICon::Open;
  void SetMunpaMember(ListItem_CastleReward_M& row, const MunpaMemberData& member) const;
  int CastleID = 0;
  Tabs rules_{Text_Distribution, Image_Distribution};
};
