#pragma once
#include "features/books/older/BookDetailCon.h"
#include "features/inventory/older/ItemIcon.h"
#include "ui/Helpers.h"

struct _TextData_SuJibInfo;

// A place of a collection.
class SuJibItemCon : public View {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_InActive, Image_Badge_SuJib, Image_Selected)
  CLICKS(ClickItem)
  int iSuJibID = 0;
  void show(int place, bool chosen);
  void ClickItem();
  Vec2 ownSize() const override { return {104, 104}; }
};

class ListItem_SuJib : public ListItem {
 public:
  WIDGETS(Image_Complete, Text_Name, Text_Eff)
  Children<::SuJibItemCon> SuJibItemCon{this, "SuJibItemCon", 8};
  void show(int collection, int chosenPlace);
  Vec2 ownSize() const override { return {1000, 190}; }
};

// The collections beside the older item book. Each of its tabs unfolds what it is divided into.
class SuJibContainer : public UICon {
 public:
  static constexpr int tabs = 7, innerTabs = 16;
  WIDGETS(SuJibEffectCon, Text_SuJibEff, Obj_NoneEffect, Image_AchiveBar, Text_Achive, InnerTabContainer, Obj_NoneList)
  Child<BookDetailCon> SuJibDetailCon{this, "SuJibDetailCon"};
  Widgets Text_Tab{this, "Text_Tab", tabs}, Image_TabActive{this, "Image_TabActive", tabs};
  Widgets InnerSuJibTab{this, "InnerSuJibTab", innerTabs};
  Rows<::ListItem_SuJib> ListItem_SuJib{this, "ListItem_SuJib"};
  CLICKS_EACH(tabs, ClickTab)
  CLICKS_EACH(innerTabs, ClickInnerTab)

  void onBuilt() override;
  void onFrame() override;
  void SuJibOpen();
  void ClickTab(int tab);
  void ClickInnerTab(int tab);
  void CloseInnerTab();
  void SuJibItemClick(int place);  // 0: none
  void SuJibRegistResult();
  void SetSuJibList(bool bListInit);

 private:
  bool lists(const _TextData_SuJibInfo& collection) const;
  void SetSuJibEff();
  void SetSuJibDetail();
  std::vector<int> listed_;
  int iCurTab = 0, iCurInnerTab = 0;
  int iClickSID = 0;
  bool justUnfolded_ = false;  // the end of the next touch folds the inner tabs, not that of the same tap
};
