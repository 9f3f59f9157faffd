#pragma once
#include "features/itemdetail/ItemDetailCon_Button.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

// All that is known of an item.
class ItemDetailCon_ItemInfoCon : public View {
 public:
  WIDGETS(Scroll, Text_RemainTime, Text_RemainTime_Value, Text_Effect, Text_Effect_Name, Text_Effect_Value,
          Text_UniqueEffect, Text_UniqueEffect_Value, Text_Effect_CashItem, Text_Effect_CashItemValue, Text_Explain,
          Text_Explain_Value, Text_Etc, Text_DetailType, Text_DetailType_Value, Text_Job, Text_Job_Value,
          Text_NeedLevel_Using, Text_NeedLevel_Using_Value, Text_NeedLevel_Regist, Text_NeedLevel_Regist_Value,
          Text_CoolTime, Text_CoolTime_Value, Text_Durability, Text_Durability_Value, Text_QTX, Text_QTX_Value,
          Text_Weight, Text_Weight_Value, Text_Price, Text_Price_Value, Text_GainType, Text_GainType_Value)
  Child<::ItemDetailCon_Button> ItemDetailCon_Button{this, "ItemDetailCon_Button"};
  void SetText(const ItemIcon_New& itemIcon);
  static constexpr bool fillsItsPlace = true;

 private:
  void tellEffects(const _TextData_ItemInfo_New& row, const ItemLiveData_New* item, int reinforcement);
  void tellWhoCanUse(const _TextData_ItemInfo_New& row);
  void tellWorth(const _TextData_ItemInfo_New& row, int count, bool owned);  // count: a known piece's level
};

// One step of a set's effects.
class SetInfo : public View {
 public:
  WIDGETS(Text_SetArr, Text_SetEffect)
  Vec2 ownSize() const override { return {540, 44}; }
};

// The set that a piece of equipment belongs to: its pieces, and what they give together.
class ItemDetailCon_SetInfo : public View {
 public:
  WIDGETS(NoneSet, SetContent, Text_SetName)
  Widgets Text_SetItemList_Name{this, "Text_SetItemList_Name", 8},
      Text_SetItemList_EquipPos{this, "Text_SetItemList_EquipPos", 8};
  Children<SetInfo> SetInfos{this, "SetInfos", 8};
  Child<::ItemDetailCon_Button> ItemDetailCon_Button{this, "ItemDetailCon_Button"};
  void Set(const _TextData_ItemInfo_New& item);
  static constexpr bool fillsItsPlace = true;
};

// One item with all about it, and what the player can do with it. Who opened it decides the buttons.
class ItemDetailCon_Base : public View {
 public:
  using Type = enum_UICon_Item_DetailOpenType;
  enum class enum_InfoConType { ItemInfo = 0, ExchangeInfo, SetInfo };

  Child<ItemIcon_New> itemIcon{this, "itemIcon"};
  Child<ItemDetailCon_ItemInfoCon> itemDetailCon_ItemInfoCon{this, "itemDetailCon_ItemInfoCon"};
  Child<ItemDetailCon_SetInfo> itemDetailCon_SetInfo{this, "itemDetailCon_SetInfo"};
  WIDGETS(Image_TopCon, _Topcon_Text, Text_ItemName, Text_ExchangeName, Text_ItemType, LockCon, Image_Lock,
          _ExchangeInfoCon, Obj_Possiblity, Text_Possiblity, Button_Magnify)
  WIDGETS(Button_Trade, Button_Storage, Button_Make, Button_Sell)
  CLICKS(Close, ClickCheckUtillIcon, ClickMagnifyIcon, ClickLockItem)

  void DetailOpen(const ItemLiveData_New& item, Type type);
  void DetailOpen(int iIndex, bool bBoundType, int iUp, Type type);  // of one that nobody has
  void OpenInfo(enum_InfoConType what);
  void UpdateItem();  // as it is now; it closes when the player no longer has it
  virtual void Close();
  void ClickCheckUtillIcon(int type);  // says whether it can be traded, stored, made, sold
  void ClickMagnifyIcon();             // the odds of a box
  void ClickLockItem() { itemIcon->ClickLockItem(); }
  ::ItemDetailCon_Button& buttons() const;

  Type openedBy() const { return openedBy_; }
  uint64_t unique() const { return itemIcon->unique(); }
  const _TextData_ItemInfo_New& row() const { return *itemIcon->itemInfo; }
  const ItemLiveData_New* held() const;  // in the bag; none: it isn't the player's, or lies elsewhere
  void onBuilt() override;
  Vec2 ownSize() const override { return {600, 1040}; }

 private:
  void show(Type type);
  void draw();
  Type openedBy_ = Type::BaseInfo;
  bool owned_ = false;  // the player had it when it opened
  int badge_ = -1;      // whose explanation shows
};
