#pragma once
#include "features/books/UICon_ItemBook.h"
#include "ui/Helpers.h"

// The collections in a window of their own.
class UICon_Book_Item : public UICon {
 public:
  static constexpr int tabs = 3;  // of equipment, of other things, of events
  Widgets Text_MainTab{this, "Text_MainTab", tabs}, Badge_ListType{this, "Badge_ListType", tabs};
  Widgets Image_Selected{this, "Image_Selected", tabs};
  Child<class ItemSujib> ItemSujib{this, "ItemSujib"};
  CLICKS_EACH(tabs, ClickMainTab)

  void fill() override;
  void OnBadges() override;  // what can be registered has changed
  void ClickMainTab(int tab);
  void ClickListType(int type) { ItemSujib->ClickListType(type); }
  void ClickAllability() { ItemSujib->ClickAllability(); }
  void Reflesh() { ItemSujib->Reflesh(); }

 private:
  Tabs tabs_{Text_MainTab, Image_Selected};
};

// All collections in one list, beside the older item book.
class SuJibContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int tabs = 7, innerTabs = 16;
  WIDGETS(Text_Achive, Image_AchiveBar)
  Widgets Sujib_Tab{this, "Text_Tab", tabs}, InnerSuJibTab{this, "Button_InnerTab", innerTabs};
  Rows<ListItem_Book_Item> ListItem_SuJib{this, "ListItem_SuJib"};
  CLICKS_EACH(tabs, ClickTab)
  CLICKS_EACH(innerTabs, ClickInnerTab)

  void onBuilt() override;
  void fill() override;
  void OnBadges() override { SetSuJibList(false); }
  void ClickTab(int tab);  // unfolds what it has
  void ClickInnerTab(int tab);
  void SuJibRegistResult();

 private:
  void SetSuJibList(bool bListInit);
  size_t complete_ = 0;
  Tabs tabs_{Sujib_Tab};
};

class DogamButtons : public View {
 public:
  WIDGETS(Text_Achive)  // of the book
  CLICKS(ClickSuJibTab, ClickAcquireInfo, ClickSetInfo)
  void ClickSuJibTab();
  void ClickAcquireInfo();
  void ClickSetInfo();
  Vec2 ownSize() const override { return {720, 84}; }
};

// The older item book: the same entries, and the collections behind a tab.
class DogamUIContainer : public UICon_ItemBook {
 public:
  static constexpr bool coversAll = true;
  static constexpr auto today = enum_UICon::UICon_New_ItemBook;
  Child<DogamButtons> Buttons{this, "DogamButtons"};
  void onBuilt() override;
  void OnBadges() override;
  void ClickDogamTab() { ClickInnerCon(0); }
  void ClickSuJibTab();
  void ClickAcquireInfo();  // where the chosen entry's item comes from
  void ClickSetInfo();      // what its set gives, in place of the explanation; again: back
  static std::string ItemExplain(int item, int up);
  std::string layoutName() const override { return "UICon_ItemBook"; }

 private:
  const _TextData_ItemInfo_New* chosen() const;  // none: null
  int withSet_ = 0;                              // the entry that shows its set
};
