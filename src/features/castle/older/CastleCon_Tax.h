#pragma once
#include "features/castle/older/CastleUIContainer.h"

// What the castles take, and what their owners could build.
class ListItem_CastleCon_Tax : public ListItem {
 public:
  WIDGETS(Image_Castle, Text_Catle_Name, Text_Catle_State, Image_Munpa, Text_OwnerMunpa, Text_Tax)
  void show(int castle);
  void ClickListItem() override;
};
class CastleCon_Tax : public UICon {
 public:
  enum enum_CastleBuffType { SinMol, GongJak, Asur, YuenMu, buildings };
  WIDGETS(Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax, Text_LocalTax, Text_Reward_Win_Gold,
          Text_Reward_Win_Money, Text_Reward_KeepWin_Gold, Text_Reward_KeepWin_Money, Text_Munpa_Gold, Text_Munpa_Money)
  Widgets Text_ManageMent_Item{this, "Text_ManageMent_Item", buildings};
  WIDGETS(Text_Level_Selected, Text_EffectLevel, Button_Upgrade)
  Rows<ListItem_CastleCon_Tax> listItem_CastleCon_Taxes{this, "listItem_CastleCon_Taxes"};
  CLICKS(Click_ManageMent, Click_Upgrade)
  CLICKS_EACH(buildings, Click_ManageMent_Item)
  void onBuilt() override;
  void fill() override;
  void choose(int castle);
  void Click_ManageMent();  // what the guild could build with, and what
  void Click_ManageMent_Item(int building);
  void Click_Upgrade();
  static std::string MakeCastleState(int times);

 private:
  void manage(bool on);
  std::vector<int> listed_;
  std::array<int, buildings> Castle_Buff_Level{1, 1, 1, 1};  // the server tells of no others
  int building_ = buildings;                                 // the chosen one; after the last: none
};
