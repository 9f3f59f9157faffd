#pragma once
#include "features/books/ItemSujib.h"
#include "ui/framework/UICon.h"

// An entry of the item book.
class ListItem_ItemType : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon_New{this, "itemIcon_New"};
  WIDGETS(Text_Name, Go_Filter, Go_Completed, Go_Badge)
  Widgets Image_GradeBg{this, "Image_GradeBg", 7};
  CLICKS(ClickItem)

  void show(int entry);
  void ClickItem();
  Vec2 ownSize() const override { return {180, 208}; }
};

// What registering it gives, and the item itself.
class ListItem_ItemTypeInfo : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_ItemName, Text_Ability, Text_Job, Text_Rank, Text_Expain, Text_Stat, Text_Weight, Text_Price,
          Button_DogamRegist)
  CLICKS(Click_DogamRegist, Click_Exchange)

  void show(int entry);
  void refresh() { show(entry_); }
  int entry() const { return entry_; }
  void Click_DogamRegist();
  void Click_Exchange();

 private:
  int entry_ = 0;
};

// Each entry takes one item and makes the character stronger for good; so do the collections behind the other tabs.
class UICon_ItemBook : public UICon {
 public:
  static constexpr size_t kinds = 16;  // of items
  WIDGETS(DogamInnerCon, DogamSubCon, SujibInnerCon, Go_AllStatInfoCon, _Text_Stat, _Obj_StatListNone, Text_Power,
          Button_AllRegist, Image_Active_Weapon, Image_Active_Armor, Image_Active_Accessories, Badge_Weapon,
          Badge_Armor, Badge_Accessories, Obj_NoneList)
  Widgets Text_InnerTab{this, "Text_InnerTab", 7}, Obj_MainTabSelected{this, "Obj_MainTabSelected", 7},
      InnerTab_Badge{this, "InnerTab_Badge", 7};
  Widgets list_SearchTab{this, "list_SearchTab", 3}, Image_Dropdown{this, "Image_Dropdown", 3},
      Image_SubTabSelected{this, "Image_SubTabSelected", 3};
  Widgets Text_ItemType{this, "Text_ItemType", kinds}, InnerTab_Selected{this, "InnerTab_Selected", kinds},
      Text_ItemType_Progress{this, "Text_ItemType_Progress", kinds}, dic_Badge{this, "dic_Badge", kinds};
  Rows<ListItem_ItemType> InfinitScroll{this, "InfinitScroll", {.perLine = 5, .row = {180, 208}}};
  Child<ListItem_ItemTypeInfo> Go_InfoCon{this, "Go_InfoCon"};
  Child<class ItemSujib> ItemSujib{this, "ItemSujib"};
  CLICKS(ClickAllRegist)
  CLICKS_EACH(7, ClickInnerCon)
  CLICKS_EACH(3, ClickSearchTab)
  CLICKS_EACH(16, ClickMainTab)

  void onBuilt() override;
  void fill() override;
  void onDisabled() override;
  void OnBadges() override;  // what can be registered has changed

  void ClickInnerCon(int iTab);    // 0: the item book, then each tab of collections
  void ClickSearchTab(int group);  // unfolds its kinds, or folds them
  void ClickMainTab(int kind);
  void ClickAllRegist();
  void pick(int entry);  // 0: none
  void registered(const std::vector<int>& entries);

 private:
  void ItemFind(bool fromTop);
  void drawTotals();
  std::vector<int> SujibTabList, list_ItemType;
  int innerTab_ = 0, iMainTab = 0, iSaveTab = -1;
};
