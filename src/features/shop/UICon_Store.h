#pragma once
#include "core/Shops.h"
#include "features/shop/ListItem_AutoShop.h"
#include "ui/framework/UICon.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/SmallCells.h"
#include "ui/lists/Rows.h"

// A trader's store: his products, the player's bag, and between them what is to change hands at once. It buys or sells:
// whoever lists the other kind starts a new list, and so does a product that is paid in another currency.
//   UIManager::UIOpen_Store(unique, npc);   // the person in the field, and his row
class UICon_Store : public UICon {
 public:
  WIDGETS(PortraitCon, _Text_Tax, _Btn_Reset, Text_DealTitle, ScrollRect_Deal, Text_Weight, Weight_Fill, Text_Coin,
          _Image_Coin, Text_DealConfirm, _Image_AllSellLock, _Text_InvenCnt, _Text_InvenWeight, _Image_InvenWeight,
          _Button_AllSellBundle, _Button_AllSellBuy, _Button_AllSellCancel, Store_ItemList, Store_AutoBuySet,
          _Button_AutoBuy, _Button_AutoSetting, Button_Deal)
  Widgets Text_InvenTab{this, "Text_InvenTab", 4}, Image_InvenTab{this, "Image_InvenTab", 4};
  Rows<ListItem_Store> _infinitScroll_Shop{this, "_infinitScroll_Shop"};
  Rows<ListItem_AutoShop> _infinitScroll_AutoShop{this, "_infinitScroll_AutoShop"};
  Rows<ListItem_Item_S> _InvenScroll{this, "_InvenScroll", {.perLine = 5, .type = 2, .row = {124, 124}}};
  Children<class NpcShopDealListItem> NpcShopDealListItem{this, "NpcShopDealListItem", 20};
  CLICKS(ClickInvenMainTab, ClickSlotAdd, ClickAllSellMode, DealContainerInit, BuyOrSell, ClickGuide,
         ClickAutoBuySetting, ClickAutoBuyList, SetAutoShopList, AutoBuyReset, showTargets)

  void OpenBy(uint64_t unique, int npc, bool) override;
  void fill() override;
  void Close() override;
  void ClickInvenMainTab(int tab);  // from -1: all
  void ClickListItem(SceneObject& row) override;
  void ClickSlotAdd();
  void ClickGuide() { OpenGuide("guides", 10); }
  void OnItemsChanged() override;
  void OnWeightChanged() override { refresh(); }
  void OnTaxChanged() override;
  void onBuilt() override;

  void emptyBasket();  // and tells him
  void ChangeShopState(bool buys);
  void listToBuy(int product, int count);
  void sell(uint64_t unique);  // of a stack the player says how much
  void listToSell(uint64_t unique, int count);
  void setToSell(uint64_t unique, int count);  // so many in all
  void ClickDealItem(int number);
  void DealContainerInit();
  void ClickAllSellMode(bool on);         // whole stacks, by a tap on each
  void BuyOrSell();                       // what is listed, after a question
  void ClickBuy(int product, int count);  // at once

  // How many of each product the player wants to have: a page of its own, and a button that lists what he lacks.
  void SetAutoShopIndex(std::span<const int32_t> products, std::span<const int32_t> counts);  // as the server kept it
  void ClickAutoBuySetting();
  void AutoShopValueChange(int Shopindex, int Value);  // as the page shows it, not kept yet
  void AutoBuyReset();
  void SetAutoShopList();
  void ChangeAutoShopList();  // it is kept now
  void ClickAutoBuyList();

  bool takes(int item) const;
  int chosenProduct() const { return _iShopIndex; }
  shop::Listed listedWith(int product) const;

 private:
  struct DealItem {
    uint64_t unique = 0;  // to be sold
    int product = 0;      // or bought
    int count = 0;
  };
  DealItem* listed(uint64_t unique, int product);
  const _TextData_ItemInfo_New* kindOf(const DealItem& one) const;
  shop::Listed total() const;
  bool paidAlike(int product) const;  // as what is to be bought already
  int addedWeight() const { return bBuy ? total().weight : -total().weight; }
  bool hasSlotFor(const _TextData_ItemInfo_New& item) const;
  bool canSell(uint64_t unique) const;
  void tapProduct(ListItem_Store& tapped);
  void tapItem(uint64_t unique);
  void draw(ListItem_Item_S& cell, int place);
  void showDeal();
  void refresh();
  void scrollTo(const DealItem& one);
  void send();
  void askForTargets();
  void showTargets();

  int OpenNpcIndex = 0;
  FieldId OpenNpcFieldUnique;
  std::vector<int> Lst_ShopIndex;
  int _iShopType = 0, _iShopIndex = 0;  // of what kind his products are, and the one that was tapped
  bool bBuy = false, whole_ = false;
  std::vector<DealItem> deal_;
  std::vector<uint64_t> carried_;
  OrderedMap<int, int> _Dic_AutoShopIndex, _Dic_ReadyChangeAutoShopIndex;  // by product: kept, and as the page shows it
  uint64_t selected_ = 0;
  int bagTab_ = 0;
};
