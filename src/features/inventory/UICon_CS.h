#pragma once
#include "data/items/ItemEnums.h"
#include "features/inventory/Recovery.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/widgets/ListItem_CommonSubTab.h"

// A lost item.
class ListItem_CSItem : public View {
 public:
  Child<ItemIcon_New> _Obj_CSItem{this, "_Obj_CSItem"};
  WIDGETS(_ItemNameText)
  CLICKS(ClickItem)
  void SetItemData(const ItemLiveData_New* item, bool chosen = false);  // none: the row hides
  void ClickItem();
  Vec2 ownSize() const override { return {620, 104}; }
};

// The kinds of equipment on the sub tabs: all, five weapons, seven of armour, four accessories.
inline constexpr std::array<ItemDetailType, 17> kindsOfSubTabs = {
    ItemDetailType::ALL,    ItemDetailType::SWORD,    ItemDetailType::BOW,      ItemDetailType::FAN,
    ItemDetailType::MONK,   ItemDetailType::Needle,   ItemDetailType::CAP,      ItemDetailType::TOP,
    ItemDetailType::BOTTOM, ItemDetailType::SHOES,    ItemDetailType::SHIELD,   ItemDetailType::PAULDRONS,
    ItemDetailType::GLOVES, ItemDetailType::NECKLACE, ItemDetailType::BRACELET, ItemDetailType::RING,
    ItemDetailType::BELT};

// All about the chosen one.
class CSItemInfo : public View {
 public:
  WIDGETS(_EmptyObject, _InfoObject, Text_ItemName, Text_ItemType, Text_Explain, Text_Explain_Value, Text_Job,
          Text_Job_Value, Text_Effect, Text_Effect_Value, Text_UniqueEffect, Text_UniqueEffect_Value,
          Text_Effect_CashItem, Text_Effect_CashItemValue)
  void SetCSItem(const ItemLiveData_New* item);
};

// The lost items of a kind, as many pages as the server has.
class ItemCSCon : public View {
 public:
  Children<ListItem_CommonSubTab> _SubTabObject{this, "_SubTabObject", int(kindsOfSubTabs.size())};
  Children<ListItem_CSItem> _List_CSItem{this, "_List_CSItem", 10};
  Child<CSItemInfo> _CSItemInfo{this, "_CSItemInfo"};
  WIDGETS(_ListScroll, _ListEmptyObject, _PrevButton, _NextButton, Button_Restore)
  CLICKS(ClickSubTab, ClickNext, ClickPrev, Confirm_Restore)

  void Open(int kind);
  void SetListData(const SP_CONTROL_CS_COUPON_PAGE& page);
  void choose(const ItemLiveData_New& item);
  void ClickSubTab(int tab);
  void ClickNext();
  void ClickPrev();
  void Confirm_Restore();
  static constexpr bool fillsItsPlace = true;

 private:
  void askForMore();
  void turnTo(size_t page);
  void draw();
  int kind_ = 0, tab_ = 0;
  size_t page_ = 0;                    // on the screen; the server's are longer
  int received_ = 0;                   // of the server's pages
  bool more_ = false, turns_ = false;  // are there more? Is the next page wanted once they have come?
  std::vector<ItemLiveData_New> items_;
  uint64_t chosen_ = 0;
};

// Brings back an item that was lost, for a coupon.
class UICon_CS : public UICon {
 public:
  WIDGETS(_Text_Title)
  Child<ItemCSCon> _ItemCSCon{this, "_ItemCSCon"};
  using UICon::Open;
  void Open(int kind);  // 0 weapons, 1 armour, 2 accessories, 3 precious accessories
};
