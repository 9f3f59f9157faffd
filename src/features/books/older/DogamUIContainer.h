#pragma once
#include "features/books/older/BookEntries.h"
#include "features/books/older/SuJibContainer.h"

// An entry of the older item book.
class ListItem_Dogam : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_InActive, Image_Badge_Dogam)
  void show(int entry, int item);
  void ClickListItem() override;
  static constexpr Vec2 size{132, 132};
  Vec2 ownSize() const override { return size; }
};

// What so many registered entries bring.
class ListItem_Dogam_Reward : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_InActive, Text_RewardCnt, Text_AchiveCnt)
  void show(int item, int count, int needed);
  static constexpr Vec2 size{124, 164};
  Vec2 ownSize() const override { return size; }
};

// The older item book, with the collections behind its second tab.
class DogamUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int kinds = older::bookKinds;
  WIDGETS(EquipContainer, Checkmark_Equip, Checkmark_SuJib, Button_AllRegist)
  WIDGETS(DogamEffectCon, Text_DogamEff, Obj_NoneEffect, DogamAchiveCon, Text_Achive, Image_AchiveBar, Button_Achive)
  Widgets Image_TabActive{this, "Image_TabActive", kinds}, Image_Badge_DogamTab{this, "Image_Badge_DogamTab", kinds};
  Rows<::ListItem_Dogam> ListItem_Dogam{this, "ListItem_Dogam", {.perLine = 6, .row = ::ListItem_Dogam::size}};
  Rows<ListItem_Dogam_Reward, InfinitScroll_Horizontal> ScrollRect_AchiveReward{
      this, "ScrollRect_AchiveReward", {.row = ListItem_Dogam_Reward::size}};
  Child<BookDetailCon> DogamDetailCon{this, "DogamDetailCon"};
  Child<::SuJibContainer> SuJibContainer{this, "SuJibContainer"};
  CLICKS(ClickDogamTab, ClickSuJibTab, ClickNpcBook, ClickAchive, ClickAllRegist)
  CLICKS_EACH(kinds, ClickTab)

  void onBuilt() override;
  void fill() override { ClickDogamTab(); }
  void OnBadges() override;  // what can be registered has changed
  void ClickDogamTab();
  void ClickSuJibTab();
  void ClickNpcBook();  // the book of monsters
  void ClickTab(int kind);
  void ClickAchive();    // unfolds what the registered entries bring
  void pick(int entry);  // 0: none
  void ClickAllRegist();
  void UpdateDogamInfo();  // all anew; the player stays where he is

 private:
  void SetDogamList(bool bInit);
  void showAchive(bool on);
  void fillDetail();
  void regist(int index);  // the copy that he misses least
  OrderedMap<int, _TextData_DogamInfo> entries_;
  std::vector<int> listed_, rewards_;
  int iCurTab = 0, iClickDID = 0;
};
