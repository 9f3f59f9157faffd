#pragma once
#include "features/inventory/older/OlderCells.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/shop/older/NpcShopListItem.h"
#include "ui/Helpers.h"
#include "ui/items/SmallCells.h"

struct _TextData_NPCInfo_New;

// The older store: a trader's products, the player's bag, and a strip of what is to change hands. It buys or sells: a
// tap on the other side turns it round and empties the strip, a second tap on the same thing lists one more. Much is
// sold at once by ticks in the bag.
class NpcShopUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int tabs = 3, places = 20;
  enum InvenListType { All = 0, Equip = 1, Etc = 2 };
  enum class NpcShopSelectedType { None = 0, Inven = 1, Shop = 2, Deal = 3 };

  WIDGETS(Text_Title, PortraitCon, Text_Mode, Button_AutoBuy, MainContainer, Text_BuyOrSell, Text_TaxRate, Text_Weight,
          Weight_Fill, Image_Coin, Text_Coin, Image_AlphaEff, Image_ItemSelected, ScrollRect_Deal, Button_Type1_Buy,
          Button_Type1_Sell, Button_Type1_DealAdd_1, Button_Type1_DealAdd_Max, Obj_NoneList)
  Widgets Text_Tab{this, "Text_Tab", tabs}, Image_Tab{this, "Image_Tab", tabs},
      Text_InvenTab{this, "Text_InvenTab", tabs}, Image_InvenTab{this, "Image_InvenTab", tabs},
      Image_Arrow{this, "Image_Arrow", 2};
  Rows<NpcShopListItem> ScrollRect_Shop_List{this, "ScrollRect_Shop_List"};
  Rows<NpcShopListItem_Inven> ScrollRect_Shop_Inven{this, "ScrollRect_Shop_Inven", {.perLine = 4, .row = {124, 124}}};
  Rows<InvenListItem> ScrollRect{this, "ScrollRect", {.perLine = 5, .row = {124, 124}}};
  Children<class NpcShopDealListItem> NpcShopDealListItem{this, "NpcShopDealListItem", places};
  Child<class InnerDetailUIContainer> InnerDetailUIContainer{this, "InnerDetailUIContainer"};
  CLICKS(ClickShopMode, AutoBuy, AutoBuySetting, AutoBuyHelp, DealAdd, BuyOrSell, ClickBundleDeleteState,
         ClickBundleDeleteCencel, ClickBundleDelete)
  CLICKS(ClickInvenItemAll, ClickInvenItemEquip, ClickInvenItemEtc)
  CLICKS_EACH(tabs, SetShopList)

  using UICon::Open;
  void Open(int npcIndex, FieldId npcFUnique);
  void onBuilt() override;
  void fill() override;
  void CastleInfoResult();  // what the castles take is known now
  void Close() override;
  void OnItemsChanged() override { NpcShopReset(); }
  void OnWeightChanged() override { SetCoin(); }
  void NpcShopReset();

  // --- both sides
  void SetShopList(int tab);  // 0: all that he sells
  void ClickShopMode();       // as a list or as pictures
  void ClickShopItem(int product, const NpcShopListItem& row);
  void ShopDetailUIContainerOpen(int itemIdx) { InnerDetailUIContainer->DetailOpen(itemIdx); }
  void ClickInvenItemAll() { ClickInvenTab(All); }
  void ClickInvenItemEquip() { ClickInvenTab(Equip); }
  void ClickInvenItemEtc() { ClickInvenTab(Etc); }
  void ClickListItem(SceneObject& row) override;  // of the bag
  void AutoBuy();                                 // is announced only
  void AutoBuySetting() { AutoBuy(); }
  void AutoBuyHelp() { AutoBuy(); }

  // --- what is to change hands (Deal.cpp)
  static constexpr int asManyAsPossible = 1000;
  void DealAdd(int iAddType);  // so many more of what is selected
  void ClickDealItem(int ListArrNum);
  void AllLimitCheck();
  void BuyOrSell();
  bool BuyResult(int iResult) const;  // true, and the player is told, when the server refuses
  bool SellResult(int iResult) const;

  // --- much at once (BundleSale.cpp)
  static constexpr int grades = bundles::lastGroup + 1;
  WIDGETS(Button_Type1_BundleDeleteState, Button_Type1_BundleDelete, BundleDeleteBg)
  Widgets Image_Checkmark_Grade{this, "Image_Checkmark_Grade", grades},
      Text_BundleDelete_Grade{this, "Text_BundleDelete_Grade", grades};
  CLICKS_EACH(grades, ClickBundleDeleteGrade)
  void ClickBundleDeleteState() { SetBundleDeleteState(true); }
  void ClickBundleDeleteCencel() { SetBundleDeleteState(false); }
  void ClickBundleDeleteGrade(int group);  // 0 odds and ends, then equipment by its three lowest grades
  void ClickBundleDelete();

 private:
  struct DealItem {
    uint64_t Unique = 0;  // to be sold
    int Index = 0;        // or the product to be bought
    int Cnt = 0;
  };
  using Product = _TextData_NPCShopInfo_New;

  const _TextData_NPCInfo_New* trader() const;
  void nameTabs();
  void learnTaxes();
  bool takesCoins() const;
  void ChangeShopState(bool bBuy, bool bEff);
  void guide();  // newcomers
  void ClickInvenTab(InvenListType tab);
  void refresh();
  void draw(InvenListItem& cell, int place);
  void select(NpcShopSelectedType type, uint64_t unique = 0, int index = 0);
  bool isSelected(NpcShopSelectedType type, uint64_t unique, int index) const;

  void notice(const std::string& text) const;
  int64_t unitPrice(const Product& product) const;
  const Product* paidLike() const;  // what tells the strip's currency
  int listed(uint64_t unique, int product) const;
  void DeadItemAdd(int count, int product, uint64_t unique);
  void listToBuy(int product, int count);
  void listToSell(uint64_t unique, int count);
  void append(const DealItem& entry);
  void DealSelected(size_t place, bool bScroll);
  void DealContainerInit();
  void SetDealList();
  void SetLimit(const Product& product, NpcShopListItem& row) const;
  int64_t Coin() const;      // what the strip comes to
  int AdjustWeight() const;  // of the bag, by the strip
  void SetCoin();
  void SetWeight();
  bool hasSlotFor(int item) const;
  void buy();
  void sell();

  void SetBundleDeleteState(bool bState);
  void untick();
  void showGrades();
  void tick(uint64_t unique);
  void sellTicked();

  int OpenNpcIndex = 0;
  FieldId OpenNpcFieldUnique;
  bool bBuy = true, bShopListInven = false, bBundleDeleteState = false;
  int CurShopTab = 0, InvenType = All, TaxRate = 0;
  std::vector<const Product*> products_;
  std::vector<uint64_t> carried_;
  NpcShopSelectedType SelectedType = NpcShopSelectedType::None;
  uint64_t Selected_Unique = 0;
  int Selected_Index = 0;  // the product, or the place in the strip
  std::vector<DealItem> DealItemList;
  std::set<uint64_t> ticked_;
};
