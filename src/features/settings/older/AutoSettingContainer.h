#pragma once
#include "features/settings/older/ListItem_Setting.h"
#include "ui/Helpers.h"

namespace older {
// A potion that the player drinks by himself, and how many he has.
void showPotion(Widget& picture, Widget& count, int item);
}  // namespace older

// What the character does by himself.
class AutoSettingContainer : public View {
 public:
  static constexpr int pages = 3;  // potions and buffs; what he picks up; all else
  WIDGETS(Image_Portion_HP, Text_PortionCnt_Hp, Image_Portion_MP, Text_PortionCnt_Mp)
  Widgets Text_InnerTab{this, "Text_InnerTab", pages}, Image_TabActive{this, "Image_TabActive", pages},
      TabCon{this, "TabCon", pages};
  Children<class ListItem_Setting> ListItem_Setting{this, "ListItem_Setting", 18};
  Child<class ListItem_Setting_HitAlarm> ListItem_Setting_HitAlarm{this, "ListItem_Setting_HitAlarm"};
  CLICKS_EACH(pages, ClickInnerTab)

  void onBuilt() override;
  void Open() { ClickInnerTab(0); }
  void ClickInnerTab(int tab);
  void SetPortionCnt();

 private:
  Tabs tabs_{Text_InnerTab, Image_TabActive, {&TabCon[0], &TabCon[1], &TabCon[2]}};
};
