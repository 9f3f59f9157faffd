#pragma once
#include "features/companions/Control_SuhoGrow_Restart.h"
#include "ui/Helpers.h"

class ListItem_HeldBeast : public ListItem_Suho {
 public:
  void ClickListItem() override;
};

// The player's own beasts by grade, beside a panel that does something with the one he touches.
class HeldBeasts : public View {
 public:
  static constexpr int tabs = 7;  // all, then grades 6 to 1
  Widgets Text_SubTab{this, "Text_SubTab", tabs}, SubTabSelected{this, "SubTabSelected", tabs};
  Rows<ListItem_HeldBeast> List_Suho{this, "List_Suho", {.perLine = 3, .row = {170, 240}}};
  WIDGETS(Obj_NoneList)
  CLICKS_EACH(tabs, ClickSubTab)

  std::function<void(int beast)> clicked;
  int ClickedListItemKey = 0;  // 0: none
  void Open();
  void ClickSubTab(int tab);
  void ReClickTab();  // what he has now, and his last touch once more
  void OnClickClose();
  void click(int beast);
  void onBuilt() override;

 private:
  void list();
  Tabs tabs_{Text_SubTab, SubTabSelected};
  std::vector<int> listed_;
};
