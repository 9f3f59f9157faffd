#pragma once
#include "features/inventory/older/OlderCells.h"
#include "ui/framework/UICon.h"
#include "ui/Helpers.h"

// The older bag. The first tap on an item tells about it, the second one uses it; many can be ticked, one by one or a
// whole grade, and thrown away together.
class InvenUIContainer : public UICon {
 public:
  WIDGETS(Text_ItemAll, Text_ItemEquip, Text_ItemEtc, Text_SlotCnt, Text_Weight, Image_Weight, Text_Coin)
  WIDGETS(BundleGrades, Button_Sort, Button_Cancel)
  Widgets Text_Grade{this, "Text_BundleDeleteGrade", 4}, Image_GradeCheck{this, "Image_GradeCheck", 4};
  Rows<::InvenListItem> InvenListItem{this, "InvenListItem", {.perLine = 5, .row = {124, 124}}};
  CLICKS(ClickItemAll, ClickItemEquip, ClickItemEtc, SortClick, ClickInvenIncreace, ClickBundleDelete,
         ClickBundleDeleteCencel)
  CLICKS_EACH(4, ClickBundleDeleteGrade)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void OnItemsChanged() override { ItemUpdate(); }
  void ItemUpdate();
  void ClickItemAll() { tab(0); }
  void ClickItemEquip() { tab(1); }
  void ClickItemEtc() { tab(2); }
  void ClickListItem(SceneObject& row) override;
  void DeSelect();
  void SortClick();
  void ClickInvenIncreace();

  void ClickBundleDelete();  // begins, then asks about what is ticked
  void ClickBundleDeleteCencel() { SetBundleDeleteState(false); }
  void ClickBundleDeleteGrade(int group);  // 0 all but equipment, then its three lowest grades

 private:
  void tab(int tab);
  void SetBundleDeleteState(bool on);
  void deleteTicked();
  int tab_ = 0;
  std::vector<uint64_t> listed_;
  std::set<uint64_t> ticked_;
  uint64_t SelectUnique = 0;
  bool bBundleDeleteState = false;
};
