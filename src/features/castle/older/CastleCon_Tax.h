#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

// What the castles take, and what their owners could build.
class ListItem_CastleCon_Tax : public ListItem {
 public:
  WIDGETS(Image_Castle, Text_Catle_Name, Text_Catle_State, Image_Munpa, Text_OwnerMunpa, Text_Tax)
  void show(int castle);
  void ClickListItem() override;
};
class CastleCon_Tax_ManageMent : public View {
 public:
  enum enum_CastleBuffType { SinMol, GongJak, Asur, YuenMu, buildings };
  WIDGETS(Text_Munpa_Gold, Text_Munpa_Money, Text_BuildingItem_Value)
  Widgets Text_Level{this, "Text_ManageMent_Item", buildings}, Image_Level{this, "Image_ManageMent_Item", buildings};
  WIDGETS(Text_Level_Selected, Text_EffectLevel_Currunt, Text_EffectLevel_After)
  CLICKS(Click_Upgrade)
  CLICKS_EACH(buildings, Click_ManageMent_Item)

  void onBuilt() override;
  void onEnabled() override;
  void MunpaInfoResult();
  void Click_ManageMent_Item(int Type);
  void Click_Upgrade();

 private:
  std::array<int, buildings> Castle_Buff_Level{1, 1, 1, 1};  // the server tells of no others
  Tabs Seleted_BuffType{Text_Level, Image_Level};
};
class CastleCon_Tax : public UICon {
 public:
  WIDGETS(Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax, Text_LocalTax, Text_Reward_Win_Gold,
          Text_Reward_Win_Money, Text_Reward_KeepWin_Gold, Text_Reward_KeepWin_Money)
  Child<::CastleCon_Tax_ManageMent> CastleCon_Tax_ManageMent{this, "CastleCon_Tax_ManageMent"};
  Rows<ListItem_CastleCon_Tax> listItem_CastleCon_Taxes{this, "listItem_CastleCon_Taxes"};
  CLICKS(Click_ManageMent)

  void onBuilt() override;
  void fill() override;
  void GetData();
  void CastleInfoResult();
  using UICon::ClickListItem;
  void ClickListItem(int iCastleID);
  void Click_ManageMent();  // opens it, or closes it again
  static std::string MakeCastleState(int times);

 private:
  std::vector<int> listed_;
  int Seleted_Castle_Index = 0;
};
