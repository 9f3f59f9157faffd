#pragma once
#include "features/inventory/UICon_Storage.h"
#include "features/inventory/older/OlderCells.h"

// The older storage asks a fee for each kind of thing that is taken out, and shows what is stored as a grid or a list.
class WarehouseUIContainer : public UICon_Storage {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Text_ViewMode)
  Rows<WarehouseListItem> WarehouseList{this, "WarehouseList"};
  CLICKS(ClickStorageProcess, KeepOrOut, ClickWarehouseMode, ClickWherehouseIncreace, Click_SlotAdd, DealAdd)

  void onBuilt() override;
  void fill() override;
  void ClickListItem(SceneObject& row) override;
  void DealAdd(int iAddType);  // so many more of the selected item; 1000: as many as there are
  void KeepOrOut();            // moves what is listed, after a question
  void ClickStorageProcess() { KeepOrOut(); }
  void ClickWarehouseMode();
  void ClickWherehouseIncreace() { Click_SlotAdd(int(SlotsOf::Storage)); }
  void Click_SlotAdd(int iType) { older::askForSlots(SlotsOf{iType}); }
  int Coin() const;
  std::string layoutName() const override { return "UICon_Storage"; }

 private:
  void refresh() override;
  bool bWarehouesInven = true;  // as a grid
};
