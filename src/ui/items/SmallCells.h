#pragma once
#include "ui/framework/ListItem.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_NPCShopInfo_New;

// Small cells around an item or a skill. Each draws what it is given; taps go to the screen around it.

// What a shop sells: with its price, tax included, and how many of it may still be bought.
class ListItem_Store : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon_New{this, "itemIcon_New"};
  WIDGETS(Text_ItemName, Image_Coin, Text_Price, Text_BuyLimit, Image_IsOnAuto)
  CLICKS(ClickListItem, ClickShotListItem)
  std::function<void(ListItem_Store& row)> boughtAtOnce;  // by the row's own button
  int iLimitCnt = 0;
  void SetListItem_Shop(const _TextData_NPCShopInfo_New& TextData, bool IsOnAuto);
  void ClickListItem() override;
  void ClickShotListItem() {
    if (boughtAtOnce) boughtAtOnce(*this);
  }
  Vec2 ownSize() const override { return {598, 132}; }
};

// A place in the list of what is to be bought, sold or moved.
class NpcShopDealListItem : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Cnt)
  CLICKS(ClickItem)
  int ListArrNum = 0;
  std::function<void(int number)> tapped;
  void ClickItem() {
    if (tapped && ItemIcon->index != 0) tapped(ListArrNum);
  }
  Vec2 ownSize() const override { return {124, 124}; }
};

class ListItem_CloneInvenItem : public ListItem {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  void SetListItem(const ItemLiveData_New* Info) { _ItemIcon->SetItemIcon(Info); }  // none: empty
  Vec2 ownSize() const override { return {124, 124}; }
};

class SkillIcon : public View {
 public:
  WIDGETS(Image_SKillImage)
  int _Skillindex = 0;
  void SetSkillIcon(int Skillindex, int SkillLevel);  // unknown: nothing shows
  Vec2 ownSize() const override { return {104, 104}; }
};

// Where a material comes from.
class ListItem_Acquire : public ListItem {
 public:
  WIDGETS(Text_Target, Text_Where)
  Vec2 ownSize() const override { return {600, 92}; }
};
