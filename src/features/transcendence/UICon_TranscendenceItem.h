#pragma once
#include "features/inventory/UICon_CS.h"
#include "features/transcendence/TranscendenceItemCon.h"
#include "ui/Helpers.h"

class ListItem_TranscendenceItem : public ListItem {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, _Image_Filter)
  CLICKS(ClickItem, ClickInfo)
  void SetData(const transcendence::Recipe& recipe);
  void ClickItem();
  void ClickInfo() { ItemIcon->ClickItemIcon(); }
  Vec2 ownSize() const override { return {552, 112}; }
};

// What can be made of equipment by transcendence, by what it becomes; what the player can make now comes first.
class UICon_TranscendenceItem : public UICon {
 public:
  Widgets Text_MainTab{this, "Text_MainTab", 3}, _MainTabLine{this, "_MainTabLine", 3};
  Children<ListItem_CommonSubTab> _SubTabObject{this, "_SubTabObject", int(kindsOfSubTabs.size())};
  WIDGETS(_JobDropBox, Obj_NoneList)
  Rows<ListItem_TranscendenceItem> infinitScroll{this, "infinitScroll"};
  Child<TranscendenceItemCon> _TranscendenceItemCon{this, "_TranscendenceItemCon"};
  CLICKS(ClickMainTab, ClickSubTab, UpdateSubTab)

  void ClickMainTab(int tab);
  void ClickSubTab(int position);
  void UpdateSubTab() { ClickSubTab(_SubTab); }  // another job was chosen
  void UpdateList();                             // the player stays where he is
  void choose(int recipe);
  void conclude(bool made);  // a work is over
  void onBuilt() override;
  void fill() override;
  void OnItemsChanged() override;

 private:
  void gather();
  int _SubTab = -1;
  Tabs tabs_{Text_MainTab, _MainTabLine};
  std::vector<const transcendence::Recipe*> _TranscendenceItemList;
};
