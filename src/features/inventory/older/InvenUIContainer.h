#pragma once
#include "features/inventory/older/OlderCells.h"
#include "ui/Helpers.h"
#include "ui/framework/BackKey.h"
#include "ui/framework/UICon.h"

// The older bag. The first tap on an item tells about it, the second one uses it; many can be ticked, one by one or a
// whole grade, and thrown away together. Beside the older smith it lists only what he can work on, and his stones.
class InvenUIContainer : public UICon {
 public:
  enum InvenUIListType { None = 0, All = 1, Equip = 2, Etc = 3, Material = 4 };
  enum class InvenUIState { Normal = 0, Upgrade = 1 };

  WIDGETS(Text_ItemAll, Text_ItemEquip, Text_ItemEtc, Text_ItemMaterial, Text_SlotCnt, Text_Weight, Image_Weight,
          Text_Coin)
  WIDGETS(BundleGrades, Button_Sort, Button_Cancel, Button_BundleDelete, Button_AddInven)
  Widgets Image_Tab{this, "Image_Tab", 4};
  Widgets Text_Grade{this, "Text_BundleDeleteGrade", 4}, Image_GradeCheck{this, "Image_GradeCheck", 4};
  Rows<::InvenListItem> InvenListItem{this, "InvenListItem", {.perLine = 5, .row = {124, 124}}};
  CLICKS(ClickItemAll, ClickItemEquip, ClickItemEtc, ClickItemMaterial, SortClick, ClickInvenIncreace,
         ClickBundleDelete, ClickBundleDeleteCencel)
  CLICKS_EACH(4, ClickBundleDeleteGrade)
  BACK_KEY(leave())

  void onBuilt() override;
  void fill() override;
  void ResetInvenScrollPos();  // to where the older guide has found an item, once
  void Close() override;
  void OnItemsChanged() override { ItemUpdate(); }
  // The smith's item and his stone are marked on their tabs.
  void SetUIState(InvenUIState state, uint64_t target = 0, uint64_t material = 0);
  void ItemUpdate();
  void ListItemUpdate(uint64_t unique);  // this one alone
  void InvenUIEffect(uint64_t unique);   // a flash over it
  void ClickItemAll() { tab(All); }
  void ClickItemEquip() { tab(Equip); }
  void ClickItemEtc() { tab(Etc); }
  void ClickItemMaterial() { tab(Material); }
  void ClickListItem(SceneObject& row) override;
  void DeSelect();
  ::InvenListItem* cellOf(uint64_t unique);  // brought into view; null: it isn't in the bag
  void SortClick();
  void ClickInvenIncreace();

  void ClickBundleDelete();  // begins, then asks about what is ticked
  void ClickBundleDeleteCencel() { SetBundleDeleteState(false); }
  void ClickBundleDeleteGrade(int group);  // 0 all but equipment, then its three lowest grades

 private:
  void tab(InvenUIListType tab);
  void SetCoin();
  void select(uint64_t unique);
  void SetBundleDeleteState(bool on);
  void countGrades();
  void deleteTicked();
  void leave();  // from the smith's things back to all of them
  bool atSmiths() const { return state_ == InvenUIState::Upgrade; }
  InvenUIListType ListType = None;
  InvenUIState state_ = InvenUIState::Normal;
  uint64_t target_ = 0, material_ = 0;
  std::vector<uint64_t> listed_;
  std::set<uint64_t> ticked_;
  uint64_t SelectUnique = 0;
  bool bBundleDeleteState = false;
};
