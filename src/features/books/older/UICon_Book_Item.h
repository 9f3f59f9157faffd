#pragma once
#include "features/books/ItemSujib.h"
#include "ui/Helpers.h"

enum class ItemBookListTab { Equip = 0, Etc = 1, Event = 2 };

// The collections of a tab, of all grades in one list.
class UICon_Book_Item : public UICon {
 public:
  static constexpr int tabs = 3, types = 3;
  WIDGETS(Obj_NoneList)
  Widgets Text_MainTab{this, "Text_MainTab", tabs}, Image_Selected{this, "Image_Selected", tabs},
      Badge_ListType{this, "Badge_ListType", tabs};
  Widgets Text_ListType{this, "Text_ListType", types}, Check_ListType{this, "Check_ListType", types};
  Rows<ListItem_Book_Item> InfinitScroll{this, "InfinitScroll"};
  CLICKS(ClickAllability)
  CLICKS_EACH(tabs, ClickMainTab)
  CLICKS_EACH(types, ClickListType)

  void onBuilt() override;
  void Open() override;  // unless the server has hidden it
  void fill() override;
  void OnBadges() override { Reflesh(); }  // what can be registered has changed
  void ClickMainTab(int tab);
  void ClickListType(int type);
  void ClickAllability();
  void Reflesh() { SetList(true); }

 private:
  void SetList(bool bReflesh);
  Tabs tabs_{Text_MainTab, Image_Selected}, types_{Text_ListType, Check_ListType};
  std::vector<int> list_BookID;
};
