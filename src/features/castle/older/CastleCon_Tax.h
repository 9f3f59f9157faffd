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
  WIDGETS(Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax, Text_LocalTax, Text_Munpa_Gold,
          Text_Munpa_Money)
  Rows<ListItem_CastleCon_Tax> listItem_CastleCon_Taxes{this, "listItem_CastleCon_Taxes"};
  CLICKS(Click_ManageMent)
  void onBuilt() override;
  void fill() override;
  void choose(int castle);
  void Click_ManageMent();  // what the guild could build with
  static std::string MakeCastleState(int times);

 private:
  std::vector<int> listed_;
};
