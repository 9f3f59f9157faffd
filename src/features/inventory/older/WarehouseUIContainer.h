#pragma once
#include "core/Items.h"
#include "features/inventory/older/OlderCells.h"
#include "features/inventory/older/WarehouseListItem.h"
#include "features/itemdetail/older/InnerDetailUIContainer.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

// The older storage beside the bag, and between them a strip of what is to change places. It stores or it takes out,
// for a fee: a tap on the other side turns it round and empties the strip, a second tap on the same thing lists one
// more.
class WarehouseUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int tabs = 3, places = 20;
  enum InvenListType { All = 0, Equip = 1, Etc = 2 };
  enum class WarehouseSelectedType { None = 0, Inven = 1, Whrehouse = 2, Deal = 3 };

  WIDGETS(SpineCon, Text_WarehouseCnt, Text_InvenCnt, Text_WarehouseMode, Button_AddWarehouse, Text_Mode, Image_Mode,
          Image_Arrow, Image_AlphaEff, Text_Weight, Weight_Fill, Text_Coin, Text_KeepOrOut, ScrollRect_Deal,
          Obj_NoneList)
  Widgets Text_WarehouseTab{this, "Text_WarehouseTab", tabs}, Image_WarehouseTab{this, "Image_WarehouseTab", tabs},
      Text_InvenTab{this, "Text_InvenTab", tabs}, Image_InvenTab{this, "Image_InvenTab", tabs},
      Button_DealAdd{this, "Button_DealAdd", 3};
  Rows<WarehouseGridItem> ScrollRect_Warehouse_Inven{
      this, "ScrollRect_Warehouse_Inven", {.perLine = 5, .row = {124, 124}}};
  Rows<WarehouseListItem> ScrollRect_Warehouse_List{this, "ScrollRect_Warehouse_List"};
  Rows<InvenListItem> ScrollRect_Inven{this, "ScrollRect_Inven", {.perLine = 5, .row = {124, 124}}};
  Children<class WarehouseDealListItem> WarehouseDealListItem{this, "WarehouseDealListItem", places};
  Child<class InnerDetailUIContainer> InnerDetailUIContainer{this, "InnerDetailUIContainer"};
  CLICKS(ClickWarehouseMode, ClickWherehouseIncreace, SortClick, DealAdd, KeepOrOut)
  CLICKS_EACH(tabs, WarehouseTab, InvenTab)

  using UICon::Open;
  void Open(int npcID);
  void onBuilt() override;
  void fill() override;
  void Close() override;
  void OnItemsChanged() override;
  void WarehouseReset();                   // the strip is empty, both sides show what they hold now
  void WarehouseTradeResult(int iResult);  // the server has moved what was listed, or not

  // --- both sides
  void WarehouseTab(int tab);
  void InvenTab(int tab);
  void ClickWarehouseMode();  // a grid, or a list with names
  void ClickWherehouseIncreace();
  void SortClick();
  void ClickListItem(SceneObject& row) override;  // of the bag
  void ClickWarehouseItem(WarehouseListItem& row);
  void WarehouseDetailUIContainerOpen(uint64_t unique);

  // --- the strip (WarehouseDeal.cpp)
  void ChangeState(bool bOut, bool bEff);
  void DealAdd(int iAddType);                       // so many more of what is selected; 1000: as many as possible
  void DeadItemAdd(int iAddType, uint64_t unique);  // the same of any item on the side that gives
  void ClickDealItem(int ListArrNum);               // a second tap takes it out
  void KeepOrOut();                                 // moves all of it, after a question
  int Coin() const;                                 // the fee

 private:
  struct DealItem {
    uint64_t Unique = 0;
    int Cnt = 0;
  };
  const OrderedMap<uint64_t, ItemLiveData_New>& from() const;  // the side that gives
  DealItem* lineOf(uint64_t unique);
  bool isListed(const ItemLiveData_New& item);  // all of it
  int fitting(const GameMain::Owned& item, const DealItem* line) const;
  bool hasRoomFor(const GameMain::Owned& item) const;
  int AdjustWeight() const;  // of the bag, by what is listed
  void select(WarehouseSelectedType type, uint64_t unique);
  void DealContainerInit();
  void drawLists();
  void drawDeal();
  void move();

  std::vector<DealItem> DealItemList;
  std::vector<uint64_t> stored_, carried_;
  uint64_t Selected_Unique = 0;
  WarehouseSelectedType SelectedType = WarehouseSelectedType::None;
  int InvenType = All, WarehouseType = All, keeper_ = 0;
  bool bOut = true, bWarehouesInven = true;  // the second: a grid
};
