#pragma once
#include "features/books/CollectionRows.h"

enum class ItemBookListType { All = 0, Achieved = 1, NotAchieved = 2 };

// The collections of one tab, by grade; beside them what all complete ones give, or what one of them will.
class ItemSujib : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr int grades = 7;  // the last is the events'
  WIDGETS(_Text_EndTime, _Text_Stat, _Obj_StatListNone, _AllStatInfoCon, _SujibRewardItemCon, _Text_CurSujibName,
          Obj_NoneList)
  Widgets MainTab{this, "MainTab", grades}, Selected_ListType{this, "Selected_ListType", grades},
      Text_ItemType{this, "Text_ItemType", grades}, Badge_ListType{this, "Badge_ListType", grades},
      _Text_Progress{this, "_Text_Progress", grades + 1};  // the last: all collections
  Widgets Check_ListType{this, "Check_ListType", 3}, Text_ListType{this, "Text_ListType", 3};
  Widgets RewardSlot{this, "RewardSlot", 4}, _SujibItemNames{this, "_SujibItemNames", 4};
  Children<ItemIcon_New> _SujibRewardItems{this, "_SujibRewardItems", 4};
  Rows<ListItem_Book_Item> InfinitScroll{this, "InfinitScroll"};
  CLICKS(ClickAllability)
  CLICKS_EACH(7, ClickSubTab)
  CLICKS_EACH(3, ClickListType)

  void onBuilt() override;
  void ClickMainTab(int tab);  // of the table of collections
  void ClickSubTab(int grade);
  int subTab() const { return grade_ - 1; }
  void ClickListType(int type);
  void ClickAllability();
  void ClickSujibRewardInfo(int collection);
  void Reflesh();                               // stays where it is
  void filled(const std::vector<int>& places);  // just now

 private:
  void SetList(bool fromTop);
  double GetSujibCompletePercent(int grade) const;  // 0: of all collections
  int _CurSujibTab = -1, grade_ = 1;
  ItemBookListType ItemBookListType_ = ItemBookListType::All;
  std::vector<int> list_BookID;
};
