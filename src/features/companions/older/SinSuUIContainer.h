#pragma once
#include "features/companions/UICon_Companions.h"
#include "features/companions/UICon_Confirm_Sinsung.h"

class SinSuButtons : public View {
 public:
  Widget Text_Achive{this, "Text_OwnSuJib"};  // of the book
  CLICKS(ClickOwnSuJib, ClickQuickRegist, ClickSinSungBuyeo, ClickSummon, ClickProspectResult)
  void ClickOwnSuJib();
  void ClickQuickRegist();
  void ClickSinSungBuyeo();
  void ClickSummon();
  void ClickProspectResult();                          // what can come of the beasts that are to be combined
  Vec2 ownSize() const override { return {722, 84}; }  // between the title and the purses
  void onEnabled() override;
  void onDisabled() override;

 private:
  void showAchieved();
  int listening_ = 0;
};

// The older screen of the beasts. It calls them with a charm, puts them on quick slots, and combines one grade at a
// time.
class SinSuUIContainer : public UICon_Suho {
 public:
  static constexpr bool coversAll = true;
  static constexpr int SinSuSummonBujeog = 4019;  // the charm
  Child<SinSuButtons> Buttons{this, "SinSuButtons"};
  using UICon_Suho::Open;
  void Open(int sid);  // with this beast; 0: the first one
  void onBuilt() override;
  int charm() const override { return SinSuSummonBujeog; }
  void ClickOwnSuJib();  // the book's entries that ask for it
  void ClickQuickRegist();
  void ClickSinSungBuyeo() { SinSungBuyeoOpen(0); }
  void SinSungBuyeoOpen(uint64_t itemUnique);
  void ClickSummon();
  static bool hasCharm();  // the player hears when he has none
  std::string layoutName() const override { return "UICon_Suho"; }
};

class OwnSinSuSuJibCon : public UICon {
 public:
  WIDGETS(Text_Title)
  Child<CompanionBook> Book{this, "CompanionBook"};
  using UICon::Open;
  void Open(int id);
};

// --- quick slots

class ListItem_SinSuQuick : public ListItem_Suho {
 public:
  int Arr = 0;
  void ClickListItem() override;
};

// Nine beasts that are at hand. Without all nine slots from the server they don't show.
class SinSuQuickSlots : public UICon {
 public:
  static constexpr size_t slots = 9;
  Children<::ListItem_SinSuQuick> ListItem_SinSuQuick{this, "ListItem_SinSuQuick", int(slots), {170, 240}};
  virtual void tapped(int arr, int beast) = 0;
  void fill() override;
  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  int listening_ = 0;
};
class SinSuQuickUIContainer : public SinSuQuickSlots {
 public:
  CLICKS(ClickManage, ClickSummonOff)
  void tapped(int arr, int beast) override;
  void ClickManage();
  void ClickSummonOff();
};
class QuickRegistCon : public SinSuQuickSlots {  // a tap puts the beast there
 public:
  CLICKS(ClickInit)
  using UICon::Open;
  void Open(int beast);
  void tapped(int arr, int beast) override { QuickRegist(arr); }
  void QuickRegist(int arr);
  void ClickInit();  // empties all

 private:
  int iClickedSinSuID = 0;
};

// --- traits

class ListItem_BuyeoItem : public ListItem {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  void ClickListItem() override;
  Vec2 ownSize() const override { return {124, 124}; }
};

// The traits of a beast, beside all items that can change them.
class SinSungContainer : public UICon_Confirm_Sinsung {
 public:
  Rows<::ListItem_BuyeoItem> ListItem_BuyeoItem{
      this, "ListItem_BuyeoItem", {.perLine = 4, .size = {540, 260}, .row = {124, 124}}};
  WIDGETS(Text_Max, Text_BuyeoItemName, Image_NotRegist_Item)
  CLICKS(ClickClose)

  using UICon_Confirm_Sinsung::Open;
  void Open(int sinsuID, uint64_t itemUnique);
  void ClickBuyeoItem(uint64_t unique);
  void ClickClose();  // asks first while a roll waits
  void OnItemsChanged() override;
  void onBuilt() override;
  static std::string mostOf(const std::string& explanation);  // what its first brackets hold

 private:
  void showItems();
  std::vector<uint64_t> items_;
};
